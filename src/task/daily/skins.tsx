/*
 * Lays out the two pages of the task centre, their rows, the activity boxes and the lines of a
 * reward tip. A part name ties an element to the field of the same name in the class that the skin
 * is typed with, so both must be renamed together. The classes fill in texts, pictures and
 * visibility at run time, while sizes and fixed pictures are set here. Some of the numbers are
 * also counted on by TaskDaily when it places boxes and tips.
 */
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, inTheEvening, onPlate, outlined } from '../../ui/skins/look.ts';
import { isClaimable } from './achievements.ts';
import type { ActivityBox } from './ActivityBox.ts';
import { ActivityRewardItem } from './ActivityRewardItem.ts';
import type { TaskAchievement } from './TaskAchievement.ts';
import { TaskAchievementItem } from './TaskAchievementItem.ts';
import type { TaskDaily } from './TaskDaily.ts';
import { TaskDailyItem } from './TaskDailyItem.ts';

/**
 * Shared by both pages, so that they keep one height when the player changes tabs.
 */
const PAGE_HEIGHT = 980;
/** The end of a row keeps its width, whether a button, a stamp or nothing stands there. */
const ROW_END = 130;

/**
 * The stamp for a finished row, used by daily tasks and achievements alike. Its parts land on the
 * row that contains it, so both row classes need group_finished and lbl_finished. It is as wide as
 * the button in the same column, and a row shows one or the other.
 */
const Stamp = piece<object, { group_finished: Group; lbl_finished: Label }>(
  (_, { Group, Image, Heading }, { text }) => (
    <Group part="group_finished" width={ROW_END} height={56}>
      <Image source="FTaskCenter_Stamp_png" {...fill} />
      <Heading
        part="lbl_finished"
        text={text(742206)}
        size={22}
        textColor={colours.met}
        {...onPlate(12)}
        fit="shrink"
      />
    </Group>
  ),
);

/**
 * The list stands above and the plank with the activity track below. The bar ends at 50 + 530 =
 * 580, which leaves 42 of the track's 622: just half of a box 84 wide, so a box at the maximum
 * score ends flush with the track. The tip is the last child, and TaskDaily puts the boxes in
 * before it so that it covers them. It takes no touches, has no size until TaskDaily gives it one,
 * and its background fills whatever that is. Rows need no spacing, because each card begins 8
 * below the top of its row.
 */
export const TaskDailyView = skin<TaskDaily>(
  ({ Page, ListBox, Column, Row, Group, Image, Label, List, Heading, Body, Small, Meter }, { text }) => (
    <Page height={PAGE_HEIGHT} room="FRoom_CorkWalls_png" gap={0}>
      <ListBox
        inRoom="light"
        part="list_task_daily"
        rowClass={TaskDailyItem}
        rowSpacing={0}
        empty={text('task.noDaily')}
      />
      <Group>
        <Image source="FTaskCenter_Plank_png" {...fill} />
        <Column left={18} right={18} top={10} bottom={14} gap={2}>
          <Row>
            <Heading text={text('task.activity')} textColor={colours.white} grow />
            <Small text={text('task.renewed')} textColor={colours.title} />
          </Row>
          <Group part="track" width={622} height={128}>
            <Meter part="progress" bare slim colour="yellow" x={50} y={54} width={530} />
            <Group part="btn0" y={12} width={88} height={88}>
              <Image source="FTaskCenter_Badge_png" {...fill} />
              <Label
                part="lblScore"
                {...outlined}
                strokeColor={0x9a4a0c}
                size={34}
                horizontalCenter={0}
                verticalCenter={0}
              />
            </Group>
            <Group part="tipView" visible={false} touchEnabled={false} touchChildren={false}>
              <Image source="FCommon_Tip_png" {...fill} />
              <Body part="tipText" size={20} textColor={colours.onTip} {...onPlate(8)} />
              <List part="tipRewards" rowClass={ActivityRewardItem} layout="column" gap={0} left={22} top={15} />
            </Group>
          </Group>
        </Column>
      </Group>
    </Page>
  ),
);

/**
 * With position and anchor both at 42 the picture still starts at 0, 0 of the box, but scaling or
 * turning it happens about its middle. Changing the size means changing all six numbers together.
 */
const chest = { x: 42, y: 42, width: 84, height: 84, anchorX: 42, anchorY: 42 };

/**
 * The closed and the open chest lie exactly on each other, and the open one, hidden at first, is
 * drawn on top. The 84 of the chest leaves 116 - 84 = 32 below for the score. TaskDaily takes half
 * the width as half the chest's height, so the chest has to stay square, at the top and as wide as
 * the box.
 */
export const ActivityBoxSkin = skin<ActivityBox>(({ Group, Image, Heading }) => (
  <Group width={84} height={116}>
    <Image part="box" {...chest} />
    <Image part="boxOpen" source="FTaskCenter_BoxOpen_png" {...chest} visible={false} />
    <Heading part="lblScore" size={24} textColor={colours.white} textAlign="center" left={0} right={0} bottom={0} />
  </Group>
));

