import { company } from '../../practice/company.ts';
import type { Player } from '../../practice/Player.ts';
import { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import { lumo } from '../../src/lumo.ts';

/** What bears the numbers of staff, and is nobody's. */
const COMMON = new Set(['Config', 'Language']);
/** Places and sums can be the same numbers. */
const STAFF = /staff_?id\w*(\[\])?$|staff\w*\[\]$/i;

/**
 * Where the client's models still know the staff of that company: a line for each place. Nobody but the company itself
 * has to do with its staff, so another one that has just logged in may not find any.
 */
export function tracesOf(player: Player): string[] {
  const theirs = new Set(company(player).staff.map(({ staff_id }) => staff_id));
  const found: string[] = [];
  const seen = new Set<unknown>();
  const look = (value: unknown, place: string): void => {
    if (found.length > 20) return;
    if (typeof value === 'number' && theirs.has(value) && STAFF.test(place)) found.push(place);
    if (typeof value !== 'object' || value === null || seen.has(value) || value instanceof DisplayObject) return;
    seen.add(value);
    if (ArrayBuffer.isView(value)) return;
    if (value instanceof Map || value instanceof Set) {
      for (const [key, one] of value.entries()) {
        look(key, `${place} (key)`);
        look(one, `${place}[]`);
      }
      return;
    }
    for (const [key, { value: one }] of Object.entries(Object.getOwnPropertyDescriptors(value))) {
      if (theirs.has(Number(key)) && /staff/i.test(place)) found.push(`${place} (key)`);
      look(one, Array.isArray(value) || /^\d+$/.test(key) ? `${place}[]` : `${place}.${key}`);
    }
  };
  for (const [name, entry] of Object.entries(lumo)) {
    if (COMMON.has(name) || typeof entry !== 'function') continue;
    for (const [key, { value }] of Object.entries(Object.getOwnPropertyDescriptors(entry))) {
      if (typeof value !== 'function' && key !== 'prototype') look(value, `${name}.${key}`);
    }
  }
  return [...new Set(found)];
}
