/*
 * Draws white patterns on a square tile that can be laid side by side without a visible seam.
 * Small helpers place figures on the tile, either strewn on a diagonal, in shifted rows or turned
 * around a centre, and the table at the end gives each land a function that draws its pattern.
 * What crosses one edge of the tile has to come back at the opposite one, and most of the odd
 * numbers here serve that.
 */
import type { LandName } from '../../src/ui/skins/tones.ts';
import {
  circle,
  curve,
  group,
  path,
  polygon,
  rect,
  starPoints,
  stroke,
  times,
  type Point,
  type Svg,
} from '../paint/svg.ts';

/** Paper repeats after so far to the right and downwards: three times across a page. */
export const REPEAT = 230;
const HALF = REPEAT / 2;

const WHITE = '#ffffff';

const lines = (width: number) =>
  ({ stroke: WHITE, 'stroke-width': width, 'stroke-linecap': 'round', 'stroke-linejoin': 'round' }) as const;

/** A figure twice, like the fields of one colour on a chessboard. */
const strewn = (draw: (n: number) => Svg): Svg =>
  group(draw(0), `translate(${HALF / 2} ${HALF / 2})`) + group(draw(1), `translate(${HALF * 1.5} ${HALF * 1.5})`);

/** In rows, every other one half a step further. What leaves on one side comes in on the other. */
const inRows = (across: number, down: number, draw: (w: number, h: number) => Svg): Svg => {
  // Odd rows start half a figure to the left, so each row gets one figure more than fits. With 2
  // across and 4 down, figure 3 lies at -57.5 and figure 5 at 172.5, where it sticks out by the
  // same 57.5. The number of rows has to be even, or the half steps would clash where tiles meet.
  const [w, h] = [REPEAT / across, REPEAT / down];
  return times(down * (across + 1), (n) => {
    const row = Math.floor(n / (across + 1));
    const x = ((n % (across + 1)) - (row % 2) / 2) * w;
    return group(draw(w, h), `translate(${x} ${row * h})`);
  });
};

/**
 * With 2 stripes each is 57.5 wide, starting at 28.75. The quarter at either end adds up to one
 * full gap across the seam.
 */
const stripes = (count: number): Svg =>
  times(count, (n) => rect(((n + 0.25) * REPEAT) / count, 0, REPEAT / count / 2, REPEAT, WHITE));

const slanting = (): Svg =>
  times(4, (n) => {
    // A band moves left by a whole tile on its way down, so it leaves the bottom where another
    // enters the top. Bands 2 and 3 start at or beyond the right edge and are needed to fill the
    // lower right.
    const x = n * HALF;
    return polygon(
      [
        [x, 0],
        [x + HALF / 2, 0],
        [x + HALF / 2 - REPEAT, REPEAT],
        [x - REPEAT, REPEAT],
      ],
      WHITE,
    );
  });

const diamonds = (across: number, down: number): Svg => {
  // Each diamond touches the middle of its cell's sides, so neighbours meet at their corners, over
  // the seam as well.
  const [w, h] = [REPEAT / across, REPEAT / down];
  return times(across * down, (n) => {
    const [x, y] = [(n % across) * w, Math.floor(n / across) * h];
    const corners: Point[] = [
      [x + w / 2, y],
      [x + w, y + h / 2],
      [x + w / 2, y + h],
      [x, y + h / 2],
    ];
    return polygon(corners, WHITE);
  });
};

const masonry = (): Svg => inRows(2, 4, (w, h) => rect(3, 3, w - 6, h - 6, WHITE, 9));

const waves = (): Svg =>
  inRows(3, 4, (w, h) => {
    // Half circles stand on the foot of their cell. The outer one, with its line, stays just short
    // of the cell's side, so neighbours do not merge.
    const arch = (r: number): Svg =>
      path(curve`M${w / 2 - r} ${h}A${r} ${r} 0 0 1 ${w / 2 + r} ${h}`, 'none', { stroke: WHITE, 'stroke-width': 7 });
    return arch(w / 2 - 4) + arch(w / 2 - 19);
  });

/** Courses that rise, fall and rise higher. */
const courses = (): Svg =>
  times(2, (n) => {
    // The points at -30, 0 and 46 return at 200, 230 and 276 with the same heights, so the line
    // leaves the tile as it enters. Change one and its partner must change too.
    const course: Point[] = [
      [-30, 74],
      [0, 52],
      [46, 76],
      [92, 22],
      [128, 46],
      [176, 4],
      [200, 74],
      [230, 52],
      [276, 76],
    ];
    return stroke(
      course.map(([x, y]): Point => [x, y + 16 + n * HALF]),
      WHITE,
      12,
    );
  });

const gingham = (): Svg =>
  times(2, (n) =>
    group(rect(n * HALF, 0, HALF / 2, REPEAT, WHITE) + rect(0, n * HALF, REPEAT, HALF / 2, WHITE), undefined, {
      'fill-opacity': 0.6,
    }),
  );

