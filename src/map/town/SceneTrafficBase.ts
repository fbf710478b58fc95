import type { Point } from '../../engine/geometry.ts';
import { BuildingSprite } from '../buildings/BuildingSprite.ts';
import type { SceneTrafficManager } from './SceneTrafficManager.ts';

/** Something that moves from way point to way point, in unscaled map pixels. */
export abstract class SceneTrafficBase extends BuildingSprite {
  m_cur_pos: Point = { x: 0, y: 0 };
  m_target_pos: Point = { x: 0, y: 0 };
  /** Of length 1. */
  m_orient_dir: Point = { x: 0, y: 0 };
  /** The point of its way that it moves to. */
  m_target_way_index = -1;
  m_reach_target = false;
  manager: SceneTrafficManager | null = null;

  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  get CurPos(): Point {
    return this.m_cur_pos;
  }

  get TargetPos(): Point {
    return this.m_target_pos;
  }

  get IsReachTarget(): boolean {
    return this.m_reach_target;
  }

  get TargetWayIndex(): number {
    return this.m_target_way_index;
  }

  set TargetWayIndex(index: number) {
    this.m_target_way_index = index;
  }

  abstract onEnterFrame(step: number): void;

  protected headFor(from: Point, to: Point): void {
    this.m_cur_pos = { ...from };
    this.m_target_pos = to;
    this.setPostion(from.x, from.y);
    this.orient_normalize();
  }

  orient_normalize(): void {
    const { m_cur_pos: from, m_target_pos: to } = this;
    const way = Math.hypot(to.x - from.x, to.y - from.y);
    this.m_orient_dir = way ? { x: (to.x - from.x) / way, y: (to.y - from.y) / way } : { x: 0, y: 0 };
    this.m_reach_target = way === 0;
  }

  /** One step. The target counts as reached once it has been passed. */
  protected moveOn(way: number): void {
    const { m_cur_pos: at, m_target_pos: to, m_orient_dir: direction } = this;
    at.x += direction.x * way;
    at.y += direction.y * way;
    this.setPostion(at.x, at.y);
    this.m_reach_target = (to.x - at.x) * direction.x < 0 || (to.y - at.y) * direction.y < 0;
  }
}
