/*
 * Lays out the cargo list, a single cargo and the sailing popup. The list names CargoItem as its
 * row class, and that class picks its own skin, which is why it is imported here as a value while
 * the two panels are imported as types. In the cargo skin the goods picture ends at 172 and the
 * crate, drawn after it, starts at 146, so the lowest 26 pixels disappear into the crate. Names,
 * prices, risks and pictures of goods are left to the classes, which find the pieces by their part
 * names.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { cast, colours, fill, onButton } from '../../../ui/skins/look.ts';
import { BLACK_COIN } from '../pictures.ts';
import type { BmCargo } from './BmCargo.ts';
import type { BmSailStart } from './BmSailStart.ts';
import { CargoItem } from './CargoItem.ts';

/**
 * Inside each tab the highlight must come first and the label second, because BmCargo takes the
 * children by position and not by name. The label has no text here, as BmCargo writes it together
 * with the colours of the chosen or unchosen state. Five tabs of 124 need 620 of the popup's 700.
 * The list stands 22 below the top of a group 560 high, which leaves 538, enough for one row of
 * cargoes 530 high. Three tiles of 196 take 588 across.
 */
export const BmCargoSkin = skin<BmCargo>(({ Popup, Group, Image, Label, Row, Small, ListBox }, { text }) => (
  <Popup width={700}>
    <Group height={76}>
      <Image source="FBlackMarket_Strip_png" {...fill} />
      <Row gap={0} left={6} right={6} verticalCenter={0}>
        {([0, 1, 2, 3, 4] as const).map((tab) => (
          <Group part={`btn_mission${tab}`} width={124} height={64}>
            <Image source="FBlackMarket_Highlight_png" {...fill} />
            <Label {...onButton} size={25} verticalCenter={0} left={6} right={6} />
          </Group>
        ))}
      </Row>
    </Group>
    <Group height={560}>
      <Image source="FBlackMarket_Quay_png" {...fill} />
      <ListBox
        part="list_cargo"
        rowClass={CargoItem}
        tiles={3}
        left={10}
        right={10}
        top={22}
        bottom={0}
        inRoom="dark"
        empty={text('blackMarket.noCargo')}
      />
    </Group>
    <Small text={text('blackMarket.cargoHint')} textAlign="center" />
  </Popup>
));

/** The goods look out of their crate, with what they pay and what they risk on its label. */
export const CargoItemSkin = skin<CargoItem>(({ Group, Image, Label, Icon, Column, Row, Title, Small }, { text }) => (
  <Group width={196} height={530}>
    <Icon part="img_icon" size={172} x={12} y={0} />
    <Image source="FBlackMarket_Crate_png" y={146} />
    <Label
      part="label_name"
      {...cast(0x4a2712)}
      size={28}
      x={12}
      y={156}
      width={172}
      height={44}
      textAlign="center"
      verticalAlign="middle"
      fit="shrink"
    />
    <Column x={26} y={218} width={144} gap={0}>
      <Small part="label_tip1" text={text(690503)} textAlign="center" fit="shrink" />
      <Row gap={6} horizontalAlign="center">
        <Icon source={BLACK_COIN} size={40} />
        <Title part="label_price" size={40} textColor={colours.gold} />
      </Row>
    </Column>
    <Column x={26} y={306} width={144} gap={0}>
      <Small part="label_tip2" text={text(690504)} textAlign="center" fit="shrink" />
      <Row gap={6} horizontalAlign="center">
        <Icon source="FBlackMarket_TipPirate_jpg" size={32} />
        <Title part="label_rate" size={30} textColor={colours.unmet} />
      </Row>
    </Column>
    <Group part="btn_trans" x={10} y={432} width={176} height={76}>
      <Image part="img_btn" {...fill} />
      <Label part="label_btn" text={text(690502)} {...onButton} size={28} left={10} right={10} />
    </Group>
  </Group>
));

/** The boat on her way, with what she carries and what awaits her. */
export const BmSailStartSkin = skin<BmSailStart>(
  ({ Popup, Group, Card, Row, Column, Image, Icon, Title, Heading, Small, Rich, Actions, ComButton }, { text }) => {
    // Both port names share these settings, so that they match on either side of the dock. The
    // fixed width of 200 with shrinking text keeps a long name from running into the other one.
    const port = { ...cast(), size: 25, width: 200, textAlign: 'center', fit: 'shrink' } as const;
    // The boat hangs in a group without size at 272, 262. Centred and set on the bottom of that
    // point, it grows upwards and to both sides, so boats of different sizes share the same
    // waterline. The scale of 0.74 sits on the group, which leaves the image itself free for its
    // picture. The water is 54 high in a dock of 300, begins at 246 and thus covers 16 pixels of
    // the boat. The names and the distance pill follow the water and lie above it. The time stands
    // under the round trip caption because BmSailStart works it out for both ways.
    return (
      <Popup>
        <Group height={300}>
          <Image source="FBlackMarket_Dock_png" {...fill} />
          <Group x={272} y={262} width={0} height={0} scaleX={0.74} scaleY={0.74}>
            <Image part="img_boat" horizontalCenter={0} bottom={0} />
          </Group>
          <Image source="FBlackMarket_DockWater_png" left={0} right={0} bottom={0} height={54} />
          <Heading part="label_start" {...port} x={10} y={14} />
          <Heading part="label_end" {...port} right={10} y={14} />
          <Group horizontalCenter={0} bottom={8} width={290} height={40}>
            <Image source="FCommon_Pill_png" {...fill} />
            <Rich part="label_need" size={23} bold textAlign="center" left={10} right={10} verticalCenter={0} />
          </Group>
        </Group>
        <Card well gap={14}>
          <Icon part="img_icon" size={92} />
          <Column grow gap={2}>
            <Title part="label_name" size={32} />
            <Small part="label_num" />
          </Column>
        </Card>
        <Row>
          <Card column grow gap={2}>
            <Small text={text('blackMarket.roundTrip')} textAlign="center" fit="shrink" />
            <Row gap={8} horizontalAlign="center">
              <Icon source="FBlackMarket_Clock_png" size={40} />
              <Heading part="label_time" size={34} />
            </Row>
          </Card>
          <Card column grow gap={2}>
            <Small text={text(690504)} textAlign="center" fit="shrink" />
            <Row gap={8} horizontalAlign="center">
              <Icon source="FBlackMarket_TipPirate_jpg" size={40} />
              <Heading part="label_rate" size={34} textColor={colours.unmet} />
            </Row>
          </Card>
        </Row>
        <Card look="gold" column>
          <Rich part="label_reward" size={34} bold textAlign="center" />
        </Card>
        <Actions>
          <ComButton part="btn_start" currentState="Yellow" text={text(690101)} />
        </Actions>
      </Popup>
    );
  },
);
