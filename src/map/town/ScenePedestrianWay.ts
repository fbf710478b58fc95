/*
 * Keeps the points of a pavement and the walkers on it, and brings new walkers out. AddPedestrian
 * and RemovePedestrian keep the list and the walker's BelongWay in step, so a change of way has to
 * go through both.
 */
import { lumo } from '../../lumo.ts';
import type { ScenePedestrian } from './ScenePedestrian.ts';
import type { ScenePedestrianBlock } from './ScenePedestrianBlock.ts';
import { ScenePedestrianWayPoint } from './ScenePedestrianWayPoint.ts';
import type { WalkPointRow } from './SceneTrafficConfig.ts';

/** The pavement along one side of a plot, in one direction. */
export class ScenePedestrianWay {
  WayPoints: ScenePedestrianWayPoint[] = [];
  PedestrianList: ScenePedestrian[] = [];

  constructor(public ParentBlock: ScenePedestrianBlock | null = null) {}

  onGenPreData(rows: readonly WalkPointRow[]): void {
    this.WayPoints = rows.map((row) => new ScenePedestrianWayPoint(this, ...row));
  }

  AddPedestrian(person: ScenePedestrian): void {
    person.BelongWay = this;
    this.PedestrianList.push(person);
  }

  RemovePedestrian(person: ScenePedestrian): void {
    person.BelongWay = null;
    this.PedestrianList = this.PedestrianList.filter((other) => other !== person);
  }

  CreatePedestrian(from: ScenePedestrianWayPoint, to: ScenePedestrianWayPoint): void {
    const { ObjectCachePool, ScenePedestrian, Utils } = lumo;
    const person = ObjectCachePool.personCache.createObject(ScenePedestrian);
    person.Init();
    this.AddPedestrian(person);
    this.ParentBlock?.TrafficManager?.AddTraffic(person);
    // SetRes asks for the standing picture in the old direction. SetPos and then Walk have to
    // follow: they turn the walker and put the first walking picture in place of that request.
    person.SetRes(ScenePedestrian.PedestrianResList[Utils.random(0, ScenePedestrian.PedestrianResList.length - 1)]);
    person.SetPos(from.position, to.position);
    person.TargetWayIndex = to.WayIndex;
    person.Walk();
  }

  destroy(): void {
    // The block's born points are these same objects; without ParentWay they bring nobody out any
    // more.
    for (const point of this.WayPoints) point.ParentWay = null;
    this.WayPoints = [];
    this.PedestrianList = [];
    this.ParentBlock = null;
  }
}