/** A wooden window. */
const lattice = (): Svg =>
  times(4, (n) => {
    const frame = (by: number): Svg => rect(by, by, HALF - 2 * by, HALF - 2 * by, 'none', 4, lines(7));
    // The short bars join the two frames at the middle of their sides and leave the inner field
    // open.
    const [near, far, middle] = [8, 34, HALF / 2];
    const bars = path(
      curve`M${middle} ${near}V${far}M${middle} ${HALF - far}V${HALF - near}M${near} ${middle}H${far}M${HALF - far} ${middle}H${HALF - near}`,
      'none',
      lines(7),
    );
    return group(frame(near) + frame(far) + bars, `translate(${(n % 2) * HALF} ${Math.floor(n / 2) * HALF})`);
  });

const rays = (count: number, draw: (n: number) => Svg): Svg =>
  times(count, (n) => group(draw(n), `rotate(${(n * 360) / count})`));

/**
 * The rays share their outer end at 54; short ones stop at 36 from the centre and long ones run in
 * to 22. Comparing with n swaps which rays are short in the second burst.
 */
const bursts = (): Svg =>
  strewn((n) => rays(12, (ray) => rect(-4, -54, 8, ray % 2 === n ? 18 : 32, WHITE, 4)) + circle(0, 0, 8, WHITE));

const flakes = (): Svg =>
  strewn((n) =>
    group(
      rays(6, () => path('M0 0V-50M-15 -44L0 -30L15 -44M-10 -24L0 -15L10 -24', 'none', lines(7))),
      `scale(${n ? 0.8 : 1})`,
    ),
  );

const stars = (): Svg => strewn((n) => polygon(starPoints(0, 2, n ? 32 : 48, n ? 16 : 24), WHITE, lines(9)));

const leaves = (): Svg =>
  strewn((n) => {
    const leaf = 'M0 -3C-22 -16 -26 -44 0 -66C26 -44 22 -16 0 -3Z';
    const sprig = [-62, 0, 62].map((turn) => path(leaf, WHITE, { transform: `rotate(${turn})` })).join('');
    // SVG applies the last transform first: the sprig moves down by 14, which brings its middle
    // near the origin, and then turns about it.
    return group(sprig + path('M0 6V36', 'none', lines(7)), `rotate(${n ? 150 : -30}) translate(0 14)`);
  });

const clouds = (): Svg =>
  strewn((n) =>
    group(
      path('M-40 24A20 20 0 0 1 -38 -14A27 27 0 0 1 12 -26A22 22 0 0 1 42 -6A16 16 0 0 1 40 24Z', WHITE),
      `scale(${n ? 0.86 : 1.15})`,
    ),
  );

/** Boxes side by side, each braced by a board. */
const crates = (): Svg =>
  times(4, (n) => {
    // A box is 101 wide and set in by 7. With its line of 8 that leaves a gap of 6 between boxes,
    // also across the seam.
    const size = HALF - 14;
    const brace = path(curve`M16 ${size - 16}L${size - 16} 16`, 'none', lines(14));
    const box = rect(0, 0, size, size, 'none', 7, lines(8)) + brace;
    return group(box, `translate(${(n % 2) * HALF + 7} ${Math.floor(n / 2) * HALF + 7})`);
  });

/** As on the coins and seals of a town. */
const seals = (): Svg =>
  strewn((n) => {
    const seal = circle(0, 0, 46, 'none', lines(8)) + polygon(starPoints(0, 1, 26, 12), WHITE, lines(5));
    return group(seal, `scale(${n ? 0.78 : 1})`);
  });

const tents = (): Svg =>
  inRows(2, 2, (w, h) =>
    path(
      curve`M${w / 2} 18L${w - 8} ${h - 12}H${w / 2 + 16}L${w / 2} ${h - 50}L${w / 2 - 16} ${h - 12}H8Z`,
      WHITE,
      lines(4),
    ),
  );

const upwards = (): Svg =>
  times(4, (n) => {
    // Both ends of a chevron lie at the same height, so the two in a row join into one zigzag that
    // goes on in the next tile.
    const y = (n * REPEAT) / 4;
    return times(2, (k) =>
      path(curve`M${k * HALF} ${y + 50}L${(k + 0.5) * HALF} ${y}L${(k + 1) * HALF} ${y + 50}`, 'none', {
        stroke: WHITE,
        'stroke-width': 20,
      }),
    );
  });

/** What the pages of a land are papered with, in white. */
export const wallpaperOf: Readonly<Record<LandName | 'Common', () => Svg>> = {
  Common: stars,
  Campus: stars,
  // Patterns that take numbers are wrapped, so that every entry can be called without arguments.
  HighStreet: () => stripes(2),
  Depot: crates,
  TownHall: seals,
  Exchange: courses,
  RocketYard: upwards,
  Lookout: () => diamonds(2, 4),
  Site: slanting,
  LunchGarden: leaves,
  Harbour: waves,
  Castle: masonry,
  Pass: upwards,
  Campfire: tents,
  Stadium: slanting,
  Airships: clouds,
  Cafe: gingham,
  Promenade: () => stripes(2),
  Terrace: () => diamonds(2, 2),
  TeaGarden: lattice,
  Funfair: () => diamonds(4, 2),
  Fireworks: bursts,
  Lanterns: lattice,
  WinterFair: flakes,
};
