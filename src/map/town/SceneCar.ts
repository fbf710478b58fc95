import type { Point } from '../../engine/geometry.ts';
import { Image } from '../../engine/kit/Image.ts';
import type { Texture } from '../../engine/resource/Texture.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { distance } from './distance.ts';
import type { SceneCarWay } from './SceneCarWay.ts';
import { SceneTrafficBase } from './SceneTrafficBase.ts';
import { facing } from './facing.ts';

export enum SceneCarDir {
  Up = 0,
  Down = 1,
  Left = 2,
  Right = 3,
}

export enum SceneCarState {
  None = 0,
  /** On its way to the first way point. */
  Starting = 1,
  Working = 2,
  WaitDestroy = 3,
  /** It leaves with the next step. */
  ExecuteDestroy = 4,
  Destroyed = 5,
}

const FADE = 1000;

/** A car in the town's streets. It keeps its distance, stops at red lights, and drives off once nobody sees it. */
export class SceneCar extends SceneTrafficBase {
  static readonly CarResList = ['03', '04', '05', '06', '07', '08', '09'];

  readonly m_car_sprite = this.addChild(new Image());
  m_res_name = '';
  m_car_dir = SceneCarDir.Up;
  m_car_state = SceneCarState.Starting;
  /** With the room that it leaves before and behind it. */
  m_car_length = 120;
  /** Pixels a step. */
  m_car_speed_max = 2;
  m_car_speed_cur = 0;
  /** Seconds after which it may leave, and since it came. */
  m_lifeTime = 0;
  m_last_time = 0;
  m_belong_way: SceneCarWay | null = null;
  /** Its place among the cars on the way. */
  CarIndex = 0;
  m_set_target_pos = false;

  constructor() {
    super();
    this.m_car_sprite.scaleX = this.m_car_sprite.scaleY = 1.8;
  }

  get CarLength(): number {
    return this.m_car_length;
  }

  get BelongWay(): SceneCarWay | null {
    return this.m_belong_way;
  }

  set BelongWay(way: SceneCarWay | null) {
    this.m_belong_way = way;
  }

  Init(): void {
    this.m_car_state = SceneCarState.Starting;
    this.m_reach_target = false;
    this.m_last_time = 0;
    this.m_lifeTime = lumo.Utils.random(20, 40);
  }

  SetRes(model: string): void {
    this.m_res_name = model;
    this.m_car_sprite.source = null;
  }

  SetCarPos(from: Point, to: Point): void {
    this.headFor(from, to);
    this.m_set_target_pos = true;
    this.m_car_dir = facing(this.m_orient_dir, this.m_car_dir);
    const name = `${this.m_res_name}${SceneCarDir[this.m_car_dir]}`;
    lumo.ImageManager.mapCarCache.getResAsync(name, this.onPicture, this, name);
  }

  private onPicture(texture: Texture, name: string): void {
    // It may have turned, or become another car, while the picture was on its way.
    if (name !== `${this.m_res_name}${SceneCarDir[this.m_car_dir]}`) return;
    this.m_car_sprite.source = texture;
    this.m_car_sprite.anchorX = texture.width / 2;
    this.m_car_sprite.anchorY = texture.height / 2;
  }

  DoFadeIn(): void {
    this.fade(0, 1);
  }

  DoFadeOut(): void {
    this.fade(1, 0);
  }

  private fade(from: number, to: number): void {
    Tween.removeTweens(this.m_car_sprite);
    this.m_car_sprite.alpha = from;
    Tween.get(this.m_car_sprite).to({ alpha: to }, FADE);
  }

  override onEnterFrame(step: number): void {
    this.m_last_time += step;
    if (this.m_set_target_pos && !this.m_reach_target) {
      this.m_car_speed_cur = this.isHeldUp() ? 0 : this.m_car_speed_max;
      if (this.m_car_speed_cur) this.moveOn(this.m_car_speed_cur);
    }
    if (!this.m_reach_target) return;
    if (this.m_car_state === SceneCarState.ExecuteDestroy) {
      lumo.ObjectCachePool.carCache.removeObject(this);
      return;
    }
    if (this.m_car_state === SceneCarState.Starting) this.m_car_state = SceneCarState.Working;
    else if (this.mayLeave()) {
      this.m_car_state = SceneCarState.ExecuteDestroy;
      this.DoFadeOut();
      return;
    }
    this.driveOn();
  }

  /** By the car in front, or else by a red light. */
  private isHeldUp(): boolean {
    const { m_belong_way: way, m_target_way_index: target, m_cur_pos: at } = this;
    if (!way) return false;
    const ahead = way.CarList[this.CarIndex - 1];
    if (ahead?.TargetWayIndex === target) {
      return distance(ahead.CurPos, at) <= (this.CarLength + ahead.CarLength) / 2;
    }
    const point = way.WayPoints[target];
    return !point.IsAvailable && distance(point, at) <= this.CarLength / 2;
  }

  private mayLeave(): boolean {
    if (this.m_last_time <= this.m_lifeTime) return false;
    return !this.m_belong_way || !this.manager?.rectContains(this.x, this.y);
  }

  /** To the next point of the way, or off it. */
  private driveOn(): void {
    const way = this.m_belong_way;
    if (!way) return;
    const { JumpPointList: turns, WayIndex } = way.WayPoints[this.m_target_way_index];
    const next = way.WayPoints[WayIndex + 1];
    if (next && (!turns.length || Math.random() < turns.length / way.JumpCount)) {
      this.m_target_way_index = next.WayIndex;
      this.SetCarPos(this.m_cur_pos, next.position);
      return;
    }
    const [block, name, index] = turns[lumo.Utils.random(0, turns.length - 1)];
    const onto = this.manager!.getStreetBlock(block).CarWays[name];
    way.RemoveCar(this);
    this.m_target_way_index = onto.WayPoints[index].WayIndex;
    onto.AddCar(this);
    this.SetCarPos(this.m_cur_pos, onto.WayPoints[index].position);
  }

  override destroy(final?: boolean): void {
    super.destroy(final);
    Tween.removeTweens(this.m_car_sprite);
    this.manager?.RemoveTraffic(this);
    this.m_belong_way?.RemoveCar(this);
    this.m_car_state = SceneCarState.Starting;
    this.m_set_target_pos = false;
  }
}
