import { AnimateTimer } from './AnimateTimer.ts';

/**
 * Base of everything that moves frame by frame. However long a frame took, the work is done in steps of a sixtieth of a
 * second, so that it comes out the same on every device.
 */
export class Animate {
  static readonly FRAME_TIME_UPDATE = 1 / 60;

  /** Only a live action gets time. */
  isLife = true;
  /** Seconds that no step has used yet. */
  updateTime = 0;

  constructor() {
    AnimateTimer.Instance.push(this);
    this.onCreate();
  }

  onCreate(): void {}

  onDestroy(): void {
    this.isLife = false;
    AnimateTimer.Instance.remove(this);
  }

  /** One step. */
  onEnterFrame(_step: number): void {}

  onTimer(seconds: number): void {
    this.updateTime += seconds;
    while (this.updateTime >= Animate.FRAME_TIME_UPDATE && this.isLife) {
      this.onEnterFrame(Animate.FRAME_TIME_UPDATE);
      this.updateTime -= Animate.FRAME_TIME_UPDATE;
    }
  }
}
