import { StaffSkillStrip } from './StaffSkillStrip.ts';

const ROOM = 194;
const CELL = 48;
/** From one sign to the next, at the most. */
const PITCH = 44;
const LEVEL = 17;
/** A level would hide a sign that is smaller than this: it hangs below it. */
const SMALL = 0.7;
const ON_SIGN = { right: -3, bottom: -6 };
const BELOW = { right: 2, bottom: -16 };

/** A member's skills in one row across his portrait: the fewer, the larger. Their levels are always as large. */
export class StaffSkillBand extends StaffSkillStrip {
  constructor() {
    super();
    this.setLayout({ layout: 'free' });
    this.width = ROOM;
  }

  protected override placeCells(count: number): void {
    const pitch = Math.min(PITCH, ROOM / count);
    const scale = Math.min(0.8, (pitch - 1) / CELL);
    const start = (ROOM - (count - 1) * pitch - CELL * scale) / 2;
    const { right, bottom } = scale < SMALL ? BELOW : ON_SIGN;
    for (const [n, cell] of this.cells.entries()) {
      Object.assign(cell, { x: start + n * pitch, scaleX: scale, scaleY: scale });
      Object.assign(cell.m_pLevel, { size: LEVEL / scale, right: right / scale, bottom: bottom / scale });
    }
  }
}
