/*
 * Draws the sea and the ground of an island city as SVG text: a tile of water, islets, a hotel,
 * bridges and small islands seen from afar. Ground is painted in flat layers from the widest to
 * the narrowest, since later markup covers earlier. The buildings and plants of the hotel and the
 * far islands become `Solid`s that go through `stacked` after it. Random sizes and places come
 * from seeded `dice`, so the order and number of rolls decide the picture. Greater rows and
 * smaller columns lie farther from the viewer.
 */
import { parasol } from './parkThings.ts';
import { prism } from './boats.ts';
import * as civic from './civic.ts';
import { grown, plan } from './civic.ts';
import { blockLawn, grass, sand, sea } from './gardens.ts';
import { tree, bush, type Leaves } from './plants.ts';
import { curtain, planter, storeys } from './house.ts';
import { dice, onGround, project } from '../paint/iso.ts';
import { Landscape } from '../paint/landscape.ts';
import { deck, green, hall, shrub, sign, trees } from './site.ts';
import { stacked, type Solid } from '../paint/stack.ts';
import { BLOCK } from './streetPlan.ts';
import { ellipse, path, rect, type Point, type Svg } from '../paint/svg.ts';

/** Between the middles of two cells of a plot. */
const PITCH = 212;
const CLIFF = 13;

/** Size of the pattern in which the sea repeats. */
const SEA: readonly [width: number, height: number] = [6 * 482, 4 * 468];

/**
 * Lays the water at 0, broad patches at 1 and wave crests at 2. The boxes of patches and crests
 * are chosen a little larger than the shapes, so that the stroke fits in too.
 */
export function openSea(): Landscape {
  const land = new Landscape(SEA);
  const roll = dice(19);
  land.lay(0, [0, 0, ...SEA], rect(-1, -1, SEA[0] + 2, SEA[1] + 2, sea.plain));
  for (let n = 0; n < 16; n++) {
    // The crests below go on with the same dice, so one roll more here would move every later
    // patch and crest.
    const [x, y, rx] = [roll() * SEA[0], roll() * SEA[1], 160 + roll() * 220];
    const box = [x - rx, y - rx * 0.5, x + rx, y + rx * 0.5] as const;
    land.lay(1, box, ellipse(x, y, rx, rx * 0.45, n % 2 ? '#48b4ea' : '#2690d0', { 'fill-opacity': 0.2 }));
  }
  for (let x = 30; x < SEA[0]; x += 121) {
    for (let y = 26; y < SEA[1]; y += 78) {
      // A crest starts at most 90 and 56 from the corner of its cell of 121 by 78, which scatters
      // the crests without leaving bare stretches. The `t` mirrors the first upward bend into a
      // downward one.
      const [px, py, long] = [x + roll() * 90, y + roll() * 56, 14 + roll() * 22];
      const wave = path(
        `M${px.toFixed(1)} ${py.toFixed(1)}q${(long / 4).toFixed(1)} -5 ${(long / 2).toFixed(1)} 0t${(long / 2).toFixed(1)} 0`,
        'none',
        {
          stroke: sea.crest,
          'stroke-width': 2.4,
          'stroke-linecap': 'round',
        },
      );
      land.lay(2, [px - 4, py - 8, px + long + 4, py + 8], wave);
    }
  }
  return land;
}

