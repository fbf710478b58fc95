/*
 * Draws street furniture, piers, boats and shore buildings as SVG strings. Places are mostly given
 * as column, row and height and turned into screen points by project, while small parts are added
 * in plain screen units around such a point. What is joined later covers what came before, so the
 * order of the pieces is their depth: larger rows and smaller columns lie further away and come
 * first. A few helpers are shared, such as mast by the two street lights, and lantern and barrel
 * by the smugglers' things and the wharf.
 */
import { prism } from './boats.ts';
import * as civic from './civic.ts';
import { plan } from './civic.ts';
import { shade } from '../paint/colour.ts';
import { block, storeys, type Wall } from './house.ts';
import { icon } from '../paint/icon.ts';
import { cast, onLeftWall, project, shadow, SLOPE } from '../paint/iso.ts';
import { stacked } from '../paint/stack.ts';
import { circle, curve, ellipse, group, path, polygon, rect, stroke, type Point, type Svg } from '../paint/svg.ts';

// Things that stand about in streets, on the water and at the shore; their foot is at (0, 0).

const iron = { lit: '#6fa3bd', plain: '#3f6d88', dark: '#2f5670' } as const;

/**
 * A direction on the ground, which the lights multiply by the length of their arm. It should have
 * length 1: [1, 0] gives the street light an arm of 19 along the columns, and [2, 0] would give
 * one of 38.
 */
type Towards = readonly [column: number, row: number];

/** What lamps and lights of the streets stand on, up to such a height. */
const mast = (high: number): Svg =>
  cast(-3, 0, 46, 4.4) +
  rect(-2.1, -high, 4.2, high, iron.plain) +
  rect(-2.1, -high, 1.6, high, iron.lit) +
  rect(-3.4, -12, 6.8, 8, iron.plain, 1) +
  rect(-3.4, -12, 2.4, 8, iron.lit, 1) +
  rect(-4.8, -5, 9.6, 5.6, iron.dark, 1.6);

/** A lamp whose arm reaches over the street, with flowers around its mast. */
export function streetLight(towards: Towards): Svg {
  const [x, y] = project(towards[0] * 19, towards[1] * 19);
  // The arm leaves the mast at 68, just under its top of 70, and rises to a bend before the lamp.
  // Adding y at the end makes it follow the ground's slant, and the lamp's ellipses use the same x
  // and y to stay on its tip.
  const arm = [
    [0, -68],
    [x * 0.45, -75 + y * 0.5],
    [x, -73 + y],
  ] as const;
  // The middle flower is last in the list so that it lies over the two at the sides.
  const flowers = [-4.6, 4.6, 0].map(
    (at, n) =>
      circle(at, -41 + n * 0.8, 4.2, '#4f9e3c') + circle(at - 0.8, -42.6 + n, 2.3, n === 2 ? '#fff3d0' : '#ff86a6'),
  );
  return (
    mast(70) +
    stroke(arm, iron.plain, 3.2) +
    ellipse(x, -71.4 + y, 7.4, 4.4, iron.plain) +
    ellipse(x, -69.6 + y, 5.8, 3, '#fff0a0') +
    flowers.join('')
  );
}

/**
 * Hangs one signal from the end of an arm and puts a second on the mast. Both are drawn flat
 * towards the viewer whichever way the arm points, with all three colours showing, as no state is
 * passed in. The arm ends at the upper edge of its signal, which is drawn afterwards and covers
 * the joint.
 */
export function trafficLight(towards: Towards): Svg {
  const [x, y] = project(towards[0] * 16, towards[1] * 16);
  const box = (left: number, top: number): Svg =>
    rect(left - 5, top, 10, 25, '#2f4556', 3) +
    circle(left, top + 5, 3, '#f0425c') +
    circle(left, top + 12.5, 3, '#ffc53d') +
    circle(left, top + 20, 3, '#4cc38a');
  const arm = [
    [0, -60],
    [x, -60 + y],
  ] as const;
  return mast(62) + stroke(arm, iron.plain, 3.2) + box(x, -60 + y) + box(0, -38);
}

