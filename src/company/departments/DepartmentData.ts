import type {
  Department,
  GResShopSupervisorHunting,
  GResStaffHeadHunting,
  Staff,
} from '../../../data/schema/messages.d.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { debug } from '../../core/debug.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import {
  departmentColumns,
  departmentPost,
  DepartmentType,
  departmentTypes,
  huntPrice,
  huntRebate,
} from '../../core/shared/departments.ts';
import { Config } from '../../core/tables/Config.ts';
import { GameConfig } from '../../core/tables/GameConfig.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { amend } from '../../net/amend.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { letGo } from '../../net/holds.ts';
import { request } from '../../net/request.ts';
import { ifStillHere } from '../../ui/windows/ifStillHere.ts';
import { beginsAnew } from '../dailyCount.ts';
import { ConfigCompanyDepartmentLevel, type DepartmentLevel } from './ConfigCompanyDepartmentLevel.ts';

const NAMES = 601001;
const INTRODUCTIONS = 600102;
const COMPANY_TOO_SMALL = 603107;
const PAY_FOR_HUNT = 603105;
const NOBODY_FOUND = 508866;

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

  /** None before the login has brought them. */
  static getDepartmentItem(type: number): Department {
    return this.records[type - 1];
  }

  static setDepartmentItem(type: number, record: Department): void {
    this.records[type - 1] = record;
  }

  static getPositionWithIdAndJob(type: number, slot: number): number {
    return departmentPost(type, slot);
  }

  static countDepartmentStaffSumForMe(type: number): number {
    return Object.keys(lumo.StaffData.getDepartmentStaff(type)).length;
  }

  /** The open posts that nobody holds, by their numbers, ascending. */
  static getVacantPosts(type: number): number[] {
    const holders = lumo.StaffData.getDepartmentStaff(type);
    const posts = Array.from({ length: this.getDepartmentItem(type).level }, (_, index) => index + 1);
    return posts.filter((slot) => !holders[slot]);
  }

  /** The first vacancy that wants attention, or 0: the top post is vacant after every upgrade. */
  static getNeglectedPost(type: number): number {
    const [first = 0] = this.getVacantPosts(type);
    return first === this.getDepartmentItem(type).level ? 0 : first;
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

  /**
   * Whether the departments of which the company's level asks more than the one before have reached that. The login's
   * tasks may ask before the departments are known.
   */
  static isComCanUp(): boolean {
    const level = lumo.RoleData.CompanyLevel;
    const [before, now] = [Config.CompanyLevel[level - 1], Config.CompanyLevel[level]];
    if (!before || !now) return true;
    return departmentColumns.every(
      (column, index) => now[column] <= before[column] || now[column] <= (this.records[index]?.level ?? 0),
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
    // Fixed now, so that a late answer does not count again what the reloaded departments have already told.
    const level = record.level + 1;
    request(
      ConfigProto.PRO_REQ_DEPARTMENT_UP,
      { type },
      {
        answered: () => {
          if (this.getDepartmentItem(type).level < level) this.UpgradeDepartment(type);
          done?.();
          lumo.MainTaskModule.CurrCheckKeyType('departmentLevel');
          lumo.EffectsNotify.getInstance().EIDepartmentUpResp(type, this.getDepartmentItem(type).level);
          notify(lumo.DepartmentCommand.DEPARTMENT_UPGRADE_REFRESH);
          notify(lumo.ToolBarCommand.UpdateToolBarTaskInfo);
        },
        reads: () => lumo.GameData.reload(ConfigProto.PRO_REQ_DEPARTMENTLIST),
      },
    );
  }

  // ── Cooldowns ──────────────────────────────────────────────────────────────────────────────────────────────────

  /** In seconds; positive while it runs. */
  static GetDepartmentCDTime(type: number): number {
    return (this.getDepartmentItem(type)?.operation_time ?? 0) - lumo.Utils.getServerTime();
  }

  /** Gives the way to take it back. */
  static UpdateDepartmentCDTime(type: number, seconds: number): () => void {
    const now = lumo.Utils.getServerTime();
    return amend(this.getDepartmentItem(type), { operation_time: now + seconds, last_operation_time: now });
  }

  /** The caller has seen to the gold. The cooldown ends at once, and is back should the server not agree. */
  static DepartmentCleanCdReq(type: number, event = 0) {
    const now = lumo.Utils.getServerTime();
    const ended = { operation_time: now, last_operation_time: now, cd_event: event };
    return request(
      ConfigProto.PRO_REQ_DepartmentCleanCd,
      { type },
      {
        change: () => amend(this.getDepartmentItem(type), ended),
        toldBy: [ConfigProto.PRO_REQ_DEPARTMENTLIST],
        answered: () => {},
        reads: () => lumo.GameData.reload(ConfigProto.PRO_REQ_DEPARTMENTLIST),
      },
    );
  }

  // ── Daily counters ─────────────────────────────────────────────────────────────────────────────────────────────

  /** The record, with the count of an earlier day forgotten. */
  private static today(type: number): Department {
    const record = this.getDepartmentItem(type);
    if (record && beginsAnew(record)) record.operation_num = 0;
    return record;
  }

  static setDepartmentNum(type: number): void {
    this.today(type).operation_num++;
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

  static GetRemainResearchCount(): [left: number, limit: number] {
    const limit = this.getCurrentLevel(this.DT_DEVELOPMENT)?.ResearchNum ?? 0;
    return [limit - (this.today(this.DT_DEVELOPMENT)?.operation_num ?? 0), limit];
  }

  // ── Headhunting ────────────────────────────────────────────────────────────────────────────────────────────────

  /** In gold, after the discount of the privilege card. */
  static getHuntPrice({ HireGold }: DepartmentLevel): number {
    return huntPrice(HireGold, Math.round(lumo.RoleModule.PrivilegeOnSale() * 1000));
  }

  static reqStaffHeadHunting(position: number): void {
    const [kind, type, slot] = lumo.StaffData.getType(position);
    const post = kind === lumo.StaffPostKind.Department && this.getCfgCompanyDepartment(type, slot);
    if (!post) return debug(`${position} is no post of a department`);
    const price = this.getHuntPrice(post);
    const prompt = rich(PAY_FOR_HUNT, markup(lumo.Utils.getRichGold()), lumo.Utils.ConvertNumberCommon(price));
    const hunt = () => this.StaffHeadHuntingReq(position);
    lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, price, MoneyEvent.StaffHeadHire, hunt, prompt);
  }

  static StaffHeadHuntingReq(position: number) {
    return request(
      ConfigProto.GReqStaffHeadHunting,
      { position },
      { answered: (answer) => this.StaffHeadHuntingResp(answer), reads: () => lumo.StaffModule.loadRoster() },
    );
  }

  static StaffHeadHuntingResp({ staff }: GResStaffHeadHunting): void {
    if (!staff) return;
    const { StaffData, DepartmentCommand } = lumo;
    const record = lumo.StaffModel.loadData(staff);
    StaffData.AddToStaffList(record);
    const [kind, type] = StaffData.getType(record.position);
    if (kind === lumo.StaffPostKind.Department) notify(DepartmentCommand.CheckDepartmentUpgradeRedPoint, type);
    StaffData.addCollectData(record.head);
    notify(DepartmentCommand.DEPARTMENT_UPGRADE_REFRESH);
    lumo.EffectManager.startupEffect(IEffectType.DepartmentStaffPosition, record.copyData());
  }

  /** One hunt at a time, be it for a supervisor or a director. The purse stands still until its outcome has played. */
  static GReqShopSupervisorHunting(position: number, shopId: number, gold: number): void {
    lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, gold, MoneyEvent.StaffHeadHire, () => {
      if (lumo.PublicData.isHunting) return;
      // Once the celebration is over.
      const showPosts = ifStillHere((building: number) =>
        notify(lumo.ShopCommand.shop_upgrade_view, { shopId: building }),
      );
      request(
        ConfigProto.GReqShopSupervisorHunting,
        { position, shop_id: shopId },
        {
          hold: ['coins'],
          change: () => {
            Object.assign(this, { position, building_id: shopId, NeedGold: gold });
            return () => {};
          },
          answered: (answer) => this.GResShopSupervisorHunting(answer, showPosts),
          reads: () => lumo.StaffModule.loadRoster(),
        },
      );
    });
  }

  static GResShopSupervisorHunting(
    { accumulate_hunting_account, staff }: GResShopSupervisorHunting,
    showPosts: (shopId: number) => void,
  ): void {
    lumo.ShopData.setShopHuntingCount(this.building_id, this.position, accumulate_hunting_account);
    const gold = this.NeedGold;
    const found = staff?.head ? this.takeOnSupervisor(staff) : null;
    const callback = (): void => {
      letGo('coins');
      if (!found) return this.tellOfRebate(gold);
      notify(lumo.ShopCommand.refresh_shop_upgrade_panel);
      showPosts(found.building_id);
    };
    lumo.EffectManager.startupEffect(IEffectType.ShopChiefHuntingPostion, { ...found, staff: !!found, callback });
    notify(lumo.MapCommand.MAP_Update_Board);
  }

  private static takeOnSupervisor(entry: Staff) {
    const { StaffData } = lumo;
    const record = lumo.StaffModel.loadData(entry);
    for (const holder of StaffData.GetBuildStaffList(record.building_id)) {
      if (holder.position !== record.position) continue;
      lumo.StaffSeating.free(holder);
      StaffData.UpdateStaffInfo(holder);
    }
    StaffData.addCollectData(record.head);
    StaffData.AddToStaffList(record);
    StaffData.UpdateStaffInfo(record);
    return record;
  }

  /** Says how much cash has come back for the gold of a hunt that found nobody. */
  static tellOfRebate(gold: number): void {
    const cash = huntRebate(gold, Config.Exchange.Cash_Gold, Number(Config.System.Hunting_Fail_Rebate_Rate.Value));
    lumo.MessageTip.AddMessageInfo(rich(NOBODY_FOUND, lumo.Utils.ConvertNumberCommon(cash)));
  }
}
