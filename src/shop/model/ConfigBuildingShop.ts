import { Config, type Row } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import { ShopStaffType } from './enums.ts';
import { houseValue, type Premises, shopSkills, stockCapacity, sumOf, upgradePrice } from './formulas.ts';

interface Built {
  building_type: number;
  scale_size: number;
  level: number;
}

const COMPANY_BUILDING = 2071;
const HEADQUARTERS = 2072;
const LAST_BEFORE_PRIVILEGE = 2900;

/** What kind a building is and what it is called; and what the tables say of a shop's stock, staff and cost. */
export class ConfigBuildingShop {
  // ── Kinds and names ────────────────────────────────────────────────────────────────────────────────────────────

  static GetShopType(type: number): number {
    return Math.ceil(type / 1000) - 1;
  }

  static GetShopClassify(type: number): BuildingType | -1 {
    const kind = this.GetShopType(type);
    return kind >= BuildingType.Shop && kind <= BuildingType.Official ? kind : -1;
  }

  static IsCompanyBuilding(type: number): boolean {
    return type === COMPANY_BUILDING;
  }

  static IsCompanyHeadquarters(type: number): boolean {
    return type === HEADQUARTERS;
  }

  static IsActivity(type: number): boolean {
    return (type >= 2051 && type <= 2069) || (type >= 2080 && type <= LAST_BEFORE_PRIVILEGE);
  }

  static IsPrivilege(type: number): boolean {
    return type > LAST_BEFORE_PRIVILEGE;
  }

  /** A decoration that draws customers by itself. */
  static IsHightClassEnvironment(type: number): boolean {
    return this.GetShopClassify(type) === BuildingType.Environment && Config.BuildingEnvironment[type]?.AddTraffic > 0;
  }

  static GetShopTypeLanguageID(type: number): number {
    return 500000 + type;
  }

  static GetPublicTypeLanguageID(type: number): number {
    if (this.IsPrivilege(type)) return 500000 + type - 2150;
    return type > 2100 ? 498400 + type : 500300 + type - 2000;
  }

  static GetOfficalLanguageID(type: number): number {
    return 495700 + type;
  }

  static GetActivityLanguageID(type: number): number {
    return 500800 + type - 6000;
  }

  static GetEnvironmentTypeLanguageID(type: number): number {
    return 500600 + type - 4000;
  }

  static getTypeLan(kind: BuildingType, type: number): string {
    if (kind === BuildingType.Shop || kind === BuildingType.Npc) return text(this.GetShopTypeLanguageID(type));
    if (kind === BuildingType.Public) return text(this.GetPublicTypeLanguageID(type));
    if (kind === BuildingType.Official) return text(this.GetOfficalLanguageID(type));
    if (kind === BuildingType.Activity) return text(this.GetActivityLanguageID(type));
    return text(this.GetEnvironmentTypeLanguageID(type));
  }

  // ── Look-ups ───────────────────────────────────────────────────────────────────────────────────────────────────

  static getCfgBuildingShop(type: number): Row<'BuildingShop'> | null {
    return this.GetConfig(type) ?? null;
  }

  static GetConfig(type: number): Row<'BuildingShop'> | undefined {
    return Config.BuildingShop[type];
  }

  /** The rows of a shop's type and size. A shop without them is an error in the data. */
  static premisesOf({ building_type, scale_size }: Omit<Built, 'level'>): Premises {
    const type = this.GetConfig(building_type);
    const size = lumo.ConfigBuildingSize.GetConfigByKey(building_type, scale_size);
    if (!type || !size) throw new Error(`ConfigBuildingShop Error. BuildingType Dont Exist! \t${building_type}`);
    return { type, size };
  }

  static GetBuildingData(type: number, buildingId: number) {
    const kind = this.GetShopClassify(type);
    if (kind === BuildingType.Shop) return lumo.ShopData.GetShopData(buildingId);
    return kind === BuildingType.Public ? lumo.PublicData.PublicDataList[buildingId] : undefined;
  }

  static GetAreaNameByBuildingID(buildingId: number): string {
    const own = lumo.ShopData.GetShopData(buildingId) ?? lumo.PublicData.PublicDataList[buildingId];
    return own ? lumo.IconHelper.getAreaName(own.map_type, own.server_id) : '';
  }

  static RemoveBuildingData(kind: BuildingType, buildingId: number): void {
    if (kind === BuildingType.Shop) delete lumo.ShopData.ShopDataList[buildingId];
    else if (kind === BuildingType.Public) delete lumo.PublicData.PublicDataList[buildingId];
  }

  static GetShopTotalNum(): number {
    return Object.keys(lumo.ShopData.ShopDataList).length;
  }

  // ── Stock, staff and cost ──────────────────────────────────────────────────────────────────────────────────────

  /** At the shop's own level unless another is named. `record` is for a shop that is not the player's. */
  static GetShopCapacityUpperLimit(buildingId: number, level = 0, record?: Built | null): number {
    const { SceneData, ShopData } = lumo;
    const seen = SceneData.inBcMap ? undefined : SceneData.BuildingData[buildingId];
    const shop = ShopData.GetShopData(buildingId) ?? record ?? seen;
    if (!shop) return 0;
    return stockCapacity(this.premisesOf(shop), level || shop.level, ShopData.CalculateSkillAddition(shopSkills.stock));
  }

  /** What a full stock costs at the plain rate. */
  static GetShopBuyPrice(buildingId: number): number {
    const shop = lumo.ShopData.GetShopData(buildingId);
    if (!shop) return 0;
    const { SellPrice, BuyPriceRate } = this.premisesOf(shop).type;
    return ((SellPrice * BuyPriceRate) / 1000) * this.GetShopCapacityUpperLimit(buildingId);
  }

  /** 0 for a shop that is not the player's. */
  static GetShopStaffUpperLimit(buildingId: number, role?: ShopStaffType): number {
    const shop = lumo.ShopData.GetShopData(buildingId);
    if (!shop) return 0;
    const { MaxStaff, MaxLevel } = this.premisesOf(shop).size;
    if (role === ShopStaffType.SET_SHOPKEEPER) return 1;
    if (role === ShopStaffType.SET_CHARGE) return MaxLevel - 1;
    return role === ShopStaffType.SET_CLERK ? MaxStaff - MaxLevel : MaxStaff;
  }

  static GetAllShopStaffUpperLimit(role?: ShopStaffType): number {
    return sumOf(lumo.ShopData.shops, ({ building_id }) => this.GetShopStaffUpperLimit(building_id, role));
  }

  static GetShopUpgradeCost(buildingId: number): number {
    const shop = lumo.ShopData.GetShopData(buildingId);
    if (!shop) return 0;
    const next = Config.BuildingShopLevel[shop.level + 1] ?? Config.BuildingShopLevel[shop.level];
    return houseValue(this.premisesOf(shop), next.UpgradeCoefficient);
  }

  /** The cash and the silver that the next level takes. */
  static getUpgradePrice(buildingId: number): { cash: number; silver: number } {
    return upgradePrice(this.GetShopUpgradeCost(buildingId), Config.Exchange.ShopUpgradeCash_Silver);
  }

  static GetShopTotalValue(): number {
    return sumOf(lumo.ShopData.shops, ({ building_id }) => this.GetShopUpgradeCost(building_id));
  }
}
