/*
 * Paints the whole map from the back forwards: sea, mainland, a grey road bed, dashed lines, six
 * plots of land, two islands, then waves and trees. One set of measures places everything, and a
 * plot's number alone gives its corner, so plots, roads and coast move together when the measures
 * change.
 */
import { shade } from './colour.ts';
import { INK } from './form.ts';
import { tree } from './horizons/objects.ts';
import { faced, framed, shine } from './places.ts';
import { at, path, rect, stroke, type Svg, times } from './svg.ts';

// All the land there is, as a map: four districts with a crossroads between them, the town before them, and two islands.

/** Where each stands on the map: two across, four down. */
export const ESTATES = { width: 572, height: 752, top: 138, plot: { width: 270, height: 140 }, gap: { x: 16, y: 12 } };

/**
 * One for each plot on the mainland, by its number; the islands bring their own colours.
 */
const GREENS = ['#7cc95a', '#e8b766', '#6fb4e6', '#a495e0', '#8fd46a', '#b7c4d2'];

/**
 * Counts across, then down. Number 3 is the right one in the second row: x = 8 + 286 = 294 and y =
 * 138 + 152 = 290. Its right edge at 564 leaves the same margin of 8 as on the left.
 */
const corner = (n: number): [x: number, y: number] => {
  const { top, plot, gap } = ESTATES;
  return [8 + (n % 2) * (plot.width + gap.x), top + Math.floor(n / 2) * (plot.height + gap.y)];
};

/**
 * The coloured top is 8 shorter than the darker shape beneath it, which shows as a thick lower
 * edge.
 */
const land = (n: number, colour: string): Svg => {
  const [x, y] = corner(n);
  const { width, height } = ESTATES.plot;
  return (
    rect(x - 2, y - 2, width + 4, height + 4, INK, 27) +
    rect(x, y, width, height, shade(colour, 0.62), 25) +
    faced(colour, 'across', (fill) => rect(x, y, width, height - 8, fill, 25), 0.82) +
    rect(x + 22, y + 4, width - 70, 5, '#ffffff', 2.5, { 'fill-opacity': 0.5 })
  );
};

/**
 * The outline moves inwards by the given amount, and outwards when it is negative: -6 is the
 * shallow water, 0 the beach, 12 the grass. Drawing the beach 5 lower and the grass 4 higher than
 * its darker copy gives both a visible edge.
 */
const island = (n: number): Svg => {
  const [x, y] = corner(n);
  const { width, height } = ESTATES.plot;
  const shore = (by: number): string => {
    const [left, right, top, foot] = [x + by, x + width - by, y + by + 6, y + height - by];
    const middle = (left + right) / 2;
    return `M${left} ${y + 70}Q${left - 2} ${top + 4} ${left + 60} ${top}Q${middle} ${top - 9} ${right - 50} ${top + 3}Q${right + 4} ${top + 14} ${right} ${y + 78}Q${right - 4} ${foot} ${right - 66} ${foot}Q${middle} ${foot + 8} ${left + 54} ${foot - 3}Q${left} ${foot - 8} ${left} ${y + 70}Z`;
  };
  return (
    path(shore(-6), '#a8ecf4', { 'fill-opacity': 0.65 }) +
    at(0, 5, path(shore(0), '#a87a3c', { stroke: INK, 'stroke-width': 4 })) +
    faced('#f6d999', 'down', (fill) => path(shore(0), fill, { stroke: INK, 'stroke-width': 3 }), 0.86) +
    path(shore(12), '#3f8a3c') +
    at(
      0,
      -4,
      faced('#7fcf5e', 'across', (fill) => path(shore(12), fill), 0.82),
    )
  );
};

export function estates(): Svg {
  const { width, height, top, plot, gap } = ESTATES;
  // The lower end of the mainland, after three rows: 138 + 456 - 4 = 590. The islands, numbers 6
  // and 7, start at 594.
  const foot = top + 3 * (plot.height + gap.y) - 4;
  const coast = `M-20 92Q140 70 290 88T${width + 20} 84V${foot + 8}Q430 ${foot + 24} 290 ${foot + 10}T-20 ${foot + 12}Z`;
  const wave = (x: number, y: number): Svg =>
    path(`M${x} ${y}q9 -9 18 0t18 0`, 'none', { stroke: '#e3f7ff', 'stroke-width': 4, 'stroke-linecap': 'round' });
  // The dashed lines run in the middle of the gaps: the first row ends at 278 and the second
  // starts at 290, so the line between them lies at 138 + 152 - 6 = 284.
  const dashes = { 'stroke-dasharray': '14 12' };
  return framed(
    width,
    height,
    faced('#46b3ea', 'down', (fill) => rect(0, 0, width, height, fill), 0.74) +
      shine(90, 40, 260, '#ffffff', 0.55) +
      faced('#f6d999', 'down', (fill) => path(coast, fill, { stroke: INK, 'stroke-width': 4 }), 0.86) +
      rect(0, top - 8, width, foot - top + 8, '#8b93a3') +
      stroke(
        [
          [width / 2, top],
          [width / 2, foot],
        ],
        '#ffffff',
        3,
        dashes,
      ) +
      [1, 2]
        .map((n) => top + n * (plot.height + gap.y) - gap.y / 2)
        .map((y) =>
          stroke(
            [
              [0, y],
              [width, y],
            ],
            '#ffffff',
            3,
            dashes,
          ),
        )
        .join('') +
      times(6, (n) => land(n, GREENS[n])) +
      [6, 7].map(island).join('') +
      [
        [18, foot + 26],
        [268, foot + 40],
        [262, height - 22],
        [520, height - 12],
        [30, 40],
        [500, 52],
      ]
        .map(([x, y]) => wave(x, y))
        .join('') +
      at(62, 128, tree('#5cc05a'), 0.5) +
      at(542, 130, tree('#5cc05a'), 0.56),
  );
}
