/*
 * Looks up the way points that a light's row names and switches them together through Available.
 * They are the blocks' own objects, so streets and pavements must be built before, and cars and
 * walkers meet the change when they next check their point.
 */
import type { SceneCarWayBlock } from './SceneCarWayBlock.ts';
import type { SceneCarWayPoint } from './SceneCarWayPoint.ts';
import type { ScenePedestrianBlock } from './ScenePedestrianBlock.ts';
import type { ScenePedestrianWayPoint } from './ScenePedestrianWayPoint.ts';
import type { LightRow } from './SceneTrafficConfig.ts';

/** The way points that have green together. */
export class SceneSemaphoreGroup {
  /** Seconds of green. */
  SwitchTime = 5;
  WayPointList: (SceneCarWayPoint | ScenePedestrianWayPoint)[] = [];

  onGenPreData(
    [seconds, points]: LightRow,
    streets: Record<string, SceneCarWayBlock>,
    pavements: Record<string, ScenePedestrianBlock>,
  ): void {
    this.SwitchTime = seconds;
    // The name of the way tells walkers from cars: PDWay06 is looked up in the pavements, CarWay00
    // in the streets.
    this.WayPointList = points.map(([block, way, point]) =>
      way.includes('PDWay')
        ? pavements[block].PedestrianWays[way].WayPoints[point]
        : streets[block].getSceneCarWayPoint([way, point]),
    );
  }

  set Available(isGreen: boolean) {
    for (const point of this.WayPointList) point.IsAvailable = isGreen;
  }
}
