/*
 * Builds small park furnishings as solids that carry their own drawing. The lamp and the pavilion
 * are drawn around their foot at 0, 0 with y going up as negative numbers, and standing places
 * them; the bench is put together from blocks in ground coordinates.
 */
import { shade } from './colour.ts';
import { block, standing } from './house.ts';
import { shadow, SLOPE } from './iso.ts';
import { SLAB } from './site.ts';
import { circle, curve, ellipse, path, rect, type Svg } from './svg.ts';
import type { Solid } from './stack.ts';

const white = '#ffffff';

export function lamp(column: number, row: number, z = SLAB): Solid {
  const draw =
    shadow(3, 1, 7, 3) +
    rect(-1.3, -40, 2.6, 40, '#4f6b80') +
    rect(-3, -3, 6, 3, '#3c5568', 1) +
    circle(0, -43, 5, '#fff6d6') +
    circle(-1.2, -44.5, 2, white) +
    rect(-4, -50, 8, 3, '#4f6b80', 1.5);
  // The height of 50 matches the top of the cap, drawn at -50, and has to change with it.
  return standing(column, row, z, 3, 50, draw);
}

export function bench(column: number, row: number, z = SLAB): Solid {
  const seat = block({ column, row, width: 7, depth: 20, base: z + 4, height: 2.2, colour: '#c58f63' });
  const back = block({ column: column - 1.5, row, width: 1.5, depth: 20, base: z + 6, height: 7, colour: '#d3a274' });
  const feet = [2, 16].map(
    (r) => block({ column: column + 1, row: row + r, width: 5, depth: 2, base: z, height: 4, colour: '#6b7f8c' }).draw,
  );
  // The seat lends its remaining fields to the whole bench. The height is widened to z + 13,
  // because the back starts at z + 6 and is 7 high.
  return { ...seat, height: [z, z + 13], draw: feet.join('') + back.draw + seat.draw };
}

/** A small round roof on pillars. */
export function pavilion(column: number, row: number, colour: string, size = 24): Solid {
  const ry = size * SLOPE;
  const post = (x: number, y: number): Svg => rect(x - 1.5, y - 32, 3, 32, '#fbf6ea');
  // The roof comes after the pillars because its front edge, at -30 + ry * 1.1, hangs lower than
  // their tops and hides them. It is drawn whole in a darker shade first, then its right part
  // again in the full colour.
  const draw =
    shadow(5, 3, size * 1.2, ry * 1.2) +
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
    circle(0, -35 - size, 3, '#ffd867');
  return standing(column, row, SLAB, size * 0.9, 36 + size, draw);
}
