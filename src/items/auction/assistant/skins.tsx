/*
 * Lays out the assistant's page, its rows, its summary popup and its log entries as trees of tags.
 * The `part` strings are the link to the behaviour: the component named as type parameter reaches
 * a node under that name, so renaming a part here means renaming it there. The layouts nest: the
 * page's `budgetLine` and a row's `up` and `down` are amount lines, an amount line holds a
 * progress bar, and the bar holds the slider between its two buttons. Classes given as `rowClass`
 * are needed at run time, which is why those two are not imported as types.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, inTheEvening, outlined } from '../../../ui/skins/look.ts';
import { InputSkin } from '../../../ui/skins/widgets.tsx';
import type { AmountLine } from './AmountLine.ts';
import { type AuctionAssistantConfigTips, AuctionAssistantConfigTipsItem } from './AuctionAssistantConfigTips.ts';
import { AuctionAssistantItem } from './AuctionAssistantItem.ts';
import type { AuctionAssistantLogItem } from './AuctionAssistantLog.ts';
import type { AuctionAssistantProgressBar } from './AuctionAssistantProgressBar.ts';
import type { AuctionAssistantView } from './AuctionAssistantView.ts';

/**
 * The `tip` stands beside `Page`, not in it, so that showing it neither takes room in the column
 * nor moves the rows. `height={NaN}` has to follow the spread of `fill`, because the later
 * attribute wins. `tip`, `locked` and `lblShort` start hidden, and nothing in the layout itself
 * shows them.
 */
export const AuctionAssistantSkin = skin<AuctionAssistantView>((tags, { text }) => {
  const { Group, Page, Row, Card, Icon, Body, Small, Heading, Space, ListBox, Actions, ComButton } = tags;
  // The tabs' names are data: `AuctionItemRadioBtn` adds the name, as a number, to 9999310, so "0"
  // and "1" are titled with texts 9999310 and 9999311. A name that is no number would make the key
  // NaN.
  const { AuctionItemRadioBtn, AmountLine } = tags;
  return (
    <Group width={690} height={900}>
      <Page {...fill} height={NaN} gap={10}>
        <Row gap={8}>
          <Icon part="imgAssistant" size={68} />
          <AuctionItemRadioBtn part="tabTraditional" name="0" width={220} />
          <AuctionItemRadioBtn part="tabLuxury" name="1" width={220} />
          <Space />
          <Icon part="btnHelp" source="FCommon_Help_png" size={56} touchEnabled />
        </Row>
        <ListBox part="rows" rowClass={AuctionAssistantItem} />
        <Card column look="gold" gap={2}>
          <AmountLine part="budgetLine" />
          <Small part="lblSpent" />
          <Small part="lblShort" text={text('auction.short')} textColor={colours.unmet} visible={false} />
        </Card>
        <Actions paddingTop={0}>
          <ComButton part="btnReset" currentState="Blue" text={text(9999178)} />
          <ComButton part="btnConfirm" currentState="Yellow" />
          <Card part="locked" look="gold" visible={false}>
            <Icon source="FOtherView_LockIcon_png" size={52} />
            <Heading part="lblLocked" size={23} textColor={colours.onYellow} grow />
          </Card>
        </Actions>
      </Page>
      <Card part="tip" column look="gold" left={60} right={16} top={88} visible={false}>
        <Body part="lblTip" />
      </Card>
    </Group>
  );
});

/**
 * Spread before a label's other attributes, so that one label can still override it. `lblShare`
 * does not take it: it repeats the size alone and passes `inTheEvening` for its colour.
 */
const onVelvet = { textColor: 0xf1e2ff, size: 22 } as const;

