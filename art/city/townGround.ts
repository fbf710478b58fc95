/*
 * Paints the town's ground and what stands on it outside the house plots. townGround makes one
 * Landscape and passes it from helper to helper; they add flat things with `lay`, at a level that
 * decides what covers what, and upright things with `stand`, at a point of the picture. Islands,
 * streets and groves are measured in columns and rows and go through `project`, while waves, boats
 * and the rock are given in picture pixels. The street plan comes first, because woods and beach
 * keep clear of its lines.
 */
import { parasol } from './parkThings.ts';
import { town, townStreets } from '../../src/core/platform/mapLayout.ts';
import { buoy, cargoShip, container, cruiseShip, motorBoat, rowingBoat, sailingBoat } from './boats.ts';
import { area, boxAround, flat, grass, grow, sea, type Ground } from './gardens.ts';
import { tree, type RoundLeaves } from './plants.ts';
import { dice, onGround, onRightWall, project, SLOPE } from '../paint/iso.ts';
import { Landscape } from '../paint/landscape.ts';
import { planStreets, type Line, type StreetPlan } from './streetPlan.ts';
import { asphalt, kerb, KERB, LEVEL, mark, pavement, Streets } from './streets.ts';
import { promenade, seaside } from './seaside.ts';
import { type Patch, sunlight } from './sunlight.ts';
import { curve, ellipse, path, polygon, rect, type Point, type Svg } from '../paint/svg.ts';

const TOWN: readonly [width: number, height: number] = [5680, 4266];

/** The islands, from rectangles that flow into each other. */
const coast: readonly Ground[] = [
  [1950, 4230, -640, 740],
  [2900, 4230, -1730, -500],
  [1950, 3150, 560, 1240],
  [2900, 3700, 560, 1020],
  // The islet across the bridge.
  [1900, 2700, -1690, -930],
];
/** The harbour's mole. */
const mole: Ground = [4120, 5040, -262, 138];
/** A rock in the sea, under the lighthouse. */
const rock = { x: 2897, y: 3758, r: 88 };

/** Where the sun lies on the town, and where the shade of clouds. */
const patches: readonly Patch[] = [
  [2150, 1350, 520, false],
  [2250, 2150, 540, true],
  [3050, 1750, 520, false],
  [3000, 2420, 500, true],
  [3800, 2050, 460, true],
  [2500, 2900, 500, false],
  [3200, 1000, 520, true],
];

/**
 * The gaps leave room for layers in between: sand + 2 is -10, and sand + 3, the shore handed to
 * seaside, is -9, just below the lawn at -8. A fourth step up from the sand would meet the lawn.
 */
const level = { sea: -20, shallow: -16, sand: -12, lawn: -8, road: 0 };

/** The player's own town on its islands. */
export function townGround(): Landscape {
  const land = new Landscape();
  const plan = planStreets(town, townStreets);
  // waves, woods and beach draw from this one sequence in that order, so a change in how often
  // waves rolls also moves the trees and parasols.
  const roll = dice(41);
  land.lay(level.sea, [0, 0, ...TOWN], rect(-60, -60, TOWN[0] + 120, TOWN[1] + 120, sea.plain));
  waves(land, roll);
  shores(land);
  for (const line of plan.lines) road(land, line);
  new Streets(land, plan, 0).draw();
  for (const line of plan.lines) if (line.kind === 'bridge') bridge(land, line);
  sunlight(land, patches);
  woods(land, plan, roll);
  beach(land, plan, roll);
  harbour(land);
  boats(land);
  seaside(land, { shore: level.sand + 3, lawn: level.lawn + 2 });
  return land;
}

function waves(land: Landscape, roll: () => number): void {
  for (let x = 40; x < TOWN[0]; x += 150) {
    for (let y = 30; y < TOWN[1]; y += 96) {
      // The shift and the length together stay below the cell's width of 150 (110 + 36), so waves
      // look scattered without running into their neighbours.
      const [px, py, long] = [x + roll() * 110, y + roll() * 70, 16 + roll() * 20];
      const wave = path(curve`M${px} ${py}q${long / 4} -5 ${long / 2} 0t${long / 2} 0`, 'none', {
        stroke: sea.crest,
        'stroke-width': 2.6,
        'stroke-linecap': 'round',
      });
      land.lay(level.sea + 1, [px - 4, py - 8, px + long + 4, py + 8], wave);
    }
  }
}

