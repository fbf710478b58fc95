import { shade } from '../../paint/colour.ts';
import { block, type Wall } from '../house.ts';
import { onRightWall, project, SLOPE } from '../../paint/iso.ts';
import { circle, curve, ellipse, gradient, group, path, polygon, type Svg } from '../../paint/svg.ts';

// What the signs on the shops' roofs are put together from, each about (0, 0) unless it says where.

export const white = '#ffffff';
export const outlined = (colour: string, width: number) => ({ stroke: colour, 'stroke-width': width });

/** Light from the left, on whatever is round. */
function sheen(colour: string): { define: Svg; fill: string } {
  return gradient(
    [
      [0, shade(colour, 0.94)],
      [0.26, shade(colour, 1.3)],
      [0.6, colour],
      [1, shade(colour, 0.72)],
    ],
    'right',
  );
}

type Ring = readonly [r: number, z: number];

/** Turned on a lathe: its rings from the foot to the rim, and what is seen from above. */
export function lathed(rings: readonly Ring[], colour: string, top = shade(colour, 1.3)): Svg {
  const [[r0, z0], [r1, z1]] = [rings[0], rings[rings.length - 1]];
  const side = (sign: number, all: readonly Ring[]): string => {
    let d = '';
    for (let n = 1; n < all.length - 1; n++) {
      const [[r, z], [next, up]] = [all[n], all[n + 1]];
      d +=
        n === all.length - 2
          ? curve`Q${sign * r} ${-z} ${sign * next} ${-up}`
          : curve`Q${sign * r} ${-z} ${(sign * (r + next)) / 2} ${-(z + up) / 2}`;
    }
    return d || curve`L${sign * all[1][0]} ${-all[1][1]}`;
  };
  const light = sheen(colour);
  return (
    light.define +
    path(
      curve`M${-r0} ${-z0}` +
        side(-1, rings) +
        curve`A${r1} ${r1 * SLOPE} 0 0 1 ${r1} ${-z1}` +
        side(1, rings.toReversed()) +
        curve`A${r0} ${r0 * SLOPE} 0 0 1 ${-r0} ${-z0}z`,
      light.fill,
    ) +
    (top === 'none' ? '' : ellipse(0, -z1, r1, r1 * SLOPE, top))
  );
}

/** A band round the front of what is turned, from one height to another. */
export function band(low: Ring, high: Ring, colour: string): Svg {
  const light = sheen(colour);
  const [[r0, z0], [r1, z1]] = [low, high];
  return (
    light.define +
    path(
      curve`M${-r0} ${-z0}L${-r1} ${-z1}A${r1} ${r1 * SLOPE} 0 0 0 ${r1} ${-z1}L${r0} ${-z0}A${r0} ${r0 * SLOPE} 0 0 1 ${-r0} ${-z0}z`,
      light.fill,
    )
  );
}

export const ball = (x: number, y: number, r: number, colour: string): Svg =>
  circle(x, y, r, shade(colour, 0.78)) +
  circle(x - r * 0.07, y - r * 0.09, r * 0.9, colour) +
  ellipse(x - r * 0.3, y - r * 0.4, r * 0.42, r * 0.32, shade(colour, 1.45));

/** Cut out of a board as thick as that, facing the player's right; drawn as on a wall from its upper left corner. */
export function cutOut(width: number, height: number, thick: number, edge: string, shape: (fill?: string) => Svg): Svg {
  const layers = Array.from({ length: Math.ceil(thick / 1.5) }, (_, n) =>
    onRightWall(-thick / 2 + n * 1.5, -width / 2, height, shape(edge)),
  );
  return layers.join('') + onRightWall(thick / 2, -width / 2, height, shape());
}

/** A box about (0, 0). */
export const box = (
  width: number,
  depth: number,
  height: number,
  colour: string,
  {
    column = 0,
    row = 0,
    base = 0,
    wall,
    roof,
  }: { column?: number; row?: number; base?: number; wall?: Wall; roof?: string } = {},
): Svg =>
  block({ column: column - width / 2, row: row - depth / 2, width, depth, base, height, colour, wall, roof }).draw;

/** A box that is open above, with what looks out of it. */
export function openBox(width: number, depth: number, height: number, colour: string, inside: Svg, wall?: Wall): Svg {
  const [w, d] = [width / 2, depth / 2];
  const rim = [project(-w, -d, height), project(w, -d, height), project(w, d, height), project(-w, d, height)];
  return polygon(rim, shade(colour, 0.6)) + inside + box(width, depth, height, colour, { wall, roof: 'none' });
}

/** A thick disc that stands on edge and faces the player's right. */
export function disc(
  column: number,
  z: number,
  r: number,
  thick: number,
  colour: string,
  face = shade(colour, 1.25),
): Svg {
  const slices = Array.from({ length: Math.ceil(thick / 1.5) }, (_, n) =>
    onRightWall(column + n * 1.5, -r, z + r, circle(r, r, r, shade(colour, 0.8))),
  );
  const front = circle(r, r, r, shade(colour, 1.1)) + circle(r, r, r * 0.93, face);
  return slices.join('') + onRightWall(column + thick, -r, z + r, front);
}

export const steam = (x: number, y: number, high: number, width = 5): Svg =>
  path(
    curve`M${x} ${y}c${-high * 0.3} ${-high * 0.25} ${high * 0.3} ${-high * 0.45} 0 ${-high * 0.7}s${-high * 0.05} ${-high * 0.25} ${high * 0.08} ${-high * 0.3}`,
    'none',
    { ...outlined(white, width), 'stroke-linecap': 'round', 'stroke-opacity': 0.85 },
  );

export const turnedBy = (degrees: number, x: number, y: number, inside: Svg): Svg =>
  group(inside, `rotate(${degrees} ${x} ${y})`);
