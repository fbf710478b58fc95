import { freshAtLogout } from '../../core/atLogout.ts';
import { ClanSkillType } from '../../core/shared/clanTypes.ts';
import { idsOf } from '../../core/shared/idsOf.ts';
import { SecretarySkill } from '../../core/shared/secretaryTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { type Dictionary, dictionary } from '../../core/tables/KeyedTable.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { firstEventHead, loyaltyRatioOf, plainScoreOf, skillScoreOf, withBonus } from './formulas.ts';
import {
  departmentOfPost,
  isOnShopFloor,
  isSupervisor,
  kindOfPost,
  slotOfPost,
  StaffPost,
  StaffPostKind,
} from './posts.ts';
import { StaffModel, type StaffSkillEntry, type StaffSource } from './StaffModel.ts';
import { StaffModule } from './StaffModule.ts';
import { StaffSeating, type Workplace } from './StaffSeating.ts';
import { StaffUtil } from './StaffUtil.ts';

/** The chosen places of a sort-and-filter panel, by key. */
interface FilterPlaces {
  order: Record<string, number>;
  filter: Record<string, number>;
}

const TITLE = {
  idle: 200100,
  keeper: 200101,
  supervisor: 200102,
  clerk: 200103,
  department: 200104,
  director: 200105,
  team: 200106,
  crew: 690701,
};
const GIVEN_NAMES = 12;
const SALARY_SKILL = 11;

/** The player's roster, and all that others ask of it. Look-ups give its own records unless they say "copies". */
export class StaffData {
  static m_pStaffList: Dictionary<StaffModel> = dictionary();
  static staff_list_count = 0;
  /** Whose card was shown last. */
  static curStaffId = 0;
  /** The shop whose staff is being edited. */
  static currShopData: Workplace | null = null;
  static filter_data: FilterPlaces | null = null;
  /** What the post that is being filled asks for. */
  static need_skills: StaffSkillEntry[] = [];
  /** The heads that have ever worked here, by their class. */
  static collect_list: Record<number, number[] | undefined> = {};

  static readonly clear = freshAtLogout(this);

  // ── The roster ─────────────────────────────────────────────────────────────────────────────────────────────────

  /** On the competition's map its staff, whose ids are no ids of the roster. */
  static get staff_list(): Dictionary<StaffModel> {
    return lumo.SceneData.inBcMap ? lumo.ActivityBcData.staffList : this.m_pStaffList;
  }

  /** The company's own staff on any map, by id, in a new list. */
  static get everybody(): StaffModel[] {
    return Object.values(this.m_pStaffList);
  }

  /** The roster's records for whatever list a notification brought: with holes, of copies, by id, or none for all. */
  static recordsOf(list?: StaffChoice | null): StaffModel[] {
    if (!list) return this.everybody;
    const records = Object.values<{ staff_id: number } | null | undefined>(list).map(
      (one) => one && this.m_pStaffList[one.staff_id],
    );
    return [...new Set(records)].filter((record) => record != null);
  }

  static addStaffToList(entry: StaffModel | StaffSource | null | undefined): void {
    if (!entry) return;
    const record = entry instanceof StaffModel ? entry : StaffModel.loadData(entry);
    if (!this.m_pStaffList[record.staff_id]) this.staff_list_count++;
    this.m_pStaffList[record.staff_id] = record;
  }

  static AddToStaffList(entry: StaffModel | StaffSource | null | undefined): void {
    this.addStaffToList(entry);
  }

  /** Makes this very object the roster's record, with its scores worked out anew. */
  static UpdateStaffInfo(record: StaffModel | null | undefined): void {
    if (!record || !this.m_pStaffList[record.staff_id]) return;
    if (lumo.SceneData.inBcMap && this.staff_list[record.staff_id] === record) return;
    record.skill_score = skillScoreOf(record.skill);
    record.score = plainScore(record, record.stars);
    record.loyalty_ratio = loyaltyRatioOf(record.loyalty, Config.StaffLevel[record.level]?.LoyaltyLimit);
    this.m_pStaffList[record.staff_id] = record;
  }

  static removeFromStaffList(staffId: number): void {
    const record = this.m_pStaffList[staffId];
    if (!record) return;
    StaffSeating.free(record);
    delete this.m_pStaffList[staffId];
    this.staff_list_count--;
    notify(lumo.ShopCommand.SITUATION_VIEW_REFRESH);
    notify(lumo.ShopCommand.refresh_shop_upgrade_left_panel);
    notify(lumo.MapCommand.MAP_Update_Board);
    notify(lumo.StaffCommand.RefreshStaffInfo, staffId);
  }

