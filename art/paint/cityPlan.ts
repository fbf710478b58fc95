import { city, cityStreets, type Point } from '../../src/core/platform/mapLayout.ts';
import { SLOPE } from './iso.ts';

/** Size of the pattern in which the city repeats. */
export const CITY: readonly [width: number, height: number] = [4908, 3272];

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

const halves: Record<string, number> = { street: 38, avenue: 46, canal: 76 };

/** A plot of one, two or four blocks with the gardens around it, up to the kerbs. */
export interface Quarter {
  group: number;
  columns: [from: number, to: number];
  rows: [from: number, to: number];
  /** Middles of its blocks. */
  blocks: [column: number, row: number][];
}

/** The repeats of the pattern, as moves on the ground plan, nearest first. */
const repeats = [0, -1, 1, -2, 2].flatMap((right) =>
  [0, -1, 1, -2, 2, -3, 3].map((down) => unproject(right * CITY[0], down * CITY[1])),
);

export const lines: Line[] = cityStreets.map(([x1, y1, x2, y2, kind]) => {
  const [a, b] = [unproject(x1, y1), unproject(x2, y2)];
  const alongColumns = Math.abs(a[0] - b[0]) > Math.abs(a[1] - b[1]);
  const [run, still] = alongColumns ? [0, 1] : [1, 0];
  return {
    ...{ kind, alongColumns, half: halves[kind] },
    at: (a[still] + b[still]) / 2,
    from: Math.min(a[run], b[run]),
    to: Math.max(a[run], b[run]),
  };
});

/** Every street as it passes a place, with the pattern's repeats. */
export const linesEverywhere: Line[] = lines.flatMap((line) =>
  repeats.map(([column, row]) => {
    const [run, still] = line.alongColumns ? [column, row] : [row, column];
    return { ...line, at: line.at + still, from: line.from + run, to: line.to + run };
  }),
);

/** The kerbs next to a place, left and right of it along the columns or the rows. */
function kerbs(place: readonly [number, number], alongColumns: boolean): [number, number] {
  const [along, across] = alongColumns ? place : [place[1], place[0]];
  let [from, to] = [-Infinity, Infinity];
  for (const line of linesEverywhere) {
    if (line.alongColumns === alongColumns || across < line.from || across > line.to) continue;
    if (line.at < along) from = Math.max(from, line.at + line.half);
    else to = Math.min(to, line.at - line.half);
  }
  return [from, to];
}

function planQuarters(): Quarter[] {
  const groups = new Map<number, Point[]>();
  for (const [n, [, , group]] of city.vertices.entries()) {
    groups.set(group, [...(groups.get(group) ?? []), city.points[n]]);
  }
  return [...groups].map(([group, points]) => {
    const [first] = points;
    // A plot on the pattern's edge has some of its blocks written in another repeat.
    const near = (from: number, to: number, period: number): number => to - Math.round((to - from) / period) * period;
    const blocks = points.map(([x, y]) => unproject(near(first[0], x, CITY[0]), near(first[1], y, CITY[1])));
    const middle = [0, 1].map((n) => blocks.reduce((sum, block) => sum + block[n], 0) / blocks.length);
    const place = [middle[0], middle[1]] as const;
    return { group, blocks, columns: kerbs(place, true), rows: kerbs(place, false) };
  });
}

export const quarters = planQuarters();
