/*
 * Turns ids into the names of pictures and into texts, mostly by putting the id into a fixed
 * pattern. Nothing is stored here, but some answers depend on the settings, config tables and game
 * data in `lumo` at the time of the call, so a name that is kept can go out of date. Most methods
 * only return a string and don't check that such a picture exists; the one for role heads hands
 * the image to the loader instead.
 */
import { NO_HEAD } from '../../anim/images/ImageQLoader.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { isDistrict } from '../../core/TileGID.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { CCImage } from '../controls/CCImage.ts';

/**
 * Ids go into names as they come, and through `Number` wherever they are compared or reckoned
 * with.
 */
type Id = number | string;

/** Pictures that the stores review have a family of their own, marked with a 1. */
const reviewed = (): string => (lumo.AppConfig.Reviewing ? '1' : '');

/** The building to which a piece or a map item belongs, as two digits. */
const buildingOf = (item: Id): string => String(Math.floor(Number(item) / 100)).padStart(2, '0');

/** Pictures and names of everything that has an id. */
export class IconHelper {
  // ── People ─────────────────────────────────────────────────────────────────────────────────────────────────────

  static getRoleBodyImg(role: Id, dark = false): string {
    // The empty figure has one picture only, so `dark` and the review mark don't apply to it.
    if (Number(role) === NO_HEAD) return 'PlayerHalf_EmptyRole_png';
    return IconHelper.getPlayerHalf(`Role${role}`, dark);
  }

  static getPlayerHalf(picture: string, dark = false): string {
    // The mark goes before the underscore: `Role3`, dark and under review, gives
    // `Black_PlayerHalf1_Role3_png`.
    return `${dark ? 'Black_' : ''}PlayerHalf${reviewed()}_${picture}_png`;
  }

  static getSecretaryBodyImg(secretary: Id): string {
    return IconHelper.getPlayerHalf(`Secretary${secretary}`);
  }

  static getSecretaryHead(secretary: Id): string {
    // This goes by `IsChecking`, not by the `Reviewing` that marks the other heads.
    return `FRoleHead${lumo.AppConfig.IsChecking ? '1' : ''}_SecretaryHead${secretary}_png`;
  }

  static getBigRoleHead(head: Id): string {
    return `FRoleHead_MainRoleHead${head}_png`;
  }

  static getRoleHead(head: Id, url = ''): string {
    const builtIn =
      Number(head) === NO_HEAD ? 'FRoleHead_RoleHeadDefault_png' : `FRoleHead${reviewed()}_RoleHead${head}_png`;
    // An empty `url` counts as none and falls back to the built-in head.
    return url || builtIn;
  }

  /** Puts a role's head into an image: the picture the player uploaded, where there is one, else the built-in head. */
  static loadRoleHeadImage(image: CCImage, head: number, rid = 0, remote: number | boolean = 0): void {
    // The loader keeps the heads: the image must not let them go.
    image.isCached = true;
    lumo.ImageQLoader.source(image, head, rid, remote);
  }

  static getVipIcon(digit: Id): string {
    return `FCommonEx1_VIP_${digit}_png`;
  }

  /**
   * The id is appended to fixed digits: medal 3 gives `FMainRole_Medal110103_png`.
   */
  static getMedalIcon(medal: Id): string {
    return `FMainRole_Medal11010${medal}_png`;
  }

  static getRoleSkill(skill: Id): string {
    return `FMainRole_RoleSkill${skill}_png`;
  }

  static getRoleTitle(honour: Id): string {
    return `RoleTitle_${honour}_png`;
  }

  static getClanIcon(emblem: Id): string {
    return `FClanHead_ClanHead${emblem}_png`;
  }

  static getClanTitle(level: Id): string {
    return `FClanHead_ClanTitle${level}_png`;
  }

  static getClanPurchaseIcon(type: Id): string {
    return `Purchase_${type}_jpg`;
  }

  // ── Staff ──────────────────────────────────────────────────────────────────────────────────────────────────────

  static getStaffHead(picture: Id, gray = false): string {
    return `${gray ? 'Gray_' : ''}${picture}-icon_png`;
  }

  static getStaffBodyIcon(picture: Id, gray = false): string {
    // The prefix has a small letter here, unlike the one for heads and skills.
    return `${gray ? 'gray_' : ''}StaffHalf_${picture}_png`;
  }

  /**
   * Null, undefined, 0 and an empty string all give the background with 0.
   */
  static getStaffHeadBg(savvy: Id | null | undefined): string {
    return `FStaff_SavvyBg${savvy || 0}_png`;
  }

  static getStaffEffSavvyBg(savvy: Id): string {
    return `FStaffEffect_SavvyNewBg${savvy}_png`;
  }

