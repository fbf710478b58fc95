import { skin } from '../../../engine/skin/skin.ts';
import { cast, fill, inTheEvening, onPlate } from '../../../ui/skins/look.ts';
import type { EquityList } from './EquityList.ts';
import type { EquityMarketFilter } from './EquityMarketFilter.ts';
import type { EquityMarketPriceItem } from './EquityMarketPriceItem.ts';
import type { EquityMarketTradeRecord, EquityMarketTradeRecordItem } from './EquityMarketTradeRecord.ts';

export const EquityMarketPriceSkin = skin<EquityList>(
  ({ Page, Group, Row, Column, Card, Image, Title, Heading, Body, Small, ComButton, ListBox }, { text }) => (
    <Page height={1000} room="FRoom_Trading_png">
      <Group width={658} height={216}>
        <Image source="FBourse_Floor_png" />
        <Column left={24} width={350} y={20}>
          <Title text={text('bourse.motto')} textColor={0xffffff} size={30} fit="shrink" />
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
      <ListBox inRoom="trading" part="stocks" empty={text(420103)} emptyPicture="FCat_Paper_png" />
    </Page>
  ),
);

/** Who runs the company, and its price on a lamp of the market's board: the arrow tells how the stock does. */
export const EquityMarketPriceItemSkin = skin<EquityMarketPriceItem>(
  ({ ListRow, Group, Column, Row, Image, Icon, Label, Heading, Small, RoleHead, Tag, Rich }, { text }) => (
    <ListRow well>
      <RoleHead part="head" scaleX={0.76} scaleY={0.76} />
      <Column grow gap={2}>
        <Heading part="lblName" size={30} fit="shrink" />
        <Small part="lblCode" size={22} fit="shrink" />
        <Row gap={10}>
          <Small part="lblHeld" size={22} bold />
          <Tag
            part="orderMark"
            text={text('bourse.ordered')}
            colour="violet"
            scaleX={0.8}
            scaleY={0.8}
            touchEnabled={false}
          />
        </Row>
      </Column>
      <Group width={176} height={98}>
        <Image source="FBourse_Lamp_png" {...fill} />
        <Label part="lblPrice" size={40} {...cast()} left={10} right={10} y={4} textAlign="center" fit="shrink" />
        <Group left={14} right={14} y={56} height={34}>
          <Image source="FCommon_Pill_png" {...fill} />
          <Icon part="trend" size={20} left={12} verticalCenter={0} />
          <Rich part="lblChange" size={22} bold {...onPlate(6)} left={34} />
        </Group>
      </Group>
    </ListRow>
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
