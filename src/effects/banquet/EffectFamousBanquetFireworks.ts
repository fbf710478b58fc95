import type { Group } from '../../engine/display/Group.ts';
import { Celebration } from '../Celebration.ts';
import { lightFirework } from './FamousBanquetFirework.ts';

const LASTS = 2000;

type Placement = [kind: number, x: number, y: number, delay: number, scale: number];

/** By firework type. */
const PLACES: Record<number, Placement[] | undefined> = {
  1: [
    [0, 120, 190, 100, 1],
    [0, 420, 200, 250, 0.8],
    [1, 180, 210, 100, 0.8],
    [1, 580, 820, 780, 0.8],
    [2, 580, 310, 150, 1.1],
    [2, 160, 600, 250, 1.3],
    [3, 330, 760, 850, 1],
    [3, 400, 460, 550, 1],
  ],
  2: [
    [4, 110, 500, 600, 1],
    [4, 350, 800, 630, 2],
  ],
  3: [
    [5, 240, 980, 500, 1.8],
    [5, 150, 400, 700, 1],
    [6, 610, 800, 930, 1.3],
    [6, 375, 500, 780, 2],
    [6, 670, 350, 900, 1.3],
    [6, 550, 400, 950, 2],
  ],
};

/** A firework of the banquet, all over the screen. Its time runs from when it is made, also while it waits. */
export class EffectFamousBanquetFireworks extends Celebration<number> {
  /** Holds the bursts. */
  declare grp_main: Group;

  constructor(private readonly type = 0) {
    super({ skin: 'FamousBanquet/EffectFamousBanquetFireworks', taps: 'noTouches' });
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const [kind, x, y, delay, scale] of PLACES[this.type] ?? []) {
      const place = { kind: `FamousBanquetFirework_${kind}`, x, y, delay, scale };
      this.after(delay, () => lightFirework(this, this.grp_main, place));
    }
    this.after(LASTS, () => this.onClose());
  }

  /** The type is known from the start. */
  override SetData(): void {}
}
