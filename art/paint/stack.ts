import { SLOPE } from './iso.ts';
import type { Svg } from './svg.ts';

type Range = readonly [from: number, to: number];

/** Something that stands on the ground plan: the room it takes, and its drawing. */
export interface Solid {
  column: Range;
  row: Range;
  height: Range;
  /** Brings its own shadow. */
  round?: boolean;
  draw: Svg;
}

const TOUCHING = 0.01;
/** How far a drawing may reach beyond the room of its solid, as the crown of a tree does. */
const CROWN = 14;

/** Whether the two can cover each other on the screen at all. */
function meet(a: Solid, b: Solid): boolean {
  const overlap = (from: number, to: number, from2: number, to2: number): boolean =>
    from < to2 + CROWN && from2 < to + CROWN;
  const fall = 2 * SLOPE;
  return (
    overlap(a.column[0] + a.row[0], a.column[1] + a.row[1], b.column[0] + b.row[0], b.column[1] + b.row[1]) &&
    overlap(
      ...([fall * a.column[0] - a.height[1], fall * a.column[1] - a.height[0]] as const),
      ...([fall * b.column[0] - b.height[1], fall * b.column[1] - b.height[0]] as const),
    ) &&
    overlap(
      ...([fall * a.row[0] + a.height[0], fall * a.row[1] + a.height[1]] as const),
      ...([fall * b.row[0] + b.height[0], fall * b.row[1] + b.height[1]] as const),
    )
  );
}

/** Whether `a` has to be drawn before `b`. */
function isBehind(a: Solid, b: Solid): boolean {
  const further = a.column[1] <= b.column[0] + TOUCHING || a.row[0] >= b.row[1] - TOUCHING;
  const nearer = b.column[1] <= a.column[0] + TOUCHING || b.row[0] >= a.row[1] - TOUCHING;
  if (further === nearer && (further || a.height[1] > b.height[0] + TOUCHING)) return false;
  return further === nearer || further ? meet(a, b) : false;
}

/** Draws solids that do not run through each other, the furthest first, in whatever order they were made. */
export function stacked(solids: readonly Solid[]): Svg {
  const drawn = new Set<Solid>();
  let svg = '';
  const draw = (solid: Solid): void => {
    if (drawn.has(solid)) return;
    drawn.add(solid);
    for (const other of solids) if (other !== solid && isBehind(other, solid)) draw(other);
    svg += solid.draw;
  };
  solids.forEach(draw);
  return svg;
}
