import { piece, skin } from '../../../engine/skin/skin.ts';
import { colours, fill, inTheEvening } from '../../../ui/skins/look.ts';
import type { StockBoardItem, StockBoardView } from './StockBoardView.ts';
import type { StockNewsStrip } from './StockNewsStrip.ts';
import type { StockView } from './StockView.ts';

const STRIP = { width: 556, height: 56 };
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
    const figure = (part: 'AllText' | 'HoldText' | 'LeftText', caption: string) => (
      <Column width={176} gap={0}>
        <Small text={text(caption)} size={22} textAlign="center" recolour={inTheEvening} />
        <Heading part={part} size={32} textAlign="center" fit="shrink" recolour={inTheEvening} />
      </Column>
    );
    const rate = (part: 'UpProgressText' | 'DownProgressText', caption: string, colour: number) => (
      <Row width={126} gap={6} horizontalAlign="center">
        <Small text={text(caption)} size={22} recolour={inTheEvening} />
        <Heading part={part} size={28} textColor={colour} recolour={inTheEvening} />
      </Row>
    );
    const trade = (
      slider: 'SliderBuy' | 'SliderSell',
      button: 'BuyBtn' | 'SellBtn',
      caption: number,
      colour: string,
    ) => (
      <Group height={150}>
        <Image source="FStock_Desk_png" {...fill} />
        <SelectProgress part={slider} left={12} width={450} bottom={16} />
        <ComButton part={button} currentState={colour} text={text(caption)} width={164} right={14} verticalCenter={0} />
      </Group>
    );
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
          </Group>
          {rate('DownProgressText', 'stock.fall', colours.unmet)}
        </Row>
        <StockNewsStrip part="news" />
        <Group height={92}>
          <Image source="FStock_Desk_png" {...fill} />
          <Row gap={8} left={18} right={18} verticalCenter={-1}>
            {figure('AllText', 'stock.value')}
            {figure('HoldText', 'stock.held')}
            {figure('LeftText', 'stock.quota')}
            <Icon part="LeftAddBtn" source="FCommon_Add_png" size={60} />
          </Row>
        </Group>
        {trade('SliderBuy', 'BuyBtn', 100029, 'Yellow')}
        {trade('SliderSell', 'SellBtn', 100030, 'Blue')}
      </Page>
    );
  },
);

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

const Headline = piece<{ icon: string; title: string }>(({ icon, title }, { Row, Icon, Title, Image }, { text }) => (
  <Row gap={10} paddingLeft={4}>
    <Icon source={icon} size={40} />
    <Title text={text(title)} size={28} recolour={inTheEvening} />
    <Image source="FCommon_Split1_png" height={2} alpha={0.4} grow />
  </Row>
));

export const StockBoardSkin = skin<StockBoardView>(({ Popup, Column, Image, ListBox }, { text }) => (
  <Popup height={1090} room="FRoom_TradingWalls_png">
    <Image source="FStock_Newsroom_png" width={572} height={150} />
    <Column gap={10} height={326}>
      <Headline icon="FStock_Chart_png" title="stock.ownNews" />
      <ListBox
        inRoom="dark"
        part="m_pListViewTop"
        rowSpacing={4}
        parts={{ line: 'ScrollViewCurEmpty' }}
        empty={text(100038)}
        emptyPicture="FCat_Paper_png"
      />
    </Column>
    <Column gap={10} grow>
      <Headline icon="FStock_World_png" title="stock.allNews" />
      <ListBox
        inRoom="dark"
        part="m_pListViewBottom"
        rowSpacing={4}
        parts={{ line: 'ScrollViewAllEmpty' }}
        empty={text(100038)}
        emptyPicture="FCat_Paper_png"
      />
    </Column>
  </Popup>
));

export const StockBoardItemSkin = skin<StockBoardItem>(({ Card, Icon, Rich, Small }) => (
  <Card well gap={12}>
    <Icon part="Board" size={68} />
    <Rich part="Msg" size={22} grow />
    <Small part="Time" size={22} width={112} textAlign="right" />
  </Card>
));
