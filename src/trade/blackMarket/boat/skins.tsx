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

export const BmBoatUpSkin = skin<BmBoatUp>(({ Page, Card, Title, Body, UpgradeCom, Actions, ComButton }, { text }) => (
  <Page gap={10}>
    <Dock height={230} scale={0.78} />
    <UpgradeCom part="desc_effect" left={0} right={0} height={340} />
    <UpgradeCom part="desc_condition" left={0} right={0} height={184} />
    <Card part="grp_max" look="gold" column visible={false}>
      <Title part="label_max" text={text('blackMarket.topBoat')} textColor={colours.gold} textAlign="center" />
      <Body part="label_tip" text={text('blackMarket.topBoatTip')} textAlign="center" />
    </Card>
    <Actions paddingTop={0}>
      <ComButton part="btn_up" currentState="Yellow" text={text('blackMarket.upgrade')} />
    </Actions>
  </Page>
));
