import { lumo } from '../lumo.ts';

/** A main task as the server has it, with its place in the list. */
export interface MainTaskEntry {
  task_id: number;
  progress: number;
  state: number;
  Order: number;
}

/** The main tasks as a new player meets them; reports count by it. */
const TUTORIAL = [
  ...[1001, 2001, 3001, 4001, 37001, 5001, 12001, 6001, 7001],
  ...[1002, 2002, 3002, 4002, 37002, 5002, 8001, 6002, 9001],
  ...[1003, 3003, 4003, 37003, 5003, 12002, 8002, 6003],
];
const FAMILY = 1000;
/** The guides of shop upgrades keep their arrow while a celebration plays. */
const SHOP_UPGRADES = 12000;

const familyOf = (task: number): number => task - (task % FAMILY);

/** What the player has to do, and how far the guide has led. */
export class TaskData {
  /** In the order in which they are shown. */
  static MainTaskList: MainTaskEntry[] = [];
  static TaskDailyList: unknown[] = [];
  static ActivityRewardStateList: unknown[] = [];
  static TaskAchievementList: unknown[] = [];

  /** The task whose guide the player asked for. */
  static CurrTaskId = 0;
  /** The guide that runs, 0 for none, and its step. */
  static CurrTaskGuidanceId = 0;
  static CurrTaskGuidanceStep = 0;
  static ServerTaskGuidanceId = 0;
  static ServerTaskGuidanceStep = 0;
  private static IsGuide = false;
  /** An arrow shows that stays when the guide stops. */
  static IsAfterGuide = false;
  static IsTalk = false;
  /** The guide goes on when the next map shows. */
  static IsChangeMapContinue = false;
  static IsInTaskMainView = false;
  /** The building that the player last wanted to add. */
  static CreateShopType = 0;

  static readonly m_pDotIndex: readonly number[] = TUTORIAL;
  /** Land is bought once more than the tutorial says. */
  private static readonly m_pTPDotIndex = TUTORIAL.flatMap((task) => (task === 3003 ? [3003, 2003] : [task]));

  static get IsGuiding(): boolean {
    return this.IsGuide;
  }

  static set IsGuiding(guiding: boolean) {
    this.IsGuide = guiding;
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
    lumo.MessageTip.AddMessageInfo(lumo.Utils.stringFormat(lumo.Language.getLanguageNum(741402), level));
    return false;
  }
}
