/*
 * Paints a city seen at a slant as one layered SVG string. A grid of blocks is projected, cut down
 * to what can reach the picture and sorted from back to front. Streets, cars and buildings then go
 * down as three separate layers, with mist and sunlight over them. Cars and blocks share one
 * random roll and use it up in call order, so a call to it that is added, dropped or moved shifts
 * the results after it.
 */
import { palette, shade } from './colour.ts';
import { icon } from './icon.ts';
import { box, building, buildingHeight, dice, project, tile, tree } from './iso.ts';
import { cityColours, cloud } from './scenes.ts';
import { at, circle, ellipse, gradient, group, polygon, rect, stroke, type Point, type Svg } from './svg.ts';

/** Length of a building's walls; a block with its half of the streets around takes twice as much and a little. */
const SIZE = 108;
const STEP = SIZE * 1.94;

const TRADES = [
  ...['hot-beverage', 'shopping-bags', 'hamburger', 'books', 'mobile-phone', 'bouquet', 'soccer-ball', 'automobile'],
  ...['ice-cream', 'clapper-board', 'gem-stone', 'bread'],
];

type Roll = () => number;

/**
 * The city that greets the player: early light from the top left, mist where the name stands, and streets that come
 * alive towards the front.
 */
export function morningCity(width: number, height: number): Svg {
  const roll = dice(23);
  const blocks: { column: number; row: number; x: number; y: number }[] = [];
  // A generous bound for the grid, since the test in the loop does the real choosing. At 1000 by
  // 500 it is 2000 / 209.52, rounded up to 10, so columns and rows run from -10 to 10.
  const reach = Math.ceil((width + height * 2) / STEP);
  for (let column = -reach; column <= reach; column++) {
    for (let row = -reach; row <= reach; row++) {
      const [px, py] = project(column * STEP, row * STEP);
      const [x, y] = [px + width / 2, py + height * 0.55];
      // At the left, right and top a block's point may lie one step outside. Below, the margin is
      // SIZE * 4 = 432, because buildings rise from their point and still reach into view from
      // under the lower edge.
      if (x > -STEP && x < width + STEP && y > -STEP && y < height + SIZE * 4) blocks.push({ column, row, x, y });
    }
  }
  // What is drawn later covers what came before, so blocks nearer the front have to come last.
  blocks.sort((a, b) => a.y - b.y || a.x - b.x);
  const streets = blocks.map(({ x, y }) => at(x, y, street())).join('');
  // The cars of the whole city are rolled before the first house, so swapping this line with the
  // next gives another city.
  const cars = blocks.map(({ x, y }) => at(x, y, traffic(roll))).join('');
  const houses = blocks.map(({ x, y }) => at(x, y, block(roll))).join('');
  return rect(0, 0, width, height, palette.road) + streets + cars + houses + air(width, height);
}

function street(): Svg {
  const half = STEP / 2;
  // Dashes 14 long, centred on a fraction of STEP: -0.36 gives -75.4, so that one runs from -82.4
  // to -68.4. They lie on two of the block's four sides; the neighbours' drawings bring the other
  // two.
  const dashes = [-0.36, -0.18, 0, 0.18, 0.36].map((along) => {
    const from = along * STEP - 7;
    return (
      stroke([project(from, half), project(from + 14, half)], '#e8eef1', 2.4) +
      stroke([project(half, from), project(half, from + 14)], '#e8eef1', 2.4)
    );
  });
  return (
    tile(STEP * 0.815, '#7f8d97') +
    tile(STEP * 0.8, palette.kerb) +
    tile(STEP * 0.735, shade(palette.grass, 0.97)) +
    dashes.join('')
  );
}

function block(roll: Roll): Svg {
  const kind = roll();
  if (kind < 0.13) return park(roll);
  if (kind < 0.2) return plaza();
  // The same roll that ruled out park and plaza decides here, so the limits are cumulative. A low
  // house takes a second roll: 0.3 gives 1 + 1 = 2 floors, 0.7 gives 1 + 2 = 3.
  const floors = kind < 0.62 ? 1 + Math.ceil(roll() * 2) : kind < 0.86 ? 4 : 6;
  const colour = cityColours[Math.floor(roll() * cityColours.length)];
  const house = { size: SIZE, floors, colour, seed: Math.ceil(roll() * 999) };
  const roof = buildingHeight(house);
  return (
    shadow(floors) +
    at(-SIZE, 0, building(house)) +
    (floors > 5 ? beacon(-roof) : floors < 4 ? trade(-roof, roll) : '') +
    at(-SIZE * 0.62, SIZE * 0.52, tree(24)) +
    at(SIZE * 0.62, SIZE * 0.52, tree(24)) +
    at(0, SIZE * 0.74, tree(28))
  );
}

/** Cast to the lower right, as the sun stands. */
function shadow(floors: number): Svg {
  const half = SIZE / 2;
  // Two floors give 0.3 * 108 = 32.4, six give 0.58 * 108 = 62.6. The limit of 0.62 takes hold
  // from seven floors on.
  const long = Math.min(0.62, 0.16 + floors * 0.07) * SIZE;
  const points: Point[] = [
    project(half, -half),
    project(half + long, -half + long * 0.3),
    project(half + long, half + long * 0.3),
    project(half, half),
  ];
  return polygon(points, '#1f4b73', { 'fill-opacity': 0.22 });
}

