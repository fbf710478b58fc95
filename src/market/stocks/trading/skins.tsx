/*
 * Lays out the trading window, the news strip, the market's newspaper and the row for an article.
 * Each skin is typed by the view that it dresses, and the part names tie the two together: they
 * match the fields that the view declares and then fills, moves or hides. Captions, pictures and
 * starting sizes are settled here, while figures, prices and news come from the views. Some sizes
 * are shared with the views' own sums, so they cannot be changed on one side alone.
 */
import { type Children, piece, skin } from '../../../engine/skin/skin.ts';
import { colours, fill, inTheEvening } from '../../../ui/skins/look.ts';
import { OWN_NEWS, type StockBoardItem, type StockBoardView } from './StockBoardView.ts';
import type { StockNewsStrip } from './StockNewsStrip.ts';
import type { StockView } from './StockView.ts';

/**
 * The group and both of its labels take this one size, so a slide by the group's height moves
 * exactly one line: the upper label goes from 0 to -56 and the lower one from 56 to 0.
 */
const STRIP = { width: 556, height: 56 };
/**
 * The track's full width, with the two bars meeting at its middle, 200. StockView works out their
 * widths from it: a rate of 600 thousandths gives 400 * 0.55 * 0.6 = 132.
 */
const RATES = 400;

export const StockViewSkin = skin<StockView>(
  (
    {
      Page,
      Row,
      Column,
      Group,
      Image,
      Icon,
      Rich,
      Small,
      Heading,
      Title,
      PriceChart,
      StockNewsStrip,
      SelectProgress,
      ComButton,
    },
    { text },
  ) => {
    // StockView writes the number into the part. Shrinking lets a long one keep to its row.
    const figure = (part: 'AllText' | 'HoldText' | 'LeftText', caption: string) => (
      <Row gap={8}>
        <Small text={text(caption)} size={24} />
        <Heading part={part} size={34} fit="shrink" />
      </Row>
    );
    // The fixed width keeps the track in place when the percentages change length. Two of these,
    // the track and two gaps make 126 + 3 + 400 + 3 + 126 = 658, the width of the news strip.
    const rate = (part: 'UpProgressText' | 'DownProgressText', caption: string, colour: number) => (
      <Row width={126} gap={6} horizontalAlign="center">
        <Small text={text(caption)} size={22} recolour={inTheEvening} />
        <Heading part={part} size={28} textColor={colour} recolour={inTheEvening} />
      </Row>
    );
    /** What there is to trade with, above the slider that deals it out. */
    const trade = (slider: 'SliderBuy' | 'SliderSell', stock: Children, button: Children) => (
      <Group height={202}>
        <Image source="FCommon_ListItemBg_png" {...fill} />
        <Row left={24} width={440} y={4} height={60} gap={24}>
          {stock}
        </Row>
        <SelectProgress part={slider} left={14} width={450} bottom={12} />
        {button}
      </Group>
    );
    // The same place for both buttons, at the right of their card. The row and the slider in trade
    // both end at 464 from the left (24 + 440 and 14 + 450), which leaves the rest to the button.
    const onCard = { width: 164, right: 16, verticalCenter: 0 } as const;
    // The countdown starts hidden, and StockView shows it once there is a live quote to count
    // from; under the guide's prices it stays away. The two bars start with no width and are
    // fastened at the middle of the track, one by its right edge and one by its left, so that
    // changing the width alone makes them grow outwards.
    return (
      <Page height={1000} gap={10} room="FRoom_TradingWalls_png">
        <Row gap={16} paddingLeft={6} paddingRight={10}>
          <Icon part="Icon" size={92} />
          <Column grow gap={0}>
            <Small text={text('stock.gain')} recolour={inTheEvening} />
            <Rich part="GainText" size={52} bold recolour={inTheEvening} />
          </Column>
          <Column part="countdown" gap={0} visible={false}>
            <Small text={text('stock.nextQuote')} textAlign="right" recolour={inTheEvening} />
            <Title part="Time" textAlign="right" recolour={inTheEvening} />
          </Column>
        </Row>
        <PriceChart part="chart" />
        <Row gap={3} height={40}>
          {rate('UpProgressText', 'stock.rise', colours.met)}
          <Group part="rates" width={RATES} height={26}>
            <Image source="FCommon_ProgressTrack_png" {...fill} />
            <Image part="thumb_green" source="FCommon_Progress1Green_png" right={RATES / 2} width={0} height={26} />
            <Image part="thumb_red" source="FCommon_Progress1Red_png" left={RATES / 2} width={0} height={26} />
            {/* Who pulls the price, and which way. */}
            <Icon source="FStock_Bull_png" size={54} left={4} verticalCenter={-2} touchEnabled={false} />
            <Icon source="FStock_Bear_png" size={54} right={4} verticalCenter={-2} touchEnabled={false} />
          </Group>
          {rate('DownProgressText', 'stock.fall', colours.unmet)}
        </Row>
        <StockNewsStrip part="news" />
        {trade(
          'SliderBuy',
          [figure('LeftText', 'stock.quota'), <Icon part="LeftAddBtn" source="FCommon_Add_png" size={60} />],
          <ComButton part="BuyBtn" currentState="Yellow" text={text(100029)} {...onCard} />,
        )}
        {trade(
          'SliderSell',
          [figure('HoldText', 'stock.held'), figure('AllText', 'stock.value')],
          <ComButton part="SellBtn" currentState="Blue" text={text(100030)} {...onCard} />,
        )}
      </Page>
    );
  },
);

