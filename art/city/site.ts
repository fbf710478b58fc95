import * as civic from './civic.ts';
import { grown, plan } from './civic.ts';
import { shade } from '../paint/colour.ts';
import { bush, tree, type Leaves } from './plants.ts';
import * as house from './house.ts';
import { block, castShadows, roundSign, SLAB, standing, underEaves, type Wall } from './house.ts';
import { icon } from '../paint/icon.ts';
import { onGround, shadow } from '../paint/iso.ts';
import { stacked, type Solid } from '../paint/stack.ts';
import { rect, type Svg } from '../paint/svg.ts';

/** Sides of a building that takes one block, and of one that takes a plot of four. */
export const ONE = 174;
export const FOUR = 348;

export { SLAB } from './house.ts';

/** The edge of a plot's stones, and their top. */
export const PAVING = ['#cdbda8', '#f0e6d4'] as const;

/** A plot with its ground and whatever stands on it. */
export function site(
  side: number,
  ground: 'paving' | 'lawn' | 'sand' | 'plaza' | 'snow',
  solids: readonly Solid[],
  flat: Svg = '',
): Svg {
  const colours = {
    paving: PAVING,
    lawn: ['#5ea23a', '#8fd048'],
    sand: ['#cfa96a', '#f6dda0'],
    plaza: ['#cfae7c', '#f8e6c0'],
    snow: ['#a9c6de', '#f1f8fd'],
  };
  const [edge, top] = colours[ground];
  const slab = block({ column: 0, row: 0, width: side, depth: side, base: 0, height: SLAB, colour: edge, roof: top });
  const joints = ['lawn', 'sand', 'snow'].includes(ground)
    ? ''
    : Array.from({ length: Math.round(side / 14.5) - 1 }, (_, n) => (n + 1) * 14.5)
        .map((at) => rect(at, 0, 0.8, side, shade(top, 0.95)) + rect(0, at, side, 0.8, shade(top, 0.95)))
        .join('');
  // Only what is as broad as a house throws one: small things bring their own.
  const shadows = solids
    .filter(
      ({ column, row, height, round }) =>
        !round && height[0] <= SLAB + 1 && height[1] > 20 && column[1] - column[0] > 24 && row[1] - row[0] > 24,
    )
    .map((solid) => [solid, Math.min(78, solid.height[1] * 0.7)] as const);
  return (
    house.footShade(side) +
    slab.draw +
    onGround(0, side, SLAB, joints + flat) +
    castShadows(shadows, side) +
    stacked(solids)
  );
}

export const green = (column: number, row: number, leaves: Leaves, size: number, z = SLAB): Solid =>
  standing(column, row, z, size * 0.12, size, tree(leaves, size));

export const trees = (...places: [column: number, row: number, leaves: Leaves, size: number][]): Solid[] =>
  places.map((place) => green(...place));

export const shrub = (column: number, row: number, size = 13, blossom?: string, z = SLAB): Solid =>
  standing(column, row, z, size * 0.35, size * 0.6, bush(size, blossom));

/** Lies on the ground or a roof where nothing else stands. */
export const sign = (column: number, row: number, z: number, r: number, colour: string, thing: string): Solid =>
  standing(column, row, z, r * 0.5, r * 2.6, roundSign(0, 0, r, colour, thing));

/** A flat roof behind a rim, for things to stand on. */
export function deck(at: civic.Plan, z: number, trim: string, floor: string, high = 6): Solid {
  const out = grown(at, 2.5);
  const { column, row, width, depth } = out;
  const roof = block({
    ...out,
    base: z - 0.5,
    height: high + 0.5,
    colour: trim,
    roof: trim,
    top:
      house.parapetRoof(column, row, width, depth, z + high, trim, { floor }) +
      house.edgeLight(column, row, width, depth, z + high),
  });
  return { ...roof, height: [z, z + 1], draw: underEaves(at, z) + roof.draw };
}

/** Walls with a roof of their own. */
export const hall = (at: civic.Plan, high: number, colour: string, wall: Wall, base = SLAB): Solid =>
  block({ ...at, base, height: high, colour, wall });

/** A door in the middle of a wall. */
export const doorway =
  (fill = '#7a5a44'): Wall =>
  (_side, length, height) =>
    civic.arch(length / 2, height, 15, 24, fill, '#ffffff');

/** One drawing over the other. */
export const both =
  (...parts: Wall[]): Wall =>
  (side, length, height) =>
    parts.map((part) => part(side, length, height)).join('');

/** A small figure on a stone. */
export function statue(column: number, row: number, thing: string): Solid {
  const draw =
    shadow(3, 2, 15, 7) +
    block({ ...plan(-7, -7, 14), base: 0, height: 11, colour: '#d8cfbd' }).draw +
    icon(thing, -13, -38, 26);
  return standing(column, row, SLAB, 8, 38, draw);
}