/** A gate over a road that runs up-right. */
export function gate(colour: string): Svg {
  // The posts stand 92 apart, which is also the length of the bar between them, and the sign and
  // its anchor are centred on 46. Another width means changing all of these numbers together.
  const [near, far] = [project(-46, 0), project(46, 0)];
  const post = ([x, y]: Point): Svg =>
    shadow(x + 5, y + 2, 12, 5, 0.18) +
    rect(x - 6, y - 96, 12, 96, shade(colour, 0.86)) +
    rect(x, y - 96, 6, 96, colour) +
    rect(x - 8, y - 8, 16, 8, '#e9dfca', 1) +
    circle(x, y - 101, 6, '#fff3c0');
  // The bar starts and ends in the middle of a post, so it goes between the two: it covers part of
  // the near post, and the far post covers its other end.
  return (
    post(near) +
    onLeftWall(
      -46,
      0,
      92,
      rect(0, 0, 92, 15, shade(colour, 0.9)) +
        rect(0, 0, 92, 3, '#ffffff') +
        rect(22, 3, 48, 24, '#ffffff', 4) +
        icon('anchor', 36, 5, 20),
    ) +
    post(far)
  );
}

/** A wooden bridge for those on foot, over a canal that runs up-right. */
export function footBridge(colour: string, half = 68): Svg {
  const [deep, rise] = [9, half * 0.36];
  // Turns a part from 0 to 1 into a point on the arch, a parabola that is 3 high at both ends and
  // 3 + rise in the middle. With half = 68 the rise is 24.48, so part 0.25 lies at -34 along the
  // bridge and 21.36 high.
  const at = (part: number, side: number, up = 0): Point => {
    const along = (part * 2 - 1) * half;
    return project(along, side, 3 + rise * (1 - (part * 2 - 1) ** 2) + up);
  };
  const parts = Array.from({ length: 17 }, (_, n) => n / 16);
  // Goes along the upper edge and back along the lower one; without the reversal the outline would
  // cross itself.
  const band = (side: number, up: number, down: number, fill: string): Svg =>
    polygon(
      [...parts.map((part) => at(part, side, up)), ...parts.toReversed().map((part) => at(part, side, down))],
      fill,
    );
  // Every second point gets a post, nine in all, and the handrail runs through all 17 so that its
  // curve matches the deck.
  const rail = (side: number): Svg =>
    parts
      .filter((_, n) => n % 2 === 0)
      .map((part) => stroke([at(part, side, 0), at(part, side, 13)], colour, 1.8))
      .join('') +
    stroke(
      parts.map((part) => at(part, side, 13)),
      colour,
      3,
    ) +
    stroke(
      parts.map((part) => at(part, side, 14)),
      '#ffffff',
      1,
      { 'stroke-opacity': 0.7 },
    );
  // After the slice, n is the index of the point before part, so a plank spans two neighbouring
  // points and 17 points give 16 planks.
  const planks = parts
    .slice(1)
    .map((part, n) =>
      polygon(
        [at(parts[n], deep), at(part, deep), at(part, -deep), at(parts[n], -deep)],
        n % 2 ? '#e3bd90' : '#d8ae7f',
      ),
    );
  // The far rail comes before the planks and the near one after them, so that the deck lies
  // between the two. The band closes the near side of the deck, 7 deep.
  return (
    polygon(
      [project(-half + 12, -22), project(half - 12, -22), project(half - 12, -4), project(-half + 12, -4)],
      '#163a5c',
      { 'fill-opacity': 0.16 },
    ) +
    rail(deep) +
    planks.join('') +
    band(-deep, 0, -7, '#a97b52') +
    rail(-deep)
  );
}

/**
 * Stacks a striped tower on rocks, with a small house beside it. The house is joined before the
 * rings, so the tower stands in front of it. Its walls reach from 6 to 26, where its roof begins,
 * and the roof's plan is 3 wider on all sides.
 */
export function lighthouse(): Svg {
  const rocks = [
    [-44, 8, 26],
    [38, 14, 24],
    [10, 30, 22],
    [-14, -16, 24],
    [56, -8, 16],
  ].map(
    ([x, y, r]) =>
      polygon(
        [
          [x - r, y],
          [x - r * 0.5, y - r * 0.9],
          [x + r * 0.3, y - r],
          [x + r, y - r * 0.1],
          [x + r * 0.5, y + r * 0.5],
          [x - r * 0.5, y + r * 0.5],
        ],
        '#a3977f',
      ) +
      polygon(
        [
          [x - r * 0.5, y - r * 0.9],
          [x + r * 0.3, y - r],
          [x + r, y - r * 0.1],
          [x, y - r * 0.3],
        ],
        '#cabfa6',
      ),
  );
  // The rings start 21 apart but are 21.4 high, and this small overlap leaves no gap between the
  // stripes. The radius shrinks from 25 to 15 on the way up.
  const rings = Array.from({ length: 6 }, (_, n) =>
    civic.drum(0, 0, 12 + n * 21, 25 - n * 2, 21.4, n % 2 ? '#ffffff' : '#e8505f', { roof: 'none' }),
  );
  // The upper end of the six rings, 138; it has to follow their number and spacing. The gallery,
  // the lantern room and the dome build on it at 138, 142 and 157.
  const top = 12 + 6 * 21;
  return (
    rocks.join('') +
    stacked([
      block({ ...plan(26, -18, 34, 30), base: 6, height: 20, colour: '#fbf6ea', wall: storeys(1, { pitch: 15 }) }),
      civic.hipRoof(plan(23, -21, 40, 36), 26, 16, '#e8505f'),
    ]) +
    rings.map(({ draw }) => draw).join('') +
    civic.drum(0, 0, top, 19, 4, '#24577f').draw +
    civic.drum(0, 0, top + 4, 10, 15, '#fff0b8', { windows: 5 }).draw +
    civic.dome(0, 0, top + 19, 12, '#e8505f', { tall: 0.8 }).draw
  );
}

