import type { Failure } from '../../net/request.ts';

const usedUp = new WeakSet<object>();

/**
 * Whether a record tells what the next purchase costs. Nobody knows that from one purchase until the next record, so what
 * costs something is locked meanwhile.
 */
export const isCurrent = <R extends object>(record: R | null | undefined): record is R =>
  record != null && !usedUp.has(record);

/**
 * For a request after which the record's price, or what is free, is another:
 *
 *     request(id, fields, usesUp(() => this.record, askRecord))
 */
export function usesUp(record: () => object | null | undefined, askRecord: () => unknown) {
  let isUnheard = false;
  const free = (): void => {
    const told = record();
    if (told && !isUnheard) usedUp.add(told);
  };
  free();
  return {
    // A record that was asked for before the purchase may have come meanwhile.
    free,
    failed(why: Failure): void {
      if (why === 'refused') usedUp.delete(record() ?? {});
      if (why !== 'silence') return;
      free();
      // The next one is asked for now, and tells what this has left.
      isUnheard = true;
    },
    reads: askRecord,
  };
}
