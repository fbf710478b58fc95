/*
 * Rewrites an SVG string tag by tag so that the points of its shapes go through a bend function. A
 * stack holds the matrix of the groups open at the moment; a shape's own transform is multiplied
 * onto the top one, which carries its points into the drawing's coordinates before the bend sees
 * them. Shapes are turned into paths first, as a bent circle or rectangle no longer fits its own
 * tag. The matrices end up in the points, so groups and shapes are written out without a
 * transform.
 */
import { curve, group, tag, type Svg } from '../paint/svg.ts';

export type Bend = (x: number, y: number) => readonly [x: number, y: number];
type Matrix = readonly [a: number, b: number, c: number, d: number, e: number, f: number];

/** How far the handles of a quarter of a circle reach. */
const ROUND = 0.5523;

/**
 * The drawing with every point moved, as if it were drawn on rubber. Light and shade are not: they fall as before, on what
 * is mirrored too. Things of the icon set keep their form and go along with their middle.
 */
export function bent(drawing: Svg, bend: Bend): Svg {
  const around: Matrix[] = [[1, 0, 0, 1, 0, 0]];
  return drawing.replace(/<(\/?)(\w+)([^>]*?)(\/?)>/g, (whole, closes: string, name: string, rest: string, alone) => {
    if (closes) {
      if (name === 'g') around.pop();
      return whole;
    }
    const attributes = Object.fromEntries(
      [...rest.matchAll(/([\w:-]+)="([^"]*)"/g)].map(([, key, value]) => [key, value]),
    );
    // The transform is kept out of what is written for a group or shape; left in, it would act a
    // second time on points that already contain it.
    const { transform, ...others } = attributes;
    const matrix = transform ? times(around.at(-1)!, matrixOf(transform)) : around.at(-1)!;
    const number = (key: string): number => Number(others[key] ?? 0);
    const move: Bend = (x, y) => bend(...applied(matrix, x, y));
    if (name === 'g') {
      // No end tag follows to pop a matrix, so an empty group is dropped before anything is
      // pushed.
      if (alone) return '';
      around.push(matrix);
      return opening('g', others);
    }
    if (name === 'image') {
      const [x, y] = [number('x') + number('width') / 2, number('y') + number('height') / 2];
      const [from, to] = [applied(matrix, x, y), move(x, y)];
      return group(
        group(tag('image', others), `translate(${matrix[4]} ${matrix[5]}) scale(${size(matrix)})`),
        `translate(${to[0] - from[0]} ${to[1] - from[1]})`,
      );
    }
    const d = outlineOf(name, others, number);
    if (!d) return whole;
    // The old d has to go because the spread after the new one would overwrite it.
    for (const key of ['d', 'cx', 'cy', 'r', 'rx', 'ry', 'x', 'y', 'width', 'height', 'points']) delete others[key];
    // With the transform gone, the stroke must carry its scale itself: a width of 5 under
    // scale(0.6) becomes 3.
    if (others['stroke-width'])
      others['stroke-width'] = String(Math.round(number('stroke-width') * size(matrix) * 100) / 100);
    return `${opening('path', { d: moved(d, move), ...others }).slice(0, -1)}${alone}>`;
  });
}

const opening = (name: string, attributes: Record<string, string>): string =>
  `<${name}${Object.entries(attributes)
    .map(([key, value]) => ` ${key}="${value}"`)
    .join('')}>`;

/**
 * The root of the determinant, so mirroring does not count and uneven scales are averaged: scale(2
 * 8) gives 4.
 */
const size = ([a, b, c, d]: Matrix): number => Math.round(Math.sqrt(Math.abs(a * d - b * c)) * 1e4) / 1e4;

const applied = ([a, b, c, d, e, f]: Matrix, x: number, y: number): [number, number] => [
  a * x + c * y + e,
  b * x + d * y + f,
];

/**
 * The right matrix acts first. Translate by 10 times scale by 2 takes x = 3 to 16, not 26.
 */
const times = ([a, b, c, d, e, f]: Matrix, [A, B, C, D, E, F]: Matrix): Matrix => [
  a * A + c * B,
  b * A + d * B,
  a * C + c * D,
  b * C + d * D,
  a * E + c * F + e,
  b * E + d * F + f,
];

