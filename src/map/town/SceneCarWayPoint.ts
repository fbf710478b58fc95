import type { Point } from '../../engine/geometry.ts';
import type { Jump } from './SceneTrafficConfig.ts';

/** A place on a car way, and where cars may turn off there. */
export class SceneCarWayPoint {
  /** False while a light is red. */
  IsAvailable = true;

  constructor(
    readonly x: number,
    readonly y: number,
    readonly WayIndex: number,
    readonly PreWayPoint: number,
    readonly NextWayPoint: number,
    readonly BornPoint: string,
    readonly JumpPointList: readonly Jump[],
  ) {}

  get position(): Point {
    return { x: this.x, y: this.y };
  }
}
