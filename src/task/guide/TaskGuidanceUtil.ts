import { RoleDot } from '../../core/RoleDot.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify } from '../../core/words.ts';
import { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';
import { TaskData } from '../TaskData.ts';
import { TaskState } from '../TaskState.ts';
import { fetchBehindTask } from './behindTasks.ts';
import { GuideCondition } from './GuideCondition.ts';
import { GuidePlaces } from './GuidePlaces.ts';
import { GuideType, type GuideUI } from './guideTypes.ts';
import { lastStepIn, wayOut } from './lastSteps.ts';
import { proposedShop } from './table/builtInGuides.ts';
import { GuideCfg } from './table/GuideCfg.ts';
import { GuideId, type GuideRow } from './table/rows.ts';

/** Before a guide's first step, and after a search that found none. */
export const NO_STEP = -1;
const LAST_STEP = 400;
const TASK = { firstComposite: 17001, firstOfficer: 41001 };
const FAMILY = { hiring: 1000, publicity: 5000 };
/** Pays for the parts of the first composite. */
const COMPOSITE_REWARD = 2;
const BOURSE_BUILDING = 3015;
const TIP_LEVEL = 6;
const INCOME_REQUIREMENT = 1;
const ON_MAIN_SCREEN = [GuideType.Map, GuideType.Tool, GuideType.Status];

type Callback = (() => unknown) | null;

export const currentRow = (): GuideRow | null =>
  GuideCfg.getGuideConfig(TaskData.CurrTaskGuidanceId, TaskData.CurrTaskGuidanceStep);

/** Up to the level at which the dialogues end. */
export const isYoung = (): boolean => lumo.RoleData.CompanyLevel <= Number(Config.TaskSystem.TaskFinishGuide?.Value);

/** The control that a view holds under the name in the step's `Key`. */
export function memberOf(view: DisplayObject | null, { Key }: GuideRow): DisplayObject | null {
  const member: unknown = view && typeof Key === 'string' ? Reflect.get(view, Key) : null;
  return member instanceof DisplayObject ? member : null;
}

const rowsOf = (guide = TaskData.CurrTaskGuidanceId): GuideRow[] => Object.values(GuideCfg.getGuideSteps(guide) ?? {});
const applies = (row: GuideRow): boolean => GuideCondition.checkCondition(row);

const rowsAhead = (): GuideRow[] =>
  rowsOf().filter(({ Step, IsGuide }) => Step > TaskData.CurrTaskGuidanceStep && Step <= LAST_STEP && !IsGuide);

function moveTo(row: GuideRow | undefined): boolean {
  if (row) TaskData.CurrTaskGuidanceStep = row.Step;
  return row !== undefined;
}

function enter(guide: number): void {
  TaskData.CurrTaskGuidanceId = guide;
  TaskData.CurrTaskGuidanceStep = NO_STEP;
  TaskData.IsGuiding = true;
}

/** Starts guides, and finds the step at which one goes on. */
export class TaskGuidanceUtil extends GuidePlaces {
  // ── Steps ──────────────────────────────────────────────────────────────────────────────────────────────────────

  static CheckHasGuidance(): boolean {
    return GuideCfg.isGuide(TaskData.CurrTaskGuidanceId);
  }

  static nextGuideStep(): boolean {
    const next = rowsAhead().find(applies);
    TaskData.CurrTaskGuidanceStep = next?.Step ?? NO_STEP;
    return next !== undefined;
  }

  static haveNextTalk(move = false): boolean {
    const line = rowsAhead().find(({ Type }) => Type === GuideType.Talk);
    return move ? moveTo(line) : line !== undefined;
  }

  /** Goes to the first step that can be taken from the main screen. */
  static checkIsGuideMap(): boolean {
    return moveTo(rowsOf().find((row) => ON_MAIN_SCREEN.includes(row.Type) && applies(row)));
  }

  /** Goes to that panel's step, backwards or forwards. */
  static checkIsGuideWithType(panel: GuideUI): boolean {
    return moveTo(rowsOf().find((row) => row.GuideUI === panel && applies(row)));
  }

  /** What comes next in that panel: a step of the guide, to which it then moves, or one past all of them. */
  static stepIn(panel: GuideUI): GuideRow | null {
    if (this.checkIsGuideWithType(panel)) return currentRow();
    return rowsOf().some((row) => row.GuideUI === panel) ? null : lastStepIn(panel);
  }

  static checkGuideOnComplete(task: number): void {
    if (moveTo(rowsOf(task).find(({ After }) => After))) {
      TaskData.CurrTaskGuidanceId = task;
      lumo.TaskGuide.startGuide();
    } else if (isYoung() && Number(lumo.ConfigTaskNew.getConfigByTaskId(task)?.AutoPop) === 0) {
      lumo.TaskGuide.m_pTaskArrow?.showArrow(lumo.UpManager.getCloseBtn(), wayOut(task));
    }
  }

  /** Whether a run of consecutive steps ends here. */
  static isEndGuideSmall(): boolean {
    return !GuideCfg.getGuideConfig(TaskData.CurrTaskGuidanceId, TaskData.CurrTaskGuidanceStep + 1);
  }

  static moveToSmallEnd(): void {
    while (currentRow() && !this.isEndGuideSmall()) TaskData.CurrTaskGuidanceStep++;
  }

  /** These guides have their last word before the reward, not after it. */
  static isSpecial(): boolean {
    return [GuideId.FirstStock, GuideId.FirstVoyage].includes(TaskData.CurrTaskGuidanceId);
  }

  // ── Tasks ──────────────────────────────────────────────────────────────────────────────────────────────────────

  static getTaskIdByKey(key: string): number {
    return TaskData.getTaskListByTaskKey(key).at(0)?.task_id ?? 0;
  }

  static isInGuideId(task: number): boolean {
    return TaskData.MainTaskList.some(({ task_id, state }) => task_id === task && state === TaskState.TS_UN_COMPLETE);
  }

  /** Some tasks are done without a word to anybody: the list alone tells it. */
  static isTaskDone(): boolean {
    const guide = TaskData.CurrTaskGuidanceId;
    return TaskData.MainTaskList.some(({ task_id, state }) => task_id === guide && state === TaskState.TS_COMPLETE);
  }

  static isInGuide(key: string): boolean {
    return TaskData.getTaskListByTaskKey(key).some(({ state }) => state === TaskState.TS_UN_COMPLETE);
  }

  /** Whether the guide is about upgrading shops, and the open one is high enough. */
  static isShopDone(): boolean {
    const task = lumo.ConfigTaskNew.getConfigByTaskId(TaskData.CurrTaskGuidanceId);
    return task?.Key === lumo.TaskKey.shopLevelNum && !GuideCondition.isNotShopLevel();
  }

  static isCompanyCanUpgrade(): boolean {
    const needed = lumo.ConfigCompanyLevel.GetNeedNum(lumo.RoleData.CompanyLevel, INCOME_REQUIREMENT);
    return needed <= lumo.ShopData.ExpIncome && lumo.DepartmentData.isComCanUp();
  }

  /** Whether the finished task leads back to the task strip; if so, the popups are closed for it. */
  static isAutoOpen(task: number): boolean {
    if (TaskData.IsTalk || task === TASK.firstOfficer) return false;
    const row = lumo.ConfigTaskNew.getConfigByTaskId(task);
    if (Number(row?.AutoPop) !== 1 || row?.Key === lumo.TaskKey.shopNum) return false;
    lumo.UpManager.close(false);
    return true;
  }

  static runGuide(task: number, closePopups = true): void {
    enter(task);
    if (isYoung()) fetchBehindTask(task);
    TaskData.CurrTaskId = task;
    if (closePopups) lumo.UpManager.close(false);
    const shop = Config.BuildingShop[proposedShop(task) ?? 0];
    // The editor then opens on its industry.
    if (shop) lumo.SceneOperModel.BlockLayoutShopPage = Number(shop.IndustryId) - 1;
    lumo.DotUtils.sendDot(RoleDot[`D_BTN_GUIDE${TaskData.getDotTaskIndex()}` as keyof typeof RoleDot]);
    if (this.isOpenPanel(task)) return;
    lumo.TaskGuide.HandleNextGuide();
    if (task === TASK.firstComposite) lumo.MainTaskModule.GReqGetGuideReward(COMPOSITE_REWARD);
  }

  /** Who has been shown the way to hiring or publicity once is taken straight there. */
  static isOpenPanel(task: number): boolean {
    const family = GuideCfg.familyOf(task);
    if (task === family + 1) return false;
    if (family === FAMILY.hiring) notify(lumo.StaffCommand.STAFF_HIRE);
    else if (family === FAMILY.publicity) notify(lumo.ShopCommand.SHOP_PUBLICIZE_VIEW, 0);
    else return false;
    return true;
  }

  // ── Guides that the company's level starts ─────────────────────────────────────────────────────────────────────

  static isTouring(): boolean {
    const { BlackMarketLead, BlackMarketTour, BourseLead, BourseTour } = GuideId;
    return [BlackMarketLead, BlackMarketTour, BourseLead, BourseTour].includes(TaskData.CurrTaskGuidanceId);
  }

  static isGuideToHeishi(): boolean {
    const isOpen = lumo.RoleData.CompanyLevel >= Number(Config.NavigationSystem.Open_Level?.Value);
    const isDue = isOpen && TaskData.ServerTaskGuidanceId < GuideId.BlackMarketTour;
    if (isDue) this.runGuide(GuideId.BlackMarketLead);
    return isDue;
  }

  static isGuideToBourse(): boolean {
    const isOpen = lumo.RoleData.CompanyLevel >= lumo.ConfigFunctionLimit.GetNpcCompanyLevel(BOURSE_BUILDING);
    const isDue = isOpen && TaskData.ServerTaskGuidanceId !== GuideId.BourseTour;
    if (isDue) this.runGuide(GuideId.BourseLead);
    return isDue;
  }

  static checkHeiShiGuide(view: DisplayObject): void {
    const recorded = TaskData.ServerTaskGuidanceId;
    if (recorded >= GuideId.BlackMarketTour && recorded !== GuideId.BlackMarketLead) return;
    this.beginTour(GuideId.BlackMarketTour, view);
  }

  static checkBourseGuide(view: DisplayObject): void {
    if (TaskData.ServerTaskGuidanceId !== GuideId.BourseTour) this.beginTour(GuideId.BourseTour, view);
  }

  /** One that was broken off has to explain its first room again, not the next one in its place. */
  private static beginTour(guide: GuideId, view: DisplayObject): void {
    enter(guide);
    for (const row of rowsOf()) row.IsGuide = false;
    this.doNextTalk(view);
  }

  /** For the tour's next tabs, which may be opened under any other guide as well. */
  static continueBourseGuide(view: DisplayObject, callback: Callback = null): void {
    if (TaskData.CurrTaskGuidanceId === GuideId.BourseTour) this.doNextTalk(view, true, callback);
  }

  static checkTaskTip(): void {
    if (lumo.RoleData.CompanyLevel !== TIP_LEVEL) return;
    enter(GuideId.LevelTip);
    lumo.TaskGuide.checkNextTalk(() => lumo.TaskGuide.HandleAllUIClosed(), false);
  }

  // ── Tours, in which the views ask for the next step themselves ─────────────────────────────────────────────────

  static doNextGuide(view: DisplayObject | null = null, callback: Callback = null): void {
    if (!this.nextGuideStep()) return;
    if (!view) return lumo.TaskGuide.startGuide();
    lumo.TaskGuide.ShowArrowInScene(memberOf(view, currentRow()!));
    callback?.();
  }

  /** Who comes back from a room is led on. Celebrations refresh the view, too, and leave the arrow where it was. */
  static resumeTour(view: DisplayObject): void {
    const row = currentRow();
    if (row?.Type === GuideType.PopBack) this.doNextGuide(view);
    else if (row) lumo.TaskGuide.ShowArrowInScene(memberOf(view, row));
  }

  static doNextTalk(view: DisplayObject | null = null, deferred = true, callback: Callback = null): void {
    const goOn = (): void => {
      callback?.();
      this.doNextGuide(view);
    };
    const talk = (): void => lumo.TaskGuide.checkNextTalk(goOn, false);
    if (deferred) lumo.Utils.callLater(talk);
    else talk();
  }
}
