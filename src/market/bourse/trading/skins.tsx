/*
 * Lays out the header, the book row and the three screens as trees of engine elements. A `part`
 * bears the name of a field declared in the class the skin is typed for, and that class later
 * writes text, visibility or width there, so the two must be renamed together. Header and row are
 * described once and set into the screens at the width that fits each. The screen classes are
 * imported as types only, so nothing of them is loaded from here.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, inTheEvening } from '../../../ui/skins/look.ts';
import type { UpgradeCom } from '../../../ui/upgrade/UpgradeCom.ts';
import type { BourseGradeRow } from './BourseGradeRow.ts';
import type { BourseStockHeader } from './BourseStockHeader.ts';
import type { EquityMarketBuy } from './EquityMarketBuy.ts';
import type { EquityMarketPriceOrder } from './EquityMarketPriceOrder.ts';
import type { EquityMarketTrade } from './EquityMarketTrade.ts';

/**
 * IN_BOOK is IN_POPUP less the insets of 12 at either side of the book's column: 572 − 24 = 548.
 * Change them together.
 */
const [ON_PAGE, IN_POPUP, IN_BOOK] = [658, 572, 548];
/**
 * Rows on each side. Where a side has fewer prices, the spare rows show dashes; prices past the
 * fifth are not listed, though they still count towards the scale of the bars.
 */
const BOOK_DEPTH = 5;

/** The board over the floor: whose share it is, and its price in large figures. */
export const BourseStockHeaderSkin = skin<BourseStockHeader>(
  ({ Group, Image, Row, Column, RoleHead, Label, Heading, Small, Rich }, { text }) => {
    // Spread into the header's texts except lblPrice, which has a textColor of its own.
    const lit = { recolour: inTheEvening } as const;
    // The union of names ties each figure to a label that show() fills; another name would not
    // compile.
    const figure = (part: 'lblOpen' | 'lblHigh' | 'lblLow', caption: string) => (
      <Row grow gap={8} horizontalAlign="center">
        <Small {...lit} text={text(caption)} />
        <Heading {...lit} part={part} size={26} />
      </Row>
    );
    // The two rows hang from opposite edges: the upper ends at 14 + 116 = 130, the lower starts at
    // 196 − 16 − 38 = 142. A smaller height eats into the 12 between them.
    return (
      <Group height={196}>
        <Image source="FBourse_Screen_png" {...fill} />
        <Row left={18} right={20} top={14} height={116}>
          <RoleHead part="head" scaleX={0.76} scaleY={0.76} />
          <Column grow gap={2}>
            <Heading {...lit} part="lblName" size={30} />
            <Small {...lit} part="lblCode" fit="shrink" />
          </Column>
          <Column width={214} gap={0}>
            <Label part="lblPrice" size={60} bold textColor={0x85f5ff} textAlign="right" fit="shrink" />
            <Rich {...lit} part="lblChange" size={24} bold textAlign="right" />
          </Column>
        </Row>
        <Row left={18} right={18} bottom={16} height={38}>
          {figure('lblOpen', 'bourse.open')}
          {figure('lblHigh', 'bourse.high')}
          {figure('lblLow', 'bourse.low')}
        </Row>
      </Group>
    );
  },
);

/**
 * The bar is held at the right only, so it grows to the left as show() sets its width. It comes
 * first and so lies under the texts, and it stays hidden until a grade with shares arrives. The
 * width of the group is a default; the screens give their rows their own.
 */
export const BourseGradeRowSkin = skin<BourseGradeRow>(({ Group, Image, Body, Heading }) => (
  <Group width={IN_POPUP} height={44}>
    <Image part="depth" source="FCommon_Pill_png" right={0} top={2} bottom={2} visible={false} />
    <Body part="lblCaption" left={16} verticalCenter={0} />
    <Heading part="lblPrice" size={24} left={150} verticalCenter={0} />
    <Body part="lblLots" right={18} verticalCenter={0} />
  </Group>
));

