import type { Point } from '../../engine/geometry.ts';

/** Where new cars appear, and the way points to which they drive first. */
export class SceneCarBornPoint {
  constructor(
    readonly x: number,
    readonly y: number,
    readonly name: string,
    readonly CarWayPointList: readonly [way: string, point: number][],
  ) {}

  get position(): Point {
    return { x: this.x, y: this.y };
  }
}
