import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { departmentOfPost, isInTeam, kindOfPost, StaffPostKind } from './posts.ts';
import type { StaffModel } from './StaffModel.ts';

const SAVVY_COLOURS = [0x565656, 0x00fcff, 0x01ff27, 0xff21f1, 0xffd634, 0xff2204];
/** The same, dark enough to be read on a light card. */
const SAVVY_INKS = [0x6b7c88, 0x0d84a3, 0x209d0f, 0xb332c4, 0xa87400, 0xd93a2b];
/** Of the rows that they are listed in: the higher the talent, the warmer. */
const SAVVY_GROUNDS = [0xffffff, 0xeaf8fc, 0xe6f8ed, 0xf6e9fb, 0xfff0c4, 0xffe7e4];
/** Of the light behind them: strong, yet pale enough for a face. */
const SAVVY_LIGHTS = [0xb4c2cc, 0x53c4e2, 0x63d39c, 0xd584e6, 0xffc93f, 0xf9808f];
const FIRST_TEXT = { savvy: 200001, hobby: 201000, skill: 204000, shop: 500000 };

/** How staff are shown and what their things are called. */
export class StaffUtil {
  static getSavvyColor(savvy: number): number {
    return SAVVY_COLOURS[savvy] ?? SAVVY_COLOURS[0];
  }

  static getSavvyInk(savvy: number): number {
    return SAVVY_INKS[savvy] ?? SAVVY_INKS[0];
  }

  static getSavvyGround(savvy: number): number {
    return SAVVY_GROUNDS[savvy] ?? SAVVY_GROUNDS[0];
  }

  static getSavvyLight(savvy: number): number {
    return SAVVY_LIGHTS[savvy] ?? SAVVY_LIGHTS[0];
  }

  static savvyName(savvy: number): string {
    return text(FIRST_TEXT.savvy + savvy);
  }

  static hobbyName(interest: number): string {
    return text(FIRST_TEXT.hobby + interest);
  }

  static skillName(skillId: number): string {
    return text(FIRST_TEXT.skill + skillId);
  }

  static nameOf({ family_name, head }: Pick<StaffModel, 'family_name' | 'head'>): string {
    return lumo.StaffData.getStaffName(family_name, head);
  }

  /** What its owner has named it, else its kind. Plain text. */
  static shopName(shop: { name?: string | null; building_type: number }): string {
    return shop.name || text(FIRST_TEXT.shop + shop.building_type);
  }

  /** The shop, building or department in which he works; nothing for the idle and for teams. */
  static workplaceOf({ position, building_id, building_type }: StaffModel): string {
    switch (kindOfPost(position)) {
      case StaffPostKind.Department:
        return lumo.DepartmentData.getDepartmentName(departmentOfPost(position));
      case StaffPostKind.Shop:
        return this.shopName(lumo.ShopData.GetShopData(building_id) ?? { building_type });
      case StaffPostKind.Director: {
        const type = lumo.PublicData.GetShopData(building_id)?.building_type ?? building_type;
        return text(lumo.ConfigBuildingShop.GetPublicTypeLanguageID(type));
      }
      default:
        return '';
    }
  }

  /** In one of the three teams, or in a department's. */
  static isTeamMember({ staff_id, position }: StaffModel): boolean {
    return isInTeam(position) || Boolean(lumo.RobbedModule.isDepartmentNegoStaff(staff_id));
  }

  /** A number of the table `StaffSystem`. */
  static setting(key: string, otherwise = 0): number {
    return Number(lumo.Config.StaffSystem[key]?.Value ?? otherwise);
  }
}
