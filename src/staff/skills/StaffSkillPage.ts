import { Config } from '../../core/tables/Config.ts';
import { rich } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Star } from '../../ui/controls/Star.ts';
import { staffSkillIds } from '../model/formulas.ts';
import { SkillPrices } from '../model/prices.ts';
import type { StaffModel, StaffSkillEntry } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import type { SkillWish } from '../StaffCommand.ts';
import { StaffMemberPage } from '../training/StaffMemberPage.ts';

/** Base of the four pages about one member's skills. */
export abstract class StaffSkillPage extends StaffMemberPage<SkillWish> {
  /** The light of his talent. */
  declare Img_Savvy: Image;
  declare Img_Body: Image;
  declare m_pStar: Star;
  declare Lbl_Name: Label;
  declare Lbl_Score: Label;

  /** The popup may be opened again for another member, or another skill. */
  private followedWish: SkillWish | null = null;

  constructor(skin: string, wish: SkillWish) {
    super(wish);
    this.initApp(`staff/staffSkill/${skin}`);
  }

  /** Makes the first choice; `skillId` is the one that was asked for, or 0. */
  protected abstract preselect(staff: StaffModel, skillId: number): void;
  protected abstract showSkills(staff: StaffModel): void;

  protected get staffId(): number {
    return this.viewData.info.staff_id;
  }

  protected show(staff: StaffModel): void {
    if (this.followedWish !== this.viewData) {
      this.followedWish = this.viewData;
      this.preselect(staff, this.viewData.order_skill ?? 0);
    }
    this.Img_Savvy.tint = StaffUtil.getSavvyLight(staff.savvy);
    this.Img_Body.source = lumo.IconHelper.getStaffBodyIcon(staff.head);
    this.m_pStar.setStaffStar(staff.stars, true, true);
    this.Lbl_Name.text = StaffUtil.nameOf(staff);
    this.Lbl_Score.text = lumo.Utils.ConvertNumberCommon(lumo.StaffData.GetStaffScore(staff.staff_id));
    this.showSkills(staff);
  }
}

export function skillPricesOf({ skill }: StaffModel): SkillPrices {
  const tables = {
    costs: Object.values(Config.StaffSkillBaseCost),
    levels: Object.values(Config.StaffSkillLevel),
    studies: Object.values(Config.StaffSkillStudy),
  };
  return new SkillPrices(tables, skill.length);
}

export const ownSkill = ({ skill }: StaffModel, skillId: number): StaffSkillEntry | undefined =>
  skill.find(({ skill_id }) => skill_id === skillId);

export const lackedSkills = (staff: StaffModel): StaffSkillEntry[] =>
  staffSkillIds.filter((id) => !ownSkill(staff, id)).map((skill_id) => ({ skill_id, level: 0 }));

/** A swap begins again at level 1, so levels that were paid for are not given up by a slip of the finger. */
export function whenGivenUp({ skill_id, level }: StaffSkillEntry, go: () => void): void {
  if (level <= 1) return go();
  lumo.UpManager.dialog(rich('staff.skill.giveUp', StaffUtil.skillName(skill_id), level), (agreed) => agreed && go());
}