const matrixOf = (transform: string): Matrix =>
  [...transform.matchAll(/(\w+)\(([^)]*)\)/g)].reduce<Matrix>(
    (before, [, name, list]) => {
      const [p, q, y = 0] = list
        .trim()
        .split(/[\s,]+/)
        .map(Number);
      if (name === 'translate') return times(before, [1, 0, 0, 1, p, q || 0]);
      if (name === 'scale') return times(before, [p, 0, 0, q ?? p, 0, 0]);
      // Whatever is neither translate nor scale is read as a rotation, so no other kind may occur.
      // The last two entries hold the pivot still: rotate(90 10 0) gives e = 10 and f = -10, which
      // leaves the point 10, 0 where it was.
      const [sin, cos] = [Math.sin((p * Math.PI) / 180), Math.cos((p * Math.PI) / 180)];
      const x = q || 0;
      return times(before, [cos, sin, -sin, cos, x - x * cos + y * sin, y - x * sin - y * cos]);
    },
    [1, 0, 0, 1, 0, 0],
  );

/** Every shape as a path. */
function outlineOf(name: string, others: Record<string, string>, number: (key: string) => number): string | undefined {
  if (name === 'path') return others.d;
  // Relies on a comma within each point and a single space between points.
  if (name === 'polygon') return `M${others.points.replaceAll(' ', 'L')}Z`;
  if (name === 'circle' || name === 'ellipse') {
    const [x, y] = [number('cx'), number('cy')];
    return rounded(x - (number('r') || number('rx')), y - (number('r') || number('ry')), x, y);
  }
  if (name === 'rect') {
    const [x, y, width, height] = ['x', 'y', 'width', 'height'].map(number);
    const r = Math.min(number('rx'), width / 2, height / 2);
    return rounded(x, y, x + r, y + r, width - 2 * r, height - 2 * r);
  }
  return undefined;
}

/** An ellipse drawn apart by so much. */
function rounded(left: number, top: number, x: number, y: number, wide = 0, high = 0): string {
  const [a, b] = [x - left, y - top];
  const [i, j] = [a * ROUND, b * ROUND];
  const [X, Y, right, low] = [x + wide, y + high, x + wide + a, y + high + b];
  return (
    curve`M${left} ${y}C${left} ${y - j} ${x - i} ${top} ${x} ${top}L${X} ${top}C${X + i} ${top} ${right} ${y - j} ${right} ${y}` +
    curve`L${right} ${Y}C${right} ${Y + j} ${X + i} ${low} ${X} ${low}L${x} ${low}C${x - i} ${low} ${left} ${Y + j} ${left} ${Y}Z`
  );
}

/**
 * Numbers per step of each command. Arcs have no entry and would yield no steps, so paths must do
 * without them.
 */
const LENGTHS: Record<string, number> = { M: 2, L: 2, C: 6, Q: 4, T: 2, S: 4, H: 1, V: 1, Z: 0 };

function moved(d: string, move: Bend): string {
  let [x, y] = [0, 0];
  let start = [0, 0];
  return [...d.matchAll(/([a-zA-Z])([^a-zA-Z]*)/g)]
    .map(([, command, list]) => {
      const kind = command.toUpperCase();
      const isNear = command !== kind;
      const numbers = [...list.matchAll(/-?(?:\d+\.?\d*|\.\d+)/g)].map(Number);
      if (kind === 'Z') {
        [x, y] = start;
        return 'Z';
      }
      const steps = Array.from({ length: Math.max(1, numbers.length / LENGTHS[kind]) }, (_, n) =>
        numbers.slice(n * LENGTHS[kind], (n + 1) * LENGTHS[kind]),
      );
      return steps
        .map((step) => {
          const [dx, dy] = isNear ? [x, y] : [0, 0];
          const points =
            kind === 'H'
              ? [[step[0] + dx, y]]
              : kind === 'V'
                ? [[x, step[0] + dy]]
                : Array.from({ length: step.length / 2 }, (_, n) => [step[2 * n] + dx, step[2 * n + 1] + dy]);
          // The current point is remembered unbent, since relative steps count from there: after
          // M10 20, h28 leads to 38, 20, and only then does the bend apply.
          [x, y] = points.at(-1)!;
          if (kind === 'M') start = [x, y];
          // A level or upright line may slant once bent, so it needs both coordinates.
          const letter = kind === 'H' || kind === 'V' ? 'L' : kind;
          return (
            letter +
            points
              .map(([px, py]) =>
                move(px, py)
                  .map((value) => Math.round(value * 10) / 10)
                  .join(' '),
              )
              .join(' ')
          );
        })
        .join('');
    })
    .join('');
}