  static getStaffSkillIcon(skill: Id, gray = false): string {
    return `${gray ? 'Gray_' : ''}FStaffSkill_${skill}_png`;
  }

  static getDepartmentIcon(department: Id): string {
    return `FDepartment_DepartmentIcon${department}_png`;
  }

  // ── Items, cars, money ─────────────────────────────────────────────────────────────────────────────────────────

  /** Drawings and pieces show the building that they belong to. */
  static getItemIcon(item: Id): string {
    const id = Number(item);
    const drawn = lumo.Config.BuildingDrawMap[id];
    // The map is asked first, so a drawing shows its building even if its id falls in the range
    // below.
    if (drawn) return IconHelper.getBuildingIcon(drawn.PublicType);
    // Ids from 4001 to 5099 and those above 9000 have pictures of their own; 4000, 5100 and 9000
    // do not.
    if (id > 4000 && (id < 5100 || id > 9000)) return `Item_${item}_png`;
    // The hundreds of the id name the building: 305 gives `03` and so `Building_2003_png`, 1203
    // gives `Building_2012_png`.
    return IconHelper.getBuildingIcon(`20${buildingOf(id)}`);
  }

  /**
   * Same digits as for a piece, but a picture of the item family: 305 gives `Item_2003_png`.
   */
  static getMapIcon(item: Id): string {
    return `Item_20${buildingOf(item)}_png`;
  }

  static getItemName(item: Id): string {
    // Without `Number` a string id would be appended instead of added. Item `'4001'` has its name
    // at 904001 and its description at 914001.
    return text(900000 + Number(item));
  }

  static getItemDesc(item: Id): string {
    return text(910000 + Number(item));
  }

  static getBuildingIcon(type: Id): string {
    return `Building_${type}_png`;
  }

  /**
   * Pictures and names repeat every 50 ids: car 53 looks like car 3, and car 50 like car 0.
   */
  static getCarIcon(car: Id): string {
    return `Car${Number(car) % 50}_png`;
  }

  static getCarName(car: Id): string {
    return text(119500 + (Number(car) % 50));
  }

  static getCarDesc(car: Id): string {
    // The table is asked with the full id, not the remainder. A tenth of the addition is shown,
    // rounded down, so 125 gives 12; a car that isn't in the table gives 0.
    return text(716532, Math.floor(Number(lumo.Config.Car[car]?.Addition ?? 0) / 10));
  }

  static getCoinName(money: Id): string {
    return text(710010 + Number(money));
  }

  /**
   * The same id means different things by kind, so the kind picks the lookup. Other kinds give an
   * empty string.
   */
  static ActivityRewardName(kind: number, id: Id): string {
    switch (kind) {
      case ActivityRewardType.Car:
        return IconHelper.getCarName(id);
      case ActivityRewardType.Item:
        return IconHelper.getItemName(id);
      case ActivityRewardType.Coin:
        return IconHelper.getCoinName(id);
      default:
        return '';
    }
  }

  static ActivityRewardDesc(kind: number, id: Id): string {
    switch (kind) {
      case ActivityRewardType.Car:
        return IconHelper.getCarDesc(id);
      case ActivityRewardType.Item:
        return IconHelper.getItemDesc(id);
      case ActivityRewardType.Coin:
        // Coins have no description of their own, so their name stands in for it.
        return IconHelper.getCoinName(id);
      default:
        return '';
    }
  }

  // ── Trade and maps ─────────────────────────────────────────────────────────────────────────────────────────────

  static getBigBoatIcon(boat: Id, gray = false): string {
    return `${gray ? 'Gray_' : ''}FTrade_Boat${boat}_png`;
  }

  /** The boats of the black market look like their level. */
  static getTradeBoatIcon(boat: Id, blackMarket = false): string {
    if (!blackMarket) return IconHelper.getBigBoatIcon(boat);
    // `boat` plays no part here. The level is read at the time of the call, so `mainData` must be
    // there before a black market boat is asked for.
    return `FBlackMarket_BigBoat${lumo.BlackMarketData.mainData.boat_level}_png`;
  }

  static getTradeBoatStateIcon(state: Id): string {
    return `FTrade_ShipState${state}_png`;
  }

  static getTradeGoodsIcon(goods: Id): string {
    return `FTrade_Goods${goods}_png`;
  }

  static getTradePortIcon(port: Id): string {
    return `Port_Port_${port}_png`;
  }

  /** On merged servers a city map exists once for each old server, and is named with it. */
  static getAreaName(mapType: number, serverId: Id): string {
    // Only districts on a merged server use the texts that take the server's id: type 3 then reads
    // 718103, otherwise 500103, and `serverId` is ignored.
    return isDistrict(mapType) && lumo.GameData.IsMerge ? text(718100 + mapType, serverId) : text(500100 + mapType);
  }
}
