/*
 * Shows news in a masked group and, from two lines on, slides them upwards in turn. Two labels
 * share the work: place sets one at rest and the other just below it, then both move up by the
 * group's height. A running rotation ignores further calls of show, so stop has to come first if
 * other lines are to take over.
 */
import type { Stop } from '../../../core/chores.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { Rect } from '../../../engine/geometry.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { Tween } from '../../../engine/time/Tween.ts';
import { lumo } from '../../../lumo.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';

const [TURN, SLIDE] = [5000, 1000];
/** A line is in its place after a glance, and settles there. */
const swiftly = (share: number): number => 1 - (1 - share) ** 5;

/** One line of news at a time; several take turns, sliding up. */
export class StockNewsStrip extends CComponent {
  declare m_pMsgGroup: Group;
  declare UpMsg: Label;
  declare DownMsg: Label;

  private stopTurning: Stop | null = null;

  protected override usualSkin(): AnySkin {
    return lumo.StockNewsStripSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The mask hides the lower label while it waits at y = height, and the upper one once it has
    // slid out.
    this.m_pMsgGroup.mask = new Rect(0, 0, this.m_pMsgGroup.width, this.m_pMsgGroup.height);
  }

  /** Lines that are taking turns are not interrupted. */
  show(lines: readonly string[]): void {
    if (this.stopTurning) return;
    if (lines.length < 2) return this.place(lines[0], '');
    let index = 0;
    const slide = (): void => {
      // The first argument is read before the second moves index on. Three lines give the pairs 0
      // and 1, 1 and 2, 2 and 0.
      this.place(lines[index], lines[(index = (index + 1) % lines.length)]);
      for (const line of [this.UpMsg, this.DownMsg])
        this.tween(line).to({ y: line.y - this.m_pMsgGroup.height }, SLIDE, swiftly);
    };
    // The handle also marks that turns are running, which is what show checks.
    this.stopTurning = this.every(TURN, slide);
    slide();
  }

  stop(): void {
    this.stopTurning?.();
    this.stopTurning = null;
  }

  private place(upper: string, lower: string): void {
    // A slide still under way would go on moving the labels after their places are set, so it is
    // removed first.
    for (const line of [this.UpMsg, this.DownMsg]) Tween.removeTweens(line);
    Object.assign(this.UpMsg, { text: upper, y: 0 });
    Object.assign(this.DownMsg, { text: lower, y: this.m_pMsgGroup.height });
  }
}
