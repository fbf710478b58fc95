/*
 * Draws plants, trees and a log pile as SVG strings. Small helpers make one leaf, grain, ear or
 * log round a simple origin or centre, and the drawings repeat them with different positions,
 * angles and colours. Parts are joined from back to front, so stems and trunks come before what
 * covers them. The tiered evergreen serves twice, as a drawing of its own and as the base that the
 * decorated tree builds on.
 */
import { circle, ellipse, group, path, polygon, rect, starPoints, times, type Svg } from '../svg.ts';
import { soft, type Paints, type Toy } from './toys.ts';

/**
 * Grows upwards from its foot at the origin, then turns by degrees about that foot and moves to
 * (x, y). The minus signs are written straight into the path text, so long has to be positive; a
 * negative value would produce a double minus and break the path. The fill doubles as the outline
 * colour.
 */
const leaf = (x: number, y: number, turn: number, long: number, fill: string): Svg =>
  group(
    path(
      `M0 0C-${long * 0.44} -${long * 0.3} -${long * 0.4} -${long * 0.8} 0 -${long}C${long * 0.4} -${long * 0.8} ${long * 0.44} -${long * 0.3} 0 0Z`,
      fill,
      soft(fill, 0.8),
    ) + path(`M0 -1.4V-${long * 0.7}`, 'none', soft('#2a8a3c', 0.9)),
    `translate(${x} ${y}) rotate(${turn})`,
  );

/**
 * The soil comes last and starts at y = 20.8, covering the stem's foot at 25.
 */
const seedling: Toy = ({ across, down }) =>
  path('M16 25V15', 'none', soft('#3f9f34', 3.6)) +
  path('M15.6 16.6C9 17.4 3.4 14 2 5.4C9.4 3.4 15.4 8 15.6 16.6Z', across('#c8f06a', '#62c840'), soft('#7cd048', 1.2)) +
  path(
    'M16.4 15C16.4 7 22.6 2.4 30 4.4C29 12.4 23.4 16.4 16.4 15Z',
    across('#8ce05a', '#2f9f40'),
    soft('#4fb83e', 1.2),
  ) +
  path('M3.4 28.4C5 22 10.4 20.8 16 20.8S27 22 28.6 28.4Q28.6 30 27 30H5Q3.4 30 3.4 28.4Z', down('#c9814a', '#8a4a24'));

/**
 * The two drooping fronds lie behind the two upper ones, and the round fruits cover the point
 * where they all meet the trunk.
 */
const palm: Toy = ({ across, down }) => {
  const frond = (d: string, fill: string): Svg => path(d, fill, soft(fill, 1.4));
  return (
    path(
      'M13.6 11H18C19.4 17 19.4 23 21 29.4H10.6C13.4 23 14.6 17 13.6 11Z',
      across('#d9924a', '#a8602c', '#8a4a20'),
      soft('#a8602c', 1),
    ) +
    path('M15 16.4L18 16M15.2 20.6L18.2 20.6M14.4 24.8L17.4 25.2', 'none', soft('#7a3f1c', 1.4)) +
    frond('M16 9.6C10 8 4.4 11 3.4 19.6C7.4 18.6 8.4 14.4 16 12Z', '#3fae40') +
    frond('M16 9.6C22 8 27.6 11 28.6 19.6C24.6 18.6 23.6 14.4 16 12Z', '#1f8a3c') +
    frond('M16 10C12.4 3 5.4 1.6 1.4 7.4C5.6 10.6 10.6 8.4 16 11.6Z', across('#c4f06a', '#6cc844')) +
    frond('M16 10C19.6 3 26.6 1.6 30.6 7.4C26.4 10.6 21.4 8.4 16 11.6Z', across('#8ce05a', '#2f9f40')) +
    circle(13.4, 13, 2.4, '#b3582a') +
    circle(18.2, 13.4, 2.4, '#8a3f1c')
  );
};

const wheat: Toy = ({ across }) => {
  // Drawn at the origin and placed by its transform, so the tilt turns it about its own centre.
  // Outline and transform have to share one attribute object, hence the spread.
  const grain = (x: number, y: number, turn: number, fill: string): Svg =>
    ellipse(0, 0, 1.9, 3.1, fill, { transform: `translate(${x} ${y}) rotate(${turn})`, ...soft('#d98a12', 0.7) });
  // Pairs of grains sit at heights -11, -14.6 and -18.2, leaning outwards, with a single one at
  // -22 as the tip. The whole ear turns about its foot at (x, 26), so ears with nearby feet spread
  // out like a fan.
  const ear = (x: number, turn: number, light: string, dark: string): Svg =>
    group(
      path('M0 0V-14', 'none', soft('#c9891e', 1.8)) +
        [0, 1, 2].map((n) => grain(-2.3, -11 - 3.6 * n, -26, light) + grain(2.3, -11 - 3.6 * n, 26, dark)).join('') +
        grain(0, -22, 0, light),
      `translate(${x} 26) rotate(${turn})`,
    );
  // The upright ear follows the leaning ones to stand in front, and the red tie comes last to
  // cover the stalks where they gather.
  return (
    path('M12.6 21H19.4L23 30.4H9Z', across('#ffd75a', '#c9861a'), soft('#b9770e', 1)) +
    path('M14 24.6L12.4 29.6M16 24.6V29.6M18 24.6L19.6 29.6', 'none', soft('#9a5f0c', 1)) +
    ear(14.6, -27, '#ffd24a', '#f0a81e') +
    ear(17.4, 27, '#ffc83c', '#e2921a') +
    ear(16, 0, '#ffe27a', '#ffc12e') +
    rect(11.4, 19.6, 9.2, 4, across('#ff6f80', '#c92a4a'), 1.8)
  );
};

