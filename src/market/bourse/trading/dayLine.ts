// Where a day's prices lie on the chart: the band reaches a tenth above and below the previous close.
import type { BourseLinePoint } from '../../../../data/schema/messages.d.ts';
import { NumberUtil } from '../../../core/NumberUtil.ts';
import { Utils } from '../../../core/Utils.ts';
import type { ChartPoint } from '../../chart/PriceChart.tsx';

const TIME_LABELS = 10;
const PRICE_LABELS = 5;
const BAND = 0.1;

const spread = (count: number, from: number, to: number): number[] =>
  Array.from({ length: count }, (_, n) => from + (n * (to - from)) / (count - 1));

export const timeLabels = (startTime: number, endTime: number): string[] =>
  spread(TIME_LABELS, startTime, endTime).map((time) => Utils.dateFormat('hh:mm', time));

/** From the bottom. The outer two are widened a little, so that a price at its limit reads as inside them. */
export function priceLabels(close: number): string[] {
  const prices = spread(PRICE_LABELS, (1 - BAND) * close, (1 + BAND) * close);
  const margin = (price: number): number => (price > 5 ? 0.02 : 0.005);
  prices[0] -= margin(prices[0]);
  prices[PRICE_LABELS - 1] += margin(prices[PRICE_LABELS - 1]);
  return prices.map((price) => NumberUtil.ConvertNumberDegree(price, close < 1 ? 3 : 2));
}

export const priceLabelSize = (close: number): number => ((1 + BAND) * close >= 100 ? 16 : 20);

/** The newest first. `step` is the share of the day between two points; what lies past its end is left out. */
export function plotDay(line: readonly BourseLinePoint[], open: number, close: number, step: number): ChartPoint[] {
  const heightOf = (price: number): number =>
    close ? Math.max(price - (1 - BAND) * close, 0.001) / (2 * BAND * close) : 0.5;
  return line
    .flatMap(({ price }, n) => (price < 0 ? [] : { x: n * step, y: heightOf(price / 100 || open) }))
    .filter(({ x }) => x <= 1)
    .reverse();
}