/** Shallow water, sand and grass, each a little further in. */
function shores(land: Landscape): void {
  const rings: [at: number, by: number, fill: string][] = [
    [level.shallow, 190, '#3aa8e4'],
    [level.shallow + 1, 130, '#4fb9ec'],
    [level.shallow + 2, 84, '#74d0f4'],
    [level.sand, 58, '#e4f9fb'],
    [level.sand + 1, 50, '#e0bd78'],
    [level.sand + 2, 42, '#fbe4ae'],
    [level.lawn, 3, grass.edge],
    [level.lawn + 1, -1, grass.soft],
  ];
  // A ring has the same level on all islands, so where two rectangles overlap, the grass of one
  // hides the sand of the other and they read as one island.
  for (const [at, by, fill] of rings) {
    for (const [n, ground] of coast.entries()) {
      const [c0, c1, r0, r1] = ground;
      // The shoreline strays up to 15 + 12 + 6 = 33 from `by`, so 50 keeps the box outside it.
      const spare = by + 50;
      const box = boxAround([c0 - spare, c1 + spare, r0 - spare, r1 + spare]);
      land.lay(at, box, polygon(shoreline(ground, by, n), fill));
    }
    // The rock has no lawn and skips the two grass rings. Its radius is 88 + 133 - 20 = 201 in the
    // outermost ring and about 97 in the innermost one drawn; below 55 the colour of stone
    // replaces that of sand.
    if (by > 10) {
      const { x, y, r } = rock;
      const size = r + by * 0.7 - 20;
      const island = ellipse(x, y, size, size * SLOPE, by < 55 ? '#b9a98c' : fill);
      land.lay(at, [x - size, y - size, x + size, y + size], island);
    }
  }
  quay(land);
}

/** The edge of an island `by` pixels outside its rectangle: round at the corners, and never quite straight. */
function shoreline([c0, c1, r0, r1]: Ground, by: number, seed: number): Point[] {
  // Both sides of a rectangle must be longer than 260, or the straight parts below come out
  // negative. The shortest side in `coast` is 460.
  const radius = 130;
  const [width, depth] = [c1 - c0 - 2 * radius, r1 - r0 - 2 * radius];
  const quarter = (Math.PI / 2) * radius;
  const around = 2 * (width + depth) + 4 * quarter;
  // Each straight side is followed by the arc at its end, in one round trip, and the arc starts at
  // the angle of that side's outward normal. The islet, 800 by 760, has straights of 540 and 500.
  const corners = [
    { from: [c0 + radius, r0], along: [1, 0], long: width, centre: [c1 - radius, r0 + radius], start: -Math.PI / 2 },
    { from: [c1, r0 + radius], along: [0, 1], long: depth, centre: [c1 - radius, r1 - radius], start: 0 },
    { from: [c1 - radius, r1], along: [-1, 0], long: width, centre: [c0 + radius, r1 - radius], start: Math.PI / 2 },
    { from: [c0, r1 - radius], along: [0, -1], long: depth, centre: [c0 + radius, r0 + radius], start: Math.PI },
  ];
  const points: Point[] = [];
  let passed = 0;
  // Moves a point of the rounded rectangle along its outward normal. `turn` makes one full circle
  // over the whole way round, and its factors 5, 11 and 23 are whole numbers, so the wobble closes
  // without a jump.
  const put = (c: number, r: number, nc: number, nr: number): void => {
    const turn = (passed / around) * 2 * Math.PI;
    const far =
      by + 15 * Math.sin(turn * 5 + seed) + 12 * Math.sin(turn * 11 + seed * 3) + 6 * Math.sin(turn * 23 + seed);
    points.push(project(c + nc * far, r + nr * far));
  };
  for (const { from, along, long, centre, start } of corners) {
    for (let s = 0; s < long; s += 14) {
      put(from[0] + along[0] * s, from[1] + along[1] * s, along[1], -along[0]);
      // The last step is cut short: a side of 540 adds 38 times 14 and then 8. Otherwise `passed`
      // would overrun `around` and the wobble would not close.
      passed += Math.min(14, long - s);
    }
    for (let n = 0; n < 16; n++) {
      const angle = start + (n * Math.PI) / 32;
      const [nc, nr] = [Math.cos(angle), Math.sin(angle)];
      put(centre[0] + nc * radius, centre[1] + nr * radius, nc, nr);
      passed += quarter / 16;
    }
  }
  return points;
}

