import { type Outline, OUTLINE_PLACES as PLACES } from '../src/engine/resource/format.ts';
import type { Bitmap, Cut } from './bitmap.ts';

/** From the top down. For each of them the outline tells both sides. */
const STRIPS = 16;
/** Smoothing also colours so many pixels beside what is visible, in a copy of half the size too. */
const MARGIN = 2;

type Sides = [left: number, right: number];

/** None where it would hold more than that share of the picture's rectangle, and not be worth the corners. */
export function outlineOf(bitmap: Bitmap, area: Cut, most = 0.9): Outline | undefined {
  const strips = Array.from({ length: STRIPS }, (_, n) => sidesOf(bitmap, area, n));
  const width = ([left, right]: Sides, [above, below] = [left, right]) =>
    Math.max(right, below) - Math.min(left, above);
  const painted = strips.reduce((sum, strip, n) => sum + width(strip, strips[n - 1]) + width(strip, strips[n + 1]), 0);
  if (painted / 2 > most * STRIPS * PLACES) return undefined;
  return strips.flatMap((sides) => sides.map((place) => place.toString(36))).join('');
}

/** Both in the middle where all is clear. */
function sidesOf({ width, data }: Bitmap, area: Cut, strip: number): Sides {
  const top = Math.max(0, Math.floor((area.height * strip) / STRIPS) - MARGIN);
  const foot = Math.min(area.height, Math.ceil((area.height * (strip + 1)) / STRIPS) + MARGIN);
  let [left, right] = [area.width, 0];
  for (let y = area.y + top; y < area.y + foot; y++) {
    const alpha = (x: number): number => data[(y * width + area.x + x) * 4 + 3];
    for (let x = 0; x < left; x++) if (alpha(x)) left = x;
    for (let x = area.width; x > right; x--) if (alpha(x - 1)) right = x;
  }
  if (left > right) return [PLACES >> 1, PLACES >> 1];
  const place = (x: number): number => (Math.min(area.width, Math.max(0, x)) / area.width) * PLACES;
  return [Math.floor(place(left - MARGIN)), Math.ceil(place(right + MARGIN))];
}
