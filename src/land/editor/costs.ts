// What building costs. The practice server charges by the same sums.

interface Ground {
  SizeWidth: number;
  SizeHeight: number;
}

export const EXPANSION_CARD = 9104;

export const cellsOf = ({ SizeWidth, SizeHeight }: Ground): number => SizeWidth * SizeHeight;

export const shopCost = (perCell: number, size: Ground): number => perCell * cellsOf(size);

interface Enlargement {
  from: Ground;
  to: Ground;
  perCell: number;
  /** Of the shop's level, per mille. */
  coefficient: number;
  /** So many cards (`Value1`) stand for so much cash (`Value2`). */
  rate: { Value1: number; Value2: number };
}

/** The cards that the added ground is worth. */
export function expansionCards({ from, to, perCell, coefficient, rate }: Enlargement): number {
  // One division, at the end: a whole number of cards must not be rounded up for a trace too much.
  return Math.ceil((rate.Value1 * coefficient * (cellsOf(to) - cellsOf(from)) * perCell) / (1000 * rate.Value2));
}