  static setLeisureByBuildingId(buildingId: number, buildingType: number): void {
    for (const record of this.everybody) {
      if (record.building_id !== buildingId || record.building_type !== buildingType) continue;
      Object.assign(record, { position: StaffPost.IDLE, building_id: 0, building_type: 0, is_manager: false });
    }
  }

  /** Wages went unpaid. */
  static declineStaffLoyal(): void {
    const loss = StaffUtil.setting('Unpaid_Loyalty_Down');
    for (const record of this.everybody) {
      record.loyalty = Math.max(0, record.loyalty - loss);
      this.UpdateStaffInfo(record);
    }
    notify(lumo.StaffCommand.RefreshStaffInfo, this.curStaffId);
  }

  // ── Posts, names, skills ───────────────────────────────────────────────────────────────────────────────────────

  static getType(position: number): [kind: number, sub: number, slot: number] {
    return [kindOfPost(position), departmentOfPost(position), slotOfPost(position)];
  }

  static GetStaffTitle(position: number): string {
    switch (kindOfPost(position)) {
      case StaffPostKind.Idle:
        return text(TITLE.idle);
      case StaffPostKind.Department:
        return text(TITLE.department);
      case StaffPostKind.Shop:
        if (isSupervisor(position)) return text(TITLE.supervisor);
        return text(position === StaffPost.KEEPER ? TITLE.keeper : TITLE.clerk);
      case StaffPostKind.Director:
        return text(TITLE.director);
      case StaffPostKind.Crew:
        return text(TITLE.crew);
      default:
        return text(TITLE.team);
    }
  }

  static getStaffName(familyName = 0, head = 0): string {
    const row = head >= firstEventHead ? Config.StaffActivity[head] : Config.Staff[head];
    const names = lumo.Language.getInstance();
    const family = names.getRandomNameWithTypeNameId(row?.FirstNameType ?? 1, familyName);
    return family + names.getRandomNameWithTypeNameId(GIVEN_NAMES, head);
  }

  static haveStaffByHead(head: number): boolean {
    return this.everybody.some((record) => record.head === head);
  }

  /** "101|102"; "#" is none. */
  static splitSkillString(ids: string | number): number[] {
    return idsOf(ids);
  }

  /** "101_3,205_1" */
  static transSkillToArray(pairs: string | null | undefined): StaffSkillEntry[] {
    return (pairs ?? '')
      .split(',')
      .map((pair) => pair.split('_').map(Number))
      .filter(([id]) => id > 0)
      .map(([skill_id, level]) => ({ skill_id, level: level || 0 }));
  }

  static getCondStatusSkill(
    { skill }: Pick<StaffModel, 'skill'>,
    skillIds: readonly (number | string)[],
  ): [owned: number, levels: number] {
    const owned = skill.filter(({ skill_id }) => skillIds.some((id) => Number(id) === skill_id));
    return [owned.length, owned.reduce((sum, { level }) => sum + level, 0)];
  }

  static setNeedSkills(skillIds: readonly (number | string)[], level: number): void {
    this.need_skills = skillIds.map((id) => ({ skill_id: Number(id), level }));
  }

  static clearNeedSkills(): void {
    this.need_skills = [];
  }

  // ── Shops ──────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Without `all`, keeper and clerks only. */
  static GetBuildStaffList(buildingId: number, all = true): StaffModel[] {
    if (lumo.SceneData.inBcMap) return lumo.ActivityBcData.GetBuildStaffList(buildingId, all);
    const staff = this.workingIn(buildingId, StaffPostKind.Shop);
    return all ? staff : staff.filter(({ position }) => isOnShopFloor(position));
  }

  /** The supervisors. */
  static getBuildShopCharge(buildingId: number): StaffModel[] {
    if (lumo.SceneData.inBcMap) return lumo.ActivityBcData.getShopManager(buildingId);
    return this.GetBuildStaffList(buildingId).filter(({ position }) => isSupervisor(position));
  }

  static getBuildShopKeeper(buildingId: number): StaffModel | undefined {
    return this.GetBuildStaffList(buildingId).find(({ position }) => position === StaffPost.KEEPER);
  }

  /** The same, remembered on the shop's record for as long as it is true. */
  static GetShopkeeperData(buildingId: number): StaffModel | undefined {
    const shop = lumo.ShopData.GetShopData(buildingId);
    const known = shop?.shopkeeper && this.staff_list[shop.shopkeeper.staff_id];
    const stillKeeps = known?.position === StaffPost.KEEPER && known.building_id === buildingId;
    const keeper = stillKeeps ? known : this.getBuildShopKeeper(buildingId);
    if (shop) shop.shopkeeper = keeper;
    return keeper;
  }

