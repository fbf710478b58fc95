/*
 * Builds one picture by joining strings of SVG, where whatever comes later covers what came
 * before. Masts and sails are put together first, then the hull with its trim, windows and ports.
 * The outline is made from masts, sails and the bare hull shape together and goes behind them all.
 * A clip cuts the ship off at the waterline, and lamp and foam follow outside that clip.
 */
import { shade } from './colour.ts';
import { contour } from './form.ts';
import { icon } from './icon.ts';
import { shine } from './places.ts';
import { circle, clipped, ellipse, gradient, path, type Point, rect, stroke, type Svg } from './svg.ts';

const WOOD = '#a65f2e';
const CLOTH = '#7b4fc4';

/**
 * Closed, because it serves both as the clip for the planking and as the solid shape from which
 * the outline is made.
 */
const HULL =
  'M40 226L122 232L126 264L206 268L210 318H396Q462 314 548 276Q536 312 508 330Q494 400 452 428Q440 438 420 438H124Q104 438 96 418Q66 340 40 226Z';

/** Full of wind from behind, below its yard. */
function sail(x: number, top: number, wide: number, high: number, colour = CLOTH): Svg {
  // The x given is the sail's middle. For x 150, top 92, wide 92 and high 116 this gives left 104,
  // right 196, foot 208 and a belly of 18.4.
  const [left, right, foot, belly] = [x - wide / 2, x + wide / 2, top + high, wide * 0.2];
  const cloth = gradient(
    [
      [0, shade(colour, 0.62)],
      [0.35, shade(colour, 1.05)],
      [0.72, shade(colour, 1.5)],
      [1, shade(colour, 0.86)],
    ],
    'right',
  );
  // Both side edges bend to the right by a share of the belly, so the cloth swells the way the
  // ship is bound, and the foot arches upwards between its corners.
  const outline = `M${left} ${top}H${right}Q${right + belly * 1.5} ${top + high * 0.55} ${right + 4} ${foot}Q${x + belly} ${foot - high * 0.16} ${left - 4} ${foot}Q${left + belly * 1.3} ${top + high * 0.5} ${left} ${top}Z`;
  // Seams start and end well outside the cloth, since the clip below trims them to its bulging
  // edge.
  const seams = [0.3, 0.62].map((part) =>
    path(
      `M${left - 10} ${top + high * part}Q${x + belly} ${top + high * (part - 0.08)} ${right + 40} ${top + high * part}`,
      'none',
      { stroke: '#2a1450', 'stroke-opacity': 0.28, 'stroke-width': 3 },
    ),
  );
  // The yard comes last and hides the straight upper edge of the cloth.
  return (
    cloth.define +
    clipped(path(outline, '#000000'), path(outline, cloth.fill) + seams.join('')) +
    rect(left - 12, top - 6, wide + 24, 10, '#6b3c1c', 5) +
    rect(left - 10, top - 5, wide + 20, 3, '#d39a62', 1.5)
  );
}