/** A stone mole with rings of shallow water, as wide as a street and a block need. */
function quay(land: Landscape): void {
  const [c0, c1, r0, r1] = mole;
  const slab = (by: number, z: number, fill: string, radius: number): Svg =>
    onGround(c0 - by, r1 + by, z, rect(0, 0, c1 - c0 + 2 * by, r1 - r0 + 2 * by, fill, radius));
  const box = boxAround([c0 - 120, c1 + 120, r0 - 120, r1 + 120], 10);
  land.lay(level.shallow, box, slab(70, 0, '#4fb9ec', 90));
  land.lay(level.shallow + 1, box, slab(30, 0, '#74d0f4', 50));
  // Equal slabs at heights -12, -6 and 0 form the mole's side, and the last one, 5 smaller all
  // round, leaves a bright rim.
  land.lay(
    level.lawn + 2,
    box,
    slab(0, -12, '#8f9fa9', 14) + slab(0, -6, '#a9b7c0', 14) + slab(0, 0, '#f2f6f7', 14) + slab(-5, 0, '#d6dee2', 10),
  );
  for (let c = c0 + 160; c < c1; c += 74) {
    const [x, y] = project(c, r0 + 9);
    land.stand(x, y, 8, 14, rect(-2.6, -9, 5.2, 9, '#4f6b80', 2) + ellipse(0, -9, 4.4, 2.6, '#6b8aa0'));
  }
}

/** A street brings its own ground and a pavement, where no quarter does. */
function road(land: Landscape, { alongColumns, at, from, to, half, kind }: Line): void {
  if (kind === 'bridge') return;
  const place = (by: number): Ground =>
    alongColumns ? [from - by, to + by, at - by, at + by] : [at - by, at + by, from - by, to + by];
  const lay = (by: number, up: number, fill: string, z = 0): void => {
    const [c0, c1, r0, r1] = place(by);
    land.lay(up, boxAround([c0, c1, r0, r1], 8), onGround(c0, r1, z, rect(0, 0, c1 - c0, r1 - r0, fill, by * 0.7)));
  };
  // Each layer has one level for all streets, so at a crossing the asphalt of one covers the kerb
  // of the other.
  lay(half + 18, level.road - 4, kerb.side);
  lay(half + 18, level.road - 3, pavement, KERB);
  lay(half + 2, level.road - 2, kerb.gutter, 1);
  lay(half, level.road, asphalt);
}

