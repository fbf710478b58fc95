import { Group } from '../../engine/display/Group.ts';
import type { StaffSkillEntry } from '../model/StaffModel.ts';
import { StaffSkillItem } from './StaffSkillItem.ts';

/** So many sockets always show; a member with more skills gets cells for as many as a row has room for. */
const CELLS = { least: 5, most: 7 };

/** A member's skills side by side. One whose `state` is 0 is grey. */
export class StaffSkillStrip extends Group {
  constructor() {
    super();
    this.setLayout({ layout: 'row', gap: 4, verticalAlign: 'middle' });
  }

  get cells(): StaffSkillItem[] {
    return this.children as StaffSkillItem[];
  }

  set skills(skills: readonly (StaffSkillEntry & { state?: number })[]) {
    const count = Math.min(Math.max(skills.length, CELLS.least), CELLS.most);
    while (this.numChildren < count) this.addChild(new StaffSkillItem());
    this.cells.forEach((cell, n) => {
      cell.visible = n < count;
      if (skills[n]) cell.setSkill(skills[n].skill_id, skills[n].level, skills[n].state === 0);
      else cell.setEmpty();
    });
  }
}