/** An islet with some cells along each side and a shore around them; its middle lies at (0, 0). */
export function islet(across: number, deep: number, shore = 50): Svg {
  const [width, depth] = [across, deep].map((cells) => (cells - 1) * PITCH + BLOCK + 2 * shore);
  // The origin is the lowest column and the highest row, so y inside the rectangle counts rows
  // backwards. Moving that corner out by `by` and adding twice `by` to the sides keeps the slab
  // centred; a negative `by` draws it in.
  const slab = (by: number, z: number, fill: string, radius: number, more = {}): Svg =>
    onGround(-width / 2 - by, depth / 2 + by, z, rect(0, 0, width + 2 * by, depth + 2 * by, fill, radius, more));
  const cells = Array.from({ length: across * deep }, (_, n) => {
    // Counted from the middle: two cells across give -0.5 and 0.5, hence -106 and 106, while three
    // give -212, 0 and 212.
    const [c, r] = [(n % across) - (across - 1) / 2, Math.floor(n / across) - (deep - 1) / 2];
    return [c * PITCH, r * PITCH] as const;
  });
  // One strip for each gap between neighbours, so a single row or column has none. The next cell
  // starts at `(n + 1) * PITCH + shore`; half a gap back and 9 more centres the 18 wide strip in
  // the gap.
  const ways = [
    ...Array.from({ length: across - 1 }, (_, n) =>
      rect((n + 1) * PITCH + shore - (PITCH - BLOCK) / 2 - 9, 10, 18, depth - 20, sand.plain),
    ),
    ...Array.from({ length: deep - 1 }, (_, n) =>
      rect(10, (n + 1) * PITCH + shore - (PITCH - BLOCK) / 2 - 9, width - 20, 18, sand.plain),
    ),
  ];
  // Painted from the bottom up: pale water, cliff, sand, lawn, paths, then the cells' own lawns.
  // With a shore of 50 the lawn ends 31 beyond the outer cells.
  return (
    slab(9, -CLIFF, '#bfe8f8', 60, { 'fill-opacity': 0.75 }) +
    slab(0, -CLIFF, '#c9b27e', 52) +
    slab(0, -CLIFF / 2, '#dcc48f', 52) +
    slab(0, 0, '#f7e8c3', 52) +
    slab(-19, 0, grass.edge, 40) +
    slab(-22, 0, grass.soft, 38) +
    onGround(-width / 2, depth / 2, 0, ways.join('')) +
    cells.map(([column, row]) => blockLawn(column, row, 0)).join('')
  );
}

/** The hotel in the middle of every island, over the four cells that are its own. */
export function resort(): Svg {
  // Two cells and the gap between them measure one pitch plus one block. Everything below is
  // placed from 0 to `side`; the group's shift by `at` brings its middle to (0, 0).
  const side = PITCH + BLOCK;
  const at = -side / 2;
  // Stands on the roof of the low hall, which lies at 46: 4 of platform and 42 of walls. Its own
  // deck therefore comes at 46 + `high`. The sails are 54 wide and 56 apart, so a gap of 2 stays
  // between them.
  const sail = (n: number): Solid[] => {
    const [c, r, high] = [
      [150, 232, 190],
      [206, 232, 244],
      [262, 232, 176],
    ][n];
    const base = plan(c - 27, r - 34, 54, 78);
    return [
      hall(base, high, '#7fc4e8', curtain(Math.round(high / 15), { pitch: 14, seed: n + 3 }), 46),
      deck(base, 46 + high, '#ffffff', '#d4ecf7', 5),
    ];
  };
  const low = plan(70, 170, 252, 130);
  const wing = plan(70, 60, 74, 110);
  const solids: Solid[] = [
    hall(low, 42, '#fdf6ea', storeys(2, { pitch: 22, ledge: '#63c3cf', seed: 5, lamps: 0.25 })),
    deck(low, 46, '#63c3cf', '#f4ead3'),
    ...sail(0),
    ...sail(1),
    ...sail(2),
    hall(wing, 32, '#fdf6ea', storeys(1, { pitch: 22, ledge: '#63c3cf' })),
    deck(wing, 36, '#63c3cf', '#e9f7f8'),
    sign(206, 236, 294, 30, '#3fa9b8', 'beach-with-umbrella'),
    ...trees(
      [36, 340, 'palm', 86],
      [110, 350, 'palm', 80],
      [200, 352, 'palm', 84],
      [300, 350, 'palm', 82],
      [352, 300, 'palm', 86],
      [356, 200, 'palm', 80],
    ),
    ...trees(
      [36, 220, 'palm', 84],
      [34, 120, 'palm', 78],
      [34, 34, 'palm', 84],
      [352, 34, 'palm', 84],
      [190, 28, 'palm', 70],
      [354, 120, 'palm', 76],
    ),
    ...[0, 1, 2].map((n) => parasol(190 + n * 44, 64, 4, ['#f59a45', '#3aa0e8', '#f0647a'][n])),
    ...[parasol(322, 100, 4, '#ffc53d'), parasol(322, 140, 4, '#4cc38a')],
    ...[
      planter(90, 34, 4, 70, 9, '#f0647a'),
      planter(230, 30, 4, 70, 9, '#ffc53d'),
      shrub(322, 62, 18, '#ffffff'),
      green(160, 150, 'palm', 60),
    ],
  ];
  const pool = (by: number, fill: string): Svg =>
    rect(164 + by, 236 + by, 142 - 2 * by, 66 - 2 * by, fill, 26 - by / 2);
  const [x, y] = project(at, at);
  return `<g transform="translate(${x} ${y})">${
    prism(
      [
        [0, 0],
        [side, 0],
        [side, side],
        [0, side],
      ],
      0,
      4,
      '#d9c9a8',
      '#f0e6d2',
    ) +
    onGround(
      0,
      side,
      4,
      pool(-6, '#ffffff') +
        pool(0, '#4fb4e0') +
        pool(5, '#7fcdf1') +
        rect(196, 258, 44, 12, '#b5e4f9', 6) +
        rect(258, 278, 26, 7, '#b5e4f9', 3),
    )
  }${stacked(solids)}</g>`;
}

