import { lumo } from '../../lumo.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import { BuildingNameBoardState as State } from './BuildingNameBoardState.ts';

/** Smaller companies are only told of what stops a shop altogether. */
const LATE_GAME = 12;
const LOW_POPULARITY = 3;
const FIRST_LEVELS = 2;

/** What a shop's owner should hear first; nothing for buildings that are not the player's shops. */
export function urgentState(buildingId: number, buildingType: number): State {
  const { RoleData, SceneData, Utils } = lumo;
  const [shops, staff] = [lumo.ShopData, lumo.StaffData];
  const shop = shops.ShopDataList[buildingId];
  if (!shop || lumo.ConfigBuildingShop.GetShopType(buildingType) !== BuildingType.Shop) return State.NONE;
  if (!SceneData.inBcMap && Number(shop.income) > 0) return State.INFO;
  if (SceneData.isSuspend(shop.x, shop.y)) return State.Suspend;
  if (shop.mortgage_time && Utils.getServerTime() > shop.mortgage_time) return State.Mortgage;
  if (!shop.inventory) return State.Stockout;
  if (RoleData.CompanyLevel < LATE_GAME) return State.NONE;
  if (staff.isShopStaffNotFull(buildingId)) return State.NotEnoughStaff;
  if (!staff.GetShopkeeperData(buildingId)) return State.NoShopKeeper;
  if (shops.getHotState(shop) === 1 && !shops.isShopMaxLv(shop)) return State.PopulationOverload;
  if (shops.isShopCanUpgrade(shop)) return State.ShopCanUpgrade;
  if (shops.CalculatePopularityLevel(shop.popularity) <= LOW_POPULARITY) return State.LowPopularity;
  if (shops.hasChargeEmpty(shop) && shop.level <= FIRST_LEVELS) return State.NotEnoughCharge;
  return State.NONE;
}
