// Decides what may go out, and knows who waits and whose answer may still come; not what an answer or its lack means.

import { clock } from '../engine/time/Clock.ts';
import { lumo } from '../lumo.ts';
import { ConfigProto } from './ConfigProto.ts';
import { doubts, forgetDoubts, readState } from './doubts.ts';
import type { Errand } from './Errand.ts';
import { hearing, PATIENCE } from './hearing.ts';
import type { AnyRequest } from './messages.ts';

/** What may go out. */
let road:
  | 'open'
  /** Nothing, until another line stands. */
  | 'broken'
  /** Over a new line the player's state is read before he changes it: only questions. */
  | 'reading'
  /** The session ends. One that is asked again in `failed` would wait on into the next. */
  | 'closed' = 'open';
/** Who has neither been answered nor failed, in the order they asked. */
export let waiting: readonly Errand[] = [];
/** Whose answer may still come, in the order they were sent. Some have failed meanwhile. */
export let sent: readonly Errand[] = [];
/** By id, the last that was sent of those that add to something, as long as its record may still come. */
const added = new Map<number, Errand>();
/** Gets no answer, and waits for a line. */
let untold: AnyRequest[] = [];
/** The ids of the requests whose answers tell the player's state. */
let stateIds: ReadonlySet<number> = new Set();

/** Whoever waits for an answer over this line, the oldest first. */
export const underWay = (): Errand[] => sent.filter((errand) => waiting.includes(errand));

/** Deeds whose answer fell with its line: they wait until the player's state is here. */
export const fallen = (): Errand[] =>
  waiting.filter((errand) => !errand.onlyAsks && errand.sentAt < Infinity && !sent.includes(errand));

/** The player sees at once what he has done, however long it has to wait for its turn. */
export function begin(errand: Errand): void {
  if (road === 'closed') return;
  waiting = [...waiting, errand];
  advance(errand);
}

/** What is told of the player's state now knows nothing of it. */
function isHeldUp(errand: Errand): boolean {
  if (errand.onlyAsks || sent.includes(errand)) return false;
  return road === 'reading' || doubts.some(({ deed }) => deed.id === errand.id && deed.options.addsTo);
}

/** Sends it as soon as it may go: those of one id go one after the other. */
function advance(errand: Errand): void {
  if (isHeldUp(errand)) return errand.ahead.takeBack();
  errand.ahead.show();
  const next = waiting.find((one) => one.id === errand.id && !isHeldUp(one));
  if (road === 'broken' || sent.includes(errand) || (next !== errand && !errand.options.atOnce)) return;
  sent = [...sent, errand];
  errand.leave(added.get(errand.id));
  if (errand.options.addsTo) added.set(errand.id, errand);
  lumo.CSocket.requestWithCallback(errand.message);
}

export function goOn(): void {
  readState(waiting.filter((errand) => !isHeldUp(errand)));
  for (const errand of waiting) advance(errand);
}

/** Whether the player's state is known over this line. */
export function isOpen(): boolean {
  if (road === 'reading' && !waiting.some(({ id }) => stateIds.has(id))) road = 'open';
  return road === 'open';
}

export function tell(message: AnyRequest): void {
  if (road === 'broken') return void untold.push(message);
  lumo.CSocket.requestWithCallback(message);
  hearing.told();
}

/** Whom a message answers. */
export function findAsker(id: number, message: object): Errand | undefined {
  // An error may have been meant for another, and not every server works in order. The login waits for every answer.
  sent = sent.filter(({ endedAt }) => clock.now() - endedAt < PATIENCE || lumo.LoadControl.IS_LOADING);
  return sent.findLast(
    (errand) => ConfigProto.getResProtocol(errand.id) === id && errand.options.isAnswer?.(message) !== false,
  );
}

/** It has got its answer. */
export function strike(errand: Errand): void {
  giveUp([errand]);
  sent = sent.filter((one) => one !== errand);
  // The server works in order: what it had to say of those that had ended before this was sent is here.
  for (const [id, last] of added) if (last.endedBefore <= errand.place) added.delete(id);
}

/** They wait no more, though an answer may still come. */
export function giveUp(errands: readonly Errand[]): void {
  waiting = waiting.filter((errand) => !errands.includes(errand));
  for (const errand of errands) errand.end();
}

/** The line has broken. */
export function interruptRequests(): void {
  [road, sent] = ['broken', []];
}

/** Another line stands. */
export function resume(readAll: () => void, ids: ReadonlySet<number>): void {
  [road, stateIds] = ['reading', ids];
  for (const message of untold.splice(0)) tell(message);
  readAll();
}

/** The session is over for all who wait. */
export function close(end: (left: readonly Errand[]) => void): void {
  const left = waiting;
  [road, waiting, sent, untold] = ['closed', [], [], []];
  added.clear();
  forgetDoubts();
  end(left);
  road = 'open';
}
