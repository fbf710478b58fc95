import { lateScreens } from '../../core/lateScreens.ts';
import { RoleDot } from '../../core/RoleDot.ts';
import { notify } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Point } from '../../engine/geometry.ts';
import { lumo } from '../../lumo.ts';
import type { GResTaskGuidance } from '../../net/messages.ts';
import { send } from '../../net/request.ts';
import type { GuideStep } from '../../ui/panel/BasePanel.ts';
import { TaskData } from '../TaskData.ts';
import { GuideCondition } from './GuideCondition.ts';
import { GuideType, SpecialGuide } from './guideTypes.ts';
import { lastStepOnMap, wayOut } from './lastSteps.ts';
import { type MapPlace, pointOnMap } from './mapTargets.ts';
import { GuideCfg } from './table/GuideCfg.ts';
import { fetchPair } from './speech/people.ts';
import { GuideId, type GuideRow } from './table/rows.ts';
import { TaskArrow } from './TaskArrow.ts';
import { currentRow, isYoung, memberOf, NO_STEP, TaskGuidanceUtil } from './TaskGuidanceUtil.ts';

/** From this step of the opening on, the investor has been and gone. */
const AFTER_INVESTOR = 51;
/** Up to this company level every position is reported; after it, only the end of a tour. */
const REPORTING_LEVEL = 3;
const TOUR_ENDS: Record<number, number> = { [GuideId.BlackMarketTour]: 351, [GuideId.BourseTour]: 102 };

/** Leads the player through the game, one step at a time: a line of dialogue, or the arrow at a control or a place. */
export class TaskGuide {
  private static suspensions = 0;
  /** A tabbed popup is opening: its first tab is not the player's choice. */
  static IsPopUp = false;
  /** The company was founded since this login. */
  static isFirst = false;
  static readonly DialogFadeTime = 500;
  static m_pTaskArrow: TaskArrow | null = null;
  /** A window that wanted to point during a celebration. */
  static askAgain: (() => unknown) | null = null;

  /** Suspended: the guide neither starts nor goes on. */
  static get IsClose(): boolean {
    return this.suspensions > 0;
  }

  /** The first map of this login has been shown. */
  static get map_block_list_resp(): boolean {
    return GuideCfg.Config !== null;
  }

  // ── Beginning and end ──────────────────────────────────────────────────────────────────────────────────────────

  static TaskGuidanceRes({ index, step }: Partial<GResTaskGuidance>): void {
    TaskData.ServerTaskGuidanceId = index ?? 0;
    TaskData.ServerTaskGuidanceStep = step ?? 0;
  }

  /** A map has been shown. The first one starts the guide, and on a later one it may go on. */
  static MapBlockListResp(): void {
    if (!this.map_block_list_resp) {
      lumo.MapBlockManager.randomBlockEvent();
      this.createArrow();
      GuideCfg.loadConfig();
      if (isYoung()) fetchPair();
      lateScreens.whenThere(() => this.begin());
    } else if (TaskData.IsChangeMapContinue) {
      TaskData.IsChangeMapContinue = false;
      this.HandleAllUIClosed();
    }
  }

  private static begin(): void {
    if (TaskGuidanceUtil.isGuideToHeishi() || TaskGuidanceUtil.isGuideToBourse()) return;
    lumo.ActivityData.isAutoOpenFund();
    if (this.isFirst) {
      lumo.MaskUtils.showMaskTrans(() => {
        lumo.UpManager.close(false);
        this.resetGuide();
      });
    } else {
      lumo.Utils.callLater(() => this.resetGuide() || this.HandleAllUIClosed());
    }
  }

  /** Puts the guide on its first step, and says whether it has started it. A new company gets the opening. */
  static resetGuide(force = false): boolean | undefined {
    if (this.IsClose || !this.map_block_list_resp) return undefined;
    TaskData.CurrTaskGuidanceStep = 0;
    const opens = this.isOpeningDue();
    if (opens) {
      TaskData.CurrTaskGuidanceId = GuideId.Opening;
      if (TaskData.ServerTaskGuidanceStep >= AFTER_INVESTOR) TaskData.CurrTaskGuidanceStep = AFTER_INVESTOR;
      else if (this.isFirst) lumo.EffectsNotify.ChapterAnimation(true);
    }
    TaskGuidanceUtil.nextGuideStep();
    if (!force && !opens) return false;
    this.startGuide();
    return true;
  }

