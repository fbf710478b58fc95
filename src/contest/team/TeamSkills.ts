import { StaffSkillStrip } from '../../staff/widgets/StaffSkillStrip.ts';

const ROOM = 167;
const CELL = 48;
/** From one sign to the next, at the most. */
const PITCH = 47;
const LEVEL = 18;

/** A member's skills beside his portrait: the fewer, the larger. Their levels are always as large. */
export class TeamSkills extends StaffSkillStrip {
  constructor() {
    super();
    this.setLayout({ layout: 'free' });
  }

  protected override placeCells(count: number): void {
    const pitch = Math.min(PITCH, ROOM / count);
    const scale = Math.min(0.86, (pitch - 1) / CELL);
    for (const [n, cell] of this.cells.entries()) {
      Object.assign(cell, { x: n * pitch, verticalCenter: 0, scaleX: scale, scaleY: scale });
      Object.assign(cell.m_pLevel, { size: LEVEL / scale, right: -3 / scale, bottom: -7 / scale });
    }
  }
}
