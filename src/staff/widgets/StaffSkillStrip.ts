import { Group } from '../../engine/display/Group.ts';
import { Shape } from '../../engine/kit/Shape.ts';
import { colours } from '../../ui/skins/look.ts';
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

const BAND = { width: 202, height: 42, pitch: 47, cell: 48, scale: 0.8 };
/** So many fit in the row at full size. Of more the signs are smaller, and the levels hang below them as large as ever. */
const ROOMY = 5;
const LEVEL = { size: 17, right: -2, bottom: -5 };

/** On a dark band that grows up from a card's foot, in one row, so that they leave the face free. */
export class StaffSkillBand extends StaffSkillStrip {
  private readonly plate = new Shape();
  private cellsPlaced = 0;

  constructor() {
    super();
    this.setLayout({ layout: 'free' });
    this.addChild(this.plate);
  }

  override get cells(): StaffSkillItem[] {
    return this.children.slice(1) as StaffSkillItem[];
  }

  protected override placeCells(count: number): void {
    // Cards are used again as their list scrolls, mostly for as many skills.
    if (count === this.cellsPlaced) return;
    this.cellsPlaced = count;
    const { width, height, cell: size } = BAND;
    const pitch = Math.min(BAND.pitch, (width - 4) / count);
    const scale = count > ROOMY ? (pitch - 1) / size : BAND.scale;
    const top = -height - 4;
    this.plate.clear();
    // It hides the light edge of the foot, and has its own.
    this.plate
      .rect(0, top, width, 10 - top)
      .fill(colours.frame)
      .rect(0, top, width, 3)
      .fill(0xffffff, 0.45);
    for (const [n, cell] of this.cells.entries()) {
      cell.scaleX = cell.scaleY = scale;
      cell.x = (width - (count - 1) * pitch - size * scale) / 2 + n * pitch;
      cell.y = top + (count > ROOMY ? 4 : 6);
      const bottom = count > ROOMY ? -11 : LEVEL.bottom;
      Object.assign(cell.m_pLevel, { size: LEVEL.size / scale, right: LEVEL.right / scale, bottom: bottom / scale });
    }
  }
}
