/*
 * Draws what a block shows while it is wild, being built on, just bought or closed off, as SVG
 * text. Fences, heaps and machines are made as `Solid`s with the ranges of columns, rows and
 * heights they take up, and `stacked` joins them into one drawing. The smallest row and the
 * largest column are nearest to the viewer, which settles what has to be painted first. `soldSign`
 * needs no ground plan, as it is drawn flat around its foot.
 */
import { shade } from '../paint/colour.ts';
import { bush, meadow, tree } from './plants.ts';
import * as house from './house.ts';
import { icon } from '../paint/icon.ts';
import { onGround, project, shadow } from '../paint/iso.ts';
import { stacked, type Solid } from '../paint/stack.ts';
import { circle, polygon, rect, stroke, type Point, type Svg } from '../paint/svg.ts';

// All of this is drawn from the left corner of a block's ground plan, in pixels of the map.
const SIDE = 174;

/** Planks between posts, from one place to another. */
export function barrier(
  from: readonly [number, number],
  to: readonly [number, number],
  colours: readonly [string, string],
  high = 15,
): Solid {
  const point = (part: number, z: number): Point =>
    project(from[0] + (to[0] - from[0]) * part, from[1] + (to[1] - from[1]) * part, z);
  // The sum is the true length only for a barrier along columns or along rows, as those here are.
  // From 16 to 158 is 142, and 142 / 13 makes 11 stripes. The ends must lie at least 6.5 apart, or
  // there are no stripes and the post's place becomes 0 / 0.
  const long = Math.abs(to[0] - from[0]) + Math.abs(to[1] - from[1]);
  const stripes = Math.round(long / 13);
  const isLeft = from[0] !== to[0];
  let draw = '';
  // Posts stand at every fourth joint, at 0, 4 and 8 of 11 stripes, and come first so that the
  // planks cover them.
  for (let n = 0; n <= stripes; n += 4) {
    const [x, y] = point(n / stripes, 0);
    draw += shadow(x, y, 4, 2.2, 0.2) + rect(x - 1.4, y - high - 2, 2.8, high + 2, '#8fa3b0');
  }
  for (let n = 0; n < stripes; n++) {
    const [a, b] = [n / stripes, (n + 1) / stripes];
    draw += polygon(
      [point(a, high - 7), point(b, high - 7), point(b, high), point(a, high)],
      shade(colours[n % 2], isLeft ? 0.86 : 1),
    );
  }
  draw += stroke([point(0, high), point(1, high)], '#ffffff', 1, { 'stroke-opacity': 0.7 });
  // The ends may be given in either order, but a range runs from low to high. A barrier has no
  // thickness, so one of its two ranges starts and ends at the same number.
  const range = (n: 0 | 1): [number, number] => [Math.min(from[n], to[n]), Math.max(from[n], to[n])];
  return { column: range(0), row: range(1), height: [0, high], draw };
}

/** A board on a post that stands at a place. */
function signpost(column: number, row: number, thing: string, colour: string): Solid {
  // The foot is at (0, 0) and y falls going up. The darker board sits 2 lower and peeps out below
  // the coloured one as its thickness.
  const draw =
    shadow(5, 1, 17, 7, 0.18) +
    rect(-2.5, -34, 5, 34, '#a97b52') +
    rect(-22, -68, 44, 38, shade(colour, 0.72), 8) +
    rect(-22, -70, 44, 38, colour, 8) +
    rect(-18, -66, 36, 30, '#ffffff', 5) +
    icon(thing, -12, -63, 24);
  return house.standing(column, row, 0, 4, 70, draw);
}

/** Land that nobody can have yet: it has grown wild. */
export function wildLand(): Svg {
  const trees = (
    [
      [0.36, 0.62, 'fir', 56],
      [0.66, 0.82, 'plane', 50],
      [0.84, 0.62, 'linden', 44],
      [0.12, 0.3, 'linden', 46],
      [0.8, 0.24, 'fir', 44],
    ] as const
  ).map(([c, r, leaves, size]) => house.standing(c * SIDE, r * SIDE, 0, 4, size, tree(leaves, size)));
  const bushes = (
    [
      [0.3, 0.52],
      [0.62, 0.78],
      [0.66, 0.2],
      [0.34, 0.14],
    ] as const
  ).map(([c, r], n) => house.standing(c * SIDE, r * SIDE, 0, 4, 12, bush(15, n % 2 ? '#ffffff' : undefined)));
  const [x, y] = project(SIDE / 2, SIDE / 2);
  return (
    onGround(0, SIDE, 0, rect(0, 0, SIDE, SIDE, '#82bf49', 6)) +
    `<g transform="translate(${x} ${y})">${meadow(90, 3)}</g>` +
    stacked([...trees, ...bushes, signpost(SIDE * 0.55, SIDE * 0.45, 'locked', '#8fa7b6')])
  );
}