/** A pier that runs out into the water, down-left. */
export function wharf(): Svg {
  // Planks are 10 long and start 11 apart, so the beam below shows as a gap of 1. They lie at 7,
  // just over the beam's upper side at 6.5.
  const planks = Array.from({ length: 16 }, (_, n) => {
    const row = 84 - n * 11;
    return polygon(
      [project(-17, row, 7), project(17, row, 7), project(17, row - 10, 7), project(-17, row - 10, 7)],
      n % 2 ? '#d8ae7f' : '#e5c297',
    );
  });
  // The rows run from far to near, which lets nearer posts cover those behind them.
  const posts = [84, 40, -4, -48, -90].flatMap((row) => [-17, 17].map((column) => [column, row] as const));
  const post = ([column, row]: readonly [number, number]): Svg => {
    const [x, y] = project(column, row);
    return rect(x - 2.6, y - 16, 5.2, 20, '#9a6d48') + ellipse(x, y - 16, 2.8, 1.7, '#c4966a');
  };
  // The posts on the far side come before the deck, which hides their lower ends, and those on the
  // near side come after it.
  return (
    polygon([project(-8, 84), project(28, 84), project(28, -96), project(-8, -96)], '#163a5c', {
      'fill-opacity': 0.14,
    }) +
    posts
      .filter(([column]) => column < 0)
      .map(post)
      .join('') +
    prism(
      [
        [-17, -92],
        [17, -92],
        [17, 84],
        [-17, 84],
      ],
      2,
      6.5,
      '#b98a5c',
    ) +
    planks.join('') +
    posts
      .filter(([column]) => column > 0)
      .map(post)
      .join('') +
    barrel(-6, 30) +
    barrel(6, 42)
  );
}

/**
 * Stands at height 7, the level of the wharf's planks; a barrel on a higher floor has to be lifted
 * by its caller, as barrelOn does.
 */
function barrel(column: number, row: number): Svg {
  const [x, y] = project(column, row, 7);
  return (
    rect(x - 5, y - 12, 10, 12, '#a8703f', 2) +
    rect(x, y - 12, 5, 12, '#c08a55', 1.5) +
    rect(x - 5, y - 9, 10, 1.6, '#6b7f8c') +
    ellipse(x, y - 12, 5, 2.7, '#d3a26c')
  );
}

