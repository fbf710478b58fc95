import type { Point } from '../../engine/geometry.ts';

const [UP, DOWN, LEFT, RIGHT] = [0, 1, 2, 3];

/** Streets run slantwise over the screen: "up" is up to the right, "right" down to the right, and so on. */
export function facing({ x, y }: Point, before: number): number {
  if (!x || !y) return before;
  if (x > 0) return y > 0 ? RIGHT : UP;
  return y > 0 ? DOWN : LEFT;
}
