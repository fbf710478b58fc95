import type { Department } from '../../../data/schema/messages.d.ts';
import { debug } from '../../core/debug.ts';
import { departmentColumns, departmentPost, DepartmentType, departmentTypes } from '../../core/shared/departments.ts';
import { Config } from '../../core/tables/Config.ts';
import { GameConfig } from '../../core/tables/GameConfig.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { request } from '../../net/request.ts';
import { ConfigCompanyDepartmentLevel, type DepartmentLevel } from './ConfigCompanyDepartmentLevel.ts';

const NAMES = 601001;
const INTRODUCTIONS = 600102;
const COMPANY_TOO_SMALL = 603107;

/** The eight departments: their records, daily counters and cooldowns, and the requests that change them. */
export class DepartmentData {
  static readonly DT_PERSONNEL = DepartmentType.Personnel;
  static readonly DT_ADMINISTRATIVE = DepartmentType.Administration;
  static readonly DT_RELATIONS = DepartmentType.Relations;
  static readonly DT_FINANCIAL = DepartmentType.Finance;
  static readonly DT_MARKETING = DepartmentType.Marketing;
  static readonly DT_PURCHASE = DepartmentType.Purchase;
  static readonly DT_INVESTMENT = DepartmentType.Investment;
  static readonly DT_DEVELOPMENT = DepartmentType.Development;

  static readonly AT_DEPARTMENT = 1;
  static readonly AT_PUBLIC = 2;

  /** Whether the post panel fills a department's post or a director's. */
  static appoint_type: number = this.AT_DEPARTMENT;
  /** The department's post that it fills. */
  static OPEN_STAFF_POSITION = 0;

  /** Building and post of the last hunt for a supervisor or a director. */
  static building_id = 0;
  static position = 0;
  /** What the last hunt for a supervisor cost. */
  static NeedGold = 0;

  // ── Names and records ──────────────────────────────────────────────────────────────────────────────────────────

  static getDepartmentSort(): number[] {
    return [...departmentTypes];
  }

  static getDepartmentTitles(): string[] {
    return departmentTypes.map((type) => this.getDepartmentName(type));
  }

  static getDepartmentName(type: number): string {
    return text(NAMES + type);
  }

  static getDepartmentIntro(type: number): string {
    return text(INTRODUCTIONS + 100 * (type - 1));
  }

  /** They come once, at the login, and in the order of their types. */
  private static get records(): Department[] {
    return lumo.GameData.DepartmentList?.list ?? [];
  }

  static getDepartmentItem(type: number): Department {
    return this.records[type - 1];
  }

  static setDepartmentItem(type: number, record: Department): void {
    this.records[type - 1] = record;
  }

  static getPositionWithIdAndJob(type: number, slot: number): number {
    return departmentPost(type, slot);
  }

  static GetDepartmentStaffLimit(): number {
    return departmentTypes.length * lumo.RoleData.CompanyLevel;
  }

  // ── Levels ─────────────────────────────────────────────────────────────────────────────────────────────────────

  static getCfgCompanyDepartment(type: number, level: number): DepartmentLevel | null {
    return ConfigCompanyDepartmentLevel.GetConfigByKey(type, level);
  }

  /** The row of the level that the department has now. */
  static getCurrentLevel(type: number): DepartmentLevel | null {
    const record = this.getDepartmentItem(type);
    return record ? this.getCfgCompanyDepartment(type, record.level) : null;
  }

  /** The highest level that any company can give it. */
  static getTopByDepartmentType(type: number): number {
    return Config.CompanyDepartmentLimit[lumo.ConfigCompanyLevel.GetLevelLimit()]?.[departmentColumns[type - 1]] ?? 0;
  }

  /** No department bounds the number of shops: land and staff do. */
  static GetMarketShopMaxCount(): number {
    return Infinity;
  }

  /** Whether the departments of which the company's level asks more than the one before have reached that. */
  static isComCanUp(): boolean {
    const level = lumo.RoleData.CompanyLevel;
    const [before, now] = [Config.CompanyLevel[level - 1], Config.CompanyLevel[level]];
    if (!before || !now) return true;
    return departmentColumns.every(
      (column, index) => now[column] <= before[column] || now[column] <= this.records[index].level,
    );
  }

  private static canRise(type: number): boolean {
    const record = this.getDepartmentItem(type);
    return !!record && record.level < this.getTopByDepartmentType(type);
  }

