import { skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill, inTheEvening } from '../../ui/skins/look.ts';
import type { FinanceCenterInfoItem } from './FinanceCenterInfoItem.ts';
import type { FinanceCenterView } from './FinanceCenterView.ts';

/** What a buyer should know. */
const RULES = [
  ['lbl_explain2', 'FFinance_Share_png'],
  ['lbl_explain3', 'FFinance_Dividend_png'],
  ['lbl_explain4', 'FFinance_Limit_png'],
  ['lbl_explain5', 'FFinance_Time_png'],
] as const;

export const FinanceCenterViewSkin = skin<FinanceCenterView>(
  ({ Page, Group, Image, Column, Row, Icon, Title, Rich, Heading, ListBox }, { text }) => (
    <Page height={1000} gap={4} room="FRoom_Trading_png">
      <Group height={300}>
        <Image source="FFinance_Hall_png" left={-16} right={-16} top={-16} height={316} />
        <Column left={10} width={350} top={0} gap={3}>
          <Title text={text('finance.poster')} {...cast()} textColor={0xffe27a} size={36} />
          <Rich part="lbl_explain1" size={21} textColor={colours.white} />
          {RULES.map(([part, icon]) => (
            <Row gap={10} height={44}>
              <Icon source={icon} size={42} />
              <Rich part={part} size={24} bold textColor={colours.white} recolour={inTheEvening} grow />
            </Row>
          ))}
        </Column>
      </Group>
      <Heading
        part="invest_num_tip"
        size={25}
        recolour={inTheEvening}
        underline
        height={60}
        textAlign="center"
        verticalAlign="middle"
      />
      <ListBox
        inRoom="trading"
        part="offers"
        parts={{ line: 'lbl_empty' }}
        tiles={2}
        rowSpacing={10}
        empty={text('finance.noOffers')}
        emptyPicture="FCat_Safe_png"
      />
    </Page>
  ),
);

/** The certificate that is for sale. */
export const FinanceCenterInfoItemSkin = skin<FinanceCenterInfoItem>(
  ({ Group, Image, Row, RoleHead, Title, Heading, Small, Icon, Countdown, ComButton }, { text }) => (
    <Group width={325} height={232}>
      <Image part="background" {...fill} />
      <RoleHead part="roleHeadIcon" scaleX={0.66} scaleY={0.66} x={22} y={20} />
      <Heading part="lbl_company_name" size={24} maxLines={2} fit="auto" x={112} y={18} width={192} height={52} />
      <Small part="lbl_Lv" size={21} x={112} y={74} />
      <Icon source="FFinance_Time_png" size={24} x={172} y={74} />
      <Countdown
        part="lbl_sell_time"
        size={20}
        bold={false}
        textColor={colours.soft}
        fit="shrink"
        x={200}
        y={76}
        width={106}
      />
      <Title
        part="lbl_share_rate"
        size={32}
        fit="shrink"
        textColor={colours.gold}
        textAlign="center"
        x={18}
        y={106}
        width={289}
      />
      <Small part="lbl_have" size={20} textColor={colours.met} textAlign="center" x={18} y={141} width={289} />
      <Row gap={4} x={20} y={168} width={136} height={42}>
        <Small part="lbl_price" text={text(721613)} size={20} width={50} fit="shrink" />
        <Icon source="FCommon_Gold_png" size={30} />
        <Heading part="lbl_sell_price" size={25} />
      </Row>
      <ComButton part="btn_buy" currentState="SYellow" text={text(740011)} width={138} right={18} y={157} />
    </Group>
  ),
);
