/*
 * Decides whether a step applies by running the predicates named in its `If` against the live
 * state in `lumo`. `TaskGuidanceUtil` asks during its search for the next step; no answer is kept,
 * so a later search may choose differently. Some predicates compare with a number taken from the
 * current guide's task, so `CurrTaskGuidanceId` must be set before they run.
 */
import { lumo } from '../../lumo.ts';
import type { GuideRow } from './table/rows.ts';

/**
 * Only names listed here can be called from a row: a new predicate left out counts as false. The
 * methods that take arguments must stay out, since the call passes none.
 */
const PREDICATES = [
  ...(['haveMyEmptyLand', 'haveShop', 'isNotShopLevel', 'isTheShopInLand', 'isShopStaff', 'haveShip'] as const),
  ...(['isInTown', 'isInDevelopment', 'isInClanArea', 'checkHaveOneStaff', 'unIdentifyStaff'] as const),
  ...(['checkStaffKeeperLoyalty4', 'checkStaffKeeperExp4', 'checkStaffKeeperAbility4'] as const),
  ...(['isLow3Level', 'isLow5Level', 'isLow8Level', 'isLow12Level'] as const),
];
/**
 * Positions in the array that `GetCheckCond` returns, so their order must match it.
 */
const [LOYALTY, EXPERIENCE, ABILITY] = [0, 1, 2];
const DEVELOPMENT_CITY = 2;

/** Whether a step of a guide applies to the company as it is now. */
export class GuideCondition {
  /** A name that is no predicate counts as false. */
  static checkCondition({ If }: Pick<GuideRow, 'If'>): boolean {
    if (!If) return true;
    // All items must hold. With a shop in the town, `haveShop,-isInTown` gives true, then false,
    // so the step is skipped.
    return If.split(',').every((item) => {
      const predicate = PREDICATES.find((name) => name === item.replace('-', ''));
      // A hyphen negates: the result must differ from its presence. An unknown name with a hyphen
      // therefore passes, and spaces round a name make it unknown.
      return (predicate ? this[predicate]() : false) !== item.includes('-');
    });
  }

  // ── Land and shops ─────────────────────────────────────────────────────────────────────────────────────────────

  static haveMyEmptyLand(): boolean {
    return lumo.TaskGuidanceUtil.getEmptyLand() !== undefined;
  }

  static haveShop(): boolean {
    // Looks through the loaded blocks only, so a shop elsewhere does not count.
    return lumo.TaskGuidanceUtil.CheckHasShop(conditionType());
  }

  static isNotShopLevel(): boolean {
    const shop = lumo.ShopData.ShopDataList[lumo.ShopData.building_id];
    // False without an entry for the building. For a wanted level of 5, level 4 gives true and
    // level 5 false.
    return shop !== undefined && shop.level < conditionType();
  }

  static isTheShopInLand(): boolean {
    const chosen = lumo.SceneOperModel.tileGid;
    const [col, row, building] = lumo.TaskGuidanceUtil.GetShopPosition(conditionType());
    // The position is -1, -1 when no shop is found, hence the test of the building first. Without
    // a chosen tile the column comparison fails before `row` is read.
    return building !== null && chosen?.col === col && chosen.row === row;
  }

  static isShopStaff(): boolean {
    const { building_id } = lumo.ShopData;
    return building_id !== 0 && lumo.StaffData.GetBuildStaffList(building_id).length > 0;
  }

  static haveShip(): boolean {
    return lumo.TradeData.GetMyBoatList().length > 0;
  }

  // ── The map on show ────────────────────────────────────────────────────────────────────────────────────────────

  static isInTown(): boolean {
    return lumo.SceneData.MapType === lumo.AppConfig.MAP_TOWN;
  }

  static isInDevelopment(): boolean {
    return lumo.SceneData.MapType === DEVELOPMENT_CITY;
  }

  static isInClanArea(): boolean {
    return lumo.SceneData.MapType === lumo.AppConfig.MAP_CITY_E;
  }

  // ── Staff ──────────────────────────────────────────────────────────────────────────────────────────────────────

  static checkHaveOneStaff(): boolean {
    return lumo.StaffData.GetIdleStaffList().some(({ level }) => level < 2);
  }

  static unIdentifyStaff(): boolean {
    return lumo.StaffData.GetIdentifiedStaffNum() > 0;
  }

  static checkStaffKeeperLoyalty4(): boolean {
    return this.checkStaffKeeper(LOYALTY, 4);
  }

  static checkStaffKeeperExp4(): boolean {
    return this.checkStaffKeeper(EXPERIENCE, 4);
  }

  static checkStaffKeeperAbility4(): boolean {
    return this.checkStaffKeeper(ABILITY, 4);
  }

  /** Whether some shopkeeper's attribute is not yet good enough for that level. */
  static checkStaffKeeper(attribute: number, limit: number): boolean {
    const { StaffData } = lumo;
    return StaffData.everybody.some(
      (staff) => StaffData.IsShopKeeper(staff.staff_id) && StaffData.GetCheckCond(staff)[attribute] < limit,
    );
  }

  /** The same for all three attributes: the training pages choose their tab by it. */
  static getStaffKeeperCond(
    loyaltyLimit: number,
    expLimit: number,
    abilityLimit: number,
  ): { loyalty: boolean; exp: boolean; ability: boolean } {
    // Without keepers all three answers are false. Different keepers may account for different
    // attributes.
    const keepers = lumo.StaffData.everybody.filter(({ position }) => position === lumo.StaffPost.KEEPER);
    const levels = keepers.map((staff) => lumo.StaffData.GetCheckCond(staff));
    const lags = (attribute: number, limit: number): boolean => levels.some((reached) => reached[attribute] < limit);
    return {
      loyalty: lags(LOYALTY, loyaltyLimit),
      exp: lags(EXPERIENCE, expLimit),
      ability: lags(ABILITY, abilityLimit),
    };
  }

  // ── The company's level. Only the first leaves out the level that it names. ────────────────────────────────────

  static isLow3Level(): boolean {
    return lumo.RoleData.CompanyLevel < 3;
  }

  static isLow5Level(): boolean {
    return lumo.RoleData.CompanyLevel <= 5;
  }

  static isLow8Level(): boolean {
    return lumo.RoleData.CompanyLevel <= 8;
  }

  static isLow12Level(): boolean {
    return lumo.RoleData.CompanyLevel <= 12;
  }
}

/**
 * The number's meaning depends on the predicate: a building type for `haveShop`, a level for
 * `isNotShopLevel`.
 */
const conditionType = (): number => lumo.ConfigTask.GetTaskConditionType(lumo.TaskData.CurrTaskGuidanceId);
