/*
 * Holds the state of the business competition and answers questions about it. `ActivityBcModule`
 * fills the static fields from the server's answers, and the methods work out staff posts, limits,
 * population and map colours from them on demand. Staff are tied to buildings only through
 * `building_id` and `building_type` on their models, so hiring and freeing means rewriting these
 * fields in place. Several getters also write `position` on the models they return, so whatever
 * compares posts depends on such a getter having run before.
 */
import { atLogout } from '../../../core/atLogout.ts';
import { debug } from '../../../core/debug.ts';
import type { PublicBuildingRecord } from '../../../core/initialRequests.ts';
import { AppConfig } from '../../../core/platform/AppConfig.ts';
import { Config } from '../../../core/tables/Config.ts';
import { type Dictionary, dictionary } from '../../../core/tables/KeyedTable.ts';
import { lumo } from '../../../lumo.ts';
import type { CompetitionFile, CompetitionRank, GResRoleLandList } from '../../../net/messages.ts';
import type { ShopRecord } from '../../../shop/model/records.ts';
import type { StaffModel } from '../../../staff/model/StaffModel.ts';
import { entrantSkills, entrantTraits, workplaceKind } from './entrants.ts';

/** What is known of one of the player's files. */
interface CompetitionFileInfo {
  game?: CompetitionFile;
}

/** `is_config`: the file began with it, and it cannot be removed. */
export type CompetitionPublic = PublicBuildingRecord & { is_config?: boolean };

/**
 * A post is a base plus a number within its kind: the manager in slot 2 has 200002, the first
 * director 300001. Keeper and clerk are fixed values in the shop's range.
 */
const POST = { idle: 0, shop: 200000, keeper: 200001, clerk: 200999, director: 300000 };
const FIRST_MANAGER = 2;
/**
 * Codes on the small map. The `fixed` ones are put in by `getMiniMapColor` for buildings the file
 * began with.
 */
const CELL = { shop: 7, fixedShop: 9, fixedOther: 10 };

/**
 * Every entrant has the same skills, so the string is built once, as id_level pairs joined by
 * commas: "3_1,5_2" for skill 3 at level 1 and skill 5 at level 2.
 */
const SKILLS = entrantSkills.map(({ skill_id, level }) => `${skill_id}_${level}`).join();

/** The business competition: on its map, land, shops and staff ask here in place of their own models. */
export class ActivityBcData {
  static start_time = 0;
  static end_time = 0;
  /** Of the player's best file; so is `maxPoint`. */
  static income: number | null = null;
  static maxPoint: number | null = null;
  /** The file whose contents are loaded. */
  static curVisitFile: number | null = null;
  /** The file for which the map was last built. */
  static lastVisitFile: number | null = null;
  static FileData: Record<number, CompetitionFileInfo> = {};
  static localRankList: CompetitionRank[] = [];
  static worldRankList: CompetitionRank[] = [];
  static staffList: Dictionary<StaffModel> = dictionary();
  /**
   * Null from `clearOldMapData` until the next shop list arrives, so readers must allow for it.
   */
  static shopList: Dictionary<ShopRecord> | null = dictionary();
  static publicBuildList: Dictionary<CompetitionPublic> = dictionary();
  static roleLandList: GResRoleLandList['list'] = [];
  /** Cell codes by "row_column". */
  static miniMapData: Record<string, number | undefined> = {};
  /** The blocks of the whole map. */
  static LandCount = 0;
  static wealth: number | null = null;

  /**
   * Both ends count as open. An `end_time` of 0 means that no dates have come yet. The company
   * must also have reached the level in the settings.
   */
  static BcIsOpen(): boolean {
    const now = lumo.Utils.getServerTime();
    const isOn = this.end_time > 0 && this.start_time <= now && now <= this.end_time;
    return isOn && lumo.RoleData.CompanyLevel >= competitionSetting('Open_Level');
  }

  /**
   * Read from the settings on first use and then kept; a wealth of 0 is kept too, as only null
   * leads to a new reading.
   */
  static get wealth_index(): number {
    return (this.wealth ??= competitionSetting('District_Wealth'));
  }

  /** The activity's dates stay: only a push sets them. */
  static readonly clear = atLogout(() => {
    this.income = this.maxPoint = this.curVisitFile = this.lastVisitFile = null;
    this.FileData = {};
    this.localRankList = [];
    this.worldRankList = [];
    this.clearOldMapData();
  });

  /**
   * Also runs when another file is loaded, since staff and buildings of two files share the same
   * ids and would mix. Income, ranks and `FileData` are not bound to one map and stay.
   */
  static clearOldMapData(): void {
    this.staffList = dictionary();
    this.roleLandList = [];
    this.publicBuildList = dictionary();
    this.shopList = null;
    this.miniMapData = {};
  }

