/*
 * Holds, for each id of the income guide, the test that tells whether the suggestion applies and
 * the places its button and link lead to. IncomeGuideFunc checks the company level first and then
 * passes the row's Value to applies, whose meaning differs from entry to entry: a number of shops,
 * a skill level, a share in per mille. The tests read the present state of lumo at each call and
 * keep nothing. The moves mostly send a command that opens a view, some with a filter or a tab.
 */
import { departmentTypes } from '../../core/shared/departments.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { RoleSkillType } from '../role/RoleSkillType.ts';

/** One way to raise the income. */
interface Suggestion {
  /** Given the threshold of its row. */
  applies(threshold: number): boolean;
  /** Where its button leads, and the link in its title. */
  go?(): void;
  /**
   * Either move may be absent, as for 510, which has neither; the callers then do nothing.
   */
  link?(): void;
}

type Shop = (typeof lumo.ShopData.shops)[number];

/**
 * A shop counts for suggestion 201 as long as its popularity level is below this.
 */
const FAMOUS = 10;
const [COLD, HOT] = [-1, 1];
/** Options of the staff's filters. */
const [IN_TOWN, MANAGERS, CLERKS] = [1, 2, 4];
const MANAGERS_TAB = 2;

/**
 * For advice that is bound to nothing but the company level of its row. Such entries fill the list
 * when few others hold.
 */
const always = (): boolean => true;

/** Without any shop it never holds, not even for a count of 0. */
function atLeast(count: number, matches: (shop: Shop) => boolean): boolean {
  const { shops } = lumo.ShopData;
  return shops.length > 0 && shops.filter(matches).length >= count;
}

const areHot = (count: number): boolean => atLeast(count, (shop) => lumo.ShopData.getHotState(shop) === HOT);

/**
 * A threshold of 0 is treated as 1, so a skill still at level 0 is suggested even then.
 */
const isSkillBelow = (skill: RoleSkillType, level: number): boolean =>
  lumo.RoleSkillManager.GetSkillLevel(skill) < Math.max(1, level);

/** What the record does not tell is not suggested. */
const addition = (figure: 'wealth_index' | 'staff_collect' | 'landmark'): number =>
  lumo.IncomeGuideData.addtion_data?.[figure] ?? Infinity;

/**
 * All three kinds of experience must suffice. After the last title there is no next row, and the
 * answer is false.
 */
function isTitleInReach(): boolean {
  const { Honor, LeaderExp, CharmExp, PrestigeExp } = lumo.RoleData;
  const next = Config.RoleHonor[Honor + 1];
  return (
    !!next && LeaderExp >= next.LeadershipLimit && CharmExp >= next.CharmLimit && PrestigeExp >= next.PrestigeLimit
  );
}

/**
 * Medals past their end_time add nothing, and one without a row counts as 0. Two running medals of
 * 20 and 30 give 50, so suggestion 503 holds for a threshold of 60 but not for 50.
 */
function medalAddition(): number {
  const held = lumo.RoleData.RoleMedals.filter(({ end_time }) => end_time > lumo.Utils.getServerTime());
  return held.reduce((sum, { medal_id }) => sum + (Config.RoleMedal[medal_id]?.AdditionValue ?? 0), 0);
}

const departmentLevels = (): number =>
  departmentTypes.reduce((sum, type) => sum + lumo.DepartmentData.getDepartmentItem(type).level, 0);

/**
 * Returns the handler instead of sending at once, because the table below makes this call while
 * the module loads. The command is sent, and lumo read, only when the handler runs. The same goes
 * for showSkill.
 */
const showShopsBy = (key: string) => () => notify(lumo.BuildingCommand.IncomeGuideLack, { key, index: 1 });
const showSkill = (skillId: RoleSkillType) => () => notify(lumo.RoleCommand.ROLE_SKILL, { skillId });
const lowestFirst = (position: number) => ({ filter: { position }, order: { level: 1 } });

/**
 * The shop has to be chosen before the view opens, since the command does not name it. Sorting a
 * copy leaves the order of the shared list alone, and among equals the earlier shop wins. Without
 * shops the view is opened all the same.
 */
function showLeastKnownShop(): void {
  const [shop] = lumo.ShopData.shops.toSorted((a, b) => a.popularity - b.popularity);
  if (shop) lumo.ShopData.SetShopBuildingId(shop.building_id);
  showPublicity();
}

/** Where a shop has nobody at all, somebody has to go there first. */
function showUnmanagedShops(): void {
  // One unmanaged shop with staff is enough for the managers' tab, even if another stands empty.
  // If every unmanaged shop is empty, the view opens without a chosen tab.
  const { ShopData, StaffCommand, StaffData } = lumo;
  const mayPromote = ShopData.shops.some(
    ({ building_id }) => ShopData.IsLackShopChief(building_id) && StaffData.GetBuildStaffList(building_id).length > 0,
  );
  notify(StaffCommand.STAFF_ADJUST_IN, mayPromote ? { index: MANAGERS_TAB } : undefined);
}

const showPublicity = (): void => notify(lumo.ShopCommand.SHOP_PUBLICIZE_VIEW, 0);
const showSupplies = (): void => notify(lumo.ShopCommand.SHOP_PUBLICIZE_VIEW, 1);

