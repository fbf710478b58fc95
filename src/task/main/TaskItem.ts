/*
 * Fills one note of the task list from its entry and from the task's row in the table, and acts on
 * the note's button. The text id chosen for an unfinished task is also what the tap compares, so
 * label and action come from the same choice. That choice is worked out again at each use, because
 * it depends on which task is being guided at the moment. A finished task is claimed instead, with
 * a flag that holds back further requests until the row gets data again.
 */
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { moneyIcon } from '../rewards.ts';
import type { MainTaskEntry } from '../TaskData.ts';
import { TaskState } from '../TaskState.ts';

/** The task of following the game's page is done there. */
const FOLLOW_TASK = 48001;
const TEXT = {
  guide: 743907,
  claim: 743908,
  stop: 743909,
  back: 743910,
  follow: 743911,
  inClanArea: 321414,
  visiting: 731499,
};

/** The papers of open tasks, and that of one whose reward waits. */
const PAPERS = [0xe6f4ff, 0xffeaf0, 0xe9f9e4, 0xf3ecff];
const DONE = 0xffeb94;

/** A main task: what to do, how, and what it brings. */
export class TaskItem extends ListItemRenderer<MainTaskEntry> {
  declare sheet: Image;
  declare m_pIconImg: Image;
  declare m_pSuggest: Group;
  declare TaskTitle: Label;
  declare ProgressLabel: Label;
  declare DescLabel: Label;
  declare RewardLabel: Label;
  declare m_pGuideLbl: Rich;
  declare m_pBtn: ComButton;
  /** Three slots, each an icon and a label. */
  declare m_pRewardGroup: Group;

  /** The reward was asked for. */
  private m_bIsClaim = false;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('MainTask', 'TaskItemSkin');
  }

  /** A row is filled and tapped only while it has one. */
  private get entry(): MainTaskEntry {
    return this.data!;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.m_pBtn, this.act);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    // Cleared before the table lookup, so a claim made for the row's former entry cannot block the
    // next one, even when the new task has no row in the table.
    this.m_bIsClaim = false;
    const { ConfigTaskNew } = lumo;
    const { task_id, progress } = this.entry;
    const task = ConfigTaskNew.getConfigByTaskId(task_id);
    if (!task) return;
    this.sheet.source = `FTask_Note${this.itemIndex % 2}_png`;
    // The row at index 5 takes picture FTask_Note1_png and paper 5 % 4 = 1, which is 0xffeaf0. A
    // finished task drops the rotation and gets the one colour kept for waiting rewards.
    this.sheet.tint = this.entry.state === TaskState.TS_COMPLETE ? DONE : PAPERS[this.itemIndex % PAPERS.length];
    this.m_pIconImg.source = task.IconName;
    this.m_pSuggest.visible = Boolean(Number(task.IsSuggest));
    this.TaskTitle.text = ConfigTaskNew.getTitle(task_id);
    this.DescLabel.text = ConfigTaskNew.getDescription(task_id);
    this.ProgressLabel.text = ConfigTaskNew.getProgressText(task_id, progress);
    this.m_pGuideLbl.text = ConfigTaskNew.getGuideHint(task_id);
    this.showButton();
    this.showRewards(Object.entries(task.Reward));
  }

  private showButton(): void {
    const { state } = this.entry;
    // A claimed task keeps whatever the button showed before; act ignores that state as well.
    if (state === TaskState.TS_HAVE_CLAIM) return;
    const isComplete = state === TaskState.TS_COMPLETE;
    this.m_pBtn.text = text(isComplete ? TEXT.claim : this.offer);
    this.m_pBtn.changeCurrentState(isComplete ? 'SYellow' : 'SBlue');
  }

  private showRewards(rewards: [money: string, amount: number | undefined][]): void {
    // Runs over the slots and not over the rewards: with two rewards the third slot is hidden, and
    // rewards beyond the last slot are not shown. Hiding matters because a row may have shown more
    // rewards before.
    for (const [at, slot] of (this.m_pRewardGroup.children as Group[]).entries()) {
      slot.visible = at < rewards.length;
      if (!slot.visible) continue;
      const [money, amount = 0] = rewards[at];
      const [icon, label] = slot.children as [Image, Label];
      // Null clears the picture for a money without an icon, so that the one from an earlier fill
      // does not stay.
      icon.source = moneyIcon(money) ?? null;
      label.text = lumo.Utils.ConvertNumberCommon(amount);
    }
  }

  /** What the button of an unfinished task says, and so what it does. */
  private get offer(): number {
    const { task_id } = this.entry;
    if (task_id === FOLLOW_TASK) return TEXT.follow;
    if (!lumo.GuideCfg.isGuideInTaskList(task_id)) return TEXT.back;
    // A missing row gives Number(undefined), which is NaN and counts as false, so the button then
    // offers the guide.
    const canStop = Number(lumo.ConfigTaskNew.getConfigByTaskId(task_id)?.GuideStop);
    return canStop && lumo.TaskData.CurrTaskId === task_id ? TEXT.stop : TEXT.guide;
  }

  private act(): void {
    const { task_id, state } = this.entry;
    if (state === TaskState.TS_UN_COMPLETE) {
      this.takeOffer();
    } else if (state === TaskState.TS_COMPLETE && !this.m_bIsClaim) {
      // Set before the request goes out, so that a second tap before the answer sends nothing.
      this.m_bIsClaim = true;
      lumo.MainTaskModule.GReqTaskNewGetAward(task_id);
    }
  }

  private takeOffer(): void {
    const { SceneData, UpManager } = lumo;
    const { offer } = this;
    if (offer === TEXT.follow) {
      UpManager.close(false);
      lumo.AppConfig.Focus?.();
    } else if (offer === TEXT.back) {
      UpManager.history();
    } else if (offer === TEXT.stop) {
      lumo.TaskGuide.endGuide();
      // Ending the guide does not change the row's data, so the label has to be drawn again here.
      this.showButton();
    } else if (SceneData.isOnlyLook) {
      lumo.MessageTip.AddMessageError2Tag(SceneData.clanId > 0 ? TEXT.inClanArea : TEXT.visiting);
    } else {
      lumo.TaskGuidanceUtil.runGuide(this.entry.task_id);
    }
  }
}
