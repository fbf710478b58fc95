/*
 * Draws the districts of a map as small islands, with trees and buildings on the grass and
 * sometimes boats or a jetty in the water before them. The table holds functions that draw, not
 * finished drawings, so a thing is drawn only when its island is asked for. One wavy outline, made
 * wider or narrower and moved down, serves for the soil, the sand, the meadow, the clip and the
 * shallow water. Its waves come from the length of the name, so island and shallows fit together
 * when both get the same name.
 */
import { shade } from '../paint/colour.ts';
import {
  bush,
  castle,
  crane,
  crate,
  fir,
  hall,
  house,
  lighthouse,
  palm,
  parasol,
  sailboat,
  shell,
  shop,
  tree,
} from './horizons/objects.ts';
import { haze, INK } from '../paint/form.ts';
import { cloud } from './horizons/ground.ts';
import { icon } from '../paint/icon.ts';
import { chunky } from '../paint/moulded.ts';
import { faced, shine } from '../paint/sceneParts.ts';
import {
  at,
  circle,
  clipped,
  curve,
  ellipse,
  gradient,
  path,
  polygon,
  rect,
  stroke,
  times,
  type Point,
  type Svg,
} from '../paint/svg.ts';

/** Half as wide and half as deep as an island's shore lies around its middle. */
const [HALF, DEEP] = [108, 50];

/** An island's outline, wavy in its own way. */
function shore(seed: number, by: number, down = 0): Svg {
  // The points go once round the middle. The 24 here, in the turn and in the remainders below is
  // the same number and has to change everywhere at once.
  const points = Array.from({ length: 24 }, (_, n): Point => {
    const turn = (n / 24) * 2 * Math.PI;
    // The factors 3 and 5 have to stay whole numbers, or the outline would not meet itself after a
    // full turn. The wave stays between 0.915 and 1.085, so the half width of 108 varies from
    // about 99 to 117.
    const wave = 1 + 0.05 * Math.sin(turn * 3 + seed) + 0.035 * Math.sin(turn * 5 + seed * 2.3);
    // A positive inset draws the shore in and a negative one pushes it out, with 0.62 of the
    // effect in depth: 10 takes 10 off at the sides, but 6.2 at the front and back.
    return [Math.cos(turn) * (HALF * wave - by), Math.sin(turn) * (DEEP * wave - by * 0.62) + down];
  });
  const half = (n: number): Point => {
    const [[x1, y1], [x2, y2]] = [points[n % 24], points[(n + 1) % 24]];
    return [(x1 + x2) / 2, (y1 + y2) / 2];
  };
  // Each curve bends towards a point and ends halfway to the next, so neighbours share a direction
  // where they meet and no corner shows. The last, n = 23, bends towards point 0 and ends at
  // half(24), which is half(0), where the path began.
  return (
    curve`M${half(0)[0]} ${half(0)[1]}` +
    points
      .map((_, n) => {
        const [[x, y], [toX, toY]] = [points[(n + 1) % 24], half(n + 1)];
        return curve`Q${x} ${y} ${toX} ${toY}`;
      })
      .join('') +
    'Z'
  );
}

/** The shallow water around it. */
export const shallows = (name: string): Svg =>
  path(shore(name.length, -34, 8), '#7fdcf6', { 'fill-opacity': 0.4 }) +
  path(shore(name.length, -19, 7), '#a4f0f0', { 'fill-opacity': 0.6 }) +
  path(shore(name.length, -6, 6), '#e2fffa', { 'fill-opacity': 0.9 });

/** A building of glass with its side in the shade and a crown of its own. */
function skyscraper(colour: string, wide: number, high: number, crown: 'spire' | 'slant' | 'steps'): Svg {
  // The front takes 0.64 of the width and the shaded side the rest: 52 wide, the front runs from
  // -26 to about 7.3 and the side from there to 26.
  const [left, front] = [-wide / 2, wide * 0.64];
  const edge = left + front;
  const top = crown === 'slant' ? wide * 0.5 : 0;
  const glass = (fill: string): Svg => path(curve`M${left} 1V${-high + top}L${edge} ${-high}V1Z`, fill);
  // Rows are counted from the lower left corner of a slanted roof, so none sticks out above the
  // slope: 56 wide and 136 high leaves (136 - 28 - 8) / 11, rounded down to 9 rows. The second,
  // sixth and so on are lit.
  const floors = times(Math.floor((high - top - 8) / 11), (n) =>
    rect(left + 5, -high + top + 9 + n * 11, front - 9, 5, n % 4 === 1 ? '#fff0b0' : '#ffffff', 1.5, {
      'fill-opacity': n % 4 === 1 ? 0.95 : 0.5,
    }),
  );
  // The slant needs no piece of its own, as its slope is part of the glass. The other crowns reach
  // 1 below the roof line and are drawn first, so the front covers their lower edge.
  const head = {
    spire:
      stroke(
        [
          [left + front * 0.6, -high - 34],
          [left + front * 0.6, -high],
        ],
        '#ffc53d',
        4,
      ) + rect(left + front * 0.2, -high - 12, front * 0.8, 13, '#ffc53d', 3),
    slant: '',
    steps:
      rect(left + 6, -high - 10, wide - 14, 11, shade(colour, 1.2), 2) +
      rect(left + 13, -high - 19, wide - 28, 11, shade(colour, 1.4), 2),
  }[crown];
  return chunky(
    head +
      polygon(
        [
          [edge - 1, -high],
          [wide / 2, -high + 8],
          [wide / 2, -1],
          [edge - 1, 1],
        ],
        shade(colour, 0.58),
      ) +
      faced(colour, 'down', glass, 0.8) +
      floors,
    4,
  );
}

