import { mix } from './colour.ts';
import { block } from './house.ts';
import { onLeftWall, project } from './iso.ts';
import { bench } from './parkThings.ts';
import { at, circle, group, polygon, rect, stroke, type Svg } from './svg.ts';

// What stands along the pavements. All is drawn for a street that runs up-right, seen from it; its foot is at (0, 0).

const LINE = '#2b3a5a';

/** A clipped hedge over such a piece of ground. */
export function hedge(width: number, depth: number, blossom?: string): Svg {
  const high = 7;
  const [left, front, right, back] = [project(0, 0), project(width, 0), project(width, depth), project(0, depth)];
  const up = ([x, y]: readonly [number, number]) => [x, y - high] as const;
  const edge = mix('#2f8a3c', '#1d1238', 0.4);
  const long = Math.max(width, depth);
  const leaves = Array.from({ length: Math.floor(long / 7) }, (_, n) => {
    const along = ((n + 0.5) * 7) / long;
    const [x, y] = project(width * (width > depth ? along : 0.4), depth * (width > depth ? 0.6 : along), high);
    return circle(x, y, n % 2 ? 1.9 : 1.5, blossom && n % 3 === 0 ? blossom : '#bfe86c');
  });
  // Only along it, as the next piece goes on where this one ends.
  const lines =
    width > depth
      ? [[left, front] as const, [up(left), up(back), up(right)] as const]
      : [[front, right] as const, [up(left), up(back)] as const];
  return (
    polygon([front, right, [right[0] + 8, right[1] + 3], [front[0] + 8, front[1] + 3]], '#163a5c', {
      'fill-opacity': 0.2,
    }) +
    lines.map((line) => stroke(line, edge, 1.8, { 'stroke-linecap': 'butt' })).join('') +
    polygon([left, front, up(front), up(left)], '#5cab45') +
    polygon([front, right, up(right), up(front)], '#43903f') +
    polygon([up(left), up(front), up(right), up(back)], '#92d251') +
    leaves.join('')
  );
}

/** A bench that looks at the street, and a bin beside it. */
export function seat(): Svg {
  const [x, y] = project(3, 10);
  return (
    at(-x, -y, bench(0, 0, 0).draw) +
    at(...project(1, -17), rect(-3.6, -9.6, 7.2, 10.2, LINE, 2) + rect(-2.6, -8.6, 5.2, 8.2, '#4fa08a', 1.4))
  );
}

/** Where one waits for the bus. */
export function shelter(): Svg {
  const glass = block({
    column: -7,
    row: -21,
    width: 2,
    depth: 42,
    base: 0,
    height: 25,
    colour: '#a9dcf2',
    wall: (side, length, height) =>
      [1 / 3, 2 / 3].map((part) => rect(length * part, 0, 1.4, height, side.tint('#ffffff'))).join('') +
      (length > 9 ? rect(3, 6, 9, 14, '#ffcf5a', 1) : ''),
  });
  const roof = block({
    column: -9,
    row: -24,
    width: 18,
    depth: 48,
    base: 25,
    height: 3.4,
    colour: '#3f86c8',
    roof: '#7cbcf0',
  });
  const wait = block({ column: -3, row: -12, width: 5, depth: 24, base: 4, height: 2, colour: '#c58f63' });
  return glass.draw + wait.draw + roof.draw;
}

/** Bicycles side by side in a rack. */
export function bikes(colours: readonly string[]): Svg {
  const bike = (colour: string): Svg => {
    const frame = [
      [-5, -3.5],
      [-1.5, -9],
      [4, -9],
      [0.5, -3.5],
      [-5, -3.5],
    ] as const;
    const wheel = (x: number): Svg => circle(x, -3.6, 3.4, 'none', { stroke: LINE, 'stroke-width': 1.3 });
    return (
      wheel(-5) +
      wheel(5.4) +
      stroke(frame, colour, 1.8) +
      stroke(
        [
          [5.4, -3.5],
          [3.6, -11],
          [5.4, -11.6],
        ],
        colour,
        1.6,
      ) +
      stroke(
        [
          [-3, -10.4],
          [0, -10.4],
        ],
        LINE,
        1.7,
      )
    );
  };
  return colours.map((colour, n) => onLeftWall(0, ((colours.length - 1) / 2 - n) * 8, 0, bike(colour))).join('');
}

/** A stone trough full of flowers. */
export function trough(colour: string): Svg {
  const stone = block({
    column: -4,
    row: -13,
    width: 8,
    depth: 26,
    base: 0,
    height: 6,
    colour: '#d9cbb0',
    roof: '#5da848',
  });
  const flowers = Array.from({ length: 7 }, (_, n) => {
    const [x, y] = project(n % 2 ? 1.6 : -1.6, 10.5 - n * 3.5, 8);
    return circle(x, y, 2.5, colour) + circle(x - 0.6, y - 0.8, 1, '#ffffff', { 'fill-opacity': 0.8 });
  });
  return stone.draw + flowers.join('');
}

/** The same on the other side of a plot, where the street runs down-right. */
export const mirrored = (drawing: Svg): Svg => group(drawing, 'scale(-1 1)');
