import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Point } from '../../engine/geometry.ts';
import { Animate } from '../actions/Animate.ts';

/** Pixels per second squared. */
const ACCELERATION = 1600;

/** The flight of one coin: thrown off in some direction, it is drawn to its end point ever faster, turning all the way. */
export class UIMoneyEffectAnim extends Animate {
  /** Degrees per second. */
  static readonly ROTATION_SPEED = 360;

  handle_trans: DisplayObject | null = null;
  start_pos: Point = { x: 0, y: 0 };
  end_pos: Point = { x: 0, y: 0 };
  callback: ((coin: DisplayObject) => void) | null = null;

  private m_v_x = 0;
  private m_v_y = 0;
  private m_a_x = 0;
  private m_a_y = 0;
  /** The path's own time until it reaches the end point; the flight begins slowly and takes half as long again. */
  private m_time = 0;
  private m_total_time = 0;
  private m_frameTime = 0;

  /** Lays out a new path and flies it. */
  Update(): void {
    const dx = this.end_pos.x - this.start_pos.x;
    const dy = this.end_pos.y - this.start_pos.y;
    this.m_v_x = throwSpeed();
    this.m_v_y = throwSpeed();
    this.m_a_x = dx < 0 ? -ACCELERATION : ACCELERATION;
    this.m_a_y = dy < 0 ? -ACCELERATION : ACCELERATION;
    // The longer way decides how long it takes; on the other one the acceleration is made to fit.
    if (Math.abs(dy) > Math.abs(dx)) {
      this.m_time = timeFor(dy, this.m_v_y, this.m_a_y);
      this.m_a_x = accelerationFor(dx, this.m_v_x, this.m_time);
    } else {
      this.m_time = timeFor(dx, this.m_v_x, this.m_a_x);
      this.m_a_y = accelerationFor(dy, this.m_v_y, this.m_time);
    }
    this.m_total_time = 1.5 * this.m_time;
    this.m_frameTime = 0;
    this.isLife = true;
  }

  override onEnterFrame(step: number): void {
    const coin = this.handle_trans;
    if (!coin) return;
    this.m_frameTime += step;
    const t = this.m_frameTime;
    if (t > this.m_total_time) {
      this.isLife = false;
      this.place(coin, this.end_pos, 0);
      const { callback } = this;
      this.callback = null;
      callback?.(coin);
      return;
    }
    const T = this.m_time;
    const path = t < T ? t ** 2 / (2 * T) : t - T / 2;
    const x = this.start_pos.x + this.m_v_x * path + (this.m_a_x * path ** 2) / 2;
    const y = this.start_pos.y + this.m_v_y * path + (this.m_a_y * path ** 2) / 2;
    this.place(coin, { x, y }, UIMoneyEffectAnim.ROTATION_SPEED * t);
  }

  /** Turned about its upright axis a flat thing just looks narrower. */
  private place(coin: DisplayObject, { x, y }: Point, degrees: number): void {
    coin.x = x;
    coin.y = y;
    coin.scaleX = Math.cos((degrees * Math.PI) / 180);
  }
}

/** 270 to 630 pixels per second, either way. */
function throwSpeed(): number {
  const speed = (900 * (3 + 4 * Math.random())) / 10;
  return Math.random() < 0.5 ? -speed : speed;
}

/** When something with that speed and an acceleration towards its aim has covered the distance. */
function timeFor(distance: number, speed: number, acceleration: number): number {
  const root = Math.sqrt(speed ** 2 + 2 * acceleration * distance);
  return Math.max((-speed + root) / acceleration, (-speed - root) / acceleration);
}

function accelerationFor(distance: number, speed: number, time: number): number {
  return (2 * (distance - speed * time)) / time ** 2;
}