/** A white house by the water, all terraces and windows. */
const villa = (): Svg =>
  chunky(
    rect(-62, -44, 124, 45, '#fff8ea', 5) +
      rect(14, -44, 48, 45, '#dcd3e4', 5) +
      rect(-70, -52, 140, 11, '#ffffff', 5) +
      rect(-44, -88, 78, 38, '#fff8ea', 4) +
      rect(10, -88, 24, 38, '#d8cfe2', 4) +
      rect(-54, -97, 98, 12, '#ff7a5c', 5) +
      rect(-36, -79, 40, 24, '#54b8ee', 3) +
      path('M-36 -58L-16 -79H-4L-28 -55H-36Z', '#ffffff', { 'fill-opacity': 0.55 }) +
      rect(-52, -34, 40, 35, '#54b8ee', 3) +
      path('M-52 -10L-30 -34H-18L-52 1Z', '#ffffff', { 'fill-opacity': 0.55 }) +
      rect(22, -34, 24, 35, '#a8653a', 3) +
      circle(41, -15, 2.4, '#ffe08a'),
    5,
  );

/**
 * Drawn around the middle of the water, so its place in the table is that middle and not a foot.
 */
const pool = (): Svg =>
  ellipse(0, 0, 44, 15, '#ffffff') +
  ellipse(0, 1, 38, 11.5, '#1f9fe0') +
  ellipse(0, 2.5, 35, 9, '#58d4f6') +
  ellipse(-12, 1, 9, 2, '#ffffff', { 'fill-opacity': 0.7 });

const fountain = (): Svg =>
  chunky(
    ellipse(0, -3, 26, 9, '#c9d8e6') +
      ellipse(0, -6, 26, 8.5, '#ffffff') +
      ellipse(0, -6, 21, 6, '#35b4ee') +
      path('M0 -32Q-17 -34 -13 -7Q-8 -22 0 -24Q8 -22 13 -7Q17 -34 0 -32Z', '#d8f6ff') +
      rect(-2.5, -28, 5, 22, '#ffffff', 2),
    2,
  );

/** Boards on posts, out into the water. */
const jetty = (): Svg =>
  chunky(
    [-30, -6, 18].map((x) => rect(x, 0, 6, 17, '#7a4a34', 2)).join('') +
      rect(-38, -6, 70, 10, '#d99a5c', 3) +
      times(4, (n) => rect(-24 + n * 15, -6, 2.4, 10, '#a8653a')),
    2,
  );

/** By the middle of its foot. */
type Placed = readonly [x: number, y: number, size: number, thing: () => Svg];

/**
 * The two lists are treated differently: things are cut off where the land ends, while what is
 * around is drawn last and uncut. A boat among the things would lose whatever lies beyond the
 * shore.
 */
interface District {
  grass: string;
  /** What stands on it, the furthest first. */
  things: readonly Placed[];
  /** What lies in the water before it. */
  around?: readonly Placed[];
}

const green = (colour = '#5cc455') => tree(colour);

