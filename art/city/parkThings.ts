/*
 * Draws small outdoor things in two forms. Lamp, bench, pavilion and parasol take a column and row
 * and return a Solid, which carries its place and height along with its picture; fountain, kiosk,
 * slide and swing return plain markup around (0, 0), which the caller has to move into place.
 * Inside a picture, y grows downwards, so what stands above the ground has negative values.
 * Shadows come first and the outlined parts follow, because later parts cover earlier ones.
 */
import { shade } from '../paint/colour.ts';
import { block, lined, standing } from './house.ts';
import { cast, project, shadow, SLOPE } from '../paint/iso.ts';
import { SLAB } from './site.ts';
import { circle, curve, ellipse, path, polygon, rect, stroke, type Point, type Svg } from '../paint/svg.ts';
import type { Solid } from '../paint/stack.ts';

// What stands about in parks, gardens and squares.

const white = '#ffffff';

export function lamp(column: number, row: number, z = SLAB): Solid {
  // The shadow and the final glint stay outside lined, so neither is part of the outlined shape.
  const draw =
    cast(-2, 0, 28, 3.4) +
    lined(
      rect(-1.3, -40, 2.6, 40, '#4f6b80') +
        rect(-3, -3, 6, 3, '#3c5568', 1) +
        circle(0, -43, 5, '#fff0b8') +
        rect(-4, -50, 8, 3, '#4f6b80', 1.5),
      2,
    ) +
    circle(-1.2, -44.5, 2, white);
  return standing(column, row, z, 3, 50, draw);
}

export function bench(column: number, row: number, z = SLAB): Solid {
  // The seat starts at z + 4, exactly the height of the feet below it.
  const seat = block({ column, row, width: 7, depth: 20, base: z + 4, height: 2.2, colour: '#c58f63' });
  const back = block({ column: column - 1.5, row, width: 1.5, depth: 20, base: z + 6, height: 7, colour: '#d3a274' });
  // Two feet, each 2 deep, at 2 and 16 along a seat of 20, which leaves 2 free at both ends.
  const feet = [2, 16].map(
    (r) => block({ column: column + 1, row: row + r, width: 5, depth: 2, base: z, height: 4, colour: '#6b7f8c' }).draw,
  );
  // The whole bench passes as one solid with the seat's footprint. Its height is widened to z +
  // 13, the top of the back (6 + 7), and the parts are joined here from back to front.
  return { ...seat, height: [z, z + 13], draw: feet.join('') + back.draw + seat.draw };
}

/** A small round roof on pillars. */
export function pavilion(column: number, row: number, colour: string, size = 24): Solid {
  // Flattens circles on the ground to the slope of the view; floor, posts and eaves all use it, so
  // they stay in step.
  const ry = size * SLOPE;
  // Takes the point where the post stands and draws upwards from it. The posts are listed from the
  // rear to the front, so that nearer ones cover farther ones.
  const post = (x: number, y: number): Svg => rect(x - 1.5, y - 32, 3, 32, '#fbf6ea');
  const draw =
    shadow(5, 3, size * 1.2, ry * 1.2) +
    lined(
      ellipse(0, 0, size, ry, '#d9cba8') +
        ellipse(0, -3, size, ry, '#f8f0e0') +
        [
          [-0.5, -0.6],
          [0.5, -0.6],
          [-0.86, 0.1],
          [0.86, 0.1],
          [-0.45, 0.75],
          [0.45, 0.75],
        ]
          .map(([x, y]) => post(x * size, y * ry - 2))
          .join('') +
        path(
          curve`M${-size * 1.12} -30Q${-size * 0.3} -38 0 ${-34 - size}Q${size * 0.3} -38 ${size * 1.12} -30A${size * 1.12} ${ry * 1.1} 0 0 1 ${-size * 1.12} -30z`,
          shade(colour, 0.86),
        ) +
        path(
          curve`M${size * 0.1} ${-30 + ry * 1.1}Q${size * 0.16} -44 0 ${-34 - size}Q${size * 0.3} -38 ${size * 1.12} -30A${size * 1.12} ${ry * 1.1} 0 0 1 ${size * 0.1} ${-30 + ry * 1.1}z`,
          colour,
        ) +
        circle(0, -35 - size, 3, '#ffd867'),
      2.6,
    );
  // The roof's peak lies at 34 + size and the ball on it reaches a little higher. A size of 60
  // gives a height of 96.
  return standing(column, row, SLAB, size * 0.9, 36 + size, draw);
}

/** A table under a parasol. */
export function parasol(column: number, row: number, z: number, colour: string): Solid {
  // Four slices, each 6 wide, from -12 to 12, alternately white and coloured. Since x + 3 is the
  // middle of a slice, the rim comes out the same on both sides: -18.08 for the outer slices and
  // -17.36 for the inner ones.
  const slices = [-12, -6, 0, 6].map((x, n) =>
    polygon(
      [
        [0, -27],
        [x, -17 + Math.abs(x + 3) * -0.12],
        [x + 6, -17 + Math.abs(x + 3) * -0.12],
      ],
      n % 2 ? colour : white,
    ),
  );
  const draw =
    shadow(3, 1, 12, 6, 0.24) +
    lined(
      ellipse(0, -7, 6, 3, '#fff6e2') +
        rect(-0.8, -24, 1.6, 24, '#8fa3b0') +
        rect(-9, -5, 4, 5, '#c98a4c', 1) +
        rect(5, -4, 4, 5, '#c98a4c', 1) +
        slices.join(''),
      2,
    );
  return standing(column, row, z, 8, 27, draw);
}