  static UpgradeDepartment(type: number): boolean {
    if (!this.canRise(type)) return false;
    this.getDepartmentItem(type).level++;
    return true;
  }

  /** The caller has seen to the cash. */
  static ReqDepartmentUpgrade(type: number, done?: () => void): void {
    const record = this.getDepartmentItem(type);
    if (record && lumo.RoleData.CompanyLevel < GameConfig.getCompanyLevelByDepartment(type, record.level + 1)) {
      return lumo.MessageTip.AddMessageError2Tag(COMPANY_TOO_SMALL);
    }
    if (!this.canRise(type)) return debug(`department ${type} cannot rise`);
    request(
      ConfigProto.PRO_REQ_DEPARTMENT_UP,
      { type },
      {
        ifBusy: 'ignore',
        answered: () => {
          this.UpgradeDepartment(type);
          done?.();
          lumo.MainTaskModule.CurrCheckKeyType('departmentLevel');
          lumo.EffectsNotify.getInstance().EIDepartmentUpResp(type, this.getDepartmentItem(type).level);
          notify(lumo.DepartmentCommand.DEPARTMENT_UPGRADE_REFRESH);
          notify(lumo.ToolBarCommand.UpdateToolBarTaskInfo);
        },
      },
    );
  }

  // ── Cooldowns ──────────────────────────────────────────────────────────────────────────────────────────────────

  /** In seconds; positive while it runs. */
  static GetDepartmentCDTime(type: number): number {
    return (this.getDepartmentItem(type)?.operation_time ?? 0) - lumo.Utils.getServerTime();
  }

  static UpdateDepartmentCDTime(type: number, seconds: number): void {
    const now = lumo.Utils.getServerTime();
    Object.assign(this.getDepartmentItem(type), { operation_time: now + seconds, last_operation_time: now });
  }

  /** The caller has seen to the gold. The cooldown ends at once, and is back should the server not agree. */
  static DepartmentCleanCdReq(type: number, event = 0) {
    const record = this.getDepartmentItem(type);
    return request(
      ConfigProto.PRO_REQ_DepartmentCleanCd,
      { type },
      {
        change: () => {
          const { operation_time, last_operation_time, cd_event } = record;
          this.UpdateDepartmentCDTime(type, 0);
          record.cd_event = event;
          return () => void Object.assign(record, { operation_time, last_operation_time, cd_event });
        },
        answered: () => {},
      },
    );
  }

  // ── Daily counters ─────────────────────────────────────────────────────────────────────────────────────────────

  /** The record, with the count of an earlier day forgotten. */
  private static today(type: number): Department {
    const record = this.getDepartmentItem(type);
    const ymd = Number(lumo.Utils.getServerTimeYmd());
    if (record && record.ymd !== ymd) Object.assign(record, { ymd, operation_num: 0 });
    return record;
  }

  static setDepartmentNum(type: number): void {
    this.getDepartmentItem(type).operation_num++;
  }

  static getRemainPublicizeCount(): [left: number, limit: number] {
    const limit = this.getCurrentLevel(this.DT_RELATIONS)?.AdvertisingNum ?? 0;
    const record = this.today(this.DT_RELATIONS);
    if (!record) return [0, 0];
    record.operation_num = Math.min(record.operation_num, limit);
    return [limit - record.operation_num, limit];
  }

  /** May give more uses than the day's limit. */
  static addPublicizeCount(uses: number): void {
    this.today(this.DT_RELATIONS).operation_num -= uses;
  }

  static GetTrainLimit(): number {
    return this.getCurrentLevel(this.DT_ADMINISTRATIVE)?.TrainNum ?? 0;
  }

  /** The trainings left today. */
  static GetOperationNum(type: number): number {
    return this.GetTrainLimit() - (this.today(type)?.operation_num ?? 0);
  }

  static SetOperationNum(type: number, left: number): void {
    const record = this.getDepartmentItem(type);
    if (record) record.operation_num = this.GetTrainLimit() - left;
  }

  /** Counted from the login on, whatever the date. */
  static GetRemainResearchCount(): [left: number, limit: number] {
    const limit = this.getCurrentLevel(this.DT_DEVELOPMENT)?.ResearchNum ?? 0;
    return [limit - (this.getDepartmentItem(this.DT_DEVELOPMENT)?.operation_num ?? 0), limit];
  }
}
