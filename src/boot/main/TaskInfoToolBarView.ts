import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import type { MainTaskEntry } from '../../task/TaskData.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { LProgressBar } from '../../ui/bars/LProgressBar.ts';

/** The task of following the game's page is done there. */
const FOLLOW_TASK = 48001;

/** What the finished task's icon does: degrees at frames. */
const SWING = [
  [6, 20],
  [12, -15],
  [18, 10],
  [24, -8],
  [30, 5],
  [36, -3],
  [42, 2],
  [46, -1],
  [56, 0],
];

/** The main task that comes next, on a small strip: a tap leads to it, or takes its reward. */
export class TaskInfoToolBarView extends CComponent {
  declare imgState: Image;
  declare imgEffect: Image;
  declare lblTaskNum: Label;
  declare lblTaskGuide: Label;
  declare progressBar: LProgressBar;
  declare groupProgress: Group;
  declare groupAward: Group;
  declare groupInfo: Group;

  taskNewInfo: MainTaskEntry | null = null;
  /** The reward was asked for. */
  haveGetBonus = false;
  isTweening = false;

  protected override usualSkin(): AnySkin {
    return lumo.TaskInfoSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    lumo.EventManager.addTouchTapListener(this.imgState, this, this.onTapState);
    this.update();
  }

  protected override onLeaveStage(): void {
    this.stopFinishAnimation();
    lumo.EventManager.removeEventListeners(this);
    super.onLeaveStage();
  }

  update(): void {
    const { ConfigTask, ConfigTaskNew, TaskData, TaskState } = lumo;
    const [task] = TaskData.getShowTaskList();
    this.visible = Boolean(task) && !lumo.SceneData.inBcMap;
    if (!this.visible) return;
    // A newer list that still has the task complete says that the reward was refused: then it can be asked for again.
    if (task !== this.taskNewInfo) this.haveGetBonus = false;
    this.taskNewInfo = task;

    const target = ConfigTask.GetTaskConditionValue(task.task_id);
    this.progressBar.slideDuration = 0;
    this.progressBar.maximum = target;
    this.progressBar.value = Math.min(task.progress, target);
    this.progressBar.setLabelText(ConfigTaskNew.getProgressText(task.task_id, task.progress));
    this.lblTaskGuide.text = ConfigTaskNew.getDescription(task.task_id);
    this.width = this.lblTaskGuide.width + 90;
    this.groupAward.visible = false;
    this.groupProgress.visible = true;

    const isComplete = task.state === TaskState.TS_COMPLETE;
    const count = TaskData.MainTaskList.length;
    const hasMore = !isComplete && count > 1;
    this.imgState.source = `FMainUI_TaskInfo_${isComplete ? 'Fin' : hasMore ? 'Multi' : 'Run'}_png`;
    this.lblTaskNum.text = hasMore ? count : '';
    this.imgEffect.visible = isComplete;
    if (isComplete) this.playFinishAnimation();
    else this.stopFinishAnimation();
  }

  onClick(): void {
    const { TaskState, MainTaskModule } = lumo;
    const task = this.taskNewInfo;
    reportTap();
    if (task?.state === TaskState.TS_UN_COMPLETE) {
      this.lead(task.task_id);
    } else if (task?.state === TaskState.TS_COMPLETE && !this.haveGetBonus) {
      this.haveGetBonus = true;
      MainTaskModule.GReqTaskNewGetAward(task.task_id);
    }
  }

  private lead(task: number): void {
    if (task === FOLLOW_TASK) {
      lumo.AppConfig.Focus?.();
      return;
    }
    const stops = Number(lumo.ConfigTaskNew.getConfigByTaskId(task)?.GuideStop);
    const isShown = stops && lumo.TaskData.CurrTaskId === task;
    // Nobody is led there, or not again: he is told the way instead.
    if (isShown || !lumo.GuideCfg.isGuideInTaskList(task)) {
      lumo.MessageTip.AddMessageInfo(lumo.ConfigTaskNew.getGuideHint(task));
      return;
    }
    const scene = lumo.SceneData;
    if (scene.isOnlyLook) return lumo.MessageTip.AddMessageError2Tag(scene.clanId > 0 ? 321414 : 731499);
    // It has led here; the guide may begin with nothing to point at.
    lumo.TaskGuide.hideArrow();
    lumo.TaskGuidanceUtil.runGuide(task);
  }

  /** Opens the list of the main tasks; a finished one is the strip's business. */
  private onTapState(event: TouchEvent): void {
    if (this.taskNewInfo?.state === lumo.TaskState.TS_COMPLETE) return;
    event.stopPropagation();
    reportTap();
    lumo.TaskGuide.stopGuide(true, true);
    lumo.MainTaskModule.openTaskMainView();
  }

  // ── The finished task draws the eye ────────────────────────────────────────────────────────────────────────────

  playFinishAnimation(): void {
    if (this.isTweening) return;
    this.isTweening = true;
    // It can hold still by itself, while a popup lies over it; the texts beside it go on.
    this.imgState.parent!.node.isolate();
    const { NTweenAction } = lumo;
    const swing = NTweenAction.create(this.imgState, 0, 0, true);
    for (const [frame, degrees] of SWING) swing.next(frame).rotateTo(degrees);
    swing.wait(80).loop(true).play();
    NTweenAction.create(this.imgEffect, 0, 0, true).next(80).alphaTo(0.2).next(140).alphaTo(1).loop(true).play();
  }

  stopFinishAnimation(): void {
    if (!this.isTweening) return;
    this.isTweening = false;
    Tween.removeTweens(this.imgState);
    Tween.removeTweens(this.imgEffect);
    this.imgEffect.alpha = 1;
    this.imgState.rotation = 0;
  }
}

/** Only a few places of the tutorial have a step for it. */
function reportTap(): void {
  const { DotUtils, RoleDot, TaskData } = lumo;
  DotUtils.sendDot(RoleDot[`D_BTN_TASK${TaskData.getDotTaskIndex(true)}` as keyof typeof RoleDot]);
}
