// Decides whether a deed is done that got no answer. It is if the player's state, read since, shows that what it `addsTo` has
// moved, and nothing before it can have done that. Otherwise nobody knows, and the player is told to look.

import { lumo } from '../lumo.ts';
import type { Errand } from './Errand.ts';

/**
 * A deed without an answer, until the player's state is here. The next of its id, which may add to the same, waits until
 * then, and whoever does the same again waits with it.
 */
interface Doubt {
  readonly deed: Errand;
  /** An answer has come after all. */
  readonly isDone: boolean;
  /** What may tell. What is asked for later, as the prices are time and again, is not waited for. */
  awaited?: readonly Errand[];
}

export let doubts: readonly Doubt[] = [];
/** Whose state is still to be asked for: after the last of its id, whose change would be overwritten. */
let unread: readonly Errand[] = [];

export function doubt(deed: Errand, isDone = false): void {
  doubts = [...doubts, { deed, isDone }];
}

export function believe(deed: Errand): void {
  doubts = doubts.filter((one) => one.deed !== deed);
}

export function readAfter(errand: Errand): void {
  unread = [...unread, errand];
}

export function readState(underWay: readonly Errand[]): void {
  const ready = unread.filter(({ id }) => !underWay.some((one) => one.id === id));
  unread = unread.filter((errand) => !ready.includes(errand));
  for (const { audience, options } of ready) audience.attempt(() => options.reads?.());
}

/** Once the state is here, the windows of each deed go on where it shows that it is done. Else the player had better look. */
export function settleDoubts(waiting: readonly Errand[]): void {
  for (const one of doubts) if (!unread.includes(one.deed)) one.awaited ??= waiting.filter(({ onlyAsks }) => onlyAsks);
  const ended = doubts.filter(({ awaited }) => awaited && !awaited.some((question) => waiting.includes(question)));
  if (!ended.length) return;
  doubts = doubts.filter((one) => !ended.includes(one));
  for (const { deed } of ended) deed.audience.free();
  const unclear = ended.filter(({ deed, isDone }) => !isDone && !deed.isSeenDone);
  for (const one of ended) if (!unclear.includes(one)) one.deed.audience.tell((outcomes) => outcomes.done?.());
  lumo.UpManager.renewCurrentPanel();
  if (unclear.some(({ deed }) => deed.isTapped && !deed.options.aside))
    lumo.MessageTip.AddMessageInfo2Tag('request.unheard');
}

/** The session is over. */
export function forgetDoubts(): void {
  const ended = doubts;
  [doubts, unread] = [[], []];
  for (const { deed } of ended) deed.audience.free();
}
