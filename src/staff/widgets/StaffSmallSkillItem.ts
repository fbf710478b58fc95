/*
 * Fills a tile from one skill entry: the cell draws icon and level, the label below takes the
 * name.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { StaffSkillEntry } from '../model/StaffModel.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import type { StaffSkillItem } from './StaffSkillItem.ts';

/** A skill over its name, as a tile of a list. */
export class StaffSmallSkillItem extends ListItemRenderer<StaffSkillEntry & { isGray?: boolean }> {
  declare m_pSkill: StaffSkillItem;
  declare m_pName: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('staff', 'StaffSmallSkillItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { skill_id, level, isGray } = this.data;
    this.m_pSkill.setSkill(skill_id, level, Boolean(isGray));
    // Id 0 is the empty socket in `setSkill`, so the name is cleared with it; otherwise a tile
    // used again would keep the name it showed before.
    this.m_pName.text = skill_id ? StaffUtil.skillName(skill_id) : '';
  }
}
