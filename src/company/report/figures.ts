/*
 * Works out amounts that are not stored as such, from the shared game data and afresh at each
 * call.
 */
import type { Numeric } from '../../core/utils/numbers.ts';
import { lumo } from '../../lumo.ts';

export const wholeAmount = (value: Numeric): string => lumo.Utils.ConvertNumberCommon(value, 0);

/** After the boss's skill. */
export const wageBill = (): number => lumo.StaffData.getRealSalary(lumo.StaffData.getTotalSalary());

export function companyWealth(): number {
  const { RoleData, BlockData, ConfigBuildingShop, PublicData } = lumo;
  const buildings = ConfigBuildingShop.GetShopTotalValue() + PublicData.CaculatePulicWealth();
  return RoleData.Cash + BlockData.GetLandWealth() + buildings;
}

export function profitRate(): string {
  const figures = lumo.RoleData.ProfitRateData;
  const income = figures.all_shop_income ?? 0;
  // Prevents a division by 0. The result then has no percent sign.
  if (!income) return '0';
  // The sum starts from the wage bill, and a missing figure counts as 0. Income 200 and costs 150
  // give 100 * 50 / 200 = 25 percent; costs above the income give a negative rate.
  const costs = [
    figures.all_shop_cost,
    figures.all_shop_maintain,
    figures.all_building_maintain,
    figures.all_tradewarehouse_maintain,
    figures.all_loan_cost,
  ].reduce((sum: number, cost) => sum + (cost ?? 0), wageBill());
  return `${lumo.Utils.toFixed((100 * (income - costs)) / income)}%`;
}
