import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { lumo } from '../../lumo.ts';

export interface LandPrice {
  money: number;
  amount: number;
}

const cash = (amount: number): LandPrice => ({ money: MoneyTypeConfig.MTC_CASH, amount });
const silver = (amount: number): LandPrice => ({ money: MoneyTypeConfig.MTC_SILVER, amount });

/** Silver for the n-th block of the town; null where the table has ended. */
function townPrice(OpenLandNum: number): LandPrice | null {
  const row = lumo.GameConfig.selectOne('DreamOpenPrice', { OpenLandNum });
  return row ? silver(row.NeedSilver) : null;
}

/** The island, and the town after its first blocks, go by how many were bought before; other land by its `worth`. */
export function blockPrice(mapType: number, worth: number): LandPrice | null {
  const { AppConfig, GameConfig, IslandsModel, RoleData } = lumo;
  if (mapType === AppConfig.MAP_ISLAND) {
    const cost = GameConfig.selectOne('MapDubaiOpenPrice', { OpenLandNum: IslandsModel.buyCount + 1 })?.Cost;
    if (!cost) return null;
    return cost.cash ? cash(cost.cash) : silver(cost.silver ?? 0);
  }
  if (mapType !== AppConfig.MAP_TOWN) return cash(worth);
  const { dream_island_cash_buy_count: forCash = 0, dream_island_silver_buy_count: forSilver = 0 } =
    RoleData.RoleDetail ?? {};
  return forCash < Number(Config.System.Dream_Cash_Buy_Land?.Value) ? cash(worth) : townPrice(forSilver + 1);
}

export function unlockPrice(mapType: number, worth: number): LandPrice | null {
  if (mapType === lumo.AppConfig.MAP_TOWN) return townPrice(lumo.RoleData.UnlockDreamBlockCount + 1);
  const { Value1, Value2 } = Config.Exchange.OpenLandSilver_Cash;
  return silver(Math.ceil((Value1 * worth) / Value2));
}