  static SetAllShopKeeperData(): void {
    const keepers = this.everybody.filter(({ position }) => position === StaffPost.KEEPER);
    const byShop = new Map(keepers.map((keeper) => [keeper.building_id, keeper]));
    for (const shop of Object.values(lumo.GameData.ShopList)) {
      Object.assign(shop, { shopkeeper: byShop.get(shop.building_id) });
    }
  }

  static IsShopKeeper(staffId: number): boolean {
    const record = this.m_pStaffList[staffId];
    if (record?.position !== StaffPost.KEEPER) return false;
    return Boolean(Config.StaffLevel[record.level] && lumo.GameData.ShopList[record.building_id]);
  }

  /** How many more clerks a shop takes. */
  static getShopRoom(buildingId: number): number {
    const limit = lumo.ConfigBuildingShop.GetShopStaffUpperLimit(buildingId);
    return Math.max(0, limit - this.GetBuildStaffList(buildingId, false).length);
  }

  static isShopStaffNotFull(buildingId: number): boolean {
    return this.getShopRoom(buildingId) > 0;
  }

  // ── Buildings, departments, teams ──────────────────────────────────────────────────────────────────────────────

  static getPublicStaffList(buildingId: number): StaffModel[] {
    if (lumo.SceneData.inBcMap) return lumo.ActivityBcData.getPublicStaffList(buildingId);
    return this.workingIn(buildingId, StaffPostKind.Director);
  }

  static GetPublicStaffInfo(buildingId: number, position: number): StaffModel | null {
    return this.getPublicStaffList(buildingId).find((record) => record.position === position) ?? null;
  }

  /** By slot, with holes. */
  static getDepartmentStaff(type: number): StaffModel[] {
    const members = this.ofKind(StaffPostKind.Department);
    return bySlot(members.filter(({ position }) => departmentOfPost(position) === type));
  }

  static GetDepartmentStaff(type: number): StaffModel[] {
    return this.getDepartmentStaff(type);
  }

  /** Copies by slot, with holes; so are the next two. */
  static GetAthleticsStaff(): StaffModel[] {
    return bySlot(this.GetAthleticsStaffList());
  }

  static getPirates(): StaffModel[] {
    return bySlot(copies(this.ofKind(StaffPostKind.Crew)));
  }

  static GetDubaiHotelStaff(): StaffModel[] {
    return bySlot(copies(this.ofKind(StaffPostKind.Hotel)));
  }

  /** Copies; so are the next two. */
  static GetAthleticsStaffList(): StaffModel[] {
    return copies(this.ofKind(StaffPostKind.Contest));
  }

  static GetIdleStaffList(): StaffModel[] {
    return copies(this.ofKind(StaffPostKind.Idle));
  }

  /** Those who may be called to a post: the idle, clerks and keepers. */
  static GetSatisfyDepartmentList(): StaffModel[] {
    return copies(this.everybody.filter(({ position }) => position === StaffPost.IDLE || isOnShopFloor(position)));
  }

  /** The roster's own, on any map. */
  static ofKind(kind: StaffPostKind): StaffModel[] {
    return this.everybody.filter(({ position }) => kindOfPost(position) === kind);
  }

  static workingIn(buildingId: number, kind: StaffPostKind): StaffModel[] {
    return this.everybody.filter(
      ({ building_id, position }) => building_id === buildingId && kindOfPost(position) === kind,
    );
  }

  // ── Numbers ────────────────────────────────────────────────────────────────────────────────────────────────────

  static GetIdleStaffNum(): number {
    return this.ofKind(StaffPostKind.Idle).length;
  }

  static GetIdentifiedStaffNum(): number {
    return this.everybody.filter(({ savvy }) => savvy > 0).length;
  }

  static GetStaffMaxCount(): number {
    const row = Config.CompanyLevel[lumo.RoleData.CompanyLevel];
    return row ? row.StaffNum + lumo.ConfigBuildingPublic.GetCompanyBuildingAddition() : 0;
  }

  /** The room that is left. */
  static GetLoseStaffMaxCount(): number {
    return this.GetStaffMaxCount() - this.staff_list_count;
  }

  static getTotalSalary(): number {
    return this.everybody.reduce((sum, { salary }) => sum + salary, 0);
  }

  /** After the boss's own skill with wages; not rounded. */
  static getRealSalary(salary: number): number {
    const level = lumo.RoleSkillManager.GetSkillLevel(SALARY_SKILL);
    const saved = lumo.ConfigRoleSkillLevel.getSkillInfo(SALARY_SKILL, level)?.AdditionValue ?? 0;
    return (salary * (1000 - saved)) / 1000;
  }

