import { Group } from '../../engine/display/Group.ts';
import type { StaffSkillEntry } from '../model/StaffModel.ts';
import { StaffSkillItem } from './StaffSkillItem.ts';

const MOST = 7;

/** A member's skills side by side, as many as a row has room for. One whose `state` is 0 is grey. */
export class StaffSkillStrip extends Group {
  constructor() {
    super();
    this.setLayout({ layout: 'row', gap: 6, verticalAlign: 'middle' });
  }

  get cells(): StaffSkillItem[] {
    return this.children as StaffSkillItem[];
  }

  set skills(skills: readonly (StaffSkillEntry & { state?: number })[]) {
    // One cell, unseen, keeps the row's height for whoever has no skill yet.
    const count = Math.min(Math.max(skills.length, 1), MOST);
    while (this.cells.length < count) this.addChild(new StaffSkillItem());
    this.cells.forEach((cell, n) => {
      cell.visible = n < count;
      cell.alpha = skills[n] ? 1 : 0;
      if (skills[n]) cell.setSkill(skills[n].skill_id, skills[n].level, skills[n].state === 0);
      else cell.setEmpty();
    });
    this.placeCells(count);
  }

  /** Places so many, where no layout does. */
  protected placeCells(_count: number): void {}
}
