import { Group } from '../../engine/display/Group.ts';
import type { StaffSkillEntry } from '../model/StaffModel.ts';
import { StaffSkillItem } from './StaffSkillItem.ts';

/** A member's skills side by side, as many as a row has room for. One whose `state` is 0 is grey. */
export class StaffSkillStrip extends Group {
  /** One socket keeps the row's height for whoever has no skill yet. */
  protected readonly least: number = 1;
  protected readonly most: number = 7;

  constructor() {
    super();
    this.setLayout({ layout: 'row', gap: 6, verticalAlign: 'middle' });
  }

  get cells(): StaffSkillItem[] {
    return this.children as StaffSkillItem[];
  }

  set skills(skills: readonly (StaffSkillEntry & { state?: number })[]) {
    const count = Math.min(Math.max(skills.length, this.least), this.most);
    while (this.numChildren < count) this.addChild(new StaffSkillItem());
    this.cells.forEach((cell, n) => {
      cell.visible = n < count;
      if (skills[n]) cell.setSkill(skills[n].skill_id, skills[n].level, skills[n].state === 0);
      else cell.setEmpty();
    });
  }
}

/** The first of them down the side of a card. */
export class StaffSkillColumn extends StaffSkillStrip {
  protected override readonly least = 0;
  protected override readonly most = 3;

  constructor() {
    super();
    this.setLayout({ layout: 'column', gap: 8 });
  }
}
