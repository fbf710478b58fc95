/*
 * Shows the player's daily tasks as a list and today's activity score as a bar with reward boxes
 * along it. Creating the panel or coming back to it asks the server for the list. The answer goes
 * into TaskData and comes back as a notification, on which the panel redraws list, score, boxes
 * and tab dot from there. The score badge and the boxes share one tip, which showTip fills, places
 * and toggles.
 */
import { text } from '../../core/words.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { List } from '../../engine/kit/List.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import type { DailyTaskEntry } from '../TaskData.ts';
import { ActivityBox } from './ActivityBox.ts';
import type { RewardLine } from './ActivityRewardItem.ts';

const SCORE_TODAY = 742207;
const SCORE_TIP = { width: 200, height: 80 };
const REWARD_TIP = { width: 140, line: 40, margin: 30 };
/** Where the middle of a box stands on the track. */
const BOX_LINE = 52;

/** Today's tasks, and the boxes that their activity opens. */
export class TaskDaily extends BasePanel {
  declare list_task_daily: ListBox<DailyTaskEntry>;
  declare track: Group;
  declare progress: Meter;
  declare btn0: Group;
  declare lblScore: Label;
  declare tipView: Group;
  declare tipText: Label;
  declare tipRewards: List;

  boxes: ActivityBox[] = [];
  /** Whose tip showed last. */
  private tipOwner: DisplayObject | null = null;

  constructor() {
    super();
    this.initApp('TaskCenter/TaskDailyView');
  }

  override onCreate(): void {
    super.onCreate();
    this.placeBoxes();
    this.showScore();
    this.tap(this.btn0, this.tellScore, { spring: true });
    this.listen(this, TouchEvent.TAP, ({ target }: TouchEvent) => {
      const isOwner = (one: Group | ActivityBox): boolean => one.contains(target as DisplayObject);
      // Taps on the badge or a box are left to showTip; hiding the tip here as well would spoil
      // its toggle.
      if (![this.btn0, ...this.boxes].some(isOwner)) this.tipView.visible = false;
    });
    this.hear(lumo.TaskCommand.TASK_DAILY_REFRESH, this.showTasks);
    // Asked after hear, so that the panel is listening when the answer is announced.
    lumo.TaskModule.ReqTaskDailyList();
  }

  override onBack(): void {
    lumo.TaskModule.ReqTaskDailyList();
  }

  private placeBoxes(): void {
    const { TaskData } = lumo;
    const { x, width } = this.progress;
    this.boxes = TaskData.GetActivityRewardList().map((row) => new ActivityBox(row));
    for (const box of this.boxes) {
      // The middle of a box stands where the bar reaches its score. With the skin's bar at x 50,
      // 530 wide, and a box 84 wide, half the maximum score gives 50 + 265 - 42 = 273.
      box.x = x + (width * box.row.Score) / TaskData.GetMaxActivityScore() - box.width / 2;
      // Half the width, not the height: the chest is a square at the top of the box with the score
      // below it, so y = 52 - 42 = 10 centres the chest alone.
      box.y = BOX_LINE - box.width / 2;
      // Below the tip, which would otherwise be covered by the boxes.
      this.track.addChildAt(box, this.track.getChildIndex(this.tipView));
      this.tap(box, () => this.open(box));
    }
  }

  private showTasks(): void {
    this.showScore();
    this.list_task_daily.items = lumo.TaskData.TaskDailyList;
    lumo.TaskModule.markTab('TaskDaily', lumo.TaskData.CheckDailyMessagePop());
  }

  private showScore(): void {
    const score = lumo.TaskData.GetActivityProgress();
    this.progress.progress = [score, lumo.TaskData.GetMaxActivityScore()];
    this.lblScore.text = score;
    for (const box of this.boxes) box.update();
  }

  private open(box: ActivityBox): void {
    const { Index } = box.row;
    if (lumo.TaskData.canOpenBox(Index)) {
      // The request marks the box as opened at once, so the update after it already shows that; a
      // failure takes the mark back and needs a second update.
      lumo.TaskModule.ReqDailyActiveReward(Index).for(this, { failed: () => box.update() });
      box.update();
    }
    const rewards = Object.entries(lumo.TaskData.GetTaskDailyActivityReward(Index));
    const lines = rewards.map(([item_id, item_count]): RewardLine => ({ item_id, item_count }));
    const { width, line, margin } = REWARD_TIP;
    this.showTip(box, { width, height: line * lines.length + margin }, '', lines);
  }

  private tellScore(): void {
    const score = lumo.TaskData.GetActivityProgress();
    this.showTip(this.btn0, SCORE_TIP, text('task.activityNow', text(SCORE_TODAY), score), []);
  }

  /** A second tap on the same thing hides it again. */
  private showTip(
    owner: DisplayObject,
    size: { width: number; height: number },
    said: string,
    lines: RewardLine[],
  ): void {
    const visible = owner !== this.tipOwner || !this.tipView.visible;
    const middle = owner.x - owner.anchorX + owner.width / 2;
    // Keeps the tip within the track. Over a box with its middle at 580, a tip 140 wide would
    // start at 510, but on a track 622 wide it stops at 482.
    const x = Math.max(0, Math.min(middle - size.width / 2, this.track.width - size.width));
    Object.assign(this.tipView, size, { visible, x, y: -size.height });
    this.tipOwner = owner;
    // Text and rewards are both set at each call, so nothing of the former owner's tip remains.
    this.tipText.text = said;
    this.tipRewards.dataSource = new Collection(lines);
  }
}