  // ── Staff ──────────────────────────────────────────────────────────────────────────────────────────────────────

  static getStaffModel(staffId: number, buildingId: number, buildingType: number, isManager: boolean): StaffModel {
    // Face and name are derived from the id, so the same entrant looks the same after each reload.
    // With 5 heads, staff 7 gets the head at 7 % 5 = 2; staff 137 gets family name 37.
    const heads = Object.keys(Config.Staff).map(Number);
    const record = lumo.StaffModel.loadData({
      ...entrantTraits,
      staff_id: staffId,
      head: heads[staffId % heads.length],
      family_name: staffId % 100,
      building_id: buildingId,
      building_type: buildingType,
      is_manager: isManager,
      skill: lumo.StaffData.transSkillToArray(SKILLS),
    });
    record.loyalty_ratio = 1;
    return record;
  }

  /**
   * Idle people are those in building 0.
   */
  static getIdleStaff(): StaffModel[] {
    return this.staffOf(0);
  }

  /**
   * Stricter than `getIdleStaff`: the post must be idle as well.
   */
  static GetIdleStaffList(): StaffModel[] {
    return this.getIdleStaff().filter(({ position }) => position === POST.idle);
  }

  /**
   * The first in order of id who is not a manager, or null for a building without such staff. It
   * hands out no posts.
   */
  static getShopLeader(buildingId: number, buildingType: number): StaffModel | null {
    return this.staffOf(buildingId, buildingType).find(({ is_manager }) => !is_manager) ?? null;
  }

  /** The server names no posts here, so this hands them out: the first of a shop's staff keeps it. */
  static GetBuildStaffList(buildingId: number, withManagers = false): StaffModel[] {
    const staff = this.staffOf(buildingId).filter(({ is_manager }) => withManagers || !is_manager);
    // Must come before the keeper is named, or the keeper's post would be overwritten. Staff 3 and
    // 4 of a shop thus end up with 200001 and 200999.
    if (!withManagers) for (const clerk of staff) clerk.position = POST.clerk;
    const [first] = staff;
    if (first?.building_id && !first.is_manager && first.building_type === workplaceKind.shop)
      first.position = POST.keeper;
    return staff;
  }

  /** By slot, from 2 on. */
  static getShopManager(buildingId: number): StaffModel[] {
    // Indexes 0 and 1 stay empty. Managers 1 and 2 land in slots 2 and 3 with posts 200002 and
    // 200003.
    const bySlot: StaffModel[] = [];
    const managers = this.staffOf(buildingId, workplaceKind.shop).filter(({ is_manager }) => is_manager);
    for (const [index, manager] of managers.entries()) {
      manager.position = POST.shop + FIRST_MANAGER + index;
      bySlot[FIRST_MANAGER + index] = manager;
    }
    return bySlot;
  }

  static getPublicStaffList(buildingId: number): StaffModel[] {
    return this.staffOf(buildingId, workplaceKind.public);
  }

  /** The same, numbered as directors. */
  static getPublicStaffData(buildingId: number): StaffModel[] {
    // Numbering starts at 1 because `GetPublicAddPolulation` compares the post with 300000 plus
    // the `Director` number of the table.
    const directors = this.getPublicStaffList(buildingId);
    for (const [index, director] of directors.entries()) director.position = POST.director + index + 1;
    return directors;
  }

  /** A new building takes a manager from the idle for each level above the first. */
  static deployManager(buildingId: number, buildingType: number): void {
    // The building must already be in its list, otherwise nobody is deployed.
    const building =
      buildingType === workplaceKind.public ? this.GetBuildingData(buildingId) : this.GetShopData(buildingId);
    if (!building) return;
    // Level 3 takes two people, level 1 none. `Math.max` matters for level 0: `slice(0, -1)` would
    // take everybody but the last. If too few are idle, fewer are deployed. Their posts are
    // numbered later, in `getShopManager`.
    for (const staff of this.getIdleStaff().slice(0, Math.max(0, building.level - 1))) {
      Object.assign(staff, { building_id: Number(buildingId), building_type: buildingType, is_manager: true });
    }
  }

  /**
   * Frees everyone in the building, clerks as well as managers. The post is reset too, since
   * `GetIdleStaffList` looks at it.
   */
  static fleeManager(buildingId: number, buildingType: number): void {
    for (const staff of this.staffOf(buildingId, buildingType)) {
      Object.assign(staff, { building_id: 0, building_type: 0, position: POST.idle, is_manager: false });
    }
  }

