import { type Part, piece, skin } from '../../engine/skin/skin.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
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
/** Letters on a bill. */
const INK = 0x6a3f22;

/** The line of figures over a wall. */
const Count = piece<
  { part: Part<FriendsListView & RivalFriendsListView, Rich> },
  FriendsListView & RivalFriendsListView
>(({ part }, { Group, Image, Rich }) => (
  <Group height={50}>
    <Image source="FCommon_Toast_png" {...fill} />
    <Rich part={part} size={22} bold textColor={colours.white} left={18} right={18} verticalCenter={0} />
  </Group>
));

export const FriendsListSkin = skin<FriendsListView>(
  ({ Page, ListBox, Actions, Group, Image, ComButton }, { text }) => (
    <Page room="FRoom_Portrait_png">
      <Count part="friends_num" />
      <ListBox
        inRoom="light"
        part="box"
        parts={LIST_PARTS}
        tiles={3}
        rowSpacing={0}
        empty={text('friends.none')}
        emptyPicture="FCat_Balloon_png"
      />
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

/** A portrait in its frame. */
export const FriendsItemSkin = skin<FriendsItem>(
  ({ Group, Image, RoleHead, Row, Column, Icon, Small, Heading, Countdown }) => (
    <Group width={219} height={362}>
      <Group part="ContentGroup" {...fill}>
        <Image part="plate" source="FFriends_Frame_png" width={219} height={360} />
        <RoleHead part="roleHead" scaleX={1.3} scaleY={1.3} horizontalCenter={0} y={30} />
        <Column left={18} right={18} top={203} gap={0}>
          <Heading part="Name" size={24} lineSpacing={-5} textAlign="center" maxLines={2} />
          <Row horizontalAlign="center">
            <Fact icon="FFriends_Shop_png" caption={740616} part="StoreNums" />
          </Row>
        </Column>
        <Row left={24} right={20} bottom={25} height={48} gap={6} horizontalAlign="center">
          <Icon part="CooIcon" size={42} />
          <Column gap={0} grow>
            <Small part="CooTitle" size={21} fit="shrink" />
            <Heading part="CooState" size={22} fit="shrink" />
            <Countdown part="Time" size={22} textColor={colours.gold} />
          </Column>
        </Row>
      </Group>
    </Group>
  ),
);

export const FriendsOptimisticList = skin<OptimisiticFriendsListView>(({ Page, ListBox }, { text }) => (
  <Page room="FRoom_Glasshouse_png">
    <Count part="friends_num" />
    <ListBox
      inRoom="light"
      part="box"
      parts={LIST_PARTS}
      tiles={2}
      rowSpacing={6}
      empty={text('friends.noInvestment')}
      emptyPicture="FCat_Sprout_png"
    />
  </Page>
));

/** A friend who is to grow, as a flower. */
export const FriendsOptimisticItemSkin = skin<OptimisiticFriendsItem>(
  ({ Group, Image, FrameImage, RoleHead, Column, Row, Icon, Small, Heading, Label }, { text }) => (
    <Group width={327} height={504}>
      <Group part="ContentGroup" {...fill}>
        <FrameImage source="FCommon_ListItemBg_png" left={26} right={26} top={378} bottom={0} />
        <Image source="FFriends_Flower_png" width={327} height={406} />
        <RoleHead part="roleHead" scaleX={0.94} scaleY={0.94} horizontalCenter={0} y={54} />
        <Column left={88} right={88} top={289} gap={0}>
          <Small text={text(740708)} size={22} textColor={colours.white} textAlign="center" fit="shrink" />
          <Label part="LevelLab" {...outlined} strokeColor={0x7a2f16} size={31} textAlign="center" fit="shrink" />
        </Column>
        <Column left={38} right={38} top={406} height={88} gap={2} verticalAlign="middle">
          <Heading part="Name" size={25} textAlign="center" maxLines={2} lineSpacing={-4} />
          <Row gap={6} horizontalAlign="center">
            <Icon source="FCommon_Gold_png" size={32} />
            <Small text={text(740619)} size={23} />
            <Heading part="InvestNum" size={28} textColor={colours.gold} />
          </Row>
        </Column>
      </Group>
    </Group>
  ),
);

export const FriendsRivalList = skin<RivalFriendsListView>(({ Page, ListBox }, { text }) => (
  <Page room="FRoom_Brick_png">
    <Count part="rivals_num" />
    <ListBox
      inRoom="light"
      part="box"
      parts={LIST_PARTS}
      rowSpacing={0}
      empty={text('friends.noRival')}
      emptyPicture="FCat_Shield_png"
    />
  </Page>
));

/** A bill with a rival's face, and what he is good for. */
export const FriendsRivalItemSkin = skin<RivalFriendsItem>(
  ({ Group, Image, RoleHead, Row, Column, Icon, Small, Heading, Title, ComButton, Tag }, { text }) => (
    <Group height={206}>
      <Group part="ContentGroup" {...fill}>
        <Image source="FFriends_Poster_png" width={658} height={204} />
        <RoleHead part="roleHead" scaleX={1.2} scaleY={1.2} x={32} y={20} />
        <Column left={200} right={198} top={2} height={186} gap={8} verticalAlign="middle">
          <Heading part="Name" size={29} textColor={INK} maxLines={2} lineSpacing={0} />
          <Row gap={6}>
            <Icon source="FCommon_PreIncome_png" size={34} />
            <Small text={text(740713)} size={24} textColor={INK} fit="auto" />
            <Heading part="PreIncome" size={28} textColor={INK} fit="shrink" />
          </Row>
          <Row gap={6}>
            <Icon source="FCommon_Cash_png" size={44} />
            <Small text={text(740714)} size={24} textColor={INK} />
            <Title part="IncomeNum" size={42} textColor={colours.met} fit="shrink" />
          </Row>
        </Column>
        <Column right={30} top={2} height={186} width={160} verticalAlign="middle">
          <ComButton part="RobBtn" currentState="MYellow" width={160} text={text(740715)} />
          <Tag part="group_finished" parts={{ label: 'lbl_finished' }} colour="grey" width={160} />
        </Column>
      </Group>
    </Group>
  ),
);

export const FriendsShildList = skin<ShildListView>(({ Page, ListBox }, { text }) => (
  <Page>
    <Scene picture="FFriends_Blacklist_png" part="rivals_num" tall />
    <ListBox part="box" parts={LIST_PARTS} empty={text(740751)} emptyPicture="FCat_Balloon_png" />
  </Page>
));

export const ShildItemSkin = skin<ShildListItem>(({ PlayerRow, ComButton }, { text }) => (
  <PlayerRow parts={ROLE_PARTS} below={<Fact icon="FCommon_PreIncome_png" caption={740713} part="PreIncome" />}>
    <ComButton part="RemoveBtn" currentState="SBlue" text={text(740763)} />
  </PlayerRow>
));