/** An aeroplane that starts from the water; its nose points down-right. */
export function seaplane(colour: string): Svg {
  const p = project;
  const float = (row: number): Svg =>
    prism(
      [
        [-26, row - 4],
        [22, row - 4],
        [30, row],
        [22, row + 4],
        [-26, row + 4],
      ],
      0,
      7,
      '#dfe7ec',
    );
  // One plate 3 thick, made of two edges and a brighter upper face with a white band 16 wide at
  // either end. The upper face comes after the edges.
  const wing = (z: number): Svg =>
    polygon([p(-4, -62, z - 3), p(12, -62, z - 3), p(12, -62, z), p(-4, -62, z)], shade(colour, 0.8)) +
    polygon([p(14, -60, z - 3), p(14, 60, z - 3), p(14, 60, z), p(14, -60, z)], shade(colour, 0.95)) +
    polygon([p(-6, -60, z), p(14, -60, z), p(14, 60, z), p(-6, 60, z)], shade(colour, 1.25)) +
    polygon([p(-6, -60, z), p(14, -60, z), p(14, -44, z), p(-6, -44, z)], '#ffffff') +
    polygon([p(-6, 44, z), p(14, 44, z), p(14, 60, z), p(-6, 60, z)], '#ffffff');
  // The propeller sits 2 before the tip of the nose and at 24, halfway between the hull's lower
  // side at 16 and its upper side at 32.
  const [nx, ny] = p(38, 0, 24);
  // Works from the water upwards. The struts rise from the floats at 7 to a height of 18, inside
  // the hull, which is drawn later and hides their ends; the main wing at 41 then covers the hull.
  return (
    polygon([p(-40, -24), p(44, -24), p(44, 24), p(-40, 24)], '#c8ebf9', { 'fill-opacity': 0.7 }) +
    float(15) +
    float(-15) +
    [
      [-12, -15],
      [12, -15],
      [-12, 15],
      [12, 15],
    ]
      .map(([c, r]) => stroke([p(c, r, 7), p(c, r * 0.4, 18)], '#9fb0bb', 2))
      .join('') +
    polygon([p(-54, -20, 34), p(-42, -20, 34), p(-42, 20, 34), p(-54, 20, 34)], shade(colour, 1.2)) +
    prism(
      [
        [-54, -4],
        [-10, -9],
        [26, -9],
        [36, -5],
        [36, 5],
        [26, 9],
        [-10, 9],
        [-54, 4],
      ],
      16,
      32,
      '#f7fafb',
    ) +
    polygon([p(-52, -4.4, 22), p(30, -9, 22), p(30, -9, 26), p(-52, -4.4, 26)], colour) +
    polygon([p(-56, 0, 30), p(-42, 0, 30), p(-50, 0, 52), p(-58, 0, 52)], colour) +
    [2, 11, 20]
      .map((c) =>
        polygon([p(c - 14, -8.8, 26), p(c - 8, -8.8, 26), p(c - 8, -8.8, 30.5), p(c - 14, -8.8, 30.5)], '#7fb7dc'),
      )
      .join('') +
    wing(41) +
    ellipse(nx, ny, 2.6, 17, '#dfe7ec', { 'fill-opacity': 0.75 }) +
    circle(nx, ny, 3.6, '#5d7080')
  );
}

/** Leaves and blossoms on the water. */
export function lotus(n: number): Svg {
  // Takes three to six leaves depending on n, which must be a whole number from 0 up, as it also
  // picks the leaf for the blossom. For n = 5 there are four leaves and a pink blossom on the
  // second.
  const spots = (
    [
      [-14, 2, 8],
      [2, -6, 9],
      [14, 4, 8],
      [-2, 9, 7],
      [-20, -7, 6],
      [20, -7, 6],
    ] as const
  ).slice(0, 3 + (n % 4));
  const leaf = ([x, y, r]: readonly [number, number, number], k: number): Svg =>
    ellipse(x, y, r, r * SLOPE, k % 2 ? '#57b062' : '#74c672') +
    stroke(
      [
        [x, y],
        [x + r * 0.8, y - r * 0.2],
      ],
      '#4a9a55',
      1,
    );
  const [bx, by] = spots[n % spots.length];
  return spots.map(leaf).join('') + blossom(bx, by - 2, n % 2 ? '#ff9fc0' : '#ffd3e2');
}

/**
 * The outer petals come first and the upright one last, on top. The remainder by 56 is zero for
 * -56, 0 and 56, which keep the full colour, while the two at 28 degrees turn lighter.
 */
const blossom = (x: number, y: number, colour: string): Svg =>
  [-56, 56, -28, 28, 0]
    .map((angle) =>
      group(
        path('M0 0Q-4.4 -6 0 -11Q4.4 -6 0 0z', angle % 56 ? shade(colour, 1.3) : colour),
        `translate(${x} ${y}) rotate(${angle})`,
      ),
    )
    .join('') + circle(x, y - 2, 1.8, '#ffe27a');

