import { Scroller } from '../../../engine/kit/Scroller.ts';
import { TouchEvent } from '../../../engine/events.ts';
import type { List } from '../../../engine/kit/List.ts';
import { Ease, Tween } from '../../../engine/time/Tween.ts';
import type { WheelCell } from './DecodeNumberItem.ts';

/** A figure is so high; figure d stands in the middle at d times that. */
export const CELL = 80;
const LAST = 9;
const PER_PIXEL = 2;
const LONGEST_SNAP = 1000;

interface Chores {
  listen(source: Scroller, type: string, listener: () => unknown): unknown;
  tween<T extends object>(target: T): Tween<T>;
}

/** One wheel of the lock. It always comes to rest on a figure. */
export class CodeWheel {
  /** The figure on which it stands, or to which it is turning. */
  digit = 0;
  /** Setting a scroller's position ends the tweens of the scroller itself, so they run on this. */
  private readonly turning = {};
  private grippedAt = -1;

  constructor(
    private readonly view: Chores,
    private readonly scroller: Scroller,
    private readonly list: List,
    private readonly dialled: () => void,
  ) {
    list.virtual = false;
    view.listen(scroller, Scroller.CHANGE_END, () => this.rest());
    view.listen(scroller, TouchEvent.BEGIN, () => {
      Tween.removeTweens(this.turning);
      this.grippedAt = scroller.scrollY;
    });
    // A finger that stops a turning wheel and does not move it leaves it between two figures.
    const release = (): void => {
      if (this.grippedAt === scroller.scrollY && scroller.scrollY !== CELL * this.digit) this.rest();
      this.grippedAt = -1;
    };
    view.listen(scroller, TouchEvent.END, release);
    view.listen(scroller, TouchEvent.RELEASE_OUTSIDE, release);
  }

  set lock(lock: boolean) {
    const figures = Array.from({ length: LAST + 1 }, (_, number): WheelCell => ({ number, lock }));
    this.list.dataSource = [{ number: '-1', lock }, ...figures, { number: '-1', lock }];
  }

  /** Where it stands now, also while it is still rolling. */
  read(): number {
    if (!Tween.has(this.turning)) this.digit = this.nearest;
    return this.digit;
  }

  turnTo(digit: number, longest = Infinity): void {
    Tween.removeTweens(this.turning);
    this.digit = digit;
    const [from, to] = [this.scroller.scrollY, CELL * digit];
    const time = Math.min(longest, PER_PIXEL * Math.abs(to - from));
    this.view
      .tween(this.turning)
      .follow(time, (share) => (this.scroller.scrollY = share < 1 ? from + (to - from) * Ease.sineOut(share) : to));
  }

  private get nearest(): number {
    return Math.max(0, Math.min(LAST, Math.round(this.scroller.scrollY / CELL)));
  }

  private rest(): void {
    this.turnTo(this.nearest, LONGEST_SNAP);
    this.dialled();
  }
}