/** A smugglers' ship from the side, 620 wide and 450 high, bound for the right. */
export function galleon(): Svg {
  const mast = (x: number, top: number, foot: number): Svg =>
    rect(x - 6, top, 12, foot - top, '#7a4522', 5) + rect(x - 4, top, 4, foot - top, '#c98a52', 2);
  const rope = (points: readonly Point[]): Svg => stroke(points, '#2b1626', 2, { 'stroke-opacity': 0.55 });
  const flag = (x: number, y: number): Svg =>
    path(`M${x} ${y}q-16 -9 -34 0t-34 0l7 17l-7 17q18 9 34 0t34 0Z`, '#2a2444') + icon('skull', x - 48, y + 2, 30);
  // The ends lie 21 and 22 apart but the middles 19, so the planks draw together amidships. They
  // overshoot the hull and are clipped to it.
  const planks = Array.from({ length: 9 }, (_, n) =>
    path(`M20 ${262 + n * 21}Q280 ${300 + n * 19} 560 ${252 + n * 22}`, 'none', {
      stroke: shade(WOOD, 0.62),
      'stroke-opacity': 0.6,
      'stroke-width': 2.5,
    }),
  );
  const timber = gradient([
    [0, '#d98a48'],
    [0.45, WOOD],
    [1, '#4b2318'],
  ]);
  // The dark line is 3 broader, so 1.5 of it shows on either side of the gold.
  const trim = (d: string, width: number): Svg =>
    path(d, 'none', { stroke: '#9a5a10', 'stroke-width': width + 3, 'stroke-linecap': 'round' }) +
    path(d, 'none', { stroke: '#ffcf55', 'stroke-width': width, 'stroke-linecap': 'round' });
  const port = (x: number, y: number): Svg =>
    rect(x - 14, y - 12, 28, 24, '#ffcf55', 5) +
    rect(x - 10, y - 8, 20, 16, '#2a1420', 3) +
    circle(x, y, 5.5, '#59617a');
  const window = (x: number, y: number): Svg =>
    shine(x + 9, y + 12, 30, '#ffd76a', 0.7) +
    rect(x - 3, y - 3, 24, 32, '#ffcf55', 7) +
    rect(x, y, 18, 26, '#fff0a8', 5) +
    rect(x + 8, y, 2.5, 26, '#a8641c') +
    rect(x, y + 11, 18, 2.5, '#a8641c');
  // The middle mast runs down to 326 while the deck there is at 318, so the hull has to be painted
  // after this.
  const ship =
    trim('M520 300L612 232', 7) +
    mast(150, 66, 250) +
    mast(282, 6, 326) +
    mast(416, 52, 322) +
    path('M424 72Q520 150 606 232Q520 236 440 268Q470 170 424 72Z', shade(CLOTH, 1.25)) +
    path('M424 72Q520 150 606 232Q540 196 424 72Z', '#ffffff', { 'fill-opacity': 0.22 }) +
    sail(150, 92, 92, 116) +
    sail(416, 76, 96, 76) +
    sail(414, 168, 124, 112) +
    sail(282, 38, 112, 84) +
    sail(280, 140, 158, 140) +
    icon('skull-and-crossbones', 246, 152, 104) +
    flag(282, 4);
  const hull =
    timber.define +
    clipped(path(HULL, '#000000'), rect(0, 200, 620, 250, timber.fill) + planks.join('')) +
    trim('M44 228L122 234', 7) +
    trim('M126 266L206 270', 7) +
    trim('M208 320H396Q462 316 544 279', 8) +
    trim('M78 356Q300 378 498 344', 4) +
    window(70, 256) +
    window(104, 288) +
    [190, 254, 318, 382, 442].map((x, n) => port(x, 350 + [4, 6, 6, 3, -3][n])).join('');
  const lamp =
    shine(34, 206, 46, '#ffd76a', 0.9) + rect(26, 194, 16, 24, '#fff0a8', 5) + rect(24, 190, 20, 5, '#ffcf55', 2);
  // Ellipses 80 wide stand 50 apart and so overlap, from 48 to 528, and cover the hull's cut edge
  // at 422.
  const foam = [0, 1, 2, 3, 4, 5, 6, 7, 8].map((n) =>
    ellipse(88 + n * 50, 422 + (n % 2) * 4, 40, 9, '#eaf7ff', { 'fill-opacity': 0.85 }),
  );
  // The clip reaches from -20 to 422, while the hull goes down to 438, so its lowest 16 are under
  // water.
  return (
    rope([
      [44, 228],
      [150, 70],
      [282, 12],
      [416, 56],
      [606, 234],
    ]) +
    clipped(rect(0, -20, 640, 442, '#000000'), contour(ship + path(HULL, '#000000'), 6, 6) + ship + hull) +
    lamp +
    foam.join('')
  );
}
