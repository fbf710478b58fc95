import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { PrivilegeChangeItem } from './PrivilegeChangeItem.ts';
import type { PrivilegeWorkshop } from './PrivilegeWorkshop.ts';
import { RolePrivilegeItem } from './RolePrivilegeItem.ts';
import type { RolePrivilegePanel } from './RolePrivilegePanel.ts';

const HEIGHT = 900;
const itemName = {
  size: 21,
  height: 58,
  bold: true,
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
    {
      Page,
      Section,
      ListBox,
      Card,
      Column,
      Row,
      Group,
      Image,
      Icon,
      Heading,
      Body,
      Small,
      Rich,
      Space,
      Actions,
      ComButton,
    },
    { text },
  ) => (
    <Page height={HEIGHT} room="FRoom_OfficeWalls_png">
      <Section parts={{ title: 'lblTitle' }} height={234}>
        <ListBox inRoom="light" part="choices" tiles={5} />
      </Section>
      <Card look="inset" gap={4}>
        <Column width={270} gap={2}>
          <Group height={170}>
            <Icon part="imgCost" size={130} horizontalCenter={0} y={8} />
            <Heading part="lblCostCount" horizontalCenter={0} bottom={0} />
          </Group>
          <Body part="lblCostName" {...itemName} />
        </Column>
        <Icon source="FPrivilege_Arrow_png" size={72} />
        <Column width={270} gap={2}>
          <Group height={170}>
            <Image source="FCommon_Halo_png" width={210} height={210} horizontalCenter={0} y={-20} />
            <Icon part="imgResult" size={166} horizontalCenter={0} y={2} />
            <Icon part="imgDrawing" source="FPrivilege_Drawing_png" size={60} x={170} y={108} />
          </Group>
          <Body part="lblResultName" {...itemName} />
        </Column>
      </Card>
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
