/*
 * Paints a present from back to front: box, its ribbon, a wider lid that overlaps the box by 12,
 * the lid's ribbon and the bow.
 */
import { shade } from './colour.ts';
import { moulded, raised } from './moulded.ts';
import { at, circle, path, rect, type Svg } from './svg.ts';

/** A present in its own colours, 200 wide and high. */
export function present(colour: string, ribbon: string): Svg {
  const [dark, tied] = [shade(colour, 0.3), shade(ribbon, 0.34)];
  // `side` is -1 or 1 and mirrors the loop around the knot at its origin.
  const loop = (side: number): Svg =>
    path(`M0 0C${side * 14} -54 ${side * 82} -62 ${side * 80} -16C${side * 78} 16 ${side * 28} 14 0 0Z`, ribbon);
  return raised(
    moulded(rect(28, 88, 144, 104, colour, 12), 9, dark) +
      moulded(rect(84, 88, 32, 104, ribbon), 6, tied) +
      moulded(rect(16, 62, 168, 38, shade(colour, 1.14), 10), 7, dark) +
      moulded(rect(82, 62, 36, 38, ribbon), 5, tied) +
      at(100, 62, moulded(loop(-1) + loop(1), 7, tied) + moulded(circle(0, -3, 17, ribbon), 6, tied)),
    7,
    '#1c0f33',
  );
}
