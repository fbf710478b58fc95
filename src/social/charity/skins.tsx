/*
 * Lays out the charity and lottery pages and their list rows. A part name binds a piece to the
 * field of that name in the view class, which fills it at run time; data bindings read a value
 * straight from the row's item, and fixed texts are set here. Choice and Prize are small pieces
 * shared within the lottery counter. Renaming a part means renaming the field in its class as
 * well.
 */
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { type Part, piece, skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill, outlined } from '../../ui/skins/look.ts';
import type { CharityRankList } from './CharityRankList.ts';
import type { CharityRankListItem } from './CharityRankListItem.ts';
import type { CharityReward } from './CharityReward.ts';
import type { TicketBetView } from './TicketBetView.ts';
import type { TicketRewardListItem } from './TicketRewardListItem.ts';
import type { TicketRewardView } from './TicketRewardView.ts';

/** Room for the tip over a slider. */
const TIP = 62;
/**
 * Text colour for the charity page, used both on the banner and on the inset card.
 */
const DEEP_ROSE = 0x7a1838;

/**
 * The gift page runs from the banner with today's sum and the time to the settlement, through the
 * slider, to the reward card. The padding above the slider keeps room for its tip, which would
 * otherwise run into the card's edge. The donation button has its text here, while the reward
 * button, the rank and the captions without text are left for the view to fill. The vote picture
 * named here is only the one it starts with.
 */
export const CharityRewardSkin = skin<CharityReward>(
  (
    { Page, Group, Image, Column, Row, Card, Icon, Title, Heading, Body, Small, SelectProgress, ComButton },
    { text },
  ) => (
    <Page>
      <Group height={322}>
        <Image source="FCharityCenter_Banner_png" {...fill} />
        <Column left={362} right={16} verticalCenter={-4} gap={8}>
          <Heading text={text('charity.today')} size={32} {...cast(DEEP_ROSE)} />
          <Row gap={8}>
            <Icon source="FCommon_Cash_png" size={64} />
            <Title part="donation_label" size={68} {...cast(DEEP_ROSE)} stroke={5} fit="shrink" grow />
          </Row>
          <Row gap={8} paddingTop={8}>
            <Body text={text('charity.settledIn')} {...cast(DEEP_ROSE)} />
            <Heading part="donation_time_label" {...cast(DEEP_ROSE)} grow />
          </Row>
        </Column>
      </Group>
      <Card column>
        <Column paddingTop={TIP} gap={8} horizontalAlign="center">
          <SelectProgress part="m_pSelectProgress" />
          <ComButton part="donation_btn" currentState="Yellow" text={text(340105)} />
        </Column>
      </Card>
      <Card column look="inset" height={285} gap={8}>
        <Row gap={12}>
          <Heading part="lastRank" size={30} textColor={DEEP_ROSE} grow />
          <ComButton part="cb_get_reward_btn" />
        </Row>
        <Row gap={12}>
          <Card well part="voteInfo" gap={8} grow>
            <Icon part="voteImage" source="Vote_png" size={68} />
            <Column grow gap={2}>
              <Small part="voteCaption" />
              <Heading part="voteNumLabel" textColor={colours.gold} />
            </Column>
          </Card>
          <Card part="luckyInfo" look="gold" gap={8} grow>
            <Icon source="FCharityCenter_Lucky_png" size={56} />
            <Column grow gap={2}>
              <Small text={text('charity.feedback')} />
              <Heading part="luckFeedbackLabel" textColor={colours.gold} />
            </Column>
          </Card>
        </Row>
        <Body part="rewardInfo" size={23} textColor={DEEP_ROSE} />
      </Card>
    </Page>
  ),
);

/**
 * The player's own rank stands on a board laid over the podium's upper left corner. The parts map
 * gives the inner pieces of the list box names of their own on the panel, so the view can reach
 * the list, the scroller and the line for an empty list directly.
 */
