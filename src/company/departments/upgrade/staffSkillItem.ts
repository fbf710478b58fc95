/*
 * Draws one cell of a skill strip from its data: plate, icon, level and name, or an empty plate
 * when there is no skill.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';

const SKILL_NAMES = 204000;
const LAST_PLAIN_SKILL = 200;

/** Without a skill the cell is blank. */
export interface SkillCell {
  skill_id?: number;
  level?: number;
  state: 'big' | 'small';
}

/** A skill with its level and name, in a strip of them. */
export class staffSkillItem extends ListItemRenderer<SkillCell> {
  declare imgBack: Image;
  declare imgIcon: Image;
  declare lblLevel: Label;
  declare lblName: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('department', 'staffSkillItem');
  }

  protected override dataChanged(): void {
    // The defaults cover a cell without data as well as a blank one that brings only its state;
    // from here on, 0 means no skill.
    const { skill_id = 0, level = 0, state = 'big' } = this.data ?? {};
    this.currentState = state;
    // Skill 200 still has the plain plate, 201 the green one.
    const plate = skill_id > LAST_PLAIN_SKILL ? 'FStaffSkill_GreenBg_png' : 'FCommon_IconBg122_png';
    this.imgBack.source = skill_id ? plate : 'FStaffSkill_Empty_png';
    this.imgIcon.source = skill_id ? lumo.IconHelper.getStaffSkillIcon(skill_id) : null;
    this.lblLevel.text = skill_id ? level : '';
    // Skill 12 takes its name from text 204012.
    this.lblName.text = skill_id ? text(SKILL_NAMES + skill_id) : '';
  }
}
