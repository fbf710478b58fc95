import type { Point } from '../../engine/geometry.ts';
import type { ScenePedestrianWay } from './ScenePedestrianWay.ts';
import type { Jump } from './SceneTrafficConfig.ts';

/** A place on a pavement, and where walkers may turn off or cross the street. */
export class ScenePedestrianWayPoint {
  /** False while the light for walkers is red. */
  IsAvailable = true;

  constructor(
    public ParentWay: ScenePedestrianWay | null,
    readonly x: number,
    readonly y: number,
    readonly WayIndex: number,
    readonly PreWayPoint: number,
    readonly NextWayPoint: number,
    /** Walkers come out of a house there, and go into it. */
    readonly IsBorn: boolean,
    readonly JumpPointList: readonly Jump[],
  ) {}

  get position(): Point {
    return { x: this.x, y: this.y };
  }
}
