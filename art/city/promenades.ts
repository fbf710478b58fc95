// What takes a whole side of a plot: one large thing to look at, from corner to corner.
import { shade } from '../paint/colour.ts';
import { footBridge } from './furniture.ts';
import type { Strip } from './gardenScenes.ts';
import { lined } from './house.ts';
import { shadow, SLOPE } from '../paint/iso.ts';
import { pavilion } from './parkThings.ts';
import { facingLeft } from './passersby.ts';
import {
  at,
  circle,
  clipped,
  curve,
  ellipse,
  path,
  polygon,
  rect,
  stroke,
  times,
  type Point,
  type Svg,
} from '../paint/svg.ts';

/** A side of a plot, with the places along it where paths come out. */
export interface Front extends Strip {
  gates: readonly number[];
  /** Where the map puts a lamp or a tree. */
  posts: readonly Point[];
}

const stone = { light: '#f6ecd6', edge: '#c4b08c', wall: '#8d7f86' } as const;

/** Water between stone banks, drawn so that two lakes that meet are one. */
export function lake({ long, wide, flat, put, gates, posts }: Front): void {
  const [outer, deep] = [9, 7];
  const basin = (by: number, fill: string): Svg =>
    rect(outer + by, outer + by, long - 2 * (outer + by), wide - 2 * (outer + by), fill, 32 - by / 2);
  const sunk = (by: number, fill: string): Svg => clipped(basin(0, '#000000'), at(deep, deep, basin(by, fill)));
  flat(basin(-6, stone.edge) + basin(-4.6, stone.light), 0);
  flat(basin(0, stone.wall), 0.1);
  flat(sunk(-20, '#2a86c4'), 0.2);
  flat(sunk(3, '#3fa9e6'), 0.3);
  flat(sunk(15, '#62c1f3'), 0.4);
  const glints = times(Math.floor(long / 58), (n) => {
    const [x, y] = [36 + n * 56, wide * (0.36 + 0.3 * ((n * 5) % 3) * 0.5)];
    return rect(x, y, 20, 2.6, '#c9edfd', 1.3) + rect(x + 9, y + 6, 12, 2.2, '#c9edfd', 1.1);
  });
  flat(glints + posts.map(([x, y]) => circle(x, y, 13, stone.edge) + circle(x, y, 11, stone.light)).join(''), 0.5);
  for (const x of gates) put(x, wide / 2, across(wide), 0);
  const ends = [0, ...gates, long];
  for (const [n, end] of ends.slice(1).entries()) {
    const middle = (ends[n] + end) / 2;
    if (end - ends[n] > 150) put(middle, wide * 0.56, jets(), 0);
  }
}

/** Where a path goes over the water. */
const across = (wide: number): Svg => facingLeft(footBridge('#ffffff', wide / 2 + 4));

/** Water that springs from the middle of a lake. */
function jets(): Svg {
  const arc = (side: number, far: number, high: number): Svg =>
    path(curve`M0 0Q${side * far * 0.4} ${-high * 1.7} ${side * far} ${-far * 0.1}`, 'none', {
      stroke: '#ffffff',
      'stroke-width': 3,
      'stroke-linecap': 'round',
      'stroke-opacity': 0.85,
    });
  return (
    ellipse(0, 0, 25, 25 * SLOPE, '#dff5fe', { 'fill-opacity': 0.8 }) +
    ellipse(0, 0, 14, 14 * SLOPE, '#ffffff', { 'fill-opacity': 0.7 }) +
    [-1, 1].map((side) => arc(side, 20, 20) + arc(side, 12, 30)).join('') +
    stroke(
      [
        [0, 0],
        [0, -40],
      ],
      '#ffffff',
      4.4,
    )
  );
}

/** The stretches between the paths. */
function stretches({ long, gates }: Front, spare: number): [from: number, to: number][] {
  const ends = [0, ...gates, long];
  return ends.slice(1).map((end, n) => [ends[n] + (n ? 18 : spare), end - (end === long ? spare : 18)]);
}

/** Rows and rows of tulips, one colour beside the other. */
export function tulips(front: Front): void {
  const { wide, flat } = front;
  const colours = ['#f0425c', '#ffc93a', '#ff8fb8', '#fff6e0', '#b06ef0', '#ff8a3c'];
  const [top, rows] = [12, Math.floor((wide - 24) / 14)];
  const pitch = (wide - 24) / rows;
  const beds = stretches(front, 12).map(([from, to], side) => {
    const band = (n: number): Svg => {
      const [y, colour] = [top + n * pitch, colours[(n + 3 * side) % colours.length]];
      const heads = times(Math.floor((to - from - 8) / 9), (k) =>
        circle(from + 8 + k * 9, y + pitch * 0.42 + (k % 2 ? 2.4 : -2.4), 3, shade(colour, 1.25)),
      );
      return rect(from, y, to - from, pitch - 2, '#4f9a3c', 4) + rect(from, y, to - from, pitch - 4, colour, 4) + heads;
    };
    return rect(from - 3, top - 3, to - from + 6, wide - 18, '#6fae48', 7) + times(rows, band);
  });
  flat(beds.join(''));
}