/** What is sold here, on a pin above the roof. */
function trade(top: number, roll: Roll): Svg {
  const sign = TRADES[Math.floor(roll() * TRADES.length)];
  // The tip of the pin is at y + 33, which is top - 1, just clear of the roof.
  const y = top - 34;
  return (
    polygon(
      [
        [-9, y + 20],
        [9, y + 20],
        [0, y + 33],
      ],
      '#ffffff',
    ) +
    circle(0, y, 24, '#ffffff') +
    circle(0, y, 20, '#e2f1f9') +
    icon(sign, -14, y - 14, 28)
  );
}

function beacon(top: number): Svg {
  return (
    stroke(
      [
        [6, top + 22],
        [6, top - 20],
      ],
      '#dfe6ea',
      3,
    ) + circle(6, top - 22, 4.5, palette.red)
  );
}

function park(roll: Roll): Svg {
  const spots: Point[] = [
    [-0.5, 0.02],
    [-0.24, -0.2],
    [0.02, -0.34],
    [0.3, -0.18],
    [0.52, 0.02],
    [-0.3, 0.2],
    [0.06, 0.4],
  ];
  const pond = at(
    0.1 * SIZE,
    0.04 * SIZE,
    ellipse(0, 0, 38, 20, '#e3edf0') + ellipse(0, 0, 34, 17, '#7cc8ef') + ellipse(-8, -4, 14, 5, '#c9ecfc'),
  );
  return pond + spots.map(([x, y]) => at(x * SIZE, y * SIZE, tree(30 + roll() * 14))).join('');
}

function plaza(): Svg {
  const lamps = (
    [
      [-0.52, 0],
      [0.52, 0],
      [0, 0.42],
    ] as Point[]
  )
    .map(([x, y]) => at(x * SIZE, y * SIZE, tree(24)))
    .join('');
  return (
    tile(SIZE * 1.1, '#e9dfc9') +
    tile(SIZE * 0.92, '#f3ecda') +
    at(0, 0, ellipse(0, 6, 34, 18, '#b9c6cd') + ellipse(0, 2, 34, 18, '#dbe4e8') + ellipse(0, 2, 27, 13, '#7cc8ef')) +
    rect(-4, -22, 8, 26, '#dbe4e8', 3) +
    ellipse(0, -22, 13, 6, '#bfe6fa') +
    lamps
  );
}

/** A car on each of the two streets that belong to the block, now and then. */
function traffic(roll: Roll): Svg {
  const half = STEP / 2;
  const colours = ['#f0647a', '#ffc53d', '#ffffff', '#3aa0e8', '#9a7be0', '#4cc38a'];
  const paint = (): string => colours[Math.floor(roll() * colours.length)];
  // At most 73.3 from the middle, so that even with its length of 22 and 4 of shadow a car ends
  // before the crossing at 104.8. Both streets use the same place.
  const place = (roll() - 0.5) * STEP * 0.7;
  const along = roll() < 0.34 ? car(place, half - 11, true, paint()) : '';
  const across = roll() < 0.34 ? car(half + 3, place, false, paint()) : '';
  return across + along;
}

function car(column: number, row: number, isAlong: boolean, colour: string): Svg {
  const [long, wide] = [22, 10];
  // Turning a car swaps width with depth here and the two offsets in inset; both have to swap
  // together, or the cabin leaves the body. Its base of 8 is the body's base of 2 plus its height
  // of 6.
  const size = (length: number, breadth: number) =>
    isAlong ? { width: length, depth: breadth } : { width: breadth, depth: length };
  const inset = (by: number, side: number) => (isAlong ? [column + by, row + side] : [column + side, row + by]);
  const [cabinColumn, cabinRow] = inset(6, 1);
  return (
    polygon(
      [
        project(column, row),
        project(column + size(long, wide).width + 4, row),
        project(column + size(long, wide).width + 4, row + size(long, wide).depth),
        project(column, row + size(long, wide).depth),
      ],
      '#1f2d3a',
      { 'fill-opacity': 0.25 },
    ) +
    box({ column, row, ...size(long, wide), base: 2, height: 6, colour, roof: shade(colour, 1.12) }) +
    box({
      column: cabinColumn,
      row: cabinRow,
      ...size(11, 8),
      base: 8,
      height: 5,
      colour: '#9fd3ee',
      roof: shade(colour, 1.25),
    })
  );
}

/** Mist above, for the name; the sun's warmth from the left; evening blue below, for the small print. */
function air(width: number, height: number): Svg {
  // The colour changes from pale to navy between 0.48 and 0.66, where both stops are fully
  // transparent, so the change itself is not seen and the middle of the city stays clear.
  const mist = gradient([
    [0, '#bfe3f8', 1],
    [0.12, '#d3ecfa', 0.96],
    [0.24, '#e6f4fb', 0.8],
    [0.38, '#f2f8fb', 0.26],
    [0.48, '#f2f8fb', 0],
    [0.66, '#163a5c', 0],
    [0.82, '#163a5c', 0.6],
    [1, '#163a5c', 0.86],
  ]);
  const sun = gradient(
    [
      [0, '#fffaf0', 1],
      [0.16, '#fff3dd', 0.85],
      [0.5, '#ffe7cf', 0.35],
      [1, '#ffe7cf', 0],
    ],
    'radial',
  );
  const clouds = (
    [
      [0.06, 0.25, 0.7],
      [0.95, 0.14, 1],
    ] as const
  ).map(([x, y, size]) => group(at(width * x, height * y, cloud(), size * 1.25), undefined, { opacity: 0.82 }));
  return (
    mist.define +
    sun.define +
    rect(0, 0, width, height, mist.fill) +
    circle(width * 0.16, height * 0.1, width * 0.75, sun.fill) +
    clouds.join('')
  );
}
