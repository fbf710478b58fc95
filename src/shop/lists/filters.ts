/*
 * Decides which shops pass the chosen options. The values for staffing and state each pick one
 * test from a table, and a shop must pass both as well as the industry check. A value without a
 * test excludes nothing.
 */
import { Config } from '../../core/tables/Config.ts';
import { lumo } from '../../lumo.ts';
import type { ShopRecord } from '../model/records.ts';

type Tests = Record<number, ((shop: ShopRecord) => boolean) | undefined>;

export const customerLimitOf = ({ building_id, level }: ShopRecord): number =>
  lumo.ShopData.getShopPopulationUpperLimit(building_id, level);

/** By the values of the options in `BuildingUtil`. */
const STAFFING: Tests = {
  1: ({ building_id }) => lumo.ShopData.checkEnoughStaff(building_id),
  // A shop of level 4 passes with 2 charges, but not with 3.
  2: ({ building_id, level }) => lumo.ShopData.getChargeCount(building_id) < level - 1,
  3: ({ building_id }) => !lumo.StaffData.getBuildShopKeeper(building_id),
};

const STATES: Tests = {
  1: ({ mortgage_time }) => mortgage_time >= lumo.Utils.getServerTime(),
  3: (shop) => shop.population > customerLimitOf(shop),
  // Written as a negation so that a missing stock counts as empty too.
  4: ({ inventory }) => !(inventory > 0),
  7: ({ competive_state }) => competive_state > 0,
  8: ({ building_id }) => Boolean(lumo.RobbedData.GetSelfRobbedData(building_id)),
  9: ({ building_id }) => lumo.ShopData.isSealUp(building_id),
  10: ({ building_type }) => lumo.PurchaseData.getPowerDiffrence(building_type) > 0,
};

/** A value of 0 lets every shop through. */
export function passes(shop: ShopRecord, { pop, state, industry }: Record<string, number>): boolean {
  // A building type missing from the table fails every chosen industry.
  if (industry && Config.BuildingShop[shop.building_type]?.IndustryId !== industry) return false;
  return [STAFFING[pop], STATES[state]].every((test) => test?.(shop) ?? true);
}