/** The ship of those who do not ask for papers. */
export function smugglersShip(): Svg {
  const hull = [
    [-66, -19],
    [34, -19],
    [56, -12],
    [68, 0],
    [56, 12],
    [34, 19],
    [-66, 19],
  ] as const;
  // The mast stands 12 above the sail and ends 2 below the deck point. Cloth is drawn over it,
  // with both sides bent to the right as if by wind.
  const sail = (column: number, high: number, wide: number, fill: string): Svg => {
    const [x, y] = project(column, 0, 20);
    return (
      rect(x - 1.6, y - high - 12, 3.2, high + 14, '#6f4c33') +
      path(
        curve`M${x - wide} ${y - high}Q${x} ${y - high + 9} ${x + wide} ${y - high - 3}Q${x + wide + 13} ${y - high * 0.55} ${x + wide} ${y - 15}Q${x} ${y - 6} ${x - wide} ${y - 12}Q${x - wide + 11} ${y - high * 0.5} ${x - wide} ${y - high}z`,
        fill,
      )
    );
  };
  // The skull is placed on the middle sail, about halfway up its cloth. It is joined before the
  // foremost sail so that this one can pass in front.
  const [sx, sy] = project(8, 0, 20);
  return (
    polygon(
      hull.map(([c, r]) => project(c * 1.12, r * 1.5)),
      '#c8ebf9',
      { 'fill-opacity': 0.7 },
    ) +
    prism(hull, 0, 22, '#5b4132', '#b98a5c', 0.86) +
    prism(hull, 17, 22, '#8a4f7d', '#b98a5c') +
    prism(
      [
        [-66, -17],
        [-40, -17],
        [-40, 17],
        [-66, 17],
      ],
      22,
      36,
      '#6b4b3a',
      '#c4966a',
    ) +
    sail(-26, 62, 24, '#5a4f86') +
    sail(10, 78, 29, '#6d5fa3') +
    icon('skull', sx - 13, sy - 60, 26) +
    sail(42, 46, 17, '#5a4f86') +
    lantern(...project(-62, -17, 40)) +
    lantern(...project(-62, 17, 40))
  );
}

/**
 * The body reaches 4 below the given point, so at height 40 the ship's lanterns stand on the stern
 * deck at 36.
 */
const lantern = (x: number, y: number): Svg =>
  circle(x, y, 9, '#ffd35c', { 'fill-opacity': 0.35 }) +
  rect(x - 3, y - 4, 6, 8, '#ffd35c', 2) +
  rect(x - 4, y - 6, 8, 2.4, '#4b3a2c', 1);

/** The house on piles where they land their goods. */
export function smugglersHouse(): Svg {
  const side = 118;
  // Piles stand along the two near edges; the far corner has none, as the platform would hide it.
  // The platform is drawn over their upper ends.
  const piles = [
    [6, 6],
    [58, 6],
    [110, 6],
    [110, 58],
    [110, 110],
  ].map(([c, r]) => {
    const [x, y] = project(c, r);
    return rect(x - 3.5, y - 18, 7, 24, '#7a5539') + ellipse(x, y + 6, 8, 3.6, '#c8ebf9', { 'fill-opacity': 0.7 });
  });
  // Sizes are shares of the wall, so both walls get two windows that fit their length. The door is
  // added to the left wall alone, in the space between them.
  const face: Wall = (wall, length, height) =>
    rect(length * 0.12, height * 0.3, length * 0.24, height * 0.34, wall.lamp, 2) +
    rect(length * 0.66, height * 0.3, length * 0.24, height * 0.34, wall.lamp, 2) +
    (wall.isLeft ? civic.arch(length * 0.51, height, 17, 30, '#3a2a20', '#c4966a') : '');
  const body = plan(22, 34, 74, 66);
  // Everything on the platform starts at its upper side, 22. The walls end at 68, where the roof
  // begins, and the third crate starts at 34, on top of the two that are 12 high.
  return (
    piles.join('') +
    prism(
      [
        [0, 0],
        [side, 0],
        [side, side],
        [0, side],
      ],
      16,
      22,
      '#9a6d48',
      '#d3a874',
    ) +
    Array.from({ length: 10 }, (_, n) =>
      stroke([project(n * 12 + 6, 0, 22), project(n * 12 + 6, side, 22)], '#bd9160', 1),
    ).join('') +
    stacked([
      block({ ...body, base: 22, height: 46, colour: '#7b5a8c', wall: face }),
      civic.hipRoof(civic.grown(body, 9), 68, 36, '#4c4374'),
      block({ ...plan(100, 44, 13, 13), base: 22, height: 12, colour: '#c58f63' }),
      block({ ...plan(100, 62, 13, 13), base: 22, height: 12, colour: '#b57d50' }),
      block({ ...plan(101, 52, 12, 12), base: 34, height: 11, colour: '#d5a06a' }),
    ]) +
    lantern(...project(18, 16, 52)) +
    stroke([project(18, 16, 22), project(18, 16, 46)], '#4b3a2c', 2) +
    barrelOn(36, 12) +
    barrelOn(48, 14)
  );
}

/**
 * A barrel stands at 7 by itself; 15 more brings it to the platform at 22.
 */
const barrelOn = (column: number, row: number): Svg => group(barrel(column, row), 'translate(0 -15)');
