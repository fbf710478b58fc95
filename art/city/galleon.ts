/*
 * Draws one ship in side view, directly in screen units without projection. Small functions make
 * the parts that recur, such as sails, masts, gun ports and windows, and galleon joins them from
 * back to front: shadow, masts, sails, hull, stern lantern, water. Details that would run past an
 * outline are clipped to it, so the hull and the cloth each serve as both shape and mask.
 */
import { shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { chunky } from '../paint/moulded.ts';
import { faced, shine } from '../paint/sceneParts.ts';
import { circle, clipped, ellipse, gradient, path, rect, stroke, times, type Svg } from '../paint/svg.ts';

const [PLANKS, GOLD, CLOTH] = ['#a85a28', '#ffc22e', '#7a45d8'];

/** Cloth full of wind, with a dark hem. */
const sail = (x: number, top: number, half: number, high: number, colour = CLOTH): Svg => {
  // The outline of the cloth. Both sides bend to the right, which makes the wind blow from the
  // stern. Drawing and clipping call it with the same values, so seams and hem end exactly at the
  // edge.
  const cloth = (reach: number, foot: number): string =>
    `M${x - reach} ${top}Q${x} ${top + 12} ${x + reach} ${top}Q${x + reach + 30} ${top + high * 0.5} ${x + reach + 6} ${foot}Q${x} ${foot + 20} ${x - reach - 4} ${foot}Q${x - reach + 24} ${top + high * 0.5} ${x - reach} ${top}Z`;
  // The seams start above the cloth and end below it, and the hem is a plain bar from 10 above the
  // foot; clipping cuts them to the curved shape. The yard comes last, covers the upper edge and
  // sticks out 12 on either side.
  return (
    chunky(
      faced(colour, 'right', (fill) => path(cloth(half, top + high), fill), 0.6) +
        clipped(
          path(cloth(half, top + high), '#000000'),
          times(3, (n) =>
            path(`M${x - half * 0.5 + n * half * 0.52} ${top - 10}q24 ${high * 0.6} 0 ${high + 40}`, 'none', {
              stroke: shade(colour, 0.66),
              'stroke-width': 3,
              'stroke-opacity': 0.7,
            }),
          ) + rect(x - half - 40, top + high - 10, half * 2 + 80, 40, shade(colour, 0.6), 0, { 'fill-opacity': 0.5 }),
        ),
      7,
      1.6,
    ) + chunky(rect(x - half - 12, top - 6, half * 2 + 24, 9, '#7a4424', 4.5), 3, 1.4)
  );
};

/** The ship of those who do not ask for papers, from the side, in a square of 460 with its waterline at 400. */
export function galleon(): Svg {
  const hull =
    'M22 236H128L136 286H330Q386 282 436 244Q440 254 430 276C410 330 392 400 340 420H110C70 410 44 340 22 236Z';
  // The planks and gold bands run to the edges of the square or close to them and are cut to the
  // hull, so a new hull outline needs no new lines here.
  const board = clipped(
    path(hull, '#000000'),
    times(6, (n) =>
      path(`M0 ${296 + n * 20}Q230 ${318 + n * 20} 460 ${278 + n * 20}`, 'none', {
        stroke: shade(PLANKS, 0.6),
        'stroke-width': 3,
        'stroke-opacity': 0.6,
      }),
    ) +
      path('M0 290H332Q390 286 460 236V258Q392 306 332 308H0Z', GOLD) +
      path('M10 232H140V246H10Z', GOLD),
  );
  const swell = gradient([
    [0, '#4aa6e0'],
    [1, '#1f5a8a', 0],
  ]);
  const port = (x: number): Svg =>
    rect(x - 15, 326, 30, 28, GOLD, 5) + rect(x - 11, 330, 22, 20, '#3a1420', 3) + circle(x + 3, 341, 7, '#59627c');
  const pane = (x: number): Svg => rect(x - 14, 254, 28, 30, GOLD, 8) + rect(x - 9.5, 258.5, 19, 21, '#fff0a0', 5);
  // The foot is at 292 whatever the top, so a mast from 8 is 284 long. That is just below the deck
  // line at 286, where the hull, drawn later, hides it.
  const mast = (x: number, top: number): Svg =>
    faced('#a5683a', 'right', (fill) => rect(x - 6, top, 12, 292 - top, fill, 4), 0.5);
  // The water comes last to cover the keel. Its wave piece is 64 wide, a crest and a trough, and
  // six of them lead from 30 to 414. The white line repeats the same piece and so lies exactly on
  // the water's edge.
  return (
    ellipse(228, 408, 208, 20, '#04142c', { 'fill-opacity': 0.55 }) +
    chunky(
      mast(222, 8) +
        mast(340, 66) +
        stroke(
          [
            [416, 258],
            [458, 214],
          ],
          '#a5683a',
          10,
        ) +
        path('M224 12Q256 2 282 16T330 14L316 30L330 48Q300 54 278 44T224 46Z', '#2b2444'),
      4,
      1.4,
    ) +
    sail(340, 96, 40, 62, '#9a62f0') +
    sail(340, 172, 52, 82) +
    sail(214, 58, 56, 60, '#9a62f0') +
    sail(214, 132, 84, 118) +
    icon('skull', 174, 144, 92) +
    chunky(
      faced(PLANKS, 'across', (fill) => path(hull, fill), 0.5) +
        board +
        [176, 236, 296].map(port).join('') +
        [54, 96].map(pane).join('') +
        rect(14, 226, 122, 12, '#7a3f1c', 6),
      8,
      1.6,
    ) +
    shine(26, 200, 54, '#ffe08a', 0.9) +
    chunky(
      rect(21, 206, 8, 22, '#5a3a2a', 2) + rect(13, 182, 24, 26, GOLD, 7) + rect(18, 187, 14, 16, '#fff6c8', 4),
      3,
      1.4,
    ) +
    swell.define +
    path(`M30 404${'q16 -14 32 0t32 0'.repeat(6)}L400 452H44Z`, swell.fill) +
    path(`M30 404${'q16 -14 32 0t32 0'.repeat(6)}`, 'none', {
      stroke: '#ffffff',
      'stroke-width': 7,
      'stroke-linecap': 'round',
    })
  );
}
