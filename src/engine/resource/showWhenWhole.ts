import { DisplayObject } from '../display/DisplayObject.ts';
import { clock } from '../time/Clock.ts';
import { resources, Resources } from './Resources.ts';

/** Milliseconds. Any longer, and the tap seems to have done nothing. */
const PATIENCE = 400;

/**
 * Call it while an object is made. When it comes on the stage, it stays veiled until the pictures that were asked for
 * meanwhile are there, but never for long. With its pictures at hand it loses no frame.
 */
export function showWhenWhole(object: DisplayObject): void {
  const mark = resources.mark();
  object.once(DisplayObject.ADDED_TO_STAGE, () => {
    let stopWaiting: (() => void) | undefined;
    let isOver = false;
    const veil = (): void => {
      if (object.veiled || !resources.awaitsPictures(mark)) return;
      object.veiled = true;
      stopWaiting = clock.after(PATIENCE, show);
    };
    const show = (): void => {
      isOver = true;
      object.veiled = false;
      stopWaiting?.();
      resources.off(Resources.AWAITED, veil);
      object.off(DisplayObject.REMOVED_FROM_STAGE, show);
    };
    const look = (): void => {
      if (isOver) return;
      if (object.veiled && resources.awaitsPictures(mark)) clock.callLater(look);
      else show();
    };
    veil();
    // Lists make their rows, and ask for their pictures, in the layout just before the first painting.
    resources.on(Resources.AWAITED, veil);
    object.on(DisplayObject.REMOVED_FROM_STAGE, show);
    clock.callLater(() => clock.callLater(look));
  });
}