  private static isOpeningDue(): boolean {
    const isUnguided = [0, GuideId.Opening].includes(TaskData.ServerTaskGuidanceId);
    return TaskData.CurrTaskGuidanceId === 0 && isUnguided && lumo.RoleData.CompanyLevel === 1;
  }

  /** An arrow that outlasts its guide stays, unless that is forced. */
  static stopGuide(endGuiding = false, force = false): void {
    if (endGuiding) {
      TaskData.IsGuiding = false;
      TaskData.CurrTaskId = 0;
    }
    if (force || !TaskData.IsAfterGuide) this.hideArrow();
  }

  /** It does not go on later either. */
  static endGuide(force = false): void {
    this.stopGuide(true, force);
    TaskData.setGuideId(0);
  }

  /** Until what it answers is called. */
  static suspend(): () => void {
    this.suspensions++;
    return () => {
      this.suspensions--;
      this.resetGuide();
    };
  }

  static restartGuide(): void {
    TaskData.IsGuiding = true;
  }

  /** Before the windows close: whatever they still ask of the guide then leads nowhere. */
  static clear(): void {
    TaskData.IsGuiding = TaskData.IsChangeMapContinue = false;
    TaskData.CurrTaskId = TaskData.CurrTaskGuidanceId = TaskData.CurrTaskGuidanceStep = 0;
    TaskData.ServerTaskGuidanceId = TaskData.ServerTaskGuidanceStep = 0;
    GuideCfg.clear();
    this.clearAutoCloseTimer();
    this.m_pTaskArrow?.stopAnimation();
    this.m_pTaskArrow?.clear();
    this.m_pTaskArrow?.removeFromParent();
    this.m_pTaskArrow = this.askAgain = null;
    this.isFirst = this.IsPopUp = false;
  }

  static ReqTaskUpdateGuidance(): void {
    const { CurrTaskGuidanceId: index, CurrTaskGuidanceStep: step } = TaskData;
    if (index === 0 || (lumo.RoleData.CompanyLevel > REPORTING_LEVEL && TOUR_ENDS[index] !== step)) return;
    send(lumo.ConfigProto.GReqTaskUpdateGuidance, { index, step });
    TaskData.ServerTaskGuidanceId = index;
  }

  // ── From step to step ──────────────────────────────────────────────────────────────────────────────────────────

  /** Starts the current step. One that lies in a panel waits for that panel to report. */
  static startGuide(): void {
    const row = currentRow();
    if (!row) return void this.leadOnMap();
    if (!GuideCondition.checkCondition(row)) return void TaskGuidanceUtil.checkIsGuideMap();
    lumo.EffectManager.m_bIsLock = false;
    TaskData.IsGuiding = true;
    switch (row.Type) {
      case GuideType.Talk:
        lumo.UpManager.close(false);
        notify(lumo.MainTaskCommand.GuidanceDialogue, () => this.afterDialogue());
        break;
      case GuideType.Tool:
      case GuideType.Status:
      case GuideType.ActBtn:
      case GuideType.PopBack:
        this.ShowArrowInScene();
        break;
      case GuideType.PopClose:
        this.ShowArrowInScene();
        TaskData.IsGuiding = false;
        break;
      case GuideType.Map:
        this.guideToMap();
    }
  }

  private static afterDialogue(): void {
    this.ReqTaskUpdateGuidance();
    this.HandleNextGuide(false);
    if (TaskData.CurrTaskGuidanceStep === NO_STEP && !this.leadOnMap()) lumo.MainTaskModule.openTaskMainView();
  }

  /** The guide's own steps are over, and its task may still want something here. */
  private static leadOnMap(): boolean {
    const row = lastStepOnMap();
    if (!row) return false;
    TaskData.IsGuiding = true;
    this.guideToMap(row);
    return true;
  }

