/*
 * Draws one daily task as a card and lets its button claim the reward or lead to where the task is
 * done. Each change of data fills the whole row again from the entry and the reward tables. A
 * claim changes nothing here: TaskModule marks the entry as rewarded and announces it, and the
 * list then hands the row its new data.
 */
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { moneyIcon } from '../rewards.ts';
import type { DailyTaskEntry } from '../TaskData.ts';
import { canJump, follow } from './jumps.ts';
import { showOffer } from './rowButton.ts';

const TEXT = { tasks: 19930000, progress: 742202 };
const COLOUR = { reached: 0x1f9d01, open: 0x87714f };
/** Of several kinds of money the first is shown. */
const MONEY = ['gold', 'silver', 'cash', 'bindingGold'] as const;

/** The cards of a task, and of one whose reward waits. */
const CARD = { open: 0xffffff, claimable: 0xffeb94, done: 0xe3f1e2 };

export class TaskDailyItem extends ListItemRenderer<DailyTaskEntry> {
  declare Bg: Image;
  declare tape: Image;
  declare img_task_icon: Image;
  declare lbl_task_title: Label;
  declare lbl_task_desc: Label;
  declare lbl_task_progress: Label;
  declare cb_reward_btn: ComButton;
  declare group_finished: Group;
  declare lbl_finished: Label;
  declare group_reward: Group;
  declare reward_icon: Image;
  declare lbl_reward: Label;
  declare reward_item: Image;
  declare lbl_reward_item: Label;
  declare lbl_activity: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('TaskCenter', 'TaskDailyItem');
  }

  /** A row is filled and tapped only while it has one. */
  private get task(): DailyTaskEntry {
    return this.data!;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The task is read at the tap and not when the handler is set, so the one handler serves
    // whichever entry the row holds by then.
    this.tap(this.cb_reward_btn, () => {
      if (this.isClaimable) lumo.TaskModule.ReqTaskDailyReward(this.task.Index);
      else follow(this.task.OpenId, 'near');
    });
  }

  private get isClaimable(): boolean {
    return this.task.RewardState === 0 && this.task.Progress >= this.task.Value;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { Index, IconName, Value, Progress, RewardState, OpenId, HView } = this.task;
    this.img_task_icon.source = `${IconName}_png`;
    // A task takes two neighbouring texts: Index 20 has its title at 19930020 and its description
    // at 19930021. A task with Index 21 would therefore share a text with it.
    this.lbl_task_title.text = text(TEXT.tasks + Index, Value);
    this.lbl_task_desc.text = text(TEXT.tasks + Index + 1, Value);
    // Progress can run past the goal; 7 of 5 is shown as 5 of 5.
    this.lbl_task_progress.text = text(TEXT.progress, Math.min(Progress, Value), Value);
    this.lbl_task_progress.textColor = Progress >= Value ? COLOUR.reached : COLOUR.open;
    this.group_finished.visible = RewardState === 1;
    this.Bg.tint = CARD[this.isClaimable ? 'claimable' : RewardState ? 'done' : 'open'];
    this.tape.source = `FTaskCenter_Tape${this.itemIndex % 2}_png`;
    const leadsOn = RewardState === 0 && canJump(OpenId, HView);
    // A claim goes before a jump. A rewarded task gets neither, which clears the button from
    // beside the stamp, and so does an open task whose jump is closed to the player.
    showOffer(this.cb_reward_btn, this.isClaimable ? 'claim' : leadsOn ? 'go' : null);
    this.showRewards();
  }

  private showRewards(): void {
    const reward = lumo.TaskData.GetTaskDailyRewards(this.task.Index) ?? {};
    // Tested against undefined, so an amount of 0 still counts as present. A reward of cash and
    // bindingGold shows the cash alone.
    const money = MONEY.find((kind) => reward[kind] !== undefined);
    const [item] = reward.item ?? [];
    // Taken by position: the skin must keep the money pair first and the item pair second in
    // group_reward. The activity pair after them stays visible for every task.
    const [moneyPair, itemPair] = this.group_reward.children;
    moneyPair.visible = Boolean(money);
    itemPair.visible = Boolean(item);
    if (money) {
      this.reward_icon.source = moneyIcon(money) ?? null;
      this.lbl_reward.text = `x${lumo.Utils.ConvertNumberCommon(reward[money] ?? 0)}`;
    }
    if (item) {
      this.reward_item.source = lumo.IconHelper.getItemIcon(item.id);
      this.lbl_reward_item.text = `x${item.num}`;
    }
    this.lbl_activity.text = `x${this.task.Score}`;
  }
}
