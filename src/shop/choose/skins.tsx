import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { ShopCDPanel } from './ShopCDPanel.ts';
import { ShopChooseItem } from './ShopChooseItem.ts';
import type { ShopChoosePanel } from './ShopChoosePanel.ts';

const help = { source: 'FCommon_Help_png', size: 48, touchEnabled: true } as const;

export const ShopChoosePanelSkin = skin<ShopChoosePanel>(
  ({ Group, Image, Page, Card, Row, Column, Icon, Heading, Body, Rich, ListBox, Actions, ComButton }, { text }) => (
    <Group width={690} height={900}>
      <Page gap={10}>
        <Row paddingLeft={6}>
          <Icon part="imgPurpose" size={60} />
          <Heading part="lblShops" textColor={colours.heading} grow />
        </Row>
        <ListBox part="entries" rowClass={ShopChooseItem} />
        <Card look="inset" column height={112}>
          <Row part="grpCount" horizontalAlign="center" gap={20} grow>
            <Heading part="lblCount" height={60} verticalAlign="middle" />
            <Icon part="btnCountHelp" {...help} />
          </Row>
          <Row part="grpCooldown" visible={false} grow>
            <Icon source="FCommon_TimeSign_png" size={56} />
            <Column grow gap={2}>
              <Heading text={text('shopWork.cooldown')} size={24} textColor={colours.heading} />
              <Rich part="lblSpeedCost" />
            </Column>
            <Heading part="lblCooldown" size={30} textColor={colours.unmet} />
            <Icon part="btnCooldownHelp" {...help} />
          </Row>
        </Card>
        <Actions paddingTop={0}>
          <ComButton part="btnMain" currentState="Blue" />
        </Actions>
      </Page>
      <Group part="grpTip" width={440} bottom={196} visible={false}>
        <Image source="FShop_TipPlate_png" {...fill} />
        <Column left={20} right={20} top={16} bottom={16}>
          <Body part="lblTip" size={22} textColor={colours.white} />
        </Column>
      </Group>
    </Group>
  ),
);

export const ShopChooseItemSkin = skin<ShopChooseItem>(
  ({ ListRow, Row, Column, Icon, Title, Heading, Small, Tag, Cost }) => (
    <ListRow well selectable height={138}>
      <Icon part="imgIcon" size={126} />
      <Column grow gap={6}>
        <Title part="lblTitle" size={30} />
        <Heading part="lblEffect" size={23} textColor={colours.met} />
      </Column>
      <Column gap={6} horizontalAlign="right">
        <Cost part="cost" />
        <Tag part="tagFree" parts={{ label: 'lblFree' }} colour="green" visible={false} />
        <Row part="grpCooldown" gap={6} visible={false}>
          <Icon source="FCommon_TimeSign_png" size={28} />
          <Small part="lblCooldown" />
        </Row>
      </Column>
    </ListRow>
  ),
);

export const ShopCDViewSkin = skin<ShopCDPanel>(({ Card, Column, Meter, Rich, ComButton }, { text }) => (
  <Card look="inset" width={658}>
    <Column grow>
      <Meter bare part="bar" icon="FCommon_TimeSign_png" caption={text('shopWork.wait')} colour="blue" />
      <Rich part="lblCost" />
    </Column>
    <ComButton part="btnSpeed" currentState="SYellow" text={text(599386)} />
  </Card>
));
