import type { StockPoint } from '../../../../data/schema/messages.d.ts';
import type { ChartPoint } from '../../chart/PriceChart.tsx';
import { placeInRange, type PriceRange, wireScale } from '../prices.ts';

const TIME_LABELS = 7;
const PRICE_LABELS = 5;
/** The running interval begins at this label; the two after it lie ahead. */
const NOW = TIME_LABELS - 3;

/** Seconds from one label of the time axis to the next, and from one price point to the next. */
export interface Pace {
  interval: number;
  point: number;
}

export function timeMarks(intervalStart: number, { interval }: Pace): number[] {
  return Array.from({ length: TIME_LABELS }, (_, n) => intervalStart + (n - NOW) * interval);
}

export function priceMarks({ PriceMin, PriceMax }: PriceRange): number[] {
  return Array.from({ length: PRICE_LABELS }, (_, n) => PriceMin + (n * (PriceMax - PriceMin)) / (PRICE_LABELS - 1));
}

/** From the newest point back to the left edge; a line that is too short repeats its oldest price. */
export function plot(line: readonly StockPoint[], range: PriceRange, intervalStart: number, pace: Pace): ChartPoint[] {
  const across = ((TIME_LABELS - 1) * pace.interval) / pace.point;
  const newest = (NOW * pace.interval + line.at(-1)!.date_time - intervalStart) / pace.point;
  const points: ChartPoint[] = [];
  for (let back = 0; back <= newest; back++) {
    const { price } = line[Math.max(0, line.length - 1 - back)];
    if (price >= 0)
      points.push({ x: (newest - back) / across, y: Math.max(0, placeInRange(range, price / wireScale)) });
  }
  return points;
}
