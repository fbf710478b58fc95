import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { PrivilegeChangeItem } from './PrivilegeChangeItem.ts';
import type { PrivilegeWorkshop } from './PrivilegeWorkshop.ts';
import { RolePrivilegeItem } from './RolePrivilegeItem.ts';
import type { RolePrivilegePanel } from './RolePrivilegePanel.ts';

const HEIGHT = 900;
const onPlinth = {
  size: 22,
  y: 190,
  height: 62,
  bold: true,
  textColor: colours.white,
  textAlign: 'center',
  verticalAlign: 'middle',
  lineSpacing: 0,
} as const;

export const RolePrivilegePanelSkin = skin<RolePrivilegePanel>(({ Page, Small, ListBox }, { text }) => (
  <Page height={HEIGHT} room="FRoom_OfficeWalls_png">
    <Small text={text('privilege.hint')} textAlign="center" />
    <ListBox inRoom="light" part="cards" rowClass={RolePrivilegeItem} />
  </Page>
));

export const RolePrivilegeItemSkin = skin<RolePrivilegeItem>(
  ({ Group, Image, Title, Rich, Tag, Countdown }, { text }) => (
    <Group height={230}>
      <Group part="ContentGroup" {...fill}>
        <Image part="imgCard" {...fill} />
        <Title part="lblName" x={32} y={22} width={420} fit="shrink" />
        <Rich part="lblInfo" x={32} y={104} width={420} size={22} />
        <Tag part="markActive" colour="green" text={text('privilege.active')} right={18} y={16} />
        <Image
          source="FCommon_Pill_png"
          tint={colours.edge}
          alpha={0.75}
          right={16}
          bottom={22}
          width={198}
          height={38}
        />
        <Countdown
          part="lblState"
          right={20}
          bottom={26}
          width={190}
          size={21}
          textAlign="center"
          fit="shrink"
          textColor={colours.white}
        />
      </Group>
    </Group>
  ),
);

export const RolePrivilegeChangeItemSkin = skin<PrivilegeChangeItem>(({ Group, Image, Icon, Small }) => (
  <Group width={122} height={186}>
    <Image source="FCommon_ListItemBg_png" {...fill} />
    <Icon part="imgResult" size={100} x={11} y={6} />
    <Icon part="imgDrawing" source="FPrivilege_Drawing_png" size={38} x={78} y={68} />
    <Small
      part="lblName"
      size={19}
      lineSpacing={-4}
      textColor={colours.text}
      left={5}
      right={5}
      top={104}
      bottom={8}
      textAlign="center"
      verticalAlign="middle"
    />
    <Image part="imgChosen" source="FCommon_Chosen_png" {...fill} />
  </Group>
));

export const RolePrivilegeChangeSkin = skin<PrivilegeWorkshop>(
  (
    { Page, Section, ListBox, Card, Row, Group, Image, Icon, Heading, Body, Small, Rich, Space, Actions, ComButton },
    { text },
  ) => (
    <Page height={HEIGHT} gap={8} room="FRoom_OfficeWalls_png">
      <Section parts={{ title: 'lblTitle' }} height={234}>
        <ListBox inRoom="light" part="choices" tiles={5} />
      </Section>
      <Group height={262}>
        <Image source="FPrivilege_Stage_png" {...fill} />
        <Icon part="imgCost" size={154} x={83} y={12} />
        <Image source="FCommon_Pill_png" x={108} y={140} width={104} height={38} />
        <Heading part="lblCostCount" x={108} y={143} width={104} textAlign="center" />
        <Body part="lblCostName" {...onPlinth} x={60} width={200} />
        <Icon source="FPrivilege_Arrow_png" size={72} x={276} y={72} />
        <Icon part="imgResult" size={172} x={394} y={-6} />
        <Icon part="imgDrawing" source="FPrivilege_Drawing_png" size={66} x={536} y={88} />
        <Body part="lblResultName" {...onPlinth} x={364} width={232} />
      </Group>
      <Card column>
        <Rich part="lblFacts" />
        <Small part="lblDescription" />
      </Card>
      <Space />
      <Row gap={8} horizontalAlign="center">
        <Body text={text('privilege.fee')} />
        <Icon source="FCommon_Silver_png" size={36} />
        <Heading part="lblSilver" />
      </Row>
      <Actions paddingTop={0}>
        <ComButton part="btnMake" currentState="Yellow" />
      </Actions>
    </Page>
  ),
);
