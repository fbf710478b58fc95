/*
 * Measures the straight line between two points: (0, 0) to (3, 4) gives 5.
 */
import type { Point } from '../../engine/geometry.ts';

export function distance(a: Point, b: Point): number {
  return Math.hypot(a.x - b.x, a.y - b.y);
}
