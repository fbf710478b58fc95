/** One line of the table that `npm run bench` prints. */
export interface Measure {
  name: string;
  value: number;
  /** Empty for a plain count. */
  unit: 'ms' | 's' | 'MB' | '%' | 'fps' | '';
  /** The most it may be, or the least for frames a second. */
  budget?: number;
}

/** What every file in `tests/bench/` exports as its default. It gets the words after its name in the command. */
export type Bench = (words: string[]) => Promise<Measure[]>;

/** The value that this part of all values stays below. */
export function share(values: number[], part: number): number {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length * part)];
}

export function median(values: number[]): number {
  return share(values, 0.5);
}