/** Over the strait to the islet. */
function bridge(land: Landscape, { at, half }: Line): void {
  // Only the column and the half width come from the line. The rows are fixed, 32 inside the
  // islet's edge at -930 and 36 inside the big island's at -640, and the bridge is taken to run
  // along rows.
  const [r0, r1, deep] = [-962, -604, 16];
  const [c0, c1] = [at - half - 10, at + half + 10];
  const long = r1 - r0;
  const arches = Array.from({ length: 4 }, (_, n) => {
    const [x, w] = [20 + (n * (long - 40)) / 4 + 5, (long - 40) / 4 - 10];
    return path(curve`M${x} ${deep + 12}v-8a${w / 2} ${deep} 0 0 1 ${w} 0v8z`, '#3f93bf');
  });
  const rail = (column: number): Svg =>
    area([column, column + 5, r0, r1], '#fbf6ea', 10) +
    onRightWall(column + 5, r0, 10, rect(0, 0, long, 10, '#e3d9c3'));
  const box = boxAround([c0, c1, r0, r1], 40);
  // `replace` with a plain string changes the first match alone, so the opacity goes to the
  // shadow, as long as `area` writes a self-closing tag.
  land.lay(
    LEVEL.quay,
    box,
    area([c0 + 26, c1 + 30, r0, r1], '#2f7fae', -8).replace('/>', ' fill-opacity="0.35"/>') +
      onRightWall(c1, r0, 0, rect(0, 0, long, deep + 8, '#d2c6ab') + arches.join('')) +
      area([c0, c1, r0 - 40, r1 + 60], pavement) +
      area([at - half, at + half, r0 - 60, r1 + 70], asphalt) +
      rail(c0),
  );
  for (let r = r0 - 30; r < r1 + 40; r += 30) flat(land, LEVEL.quay + 0.2, [at - 1.3, at + 1.3, r, r + 15], mark);
  land.lay(LEVEL.quarter + 0.5, box, rail(c1 - 5));
}

/** Containers behind the quay's edge, and a ship that brings more. */
function harbour(land: Landscape): void {
  const [c0, , r0] = mole;
  for (let row = 0; row < 4; row++) {
    for (let column = 0; column < 9; column++) {
      // As column * 3 is divisible by 3, the height of a stack depends on its row alone: 1, 3, 2
      // and 1 containers. The remainder of 7 opens further gaps, such as column 5 in row 0, where
      // n is 15.
      const n = row * 5 + column * 3;
      // Ways between the stacks.
      if (column === 4 || n % 7 === 1) continue;
      const [c, r] = [c0 + 96 + column * 42, r0 + 178 - row * 34];
      const [x, y] = project(c, r);
      const stack = Array.from({ length: 1 + (n % 3) }, (_, high) => container(0, 0, high * 13, n + high)).join('');
      land.stand(x, y, 60, 60, stack);
    }
  }
  const [x, y] = project(c0 + 300, r0 - 56);
  land.stand(x, y, 260, 200, cargoShip());
}

/** Whoever is out on the water. */
function boats(land: Landscape): void {
  const fleet: [x: number, y: number, reach: number, draw: Svg][] = [
    [640, 1300, 60, sailingBoat('#f0647a')],
    [1180, 900, 60, sailingBoat('#3aa0e8')],
    [2080, 420, 60, sailingBoat('#f59a45')],
    [360, 2900, 60, sailingBoat('#4cc38a')],
    [1420, 3560, 60, sailingBoat('#9a7be0')],
    [3560, 3420, 60, sailingBoat('#f0647a')],
    [5260, 1180, 60, sailingBoat('#3aa0e8')],
    [1910, 2006, 50, motorBoat('#3aa0e8')],
    [1415, 1716, 50, motorBoat('#f0647a')],
    [3900, 3060, 50, motorBoat('#ffc53d')],
    [4760, 1180, 50, motorBoat('#4cc38a')],
    [1640, 2262, 30, rowingBoat('#ffc53d')],
    [2620, 3620, 30, rowingBoat('#f0647a')],
    [760, 3660, 240, cruiseShip()],
    [5050, 560, 260, cargoShip()],
    ...([
      [2380, 3560],
      [2560, 3880],
      [3320, 3800],
      [4560, 3200],
      [5300, 2960],
      [4480, 2180],
      [5440, 2280],
    ].map(([x, y], n) => [x, y, 14, buoy(n % 2 ? '#f0425c' : '#4cc38a')]) as [number, number, number, Svg][]),
  ];
  for (const [x, y, reach, draw] of fleet) land.stand(x, y, reach, reach + 60, draw);
}

/**
 * The edge itself does not count as inside. A negative `spare` widens the rectangle: -30 also
 * accepts points less than 30 outside.
 */
