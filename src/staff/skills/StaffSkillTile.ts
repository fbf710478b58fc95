import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { StaffSkillEntry } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import type { StaffSkillItem } from '../widgets/StaffSkillItem.ts';

export type SkillChoice = StaffSkillEntry & { isChosen: boolean };

export const skillChoices = (skills: readonly StaffSkillEntry[], chosenId: number): SkillChoice[] =>
  skills.map((skill) => ({ ...skill, isChosen: skill.skill_id === chosenId }));

/** A skill that can be chosen. */
export class StaffSkillTile extends ListItemRenderer<SkillChoice> {
  declare m_pSkill: StaffSkillItem;
  declare Lbl_Name: Label;
  declare Img_Chosen: Image;
  /** The post that is being filled asks for it. */
  declare Img_Needed: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('staff/staffSkill', 'StaffSkillTileSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { skill_id, level, isChosen } = this.data;
    this.m_pSkill.setSkill(skill_id, level);
    this.Lbl_Name.text = StaffUtil.skillName(skill_id);
    this.Img_Chosen.visible = isChosen;
    this.Img_Needed.visible = lumo.StaffData.need_skills.some((needed) => needed.skill_id === skill_id);
  }
}
