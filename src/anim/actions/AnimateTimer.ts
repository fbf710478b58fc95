import { report } from '../../engine/report.ts';
import { clock } from '../../engine/time/Clock.ts';
import type { Animate } from './Animate.ts';

/** Hands the time of every frame to all registered actions; rests while there are none. */
export class AnimateTimer {
  private static instance: AnimateTimer | null = null;
  private m_pList: Animate[] = [];
  private m_pTimeStamp = 0;

  static get Instance(): AnimateTimer {
    return (AnimateTimer.instance ??= new AnimateTimer());
  }

  push<T extends Animate>(action: T): T {
    if (!this.m_pList.length) {
      this.m_pTimeStamp = clock.now();
      clock.addFrame(this.onEnterFrame, this);
    }
    this.m_pList.push(action);
    return action;
  }

  remove(action: Animate): void {
    const at = this.m_pList.indexOf(action);
    if (at >= 0) this.m_pList.splice(at, 1);
    if (!this.m_pList.length) clock.removeFrame(this.onEnterFrame, this);
  }

  /** False: nothing needs painting beyond the frame that is coming anyway. */
  onEnterFrame(now: number): boolean {
    const seconds = (now - this.m_pTimeStamp) / 1000;
    this.m_pTimeStamp = now;
    for (const action of [...this.m_pList]) {
      if (!action.isLife) continue;
      try {
        action.onTimer(seconds);
      } catch (error) {
        // It would fail again in every frame to come.
        action.isLife = false;
        report('an animation was stopped because it failed', error);
      }
    }
    return false;
  }
}