  /** A run of steps is over: on to the next, or else from the beginning. */
  static HandleNextGuide(restart = true): void {
    if (TaskGuidanceUtil.isEndGuideSmall() && TaskGuidanceUtil.nextGuideStep()) this.startGuide();
    else if (restart) this.resetGuide(true);
  }

  /** The player is back on the main screen, and so is the guide. */
  static HandleAllUIClosed(): void {
    this.hideArrow();
    // A dialogue reads its next line from the step, and starts what follows by itself.
    if (TaskData.IsTalk) return;
    if (TaskGuidanceUtil.isTaskDone()) this.endGuide();
    if (this.IsClose || !TaskData.IsGuiding || this.isGuideToTask()) this.checkGuideToTask();
    else if (this.waitsForHome()) return;
    else if (TaskGuidanceUtil.checkIsGuideMap()) this.startGuide();
    else this.leadOnMap();
  }

  /** The same in a window, which would ask the player to pay again for what he has: now the arrow leads out of it. */
  static endIfDone(): boolean {
    const task = TaskData.CurrTaskGuidanceId;
    if (!TaskGuidanceUtil.isTaskDone()) return false;
    this.endGuide();
    this.m_pTaskArrow?.showArrow(lumo.UpManager.getCloseBtn(), wayOut(task));
    return true;
  }

  static isGuideToTask(): boolean {
    return [0, SpecialGuide.TaskMainView, SpecialGuide.TaskBtn].includes(TaskData.CurrTaskGuidanceId);
  }

  /** A young company with nothing else before it is shown the task strip. */
  static checkGuideToTask(): void {
    if (!this.map_block_list_resp || TaskData.IsTalk || lumo.UpManager.havePanel || this.waitsForHome()) return;
    if (!isYoung()) return;
    TaskData.CurrTaskGuidanceId = SpecialGuide.TaskBtn;
    TaskData.CurrTaskGuidanceStep = 0;
    TaskGuidanceUtil.nextGuideStep();
    this.startGuide();
  }

  // ── Words ──────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Plays the guide's next dialogue. Without one, the callback is not called. */
  static checkNextTalk(callback: (() => unknown) | null = null, refresh = true): void {
    if (TaskData.CurrTaskGuidanceId === 0 || !TaskGuidanceUtil.haveNextTalk(true)) return;
    notify(lumo.MainTaskCommand.GuidanceDialogue, () => {
      TaskData.IsGuiding = true;
      if (refresh) lumo.UpManager.refreshCurrentPanel();
      callback?.();
    });
  }

  /** Plays what a guide says to something that may as well be done under any other, which has nothing to say to it. */
  static talkOf(guide: GuideId): void {
    if (TaskData.CurrTaskGuidanceId === guide) this.checkNextTalk();
  }

  /** A shop that was built under its guide gets the secretary's remark. */
  static showShopAdjustTalk(): boolean {
    if (lumo.ConfigTaskNew.getConfigByTaskId(TaskData.CurrTaskGuidanceId)?.Key !== lumo.TaskKey.shopNum) return false;
    notify(lumo.MainTaskCommand.GuidanceTalk);
    lumo.DotUtils.sendTPBuildShopDot(RoleDot.D_DIALOGUE_S);
    return true;
  }

  // ── The arrow ──────────────────────────────────────────────────────────────────────────────────────────────────

  static createArrow(): void {
    this.m_pTaskArrow ??= lumo.ApplicationMediator.app().guideLevel.addChild(new TaskArrow());
  }

  static ShowArrowInScene(node: DisplayObject | null = null, row = currentRow()): void {
    if (!TaskData.IsGuiding || !row) return;
    const target = node ?? this.getGuideNode(row);
    if (target) this.showArrow(target, row);
  }