/** A palm with bushes, a tall palm, or a leafy tree, for the islands' shores. */
export const shoreTrees: readonly (() => Svg)[] = [
  () => tree('palm', 60),
  () => tree('palm', 76) + `<g transform="translate(6 4)">${bush(13, '#ffc2d1')}</g>`,
  () => tree('linden', 62),
];

/** From one islet to the next. */
export function plankBridge(alongColumns: boolean): Svg {
  const [long, wide, z] = [88, 30, 8];
  const corners = alongColumns
    ? ([
        [-long / 2, -wide / 2],
        [long / 2, -wide / 2],
        [long / 2, wide / 2],
        [-long / 2, wide / 2],
      ] as const)
    : ([
        [-wide / 2, -long / 2],
        [wide / 2, -long / 2],
        [wide / 2, long / 2],
        [-wide / 2, long / 2],
      ] as const);
  const at = (along: number, across: number, up: number): Point =>
    alongColumns ? project(along, across, up) : project(across, along, up);
  // Eleven planks share 88, so each has 8 and fills 7 of it; the darker beam shows through the gap
  // of 1.
  const planks = Array.from({ length: 11 }, (_, n) => {
    const from = -long / 2 + (n * long) / 11;
    const points = [
      at(from, -wide / 2, z),
      at(from + long / 11 - 1, -wide / 2, z),
      at(from + long / 11 - 1, wide / 2, z),
      at(from, wide / 2, z),
    ];
    return `<polygon points="${points.map(([x, y]) => `${x.toFixed(1)},${y.toFixed(1)}`).join(' ')}" fill="${n % 2 ? '#e0bb8c' : '#d3a874'}"/>`;
  });
  const rail = (across: number): Svg => {
    const posts = [-0.46, -0.16, 0.16, 0.46].map((part) => {
      const [[x, y], [x2, y2]] = [at(long * part, across, z), at(long * part, across, z + 14)];
      return `<path d="M${x.toFixed(1)} ${y.toFixed(1)}L${x2.toFixed(1)} ${y2.toFixed(1)}" stroke="#ffffff" stroke-width="2.6"/>`;
    });
    const [[x, y], [x2, y2]] = [at(-long / 2, across, z + 13), at(long / 2, across, z + 13)];
    return (
      posts.join('') +
      `<path d="M${x.toFixed(1)} ${y.toFixed(1)}L${x2.toFixed(1)} ${y2.toFixed(1)}" stroke="#ffffff" stroke-width="3" stroke-linecap="round"/>`
    );
  };
  // The rail behind is painted before the deck and the other after it. Farther away means a
  // greater row but a smaller column, so the sign flips with the direction.
  const far = alongColumns ? wide / 2 : -wide / 2;
  return rail(far) + prism(corners, 2, z, '#b98a5c', '#c99b69') + planks.join('') + rail(-far);
}