/** Sawn logs, stacked with their ends towards us. */
const logs: Toy = ({ across }) => {
  const log = ([x, y]: readonly [number, number]): Svg =>
    circle(x, y, 7, across('#b0703c', '#6e3a1c')) +
    circle(x, y, 5.3, across('#ffe2a8', '#e0a45c')) +
    circle(x, y, 3.3, 'none', soft('#c07f3c', 1)) +
    circle(x, y, 1.3, '#c07f3c');
  // The lower centres are 14 apart, exactly two radii of 7, so those logs just touch; the third
  // rests in the dip between them. Without the const assertion the pairs would widen to number
  // arrays and no longer fit the parameter of log.
  return (
    [
      [9, 22.4],
      [23, 22.4],
      [16, 10.4],
    ] as const
  )
    .map(log)
    .join('');
};

const tree: Toy = ({ across }) =>
  path('M16 18V29.4', 'none', soft('#a05a2c', 5.4)) +
  path('M17.6 18V29.4', 'none', soft('#7a3f1c', 2)) +
  circle(8.6, 15.2, 7, '#3fae40') +
  circle(23.4, 15.6, 7, '#1f8a3c') +
  circle(16, 17.4, 7, '#2f9f40') +
  circle(16, 9.6, 8.6, across('#c8f06a', '#6ccc46', '#2f9f40')) +
  circle(9.6, 13.4, 4.6, '#84d850') +
  [
    [11, 17.6],
    [20.4, 15],
    [17, 7.6],
  ]
    .map(([x, y]) => circle(x, y, 1.9, '#ff4f5c'))
    .join('');

/**
 * Tiers run from the lowest to the highest, so an upper one overlaps the one below. The first has
 * its tip at (16, 13) and its corners at (2.6, 26.4) and (29.4, 26.4), with a hem that sags
 * towards y = 29.8.
 */
const tiers = ({ across }: Paints): Svg =>
  rect(13, 25, 6, 5.6, '#8a4a24', 1.4) +
  [
    [13, 26.4, 13.4],
    [7.6, 20.4, 10.8],
    [2.6, 13.6, 7.8],
  ]
    .map(([top, foot, half]) =>
      path(
        `M16 ${top}L${16 + half} ${foot}Q16 ${foot + 3.4} ${16 - half} ${foot}Z`,
        across('#a4ec6a', '#35ac4a', '#12743c'),
        soft('#2a9a48', 1.2),
      ),
    )
    .join('');

/**
 * Colours, x values and y values are parallel lists read with the same index: n = 0 is a red
 * bauble at (12.4, 12.4). A new bauble needs an entry in all three. The star goes on last to cover
 * the treetop.
 */
const christmas: Toy = (paints) =>
  tiers(paints) +
  ['#ff4f5c', '#ffc62e', '#5cb8ff', '#ffc62e', '#ff4f5c', '#5cb8ff']
    .map((colour, n) => circle([12.4, 19, 10, 17.4, 23, 15.2][n], [12.4, 15.4, 19, 21, 24.4, 25.6][n], 1.8, colour))
    .join('') +
  polygon(starPoints(16, 4, 3.8, 2), '#ffd23a', soft('#ffd23a', 1.2));

/**
 * Twelve copies of the top petal turn in steps of 30 degrees about the flower's centre, closing
 * the full circle; n = 3 lands at the right, near (23.8, 12.6). An even count keeps the two
 * yellows alternating all the way round. The disc then covers the petals' inner ends.
 */
const sunflower: Toy = ({ across, down }) =>
  path('M16 18V31', 'none', soft('#3f9f34', 3)) +
  leaf(16, 30.4, -62, 11, '#62c840') +
  leaf(16, 30.4, 62, 11, '#35a040') +
  times(12, (n) =>
    ellipse(16, 4.8, 2.9, 4.4, n % 2 ? '#ffb41e' : '#ffd23a', { transform: `rotate(${n * 30} 16 12.6)` }),
  ) +
  circle(16, 12.6, 6.2, across('#b3662c', '#7a3a1c')) +
  circle(13.6, 12, 1, '#33202c') +
  circle(18.4, 12, 1, '#33202c') +
  path('M13.8 14.6Q16 16.6 18.2 14.6', 'none', soft(down('#ffd9a0', '#ffd9a0'), 1.2));

export const garden: Record<string, Toy> = {
  seedling,
  'palm-tree': palm,
  'sheaf-of-rice': wheat,
  wood: logs,
  'deciduous-tree': tree,
  'evergreen-tree': tiers,
  'christmas-tree': christmas,
  sunflower,
};
