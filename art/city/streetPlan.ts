import type { Point, Street, Vertex } from '../../src/core/platform/mapLayout.ts';
import { SLOPE } from '../paint/iso.ts';

/** A block's side on the ground plan. */
export const BLOCK = 174;

/** The place on the ground plan that is drawn at a point. */
export const unproject = (x: number, y: number): [column: number, row: number] => [
  (x + y / SLOPE) / 2,
  (x - y / SLOPE) / 2,
];

export interface Line {
  kind: string;
  /** Runs along the columns, at one row; or the other way round. */
  alongColumns: boolean;
  at: number;
  from: number;
  to: number;
  /** Half of its width. */
  half: number;
}

const halves: Record<string, number> = { street: 38, avenue: 46, canal: 76, bridge: 38, lane: 26 };

/** A plot of one, two or four blocks with the gardens around it, up to the kerbs. */
export interface Quarter {
  group: number;
  columns: [from: number, to: number];
  rows: [from: number, to: number];
  /** Middles of its blocks. */
  blocks: [column: number, row: number][];
}

export interface StreetPlan {
  lines: Line[];
  /** Every street as it passes anywhere, with the pattern's repeats. */
  everywhere: Line[];
  quarters: Quarter[];
}

interface Layout {
  points: readonly Point[];
  vertices: readonly Vertex[];
}

/** Gardens end here where no street does it for them. */
const OPEN_MARGIN = 66;

export function planStreets(
  { points, vertices }: Layout,
  streets: readonly Street[],
  period?: readonly [width: number, height: number],
): StreetPlan {
  const lines = streets.map(lineOf);
  const repeats = period
    ? [0, -1, 1, -2, 2].flatMap((right) =>
        [0, -1, 1, -2, 2, -3, 3].map((down) => unproject(right * period[0], down * period[1])),
      )
    : [[0, 0]];
  const everywhere = lines.flatMap((line) =>
    repeats.map(([column, row]) => {
      const [run, still] = line.alongColumns ? [column, row] : [row, column];
      return { ...line, at: line.at + still, from: line.from + run, to: line.to + run };
    }),
  );

  /** The ends of a quarter along the columns, or along the rows. */
  const ends = (blocks: [number, number][], axis: 0 | 1): [number, number] => {
    const other = 1 - axis;
    const [low, high] = [Math.min, Math.max].map((most) => most(...blocks.map((block) => block[axis])));
    const across = blocks.reduce((sum, block) => sum + block[other], 0) / blocks.length;
    let [from, to] = [low - BLOCK / 2 - OPEN_MARGIN, high + BLOCK / 2 + OPEN_MARGIN];
    let [nearFrom, nearTo] = [-Infinity, Infinity];
    for (const line of everywhere) {
      if (line.alongColumns === (axis === 0) || across < line.from || across > line.to) continue;
      if (line.at < low) nearFrom = Math.max(nearFrom, line.at + line.half);
      else nearTo = Math.min(nearTo, line.at - line.half);
    }
    // A far street does not make a garden as wide as a field.
    if (nearFrom > from - BLOCK) from = nearFrom;
    if (nearTo < to + BLOCK) to = nearTo;
    return [from, to];
  };

  const groups = new Map<number, Point[]>();
  for (const [n, [, , group]] of vertices.entries()) groups.set(group, [...(groups.get(group) ?? []), points[n]]);
  const quarters = [...groups].map(([group, members]) => {
    const [first] = members;
    // A plot on the pattern's edge has some of its blocks written in another repeat.
    const near = (from: number, to: number, step = 0): number =>
      step ? to - Math.round((to - from) / step) * step : to;
    const blocks = members.map(([x, y]) => unproject(near(first[0], x, period?.[0]), near(first[1], y, period?.[1])));
    return { group, blocks, columns: ends(blocks, 0), rows: ends(blocks, 1) };
  });
  return { lines, everywhere, quarters };
}

function lineOf([x1, y1, x2, y2, kind]: Street): Line {
  const [a, b] = [unproject(x1, y1), unproject(x2, y2)];
  const alongColumns = Math.abs(a[0] - b[0]) > Math.abs(a[1] - b[1]);
  const [run, still] = alongColumns ? [0, 1] : [1, 0];
  return {
    kind,
    alongColumns,
    half: halves[kind],
    at: (a[still] + b[still]) / 2,
    from: Math.min(a[run], b[run]),
    to: Math.max(a[run], b[run]),
  };
}