/**
 * show() first runs when the stock's detail arrives, so what is set here is what the player sees
 * until then: the buttons have their plain captions, and lblOwnStock is hidden, as is prePurchase,
 * which lies over the whole chart. countdown and closedMark share a row, and onCreate() leaves
 * just one of them visible. The two best prices are narrowed to 456 to leave room for btnBook
 * beside them.
 */
export const EquityMarketTradeSkin = skin<EquityMarketTrade>(
  (
    {
      Page,
      Group,
      Row,
      Column,
      Card,
      Image,
      Icon,
      Heading,
      Body,
      Small,
      Rich,
      Tag,
      Space,
      Actions,
      ComButton,
      PriceChart,
      BourseStockHeader,
      BourseGradeRow,
    },
    { text },
  ) => (
    <Page height={1000} gap={10} room="FRoom_TradingWalls_png">
      <BourseStockHeader part="header" width={ON_PAGE} />
      <Card look="gold" gap={12}>
        <Icon source="FBourse_News_png" size={36} />
        <Body part="lblNews" size={22} textColor={colours.onYellow} grow />
      </Card>
      <Row paddingLeft={8} paddingRight={8} height={36}>
        <Heading text={text('bourse.today')} textColor={colours.white} grow />
        <Row part="countdown" gap={6}>
          <Small text={text('bourse.nextQuote')} recolour={inTheEvening} />
          <Heading part="lblCountdown" recolour={inTheEvening} size={23} width={58} textAlign="right" />
        </Row>
        <Tag part="closedMark" text={text('bourse.closed')} colour="red" />
      </Row>
      <Group>
        <PriceChart part="chart" ink={0x85f5ff} />
        <Group part="prePurchase" {...fill} visible={false}>
          <Image source="FBourse_Debut_png" {...fill} />
          <Rich
            part="lblPrePurchase"
            size={27}
            bold
            textColor={colours.white}
            left={28}
            width={350}
            verticalCenter={-16}
          />
        </Group>
      </Group>
      <Card>
        <Column grow gap={0}>
          <BourseGradeRow part="bestAsk" width={456} />
          <BourseGradeRow part="bestBid" width={456} />
        </Column>
        <ComButton part="btnBook" currentState="SBlue" text={text(420715)} />
      </Card>
      <Group height={76}>
        <Image source="FBourse_Screen_png" {...fill} />
        <Row gap={12} left={20} right={20} verticalCenter={-2}>
          <Icon source="FBourse_Holdings_png" size={48} />
          <Heading part="lblHeld" recolour={inTheEvening} grow />
          <Heading part="lblCost" recolour={inTheEvening} />
        </Row>
      </Group>
      <Space />
      <Actions height={88} paddingTop={0}>
        <ComButton part="btnBuy" currentState="Yellow" text={text(420781)} />
        <ComButton part="btnSell" currentState="Blue" text={text(420782)} />
        <Heading
          part="lblOwnStock"
          text={text('bourse.ownStock')}
          textColor={colours.gold}
          recolour={inTheEvening}
          textAlign="center"
          visible={false}
        />
      </Actions>
    </Page>
  ),
);

/**
 * DealPanel uses header, btnBuy, btnSell and lblOwnStock, so the skin of any screen built on it
 * must have these four parts. The buttons have no caption here, because this screen's onCreate()
 * calls show() at once when a stock is loaded.
 */