const isOn = ([c0, c1, r0, r1]: Ground, c: number, r: number, spare: number): boolean =>
  c > c0 + spare && c < c1 - spare && r > r0 + spare && r < r1 - spare;

/** Groves with open lawn between them, on the land that no street and no quarter needs. */
function woods(land: Landscape, { lines, quarters }: StreetPlan, roll: () => number): void {
  const kinds: RoundLeaves[] = ['linden', 'plane', 'plane', 'cherry', 'linden', 'plane'];
  const isFree = (column: number, row: number): boolean =>
    coast.some((ground) => isOn(ground, column, row, 24)) &&
    !quarters.some(({ columns, rows }) => isOn([...columns, ...rows] as unknown as Ground, column, row, -16)) &&
    !lines.some(({ alongColumns, at, from, to, half }) => {
      // Turns the point into the street's own directions, so one test serves streets of both
      // kinds.
      const [along, across] = alongColumns ? [column, row] : [row, column];
      return Math.abs(across - at) < half + 32 && along > from - half - 32 && along < to + half + 32;
    }) &&
    !isOn(mole, column, row, -30) &&
    !isOn(promenade, column, row, -20);
  const pitch = 122;
  for (let c = 1950; c < 4200; c += pitch) {
    for (let r = -1680; r < 1200; r += pitch) {
      const [column, row] = [c + roll() * 50, r + roll() * 50];
      const [leaves, count] = [kinds[Math.floor(roll() * kinds.length)], 3 + Math.floor(roll() * 6)];
      // Steps of 2.4 radians, close to the golden angle, and a distance that grows with the square
      // root of n spread the trees evenly over a disc. An eighth tree lies about 40 from the
      // middle.
      const trees = Array.from({ length: count }, (_, n) => {
        const [turn, far] = [n * 2.4, 15 * Math.sqrt(n)];
        return [column + Math.cos(turn) * far, row + Math.sin(turn) * far, 42 + roll() * 16] as const;
      });
      // The filter comes after all the rolls, so a new street takes out the trees in its way and
      // leaves the other groves as they were.
      grow(
        land,
        leaves,
        trees.filter(([at, up]) => isFree(at, up)).map(([at, up, size]) => [...project(at, up), size]),
      );
    }
  }
}

/** Parasols and palms on the sand that faces the player. */
function beach(land: Landscape, { lines }: StreetPlan, roll: () => number): void {
  const colours = ['#f0647a', '#3aa0e8', '#ffc53d', '#4cc38a'];
  const put = (c: number, r: number, n: number): void => {
    // Places are tried 26 outside their own rectangle, so the 12 here lets them pass and drops
    // those that fall on a neighbouring one.
    if (coast.some((ground) => isOn(ground, c, r, -12)) || isOn(mole, c, r, -40)) return;
    // The bridge's centre line has no width; the negative `spare` widens it by half + 40 to each
    // side.
    if (lines.some(({ at, from, half, kind, to }) => kind === 'bridge' && isOn([at, at, from, to], c, r, -half - 40))) {
      return;
    }
    const [x, y] = project(c, r);
    // Every fourth number is a palm, so parasols take just the first three colours, and the towel,
    // one colour further, always differs from its parasol.
    if (n % 4 === 3) land.stand(x, y, 44, 66, tree('palm', 56));
    else {
      const { draw } = parasol(0, 0, 0, colours[n % colours.length]);
      land.stand(x, y, 20, 34, draw + towel(colours[(n + 1) % colours.length]));
    }
  };
  for (const [c0, c1, r0, r1] of coast) {
    let n = Math.floor(roll() * 4);
    for (let c = c0 + 90; c < c1 - 80; c += 70 + roll() * 46) put(c, r0 - 26, n++);
    for (let r = r0 + 90; r < r1 - 80; r += 70 + roll() * 46) put(c1 + 26, r, n++);
  }
}

const towel = (colour: string): Svg =>
  onGround(14, 8, 0, rect(0, 0, 9, 17, colour, 1.5) + rect(0, 4, 9, 2.5, '#ffffff') + rect(0, 10, 9, 2.5, '#ffffff'));
