/*
 * Names the prizes that can fly out of the ghost and works out a random curved way for one of
 * them.
 */
import { BerZerUtils } from '../../core/BerZerUtils.ts';
import type { Point } from '../../engine/geometry.ts';

export interface PrizeKind {
  source: string;
  size: number;
  scale: number;
}

const CANDY = { size: 129, scale: 1 };
const MONEY = { size: 46, scale: 1.5 };

export const PRIZES: readonly PrizeKind[] = [
  { source: 'FActivity_Hallowmas_candies1_png', ...CANDY },
  { source: 'FActivity_Hallowmas_candies2_png', ...CANDY },
  { source: 'FCommon_Silver_png', ...MONEY },
  { source: 'FCommon_Cash_png', ...MONEY },
];

const HALF_OF_SAMPLES = 20;
const between = (from: number, to: number): number => from + Math.random() * (to - from);

/** Up in a bow and down to one side, at least a little way off. */
export function getItemFlyPoints({ x, y }: Point, width: number, height: number) {
  const side = Math.random() < 0.5 ? -1 : 1;
  // On a stage 750 wide the prize lands 60 to 375 to the side, and at least 50 below its start.
  const end = { x: x + side * between(60, width / 2), y: between(y + 50, y + height / 2) };
  // Halfway across and 100 to 300 above the start, which bends the way upwards first.
  const control = { x: (x + end.x) / 2, y: between(y - 300, y - 100) };
  return BerZerUtils.getBerZerPoints(HALF_OF_SAMPLES, { x, y }, end, [control], true);
}
