import { copyOf, isRecord } from '../merge.ts';
import { countsAsLooking, watch } from './deed.ts';

/** What the features keep of their own, by the names they gave to `corner`. */
export type Corners = Record<string, unknown>;

/** A company or the world. */
export interface Holder {
  readonly corners: Corners;
}

const names = new Set<string>();
const complete = new WeakSet<object>();

/**
 * A feature's own place in a company's record or in the world's. It holds plain JSON and names other things by id.
 * Fields that a stored corner lacks are taken from `first`.
 *
 *     export const bank = corner('bank', () => ({ loans: [] as Loan[] }));
 *     bank(player).loans.push(loan);
 */
export function corner<T extends object>(name: string, first: () => T & { length?: never }): (holder: Holder) => T {
  claimName(names, 'corners', name);
  return ({ corners }) => {
    // A copy, as `first` may hand out a constant that all companies would then share.
    const kept = (corners[name] ??= copyOf(first())) as T;
    if (!complete.has(kept)) complete.add(fillIn(kept, first()));
    return watch(kept);
  };
}

/** A corner that begins anew whenever `periodOf` gives another answer than last time. */
export function renewed<T extends object, H extends Holder>(
  name: string,
  periodOf: (holder: H) => string | number,
  first: () => T,
): (holder: H) => T {
  const kept = corner(name, () => ({ period: '' as string | number, value: first() }));
  return (holder) => {
    const [state, period] = [kept(holder), periodOf(holder)];
    if (state.period !== period) {
      Object.assign(state, { period, value: copyOf(first()) });
      countsAsLooking(state);
    }
    return state.value;
  };
}

/** Gives a stored record the fields that were added since it was written. */
export function fillIn<T extends object>(stored: T, fresh: T): T {
  const into = stored as Record<string, unknown>;
  for (const [key, value] of Object.entries(fresh)) {
    const old = into[key];
    if (old === undefined) into[key] = copyOf(value);
    else if (isRecord(old) && isRecord(value)) fillIn(old, value);
  }
  return stored;
}

/** Names are what the stored world knows things by, so two features must not hit on the same. */
export function claimName(taken: Set<string>, what: string, name: string): void {
  if (taken.has(name)) throw new Error(`There are two ${what} named ${name}`);
  taken.add(name);
}
