import { freshAtLogout } from '../core/atLogout.ts';
import type { Row } from '../core/tables/Config.ts';
import { rich } from '../core/words.ts';
import { early, lumo } from '../lumo.ts';
import { type AchievementEntry, achievementsInWork, isClaimable } from './daily/achievements.ts';
import { operationOf, type TaskOperation, type ViewJump } from './operations.ts';
import { flatten, type RewardMap } from './rewards.ts';

/** A main task as the server has it, with its place in the list. */
export interface MainTaskEntry {
  task_id: number;
  progress: number;
  state: number;
  Order: number;
}

export type DailyTaskEntry = Row<'TaskDaily'> & {
  Progress: number;
  /** 1 once its reward is taken. */
  RewardState: number;
  Finished: number;
};

/** The main tasks as a new player meets them; reports count by it. */
const TUTORIAL = [
  ...[1001, 2001, 3001, 4001, 37001, 5001, 12001, 6001, 7001],
  ...[1002, 2002, 3002, 4002, 37002, 5002, 8001, 6002, 9001],
  ...[1003, 3003, 4003, 37003, 5003, 12002, 8002, 6003],
];
const FAMILY = 1000;
/** The guides of shop upgrades keep their arrow while a celebration plays. */
const SHOP_UPGRADES = 12000;

const OPENS_AT_LEVEL = 741402;

const isReached = (task: DailyTaskEntry): boolean => task.Progress >= task.Value;
const scoreOf = (tasks: DailyTaskEntry[]): number => tasks.reduce((sum, { Score }) => sum + Number(Score), 0);
const familyOf = (task: number): number => task - (task % FAMILY);
/** Whether a window of that class is open, on view or covered. */
const isOpen = (View?: new (...args: never[]) => object): boolean =>
  View !== undefined && lumo.ApplicationMediator.app().popUpLevel.children.some((view) => view instanceof View);

/** What the player has to do, and how far the guide has led. */
export class TaskData {
  /** In the order in which they are shown. */
  static MainTaskList: MainTaskEntry[] = [];
  static TaskDailyList: DailyTaskEntry[] = [];
  /** 1 for each activity box that is opened; the first box stands at 0. */
  static ActivityRewardStateList: number[] = [];
  /** By type. */
  static TaskAchievementList: Record<number, AchievementEntry | undefined> = {};

  /** The task whose guide the player asked for. */
  static CurrTaskId = 0;
  /** The guide that runs, 0 for none, and its step. */
  static CurrTaskGuidanceId = 0;
  static CurrTaskGuidanceStep = 0;
  static ServerTaskGuidanceId = 0;
  static ServerTaskGuidanceStep = 0;
  /** Windows and arrow follow the guide. What it shows just now is not noted, but looked up on the screen. */
  static IsGuiding = false;
  /** The guide goes on when the next map shows. */
  static IsChangeMapContinue = false;
  /** The building that the player last wanted to add. */
  static CreateShopType = 0;

  static {
    freshAtLogout(this);
  }

  static readonly m_pDotIndex: readonly number[] = TUTORIAL;
  /** Land is bought once more than the tutorial says. */
  private static readonly m_pTPDotIndex = TUTORIAL.flatMap((task) => (task === 3003 ? [3003, 2003] : [task]));

  static get IsTalk(): boolean {
    return isOpen(early.GuidanceDialogue);
  }

  static get IsInTaskMainView(): boolean {
    return isOpen(early.TaskMainView);
  }

  /** An arrow shows that stays when the guide stops. */
  static get IsAfterGuide(): boolean {
    return lumo.TaskGuide.m_pTaskArrow?.outlastsGuide ?? false;
  }

  static isHaveClaimTask(): boolean {
    return this.MainTaskList.some(({ state }) => state === lumo.TaskState.TS_COMPLETE);
  }

  /** Those that the main screen may show. */
  static getShowTaskList(): MainTaskEntry[] {
    return this.MainTaskList.filter(({ task_id }) => Number(lumo.Config.TaskNew[task_id]?.isshow) === 1);
  }

  static getTaskListByTaskKey(key: string): MainTaskEntry[] {
    return this.MainTaskList.filter(({ task_id }) => lumo.Config.TaskNew[task_id]?.Key === key);
  }

  /** The first task's place in the tutorial; after a claim the next one's. */
  static getDotTaskIndex(afterClaim = false): number {
    const [first] = this.MainTaskList;
    if (!first) return -1;
    const isClaimed = afterClaim && first.state === lumo.TaskState.TS_COMPLETE;
    return this.m_pDotIndex.indexOf(first.task_id) + (isClaimed ? 1 : 0);
  }

