/*
 * Paints a tall stage in reds and golds whose middle is kept bright for a red packet. The picture
 * is one string of shapes, and what is joined later covers what came before: wash and light, then
 * clouds, lanterns and confetti, then the coins, with the vignette over everything. The heap is
 * built beforehand, row by row from back to front.
 */
import { icon, tilted } from '../paint/icon.ts';
import { raised } from '../paint/moulded.ts';
import { confetti } from '../paint/sceneParts.ts';
import { bothSides, HEIGHT, light, MIDDLE, vignette, wash, WIDTH } from './celebrationStages.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, circle, path, rect, times, type Svg } from '../paint/svg.ts';
import { coinFace } from '../paint/widgets.ts';

/** Where a red packet hangs on a low stage. */
const PACKET = 1056;

/** A cloud as on old silk: curls of gold line over a red of its own. */
const silkCloud = (x: number, y: number, size: number): Svg =>
  at(
    x,
    y,
    path(
      'M-120 30C-150 30 -154 -12 -118 -14C-116 -54 -58 -62 -42 -30C-22 -74 52 -66 52 -20C84 -44 128 -22 116 8C142 10 142 30 122 30Z',
      '#c9213c',
      { stroke: '#ffc861', 'stroke-width': 6, 'stroke-linejoin': 'round' },
    ) +
      path('M-92 14a18 18 0 1 1 18 -18M-6 8a26 26 0 1 1 26 -26M74 14a16 16 0 1 1 16 -16', 'none', {
        stroke: '#ffc861',
        'stroke-width': 5,
        'stroke-linecap': 'round',
      }),
    size,
  );

/** Lanterns over a heap of gold, and light for the packet between them. */
export function fortune(): Svg {
  // The cord runs from the top edge to 0.4 of the size above the middle, which is inside the
  // icon's box: at y 640 and size 170 it ends at 572 while the box begins at 555, so no gap shows.
  const lantern = (x: number, y: number, size: number): Svg =>
    rect(x - 2, 0, 4, y - size * 0.4, '#ffc861') +
    light(x, y, size, size, '#ffd27a', 0.7) +
    raised(icon('red-paper-lantern', x - size / 2, y - size / 2, size), 8, '#3a0410');
  const heap = times(6, (row) =>
    times(9 + (row % 2), (n) => {
      // Odd rows hold ten coins instead of nine and begin half a step further left, at -56 instead
      // of -12, so that they cover the gaps of the row behind.
      const x = n * 88 - (row % 2) * 44 - 12;
      // Coins are lifted by 0.22 of their distance from the middle, 66 units at 300, so the heap
      // dips in the centre.
      const aside = Math.abs(x + 44 - MIDDLE);
      return coinFace(x, 1570 + row * 34 - aside * 0.22, 92, '#ffc53d', '');
    }),
  );
  const thing = (name: string, x: number, y: number, size: number, turn: number): Svg =>
    raised(tilted(name, x, y, size, turn), 9, '#3a0410');
  return (
    wash([0, '#6a0a22'], [0.4, '#b0142e'], [0.72, '#f0553a'], [1, '#ffb04a']) +
    sunburst(MIDDLE, PACKET, 900, '#ffe08a', 0.6, 24) +
    halo(MIDDLE, PACKET, 520, '#fff0b0', 0.95) +
    bothSides(silkCloud(70, 860, 1) + silkCloud(20, 1290, 1.15)) +
    lantern(110, 640, 170) +
    lantern(640, 640, 170) +
    lantern(262, 520, 120) +
    lantern(488, 520, 120) +
    confetti(WIDTH, HEIGHT, 120, 21, ['#ffd24a', '#fff3b0', '#ff8a7a']) +
    circle(MIDDLE, HEIGHT + 620, 820, '#8a4a00', { 'fill-opacity': 0.5 }) +
    raised(heap, 7, '#5a2400') +
    thing('gem-stone', 120, 1560, 110, -14) +
    thing('money-bag', 636, 1540, 170, 6) +
    vignette('#4a0414', 0.35)
  );
}
