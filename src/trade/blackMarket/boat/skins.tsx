import { piece, skin } from '../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import { BOAT_ATTRIBUTES } from '../voyage.ts';
import { captionOf } from './attributes.ts';
import type { BmBoatEquip } from './BmBoatEquip.ts';
import type { BmBoatEquipUp } from './BmBoatEquipUp.ts';
import type { BmBoatUp } from './BmBoatUp.ts';
import type { BmEquipIcon } from './BmEquipIcon.ts';

const Dock = piece<{ height: number; scale: number }, Pick<BmBoatEquip, 'img_boat' | 'label_level'>>(
  ({ height, scale }, { Group, Image, Label }) => (
    <Group height={height}>
      <Image source="FBlackMarket_Dock_png" {...fill} />
      <Image part="img_boat" scaleX={scale} scaleY={scale} horizontalCenter={0} bottom={14} />
      <Image source="FBlackMarket_DockWater_png" left={0} right={0} bottom={0} />
      <Label part="label_level" {...outlined} size={32} stroke={4} x={20} y={14} />
    </Group>
  ),
);

export const BmBoatEquipSkin = skin<BmBoatEquip>(
  ({ Page, Group, Card, Row, Stat, BmEquipIcon, Actions, ComButton, Space }, { text }) => (
    <Page>
      <Dock height={300} scale={1} />
      <Card column gap={10}>
        {BOAT_ATTRIBUTES.map((name, index) => (
          <Stat
            bare
            part={`label_${name}`}
            icon={`FBlackMarket_equip${index + 1}_png`}
            caption={text(captionOf(name))}
          />
        ))}
      </Card>
      <Space />
      <Row gap={7} horizontalAlign="center">
        {([0, 1, 2, 3, 4] as const).map((place) => (
          <Group part={`btn_equip${place}`}>
            <BmEquipIcon part={`equip${place}`} />
          </Group>
        ))}
      </Row>
      <Space />
      <Actions paddingTop={0}>
        <ComButton part="btn_up" currentState="Yellow" text={text(690351)} />
      </Actions>
    </Page>
  ),
);

export const BmEquipIconSkin = skin<BmEquipIcon>(({ Group, Image, Icon, Heading }) => (
  <Group width={126} height={164}>
    <Image source="FBlackMarket_PartPlate_png" {...fill} />
    <Icon part="img_icon" size={84} horizontalCenter={0} y={14} />
    <Heading
      part="label_name"
      size={20}
      textColor={colours.white}
      textAlign="center"
      verticalAlign="middle"
      left={6}
      right={6}
      y={106}
      height={50}
    />
    <Icon part="img_up" source="FBlackMarket_Up_png" size={40} right={-2} top={-6} visible={false} />
  </Group>
));

export const BmBoatEquipUpSkin = skin<BmBoatEquipUp>(
  ({ Popup, Card, Column, Heading, Rich, Meter, BmEquipIcon, Actions, ComButton }, { text }) => (
    <Popup>
      <Card look="inset" gap={24}>
        <BmEquipIcon part="icon" />
        <Column grow gap={14}>
          <Heading part="label_desc" size={28} textColor={colours.met} />
          <Rich part="label_cost" size={25} />
        </Column>
      </Card>
      <Meter part="progress" colour="yellow" />
      <Actions>
        <ComButton part="btn_get" currentState="Blue" text={text('blackMarket.getChips')} />
        <ComButton part="btn_up" currentState="Yellow" text={text('blackMarket.upgrade')} />
      </Actions>
    </Popup>
  ),
);

export const BmBoatUpSkin = skin<BmBoatUp>(
  ({ Page, Group, Column, Image, Title, Body, UpgradeCom, Actions, ComButton }, { text }) => (
    <Page gap={10}>
      {/* The finest boat of all takes the whole dock. */}
      <Group part="grp_max" height={500} visible={false}>
        <Image source="FBlackMarket_Pride_png" {...fill} />
        <Column left={20} right={20} top={16} gap={0}>
          <Title
            part="label_max"
            text={text('blackMarket.topBoat')}
            {...outlined}
            stroke={6}
            size={52}
            textColor={0xffe27a}
            textAlign="center"
            fit="shrink"
          />
        </Column>
        <Body
          part="label_tip"
          text={text('blackMarket.topBoatTip')}
          {...outlined}
          textAlign="center"
          left={20}
          right={20}
          bottom={16}
        />
      </Group>
      <Group part="grp_dock">
        <Dock height={230} scale={0.78} />
      </Group>
      <UpgradeCom part="desc_effect" left={0} right={0} height={340} />
      <UpgradeCom part="desc_condition" left={0} right={0} height={184} />
      <Actions paddingTop={0}>
        <ComButton part="btn_up" currentState="Yellow" text={text('blackMarket.upgrade')} />
      </Actions>
    </Page>
  ),
);
