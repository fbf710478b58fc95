import { type Dictionary, dictionary } from './tables/KeyedTable.ts';
import { copyDict } from './utils/collections.ts';

/** Values by key; whole-number keys are walked first, ascending. */
export class MapClass<T = unknown> {
  private table: Dictionary<T> = dictionary();

  get(key: string | number): T | undefined {
    return this.table[key];
  }

  set(key: string | number, value: T): void {
    this.table[key] = value;
  }

  /** A key that holds null counts as missing. */
  has(key: string | number): boolean {
    return (this.table[key] ?? null) !== null;
  }

  delete(key: string | number): void {
    delete this.table[key];
  }

  clear(): void {
    this.table = dictionary();
  }

  data(): Dictionary<T> {
    return this.table;
  }

  first(): T | undefined {
    return Object.values(this.table)[0];
  }

  forEach(call: (value: T, index: number) => void): void {
    Object.values(this.table).forEach((value, index) => call(value, index));
  }

  length(): number {
    return Object.keys(this.table).length;
  }

  /** Copies of the values, one level deep. */
  toArray(): T[] {
    return Object.values(this.table).map((value) => copyDict(value));
  }
}
