import { colours } from '../../ui/skins/look.ts';
import { StaffSkillStrip } from './StaffSkillStrip.ts';

const ROOM = { width: 196, height: 46 };
/** So many have room for large signs. */
const FEW = 4;
/** Large signs have their levels on them, small ones below. */
const LARGE = {
  sign: 42,
  level: { size: 19, textColor: colours.white, stroke: 4, horizontalCenter: null, right: -3, bottom: -5 },
};
const SMALL = {
  sign: 27,
  level: { size: 18, textColor: colours.text, stroke: 0, right: null, horizontalCenter: 0, bottom: -20 },
};

/** A member's skills in one row on the light foot of his card: large where they are few. */
export class StaffSkillBand extends StaffSkillStrip {
  constructor() {
    super();
    this.setLayout({ layout: 'free' });
    Object.assign(this, ROOM);
  }

  protected override placeCells(count: number): void {
    const { sign, level } = count > FEW ? SMALL : LARGE;
    const pitch = Math.min(sign + 6, ROOM.width / count);
    const start = (ROOM.width - (count - 1) * pitch - sign) / 2;
    for (const [n, cell] of this.cells.entries()) {
      Object.assign(cell, { x: start + n * pitch, width: sign, height: sign });
      Object.assign(cell.m_pLevel, level);
    }
  }
}