  /** The control of the main screen, or of a popup's frame, that a step means. */
  static getGuideNode(row: GuideRow): DisplayObject | null {
    const { ApplicationMediator, MenuPanel, ToolBarPanel, UpManager } = lumo;
    switch (row.Type) {
      case GuideType.Tool:
        return memberOf(ApplicationMediator.app().menuLevel.getChildByName(ToolBarPanel.Name), row);
      case GuideType.Status:
        return memberOf(MenuPanel.MainUIView, row);
      case GuideType.ActBtn:
        return MenuPanel.MainUIView?.getGuideNode(row as Omit<GuideStep, 'Param'>) ?? null;
      case GuideType.PopTab:
        return UpManager.getTabViewWithIndex(Number(row.Param));
      case GuideType.PopClose:
        return UpManager.getCloseBtn();
      case GuideType.PopBack:
        return UpManager.getBackBtn();
      default:
        return null;
    }
  }

  static showArrow(target: DisplayObject | Point, row: GuideRow): void {
    this.m_pTaskArrow?.showArrow(target, row);
  }

  /** Without a step of a guide, for a panel to which one has led. */
  static pointAt(control: DisplayObject | null): void {
    const isShown = this.m_pTaskArrow?.visible && this.m_pTaskArrow.m_pCurrentNode === control;
    if (!isShown) this.m_pTaskArrow?.showArrow(control, { Id: 0, Step: 0, Type: GuideType.Panel });
  }

  static hideArrow(): void {
    this.m_pTaskArrow?.stopAnimation();
  }

  /** Goes with the open window. What it answers leads a player who was on his way out through the one below, too. */
  static stepBack(): () => void {
    const row = this.m_pTaskArrow?.m_pCurrentShowConfig;
    this.hideArrow();
    return () => row?.Type === GuideType.PopClose && this.m_pTaskArrow?.showArrow(lumo.UpManager.getCloseBtn(), row);
  }

  /** Where a tap on the map belongs: the arrow's light stands for what it means. */
  static meantBy(x: number, y: number): Point {
    return this.m_pTaskArrow?.meantBy(x, y) ?? { x, y };
  }

  static isHideArrow(): void {
    if (!TaskData.IsAfterGuide) this.m_pTaskArrow?.stepAside();
  }

  /** The celebrations are over. Outside the tours, it is for the open window to point. */
  static showArrowAgain(): void {
    const { askAgain } = this;
    this.askAgain = null;
    if (lumo.UpManager.havePanel && !TaskGuidanceUtil.isTouring()) askAgain?.();
    else if (TaskData.IsGuiding) this.m_pTaskArrow?.comeBack?.();
  }

  static isForeGuide(): boolean {
    return this.m_pTaskArrow?.isForeGuide() ?? false;
  }

  static clearAutoCloseTimer(): void {
    this.m_pTaskArrow?.clearTimeout();
  }

  // ── The map ────────────────────────────────────────────────────────────────────────────────────────────────────

  static guideToMap(row = currentRow()): void {
    if (row && lumo.Utils.getMapObject() && !this.waitsForHome()) pointOnMap(row);
  }

  /** On a visit and in the competition there is nothing to be led to: the guide goes on when the player is back. */
  private static waitsForHome(): boolean {
    const isAway = lumo.SceneData.isOnlyLook || lumo.SceneData.inBcMap;
    if (isAway) TaskData.IsChangeMapContinue = true;
    return isAway;
  }

  /** Whether the place lies on the map on show. If not, its map is entered, and the guide goes on there. */
  static checkBuildingMapType({ map_type, server_id }: MapPlace): boolean {
    const { MapType, serverId, GetCurMapServerFilterData: serversOf } = lumo.SceneData;
    // A city has several districts, each with a server of its own.
    const isSameDistrict = !serverId || !server_id || Number(server_id) === serverId;
    if (map_type === MapType && isSameDistrict) return true;
    TaskData.IsChangeMapContinue = TaskData.IsGuiding = true;
    lumo.MapModel.needClosePop = true;
    const server = Number(server_id ?? serversOf(map_type)[0]?.server_id ?? 0);
    // Who does not get there may be on his way to somewhere else.
    const failed = (): unknown => TaskData.IsChangeMapContinue || this.stopGuide(true);
    const answered = (): unknown => lumo.SceneData.keepsPlayer && failed();
    lumo.MapModel.jumpArea(map_type, server).for({}, { answered, failed });
    return false;
  }
}
