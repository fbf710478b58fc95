import { StaffSkillStrip } from '../../staff/widgets/StaffSkillStrip.ts';

const ROOM = 167;
const CELL = 48;
/** From one sign to the next, at the most. */
const PITCH = 47;
const LEVEL = 18;
const LINE = 41;

/** A member's skills beside his portrait: the fewer, the larger. Their levels are always as large. */
export class TeamSkills extends StaffSkillStrip {
  constructor() {
    super();
    this.setLayout({ layout: 'free' });
  }

  protected override placeCells(count: number): void {
    const pitch = Math.min(PITCH, ROOM / count);
    const scale = Math.min(0.84, (pitch - 1) / CELL);
    // Close together, a level must not lie on the next sign.
    const right = scale < 0.75 ? 0 : -3;
    const top = (LINE - CELL * scale) / 2;
    for (const [n, cell] of this.cells.entries()) {
      Object.assign(cell, { x: n * pitch, y: top, scaleX: scale, scaleY: scale });
      Object.assign(cell.m_pLevel, { size: LEVEL / scale, right: right / scale, bottom: -7 / scale });
    }
  }
}
