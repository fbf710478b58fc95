// What tasks and achievements count. A key is read off the company where that can be done; any other counts how often
// a thing of its name has happened.
import { SalesAdditionType } from '../../src/shop/model/enums.ts';
import { company } from '../company.ts';
import { departmentOf } from '../company/departments.ts';
import { happened, MoneyEvent, type Player, tally, when } from '../kit/index.ts';
import { standing } from '../role/standing.ts';
import { figuresOf } from '../shop/figures.ts';
import { staffOf, StaffPost, StaffPostKind, teamOf } from '../staff/roster.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    /** `count` is the cash. */
    shopIncome: { count: number };
    takingsCollected: object;
    shopRestocked: object;
    sharesBought: object;
  }
}

/** `type` narrows what is counted: a map, a least level, a department. 0 leaves it open. */
type Measure = (player: Player, type: number) => number;

const howMany = <T>(things: readonly T[], fits: (thing: T) => boolean): number => things.filter(fits).length;
const onMap = (things: readonly { map_type: number }[], map: number): number =>
  howMany(things, ({ map_type }) => !map || map_type === map);

export const measures: Record<string, Measure | undefined> = {
  companyLevel: ({ role }) => role.company_level,
  vipLevel: ({ role }) => role.vip_level,
  departmentLevel: (player, type) => departmentOf(player, type).level,
  roleHonor: (player) => standing(player).honor,
  roleSkillLevelNum: (player, least) => howMany(standing(player).skills, ({ level }) => level >= least),

  land: (player, map) => onMap(company(player).lands, map),
  shopNum: (player, map) => onMap(company(player).shops, map),
  shopLevelNum: (player, least) => howMany(company(player).shops, ({ level }) => level >= least),
  shopTrafficNum: (player, least) => howMany(company(player).shops, (shop) => shop.total_population >= least),
  shopEnvirsAddition: (player, least) =>
    howMany(company(player).shops, (shop) =>
      figuresOf(player, shop).additions.some(
        ({ addition_id, addtion_value }) => addition_id === SalesAdditionType.SAT_SHOP_ENVIR && addtion_value >= least,
      ),
    ),
  publicBuilding: (player, type) => howMany(company(player).publics, (one) => !type || one.building_type === type),
  publicDirectorNum: (player) => company(player).publics.reduce((sum, { director_num }) => sum + director_num, 0),

  staffIdentity: (player) => staffOf(player).length,
  staffLevel: (player, least) => howMany(staffOf(player), ({ level }) => level >= least),
  staffStar: (player, least) => howMany(staffOf(player), ({ stars }) => stars >= least),
  shopManagerLevel: (player, least) =>
    howMany(staffOf(player), ({ position, level }) => position === StaffPost.KEEPER && level >= least),
  negotiation: (player) => teamOf(player, StaffPostKind.Contest).length,
};

/** Says how a key is read off a company, for what can also fall or be given: cars, a clan's level. */
export function counts(key: string, measure: Measure): void {
  if (measures[key]) throw new Error(`There are two measures of ${key}`);
  measures[key] = measure;
}

export const measure = (player: Player, key: string, type = 0): number =>
  measures[key]?.(player, type) ?? tally(player, key).ever;

// Whichever request does these, the books tell of it.
when('money', (player, { reason, change }) => {
  if (reason === MoneyEvent.ShopPurchase) happened(player, 'shopRestocked', {});
  if (reason === MoneyEvent.BuyStock) happened(player, 'sharesBought', {});
  if (reason !== MoneyEvent.ShopIncomeCollect) return;
  happened(player, 'takingsCollected', {});
  happened(player, 'shopIncome', { count: change });
});