/**
 * StockNewsStrip cuts its mask from the size of m_pMsgGroup as soon as the children exist, so that
 * size has to be fixed here and not left to the text. Both labels start in the same spot; place
 * sets them one above the other before a line is shown.
 */
export const StockNewsStripSkin = skin<StockNewsStrip>(({ Group, Image, Icon, Body }) => (
  <Group width={658} height={60}>
    <Image source="FCommon_ListItemBg2_png" {...fill} />
    <Icon source="FStock_News_png" size={40} left={12} verticalCenter={0} />
    <Group part="m_pMsgGroup" {...STRIP} left={62} verticalCenter={0}>
      {(['UpMsg', 'DownMsg'] as const).map((part) => (
        <Body part={part} {...STRIP} size={22} textColor={colours.onYellow} verticalAlign="middle" fit="shrink" />
      ))}
    </Group>
    <Icon source="FCommon_Go_png" size={36} right={10} verticalCenter={-2} />
  </Group>
));

const newsInk = 0x3a2a2e;

/**
 * The title is a text key, not the words themselves. The rule grows into whatever width the icon
 * and the title leave.
 */
const Headline = piece<{ icon: string; title: string }>(({ icon, title }, { Row, Icon, Title, Image }, { text }) => (
  <Row gap={10} paddingTop={4}>
    <Icon source={icon} size={44} />
    <Title text={text(title)} size={34} textColor={newsInk} />
    <Image source="FStock_Rule_png" grow />
  </Row>
));

/** The market's newspaper, with the newsroom on its front page. It covers the trading window, whose crown is the same. */
export const StockBoardSkin = skin<StockBoardView>(({ Popup, Group, Column, Image, ListBox }, { text }) => {
  // Settings that both lists share, so that the stock's own news and the market's look alike.
  const articles = { inRoom: 'light', goesBelow: false, rowSpacing: 0, emptyPicture: 'FCat_Paper_png' } as const;
  // The upper list fills grpOwn, so it follows when StockBoardView lowers the group's height for
  // one or two articles. The height given here is the full room, which an empty list keeps for its
  // picture and line. Each list names its empty line differently, because the view declares a
  // separate label for each.
  return (
    <Popup width={720} height={1180}>
      <Group grow>
        <Image source="FStock_Paper_png" {...fill} />
        <Column left={18} right={18} top={16} bottom={20} gap={6}>
          <Image source="FStock_Newsroom_png" width={616} height={162} />
          <Headline icon="FStock_Chart_png" title="stock.ownNews" />
          <Group part="grpOwn" height={OWN_NEWS}>
            <ListBox
              part="m_pListViewTop"
              {...fill}
              {...articles}
              parts={{ line: 'ScrollViewCurEmpty' }}
              empty={text(100038)}
            />
          </Group>
          <Headline icon="FStock_World_png" title="stock.allNews" />
          <ListBox part="m_pListViewBottom" {...articles} parts={{ line: 'ScrollViewAllEmpty' }} empty={text(100038)} />
        </Column>
      </Group>
    </Popup>
  );
});

/** An article: the trade that it is about, and when it came in. */
export const StockBoardItemSkin = skin<StockBoardItem>(({ Group, Image, Row, Column, Icon, Rich, Small }) => (
  <Group>
    <Row gap={14} left={4} right={4} top={0} paddingTop={8} paddingBottom={12}>
      <Icon part="Board" size={78} />
      <Column grow gap={0}>
        <Rich part="Msg" lineSpacing={2} />
        <Small part="Time" size={20} />
      </Column>
    </Row>
    <Image source="FStock_Rule_png" left={0} right={0} bottom={0} />
  </Group>
));
