// Shops and shop robbing: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';
import { lumo } from '../lumo.ts';

// ──

export const BuildingCommand = unbuilt.command(
  {
    BUILDING_VIEW: 'building_view',
    LandView: 'LandView',
  },
  {
    BUILDING_LIST_REFRESH: 'BUILDING_LIST_REFRESH',
  },
);

// ──

export const ConfigBuildingShop = {
  GetShopType: (type: number) => Math.ceil(type / 1000) - 1,
  GetPublicTypeLanguageID: (type: number) => type + (type > 2900 ? 497850 : type > 2100 ? 498400 : 498300),
  getTypeLan(_kind: number, type: number): string {
    const publicName = ConfigBuildingShop.GetPublicTypeLanguageID(type);
    const byKind = [500000 + type, 500000 + type, publicName, 500000 + type, 496600 + type, 495700 + type];
    return lumo.Language.getLanguage(byKind[ConfigBuildingShop.GetShopType(type)] ?? 494800 + type);
  },
  GetShopStaffUpperLimit: unbuilt.gives(0),
};

// ──

export const RobbedModule = {
  getNegoStaffByDepartment: unbuilt.none,
  isDepartmentNegoStaff: unbuilt.gives(0),
  GetRobbedStaffList: unbuilt.none,
  GetMarketStaffList: unbuilt.none,
  GetDepartmentNegoInfo: unbuilt.ignore,
  RobbedListResp: unbuilt.ignore,
  RobbedBuildingSuccessResp: unbuilt.ignore,
  RobbedGiveUpResp: unbuilt.ignore,
  RobRemoveBuildingResp: unbuilt.ignore,
  DefandBuildingSuccessResp: unbuilt.ignore,
  DefandRemoveBuildingResp: unbuilt.ignore,
};

// ──

export const ShopCommand = unbuilt.command(
  {
    SITUATION_VIEW: 'situation_view',
    SHOP_PUBLICIZE_VIEW: 'shop_publicize_view',
    ShopCommissionPanel: 'ShopCommissionPanel',
    shop_staff_panel2: 'shop_staff_panel2',
  },
  {
    refresh_shop_removed: 'refresh_shop_removed',
    showSituationPanel: unbuilt.sayMissing,
  },
);

// ──

export const ShopData = {
  ExpIncome: 0,
  building_id: 0,
  curr_building_id: 0,
  OPEN_SITUATION_DATA: null as unknown,
  get ShopDataList() {
    return lumo.GameData.ShopList;
  },
  GetShopData: (buildingId: number) => lumo.GameData.ShopList[buildingId],
  getHotState: unbuilt.gives(0),
  isShopMaxLv: unbuilt.gives(false),
  isShopCanUpgrade: unbuilt.gives(false),
  hasChargeEmpty: unbuilt.gives(false),
  hasZeroInventory: unbuilt.gives(false),
  isRunningByShop: unbuilt.gives(false),
  getDefalutCommissionChargeId: unbuilt.gives(0),
  /** The highest, so that no shop is marked as unpopular. */
  CalculatePopularityLevel: unbuilt.gives(Infinity),
  CalculateCompetition: unbuilt.gives(0),
  /** Not known: no advice on a shop's board follows from these four. */
  GetBaseReceivePopulation: unbuilt.gives(NaN),
  GetShopSizePopulation: unbuilt.gives(NaN),
  GetSkillAddPopulation: unbuilt.gives(NaN),
  GetShopLevelPop: unbuilt.gives(NaN),
  getDaySale: unbuilt.gives(0),
  getSellPrice: unbuilt.gives(0),
  getShopBuyPrice: unbuilt.gives(0),
  getStaffSalarys: unbuilt.gives(0),
  getUpkeepCost: unbuilt.gives(0),
  SetShopBuildingId: unbuilt.ignore,
  OtherShopInfoResp: unbuilt.ignore,
  ShopSalesListResp: unbuilt.ignore,
  removeShop: unbuilt.ignore,
  setHuntingCounts: unbuilt.ignore,
  clear(): void {
    ShopData.ExpIncome = 0;
    ShopData.OPEN_SITUATION_DATA = null;
  },
};

// ──

export const ShopModule = {
  ShopListRefreshResp({ list = [] }: { list?: import('../net/messages.ts').Shop[] }): void {
    for (const shop of list) lumo.GameData.ShopList[shop.building_id] = shop;
  },
  ShopUpdateResp: unbuilt.ignore,
};