/** A lot in the light, with its two amounts below while it is open. */
export const Auction_AuctionAssistantItem = skin<AuctionAssistantItem>(
  ({ Group, Image, Row, Column, Icon, Heading, Small, AmountLine }) => (
    <Group>
      <Group part="card" left={0} right={0}>
        <Image part="imgLot" {...fill} />
        <Group part="head" left={0} right={0} height={108} touchEnabled>
          <Icon part="imgItem" size={108} x={22} y={-4} />
          <Column left={150} right={22} top={12} gap={2}>
            <Row gap={12}>
              <Heading part="lblName" {...outlined} size={32} textColor={0xffe27a} fit="shrink" grow />
              <Heading part="lblBid" {...outlined} size={28} />
              <Group width={24} height={24}>
                <Image part="imgArrow" source="FCommon_DropArrow_png" y={12} anchorY={12} />
              </Group>
            </Row>
            <Row gap={6}>
              <Small part="lblToday" {...onVelvet} grow />
              <Small part="lblSpent" {...onVelvet} />
              <Small part="lblShare" size={22} recolour={inTheEvening} />
            </Row>
          </Column>
        </Group>
        <Column part="amounts" left={18} right={18} top={114} gap={0}>
          <AmountLine part="up" />
          <AmountLine part="down" />
        </Column>
      </Group>
    </Group>
  ),
);

/**
 * The widths are worked out by hand: the caption ends at 128, the bar runs from 130 to 452, and
 * the box, 162 wide at the right edge of 622, begins at 460. Fifteen digits at most keep a typed
 * whole number below `Number.MAX_SAFE_INTEGER`, and so exact.
 */
export const AmountLineSkin = skin<AmountLine>(({ Group, Body, TextInput, AuctionAssistantProgressBar }) => (
  <Group width={622} height={62}>
    <Body part="caption" size={22} fit="shrink" width={128} verticalCenter={0} />
    <AuctionAssistantProgressBar part="bar" x={130} />
    <TextInput part="box" skin={InputSkin} kind="number" maxChars={15} width={162} height={58} right={0} y={1} />
  </Group>
));

/**
 * Minus covers 0 to 56, the slider 64 to 258, plus 266 to 322, with gaps of 8. Widening the slider
 * means moving plus and the total, and then the box in `AmountLineSkin`, which has just 8 to
 * spare.
 */
export const AuctionAssistantProgressBarSkin = skin<AuctionAssistantProgressBar>(({ Group, Icon, YSilder }) => (
  <Group width={322} height={60}>
    <Icon part="img_subBtn" source="FCommon_Minus_png" size={56} y={2} touchEnabled />
    <YSilder part="m_pSlider" x={64} width={194} />
    <Icon part="img_addBtn" source="FCommon_Plus_png" size={56} x={266} y={2} touchEnabled />
  </Group>
));

/**
 * The list has a fixed height, so the save button keeps its place however many rows there are.
 */
export const AuctionAssistantConfigTipsSkin = skin<AuctionAssistantConfigTips>(
  ({ Popup, ListBox, Actions, ComButton }, { text }) => (
    <Popup>
      <ListBox part="rows" rowClass={AuctionAssistantConfigTipsItem} height={410} />
      <Actions>
        <ComButton part="btnSave" currentState="Yellow" text={text(9999177)} />
      </Actions>
    </Popup>
  ),
);

/**
 * `parts` renames the inner nodes of a `Stat`, which keeps the two captions apart within one skin.
 * The second also names its row, a handle on that whole line: in orders.ts an `Order` has two
 * amounts to tell, a budget summary just one.
 */
export const Auction_AuctionAssistantConfigTipsItem = skin<AuctionAssistantConfigTipsItem>(
  ({ Card, Column, Icon, Heading, Stat }) => (
    <Card well>
      <Icon part="imgItem" size={74} />
      <Heading part="lblTitle" size={24} grow />
      <Column width={250} gap={2}>
        <Stat bare part="lblValue" size={24} parts={{ caption: 'lblCaption' }} />
        <Stat bare part="lblSecondValue" size={24} parts={{ row: 'second', caption: 'lblSecondCaption' }} />
      </Column>
    </Card>
  ),
);

/** An entry on the till's receipt. */
export const AuctionAssistantLogItemSkin = skin<AuctionAssistantLogItem>(
  ({ Group, Image, Column, Row, Icon, Rich, Small }) => (
    <Group>
      <Row gap={12} left={0} right={0} top={8} bottom={14}>
        <Icon part="imgItem" size={84} />
        <Column grow gap={4}>
          <Rich part="content" />
          <Row>
            <Small part="lblTime" size={21} grow />
            <Small part="lblBalance" size={21} />
          </Row>
        </Column>
      </Row>
      <Image source="FMoneyLog_Dashes_png" width={576} height={4} bottom={0} />
    </Group>
  ),
);
