import { DisplayObject } from '../display/DisplayObject.ts';
import { clock } from '../time/Clock.ts';
import { resources, Resources } from './Resources.ts';
import { whenWhole } from './whenWhole.ts';

/** Milliseconds. Any longer, and the tap seems to have done nothing. */
export const MOMENT = 400;

/**
 * Call it while an object is made. When it comes on the stage, it stays veiled until the pictures that were asked for
 * meanwhile are there and its letters are drawn, but never for longer than its patience. With its pictures at hand it
 * loses no frame. `told` is called when it begins to wait, and when it can be seen.
 */
export function showWhenWhole(object: DisplayObject, patience = MOMENT, told = (): void => {}): void {
  const mark = resources.mark();
  object.once(DisplayObject.ADDED_TO_STAGE, () => {
    let stopWaiting: (() => void) | undefined;
    let isLaidOut = false;
    let isComing = (): boolean => resources.awaitsPictures(mark);
    // It fills itself within a moment. What is asked for later is no concern of one that may wait longer.
    const stopCounting = clock.after(MOMENT, () => (isComing = resources.comingSince(mark)));
    const veil = (): void => {
      if (object.veiled || !isComing()) return;
      object.veiled = true;
      // In this order: its letters are drawn while its pictures are on their way.
      stopWaiting = whenWhole(() => isLaidOut && object.node.drawAhead() && !isComing(), patience, end);
      told();
    };
    const end = (): void => {
      stopWaiting?.();
      stopCounting();
      resources.off(Resources.AWAITED, veil);
      object.off(DisplayObject.REMOVED_FROM_STAGE, end);
      if (!stopWaiting) return;
      object.veiled = false;
      told();
    };
    clock.callLater(() =>
      clock.callLater(() => {
        isLaidOut = true;
        if (!stopWaiting) end();
      }),
    );
    veil();
    // Lists make their rows, and ask for their pictures, in the layout just before the first painting.
    resources.on(Resources.AWAITED, veil);
    object.on(DisplayObject.REMOVED_FROM_STAGE, end);
  });
}
