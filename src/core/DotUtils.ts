import { lumo } from '../lumo.ts';
import { ActivityDot } from './ActivityDot.ts';
import { AppConfig } from './platform/AppConfig.ts';
import { queryTail } from './platform/query.ts';
import { RoleDot } from './RoleDot.ts';
import { TaskType } from './TaskType.ts';

const DAY = 86400;
/** Days begin at midnight in China. */
const CHINA = 8 * 3600;

/** Pages, tasks and gifts of the seven-day goal and the new-server ranking, which have no names. */
const UNNAMED_ACTIVITIES = new Set([
  ...[1000, 1001, 1143, 1543, 1544, 1743],
  ...[1, 2, 3, 4, 5, 6, 7].flatMap((day) =>
    [10, 11, 20, 21, 22, 23, 24, 25, 30, 31, 32, 33, 34, 35, 40, 41, 42].map((page) => 1000 + 100 * day + page),
  ),
  ...[2000, 2001, 2002, 2003, 2004, 2005, 2006, 2007],
]);

/** Reports how far new players come, and which activities are visited. Nothing waits for an answer. */
export class DotUtils {
  static needDot = true;

  static readonly #sent = new Set<number>();
  static #sign = '';

  /** Reports a step once in a run, and only for companies founded today. */
  static sendDot(step: RoleDot | undefined): void {
    if (!DotUtils.needDot || typeof step !== 'number' || DotUtils.#sent.has(step) || !(step in RoleDot)) return;
    if (AppConfig.CompanyCreateTime < DotUtils.getZeroTimestamp()) return;
    const known = step >= RoleDot.D_CREATE;
    const { PLATFORM, Server, channel } = AppConfig;
    const role = lumo.RoleData;
    report('taskMonitoring', [
      ['sid', known ? Server.id : ''],
      ['open_id', lumo.LocalData.getOpenId().replace(`${PLATFORM}.`, '')],
      ['rid', known ? role.RoleID : ''],
      ['tid', step],
      ['platform', PLATFORM],
      ['channel', channel || 0],
      ['level', role.CompanyLevel],
      ['sign', DotUtils.getDotSign()],
    ]);
    DotUtils.#sent.add(step);
  }

  /** Reports an activity as shown (1) or used (2). */
  static sendActivityDot(id: ActivityDot | number | undefined, type: number): void {
    if (!DotUtils.needDot || typeof id !== 'number' || !type) return;
    if (!(id in ActivityDot) && !UNNAMED_ACTIVITIES.has(id)) return;
    report('uiActivity', [
      ['sid', AppConfig.Server.id],
      ['rid', lumo.RoleData.RoleID || ''],
      ['tid', id],
      ['type', type],
      ['platform', AppConfig.PLATFORM],
      ['channel', AppConfig.channel || 0],
      ['sign', DotUtils.getDotSign()],
    ]);
  }

  /** Reports the occurrence of a repeated step that belongs to the current main task; the first is number 0. */
  static sendTPDot(step: RoleDot, index: number): void {
    if (index === 0) DotUtils.sendDot(step);
    else if (index > 0) DotUtils.sendDot(stepNamed(`${RoleDot[step]}_${index}`));
  }

  static sendTPHireDot(step: RoleDot): void {
    DotUtils.sendTPDot(step, DotUtils.getTPHireIndex());
  }

  static sendTPBuyLandDot(step: RoleDot): void {
    DotUtils.sendTPDot(step, DotUtils.getTPBuyLandIndex());
  }

  static sendTPBuildShopDot(step: RoleDot): void {
    DotUtils.sendTPDot(step, DotUtils.getTPBuildShopIndex());
  }

  static sendTPPromoteDot(step: RoleDot): void {
    DotUtils.sendTPDot(step, DotUtils.getTPPromotIndex());
  }

  static sendTPBuildEnvDot(step: RoleDot): void {
    DotUtils.sendTPDot(step, DotUtils.getTPBuildEnvIndex());
  }

  static sendTPPublicDot(step: RoleDot): void {
    DotUtils.sendTPDot(step, DotUtils.getTPPublicIndex());
  }

  static sendTPUpCompanyDot(step: RoleDot): void {
    DotUtils.sendTPDot(step, DotUtils.getTPUpCompanyIndex());
  }

  static sendTPStaffTrainDot(step: RoleDot): void {
    DotUtils.sendTPDot(step, DotUtils.getTPStaffTrainIndex());
  }

  /** Only the first upgrade of a shop belongs to the tutorial; the occurrence follows from its trade. */
  static sendTPUpShopDot(step: RoleDot, buildingId = lumo.ShopData.building_id): void {
    const shop = lumo.ShopData.GetShopData(buildingId);
    if (shop?.level === 1) DotUtils.sendTPDot(step, shop.building_type - 1101);
  }

  static sendBckShopDot(buildingId: number): void {
    let visit = DotUtils.getBckShopIndex() + 1;
    const shop = visit === 8 ? lumo.ShopData.GetShopData(buildingId) : undefined;
    if (shop) visit = shop.building_type - 1094;
    DotUtils.sendDot(stepNamed(`D_BCK_SHOP${visit}`));
  }

  static sendStaffBtnDot(): void {
    DotUtils.sendDot(stepNamed(`D_BTN_STAFF${DotUtils.getStaffBtnIndex() + 1}`));
  }

  static sendBckBankDot(): void {
    DotUtils.sendDot(stepNamed(`D_BCK_BANK${DotUtils.getBckBankIndex() + 1}`));
  }

  static sendAdjustInBtnDot(): void {
    DotUtils.sendDot(stepNamed(`D_BTN_ADJUST_IN${DotUtils.getAdjustInBtnIndex() + 1}`));
  }

  static sendCloseShopDot(buildingId = lumo.ShopData.building_id): void {
    const shop = lumo.ShopData.GetShopData(buildingId);
    if (shop?.building_type === 1102 && shop.level === 2) DotUtils.sendDot(RoleDot.D_BTN_X7);
  }

  static sendClickTabDot(view: string, index: number): void {
    if (view === 'BlockInfo' && index > 0) DotUtils.sendTPBuildEnvDot(RoleDot.D_BTN_BLOCK);
    if (view === 'BankPledgeLoan') DotUtils.sendDot(RoleDot.D_BTN_MORTGAGE);
  }

  /** The channel by which the reports are told apart, from the platform server's address. */
  static getDotSign(): string {
    const address = lumo.SourceUtils.getServerConfig().toLowerCase();
    const known = ([fragment]: [string, string]): boolean => fragment !== '' && address.includes(fragment);
    return (DotUtils.#sign ||= AppConfig.CHANNEL_SIGNS.find(known)?.[1] ?? '248');
  }

  /** Where the current day begins, in seconds. */
  static getZeroTimestamp(): number {
    const now = lumo.Utils.getServerTime();
    return now - (now % DAY) - CHINA;
  }

  /** How many of the ascending thresholds the tutorial has passed, less one. */
  static getIndex(thresholds: readonly number[]): number {
    const task = lumo.TaskData.getDotTaskIndex();
    const next = thresholds.findIndex((threshold) => threshold > task);
    return (next < 0 ? thresholds.length : next) - 1;
  }

  static getBckShopIndex(): number {
    return DotUtils.getIndex([3, 4, 6, 12, 13, 20, 21, 23]);
  }

  static getStaffBtnIndex(): number {
    return DotUtils.getIndex([0, 15, 24]);
  }

  static getBckBankIndex(): number {
    return DotUtils.getIndex([8, 17]);
  }

  static getAdjustInBtnIndex(): number {
    return DotUtils.getTPBuildShopIndex();
  }

  static getTPHireIndex(): number {
    return currentTask(TaskType.HIRE);
  }

  static getTPBuyLandIndex(): number {
    return currentTask(TaskType.BUY_LAND);
  }

  static getTPBuildShopIndex(): number {
    return currentTask(TaskType.BUILD_SHOP);
  }

  static getTPPromotIndex(): number {
    return currentTask(TaskType.PROMOTE);
  }

  static getTPBuildEnvIndex(): number {
    return currentTask(TaskType.BUILD_ENV);
  }

  static getTPPublicIndex(): number {
    return currentTask(TaskType.PUBLIC);
  }

  static getTPUpCompanyIndex(): number {
    return currentTask(TaskType.UPGRADE_COMPANY);
  }

  static getTPStaffTrainIndex(): number {
    return currentTask(TaskType.UPGRADE_STAFF);
  }
}

/** Some members of a family do not exist: their step is not reported. */
function stepNamed(name: string): RoleDot | undefined {
  return RoleDot[name as keyof typeof RoleDot];
}

function currentTask(family: TaskType): number {
  return lumo.TaskData.getCurrentTaskIndex(family);
}

function report(kind: string, values: [string, unknown][]): void {
  if (!AppConfig.BEACON_SERVER) return;
  const address = `${AppConfig.BEACON_SERVER.replace(/\/$/, '')}/lumo/${kind}`;
  lumo.HttpClient.getByUrl(address, null, null, queryTail(values).slice(1), 'text');
}
