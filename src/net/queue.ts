// Decides what may go out, and keeps every request until nothing more comes of it.

import { lumo } from '../lumo.ts';
import type { Errand, State } from './Errand.ts';
import { hearing } from './hearing.ts';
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
/** In the order they were asked. */
let all: readonly Errand[] = [];
/** Gets no answer, and waits for a line. */
let untold: AnyRequest[] = [];
/** The ids of the requests whose answers tell the player's state. */
let stateIds: ReadonlySet<number> = new Set();

export const inState = (state: State): Errand[] => all.filter((errand) => errand.state === state);
export const waiting = (): Errand[] => all.filter(({ isWaiting }) => isWaiting);
/** In the order they were sent. */
export const answerable = (): Errand[] =>
  all.filter(({ mayBeAnswered }) => mayBeAnswered).toSorted((one, other) => one.place - other.place);

/** The player sees at once what he has done, however long it has to wait for its turn. */
export function begin(errand: Errand): void {
  if (road === 'closed') return;
  all = [...all, errand];
  advance(errand);
}

/**
 * A deed waits while the state is being read: what is told then would know nothing of it, or would not tell it from the lost
 * one that adds to the same.
 */
function isHeldUp(errand: Errand): boolean {
  if (errand.onlyAsks || errand.state === 'sent') return false;
  return road === 'reading' || inState('lost').some(({ id, options }) => id === errand.id && options.addsTo);
}

/** Those of one id go one after the other. */
const firstOf = (id: number): Errand | undefined => waiting().find((one) => one.id === id && !isHeldUp(one));

/** Sends it as soon as it may go. */
function advance(errand: Errand): void {
  if (isHeldUp(errand)) return errand.ahead.takeBack();
  errand.ahead.show();
  const isNext = errand.options.atOnce || firstOf(errand.id) === errand;
  if (road === 'broken' || errand.state !== 'queued' || !isNext) return;
  errand.leave(all.some(({ id, isStillAdding }) => id === errand.id && isStillAdding));
  lumo.CSocket.requestWithCallback(errand.message);
}

export function goOn(): void {
  all = all.filter(({ isOver }) => !isOver);
  // Once no other of its id waits: what is read now would overwrite what that one has changed ahead of its answer.
  for (const errand of all.filter(({ isUnread, id }) => isUnread && !firstOf(id))) errand.read();
  for (const errand of waiting()) advance(errand);
}

/** Whether the player's state is known over this line. */
export function isOpen(): boolean {
  if (road === 'reading' && !waiting().some(({ id }) => stateIds.has(id))) road = 'open';
  return road === 'open';
}

export function tell(message: AnyRequest): void {
  if (road === 'broken') return void untold.push(message);
  lumo.CSocket.requestWithCallback(message);
  hearing.told();
}

/** The line has broken. */
export function interruptRequests(): void {
  road = 'broken';
  for (const errand of all) errand.fall();
}

/** Another line stands. */
export function resume(readAll: () => void, ids: ReadonlySet<number>): void {
  [road, stateIds] = ['reading', ids];
  for (const message of untold.splice(0)) tell(message);
  readAll();
}

/** The session is over for all who wait. */
export function close(end: (left: readonly Errand[]) => void): void {
  const left = all;
  [road, all, untold] = ['closed', [], []];
  end(left);
  road = 'open';
}
