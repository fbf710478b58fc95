import { lumo } from '../../lumo.ts';
import { ArraySort } from '../sharedEnums.ts';

/** Sorts lists in place by the numbers in their elements' fields. */
export class SortTools {
  /** Later keys decide among elements that are equal in the earlier ones. Without an order a key sorts descending. */
  static MoreKeysSorter<T>(list: T[], keys: readonly (keyof T)[], orders: readonly ArraySort[]): void {
    list.sort((a, b) => {
      for (const [i, key] of keys.entries()) {
        const difference = Number(a[key]) - Number(b[key]);
        if (difference) return orders[i] === ArraySort.UPPER ? difference : -difference;
      }
      return 0;
    });
  }

  static sortMap<T>(list: T[], key: keyof T, ascending = true): void {
    lumo.Utils.sortMap(list, key, ascending);
  }
}