  /** How often the tutorial has had a task of that family before the next one, or -1. */
  static getCurrentTaskIndex(family: number): number {
    const at = this.m_pTPDotIndex.indexOf(this.MainTaskList[0]?.task_id);
    const next = at < 0 ? undefined : this.m_pTPDotIndex.slice(at).find((task) => familyOf(task) === family);
    return next === undefined ? -1 : (next % FAMILY) - 1;
  }

  static setGuideId(id: number): void {
    this.CurrTaskGuidanceId = id;
  }

  static hideArrowOnEffectStart(): boolean {
    const guide = this.CurrTaskGuidanceId;
    return !(guide >= SHOP_UPGRADES && guide < SHOP_UPGRADES + 100);
  }

  /** Whether the company's level lets a button act; if not, the player is told the level. */
  static CheckCompanyLevelReached(button: string): boolean {
    const level = lumo.ConfigFunctionLimit.GetBtnGrayCompanyLevel(button);
    if (lumo.RoleData.CompanyLevel >= level) return true;
    lumo.MessageTip.AddMessageInfo(rich(OPENS_AT_LEVEL, level));
    return false;
  }

  /** The notification that opens the view which a table names; none for a name that is not known. */
  static GetTaskOperation(jump: ViewJump | string): TaskOperation {
    return operationOf(typeof jump === 'string' ? { ui: jump } : jump);
  }

  // ── Daily tasks and their boxes ────────────────────────────────────────────────────────────────────────────────

  /** The activity score: only tasks whose reward is taken count. */
  static GetActivityProgress(): number {
    return scoreOf(this.TaskDailyList.filter(({ RewardState }) => RewardState === 1));
  }

  /** What the score will be once all that is reached is claimed. */
  static GetCurrActivity(): number {
    return scoreOf(this.TaskDailyList.filter(isReached));
  }

  static GetCurrAvailabelActivity(): number {
    return this.GetCurrActivity();
  }

  static GetActivityRewardList(): Row<'TaskDailyReward'>[] {
    return Object.values(lumo.Config.TaskDailyReward).sort((a, b) => a.Index - b.Index);
  }

  static GetMaxActivityScore(): number {
    return Math.max(0, ...this.GetActivityRewardList().map(({ Score }) => Score));
  }

  /** The score of the first box that is still shut, or else of the last. */
  static GetNextActivity(): number {
    const boxes = this.GetActivityRewardList();
    return (boxes.find(({ Index }) => !this.isBoxOpened(Index)) ?? boxes.at(-1))?.Score ?? 0;
  }

  static IsAllActivityRewardGotten(): boolean {
    return this.GetActivityRewardList().every(({ Index }) => this.isBoxOpened(Index));
  }

  static isBoxOpened(box: number): boolean {
    return this.ActivityRewardStateList[box - 1] === 1;
  }

  static canOpenBox(box: number): boolean {
    return !this.isBoxOpened(box) && this.GetActivityProgress() >= lumo.Config.TaskDailyReward[box]?.Score;
  }

  static GetTaskDailyRewards(type: number): Row<'TaskDaily'>['Reward'] | undefined {
    return lumo.Config.TaskDaily[type]?.Reward;
  }

  static GetTaskDailyActivityReward(box: number): RewardMap {
    return flatten(lumo.Config.TaskDailyReward[box]?.Reward);
  }

  static CheckDailyMessagePop(): boolean {
    if (lumo.RoleData.CompanyLevel < lumo.ConfigFunctionLimit.GetBtnGrayCompanyLevel('Daily')) return false;
    return (
      this.TaskDailyList.some((task) => task.RewardState === 0 && isReached(task)) ||
      this.GetActivityRewardList().some(({ Index }) => this.canOpenBox(Index))
    );
  }

  // ── Achievements ───────────────────────────────────────────────────────────────────────────────────────────────

  /** The reward of the level that is being worked on, `level` levels being claimed. */
  static GetTaskAchievementReward(type: number, level: number, targetLevel: number): Row<'TaskAchievement'>['Reward'] {
    return { ...lumo.GameConfig.ConfigTaskAchievement(type, level === targetLevel ? level : level + 1)?.Reward };
  }

  static CheckAchievementMessagePop(): boolean {
    const opensAt = lumo.ConfigFunctionLimit.GetOpenLevelByViewName('TaskAchievementView');
    return opensAt <= lumo.RoleData.CompanyLevel && achievementsInWork().some(isClaimable);
  }
}
