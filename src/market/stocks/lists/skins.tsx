/*
 * Lays out the price bar, the list pages, their rows and the bottom price popup. A part name ties
 * an element to the field of that name in the class given to skin: the class sets texts, pictures
 * and visibility, while the skin holds sizes and places. barWidth and rowHeight come from the
 * classes' modules, because the arithmetic there has to agree with what is drawn here.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { cast, colours, fill, outlined } from '../../../ui/skins/look.ts';
import type { StockAutoBottom } from './StockAutoBottom.ts';
import type { StockAutoBottomInfo } from './StockAutoBottomInfo.ts';
import { rowHeight, type StockListAll } from './StockListAll.ts';
import { barWidth, type StockPriceBar } from './StockPriceBar.ts';
import type { StockAutoBottomItem, StockListItem } from './stockRows.ts';

const PAGE_HEIGHT = 1000;
/**
 * A list row is drawn rowHeight - ROW_GAP = 152 high and the list adds 9 between rows, so each
 * takes up 161, the figure that StockListAll multiplies to find its scroll position.
 */
const ROW_GAP = 9;
/**
 * StockPriceBar reads this width to centre the marker on the price and to clamp it: at 116 the
 * marker's left edge runs from -24 to 442 + 24 - 116 = 350.
 */
const MARKER = { width: 116, height: 46 };
/**
 * Shared by the track and its coloured fill, so that one lies exactly over the other.
 */
const TRACK = { height: 24, y: 11 };
const ARROW = 26;

/**
 * The arrow stands at a tenth of the bar, 44.2, because bottomPrice lies a tenth of the way up its
 * range: 2.4 in a range of 2 to 6. The fill is given no width here; show sets it from the price.
 */
export const StockPriceBarSkin = skin<StockPriceBar>(({ Group, Image, Label }) => (
  <Group width={barWidth} height={MARKER.height}>
    <Image source="FCommon_ProgressTrack_png" width={barWidth} {...TRACK} />
    <Image part="thumb_green" {...TRACK} />
    <Image part="img_arrow" source="FStock_Bottom_png" x={barWidth / 10} y={-14} anchorX={ARROW / 2} visible={false} />
    <Group part="curGroup" {...MARKER}>
      <Image source="FStock_Marker_png" {...fill} />
      <Label
        part="CurText"
        size={32}
        bold
        {...fill}
        left={6}
        right={6}
        textAlign="center"
        verticalAlign="middle"
        fit="shrink"
      />
    </Group>
  </Group>
));

/**
 * Serves both StockListAll and StockListMy; the second puts its own words into ListEmpty.
 */
export const StockListAllSkin = skin<StockListAll>(({ Page, Group, Image, Title, ListBox }, { text }) => (
  <Page height={PAGE_HEIGHT} room="FRoom_Trading_png">
    <Group width={658} height={104}>
      <Image source="FStock_Floor_png" bottom={0} />
      {/* The guide's arrow to the first stock has its place beside it. */}
      <Title text={text('stock.motto')} {...cast()} size={38} left={28} width={270} verticalCenter={0} fit="shrink" />
    </Group>
    <ListBox
      inRoom="trading"
      part="stocks"
      parts={{ line: 'ListEmpty' }}
      rowSpacing={ROW_GAP}
      empty={text('stock.noStocks')}
      emptyPicture="FCat_Paper_png"
    />
  </Page>
));

/**
 * GainText and UnOpenText share a line, and showOwn makes just one of them visible.
 */
export const StockListItemNSkin = skin<StockListItem>(
  ({ ListRow, Column, Row, Icon, Heading, Small, Rich, Space, StockPriceBar }) => (
    <ListRow well height={rowHeight - ROW_GAP} gap={40}>
      <Column width={120} gap={2}>
        <Icon part="Icon" size={92} />
        <Small part="RetainText" size={22} {...outlined} textAlign="center" fit="shrink" />
      </Column>
      <Column width={barWidth} gap={4}>
        <Row gap={6}>
          <Heading part="NameText" grow />
          <Rich part="GainText" bold width={216} textAlign="right" />
          <Small part="UnOpenText" textColor={colours.unmet} />
        </Row>
        <StockPriceBar part="bar" />
        <Row>
          <Small part="MinText" size={22} />
          <Space />
          <Small part="MaxText" size={22} />
        </Row>
      </Column>
    </ListRow>
  ),
);

/**
 * followItem starts hidden and appears once onrefresh finds a followed stock.
 */
export const StockAutoBottomSkin = skin<StockAutoBottom>(
  ({ Page, Banner, Title, Body, StockAutoBottomItem, ListBox }, { text }) => (
    <Page height={PAGE_HEIGHT} room="FRoom_Trading_png">
      <Banner scene="Market" presenter="Operator" picture="FStock_Watcher_png" pictureSize={90}>
        <Title text={text('stock.watcher')} />
        <Body text={text('stock.watcherHint')} size={21} />
      </Banner>
      <StockAutoBottomItem part="followItem" visible={false} />
      <ListBox inRoom="trading" part="stocks" empty={text('stock.noOthers')} emptyPicture="FCat_Paper_png" />
    </Page>
  ),
);

/**
 * The card's plate is named background so that showOwn can change its picture for a followed
 * stock.
 */
export const StockAutoBottomItemSkin = skin<StockAutoBottomItem>(
  ({ Card, Column, Row, Icon, Heading, Small, Rich, Space, ComButton, StockPriceBar }) => (
    <Card well width={658} parts={{ plate: 'background' }} gap={36}>
      <Icon part="Icon" size={100} />
      <Column width={barWidth} gap={6}>
        <Row paddingBottom={8}>
          <Column grow gap={2}>
            <Heading part="NameText" />
            <Rich part="txt_price" size={21} />
          </Column>
          <ComButton part="txt_btn" currentState="SBlue" />
        </Row>
        <StockPriceBar part="bar" marksBottom />
        <Row>
          <Small part="MinText" />
          <Space />
          <Small part="MaxText" />
        </Row>
      </Column>
    </Card>
  ),
);

/**
 * The tip spans -44 to 176 and so covers the arrow's 44.2. The bar's y of 77 puts the arrow's top
 * at 63, just below the tip, which ends at 56.
 */
export const StockAutoBottomInfoSkin = skin<StockAutoBottomInfo>(
  ({ Popup, Banner, Title, Rich, Card, Group, Image, Row, Heading, Space, StockPriceBar }) => (
    <Popup>
      <Banner scene="Market" presenter="Broker" parts={{ picture: 'Icon' }} pictureSize={92}>
        <Title part="NameText" />
        <Rich part="txt_price" size={26} />
      </Banner>
      <Card column>
        <Group width={barWidth} height={176} horizontalCenter={0}>
          <Group width={220} height={56} x={-44}>
            <Image source="FCommon_Tip_png" {...fill} />
            <Heading
              part="lblBuys"
              size={29}
              {...fill}
              textColor={colours.onTip}
              textAlign="center"
              verticalAlign="middle"
            />
          </Group>
          <StockPriceBar part="bar" marksBottom y={77} />
          <Row left={0} right={0} y={136}>
            <Heading part="lblLow" />
            <Space />
            <Heading part="lblHigh" />
          </Row>
        </Group>
      </Card>
    </Popup>
  ),
);
