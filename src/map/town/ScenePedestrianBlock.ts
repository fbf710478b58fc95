import { lumo } from '../../lumo.ts';
import { ScenePedestrianWay } from './ScenePedestrianWay.ts';
import type { ScenePedestrianWayPoint } from './ScenePedestrianWayPoint.ts';
import type { WalkPointRow } from './SceneTrafficConfig.ts';
import type { SceneTrafficManager } from './SceneTrafficManager.ts';

/** The pavements around a plot. Now and then somebody comes out of a house there. */
export class ScenePedestrianBlock {
  PedestrianWays: Record<string, ScenePedestrianWay> = {};
  BornPoints: ScenePedestrianWayPoint[] = [];
  m_is_working = true;
  /** Seconds between two attempts: the least, the most, and until the next one. */
  m_time_random_left = 4;
  m_time_random_right = 6;
  m_interval_time = 4;
  m_last_time = 0;
  /** With fewer walkers around the plot nobody goes home. */
  m_pd_collect_num = 2;
  /** With so many nobody comes out; with more whoever passes a house goes home. */
  m_pd_max_num = 2;

  constructor(
    public TrafficManager: SceneTrafficManager | null,
    readonly name: string,
  ) {}

  get PDCollectNum(): number {
    return this.m_pd_collect_num;
  }

  get PDMaxNum(): number {
    return this.m_pd_max_num;
  }

  onGenPreData(ways: Record<string, readonly WalkPointRow[]>): void {
    for (const [name, rows] of Object.entries(ways)) {
      const way = new ScenePedestrianWay(this);
      way.onGenPreData(rows);
      this.PedestrianWays[name] = way;
      this.BornPoints.push(...way.WayPoints.filter(({ IsBorn }) => IsBorn));
    }
  }

  GetPedestrianCount(): number {
    return Object.values(this.PedestrianWays).reduce((sum, { PedestrianList }) => sum + PedestrianList.length, 0);
  }

  onEnterFrame(step: number): void {
    if (!this.m_is_working) return;
    this.m_last_time += step;
    if (this.m_last_time < this.m_interval_time) return;
    this.m_last_time -= this.m_interval_time;
    this.m_interval_time = lumo.Utils.random(this.m_time_random_left, this.m_time_random_right);
    this.GeneratePedestrian();
  }

  GeneratePedestrian(): void {
    const { ObjectCachePool, Utils } = lumo;
    if (!ObjectCachePool.personCache.isCanCreate() || this.GetPedestrianCount() >= this.m_pd_max_num) return;
    if (Math.random() > 0.5 || !this.BornPoints.length) return;
    const from = this.BornPoints[Utils.random(0, this.BornPoints.length - 1)];
    const to = from.ParentWay?.WayPoints[from.WayIndex + 1];
    if (to && this.TrafficManager?.rectContains(from.x, from.y)) from.ParentWay?.CreatePedestrian(from, to);
  }

  destroy(): void {
    for (const way of Object.values(this.PedestrianWays)) way.destroy();
    this.PedestrianWays = {};
    this.BornPoints = [];
    this.TrafficManager = null;
  }
}
