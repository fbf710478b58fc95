/*
 * These skins lay out the panel in which shop work is chosen, the tiles of its list and a separate
 * view of a running cooldown. The elements marked with `part` are the ones that the view's class
 * reaches by name, so a part renamed here must be renamed there too. `ShopChoosePanelSkin` hands
 * `ShopChooseItem` to its list as the row class, which is how the tiles come into the panel. The
 * skins hold only layout and starting looks; figures, and parts that begin hidden, wait for their
 * classes.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { ShopCDPanel } from './ShopCDPanel.ts';
import { ShopChooseItem } from './ShopChooseItem.ts';
import type { ShopChoosePanel } from './ShopChoosePanel.ts';

/**
 * Shared by `btnCountHelp` and `btnCooldownHelp`, so that both marks look alike and both take
 * touches. What is changed here changes in both.
 */
const help = { source: 'FCommon_Help_png', size: 48, touchEnabled: true } as const;

/**
 * `grpCount` and `grpCooldown` share one card with a fixed height of 112. The cooldown starts
 * hidden and the count starts shown, and nothing in the skin swaps them. `grpTip` stands outside
 * the page and after it, so it is drawn over the page and takes no room in the column.
 */
export const ShopChoosePanelSkin = skin<ShopChoosePanel>(
  ({ Group, Image, Page, Card, Row, Column, Icon, Heading, Body, Rich, ListBox, Actions, ComButton }, { text }) => (
    <Group width={690} height={900}>
      <Page gap={10}>
        <Row paddingLeft={6}>
          <Icon part="imgPurpose" size={60} />
          <Heading part="lblShops" textColor={colours.heading} grow />
        </Row>
        <ListBox part="entries" rowClass={ShopChooseItem} tiles={2} />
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

/** One of four that stand side by side on the yard: what it brings is read from afar. */
export const ShopChooseItemSkin = skin<ShopChooseItem>(
  ({ Group, Image, Row, Icon, Label, Heading, Small, Tag, Cost }) => (
    <Group width={324} height={286}>
      <Group part="ContentGroup" {...fill}>
        <Image source="FCommon_ListItemBg_png" {...fill} />
        <Image source="FShop_Yard_png" x={8} y={8} />
        <Icon part="imgIcon" size={124} x={8} y={54} />
        <Heading part="lblTitle" size={25} textColor={colours.white} left={16} right={56} y={13} fit="shrink" />
        <Label
          part="lblEffect"
          size={44}
          {...outlined}
          stroke={6}
          textColor={0xffe27a}
          x={138}
          y={116}
          width={170}
          textAlign="right"
          fit="shrink"
        />
        <Row left={14} right={14} y={206} height={40} horizontalAlign="center">
          <Cost part="cost" />
          <Tag part="tagFree" parts={{ label: 'lblFree' }} colour="green" visible={false} />
        </Row>
        <Row part="grpCooldown" gap={6} left={14} right={14} y={246} horizontalAlign="center" visible={false}>
          <Icon source="FCommon_TimeSign_png" size={28} />
          <Small part="lblCooldown" />
        </Row>
        <Image source="FCommon_Chosen_png" {...fill} visible={false} states={{ selected: { visible: true } }} />
        <Icon
          source="FCommon_CheckOn_png"
          size={48}
          right={6}
          y={4}
          visible={false}
          states={{ selected: { visible: true } }}
        />
      </Group>
    </Group>
  ),
);

/**
 * The caption and the button's words are fixed here, while `bar` and `lblCost` are left without
 * values for the panel to fill. The column grows, so the button keeps its own width beside it.
 */
export const ShopCDViewSkin = skin<ShopCDPanel>(({ Card, Column, Meter, Rich, ComButton }, { text }) => (
  <Card look="inset" width={658}>
    <Column grow>
      <Meter bare part="bar" icon="FCommon_TimeSign_png" caption={text('shopWork.wait')} colour="blue" />
      <Rich part="lblCost" />
    </Column>
    <ComButton part="btnSpeed" currentState="SYellow" text={text(599386)} />
  </Card>
));
