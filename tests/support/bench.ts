/** One line of the table that `npm run bench` prints. */
export interface Measure {
  name: string;
  value: number;
  /** Empty for a plain count. */
  unit: 'ms' | 's' | 'MB' | '%' | 'fps' | '';
  /** The most it may be, or the least for frames a second. */
  budget?: number;
}

/** What every file in `tests/bench/` exports as its default. */
export type Bench = () => Promise<Measure[]>;

export function median(values: number[]): number {
  const sorted = values.toSorted((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)];
}