export const EquityMarketPriceOrderSkin = skin<EquityMarketPriceOrder>((tags, { text }) => {
  const { Popup, Group, FrameImage, Image, Column, Body, Actions, ComButton, BourseStockHeader, BourseGradeRow } = tags;
  // The rows have no part of their own: the class takes the children of asks and bids as rows, by
  // position, so nothing else may be put into these columns. Five rows of 44 with four gaps of 2
  // make a side 228 high.
  const side = (part: 'asks' | 'bids') => (
    <Column part={part} gap={2}>
      {Array.from({ length: BOOK_DEPTH }, () => (
        <BourseGradeRow width={IN_BOOK} />
      ))}
    </Column>
  );
  // The class fills asks in reverse and bids in order, so the best price of either side lies next
  // to the picture between them.
  return (
    <Popup>
      <BourseStockHeader part="header" width={IN_POPUP} />
      <Group>
        <FrameImage source="FCommon_ListItemBg_png" {...fill} />
        <Column left={12} right={12} top={12} bottom={16} gap={8}>
          {side('asks')}
          <Image source="FBourse_Duel_png" />
          {side('bids')}
        </Column>
      </Group>
      <Actions>
        <ComButton part="btnBuy" currentState="Yellow" />
        <ComButton part="btnSell" currentState="Blue" />
        <Body part="lblOwnStock" text={text(420716)} textColor={colours.soft} />
      </Actions>
    </Popup>
  );
});

/** What the broker says: a title, and the lines below it. */
const inBubble = skin<UpgradeCom>(({ Group, Image, Heading, Scroller }) => (
  <Group>
    <Image part="m_pTitleBg" height={40} />
    <Heading part="m_pTitleLbl" size={24} left={8} right={0} fit="shrink" />
    <Scroller part="m_pScrollView" left={0} right={0} top={44} bottom={0} horizontalPolicy="off" verticalPolicy="off">
      <Group part="m_pGroup" layout="column" gap={2} horizontalAlign="center" />
    </Scroller>
  </Group>
));

/**
 * Serves buying and selling alike, so the captions, the rules and the button's text, which depend
 * on the side, are left for EquityMarketBuy to fill in.
 */
export const EquityMarketBuySkin = skin<EquityMarketBuy>(
  (
    {
      Popup,
      Group,
      Image,
      Row,
      Column,
      Card,
      Icon,
      Heading,
      Body,
      Small,
      Rich,
      Field,
      Actions,
      ComButton,
      UpgradeCom,
      BourseStockHeader,
    },
    { text },
  ) => {
    // The caption comes from the class, as it differs by side; the unit is the same for both and
    // is set here.
    const entry = (caption: 'lblPriceCaption' | 'lblLotsCaption', field: 'inputPrice' | 'inputLots', unit: string) => (
      <Row>
        <Heading part={caption} width={130} />
        <Field part={field} kind="decimal" maxChars={9} width={300} />
        <Small text={text(unit)} />
      </Row>
    );
    // groupEntry and groupCancel are both 240 high, so either fills the same space when
    // onrefresh() swaps them. The rules wear inBubble in this popup: from x 164 and 384 wide they
    // end at 548, which leaves 24 of the popup's 572. Their title has the upper 44 of 194, so 150
    // remain for the three lines, and with scrolling off a longer text could not be reached.
    return (
      <Popup>
        <BourseStockHeader part="header" width={IN_POPUP} />
        <Card part="groupEntry" column gap={12} height={240}>
          {entry('lblPriceCaption', 'inputPrice', 'bourse.perShare')}
          {entry('lblLotsCaption', 'inputLots', 'bourse.lots')}
          <Rich part="lblTotal" size={30} bold textAlign="center" />
        </Card>
        <Card part="groupCancel" look="gold" gap={28} height={240}>
          <Icon source="FBourse_Waiting_png" size={110} />
          <Column grow gap={10}>
            <Heading text={text('bourse.waiting')} textColor={colours.onYellow} />
            <Body part="lblOrderPrice" />
            <Body part="lblOrderLots" />
            <Rich part="lblOrderWorth" size={26} bold />
          </Column>
        </Card>
        <Group height={228}>
          <Image source="FBourse_Broker_png" {...fill} />
          <UpgradeCom part="rules" skin={inBubble} x={164} y={19} width={384} height={194} />
        </Group>
        <Actions>
          <ComButton part="btnAction" currentState="Yellow" />
        </Actions>
      </Popup>
    );
  },
);
