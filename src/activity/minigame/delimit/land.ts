// The land of the match and a straight cut through it. The practice server divides the land by the same lines.

/** A point of the grid: x from the left, y from the top. */
export interface LandPoint {
  x: number;
  y: number;
}

export type Cut = [a: LandPoint, b: LandPoint];

export const COLUMNS = 24;
export const ROWS = 16;
const SHORTEST = 2;
/** Ends that differ by so little, in cells, make a level or a plumb cut. */
const SNAP = 0.5;

/** To the nearest whole number; halves go up. */
const nearest = (value: number): number => Math.floor(value + 0.5);
const within = (value: number, most: number): number => Math.min(most, Math.max(0, value));

/**
 * The cut that a finger's stroke means, from border to border. Both ends are in cells from the corner of the land, as
 * exact as the finger. Where the line passes a corner first, the cut may end beside the land: the server judges it.
 */
export function cutOf(start: LandPoint, end: LandPoint): Cut {
  const [left, right] = start.x < end.x ? [start, end] : [end, start];
  const at = (x: number, y: number): LandPoint => ({ x, y });
  if (Math.abs(end.y - start.y) <= SNAP)
    return [at(0, within(nearest(start.y), ROWS)), at(COLUMNS, within(nearest(end.y), ROWS))];
  if (Math.abs(end.x - start.x) <= SNAP)
    return [at(within(nearest(start.x), COLUMNS), 0), at(within(nearest(end.x), COLUMNS), ROWS)];

  const slope = (right.y - left.y) / (right.x - left.x);
  const onSide = (x: number): LandPoint => at(x, nearest(left.y + (x - left.x) * slope));
  const onLevel = (y: number): LandPoint => at(nearest(left.x + (y - left.y) / slope), y);
  const goesDown = left.y < right.y;
  if (left.x < 0 && right.x > 0 && right.x < COLUMNS) return [onSide(0), onLevel(goesDown ? ROWS : 0)];
  if (left.x > 0 && right.x > COLUMNS) return [onLevel(goesDown ? 0 : ROWS), onSide(COLUMNS)];
  if (left.x > 0 && right.x < COLUMNS && left.y < 0 && right.y > ROWS) return [onLevel(0), onLevel(ROWS)];
  if (left.x > 0 && right.x < COLUMNS && right.y < 0 && left.y > ROWS) return [onLevel(ROWS), onLevel(0)];
  const [a, b] = [onSide(0), onSide(COLUMNS)];
  return [at(0, within(a.y, ROWS)), at(COLUMNS, within(b.y, ROWS))];
}

/** Whether a cut can be sent at all: long enough, and not along a border. */
export function divides([a, b]: Cut): boolean {
  if (Math.hypot(a.x - b.x, a.y - b.y) < SHORTEST) return false;
  return !(a.x === b.x && (a.x === 0 || a.x === COLUMNS)) && !(a.y === b.y && (a.y === 0 || a.y === ROWS));
}

/** Above 0 on one side of the line, below 0 on the other. */
export const sideOf = ([a, b]: Cut, { x, y }: LandPoint): number => (b.x - a.x) * (y - a.y) - (b.y - a.y) * (x - a.x);

/** The share of the land that lies on the side above 0. */
export function shareOf(cut: Cut): number {
  const corners = [
    { x: 0, y: 0 },
    { x: COLUMNS, y: 0 },
    { x: COLUMNS, y: ROWS },
    { x: 0, y: ROWS },
  ];
  const plot = corners.flatMap((corner, n) => {
    const next = corners[(n + 1) % corners.length];
    const [here, there] = [sideOf(cut, corner), sideOf(cut, next)];
    const kept = here >= 0 ? [corner] : [];
    if (here * there >= 0) return kept;
    const share = here / (here - there);
    return [...kept, { x: corner.x + (next.x - corner.x) * share, y: corner.y + (next.y - corner.y) * share }];
  });
  const doubled = plot.reduce((sum, { x, y }, n) => {
    const next = plot[(n + 1) % plot.length];
    return sum + x * next.y - next.x * y;
  }, 0);
  return Math.abs(doubled) / 2 / (COLUMNS * ROWS);
}