export const CharityRankListViewSkin = skin<CharityRankList>(
  ({ Page, Group, Podium, Image, Column, Title, Body, ListBox }, { text }) => (
    <Page gap={8}>
      <Group>
        <Podium part="podium" scene="Gala" />
        <Group x={12} y={12} width={190} height={82}>
          <Image source="FRank_Board_png" {...fill} />
          <Column left={12} right={12} verticalCenter={-2} gap={0}>
            <Body text={text(340205)} size={22} bold textColor={0xffd95c} textAlign="center" fit="shrink" />
            <Title part="lbl_rank" textColor={colours.white} textAlign="center" fit="shrink" />
          </Column>
        </Group>
      </Group>
      <ListBox
        part="box"
        parts={{ list: 'list_rank', scroller: 'scroller', line: 'lbl_empty_tip' }}
        empty={text('charity.noDonors')}
        emptyPicture="FCat_Balloon_png"
      />
    </Page>
  ),
);

/**
 * Name, level, donation, reward and rank picture come from the item through data bindings. The
 * pieces with a part name are those the row class handles itself, such as the rank number, the
 * head and the lucky tag. The number is declared after the rank picture and centred in the same 88
 * by 88 group, so it lies on top of it.
 */
export const CharityRankListItemSkin = skin<CharityRankListItem>(
  ({ ListRow, Group, Image, Label, RoleHead, Column, Row, Heading, Small, Tag, Icon }, { text, data }) => (
    <ListRow well gap={12} parts={{ plate: 'itemBg' }}>
      <Group width={88} height={88}>
        <Image source={data((row) => row.rank_icon)} {...fill} />
        <Label
          part="lbl_rank_num"
          size={30}
          bold
          textColor={0xc37f43}
          stroke={3}
          strokeColor={colours.white}
          horizontalCenter={0}
          verticalCenter={0}
        />
      </Group>
      <RoleHead part="roleHead" scaleX={0.72} scaleY={0.72} />
      <Column grow gap={4}>
        <Heading text={data((row) => row.name)} maxLines={4} />
        <Row gap={8}>
          <Small text={data((row) => row.lv)} />
          <Tag part="group_lucky_tip" parts={{ label: 'lbl_lucky_tip' }} colour="green" text={text(340210)} />
        </Row>
        <Row gap={8}>
          <Small part="lbl_donation" text={text(330108)} />
          <Heading text={data((row) => row.donation)} size={24} textColor={colours.gold} />
        </Row>
      </Column>
      <Column width={112} gap={2}>
        <Small part="lbl_reward" text={text(742204)} textAlign="center" />
        <Row gap={4} horizontalAlign="center">
          <Icon part="voteImage" source="Vote_png" size={44} />
          <Heading text={data((row) => row.reward)} />
        </Row>
      </Column>
    </ListRow>
  ),
);

/**
 * One of the three pools to choose from. The kind selects both picture and name: 2 gives
 * FCharityCenter_Ticket2_png and text 340412. The state must be one of the names the view assigns
 * to currentState; while it is current, the frame changes its picture and the chosen mark appears.
 * The mark is hidden otherwise, so exactly the pool in view carries it.
 */
const Choice = piece<{ part: Part<TicketBetView, Group>; kind: number; state: string }, TicketBetView>(
  ({ part, kind, state }, { Group, Image, FrameImage, Icon, Heading }, { text }) => (
    <Group part={part} width={211} height={116}>
      <FrameImage
        source="FCommon_ListItemBg_png"
        {...fill}
        states={{ [state]: { source: 'FCommon_ListItemBg2_png' } }}
      />
      <Icon source={`FCharityCenter_Ticket${kind}_png`} size={72} horizontalCenter={0} y={4} />
      <Heading text={text(340410 + kind)} size={23} left={10} right={10} bottom={12} textAlign="center" fit="shrink" />
      <Image source="FCommon_Chosen_png" {...fill} visible={false} states={{ [state]: { visible: true } }} />
    </Group>
  ),
);

/**
 * One line of the prize card, with cup, name, and amount in gold. The first place is drawn larger,
 * with a cup of 62 against 50 and figures of 38 against 28. Text 340420 plus the place names the
 * prize, so place 1 gives 340421, the same text the list of winners uses for its first prize.
 */
