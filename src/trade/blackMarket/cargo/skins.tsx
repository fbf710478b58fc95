import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, onButton } from '../../../ui/skins/look.ts';
import { BLACK_COIN } from '../pictures.ts';
import type { BmCargo } from './BmCargo.ts';
import type { BmSailStart } from './BmSailStart.ts';
import { CargoItem } from './CargoItem.ts';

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
    <ListBox part="list_cargo" rowClass={CargoItem} height={490} empty={text('blackMarket.noCargo')} />
    <Small text={text('blackMarket.cargoHint')} textAlign="center" />
  </Popup>
));

export const CargoItemSkin = skin<CargoItem>(
  ({ ListRow, Group, Image, FrameImage, Label, Column, Icon, Heading, Stat }, { text }) => (
    <ListRow well>
      <Icon part="img_icon" size={130} />
      <Column grow gap={6}>
        <Heading part="label_name" size={28} />
        <Stat
          bare
          part="label_price"
          parts={{ caption: 'label_tip1' }}
          icon={BLACK_COIN}
          caption={text(690503)}
          textColor={colours.gold}
        />
        <Stat
          bare
          part="label_rate"
          parts={{ caption: 'label_tip2' }}
          icon="FBlackMarket_TipPirate_jpg"
          caption={text(690504)}
          textColor={colours.unmet}
        />
      </Column>
      <Group part="btn_trans" width={150} height={72}>
        <Image part="img_btn" {...fill} />
        <Label part="label_btn" text={text(690502)} {...onButton} size={26} left={10} right={10} />
      </Group>
    </ListRow>
  ),
);

export const BmSailStartSkin = skin<BmSailStart>(
  ({ Popup, Banner, Card, Row, Image, Title, Heading, Body, Rich, Stat, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner scene="Harbour" presenter="Captain" parts={{ picture: 'img_icon' }} pictureSize={100}>
        <Title part="label_name" />
        <Body part="label_num" />
      </Banner>
      <Card column>
        <Row>
          <Heading part="label_start" textAlign="center" grow />
          <Image source="FBlackMarket_Route_png" />
          <Heading part="label_end" textAlign="center" grow />
        </Row>
        <Rich part="label_need" textAlign="center" />
      </Card>
      <Stat part="label_time" icon="FBlackMarket_Clock_png" caption={text('blackMarket.roundTrip')} />
      <Stat part="label_rate" icon="FBlackMarket_TipPirate_jpg" caption={text(690504)} textColor={colours.unmet} />
      <Card look="gold" column>
        <Rich part="label_reward" size={30} bold textAlign="center" />
      </Card>
      <Actions>
        <ComButton part="btn_start" currentState="Yellow" text={text(690101)} />
      </Actions>
    </Popup>
  ),
);
