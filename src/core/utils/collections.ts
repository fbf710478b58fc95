/*
 * Helpers for rows, keyed tables and lists. Building a table is left to `keyRows`, and the results
 * are plain objects that the other helpers read through their own names. Sorting, inserting and
 * removing change the list they are given, while the copying helpers return a new one. How absent
 * input is treated differs from helper to helper, so look before swapping one for another.
 */
import { dictionary, type KeyedTable, keyRows } from '../tables/KeyedTable.ts';

type Absent = null | undefined;
type Table = object | Absent;

export function arrayToMap<T extends object>(rows: readonly T[] | Absent, key: keyof T & string): KeyedTable<T> {
  return keyRows(rows ?? [], key);
}

/** Absent or empty rows come back as they are: an empty list reads like an empty table. */
export function arrayToMap2<T extends object>(
  rows: readonly T[],
  first: keyof T & string,
  second: keyof T & string,
): KeyedTable<T>;
/**
 * Callers whose list may be absent get a result that may be absent; those with a certain list fall
 * under the signature above and need no test.
 */
export function arrayToMap2<T extends object>(
  rows: readonly T[] | Absent,
  first: keyof T & string,
  second: keyof T & string,
): KeyedTable<T> | Absent;
export function arrayToMap2<T extends object>(
  rows: readonly T[] | Absent,
  first: keyof T & string,
  second: keyof T & string,
): KeyedTable<T> | Absent {
  return rows?.length ? keyRows(rows, first, second) : (rows as unknown as KeyedTable<T> | Absent);
}

export function mapSize(table: object): number {
  return Object.keys(table).length;
}

export const objectLenght = mapSize;

export function arrayValues<T>(table: { [key: string]: T }): T[];
export function arrayValues<T>(table: { [key: string]: T } | Absent): T[] | Absent;
export function arrayValues<T>(table: { [key: string]: T } | Absent): T[] | Absent {
  // Absent input comes back as it is, where `map2Array` turns it into an empty list.
  return table ? Object.values(table) : (table as Absent);
}

export function map2Array<T>(table: { [key: string]: T } | Absent): T[] {
  return Object.values(table ?? {});
}

export function isEmptyObject(table: Table): boolean {
  // `for...in` also visits inherited names, so one on the prototype makes the table count as
  // filled. Null and undefined give no names and count as empty.
  for (const _ in table) return false;
  return true;
}

/** A copy without functions and inherited names; a keyed table keeps its length. */
export function copyDict<T>(value: T, deep = false): T {
  // Also ends the recursion for null members, whose `typeof` is 'object' too.
  if (value === null || value === undefined) return value;
  const source = value as Record<string, unknown>;
  const copy = (Array.isArray(value) ? [] : dictionary()) as Record<string, unknown>;
  for (const key in source) {
    const member = source[key];
    // Without `deep`, nested objects are shared with the source. With it they are copied in turn,
    // so a structure that contains itself would not end.
    if (typeof member !== 'function') copy[key] = deep && typeof member === 'object' ? copyDict(member, true) : member;
  }
  // A keyed table's length is not enumerable, so the loop above has passed it by. An array's copy
  // sets its own length, and an enumerable one was copied as a normal member.
  const length = Object.getOwnPropertyDescriptor(source, 'length');
  if (length && !Array.isArray(value) && !length.enumerable) Object.defineProperty(copy, 'length', length);
  return copy as T;
}

export function copyArray<T>(list: readonly T[]): T[] {
  return list.slice();
}

export function memset<T>(count: number, value: T): T[] {
  // The slots share one value: an object given here is the same object in each of them.
  return new Array<T>(count).fill(value);
}

export function arrayInsertAt<T>(list: T[], index: number, value: T): void {
  list.splice(index, 0, value);
}

export function arrayRemoveAt(list: unknown[], index: number): void {
  // A negative index counts from the end, so -1 from a failed search would remove the last
  // element.
  list.splice(index, 1);
}

export function isArray(value: unknown): value is unknown[] {
  return Array.isArray(value);
}

function difference<T>(a: T, b: T, key: keyof T): number {
  // Values that are not numbers give NaN, which becomes 0: the rows count as equal, and `sortMap2`
  // goes on to its second key.
  return Number(a[key]) - Number(b[key]) || 0;
}

export function sortMap<T>(list: T[], key: keyof T, ascending?: boolean): void;
export function sortMap<T>(list: T[] | Absent, key: keyof T, ascending?: boolean): T[] | void;
export function sortMap<T>(list: T[] | Absent, key: keyof T, ascending = true): T[] | void {
  // Just this case returns a list; a list that exists is sorted in place and nothing is returned.
  if (!list) return [];
  const sign = ascending ? 1 : -1;
  list.sort((a, b) => sign * difference(a, b, key));
}

export function sortMap2<T>(list: T[], first: keyof T, second: keyof T, ascending = true): void {
  const sign = ascending ? 1 : -1;
  // The sign covers both keys, so descending turns both round: 10/1, 9/1, 9/0.
  list.sort((a, b) => sign * (difference(a, b, first) || difference(a, b, second)));
}

export function apply<Args extends unknown[], Result>(
  operation: (...args: Args) => Result,
  receiver: unknown,
  args: Args,
): Result {
  return operation.apply(receiver, args);
}

/** For faults of the client itself: the event being handled ends here, the game goes on with the next one. */
export function error(message: string): never {
  throw new Error(message);
}
