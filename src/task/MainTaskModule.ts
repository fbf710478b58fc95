import { freshAtLogout } from '../core/atLogout.ts';
import { whereabouts } from '../core/whereabouts.ts';
import { notify } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { hold, letGo } from '../net/holds.ts';
import type { GResTaskNewList, GResTaskNewState } from '../net/messages.ts';
import { request, send } from '../net/request.ts';
import { fetchTaskEnd } from './guide/behindTasks.ts';
import type { MainTaskEntry } from './TaskData.ts';
import { TaskKey } from './TaskKey.ts';
import { TaskState } from './TaskState.ts';

/** A step behind all of a guide's own: the reward is taken. */
const CLAIMED = 100;

const keyOf = ({ task_id }: MainTaskEntry): string | undefined => lumo.ConfigTaskNew.getConfigByTaskId(task_id)?.Key;
const inShownOrder = (a: MainTaskEntry, b: MainTaskEntry): number =>
  b.state - a.state || a.Order - b.Order || a.task_id - b.task_id;
const completedIn = ({ info }: GResTaskNewState): number | null =>
  info?.state === TaskState.TS_COMPLETE ? info.task_id : null;

/** Keeps the main tasks fresh, celebrates those that are reached, and takes their rewards. */
export class MainTaskModule {
  /** Tasks whose completion has been shown. */
  static readonly IsPlayComplete = new Set<number>();
  /** Tasks that a quiet check found complete. */
  static readonly TaskCompleteMap = new Set<number>();
  /** Tasks whose reward is taken. A list that left the server before that still offers it. */
  private static readonly paid = new Set<number>();
  /** Keys that wait for the next loud check. */
  static currCheckKeyType: string[] = [];
  /** The next list opens the view of the main tasks. */
  static isOpenTaskMainView = false;
  /** When the player asked for that. */
  private static openingMoment = 0;
  /** A completion waits for its celebration. */
  static isPlayFinish = false;
  /** The guide's reward that is being asked for. */
  static rewardId = 0;

  static readonly clear = freshAtLogout(this);

  // ── Is a task done? ────────────────────────────────────────────────────────────────────────────────────────────

  /** Features call it with the key of a task that they may have advanced. With `keepKeys` nothing is shown yet. */
  static CheckFinishTask(key = '', keepKeys = false): void {
    this.ReqTaskList();
    if (lumo.TaskGuide.IsClose) return;
    const taken = this.currCheckKeyType;
    if (!keepKeys) this.currCheckKeyType = [];
    for (const task of lumo.TaskData.MainTaskList) {
      const own = keyOf(task);
      if (!own || this.IsPlayComplete.has(task.task_id) || !(own === key || taken.includes(own))) continue;
      if (keepKeys) this.checkQuietly(task.task_id);
      else this.checkLoudly(task.task_id);
      if (own === key) return;
    }
  }

  /** After a lost answer the guide's task may be done, though no feature says so: it would ask for the same once more. */
  static checkGuidedTask(): void {
    const key = lumo.ConfigTaskNew.getConfigByTaskId(lumo.TaskData.CurrTaskGuidanceId)?.Key;
    if (key) this.CheckFinishTask(key);
  }

  /** For features whose own celebration comes first: the task's follows when the queue has run empty. */
  static CurrCheckKeyType(key: string): void {
    this.currCheckKeyType.push(key);
    this.CheckFinishTask(key, true);
  }

  /** For tasks that are done by opening a view. */
  static ReqTaskFinishByKey(key: string): void {
    const task = lumo.TaskGuidanceUtil.getTaskIdByKey(key);
    if (task <= 0) return;
    this.GReqTaskNewFinish(task);
    this.CheckFinishTask(key);
  }

  static GReqTaskNewFinish(task: number): void {
    send(lumo.ConfigProto.GReqTaskNewFinish, { task_id: task });
  }

  // The quiet check and the loud one ask the same, and each needs its own answer.
  private static checkQuietly(task_id: number): void {
    const answered = (answer: GResTaskNewState): void => {
      const task = completedIn(answer);
      if (!task || this.IsPlayComplete.has(task)) return;
      this.TaskCompleteMap.add(task);
      this.endGuide(true);
    };
    request(lumo.ConfigProto.GReqTaskNewState, { task_id }, { again: true, answered });
  }

  private static checkLoudly(task_id: number): void {
    if (this.TaskCompleteMap.has(task_id)) {
      hold('labels');
      this.complete(task_id);
      return;
    }
    const answered = (answer: GResTaskNewState): void => {
      const task = completedIn(answer);
      if (task && !this.IsPlayComplete.has(task)) {
        this.complete(task);
      } else {
        this.isPlayFinish = false;
        letGo('labels');
      }
    };
    request(lumo.ConfigProto.GReqTaskNewState, { task_id }, { again: true, hold: ['labels'], answered });
    // It may be celebrated with the answer.
    fetchTaskEnd();
  }

  private static complete(task: number): void {
    const { TaskGuide, TaskGuidanceUtil } = lumo;
    this.isPlayFinish = true;
    this.IsPlayComplete.add(task);
    this.endGuide();
    const leadsBack = TaskGuidanceUtil.isAutoOpen(task);
    this.ReqTaskList();
    this.playFinishEffect(false);
    if (leadsBack) TaskGuide.checkGuideToTask();
    TaskGuidanceUtil.checkGuideOnComplete(task);
  }

  /** But not one that a new level has started: the same level may complete a task. */
  private static endGuide(force = false): void {
    if (!lumo.TaskGuidanceUtil.isTouring()) lumo.TaskGuide.endGuide(force);
  }

