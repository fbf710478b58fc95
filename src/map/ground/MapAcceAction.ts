import { Animate } from '../../anim/actions/Animate.ts';
import type { Point } from '../../engine/geometry.ts';
import { clock } from '../../engine/time/Clock.ts';

/** Whatever glides on after it was let go. */
interface Glider {
  onMoveTo(position: Point): void;
}

/** How fast a glide loses speed: that many times its first speed in a second. */
const BRAKE = 3.8;

/** Lets a map that was let go in motion glide on and come to rest. */
export class MapAcceAction extends Animate {
  /** Where the map was before the last move of the finger, and when the finger made it. */
  lastPosition: Point = { x: 0, y: 0 };
  lastActionTime = 0;
  /** How long the finger took for it. */
  private moveTook = 0;
  /** Pixels a second. */
  m_pMaxSpeed = 3000;
  override isLife = false;
  private target: Glider | null = null;
  private start: Point = { x: 0, y: 0 };
  private direction: Point = { x: 0, y: 0 };
  private speed = 0;
  private time = 0;

  /** The finger moves the map from there. A busy page hears of several moves as one. */
  follow(position: Point, at: number): void {
    this.moveTook = at - this.lastActionTime;
    this.lastPosition = position;
    this.lastActionTime = at;
  }

  /** `at` is when the finger let go. */
  onAccelerMove(target: Glider, position: Point, at = clock.now()): void {
    const x = position.x - this.lastPosition.x;
    const y = position.y - this.lastPosition.y;
    const distance = Math.hypot(x, y);
    if (!distance) return;
    const seconds = Math.max(0, this.moveTook, at - this.lastActionTime) / 1000;
    this.target = target;
    this.start = { ...position };
    this.direction = { x: x / distance, y: y / distance };
    this.speed = Math.min(this.m_pMaxSpeed, distance / seconds);
    this.time = 0;
    this.isLife = true;
  }

  override onEnterFrame(step: number): void {
    this.time += step;
    const way = this.speed * this.time - (BRAKE * this.speed * this.time ** 2) / 2;
    if (this.time * BRAKE >= 1) this.isLife = false;
    const { start, direction } = this;
    this.target?.onMoveTo({ x: start.x + way * direction.x, y: start.y + way * direction.y });
  }

  override onDestroy(): void {
    super.onDestroy();
    this.target = null;
  }
}