  /** How heavily wages weigh on the income: 0 lightly, 1 noticeably, 2 too much. */
  static getCurrentSalaryState(): 0 | 1 | 2 {
    const bill = Math.floor(this.getRealSalary(this.getTotalSalary()));
    if (!bill) return 0;
    const share = (bill * 1000) / Math.max(0, lumo.ShopData.ExpIncome);
    if (share <= StaffUtil.setting('Staff_Salary_A_Warning_Line')) return 0;
    return share <= StaffUtil.setting('Staff_Salary_B_Warning_Line') ? 1 : 2;
  }

  /** The level that each of his three values would be enough for. */
  static GetCheckCond(
    staff: Pick<StaffModel, 'loyalty' | 'exp' | 'ability'>,
  ): [loyalty: number, exp: number, ability: number] {
    const rows = Object.values(Config.StaffLevel);
    const reached = (value: number, need: 'NeedLoyalty' | 'NeedExperience' | 'NeedAbility'): number =>
      rows.findLast((row) => value >= row[need])?.Level ?? 0;
    return [
      reached(staff.loyalty, 'NeedLoyalty'),
      reached(staff.exp, 'NeedExperience'),
      reached(staff.ability, 'NeedAbility'),
    ];
  }

  /** With his cards and the company's bonuses; in a `contest` with the clan's too. */
  static GetStaffScore(staffId: number, stars?: number | null, contest = false): number {
    const record = this.m_pStaffList[staffId];
    if (!record) return 0;
    const cards = record.card_list.reduce((sum, id) => sum + (Config.Equipment[id]?.StaffScoreAddition ?? 0), 0);
    return withBonus(plainScore(record, stars ?? record.stars), cards + companyBonus() + (contest ? clanBonus() : 0));
  }

  // ── The collection ─────────────────────────────────────────────────────────────────────────────────────────────

  static addCollectData(head: number): void {
    const row = head < firstEventHead ? Config.Staff[head] : undefined;
    if (!row) return;
    const heads = (this.collect_list[row.Star] ??= []);
    if (!heads.includes(row.IconId)) heads.push(row.IconId);
  }

  static addCollectList(records: readonly { head: number }[]): void {
    for (const { head } of records) this.addCollectData(head);
  }

  // ── Requests ───────────────────────────────────────────────────────────────────────────────────────────────────

  static ReqStaffSetPosition(record: StaffModel, position: number) {
    return StaffSeating.seatInDepartment(record.staff_id, position);
  }

  static StaffSetPositionReq(record: StaffModel, shop: Workplace, position: number) {
    return StaffSeating.seatInShop(record.staff_id, shop, position);
  }

  static staffUpgrade({ money_type, staff_list }: { money_type: number; staff_list: readonly StaffModel[] }) {
    const staffIds = staff_list.map(({ staff_id }) => staff_id);
    return StaffModule.raiseLevels(money_type, staffIds);
  }
}

/** Some of the staff, as other features name them. */
export type StaffChoice =
  | readonly ({ staff_id: number } | null | undefined)[]
  | Readonly<Record<string, { staff_id: number }>>;

const copies = (records: StaffModel[]): StaffModel[] => records.map((record) => StaffModel.loadData(record));

function bySlot(records: StaffModel[]): StaffModel[] {
  const slots: StaffModel[] = [];
  for (const record of records) slots[slotOfPost(record.position)] = record;
  return slots;
}

const plainScore = ({ level, skill }: StaffModel, stars: number): number =>
  plainScoreOf(level, skill, Config.StaffStar[stars]?.ScoreRate);

/** Per mille: the company's level, the personnel department, the secretary. */
function companyBonus(): number {
  const { RoleData, DepartmentData } = lumo;
  const level = (Config.CompanyLevel[RoleData.CompanyLevel]?.StaffScoreAddition ?? 1000) - 1000;
  const department = DepartmentData.getCurrentLevel(DepartmentData.DT_PERSONNEL);
  const secretary = RoleData.skill_id.includes(SecretarySkill.StaffGrade)
    ? Object.values(Config.SecretarySkill).find(({ Type }) => Type === SecretarySkill.StaffGrade)
    : undefined;
  return level + (department?.StaffScoreAdd ?? 0) + (secretary?.Value ?? 0);
}

function clanBonus(): number {
  const level = lumo.ClanInfo.getSkillLevel(ClanSkillType.TalkFight);
  return level > 0 ? (lumo.ConfigClanSkill.GetConfigByKey(ClanSkillType.TalkFight, level)?.PkTeamAdd ?? 0) : 0;
}
