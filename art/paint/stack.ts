import type { Svg } from './svg.ts';

/** Something that stands on the ground plan: the room it takes, and its drawing. */
export interface Solid {
  column: readonly [from: number, to: number];
  row: readonly [from: number, to: number];
  height: readonly [from: number, to: number];
  draw: Svg;
}

const TOUCHING = 0.01;

/** Whether `a` has to be drawn before `b`, as far as the two can cover each other at all. */
function isBehind(a: Solid, b: Solid): boolean {
  const further = a.column[1] <= b.column[0] + TOUCHING || a.row[0] >= b.row[1] - TOUCHING;
  const nearer = b.column[1] <= a.column[0] + TOUCHING || b.row[0] >= a.row[1] - TOUCHING;
  if (further !== nearer) return further;
  return !further && a.height[1] <= b.height[0] + TOUCHING;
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
  // Where two do not touch the order does not matter, but it must not change from build to build.
  solids.forEach(draw);
  return svg;
}
