import { TouchEvent } from '../events.ts';
import type { Stage } from './Stage.ts';

/**
 * Gives one gesture all moves of a finger, wherever it goes, until it is lifted: no list scrolls by it, and nothing below
 * gets a tap. The returned function lets the finger go early.
 */
export function holdFinger(
  event: TouchEvent,
  stage: Stage,
  moved: (event: TouchEvent) => void,
  lifted: (event: TouchEvent) => void,
): () => void {
  const onMove = (move: TouchEvent): void => {
    if (move.touchId !== event.touchId) return;
    move.stopImmediatePropagation();
    moved(move);
  };
  // Others hear of the end too: what the finger had pressed must spring back.
  const onEnd = (end: TouchEvent): void => {
    if (end.touchId !== event.touchId) return;
    letGo();
    lifted(end);
  };
  const letGo = (): void => {
    stage.off(TouchEvent.MOVE, onMove, null, true);
    stage.off(TouchEvent.END, onEnd, null, true);
    stage.off(TouchEvent.RELEASE_OUTSIDE, onEnd, null, true);
  };
  stage.on(TouchEvent.MOVE, onMove, null, true, 1000);
  stage.on(TouchEvent.END, onEnd, null, true);
  stage.on(TouchEvent.RELEASE_OUTSIDE, onEnd, null, true);
  event.claim();
  return letGo;
}
