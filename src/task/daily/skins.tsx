import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, onPlate, outlined } from '../../ui/skins/look.ts';
import { isClaimable } from './achievements.ts';
import type { ActivityBox } from './ActivityBox.ts';
import { ActivityRewardItem } from './ActivityRewardItem.ts';
import type { TaskAchievement } from './TaskAchievement.ts';
import { TaskAchievementItem } from './TaskAchievementItem.ts';
import type { TaskDaily } from './TaskDaily.ts';
import { TaskDailyItem } from './TaskDailyItem.ts';

const PAGE_HEIGHT = 980;
/** The end of a row keeps its width, whether a button, a stamp or nothing stands there. */
const ROW_END = 130;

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

export const TaskDailyView = skin<TaskDaily>(
  ({ Page, ListBox, Card, Row, Group, Image, Label, List, Heading, Body, Small, Meter }, { text }) => (
    <Page height={PAGE_HEIGHT} room="FRoom_Office_png">
      <ListBox inRoom="light" part="list_task_daily" rowClass={TaskDailyItem} empty={text('task.noDaily')} />
      <Card column look="inset" gap={4}>
        <Row>
          <Heading text={text('task.activity')} grow />
          <Small text={text('task.renewed')} />
        </Row>
        <Group part="track" width={622} height={128}>
          <Meter part="progress" bare slim colour="yellow" x={50} y={54} width={530} />
          <Group part="btn0" y={12} width={88} height={88}>
            <Image source="FTaskCenter_Badge_png" {...fill} />
            <Label
              part="lblScore"
              {...outlined}
              strokeColor={0x9a4a0c}
              size={30}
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
      </Card>
    </Page>
  ),
);

const chest = { x: 42, y: 42, width: 84, height: 84, anchorX: 42, anchorY: 42 };

export const ActivityBoxSkin = skin<ActivityBox>(({ Group, Image, Heading }) => (
  <Group width={84} height={116}>
    <Image part="box" {...chest} />
    <Image part="boxOpen" source="FTaskCenter_BoxOpen_png" {...chest} visible={false} />
    <Heading part="lblScore" size={22} textAlign="center" left={0} right={0} bottom={0} />
  </Group>
));

export const TaskCenter_RewardItem = skin<ActivityRewardItem>(({ Row, Icon, Heading }) => (
  <Row width={110} height={40} gap={8}>
    <Icon part="img_icon" size={36} />
    <Heading part="lbl_count" size={22} textColor={colours.onTip} />
  </Row>
));

export const TaskCenter_TaskDailyItem = skin<TaskDailyItem>(
  ({ ListRow, Row, Column, Group, Image, Icon, Heading, Body, ComButton }, { data }) => (
    <ListRow well parts={{ plate: 'Bg' }} marked={data((task) => task.Finished === 1 && task.RewardState === 0)}>
      <Icon part="img_task_icon" size={96} />
      <Column grow gap={4}>
        <Heading part="lbl_task_title" />
        <Body part="lbl_task_desc" size={21} />
        <Row part="group_reward" gap={14}>
          <Row gap={4}>
            <Icon part="reward_icon" size={30} />
            <Heading part="lbl_reward" size={21} />
          </Row>
          <Row gap={4}>
            <Icon part="reward_item" size={34} />
            <Heading part="lbl_reward_item" size={21} />
          </Row>
          <Row gap={4}>
            <Icon source="FTaskCenter_Activity_png" size={30} />
            <Heading part="lbl_activity" size={21} textColor={colours.gold} />
          </Row>
        </Row>
      </Column>
      <Column width={ROW_END} gap={6}>
        <Heading part="lbl_task_progress" size={24} textAlign="center" />
        <ComButton part="cb_reward_btn" currentState="SBlue" width={ROW_END} />
        <Stamp />
      </Column>
    </ListRow>
  ),
);

export const TaskAchievementView = skin<TaskAchievement>(({ Page, Banner, Title, Meter, ListBox }, { text }) => (
  <Page height={PAGE_HEIGHT} room="FRoom_Office_png">
    <Banner scene="Stage" presenter="Champion" picture="FTaskCenter_Trophy_png" pictureSize={94}>
      <Title text={text('task.hall')} />
      <Meter part="levelsWon" bare colour="yellow" caption={text('task.levelsWon')} />
    </Banner>
    <ListBox
      inRoom="light"
      part="list_achievement"
      parts={{ line: 'lbl_tips' }}
      rowClass={TaskAchievementItem}
      empty={text('task.noAchievements')}
    />
  </Page>
));

export const TaskCenter_TaskAchievementItem = skin<TaskAchievementItem>(
  ({ ListRow, Row, Column, Group, Image, Label, Icon, Heading, Body, Meter, ComButton }, { data }) => (
    <ListRow well marked={data(isClaimable)}>
      <Group width={96} height={108} scaleX={1.12} scaleY={1.12}>
        <Image source="FTaskCenter_Medal_png" {...fill} />
        <Icon part="achieve_icon" size={54} x={21} y={20} />
      </Group>
      <Column grow gap={4}>
        <Heading part="lbl_task_title" />
        <Row>
          <Body part="lbl_task_tip" size={21} grow />
          <Heading part="lb_Text" size={21} />
        </Row>
        <Meter part="progress" bare slim />
      </Column>
      <Column width={ROW_END + 24} gap={8} horizontalAlign="center">
        <Row gap={3}>
          <Icon part="reward_icon1" size={28} />
          <Heading part="lbl_reward1" size={21} />
          <Icon part="reward_icon2" size={28} />
          <Heading part="lbl_reward2" size={21} />
        </Row>
        <ComButton part="reward_btn" currentState="SBlue" width={ROW_END} />
        <Stamp />
      </Column>
    </ListRow>
  ),
);
