/*
 * Lays out two kinds of list row, one for presents from friends and one for investments, and the
 * page that lists dividends. The views fill the named parts; only fixed pictures and the words for
 * an empty list are set here.
 */
import { skin } from '../../engine/skin/skin.ts';
import { GreenBarSkin } from '../../ui/skins/widgets.tsx';
import type { FriendPresentItem } from '../FriendPresentItem.ts';
import type { SocialInvestDividentView } from '../SocialInvestDividentView.ts';
import type { SocialInvestInfoItem } from '../SocialInvestInfoItem.ts';

export const FriendPresentItemSkin = skin<FriendPresentItem>(
  ({ ListRow, ItemIcon, Column, Row, Heading, Small, Icon }) => (
    <ListRow>
      <ItemIcon part="ItemIcon" scaleX={0.85} scaleY={0.85} />
      <Column grow gap={4}>
        <Row>
          <Heading part="NameLabel" grow />
          <Heading part="LevelLabel" />
        </Row>
        <Small part="GoodsMsg" />
        <Row gap={6}>
          <Icon part="TimeSign" source="FCommon_TimeSign_png" size={28} />
          <Small part="Time" />
        </Row>
      </Column>
    </ListRow>
  ),
);

/**
 * The line of words for an empty list is handed to the view as Empty.
 */
export const SocialInvestDividentSkin = skin<SocialInvestDividentView>(({ Page, ListBox }, { text }) => (
  <Page>
    <ListBox
      parts={{ list: 'contentList', line: 'Empty' }}
      empty={text('noDividends')}
      emptyPicture="FCommon_PreIncome_png"
    />
  </Page>
));

/**
 * The bar lies below the row's words over the full width. A slideDuration of 0 makes it take its
 * value at once, without sliding there from the value before.
 */
export const SocialInvestInfoItemSkin = skin<SocialInvestInfoItem>(({ PlayerRow, ProgressBar, Row, Icon, Heading }) => (
  <PlayerRow
    parts={{ head: 'RoleHead', name: 'CompanyName', detail: 'LvLabel' }}
    below={<ProgressBar part="m_pProgressBar" skin={GreenBarSkin} minimum={10} slideDuration={0} left={0} right={0} />}
  >
    <Row gap={6}>
      <Icon source="FCommon_Cash_png" size={36} />
      <Heading part="MoneyLabel" />
    </Row>
  </PlayerRow>
));
