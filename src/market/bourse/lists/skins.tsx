import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, inTheEvening, outlined } from '../../../ui/skins/look.ts';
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
      <ListBox inRoom="trading" part="stocks" tiles={2} empty={text(420103)} emptyPicture="FCat_Paper_png" />
    </Page>
  ),
);

/** A lamp of the market's board: its colour tells from afar how the stock does. */
export const EquityMarketPriceItemSkin = skin<EquityMarketPriceItem>(
  ({ Group, Column, Image, Label, RoleHead, Tag, Rich }, { text }) => (
    <Group width={324} height={190}>
      <Group part="ContentGroup" {...fill}>
        <Image part="plate" {...fill} />
        <RoleHead part="head" x={14} y={14} scaleX={0.66} scaleY={0.66} />
        <Column left={110} right={12} y={14} gap={0}>
          <Label part="lblName" size={25} bold textColor={colours.white} fit="shrink" />
          <Label part="lblCode" size={19} textColor={colours.white} fit="shrink" />
          <Label part="lblHeld" size={19} bold fit="shrink" />
        </Column>
        <Label part="lblPrice" size={46} {...outlined} stroke={5} x={16} y={118} width={170} fit="shrink" />
        <Group right={14} y={128} width={118} height={42}>
          <Image source="FCommon_Pill_png" {...fill} />
          <Rich part="lblChange" size={24} bold left={6} right={6} verticalCenter={0} textAlign="center" />
        </Group>
        <Tag part="orderMark" text={text('bourse.ordered')} colour="violet" right={8} y={94} touchEnabled={false} />
      </Group>
    </Group>
  ),
);

/** The printer's tape: the rows are torn off nowhere. */
export const EquityMarketTradeRecordSkin = skin<EquityMarketTradeRecord>(({ Page, Image, ListBox }, { text }) => (
  <Page height={1000} gap={0} room="FRoom_Trading_png">
    <Image source="FBourse_Printer_png" />
    <ListBox
      inRoom="trading"
      part="records"
      rowSpacing={0}
      empty={text('bourse.noTrades')}
      emptyPicture="FCat_Paper_png"
    />
  </Page>
));

export const EquityMarketTradeRecordItemSkin = skin<EquityMarketTradeRecordItem>(
  ({ Group, Image, Row, Column, Icon, Rich, Small }) => (
    <Group>
      <Image source="FBourse_Tape_png" left={28} right={28} top={0} bottom={0} />
      <Row gap={20} left={70} right={70} top={16} bottom={18}>
        <Icon part="imgSide" size={84} />
        <Column grow gap={2}>
          <Small part="lblTime" size={20} />
          <Rich part="lblStory" bold lineSpacing={2} />
        </Column>
      </Row>
    </Group>
  ),
);

export const Bourse_FilterSkin = skin<EquityMarketFilter>(({ Popup, Image }) => (
  <Popup height={344}>
    <Image source="FBourse_Sectors_png" width={572} height={188} />
  </Popup>
));
