import { Config } from '../../core/tables/Config.ts';
import { lumo } from '../../lumo.ts';
import type { StaffModel } from '../../staff/model/StaffModel.ts';
import { additionSources, SalesAdditionType as Source } from './enums.ts';
import * as formulas from './formulas.ts';
import { shopSkills, sumOf } from './formulas.ts';

/** The sources whose changes the client sees without being told. */
const DYNAMIC_SOURCES = [
  Source.SAT_ROLE_HONOR,
  Source.SAT_ROLE_MADEL,
  Source.SAT_VIP_LEVEL,
  Source.SAT_DEPARTMENT_LEVEL,
  Source.SAT_GROUP_LEVEL,
  Source.SAT_GROUP_HONOR,
  Source.SAT_SHOP_LEVEL,
  Source.SAT_SHOPKEPPER_LEVEL,
  Source.SAT_SHOPKEPPER_STAR,
  Source.SAT_SHOPKEPPER_SKILL,
  Source.SAT_CHARGE_SKILL,
  Source.SAT_STAFF_LEVEL,
  Source.SAT_STAFF_HOBBY,
];
const DEPARTMENTS = [1, 2, 3, 4, 5, 6, 7, 8];
const CLAN_POSTS = ['President', 'VicePresident', 'Director'] as const;
const TOP_CLAN_LEVEL = 30;
const TOP_CLAN_HONOR = 8;

const maxOf = (source: Source): number => Config.BuildingShopAddition[source]?.Max ?? 0;
const decorations = (type: number) => Config.BuildingEnvironment[type];
const typesOnBlock = (): number[] => lumo.BlockData.getBlockData()?.buildings.map((one) => one.building_type) ?? [];
const asWorker = (staff: StaffModel): formulas.Worker => ({ ...staff, skills: staff.skill });
const honorFactor = (level: number): number => (Config.ClanHonorLevel[level]?.Addition ?? 0) / 1000;

function medalAddition(): number {
  const now = lumo.Utils.getServerTimeMill() / 1000;
  const worn = lumo.RoleData.RoleMedals.filter(({ end_time }) => end_time > now);
  return sumOf(worn, ({ medal_id }) => Config.RoleMedal[medal_id]?.AdditionValue ?? 0);
}

function carAddition(luxury: 0 | 1): number {
  const now = lumo.Utils.getServerTimeMill() / 1000;
  return sumOf(lumo.RoleData.CarData, ({ car_id, expiry_time }) => {
    const car = Config.Car[car_id];
    return car && car.Luxury === luxury && expiry_time > now ? car.Addition : 0;
  });
}

/** The part of `ShopData` that works out sales additions and their caps, in thousandths unless said otherwise. */
export class ShopAdditions {
  static CalculateSkillAddition(skill: number): number {
    const row = lumo.ConfigRoleSkillLevel.getSkillInfo(skill, lumo.RoleSkillManager.GetSkillLevel(skill));
    return row ? row.AdditionValue : 0;
  }

  /** As a fraction. */
  static getRoleSkillEffectByAddId(source: Source): number {
    const skill = formulas.skillOfSource[source];
    return skill && !lumo.SceneData.inBcMap ? this.CalculateSkillAddition(skill) / 1000 : 0;
  }

  /** Nothing for a source that only the server knows, or a shop that is not the player's. */
  static CalculateShopAdditionValue(buildingId: number, source: Source): number | undefined {
    const { ConfigBuildingShop, DepartmentData, RoleData, ShopData, StaffData } = lumo;
    const shop = ShopData.GetShopData(buildingId);
    if (!shop) return undefined;
    const premises = ConfigBuildingShop.premisesOf(shop);
    switch (source) {
      case Source.SAT_ROLE_HONOR:
        return Config.RoleHonor[RoleData.Honor]?.ShopSalesAddition ?? 0;
      case Source.SAT_ROLE_MADEL:
        return medalAddition();
      case Source.SAT_ROLE_CAR:
        return carAddition(0);
      case Source.SAT_ROLE_LUXURY_CAR:
        return carAddition(1);
      case Source.SAT_VIP_LEVEL:
        return Config.Vip[RoleData.VipLevel]?.ShopSalesAddition ?? 0;
      case Source.SAT_DEPARTMENT_LEVEL:
        return 10 * sumOf(DEPARTMENTS, (id) => DepartmentData.getDepartmentItem(id)?.level ?? 0);
      case Source.SAT_GROUP_LEVEL:
        return 10 * this.ClanLevelAddition();
      case Source.SAT_GROUP_HONOR:
        return 10 * this.clanHeadAddition();
      case Source.SAT_SHOP_LEVEL:
        return this.CalculateShopLevelAdd(shop.level, premises.size.MaxLevel);
      case Source.SAT_SHOP_ENVIR:
        return (1 + this.getRoleSkillEffectByAddId(source)) * this.GetEnvironmentAdd();
      case Source.SAT_SHOPKEPPER_SKILL:
        return this.ShopkeeperSkillAddition(buildingId, source);
      default: {
        const row = Config.BuildingShopAddition[source];
        return (
          row && formulas.staffAddition(source, row, premises, StaffData.GetBuildStaffList(buildingId).map(asWorker))
        );
      }
    }
  }

