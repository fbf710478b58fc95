import { skin } from '../../../engine/skin/skin.ts';
import { colours, inTheEvening } from '../../../ui/skins/look.ts';
import type { EquityList } from './EquityList.ts';
import type { EquityMarketFilter } from './EquityMarketFilter.ts';
import type { EquityMarketPriceItem } from './EquityMarketPriceItem.ts';
import type { EquityMarketTradeRecord, EquityMarketTradeRecordItem } from './EquityMarketTradeRecord.ts';

export const EquityMarketPriceSkin = skin<EquityList>(
  ({ Page, Group, Row, Column, Card, Image, Title, Heading, Body, Small, ComButton, ListBox }, { text }) => (
    <Page height={1000} room="FRoom_Trading_png">
      <Group width={658} height={124}>
        <Image source="FBourse_Floor_png" />
        <Column left={24} width={370} verticalCenter={0}>
          <Title text={text('bourse.motto')} textColor={colours.white} size={30} fit="shrink" />
          <Body part="lblHours" textColor={0xf7e092} />
        </Column>
      </Group>
      <Row horizontalAlign="right">
        <Card part="groupMine" look="inset" grow gap={8} visible={false}>
          <Small text={text('bourse.quota')} />
          <Heading part="lblQuota" size={23} grow />
          <Small text={text('bourse.limit')} />
          <Heading part="lblLimit" size={23} />
        </Card>
        <Small part="lblHint" text={text('bourse.pickHint')} size={22} recolour={inTheEvening} grow />
        <ComButton part="btnFilter" currentState="SBlue" text={text('bourse.filter')} />
      </Row>
      <ListBox inRoom="dark" part="stocks" empty={text(420103)} emptyPicture="FBourse_Market_png" />
    </Page>
  ),
);

export const EquityMarketPriceItemSkin = skin<EquityMarketPriceItem>(
  ({ PlayerRow, Column, Small, Title, Tag, Rich }, { text }) => (
    <PlayerRow parts={{ head: 'head', name: 'lblName', detail: 'lblCode' }} below={<Small part="lblHeld" />}>
      <Tag part="orderMark" text={text('bourse.ordered')} colour="violet" />
      <Column width={130} gap={4}>
        <Title part="lblPrice" textAlign="right" />
        <Rich part="lblChange" size={24} bold textAlign="right" />
      </Column>
    </PlayerRow>
  ),
);

export const EquityMarketTradeRecordSkin = skin<EquityMarketTradeRecord>(({ Page, ListBox }, { text }) => (
  <Page height={1000} room="FRoom_Trading_png">
    <ListBox inRoom="dark" part="records" empty={text('bourse.noTrades')} emptyPicture="FBourse_Trades_png" />
  </Page>
));

export const EquityMarketTradeRecordItemSkin = skin<EquityMarketTradeRecordItem>(
  ({ Card, Column, Icon, Rich, Small }) => (
    <Card well>
      <Icon part="imgSide" size={78} />
      <Column grow>
        <Rich part="lblStory" />
        <Small part="lblTime" />
      </Column>
    </Card>
  ),
);

export const Bourse_FilterSkin = skin<EquityMarketFilter>(({ Popup, Image }) => (
  <Popup height={344}>
    <Image source="FBourse_Sectors_png" width={572} height={188} />
  </Popup>
));