/** A building site behind its fence. */
export function buildingSite(): Svg {
  // A mound of 26 claims 15.6 around its middle and 18.2 in height. The lighter shape shares three
  // corners with the darker one and covers its right part, which makes the heap look lit from one
  // side.
  const mound = (c: number, r: number, size: number): Solid =>
    house.standing(
      c * SIDE,
      r * SIDE,
      0,
      size * 0.6,
      size * 0.7,
      shadow(3, 2, size, size * 0.5, 0.14) +
        polygon(
          [
            [-size, 0],
            [-size * 0.3, -size * 0.62],
            [size * 0.12, -size * 0.7],
            [size, 0],
            [0, size * 0.42],
          ],
          '#c79a63',
        ) +
        polygon(
          [
            [-size * 0.3, -size * 0.62],
            [size * 0.12, -size * 0.7],
            [size, 0],
            [size * 0.1, size * 0.1],
          ],
          '#e0b883',
        ),
    );
  const pallet = (c: number, r: number, colour: string, size = 24): Solid =>
    house.block({
      column: c * SIDE,
      row: r * SIDE,
      width: size,
      depth: size * 0.8,
      base: 0,
      height: 13,
      colour,
      wall: (side, length, height) =>
        [0.33, 0.66].map((part) => rect(0, height * part, length, 1, side.tint(shade(colour, 0.8)))).join(''),
    });
  const edge: readonly [string, string] = ['#ffc53d', '#ffffff'];
  // Unlike in `closedBlock`, `far` is the small number and `near` the large one. The first two
  // barriers below stand at the back, at the greatest row and the smallest column, the last two in
  // front.
  const [far, near] = [16, SIDE - 16];
  return (
    onGround(
      0,
      SIDE,
      0,
      rect(0, 0, SIDE, SIDE, '#cfa873', 6) +
        rect(4, 4, SIDE - 8, SIDE - 8, '#e6c592', 5) +
        rect(40, 52, 84, 70, '#cba06a', 4) +
        rect(44, 56, 76, 62, '#b98c58', 3),
    ) +
    stacked([
      ...[barrier([far, near], [near, near], edge), barrier([far, far], [far, near], edge)],
      ...[
        mound(0.28, 0.8, 26),
        mound(0.74, 0.76, 18),
        pallet(0.72, 0.44, '#d9694f'),
        pallet(0.74, 0.28, '#c9d3d9', 20),
      ],
      digger(0.24 * SIDE, 0.3 * SIDE),
      ...[barrier([far, far], [near, far], edge), barrier([near, far], [near, near], edge)],
    ]) +
    signAt(project(SIDE * 0.62, SIDE * 0.38))
  );
}

/**
 * Uses just the drawing of the post, added after `stacked`, so the sign lies over everything on
 * the site. As a `const` it has no value until the module has run this far, so `buildingSite` must
 * not be called earlier.
 */
const signAt = ([x, y]: Point): Svg =>
  `<g transform="translate(${x} ${y})">${signpost(0, 0, 'building-construction', '#f5b53c').draw}</g>`;

function digger(column: number, row: number): Solid {
  const tracks = house.block({
    column,
    row,
    width: 34,
    depth: 20,
    base: 0,
    height: 8,
    colour: '#4b5a66',
    roof: '#5f707d',
  });
  const body = house.block({
    column: column + 2,
    row: row + 2,
    width: 24,
    depth: 16,
    base: 8,
    height: 10,
    colour: '#ffb52e',
  });
  const cab = house.block({
    column: column + 12,
    row: row + 2,
    width: 13,
    depth: 10,
    base: 18,
    height: 13,
    colour: '#ffc44f',
    wall: (side, length, height) => rect(2, 2, length - 4, height - 5, side.glass, 1),
  });
  const [x, y] = project(column + 28, row + 8, 16);
  const arm =
    stroke(
      [
        [x, y],
        [x + 14, y - 22],
        [x + 34, y - 8],
      ],
      '#e09a1e',
      5,
    ) +
    polygon(
      [
        [x + 28, y - 9],
        [x + 40, y - 9],
        [x + 37, y + 3],
        [x + 27, y + 1],
      ],
      '#6b7f8c',
    );
  // Joined into one `Solid`, the parts keep this order and nothing can be painted between them.
  // The range of 50 columns, against 34 for the tracks, makes room for the arm.
  return {
    column: [column, column + 50],
    row: [row, row + 20],
    height: [0, 34],
    draw: tracks.draw + body.draw + cab.draw + arm,
  };
}

/** Planted where a block was bought; its foot is at (0, 0). */
export function soldSign(isOwn: boolean): Svg {
  const colour = isOwn ? '#3aa0e8' : '#c58b6a';
  const fence = [-30, -18, -6, 6, 18, 30]
    .map((x) => rect(x - 3, -17, 6, 17, '#ffffff', 2) + rect(x, -17, 3, 17, '#dde6eb', 1))
    .join('');
  return (
    shadow(6, 2, 40, 12, 0.18) +
    rect(-2.5, -40, 5, 40, '#a97b52') +
    rect(0, -40, 2.5, 40, '#c4966a') +
    rect(-27, -76, 54, 42, shade(colour, 0.7), 9) +
    rect(-27, -79, 54, 42, colour, 9) +
    rect(-23, -75, 46, 34, '#ffffff', 6) +
    icon(isOwn ? 'house-with-garden' : 'briefcase', -14, -72, 28) +
    fence +
    rect(-34, -12, 68, 3.4, '#ffffff', 1.5)
  );
}

/** Barriers around a block that the town hall has closed: those behind its houses, or those before them. */
export function closedBlock(isFront: boolean): Svg {
  const tape: readonly [string, string] = ['#f0425c', '#ffffff'];
  const [near, far] = [2, SIDE - 2];
  // The back pair is returned by itself and without the sign, because the houses have to be
  // painted between the two calls: first `false`, then the houses, then `true`.
  if (!isFront)
    return stacked([barrier([near, far], [far, far], tape, 18), barrier([near, near], [near, far], tape, 18)]);
  // The corner nearest to the viewer, where both front barriers meet. The disc reaches down to `y
  // - 19` and so overlaps the top of the post at `y - 24`.
  const [x, y] = project(far, near);
  const sign =
    circle(x, y - 40, 21, '#ffffff') + circle(x, y - 40, 18, '#f0425c') + rect(x - 12, y - 43.5, 24, 7, '#ffffff', 2);
  return (
    stacked([barrier([near, near], [far, near], tape, 18), barrier([far, near], [far, far], tape, 18)]) +
    rect(x - 2, y - 24, 4, 24, '#8fa3b0') +
    sign
  );
}
