/*
 * Draws a red packet in units of its own, 72 by 100, either shut or with its flap up and coins
 * rising. Both forms share the paper, the seal and the cloud pattern, which is built once when the
 * module loads. Their parts are layered from back to front, and packetIcon scales the shut one to
 * fit a square.
 */
import { shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { luckyWord } from './luckyWords.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { at, circle, curve, path, type Svg } from '../paint/svg.ts';

const [RED, GOLD] = ['#dc3341', '#ffd35c'];
/** A red packet is so wide, and 100 high. */
export const WIDE = 72;

const seal = (y: number): Svg =>
  raised(moulded(circle(WIDE / 2, y, 16, GOLD), 2.4, '#8a3d00'), 2, '#4a0010', 0.6) +
  circle(WIDE / 2, y, 11.5, '#ffe9a3') +
  at(WIDE / 2, y, luckyWord(0, 14, '#c4232f'));

/** Lucky clouds, woven into the paper. */
export const weave: Svg = [
  [14, 82],
  [58, 82],
  [36, 92],
]
  .map(([x, y]) =>
    path(`M${x - 9} ${y}a4 4 0 0 1 5 -4a5 5 0 0 1 9 0a4 4 0 0 1 4 4z`, 'none', {
      stroke: shade(RED, 0.84),
      'stroke-width': 1.4,
      'stroke-linejoin': 'round',
    }),
  )
  .join('');

/** Paper between a lip and a thin line of gold along the edge. */
const paper = (outline: string, inset: string): Svg =>
  path(outline, shade(RED, 0.7), { transform: 'translate(0 3)' }) +
  moulded(path(outline, RED), 4.5, '#5a0620') +
  weave +
  path(inset, 'none', { stroke: GOLD, 'stroke-width': 1, 'stroke-opacity': 0.75 });

/**
 * The right edge is written as 72 and must agree with WIDE. The tip at 46 is later hidden by the
 * seal, which covers 28 to 60.
 */
const FLAP = `M0 10Q0 0 10 0H62Q72 0 72 10V20C72 29 50 46 ${WIDE / 2} 46S0 29 0 20z`;

export const shutPacket = (): Svg =>
  paper('M0 10Q0 0 10 0H62Q72 0 72 10V90Q72 100 62 100H10Q0 100 0 90z', 'M4 40V90Q4 96 10 96H62Q68 96 68 90V40') +
  raised(moulded(path(FLAP, shade(RED, 1.1)), 3.5, '#6a0826'), 3, '#4a0010', 0.6) +
  path(`M0.9 20C0.9 29 22 46 ${WIDE / 2} 46S71.1 29 71.1 20`, 'none', { stroke: GOLD, 'stroke-width': 1.8 }) +
  seal(44);

/** The flap is up, and gold rises out of the pocket. */
export const openPacket = (risen: number): Svg => {
  // From 0 to 1 the flap's crown goes from 14 up to -20.
  const top = 14 - 34 * risen;
  // At 0 the coins lie wholly behind the pocket; at 1 they are 44 higher.
  const coins = [
    [6, 20, 26],
    [40, 20, 26],
    [20, 8, 32],
    [32, 30, 24],
    [14, 32, 24],
  ].map(([x, y, size]) => icon('coin', x, y + 30 - 44 * risen, size));
  // Stays at 4 until the crown passes -10, at about 0.7 risen, then follows it up to -6.
  const shoulder = Math.min(4, top + 14);
  // Called with 0 for the back and 3 for the lining. Both close at 30, just under the pocket's
  // lowest lip at 28.5, so no gap shows.
  const flap = (inset: number): string =>
    curve`M${inset} 30V16C${inset} ${shoulder} 18 ${top + inset} 36 ${top + inset}S${WIDE - inset} ${shoulder} ${WIDE - inset} 16V30z`;
  return (
    path(flap(0), shade(RED, 0.62)) +
    path(flap(3), shade(RED, 0.76)) +
    coins.join('') +
    paper(
      'M0 21Q0 14 7 17Q36 40 65 17Q72 14 72 21V90Q72 100 62 100H10Q0 100 0 90z',
      'M4 30V90Q4 96 10 96H62Q68 96 68 90V30',
    ) +
    path('M2 17Q4 15.5 7 17Q36 40 65 17Q68 15.5 70 17', 'none', {
      stroke: GOLD,
      'stroke-width': 2.2,
      'stroke-linecap': 'round',
    }) +
    seal(66)
  );
};

/** In place of an icon, in a square of this size. */
export const packetIcon = (x: number, y: number, size: number): Svg =>
  at(x + (size * (100 - WIDE)) / 200, y, shutPacket(), size / 104);
