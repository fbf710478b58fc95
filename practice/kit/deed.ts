/**
 * A deed is one rule, or one thing that fell due: it happens whole or not at all. What it tells the players waits until
 * it has come through. Deeds never wait for anything, so the one that runs can be kept here.
 */
import { copyOf, isAlike } from '../merge.ts';

/** Where a push goes, seen from the answer of the request that caused it. */
export type Side = 'before' | 'after' | 'never';

interface Word {
  side: Side;
  /** Of several words with one topic only the last is said, as with a balance. */
  topic?: string;
  say(isEarly: boolean): void;
}

interface Deed {
  /** How each record looked when the deed first reached for it. */
  before: Map<object, object>;
  /** How records look after changes on which no figure depends. */
  seen: Map<object, object>;
  words: Word[];
}

const running: Deed[] = [];
let chosenSide: Side | undefined;
/** How the records looked that were reached for between two deeds: a test may have changed them. */
const between = new Map<object, object>();
/** The last copy made of each record; none is ever changed. */
const copies = new WeakMap<object, object>();
let noted: Set<object> | undefined;
let isLooking = false;

/** Runs `work`; if it throws, every record that was `watch`ed meanwhile is put back and nothing is said. */
export function deed<T>(work: () => T): T {
  const own: Deed = { before: new Map(), seen: new Map(), words: [] };
  running.push(own);
  let result: T;
  try {
    result = work();
  } catch (error) {
    for (const [record, copy] of own.before) putBack(record as Record<string, unknown>, copy);
    throw error;
  } finally {
    running.pop();
  }
  const outer = running.at(-1);
  if (outer) outer.words.push(...own.words);
  else own.words.filter(isLastOnItsTopic).forEach(say);
  return result;
}

/** Only what a deed reaches for is copied, so undoing costs the same in a small world and in a large one. */
export function watch<T extends object>(record: T): T {
  noted?.add(record);
  if (isLooking) return record;
  // What the innermost deed has, all around it have too.
  if ((running.at(-1)?.before ?? between).has(record)) return record;
  let copy = copies.get(record);
  // Most requests only ask, and comparing costs less than copying.
  if (!copy || !isAlike(record, copy)) copies.set(record, (copy = copyOf(record)));
  if (!running.length) between.set(record, copy);
  for (const { before } of running) if (!before.has(record)) before.set(record, copy);
  return record;
}

/** What was just done to the record follows from the time alone, or from what others were told. */
export function countsAsLooking(record: object): void {
  running.at(-1)?.seen.set(record, copyOf(record));
}

/** For work that changes nothing: copying all that it reaches for would cost more than the work itself. */
export function looking<T>(work: () => T): T {
  const outer = isLooking;
  isLooking = true;
  try {
    return work();
  } finally {
    isLooking = outer;
  }
}

/** Runs `work`, and answers the records on which it depends. */
export function recordsBehind(work: () => void): Set<object> {
  const outer = noted;
  const own = (noted = new Set<object>());
  try {
    work();
  } finally {
    noted = outer;
    for (const record of own) outer?.add(record);
  }
  return own;
}

/** Tells of a record whether it is no longer as the last deed left it. */
export function changesSoFar(): (record: object) => boolean {
  const { before, seen } = running.at(-1)!;
  const all = new Map([...before, ...between]);
  between.clear();
  return (record) => {
    const copy = all.get(record);
    return copy !== undefined && !isAlike(record, seen.get(record) ?? copy);
  };
}

/** The records that the running deed has changed so far. */
export function changedRecords(): object[] {
  const { before, seen } = running.at(-1)!;
  return [...before].flatMap(([record, copy]) => (isAlike(record, seen.get(record) ?? copy) ? [] : record));
}

function putBack(record: Record<string, unknown>, copy: object): void {
  if (isAlike(record, copy)) return;
  for (const key of Object.keys(record)) delete record[key];
  Object.assign(record, copyOf(copy));
}

/** Says it when the running deed has come through, or at once when none runs. */
export function sayLater(word: Word): void {
  const placed = { ...word, side: chosenSide ?? word.side };
  if (running.length) running.at(-1)!.words.push(placed);
  else say(placed);
}

function say(word: Word): void {
  if (word.side !== 'never') word.say(word.side === 'before');
}

const isLastOnItsTopic = ({ topic, side }: Word, n: number, words: Word[]): boolean =>
  !topic || n === words.findLastIndex((other) => other.topic === topic && other.side === side);

const placing =
  (side: Side) =>
  <T>(work: () => T): T => {
    const outer = chosenSide;
    chosenSide = side;
    try {
      return work();
    } finally {
      chosenSide = outer;
    }
  };

/** Whatever `work` pushes goes out after the answer, the bag's pushes too. */
export const afterAnswer = placing('after');
/** Whatever `work` would push is left out: for changes that the answer itself tells. */
export const untold = placing('never');
