/*
 * Moves the badges and marks of boats and writes their voyage counts. A hop is two endless frame
 * animations on one badge, while a pulse is a single looping tween that first clears whatever
 * tweens the mark still has. Both change scale on the object itself, so a mark has to be brought
 * back to full size before another movement starts from it.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import { Config } from '../../core/tables/Config.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { TradeData } from '../TradeData.ts';
import { type BoatRecord, TradeBoatState } from '../tradeTypes.ts';

/** Whether a boat in that state waits for the player: its badge hops. */
export const isWaitingState = (state: TradeBoatState): boolean =>
  state === TradeBoatState.Ready || state === TradeBoatState.CanSell;

/**
 * Width and height have key frames of their own (10 and 20 against 6 and 25), so they need two
 * actions. Both end at frame 70, which keeps the loops in step: a change to one last frame must be
 * made in the other too.
 */
export function hop(badge: DisplayObject): void {
  const rise = NTweenAction.create(badge, 0, 0, true).loop(true);
  for (const [frame, offset, width] of [
    [10, 9, 90],
    [15, 25, 100],
    [20, 9, 95],
    [35, 0, 100],
    [45, -1.5, 101],
    [70, 0, 100],
  ]) {
    rise.next(frame).offsetToY(offset).scaleToX(width);
  }
  rise.play();
  const squash = NTweenAction.create(badge, 0, 0, true).loop(true);
  for (const [frame, height] of [
    [6, 102],
    [15, 80],
    [25, 104],
    [35, 100],
    [45, 98],
    [70, 100],
  ]) {
    squash.next(frame).scaleToY(height);
  }
  squash.play();
}

/**
 * The default takes the height at the moment of the call. A badge that is caught off its resting
 * place stays there unless the caller passes the resting y.
 */
export function comeToRest(badge: DisplayObject, y = badge.y): void {
  Tween.removeTweens(badge);
  Object.assign(badge, { y, scaleX: 1, scaleY: 1 });
}

const BEAT = 1000 / 6;
const LONGEST_PAUSE = 1500;

/** Each mark keeps a time of its own. */
export function pulse(mark: DisplayObject): void {
  // Without this a second call would leave two loops pulling at the same scales.
  comeToRest(mark);
  Tween.get(mark, { loop: true })
    .wait(Math.random() * LONGEST_PAUSE)
    .to({ scaleX: 0.9 }, BEAT)
    .to({ scaleX: 1 }, BEAT / 2)
    .to({ scaleY: 0.8 }, BEAT / 2)
    .to({ scaleX: 0.95 }, BEAT / 2)
    .to({ scaleY: 1 }, BEAT * 1.5)
    .to({ scaleX: 1 }, BEAT * 1.5);
}

/** Mark-up: the day's voyages that are left, of all. */
export function voyageCount(boat: BoatRecord): string {
  // A count of 0 is falsy and so becomes the red zero; 2 left of 5 reads "2/5".
  const left = TradeData.voyagesLeft(boat) || `<color=${lumo.UIColorTypeStr.Red}>0</color>`;
  return `${left}/${Config.TradeBoat[boat.boat_id].TradeTimesPerDay}`;
}
