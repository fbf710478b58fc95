import { DisplayObject } from './display/DisplayObject.ts';
import { report } from './report.ts';

/** A part of the screen that the rest can do without: a window, a row, a celebration. */
interface Dispensable {
  /** Goes, because it or something in it has failed. False leaves that to whatever holds it. */
  takeAway(): boolean;
}

let tellPlayer = (): void => {};

/** How the player is told that something was taken away. */
export function setFaultNotice(notice: () => void): void {
  tellPlayer = notice;
}

let acting: object | null = null;

/** The view for which a step is taken just now. */
export const whoActs = (): object | null => acting;

/** Takes a step for a view; without one, for whoever has led to it. */
export function actFor(view: object | null, step: () => unknown): void {
  const before = acting;
  acting = view ?? before;
  try {
    step();
  } finally {
    acting = before;
  }
}

/** Takes a step for a view. If it throws, the view is taken away with a notice, and the answer is false. */
export function attempt(view: object | null, step: () => unknown): boolean {
  try {
    actFor(view, step);
    return true;
  } catch (error) {
    report(`${view?.constructor.name ?? 'a step'} failed`, error);
    if (!takeAway(view)) tellPlayer();
    return false;
  }
}

/** Takes away, with a notice, the innermost dispensable thing that is or holds the object, if there is one. */
export function takeAway(broken: object | null): boolean {
  for (let at = broken instanceof DisplayObject ? broken : null; at; at = at.parent) {
    if (!(at as Partial<Dispensable>).takeAway?.()) continue;
    tellPlayer();
    return true;
  }
  return false;
}
