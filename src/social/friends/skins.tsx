import { skin } from '../../engine/skin/skin.ts';
import { colours } from '../../ui/skins/look.ts';
import type { FriendsItem } from './FriendsItem.ts';
import type { FriendsListView } from './FriendsListView.ts';
import type { OptimisiticFriendsItem } from './OptimisiticFriendsItem.ts';
import type { OptimisiticFriendsListView } from './OptimisiticFriendsListView.ts';
import { factOf, LIST_PARTS, ROLE_PARTS, sceneOf } from './pieces.tsx';
import type { RivalFriendsItem } from './RivalFriendsItem.ts';
import type { RivalFriendsListView } from './RivalFriendsListView.ts';
import type { ShildListItem } from './ShildListItem.ts';
import type { ShildListView } from './ShildListView.ts';

const Scene = sceneOf<FriendsListView & RivalFriendsListView>();
const Fact = factOf<Record<'StoreNums' | 'InvestNum' | 'PreIncome' | 'IncomeNum', FriendsItem['StoreNums']>>();

const dot = { source: 'FCommon_RedDot_png', right: -4, top: -6, width: 28, height: 28, visible: false } as const;
const BUTTON = 206;

export const FriendsListSkin = skin<FriendsListView>(
  ({ Page, ListBox, Actions, Group, Image, ComButton }, { text }) => (
    <Page>
      <Scene picture="FFriends_Friends_png" part="friends_num" />
      <ListBox part="box" parts={LIST_PARTS} empty={text('friends.none')} emptyPicture="FFriends_Wave_png" />
      <Actions paddingTop={0}>
        <ComButton part="InviteBtn" currentState="MBlue" width={BUTTON} text={text('friends.invite')} />
        <Group>
          <ComButton part="AgreeBtn" currentState="MBlue" width={BUTTON} text={text('friends.accept')} />
          <Image part="FriendNotice" {...dot} />
        </Group>
        <Group>
          <ComButton part="ApplyBtn" currentState="MYellow" width={BUTTON} text={text(740688)} />
          <Image part="FriendApplyNotice" {...dot} />
        </Group>
      </Actions>
    </Page>
  ),
);

export const FriendsItemSkin = skin<FriendsItem>(({ PlayerRow, Row, Column, Icon, Small, Heading, Countdown }) => (
  <PlayerRow
    parts={{ ...ROLE_PARTS, plate: 'plate' }}
    below={<Fact icon="FFriends_Shop_png" caption={740616} part="StoreNums" />}
  >
    <Row width={190} gap={10}>
      <Icon part="CooIcon" size={52} />
      <Column grow gap={2}>
        <Small part="CooTitle" fit="auto" />
        <Heading part="CooState" size={22} />
        <Countdown part="Time" size={22} textColor={colours.gold} />
      </Column>
    </Row>
  </PlayerRow>
));

export const FriendsOptimisticList = skin<OptimisiticFriendsListView>(({ Page, ListBox }, { text }) => (
  <Page>
    <Scene picture="FFriends_Investments_png" part="friends_num" tall />
    <ListBox part="box" parts={LIST_PARTS} empty={text('friends.noInvestment')} emptyPicture="FFriends_Sprout_png" />
  </Page>
));

export const FriendsOptimisticItemSkin = skin<OptimisiticFriendsItem>(
  ({ PlayerRow, Row, Column, Icon, Small, Heading }, { text }) => (
    <PlayerRow
      parts={ROLE_PARTS}
      below={<Fact icon="FCommon_Gold_png" caption={740619} part="InvestNum" colour={colours.gold} />}
    >
      <Row width={190} gap={10}>
        <Icon source="FFriends_Sprout_png" size={52} />
        <Column grow gap={2}>
          <Small text={text(740708)} fit="auto" />
          <Heading part="LevelLab" size={22} textColor={colours.met} />
        </Column>
      </Row>
    </PlayerRow>
  ),
);

export const FriendsRivalList = skin<RivalFriendsListView>(({ Page, ListBox }, { text }) => (
  <Page>
    <Scene picture="FFriends_Rivals_png" part="rivals_num" />
    <ListBox part="box" parts={LIST_PARTS} empty={text('friends.noRival')} emptyPicture="FFriends_Glove_png" />
  </Page>
));

export const FriendsRivalItemSkin = skin<RivalFriendsItem>(({ PlayerRow, ComButton, Tag }, { text }) => (
  <PlayerRow
    parts={ROLE_PARTS}
    below={[
      <Fact icon="FCommon_PreIncome_png" caption={740713} part="PreIncome" />,
      <Fact icon="FCommon_Cash_png" caption={740714} part="IncomeNum" colour={colours.met} />,
    ]}
  >
    <ComButton part="RobBtn" currentState="SYellow" text={text(740715)} />
    <Tag part="group_finished" parts={{ label: 'lbl_finished' }} colour="grey" width={150} />
  </PlayerRow>
));

export const FriendsShildList = skin<ShildListView>(({ Page, ListBox }, { text }) => (
  <Page>
    <Scene picture="FFriends_Blacklist_png" part="rivals_num" tall />
    <ListBox part="box" parts={LIST_PARTS} empty={text(740751)} emptyPicture="FFriends_Dove_png" />
  </Page>
));

export const ShildItemSkin = skin<ShildListItem>(({ PlayerRow, ComButton }, { text }) => (
  <PlayerRow parts={ROLE_PARTS} below={<Fact icon="FCommon_PreIncome_png" caption={740713} part="PreIncome" />}>
    <ComButton part="RemoveBtn" currentState="SBlue" text={text(740763)} />
  </PlayerRow>
));
