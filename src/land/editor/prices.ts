import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { lumo } from '../../lumo.ts';
import { shopCost } from './costs.ts';

export interface BuildPrice {
  money: number;
  amount: number;
}

const { MTC_CASH, MTC_SILVER, MTC_GOLD } = MoneyTypeConfig;

/** Public types above this one are the privilege of listed companies. */
export const LAST_ORDINARY_PUBLIC = 2900;

export const isListedPrivilege = (type: number): boolean => type > LAST_ORDINARY_PUBLIC;

const price = (money: unknown, amount: unknown): BuildPrice => ({ money: Number(money), amount: Number(amount) });

// Each price is null where a table lacks its row.

export function shopPrice(type: number, sizeId: number): BuildPrice | null {
  if (lumo.SceneData.inBcMap) {
    const row = Config.CompetitionShop[`${type}_${sizeId}`];
    return row ? price(MTC_CASH, row.NeedPoint) : null;
  }
  const [shop, size] = [Config.BuildingShop[type], lumo.ConfigBuildingSize.GetConfigByKey(type, sizeId)];
  return shop && size ? price(MTC_CASH, shopCost(shop.ShopCostPerSquare, size)) : null;
}

export function publicPrice(type: number): BuildPrice | null {
  if (lumo.SceneData.inBcMap) {
    const row = Config.CompetitionPublic[type];
    return row ? price(MTC_CASH, row.NeedPoint) : null;
  }
  if (isListedPrivilege(type)) {
    const row = Config.BoursePrivilegeBuilding[type];
    return row ? price(row.BuildNeedType, row.BuildNeedCash) : null;
  }
  const row = Config.BuildingPublic[type];
  return row ? price(MTC_CASH, row.BuildNeedCash) : null;
}

export function officialPrice(type: number): BuildPrice | null {
  const row = Config.OfficialPrivilegeBuilding[type];
  return row ? price(row.BuildNeedType, row.BuildNeedNum) : null;
}

export function environmentPrice(type: number): BuildPrice | null {
  const row = Config.BuildingEnvironment[type];
  if (!row) return null;
  return row.NeedSliver > 0 ? price(MTC_SILVER, row.NeedSliver) : price(MTC_GOLD, row.NeedGold);
}

/** What these environment items cost in one kind of money. */
export function environmentTotal(types: readonly number[], money: number): number {
  const column = money === MTC_SILVER ? 'NeedSliver' : 'NeedGold';
  return types.reduce((sum, type) => sum + (Config.BuildingEnvironment[type]?.[column] ?? 0), 0);
}

export function canPay({ money, amount }: BuildPrice, reason?: number): boolean {
  return amount <= 0 || lumo.MoneyManager.MoneyCheckPure(money, amount, reason)[0];
}

/** How many of one type the player has, and how many he may have. */
export interface Quota {
  built: number;
  limit: number;
}

export function publicQuota(type: number): Quota {
  const row = (lumo.SceneData.inBcMap ? Config.CompetitionPublic : Config.BuildingPublic)[type];
  return { built: lumo.PublicData.GetBuildingNum(type), limit: row?.MaxNum ?? 0 };
}

export function officialQuota(type: number): Quota {
  const built = lumo.OfficialModule.buildings[type]?.map_type ? 1 : 0;
  return { built, limit: Config.OfficialPrivilegeBuilding[type]?.Number ?? 0 };
}

/** What keeps the player from an official's residence on the map on show: its post, its map, or nothing. */
export function officialObstacle(type: number): 'post' | 'map' | null {
  const row = Config.OfficialPrivilegeBuilding[type];
  if (Number(row?.NeedOfficial) !== lumo.DataUserOfficialInfo.CheckCanBuildMansion()) return 'post';
  return [0, lumo.SceneData.MapType].includes(Number(row?.MapType)) ? null : 'map';
}
