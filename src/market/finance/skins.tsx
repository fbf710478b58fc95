/*
 * Lays out the finance centre and a row of its offers. Each part name ties a control to the field
 * of that name in the view or the row class, which fills it at run time; text given here stays as
 * it is. The type parameter of skin names the class that a layout belongs to, so a renamed field
 * has to be renamed here as well.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, inTheEvening } from '../../ui/skins/look.ts';
import type { FinanceCenterInfoItem } from './FinanceCenterInfoItem.ts';
import type { FinanceCenterView } from './FinanceCenterView.ts';

/** What a buyer should know, two and two. */
const RULES = [
  [
    ['lbl_explain2', 'FFinance_Share_png'],
    ['lbl_explain3', 'FFinance_Dividend_png'],
  ],
  [
    ['lbl_explain4', 'FFinance_Limit_png'],
    ['lbl_explain5', 'FFinance_Time_png'],
  ],
] as const;

/**
 * The banner carries the first rule, the one with a number in it, and the card the other four,
 * from RULES. Two cells of 304 with a gap of 14 make a row 622 wide; in a cell, the icon of 42 and
 * the gap of 10 leave 252 for the text. The tip is underlined because it can be tapped. The list's
 * inner line is bound to lbl_empty through parts, since that control is made by ListBox itself.
 */
export const FinanceCenterViewSkin = skin<FinanceCenterView>(
  ({ Page, Group, Image, Column, Row, Card, Icon, Title, Rich, Heading, ListBox }, { text }) => (
    <Page height={1000} gap={8} room="FRoom_Trading_png">
      <Group height={150}>
        <Image source="FFinance_Banner_png" />
        <Column left={26} width={330} verticalCenter={0} gap={6}>
          <Title text={text('finance.poster')} textColor={colours.white} />
          <Rich part="lbl_explain1" size={21} textColor={colours.white} />
        </Column>
      </Group>
      <Card look="inset" column gap={4}>
        {RULES.map((pair) => (
          <Row gap={14} minHeight={40}>
            {pair.map(([part, icon]) => (
              <Row gap={10} width={304}>
                <Icon source={icon} size={42} />
                <Rich part={part} size={24} bold grow />
              </Row>
            ))}
          </Row>
        ))}
      </Card>
      <Heading
        part="invest_num_tip"
        size={24}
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
        empty={text('finance.noOffers')}
        emptyPicture="FCat_Safe_png"
      />
    </Page>
  ),
);

/**
 * The card's plate is bound to background, so the row can change its picture for the player's own
 * offer. The middle column grows and takes the width that the head and the price leave over. The
 * price caption and the button get their text here; the row class fills the name, level, shares,
 * countdown and price whenever its data changes.
 */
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
