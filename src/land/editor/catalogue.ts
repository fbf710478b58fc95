import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { rich } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import { neededBy, trafficOf } from './greenery.ts';
import { isListedPrivilege, LAST_ORDINARY_PUBLIC } from './prices.ts';

/** One building on offer. */
export interface Offer {
  /** The kind that it is placed as. */
  kind: BuildingType;
  type: number;
  /** Of no use here. */
  isGray: boolean;
  /** Listed while a shop is being enlarged. */
  isExpand: boolean;
  /** The block's shop gains by it. */
  isNeeded: boolean;
}

export interface EditorTab {
  kind: BuildingType;
  title: number;
  /** What to do on it, while nothing is chosen. */
  hint: number;
  money: number;
}

const { MTC_CASH, MTC_SILVER } = MoneyTypeConfig;

const BUILD_TABS: readonly EditorTab[] = [
  { kind: BuildingType.Shop, title: 204, hint: 599802, money: MTC_CASH },
  { kind: BuildingType.Public, title: 599851, hint: 599852, money: MTC_CASH },
  { kind: BuildingType.Official, title: 741621, hint: 741662, money: MTC_SILVER },
  { kind: BuildingType.Activity, title: 599953, hint: 599954, money: MTC_CASH },
  { kind: BuildingType.CompanyBuilding, title: 599955, hint: 599956, money: MTC_CASH },
];
const COMPETITION_TABS: readonly EditorTab[] = [{ ...BUILD_TABS[0], title: 599801 }, BUILD_TABS[1]];
const ENVIRONMENT_TABS: readonly EditorTab[] = [
  { kind: BuildingType.Environment, title: 599919, hint: 599902, money: MTC_SILVER },
  { kind: BuildingType.HightClassEnvironment, title: 599920, hint: 599902, money: MTC_SILVER },
];

const LOCK_TEXT = { public: 599897, shop: 599847, environment: 599918 } as const;

export function tabsFor(isDecorating: boolean): readonly EditorTab[] {
  const { inBcMap } = lumo.SceneData;
  if (isDecorating) return inBcMap ? ENVIRONMENT_TABS.slice(0, 1) : ENVIRONMENT_TABS;
  return inBcMap ? COMPETITION_TABS : BUILD_TABS;
}

const typesIn = (table: object): number[] =>
  Object.keys(table)
    .map(Number)
    .sort((a, b) => a - b);

const publicTypes = (first: number, last: number): number[] =>
  typesIn(Config.BuildingPublic).filter((type) => type >= first && type <= last);

const offer =
  (kind: BuildingType) =>
  (type: number): Offer => ({ kind, type, isGray: false, isExpand: false, isNeeded: false });

const grayLast = (offers: Offer[]): Offer[] => offers.sort((a, b) => Number(a.isGray) - Number(b.isGray));

/** What a tab lists, in reading order. `shopType` is the shop on the block, 0 for none. */
export function offersOf(tab: BuildingType, shopType: number): Offer[] {
  const asPublic = offer(BuildingType.Public);
  switch (tab) {
    case BuildingType.Shop:
      return shops().map(offer(tab));
    case BuildingType.Public:
      return publicTypes(0, 2049).map(asPublic);
    case BuildingType.Activity:
      return [...publicTypes(2051, 2069), ...publicTypes(2080, LAST_ORDINARY_PUBLIC)].map(asPublic);
    case BuildingType.CompanyBuilding:
      return publicTypes(2071, 2079).map(offer(tab));
    case BuildingType.Official:
      return [
        ...residences().map(offer(tab)),
        ...typesIn(Config.BuildingPublic).filter(isListedPrivilege).map(asPublic),
      ];
    default:
      return environments(tab === BuildingType.HightClassEnvironment, shopType);
  }
}

/** Each page is to hold the industry that its tab names. */
function shops(): number[] {
  const industryOf = (type: number): number => Number(Config.BuildingShop[type]?.IndustryId);
  return typesIn(Config.BuildingShop).sort((a, b) => industryOf(a) - industryOf(b));
}

function residences(): number[] {
  const postOf = (type: number): number => Number(Config.OfficialPrivilegeBuilding[type]?.NeedOfficial);
  return typesIn(Config.OfficialPrivilegeBuilding).sort((a, b) => postOf(a) - postOf(b));
}

function environments(isHighClass: boolean, shopType: number): Offer[] {
  const types = typesIn(Config.BuildingEnvironment).filter((type) => trafficOf(type) > 0 === isHighClass);
  const offers = types.map(offer(BuildingType.Environment));
  if (isHighClass || !shopType) return offers;
  const needed = neededBy(shopType);
  return grayLast(
    offers.map((one) => ({ ...one, isNeeded: needed.includes(one.type), isGray: !needed.includes(one.type) })),
  );
}

/** All shops, of which only the one that is being enlarged can be chosen. */
export function expansionOffers(shopType: number): Offer[] {
  return grayLast(
    offersOf(BuildingType.Shop, 0).map((one) => ({ ...one, isExpand: true, isGray: one.type !== shopType })),
  );
}

/** The level that the player still lacks for it, and how he is told so; null when it is open. */
export function lockOf({ kind, type }: Offer): { needLevel: number; reason: string } | null {
  const { ConfigBuildingSize, DepartmentData } = lumo;
  const lock = (isLocked: boolean, needLevel: number, key: number) =>
    isLocked ? { needLevel, reason: rich(key, needLevel) } : null;
  const companyLevel = ConfigBuildingSize.GetConfigByShopId(type)[0]?.NeedCompanyLevel ?? 0;
  if (kind === BuildingType.Official) return null;
  if (kind === BuildingType.Shop)
    return lock(!ConfigBuildingSize.GetSizeCountByType(type), companyLevel, LOCK_TEXT.shop);
  if (kind === BuildingType.Environment) {
    return lock(lumo.RoleData.CompanyLevel < companyLevel, companyLevel, LOCK_TEXT.environment);
  }
  const needed = Config.BuildingPublic[type]?.BuildNeedResearchLevel ?? 0;
  const research = DepartmentData.getDepartmentItem(DepartmentData.DT_DEVELOPMENT)?.level ?? 0;
  return lock(research < needed, needed, LOCK_TEXT.public);
}

/** The size of a newly chosen type that takes the same ground as the choice before, if that size is open. */
export function sizeLike(before: { type: number; sizeId: number }, type: number): number {
  const { ConfigBuildingSize, RoleData } = lumo;
  const old = ConfigBuildingSize.GetConfigByKey(before.type, before.sizeId);
  const alike = ConfigBuildingSize.GetConfigByShopId(type).filter(
    ({ SizeWidth, SizeHeight, NeedCompanyLevel }) =>
      SizeWidth === old?.SizeWidth && SizeHeight === old.SizeHeight && NeedCompanyLevel <= RoleData.CompanyLevel,
  );
  return Math.max(1, ...alike.map(({ SizeId }) => SizeId));
}

export const competes = (type: number): boolean => Boolean(lumo.CompeteModel.CompeteType?.[type]);