/**
 * One line of a reward tip. Its height of 40 has to match the line height that TaskDaily reckons
 * with: two rewards give a tip of 2 * 40 + 30 = 110, with 15 free above the first line and 15
 * below the last. In width, 22 for the left edge and 110 for the row fit into the tip's 140.
 */
export const TaskCenter_RewardItem = skin<ActivityRewardItem>(({ Row, Icon, Heading }) => (
  <Row width={110} height={40} gap={8}>
    <Icon part="img_icon" size={36} />
    <Heading part="lbl_count" size={22} textColor={colours.onTip} />
  </Row>
));

/** A note that is taped to the board. */
export const TaskCenter_TaskDailyItem = skin<TaskDailyItem>(
  ({ Group, Image, Row, Column, Icon, Heading, Body, ComButton }) => (
    <Group height={134}>
      <Group part="ContentGroup" {...fill}>
        <Image part="Bg" source="FCommon_ListItemBg_png" left={6} right={6} top={8} bottom={0} />
        <Image part="tape" x={24} y={-4} width={92} height={40} scaleX={0.8} scaleY={0.8} />
        <Row left={20} right={22} top={14} bottom={10} gap={14}>
          <Icon part="img_task_icon" size={88} />
          <Column grow gap={1}>
            <Heading part="lbl_task_title" size={26} />
            <Body part="lbl_task_desc" size={21} fit="shrink" />
            <Row part="group_reward" gap={14}>
              <Row gap={4}>
                <Icon part="reward_icon" size={36} />
                <Heading part="lbl_reward" size={24} />
              </Row>
              <Row gap={4}>
                <Icon part="reward_item" size={38} />
                <Heading part="lbl_reward_item" size={24} />
              </Row>
              <Row gap={4}>
                <Icon source="FTaskCenter_Activity_png" size={36} />
                <Heading part="lbl_activity" size={24} textColor={colours.gold} />
              </Row>
            </Row>
          </Column>
          <Column width={ROW_END} gap={2}>
            <Heading part="lbl_task_progress" size={28} textAlign="center" />
            <ComButton part="cb_reward_btn" currentState="SBlue" width={ROW_END} />
            <Stamp />
          </Column>
        </Row>
      </Group>
    </Group>
  ),
);

/**
 * Here the plank with the count of levels won stands above the list, the other way round from the
 * daily page. The rows are set 8 apart by the list itself, since they leave no gap of their own as
 * the daily cards do. Text and picture for the empty list are given here, so the panel need not
 * handle that case in its layout.
 */
export const TaskAchievementView = skin<TaskAchievement>(
  ({ Page, Group, Image, Row, Icon, Column, Heading, Meter, ListBox }, { text }) => (
    <Page height={PAGE_HEIGHT} room="FRoom_TrophyWalls_png">
      <Group>
        <Image source="FTaskCenter_Plank_png" {...fill} />
        <Row left={18} right={22} top={6} bottom={12}>
          <Icon source="FTaskCenter_Trophy_png" size={76} />
          <Column grow gap={2}>
            <Heading text={text('task.hall')} textColor={colours.white} />
            <Meter part="levelsWon" bare colour="yellow" caption={text('task.levelsWon')} recolour={inTheEvening} />
          </Column>
        </Row>
      </Group>
      <ListBox
        goesBelow={false}
        inRoom="light"
        part="list_achievement"
        parts={{ line: 'lbl_tips' }}
        rowClass={TaskAchievementItem}
        rowSpacing={8}
        empty={text('task.noAchievements')}
        emptyPicture="FCat_Cup_png"
      />
    </Page>
  ),
);

/** A medal, and beside its bar what the next level brings. */
export const TaskCenter_TaskAchievementItem = skin<TaskAchievementItem>(
  ({ ListRow, Group, Image, Row, Column, Icon, Heading, Body, Meter, ComButton }, { data }) => (
    <ListRow well marked={data(isClaimable)}>
      <Group width={96} height={108}>
        <Image source="FTaskCenter_Medal_png" {...fill} />
        <Icon part="achieve_icon" size={54} x={21} y={20} />
      </Group>
      <Column grow gap={2}>
        <Row gap={10}>
          <Heading part="lbl_task_title" size={26} fit="shrink" grow />
          <Heading part="lb_Text" size={22} />
        </Row>
        <Body part="lbl_task_tip" size={21} fit="auto" />
        <Row gap={10}>
          <Group grow height={20}>
            <Meter part="progress" bare slim {...fill} />
          </Group>
          <Row width={196} gap={10}>
            <Row gap={4}>
              <Icon part="reward_icon1" size={36} />
              <Heading part="lbl_reward1" size={24} />
            </Row>
            <Row gap={4}>
              <Icon part="reward_icon2" size={36} />
              <Heading part="lbl_reward2" size={24} />
            </Row>
          </Row>
        </Row>
      </Column>
      <Column width={ROW_END}>
        <ComButton part="reward_btn" currentState="SBlue" width={ROW_END} />
        <Stamp />
      </Column>
    </ListRow>
  ),
);
