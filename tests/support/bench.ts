/** One line of the table that `npm run bench` prints. */
export interface Measure {
  name: string;
  value: number;
  /** Empty for a plain count. */
  unit: 'ms' | 's' | 'MB' | '%' | 'fps' | '';
  /** The most it may be, or the least for frames a second. */
  budget?: number;
}

/** It gets the words after its name in the command, and the milliseconds that it may take where they choose nothing. */
export type Bench = (words: string[], patience: number) => Promise<Measure[]>;

/** What every file in `tests/bench/` exports. */
export interface BenchFile {
  default: Bench;
  /**
   * Where it goes through the game's screens: which ones the words choose. It fails for a word that means nothing, and
   * is asked before anything is built. Such a bench has the time that the others leave.
   */
  screens?: (words: string[]) => Promise<unknown>;
  /** Its figures depend on what goes over the wire: the client has to be packed as players get it. */
  weighs?: boolean;
  /** It takes so long that the others would lack the time. */
  isByNameOnly?: boolean;
}

/** The value that this part of all values stays below. */
export function share(values: number[], part: number): number {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length * part)];
}

export function median(values: number[]): number {
  return share(values, 0.5);
}