/** A small round basin at (0, 0) with water springing from it. */
export const fountain = (r: number): Svg =>
  shadow(3, 2, r * 1.15, r * 0.66) +
  lined(ellipse(0, 0, r, r * SLOPE, '#bfae98') + ellipse(0, -4, r, r * SLOPE, '#fff4de'), 2.6) +
  ellipse(0, -4, r * 0.84, r * 0.84 * SLOPE, '#3fb0e8') +
  ellipse(-r * 0.2, -5, r * 0.4, r * 0.2, '#a5dcf6') +
  rect(-2, -r * 0.9, 4, r * 0.8, '#d5dfe4') +
  ellipse(0, -r * 0.9, r * 0.34, r * 0.17, '#eef3f5') +
  [-1, 1]
    .map((side) =>
      stroke(
        [
          [0, -r * 1.5],
          [side * r * 0.2, -r * 1.3],
          [side * r * 0.34, -r * 0.85],
        ],
        '#d9f1fc',
        2.2,
      ),
    )
    .join('') +
  stroke(
    [
      [0, -r * 0.9],
      [0, -r * 1.6],
    ],
    '#ffffff',
    2.2,
  );

/** A booth with a striped roof. */
export function kiosk(colour: string): Svg {
  const [side, high] = [24, 19];
  const half = side / 2;
  // Starting at minus half in both directions centres the booth on (0, 0).
  const walls = block({
    column: -half,
    row: -half,
    width: side,
    depth: side,
    base: 0,
    height: high,
    colour: '#fbf3e2',
    roof: '#ffffff',
    wall: (wall, length) => rect(3, 5, length - 6, 8, wall.glass, 1) + rect(2, 13, length - 4, 2, wall.tint('#c98d5f')),
  });
  const eaves = half + 5;
  const top: Point = [0, -high - 15];
  // Three corners are enough, since just the two sides facing the viewer are drawn. They lie at
  // the top of the walls, 5 beyond them.
  const corners = [project(-eaves, -eaves, high), project(eaves, -eaves, high), project(eaves, eaves, high)];
  // Cuts one side of the roof into four stripes that meet at the peak.
  const slice = (a: Point, b: Point, light: number): Svg =>
    [0, 1, 2, 3]
      .map((n) => {
        // The point k quarters of the way from a to b; k runs from 0 to 4, so the last stripe ends
        // exactly on b, where the other side begins.
        const part = (k: number): Point => [a[0] + ((b[0] - a[0]) * k) / 4, a[1] + ((b[1] - a[1]) * k) / 4];
        return polygon([top, part(n), part(n + 1)], shade(n % 2 ? '#ffffff' : colour, light));
      })
      .join('');
  // The second side is darkened to 0.76, so the roof shows an edge between light and shade.
  return (
    shadow(6, 2, 32, 15) +
    walls.draw +
    lined(slice(corners[0], corners[1], 1) + slice(corners[1], corners[2], 0.76), 2.6)
  );
}

/**
 * The narrow pale strip lies within the blue chute and must follow it, or the chute would cover
 * it.
 */
export const slide = (): Svg =>
  shadow(4, 2, 24, 9, 0.2) +
  lined(
    rect(-14, -24, 2.4, 24, '#f0b04a') +
      rect(-4, -20, 2.4, 22, '#f0b04a') +
      polygon(
        [
          [-15, -26],
          [-8, -30],
          [1, -25],
          [-6, -21],
        ],
        '#f0647a',
      ) +
      polygon(
        [
          [-4, -22],
          [3, -26],
          [24, -2],
          [17, 2],
        ],
        '#3aa0e8',
      ) +
      polygon(
        [
          [-1, -22],
          [2, -24],
          [21, -2],
          [18, 0],
        ],
        '#8fd0f7',
      ),
    2,
  );

/**
 * The ropes start on the beam, which rises by 1 for every 2 across, and each seat joins the two
 * lowest points of its ropes. Moving the beam or a rope means moving the others too. The seats are
 * drawn last, over the ropes.
 */
export const swing = (): Svg =>
  shadow(0, 2, 18, 7, 0.18) +
  lined(
    stroke(
      [
        [-16, -2],
        [-11, -22],
        [-6, 3],
      ],
      '#4cc38a',
      2,
    ) +
      stroke(
        [
          [8, -14],
          [13, -34],
          [18, -9],
        ],
        '#4cc38a',
        2,
      ) +
      stroke(
        [
          [-11, -22],
          [13, -34],
        ],
        '#4cc38a',
        2,
      ) +
      stroke(
        [
          [-4, -25],
          [-5, -7],
          [-1, -9],
          [0, -27],
        ],
        '#6b7f8c',
        0.9,
      ) +
      stroke(
        [
          [5, -30],
          [4, -12],
          [8, -14],
          [9, -32],
        ],
        '#6b7f8c',
        0.9,
      ) +
      stroke(
        [
          [-5, -7],
          [-1, -9],
        ],
        '#f0647a',
        2.4,
      ) +
      stroke(
        [
          [4, -12],
          [8, -14],
        ],
        '#f0647a',
        2.4,
      ),
    1.8,
  );
