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
    <Group width={219} height={340}>
      <Group part="ContentGroup" {...fill}>
        <Image part="plate" source="FFriends_Frame_png" width={219} height={338} />
        <RoleHead part="roleHead" scaleX={1.06} scaleY={1.06} horizontalCenter={0} y={32} />
        <Column left={22} right={20} top={174} gap={2}>
          <Heading part="Name" size={22} textAlign="center" maxLines={2} />
          <Row horizontalAlign="center">
            <Fact icon="FFriends_Shop_png" caption={740616} part="StoreNums" />
          </Row>
        </Column>
        <Row left={24} right={20} bottom={26} height={46} gap={6} horizontalAlign="center">
          <Icon part="CooIcon" size={42} />
          <Column gap={0} grow>
            <Small part="CooTitle" size={19} fit="shrink" />
            <Heading part="CooState" size={19} fit="shrink" />
            <Countdown part="Time" size={19} textColor={colours.gold} />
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
      tiles={3}
      rowSpacing={6}
      empty={text('friends.noInvestment')}
      emptyPicture="FCat_Sprout_png"
    />
  </Page>
));

/** A friend who is to grow, as a flower. */
export const FriendsOptimisticItemSkin = skin<OptimisiticFriendsItem>(
  ({ Group, Image, FrameImage, RoleHead, Column, Row, Icon, Small, Heading, Label }, { text }) => (
    <Group width={219} height={402}>
      <Group part="ContentGroup" {...fill}>
        <FrameImage source="FCommon_ListItemBg_png" left={10} right={10} top={292} bottom={0} />
        <Image source="FFriends_Flower_png" width={219} height={312} />
        <RoleHead part="roleHead" scaleX={0.72} scaleY={0.72} horizontalCenter={0} y={41} />
        <Column left={40} right={40} top={222} gap={0}>
          <Small text={text(740708)} size={19} textColor={colours.white} textAlign="center" fit="shrink" />
          <Label part="LevelLab" {...outlined} strokeColor={0x7a2f16} size={25} textAlign="center" fit="shrink" />
        </Column>
        <Column left={20} right={20} top={316} gap={0}>
          <Heading part="Name" size={21} textAlign="center" maxLines={2} lineSpacing={-6} />
          <Row gap={4} horizontalAlign="center">
            <Icon source="FCommon_Gold_png" size={26} />
            <Small text={text(740619)} size={20} />
            <Heading part="InvestNum" size={22} textColor={colours.gold} />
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
      tiles={2}
      rowSpacing={4}
      empty={text('friends.noRival')}
      emptyPicture="FCat_Shield_png"
    />
  </Page>
));

/** A bill with a rival's face, and what he is good for. */
export const FriendsRivalItemSkin = skin<RivalFriendsItem>(
  ({ Group, Image, RoleHead, Row, Column, Icon, Small, Heading, Title, ComButton, Tag }, { text }) => (
    <Group width={327} height={318}>
      <Group part="ContentGroup" {...fill}>
        <Image source="FFriends_Poster_png" width={327} height={316} />
        <Row left={32} right={30} top={34} gap={10}>
          <RoleHead part="roleHead" scaleX={0.9} scaleY={0.9} />
          <Column grow gap={2}>
            <Heading part="Name" size={23} textColor={INK} maxLines={3} />
            <Row gap={4}>
              <Icon source="FCommon_PreIncome_png" size={26} />
              <Small text={text(740713)} size={19} textColor={INK} fit="auto" />
            </Row>
            <Heading part="PreIncome" size={22} textColor={INK} fit="shrink" />
          </Column>
        </Row>
        <Row left={30} right={30} top={164} height={44} gap={6} horizontalAlign="center">
          <Icon source="FCommon_Cash_png" size={40} />
          <Small text={text(740714)} size={20} textColor={INK} />
          <Title part="IncomeNum" size={34} textColor={colours.met} fit="shrink" />
        </Row>
        <ComButton part="RobBtn" currentState="SYellow" width={180} horizontalCenter={0} y={216} text={text(740715)} />
        <Tag
          part="group_finished"
          parts={{ label: 'lbl_finished' }}
          colour="grey"
          width={180}
          horizontalCenter={0}
          y={228}
        />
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