const Prize = piece<{ part: Part<TicketBetView, Label>; place: number }, TicketBetView>(
  ({ part, place }, { Row, Icon, Heading }, { text }) => (
    <Row gap={8}>
      <Icon source={`FCommonEx1_RankCup${place}_png`} size={place === 1 ? 62 : 50} />
      <Heading text={text(340420 + place)} size={24} grow />
      <Icon source="FCommon_Gold_png" size={place === 1 ? 40 : 34} />
      <Heading part={part} size={place === 1 ? 38 : 28} textColor={colours.gold} />
    </Row>
  ),
);

/**
 * The kinds 1 to 3 and their states must agree with LotteryKind and with the state names in
 * TicketBetView, which also connects the taps to the groups. In the prize card, super, big and
 * little stand for first, second and third place within the pool in view, and not for the three
 * lotteries. The background and the name are filled by the view on each refresh, since they change
 * with the pool.
 */
export const TicketBetViewSkin = skin<TicketBetView>(
  ({ Page, Group, Image, Row, Column, Card, Title, Stat, Body, Countdown, SelectProgress, ComButton }, { text }) => (
    <Page>
      <Row gap={12}>
        <Choice part="group_little" kind={1} state="Little" />
        <Choice part="group_big" kind={2} state="Big" />
        <Choice part="group_super" kind={3} state="Super" />
      </Row>
      <Group height={330}>
        <Image part="img_bg" {...fill} />
        <Title part="lbl_name" {...outlined} size={38} left={256} right={20} y={18} textAlign="center" fit="shrink" />
        <Card column gap={8} left={260} right={22} bottom={20}>
          <Prize part="lbl_super_count" place={1} />
          <Prize part="lbl_big_count" place={2} />
          <Prize part="lbl_little_count" place={3} />
        </Card>
      </Group>
      <Card column look="inset" gap={10}>
        <Row gap={12}>
          <Image source="FCharityCenter_Clock_png" />
          <Body text={text('lottery.drawIn')} size={24} textColor={colours.heading} grow />
          <Countdown part="countdown" size={26} ended="02:00:00" />
        </Row>
        <Stat bare part="lbl_tickets" icon="FCharityCenter_Ticket1_png" caption={text('lottery.held')} />
        <Stat bare part="bet_each_label" icon="FCommon_Gold_png" caption={text('lottery.each')} />
      </Card>
      <Card column height={241}>
        <Column grow paddingTop={TIP} gap={14} horizontalAlign="center">
          <SelectProgress part="m_pSelectProgress" />
          <ComButton part="cb_bet_btn" currentState="Yellow" text={text(340308)} />
        </Column>
      </Card>
    </Page>
  ),
);

/**
 * The box names no row class here; the view sets it when it is created. The text for an empty list
 * also shows when there were draws but none had a winner, because the view filters those out.
 */
export const TicketRewardViewSkin = skin<TicketRewardView>(({ Page, Image, ListBox }, { text }) => (
  <Page>
    <Image source="FCharityCenter_Winners_png" />
    <ListBox part="box" parts={{ line: 'NoticeLabel' }} empty={text(340452)} emptyPicture="FCat_Safe_png" />
  </Page>
));

/**
 * The three lines are built from one pattern, with place 0 taking medal 1. Each Rich must stay a
 * direct child of its row: the item hides the parent of a line without a winner, and the medal
 * disappears only because it shares that parent. The winners column encloses all three, which lets
 * the item listen for links in one place.
 */
export const TicketRewardRecordItemSkin = skin<TicketRewardListItem>(
  ({ Card, Row, Column, Icon, Heading, Small, Line, Rich }) => (
    <Card column minHeight={130}>
      <Row>
        <Icon part="img_ticket" size={52} />
        <Heading part="lbl_title" grow />
        <Small part="lbl_time" />
      </Row>
      <Line />
      <Column part="winners" gap={6} paddingTop={2} paddingBottom={2}>
        {(['first', 'second', 'third'] as const).map((part, place) => (
          <Row gap={10}>
            <Icon source={`FCharityCenter_Medal${place + 1}_png`} size={36} />
            <Rich part={part} size={21} grow />
          </Row>
        ))}
      </Column>
    </Card>
  ),
);