/** By the ids of the table `GuideIncome`. */
export const suggestions: Record<number, Suggestion | undefined> = {
  101: {
    applies: (level) => isSkillBelow(RoleSkillType.PriceStrategy, level),
    go: showSkill(RoleSkillType.PriceStrategy),
  },
  201: {
    applies: (count) => atLeast(count, (shop) => lumo.ShopData.CalculatePopularityLevel(shop.popularity) < FAMOUS),
    go: showLeastKnownShop,
    link: showPublicity,
  },
  202: {
    applies: (count) => atLeast(count, (shop) => lumo.ShopData.getHotState(shop) === COLD),
    link: showShopsBy('population'),
  },
  203: {
    // The threshold is a share of the visitors that the level allows: 500 means 0.5, so 400 visits
    // of 1000 are too few and the suggestion holds. Without a row for the level the limit is NaN,
    // the comparison fails and nothing is suggested.
    applies(perMille) {
      const limit = Number(Config.CompanyLevel[lumo.RoleData.CompanyLevel]?.VisitCustomerLimit);
      return perMille / 1000 > lumo.RoleModule.visit_traffic / limit;
    },
    link: showShopsBy('population'),
  },
  204: { applies: areHot, go: showShopsBy('level'), link: showShopsBy('level') },
  205: {
    // The row's one value serves twice: a threshold of 3 asks for at least 3 hot shops and for a
    // skill still below level 3.
    applies: (threshold) => areHot(threshold) && isSkillBelow(RoleSkillType.BussinessManager, threshold),
    go: showSkill(RoleSkillType.BussinessManager),
    link: showShopsBy('level'),
  },
  206: { applies: (count) => atLeast(count, ({ inventory }) => !inventory), go: showSupplies, link: showSupplies },
  301: {
    // While addtion_data is null the figure is Infinity, which no finite threshold reaches, so
    // this stays hidden; 508 and 512 do so in the same way.
    applies: (index) => addition('wealth_index') <= index,
    go: () => notify(lumo.StaffCommand.STAFF_TRAIN_UP, { filter: { area: IN_TOWN } }),
  },
  401: {
    // The added 1 makes the threshold exclusive: with a value of 2, three shops must match. Here
    // true from checkEnoughStaff marks a shop that still has free places, as the play test counts
    // it too.
    applies: (count) => atLeast(count + 1, ({ building_id }) => lumo.ShopData.checkEnoughStaff(building_id)),
    go: () => notify(lumo.StaffCommand.STAFF_ADJUST_IN),
    link() {
      // The row may still be on view after the shops have been staffed, so the link checks again
      // and then does nothing. The check goes through lumo; importing IncomeGuideFunc here would
      // make the two modules import each other.
      if (lumo.IncomeGuideFunc.applies(401)) showShopsBy('pop')();
    },
  },
  501: {
    applies: (honour) => lumo.RoleData.Honor < honour && isTitleInReach(),
    go: () => notify(lumo.RoleCommand.ROLE_INFO),
  },
  502: {
    // A threshold in per mille against an addition in percent: 250 is compared as 25.
    applies: (perMille) => perMille / 10 > lumo.RoleData.GetCarAddition(),
    go: () => notify(lumo.CarCommand.CAR_OPEN),
    link: () => notify(lumo.RoleCommand.ROLE_CARINFO),
  },
  503: { applies: (perMille) => perMille > medalAddition(), go: () => notify(lumo.RoleCommand.ROLE_MEDAl) },
  504: {
    // A VIP level without a row yields NaN, which is never below the threshold, so nothing is
    // suggested.
    applies: (perMille) => Number(Config.Vip[lumo.RoleData.VipLevel]?.ShopSalesAddition) < perMille,
    go: () => notify(lumo.RoleCommand.ROLE_VIP),
  },
  505: {
    applies(perMille) {
      const card = lumo.RoleData.preciousCard;
      return !card || Number(Config.PreciousCard[card]?.AdditionValue) > perMille;
    },
    go: () => notify(lumo.RoleCommand.ROLE_PRIVILEGE),
  },
  506: { applies: () => false, go: () => notify(lumo.SocialFriendsCommand.MAIN) },
  507: {
    // The threshold is in tenths of a level: 155 stands for 15.5, so levels that add up to 15
    // bring the suggestion and 16 do not.
    applies: (tenths) => tenths / 10 > departmentLevels(),
    go: () => notify(lumo.CompanyCommand.COMPANY, { index: 1, select: 0 }),
  },
  508: { applies: (bonus) => addition('staff_collect') < bonus, go: () => notify(lumo.StaffCommand.STAFF_COLLECT) },
  509: { applies: () => !lumo.ClanInfo.ClanId, go: () => notify(lumo.ClanCommand.ClanListPanel) },
  510: { applies: (perMille) => perMille / 10 > lumo.ShopData.ClanLevelAddition() },
  511: {
    applies: (perMille) => perMille / 10 > lumo.ShopData.clanHeadAddition(),
    go: () => notify(lumo.ClanCommand.HeadUpgradeView),
  },
  512: { applies: (bonus) => addition('landmark') < bonus, go: () => notify(lumo.ClanCommand.ClanLandmarkView) },
  513: { applies: always, go: () => notify(lumo.BuildingCommand.BUILDING_VIEW) },
  514: {
    // Unlike in 401 the threshold itself is enough: with a value of 1, a single unmanaged shop
    // brings this up.
    applies: (count) => atLeast(count, ({ building_id }) => lumo.ShopData.IsLackShopChief(building_id)),
    go: showUnmanagedShops,
  },
  515: { applies: always, go: () => notify(lumo.StaffCommand.STAFF_TRAIN_UP, lowestFirst(MANAGERS)) },
  516: { applies: always, go: () => notify(lumo.StaffCommand.STAFF_TRAIN_UP_STAR, lowestFirst(MANAGERS)) },
  517: { applies: always, go: () => notify(lumo.StaffCommand.STAFF_TRAIN_UP, lowestFirst(CLERKS)) },
};