  static playFinishEffect(open = false): void {
    if (!this.isPlayFinish) return;
    this.isPlayFinish = false;
    lumo.EffectManager.startupEffect(lumo.IEffectType.TaskFinish, { open });
  }

  // ── Rewards ────────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqGetGuideReward(reward: number): void {
    this.rewardId = reward;
    request(lumo.ConfigProto.GReqGetGuideReward, { reward_id: reward }, () => (this.rewardId = 0));
  }

  /** Takes the reward of a complete task; what the guide still has to say about it comes with the answer. */
  static GReqTaskNewGetAward(task: number): void {
    if (this.paid.has(task)) return;
    const { TaskData, DotUtils, RoleDot, ConfigProto } = lumo;
    DotUtils.sendDot(RoleDot[`D_TASK${TaskData.getDotTaskIndex(true)}` as keyof typeof RoleDot]);
    request(
      ConfigProto.GReqTaskNewGetAward,
      { task_id: task },
      {
        change() {
          const { CurrTaskGuidanceId, CurrTaskGuidanceStep } = TaskData;
          TaskData.CurrTaskGuidanceId = task;
          TaskData.CurrTaskGuidanceStep = CLAIMED;
          return () => {
            // The guide may have gone on with another task.
            if (TaskData.CurrTaskGuidanceId !== task || TaskData.CurrTaskGuidanceStep !== CLAIMED) return;
            Object.assign(TaskData, { CurrTaskGuidanceId, CurrTaskGuidanceStep });
          };
        },
        answered: () => this.onClaimed(task),
        reads: () => this.ReqTaskList(),
      },
    );
    this.ReqTaskList();
  }

  private static onClaimed(task: number): void {
    const { TaskData, TaskGuidanceUtil, TaskGuide } = lumo;
    this.paid.add(task);
    // Since the claim the player may have been led on. A guide that is over, or waits for another claim, has room.
    const isFree = TaskData.CurrTaskGuidanceStep === CLAIMED || TaskGuide.isGuideToTask();
    // A dialogue about another reward reads its next line from the step.
    if (isFree && !TaskData.IsTalk) {
      Object.assign(TaskData, { CurrTaskGuidanceId: task, CurrTaskGuidanceStep: CLAIMED });
      const talksOn = !TaskGuidanceUtil.isSpecial() && TaskGuidanceUtil.haveNextTalk(true);
      if (talksOn) TaskGuide.startGuide();
      else Object.assign(TaskData, { CurrTaskGuidanceId: 0, CurrTaskGuidanceStep: 0 });
    }
    notify(lumo.ToolBarCommand.UpdateToolBarTaskInfo);
  }

  // ── The list ───────────────────────────────────────────────────────────────────────────────────────────────────

  static openTaskMainView(): void {
    this.isOpenTaskMainView = true;
    this.openingMoment = whereabouts.now();
    // Or some list of much later would open the view out of the blue.
    this.ReqTaskList(false).for(
      {},
      {
        failed: (why) => {
          this.isOpenTaskMainView = false;
          if (why === 'silence') lumo.MessageTip.AddMessageInfo2Tag('request.unanswered');
        },
      },
    );
  }

  /** Whoever has just done something wants a list of his own: one on its way may have left the server before that. */
  static ReqTaskList(again = true) {
    const answered = (answer: GResTaskNewList): void => this.NewTaskListRes(answer);
    return request(lumo.ConfigProto.GReqTaskNewList, {}, { again, answered });
  }

  static NewTaskListRes({ list }: GResTaskNewList): void {
    const { TaskData, ConfigTaskNew } = lumo;
    const earlier = new Set(TaskData.MainTaskList.map(({ task_id }) => task_id));
    const tasks = list.flatMap(({ task_id, progress, state }) => {
      const row = ConfigTaskNew.getConfigByTaskId(task_id);
      return row ? [{ task_id, progress, state, Order: Number(row.Order) }] : [];
    });
    TaskData.MainTaskList = this.withRiseInFront(tasks.sort(inShownOrder));
    this.tellViews(earlier.size > 0 && tasks.some(({ task_id }) => !earlier.has(task_id)));
  }

  /** A company that could rise now should see so right after what it can claim. */
  private static withRiseInFront(tasks: MainTaskEntry[]): MainTaskEntry[] {
    const rises = tasks.filter((task) => keyOf(task) === TaskKey.companyLevel);
    if (!rises.length || !lumo.TaskGuidanceUtil.isCompanyCanUpgrade()) return tasks;
    const others = tasks.filter((task) => !rises.includes(task));
    const claimable = others.filter(({ state }) => state === TaskState.TS_COMPLETE).length;
    return [...others.slice(0, claimable), ...rises, ...others.slice(claimable)];
  }

  private static tellViews(hasNew: boolean): void {
    const { ToolBarCommand, TaskData } = lumo;
    const opens = this.isOpenTaskMainView;
    this.isOpenTaskMainView = false;
    if (opens && TaskData.MainTaskList.length > 0) {
      // The list may have been asked for long before, from elsewhere.
      whereabouts.onBehalfOf(this.openingMoment, () => notify(lumo.MainTaskCommand.TaskMainView));
    } else {
      if (opens) notify(ToolBarCommand.RefreshTaskButton);
      notify(lumo.MainTaskCommand.refresh_TaskMainView);
    }
    notify(ToolBarCommand.ShowTaskAni, hasNew);
    notify(ToolBarCommand.UpdateToolBarTaskInfo);
  }
}
