/*
 * Sends flocks of birds along two curved paths over a layer of the town. Once started, it calls a
 * flock at once and another 30 seconds later, and a timer repeats this pair every 120 seconds.
 * Birds are taken from the cache, loaded if there are too few, and come back to it when their
 * flight ends. Stopping ends both the timer and the waiting second flock, and removes the birds.
 */
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import type { Container } from '../../engine/display/Container.ts';
import type { Point } from '../../engine/geometry.ts';
import { clock } from '../../engine/time/Clock.ts';
import type { Timer } from '../../engine/time/Timer.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';

/** Seconds between two times that birds fly, and milliseconds between the two flocks of each. */
const [PERIOD, SECOND_FLOCK] = [120, 30000];
/** Milliseconds a pixel. */
const PACE = 5;

type Path = readonly [start: Point, control: Point, end: Point];

/** Flocks of birds over the town. */
export class Bery {
  private static instance: Bery | null = null;

  /** Flocks since the start; they take turns on the two paths. */
  times = 0;
  /** Birds that rest. */
  BirdCacheArray: EImageSprite[] = [];
  beryLayer: Container | null = null;
  m_pWidth = 0;
  m_pHeight = 0;
  flyPoint: Path[] = [];
  timer: Timer | null = null;
  nowFlyNum = 0;
  /**
   * Does nothing until a second flock is waiting, so stopTimer can call it at any time.
   */
  private stopSecond = (): void => {};

  static getInstance(): Bery {
    return (Bery.instance ??= new Bery());
  }

  static BeryFlyTimeController(layer: Container, width: number, height: number): void {
    Bery.getInstance().start(layer, width, height);
  }

  static stopFly(): void {
    Bery.getInstance().stop();
  }

  start(layer: Container, width: number, height: number): void {
    // Without this a second start would leave the former timer running beside the new one.
    this.stopTimer();
    this.beryLayer = layer;
    this.m_pWidth = width;
    this.m_pHeight = height;
    // Places are shares of the size: on a map of 4000 by 2000, 0.2 and 0.1 give 800 and 200.
    const at = (x: number, y: number): Point => ({ x: x * width, y: y * height });
    this.flyPoint = [
      [at(0.2, 0.1), at(0.2, 0.17), at(0.75, 0.17)],
      [at(0.4, 0.02), at(0.4, 0.47), at(0.61, 0.47)],
    ];
    this.cycle();
    this.timer = lumo.Utils.createTimer(this.cycle, this, PERIOD);
    this.timer.start();
  }

  private cycle(): void {
    this.callFlock();
    // The 30 seconds are over well before the next cycle, so one canceller is enough.
    this.stopSecond = clock.after(SECOND_FLOCK, () => this.callFlock());
  }

  /** Birds that are missing are loaded first. */
  private callFlock(): void {
    const count = 6 + lumo.Utils.random(-2, 2);
    // With 7 wanted and 5 at rest, 2 are loaded, and the callback of the second sends the flock.
    const missing = count - this.BirdCacheArray.length;
    if (missing <= 0) {
      this.fly(count);
      return;
    }
    // Remembered so that a bird that arrives after a stop, or after a start on another layer, is
    // given up instead of cached.
    const { beryLayer } = this;
    for (let n = 1; n <= missing; n++) {
      // The callback uses bird, so it must not run before this call has returned.
      const bird = lumo.ImageEffect.loadSpriteAnimation(lumo.ImageEffectType.Eff_BirdFly, () => {
        if (this.beryLayer !== beryLayer) {
          lumo.ImageEffect.removeAction(bird);
          return;
        }
        this.BirdCacheArray.push(bird);
        if (n === missing) this.fly(count);
      });
    }
  }

  private fly(count: number): void {
    // Counts before it chooses, so the first flock takes the second path.
    const path = this.flyPoint[++this.times % 2];
    for (const bird of this.BirdCacheArray.splice(0, count)) this.flyAlong(bird, path);
  }

  private flyAlong(bird: EImageSprite, [start, control, end]: Path): void {
    const { BerZerUtils, ImageEffect, Utils } = lumo;
    const spread = (size: number): number => Utils.random(-0.05 * size, 0.05 * size);
    const [dx, dy] = [spread(this.m_pWidth), spread(this.m_pHeight)];
    const near = ({ x, y }: Point, by: number): Point => ({ x: x + dx + by, y: y + dy + by });
    // All three points share one random shift of up to 5 percent of the map, which moves the curve
    // without bending it; the fixed 50 and 250 are added for every bird alike.
    const points = BerZerUtils.getBerZerPoints(20, near(start, 0), near(end, 50), [near(control, 250)], true);
    this.beryLayer?.addChild(bird);
    ImageEffect.runAction(bird);
    const [first, ...steps] = points;
    Object.assign(bird, { ...first, alpha: 0, scaleX: 0.6, scaleY: 0.6 });
    const flight = Tween.get(bird);
    steps.forEach((to, n) => {
      // The steps lack the first point, so points[n] is where step n begins. Time follows from the
      // distance, 60 pixels taking 300 milliseconds, which keeps the speed even.
      const from = points[n];
      const alpha = n === 0 ? { alpha: 1 } : n === steps.length - 1 ? { alpha: 0 } : {};
      flight.to({ ...to, ...alpha }, PACE * Math.hypot(to.x - from.x, to.y - from.y));
    });
    flight.call(() => {
      ImageEffect.stopAction(bird);
      bird.removeFromParent();
      this.BirdCacheArray.push(bird);
    });
  }

  private stopTimer(): void {
    this.timer?.stop();
    this.timer = null;
    this.stopSecond();
  }

  stop(): void {
    const { ImageEffect } = lumo;
    this.stopTimer();
    // Every child is treated as a bird, so the layer must hold nothing else. The list is copied,
    // as removing may change it.
    for (const bird of [...(this.beryLayer?.children ?? []), ...this.BirdCacheArray]) {
      ImageEffect.removeAction(bird as EImageSprite);
    }
    this.BirdCacheArray = [];
    this.beryLayer = null;
    this.times = 0;
  }
}