  /** By their ids. */
  private static staffOf(buildingId: number, kind?: number): StaffModel[] {
    // Integer keys of an object come out in ascending order, whatever the order of insertion, and
    // all numbering of posts rests on that. The array is new, but the models in it are the stored
    // ones. Without `kind`, buildings of different kinds with the same id are not told apart.
    return Object.values(this.staffList).filter(
      (staff) => staff.building_id === Number(buildingId) && (kind === undefined || staff.building_type === kind),
    );
  }

  // ── Buildings ──────────────────────────────────────────────────────────────────────────────────────────────────

  static GetShopData(buildingId: number): ShopRecord | undefined {
    return this.shopList?.[buildingId];
  }

  static GetBuildingData(buildingId: number): CompetitionPublic | undefined {
    return this.publicBuildList[buildingId];
  }

  /**
   * Undefined for an unknown shop or a size without a row. An unknown type is only logged, and the
   * size is looked up all the same.
   */
  static GetShopStaffUpperLimit(buildingId: number): number | undefined {
    const shop = this.GetShopData(buildingId);
    if (!shop) return undefined;
    if (!Config.BuildingShop[shop.building_type]) {
      debug(`ConfigBuildingShop Error. BuildingType Dont Exist!\t${shop.building_type}`);
    }
    return lumo.ConfigBuildingSize.GetConfigByKey(shop.building_type, shop.scale_size)?.MaxStaff;
  }

  /** The people whom a public building brings to all the blocks within its reach. */
  static GetPublicAddPolulation(publicType: number, buildingId: number): number {
    // Example: a reach of 3, 10 people per block and one director whose post adds 5 give 3 ** 2 *
    // (10 + 5) = 135. A director whose position matches no post adds nothing, so
    // `getPublicStaffData` must have numbered them first.
    const row = Config.BuildingPublic[publicType];
    if (!row) return 0;
    const posts = lumo.ConfigBuildingPublic.GetDirectorListWithType(publicType);
    const perBlock = this.getPublicStaffList(buildingId)
      .flatMap(({ position }) => posts.filter(({ Director }) => POST.director + Number(Director) === position))
      .reduce((sum, post) => sum + Number(post.DirectorAddPopulationPerLand), row.PopulationPerLand);
    return row.RadiationSize ** 2 * perBlock;
  }

  /** The room for staff that one of the company's own houses adds. */
  static GetCompanyBuildingAdditionByBuildingId(buildingId: number): number {
    const { ConfigBuildingPublic, ConfigBuildingShop } = lumo;
    const building = this.GetBuildingData(buildingId);
    if (!building) return 0;
    const { building_type: type, director_num: directors } = building;
    // Other public buildings add no room for staff.
    if (!ConfigBuildingShop.IsCompanyBuilding(type) && !ConfigBuildingShop.IsCompanyHeadquarters(type)) return 0;
    // The sum starts with the building's own room. With 20 of its own and one director whose post
    // adds 5, the result is 25.
    return ConfigBuildingPublic.GetDirectorListWithType(type)
      .filter(({ Director }) => directors <= 2 && Number(Director) <= directors)
      .reduce((sum, post) => sum + Number(post.DirectorAddStaffNum), Config.BuildingPublic[type]?.AddStaffNum ?? 0);
  }

  /** The cell of a shop or public building gets another code where the file began with that building. */
  static getMiniMapColor(row: number, column: number, code: number): number {
    // Any code other than that of a shop is looked up among the public buildings.
    const buildings = code === CELL.shop ? this.shopList : this.publicBuildList;
    for (const { x, y, building_type, scale_size, is_config } of Object.values<ShopRecord | CompetitionPublic>(
      buildings ?? {},
    )) {
      const width = lumo.ConfigBuildingSize.GetConfigByKey(building_type, scale_size)?.SizeWidth ?? 0;
      // A building wider than one block covers two by two cells: placed at x 4, y 2 it takes
      // columns 4 and 5 of rows 2 and 3.
      const beyond = width > AppConfig.MAP_BLOCK_SIZE ? 1 : 0;
      if (column < x || column > x + beyond || row < y || row > y + beyond) continue;
      if (!is_config) return code;
      // Code 9 is for shops of a single block. Larger shops and all public buildings the file
      // began with share 10.
      return code === CELL.shop && !beyond ? CELL.fixedShop : CELL.fixedOther;
    }
    return code;
  }
}

/**
 * A missing row or an empty value counts as 0.
 */
export const competitionSetting = (key: string): number => Number(Config.CompetitionSystem[key]?.Value ?? 0);
