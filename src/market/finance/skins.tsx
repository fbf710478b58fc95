import { skin } from '../../engine/skin/skin.ts';
import { colours } from '../../ui/skins/look.ts';
import type { FinanceCenterInfoItem } from './FinanceCenterInfoItem.ts';
import type { FinanceCenterView } from './FinanceCenterView.ts';

export const FinanceCenterViewSkin = skin<FinanceCenterView>(({ Page, Banner, Rich, Heading, ListBox }, { text }) => (
  <Page height={1000} gap={4}>
    <Banner picture="FFinance_Deal_png" pictureSize={120} gap={4}>
      {([1, 2, 3, 4, 5] as const).map((n) => (
        <Rich part={`lbl_explain${n}`} size={19} />
      ))}
    </Banner>
    <Heading part="invest_num_tip" size={24} underline height={60} textAlign="center" verticalAlign="middle" />
    <ListBox
      part="offers"
      parts={{ line: 'lbl_empty' }}
      empty={text('finance.noOffers')}
      emptyPicture="FFinance_Deal_png"
    />
  </Page>
));

export const FinanceCenterInfoItemSkin = skin<FinanceCenterInfoItem>(
  ({ Card, Column, Row, RoleHead, Heading, Body, Small, Icon, Countdown, ComButton }, { text }) => (
    <Card parts={{ plate: 'background' }}>
      <Column gap={2}>
        <RoleHead part="roleHeadIcon" scaleX={0.72} scaleY={0.72} />
        <Small part="lbl_Lv" textAlign="center" />
      </Column>
      <Column grow gap={4}>
        <Heading part="lbl_company_name" maxLines={4} />
        <Body part="lbl_share_rate" bold textColor={colours.gold} />
        <Small part="lbl_have" textColor={colours.met} />
        <Row gap={6}>
          <Icon source="FFinance_Time_png" size={24} />
          <Countdown part="lbl_sell_time" size={20} bold={false} textColor={colours.soft} />
        </Row>
      </Column>
      <Column gap={6}>
        <Row gap={6} horizontalAlign="center">
          <Small part="lbl_price" text={text(721613)} />
          <Icon source="FCommon_Gold_png" size={32} />
          <Heading part="lbl_sell_price" />
        </Row>
        <ComButton part="btn_buy" currentState="SYellow" text={text(740011)} />
      </Column>
    </Card>
  ),
);