/**
 * One row for each `area` from 0, the richest, to 5, with a kind picked by `n % 3`. An `area`
 * outside that range finds no row and the drawing fails.
 */
const greenery: Leaves[][] = [
  ['palm', 'palm', 'cherry'],
  ['palm', 'linden', 'cherry'],
  ['palm', 'linden', 'plane'],
  ['palm', 'linden', 'birch'],
  ['palm', 'fir', 'birch'],
  ['palm', 'fir', 'fir'],
];

/** A whole island from afar: the nearer to the middle of the sea, the richer. Its middle lies at (0, 0). */
export function farIsland(area: number): Svg {
  const roll = dice(area * 17 + 3);
  const half = 82;
  const blob = (by: number, fill: string, z = 0, more = {}): Svg =>
    onGround(-half - by, half + by, z, rect(0, 0, 2 * (half + by), 2 * (half + by), fill, 48 + by, more));
  const solids: Solid[] = [];
  // Area 0 gives 5 and area 5 gives 0. It decides how many of the nine spots are built on,
  // `richness + 2`, and how high: the house in the middle goes from 101 down to 26.
  const richness = 5 - area;
  const roofs = ['#f0647a', '#ffc53d', '#3aa0e8', '#4cc38a', '#9a7be0', '#f59a45'];
  const spots = [
    [0, 0],
    [-42, 34],
    [36, 40],
    [-40, -30],
    [34, -34],
    [0, 52],
    [-56, 2],
    [52, 4],
    [0, -50],
  ] as const;
  for (const [n, [c, r]] of spots.entries()) {
    const isBuilt = n === 0 || n <= richness + 1;
    if (isBuilt) {
      const size = n ? 15 : 22;
      const high = n ? 12 + roll() * 6 * richness : 26 + richness * 15;
      const at = plan(c - size / 2, r - size / 2, size);
      const colour = n ? roofs[(n + area) % roofs.length] : '#7fc4e8';
      solids.push(
        hall(
          at,
          high,
          n ? '#fdf6ea' : colour,
          n
            ? storeys(Math.max(1, Math.round(high / 11)), { pitch: 7, lamps: 0.2 })
            : curtain(Math.round(high / 8), { pitch: 6 }),
          0,
        ),
        n ? civic.hipRoof(grown(at, 1.5), high, 7, colour) : deck(at, high, '#ffffff', '#d4ecf7', 2),
      );
    } else solids.push(green(c, r, greenery[area][n % 3], 26, 0));
  }
  for (let n = 0; n < 26; n++) {
    const [c, r] = [(roll() - 0.5) * 2 * (half - 14), (roll() - 0.5) * 2 * (half - 14)];
    // A trial too near a spot is dropped, so 26 is the most that can grow. It has then used two
    // rolls, but not the third for its size.
    if (spots.some(([a, b]) => Math.hypot(a - c, b - r) < 19)) continue;
    solids.push(green(c, r, greenery[area][n % 3], 17 + roll() * 8, 0));
  }
  return (
    blob(20, '#7fcdef', -4, { 'fill-opacity': 0.5 }) +
    blob(11, '#a6e0f5', -4, { 'fill-opacity': 0.8 }) +
    blob(0, '#cdb683', -4) +
    blob(0, '#f7e8c3') +
    blob(-9, grass.edge) +
    blob(-11, [grass.soft, grass.soft, '#93c848', '#9ac04e', '#a7c473', '#b3bf7c'][area]) +
    onGround(
      -half,
      half,
      0,
      rect(half - 4, 12, 8, 2 * half - 24, sand.plain, 3) + rect(12, half - 4, 2 * half - 24, 8, sand.plain, 3),
    ) +
    stacked(solids)
  );
}