/** The districts as a traveller chooses them, by the names of their pictures. */
export const districts: Record<string, District> = {
  DreamIsland: {
    grass: '#7fd34c',
    things: [
      [-88, -16, 0.62, () => green()],
      [88, -16, 0.62, () => green('#ff8fb8')],
      [0, 2, 0.86, () => hall('#3aa0e8')],
      [-62, 27, 0.58, () => house('#fff0d8', '#f0574a')],
      [62, 27, 0.58, () => house('#fff0d8', '#ff9f2e')],
      [0, 36, 1, fountain],
    ],
  },
  EmpolderArea: {
    grass: '#a4d650',
    things: [
      [-74, -10, 0.66, () => fir('#3aa86a')],
      [-52, -20, 0.78, () => fir('#3aa86a')],
      [50, -10, 1.12, lighthouse],
      [-18, 14, 0.9, () => house('#ffe9c8', '#2fa08c')],
      [32, 24, 0.5, () => crate(40)],
    ],
    around: [
      [-52, 40, 1, jetty],
      [58, 54, 0.84, () => sailboat('#f0425c')],
    ],
  },
  DevelopmentArea: {
    grass: '#8fd062',
    things: [
      [-76, -12, 0.6, () => green('#ff8fb8')],
      [52, -14, 0.86, () => crane('#ffb52e')],
      [42, 14, 0.8, shell],
      [-62, 18, 0.66, () => house('#fff0d8', '#7a6fe8')],
      [-8, 32, 0.66, () => house('#fff0d8', '#2fa8c8')],
      [74, 30, 0.42, () => bush('#5cc455')],
    ],
  },
  BusinessArea: {
    grass: '#8fd062',
    things: [
      [-52, -12, 1, () => skyscraper('#8a6fe8', 52, 104, 'steps')],
      [54, -12, 1, () => skyscraper('#ff7a5c', 52, 112, 'steps')],
      [2, -16, 1, () => skyscraper('#2fa8e8', 56, 136, 'slant')],
      [0, 26, 0.62, () => shop('#fff0d8', '#f0425c')],
      [-76, 20, 0.54, () => green()],
      [78, 18, 0.54, () => green()],
    ],
  },
  CBDArea: {
    grass: '#a9c6d8',
    things: [
      [-40, -16, 1, () => skyscraper('#3a78e0', 46, 108, 'slant')],
      [46, -16, 1, () => skyscraper('#26b5c8', 46, 116, 'steps')],
      [2, -2, 1, () => skyscraper('#2b5fd0', 54, 118, 'spire')],
      [-72, 10, 1, () => skyscraper('#7a6fe8', 40, 68, 'steps')],
      [74, 10, 1, () => skyscraper('#3a9af0', 40, 74, 'slant')],
      [-34, 28, 0.5, () => green()],
      [38, 30, 0.5, () => green()],
      [2, 32, 0.9, fountain],
    ],
  },
  ClanArea: {
    grass: '#7fcf5a',
    things: [
      [-50, -24, 0.78, () => green('#3fae5c')],
      [54, -24, 0.78, () => green('#3fae5c')],
      [0, 14, 0.88, () => castle('#e6dcf2', '#7a4fd8', '#f0425c')],
      [-44, 34, 0.5, () => bush('#5cc455')],
      [46, 34, 0.5, () => bush('#5cc455')],
    ],
  },
  IslandArea: {
    grass: '#8fd96a',
    things: [
      [-66, -4, 0.84, palm],
      [46, -14, 0.86, palm],
      [0, -2, 0.94, villa],
      [-14, 26, 0.9, pool],
      [52, 30, 0.5, () => parasol('#f0425c')],
    ],
    around: [[-78, 52, 0.7, () => sailboat('#3aa0e8')]],
  },
};

/** Mist and clouds that keep a district from view, all but its tops. */
const cover = (): Svg =>
  haze(0, -34, 112, 92, '#d6ecff', 0.85) +
  chunky(cloud(-46, 2, 128) + cloud(52, 6, 118), 5, 1.2) +
  chunky(cloud(0, 34, 176), 5, 1.2) +
  icon('locked', -25, -8, 50);

/** A district on its own island, about the middle of the ground: as it lies there, touched, or not yet to be entered. */
export function district(name: string, look: '' | 'Light_' | 'Gray_' = ''): Svg {
  // The name has to be a key of the table; the type admits any string, but an unknown one throws
  // here.
  const { grass, things, around = [] } = districts[name];
  // Names of equal length get the same outline, as EmpolderArea and BusinessArea do with 12
  // letters.
  const seed = name.length;
  // What all pictures of a district share, and what all covered ones share, comes first: so it is drawn once for all.
  const clouds = cover();
  const meadow = gradient([
    [0, shade(grass, 1.24)],
    [1, shade(grass, 0.88)],
  ]);
  // From the bottom up: soil moved down 9, so that it shows as a bank below the sand, then the
  // sand, then a dark edge 3 below the meadow that covers it.
  const ground =
    path(shore(seed, 0, 9), '#c98f4e') +
    path(shore(seed, 0), '#ffe6a8') +
    path(shore(seed, 10, 3), shade(grass, 0.62)) +
    path(shore(seed, 10), meadow.fill);
  const placed = (all: readonly Placed[]): Svg => all.map(([x, y, size, thing]) => at(x, y, thing(), size)).join('');
  // The clip joins the land to a box above it, from -170 to -28 and 116 to each side, so tall
  // things keep their tops. The spire in CBDArea reaches 2 + 118 + 34 = 154 up; anything above 170
  // would be cut. The meadow's definition has to go along, since its fill refers to it.
  const island =
    meadow.define +
    chunky(ground, 3) +
    // Shadows end with the land.
    clipped(rect(-116, -170, 232, 142, INK) + path(shore(seed, 2, 4), INK), placed(things)) +
    placed(around);
  if (look === 'Gray_') return island + clouds;
  if (!look) return island;
  // Glow and golden rim come before the island, so they lie behind it and leave its own colours
  // untouched.
  return (
    shine(0, -30, 118, '#fff3a0', 1) +
    path(shore(seed, -1, 5), '#ffd83a', { stroke: '#ffd83a', 'stroke-width': 6 }) +
    island
  );
}
