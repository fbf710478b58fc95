import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Celebration } from '../Celebration.ts';

/** The frames at which the veil is down, begins to lift, and is gone. */
interface VeilFrames {
  down: number;
  lifts: number;
  gone: number;
}

/** Darkens the screen behind one sprite or one line. */
export abstract class Veil<Result = unknown> extends Celebration<Result> {
  declare effectBackground: Group;

  /** Down, and up again; `ended` runs when it has gone. */
  protected playVeil({ down, lifts, gone }: VeilFrames, ended = (): void => this.onClose()): void {
    NTweenAction.create(this.effectBackground)
      .set()
      .alphaTo(0)
      .next(down)
      .alphaTo(1)
      .wait(lifts)
      .next(gone)
      .alphaTo(0)
      .play(ended);
  }
}
