// How stock prices are reckoned. The practice server does it the same way.

/** A price travels as hundredths of what is shown, and that is also what one unit costs in cash. */
export const wireScale = 100;
/** The daily quota is raised by so many units at a time. */
export const quotaStep = 500;
/** The main task whose guide leads through a first purchase and sale. */
export const stockGuide = 10001;

/** So many units are bought there. */
export const guidedUnits = 100;

export interface PriceRange {
  PriceMin: number;
  PriceMax: number;
}

/** From 0 at the lowest price of the range to 1 at the highest. */
export const placeInRange = ({ PriceMin, PriceMax }: PriceRange, shown: number): number =>
  (shown - PriceMin) / (PriceMax - PriceMin);

/** Nine tenths of the one and one of the other: reckoned in hundredths, since fractions would leave a tail of digits. */
const nineTenths = (near: number, far: number): number =>
  (9 * Math.round(near * wireScale) + Math.round(far * wireScale)) / (10 * wireScale);

/** The shown price at which the secretary buys. */
export const bottomPrice = ({ PriceMin, PriceMax }: PriceRange): number => nineTenths(PriceMin, PriceMax);

/** As far above the bottom price as the range goes, seen from its top. */
export const peakPrice = ({ PriceMin, PriceMax }: PriceRange): number => nineTenths(PriceMax, PriceMin);

/** The wire prices of the guide's line, oldest first: down to the buy point, and once bought, all the way up again. */
export function scriptedPrices(
  script: readonly { Price: number; Type: number }[],
  { PriceMin }: PriceRange,
  hasBought: boolean,
): number[] {
  const buyPoint = script.findLastIndex(({ Type }) => Type !== 0 && Type !== 2);
  return (hasBought ? script : script.slice(0, buyPoint + 1)).map(({ Price }) =>
    Math.round(Price * PriceMin * wireScale),
  );
}