/** A broad basin, and a bowl in it that runs over. */
function greatFountain(r: number): Svg {
  const bowl = (at: number, wide: number, high: number): Svg =>
    lined(
      path(curve`M${-wide} ${at}Q0 ${at + high * 1.5} ${wide} ${at}z`, '#d9c8a8') +
        ellipse(0, at, wide, wide * SLOPE, '#fff4dc'),
      2.4,
    ) + ellipse(0, at, wide * 0.8, wide * 0.8 * SLOPE, '#6fcaf5');
  const fall = (side: number): Svg =>
    path(curve`M${side * r * 0.3} -19Q${side * r * 0.54} -16 ${side * r * 0.56} -3`, 'none', {
      stroke: '#ffffff',
      'stroke-width': 3.2,
      'stroke-linecap': 'round',
      'stroke-opacity': 0.85,
    });
  return (
    shadow(5, 3, r * 1.1, r * 0.66) +
    lined(ellipse(0, 0, r, r * SLOPE, '#bfae98') + ellipse(0, -5, r, r * SLOPE, '#fff4dc'), 2.8) +
    ellipse(0, -5, r * 0.86, r * 0.86 * SLOPE, '#2f9cdb') +
    ellipse(0, -4, r * 0.66, r * 0.66 * SLOPE, '#6fcaf5') +
    lined(rect(-3, -20, 6, 17, '#efe0c0'), 2) +
    bowl(-20, r * 0.36, 8) +
    [-1, 1].map(fall).join('') +
    at(0, -21, jets(), 0.55)
  );
}

/** A square with a great fountain where the path comes out, between rows of trees in blossom. */
export function court(front: Front): void {
  const { long, wide, flat, put, tree, gates } = front;
  const [x, y] = [gates[0], wide / 2];
  const r = wide / 2 - 7;
  const ring = (part: number, fill: string): Svg => ellipse(x, y, r * part * 1.5, r * part, fill);
  flat(
    rect(16, y - 9, long - 32, 18, '#d9c091', 9) +
      rect(17.5, y - 7.5, long - 35, 15, '#f3e4bd', 7.5) +
      ring(1.04, '#c9ab74') +
      ring(1, '#fbf0d2') +
      ring(0.84, '#e9b98c') +
      ring(0.76, '#fbf0d2'),
  );
  put(x, y, greatFountain(r * 0.82), 0);
  for (const [from, to] of stretches(front, 20)) {
    const count = Math.floor((to - from - r) / 46);
    for (let n = 0; n < count; n++) {
      const along = (from === 20 ? from : to) + (from === 20 ? 1 : -1) * (n * 46 + 10);
      tree(along, wide - 13, 54, 'cherry');
    }
  }
}

/** A green hill with a pavilion on its top, from which one sees the city. */
export function hill(front: Front): void {
  const { long, wide, put, tree, gates } = front;
  const x = (gates[0] ?? long) / 2 + 6;
  const [rx, ry] = [wide * 0.7, wide * 0.7 * SLOPE];
  /** From its foot to a lawn so high above it, the higher the smaller. */
  const step = (part: number, up: number, rise: number, side: string, top: string): Svg => {
    const [w, h] = [rx * part, ry * part];
    const slope = curve`M${-w} ${-up}L${-w * 0.84} ${-up - rise}A${w * 0.84} ${h * 0.84} 0 0 0 ${w * 0.84} ${-up - rise}L${w} ${-up}A${w} ${h} 0 0 1 ${-w} ${-up}z`;
    const lit = curve`M${-w} ${-up}L${-w * 0.84} ${-up - rise}A${w * 0.84} ${h * 0.84} 0 0 0 0 ${-up - rise + h * 0.84}L0 ${-up + h}A${w} ${h} 0 0 1 ${-w} ${-up}z`;
    return (
      path(slope, shade(side, 0.8), { stroke: '#35662f', 'stroke-width': 3, 'stroke-linejoin': 'round' }) +
      path(slope, shade(side, 0.8)) +
      path(lit, side) +
      ellipse(0, -up - rise, w * 0.84, h * 0.84, top)
    );
  };
  const stair = polygon(
    [
      [-9, ry * 0.98],
      [9, ry * 0.98],
      [6, -30 + ry * 0.2],
      [-6, -30 + ry * 0.2],
    ],
    '#f6e7c2',
    { stroke: '#c2a46c', 'stroke-width': 2 },
  );
  const treads = times(9, (n) => rect(-8, ry * 0.94 - n * ((ry * 0.74 + 28) / 9), 16, 1.4, '#c9ab74'));
  put(
    x,
    wide * 0.54,
    shadow(20, 8, rx * 1.04, ry * 1.04, 0.24) +
      step(1, 0, 16, '#7cba45', '#9fd45c') +
      step(0.64, 16, 14, '#86c24b', '#b4e26a') +
      stair +
      treads +
      at(0, -27, pavilion(0, 0, '#e8485c', 17).draw, 0.86),
    0,
  );
  tree(long - 40, wide * 0.72, 54, 'cherry');
  tree(x + rx * 1.06, wide * 0.82, 54, 'linden');
}