  static CalculateShopLevelAdd(level: number, topLevel: number): number {
    const skill = this.CalculateSkillAddition(shopSkills.level);
    return formulas.levelAddition(level, topLevel, maxOf(Source.SAT_SHOP_LEVEL), skill);
  }

  static ShopkeeperSkillAddition(buildingId: number, source: Source): number {
    const shop = lumo.ShopData.GetShopData(buildingId);
    if (!shop) return 0;
    const { type } = lumo.ConfigBuildingShop.premisesOf(shop);
    const keeper = lumo.StaffData.GetShopkeeperData(buildingId);
    const levels = formulas.fittingSkillLevels(type, keeper && asWorker(keeper));
    return levels * (Config.BuildingShopAddition[source]?.Value ?? 0);
  }

  /** In percent. */
  static ClanLevelAddition(withDonation = true): number {
    const { ClanInfo, GameConfig } = lumo;
    if (!Config.ClanLevel[ClanInfo.ClanLevel] || !ClanInfo.Position) return 0;
    const share = ClanInfo.AddPositionFun();
    if (!withDonation || !ClanInfo.RoleDonateLevel) return share;
    const donation = GameConfig.selectOne('ClanDonateAddition', { type: ClanInfo.RoleDonateLevel });
    return donation ? (share * donation.AdditionPercent) / 1000 : share;
  }

  /** In percent. */
  static clanHeadAddition(): number {
    return this.ClanLevelAddition() * honorFactor(lumo.ClanInfo.MemberLevel);
  }

  /** What the decorations of the chosen block add to the sales of its shop. */
  static GetEnvironmentAdd(): number {
    const types = typesOnBlock();
    const type = types.map((one) => Config.BuildingShop[one]).findLast(Boolean);
    return type ? formulas.decorationAddition(type, types, decorations, maxOf(Source.SAT_SHOP_ENVIR)) : 0;
  }

  /** The customers that they draw. */
  static GetEnvironmentAddition(): number {
    return formulas.decorationCustomers(typesOnBlock(), decorations);
  }

  // ── Caps ───────────────────────────────────────────────────────────────────────────────────────────────────────

  static CalculateShopLimitAdd(buildingId: number, source: Source): number {
    const row = Config.BuildingShopAddition[source];
    if (!row) return 0;
    switch (source) {
      case Source.SAT_CHARGE_SKILL: {
        const shop = lumo.ShopData.GetShopData(buildingId);
        return shop ? formulas.supervisorCap(row, lumo.ConfigBuildingShop.premisesOf(shop).size.MaxLevel) : 0;
      }
      case Source.SAT_GROUP_LEVEL:
      case Source.SAT_GROUP_HONOR:
        return this.CaculateClanLimitAdd(source);
      case Source.SAT_ANSWER:
        return Config.CompanyLevel[lumo.RoleData.CompanyLevel]?.RoleTitleAdditionLimit ?? 0;
      default:
        return this.getShopAddition(source);
    }
  }

  /** What the player's post would give in the greatest of clans. */
  static CaculateClanLimitAdd(source: Source): number {
    const post = CLAN_POSTS[lumo.ClanInfo.Position - 1] ?? 'Member';
    const cap = Config.ClanLevel[TOP_CLAN_LEVEL]?.[post] ?? 0;
    return source === Source.SAT_GROUP_HONOR ? cap * honorFactor(TOP_CLAN_HONOR) : cap;
  }

  static getShopAddition(source: Source): number {
    return maxOf(source) * (1 + this.getRoleSkillEffectByAddId(source));
  }

  static GetShopAdditionUpperLimit(buildingId = 0): number {
    const counts = (source: Source) =>
      !lumo.SceneData.inBcMap || Config.BuildingShopAddition[source]?.IsShowCompetition;
    return sumOf(additionSources.filter(counts), (source) => this.CalculateShopLimitAdd(buildingId, source));
  }

  // ── As they are shown ──────────────────────────────────────────────────────────────────────────────────────────

  /** In whole percent. */
  static getShopAdditionValue(buildingId: number, source: Source): number {
    const told = lumo.ShopData.ShopAdditionDataList[buildingId]?.[source];
    const value = this.CalculateShopAdditionValue(buildingId, source) ?? told ?? 0;
    return Math.round(formulas.capped(value, this.CalculateShopLimitAdd(buildingId, source)) / 10);
  }

  /** In whole percent. */
  static getShopLimitValue(buildingId: number, source: Source): number {
    // 300 × 1.1 is a hair above 330, which must not be rounded up.
    return Math.ceil(Number(this.CalculateShopLimitAdd(buildingId, source).toFixed(6)) / 10);
  }

  static getShopDynamicAddition(buildingId: number): number {
    return sumOf(DYNAMIC_SOURCES, (source) => this.CalculateShopAdditionValue(buildingId, source) ?? 0);
  }
}
