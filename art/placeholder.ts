import type { NineGrid } from '../src/engine/resource/format.ts';
import type { Bitmap } from './bitmap.ts';

/** A disc fills a little more of its rectangle. What fills less has a shape that no plate can stand for. */
const FULL = 0.76;
/** Of a stretchable picture mostly the middle is seen; that of a mere frame is empty. */
const FULL_MIDDLE = 0.9;
/** Enough to know a colour by. */
const SAMPLES = 4000;

interface Area {
  left: number;
  top: number;
  width: number;
  height: number;
}

/**
 * The plate that the client paints until the picture is there: "658x200 12 d94f" is its size and the radius of its
 * corners in units of the game, and its colour with alpha. "" for a picture that is no plate at all.
 */
export function placeholderOf(bitmap: Bitmap, width: number, height: number, grid?: NineGrid): string {
  const whole = { left: 0, top: 0, width: bitmap.width, height: bitmap.height };
  const [across, down] = [bitmap.width / width, bitmap.height / height];
  const middle = grid && {
    left: Math.floor(grid[0] * across),
    top: Math.floor(grid[1] * down),
    width: Math.ceil(grid[2] * across),
    height: Math.ceil(grid[3] * down),
  };
  const { colour, alpha, most } = meanOf(bitmap, middle ?? whole);
  if (alpha < (middle ? FULL_MIDDLE : FULL) * most || most === 0) return '';
  // What the whole lacks is taken to be cut off its four corners.
  const fullness = middle ? Math.min(1, meanOf(bitmap, whole).alpha / most) : alpha / most;
  const radius = Math.min(Math.sqrt(((1 - fullness) * width * height) / (4 - Math.PI)), width / 2, height / 2);
  const shades = [...colour, most].map((shade) => Math.round(shade / 17).toString(16));
  return `${Math.round(width)}x${Math.round(height)} ${Math.round(radius)} ${shades.join('')}`;
}

/** Everything from 0 to 255; clear pixels have no say in the colour. */
function meanOf({ data, width }: Bitmap, area: Area): { colour: number[]; alpha: number; most: number } {
  const step = Math.max(1, Math.floor(Math.sqrt((area.width * area.height) / SAMPLES)));
  const sums = [0, 0, 0];
  let [alphas, most, count] = [0, 0, 0];
  for (let y = area.top; y < area.top + area.height; y += step) {
    for (let x = area.left; x < area.left + area.width; x += step) {
      const at = (y * width + x) * 4;
      const alpha = data[at + 3];
      for (let n = 0; n < 3; n++) sums[n] += data[at + n] * alpha;
      alphas += alpha;
      most = Math.max(most, alpha);
      count++;
    }
  }
  return { colour: sums.map((sum) => sum / (alphas || 1)), alpha: alphas / (count || 1), most };
}
