/*
 * Counts in fixed steps and hands each result to a callback. The constructor registers the action
 * but leaves it idle until `roll` starts it. At the end it goes idle again and stays registered
 * until `onDestroy`, so it can roll once more.
 */
import { Animate } from './Animate.ts';

type RollCallback<T> = (this: T, rolled: number, receiver: T) => void;

/** Counts from 0 to a value in a given time. */
export class NumberRollAction extends Animate {
  private m_pRollValue = 0;
  private m_pAllTime = 0;
  private m_pSpeed = 0;
  private m_pFrameTime = 0;
  private m_pFunFlag: RollCallback<unknown> | null = null;
  private m_pTarget: unknown = null;

  constructor() {
    super();
    this.isLife = false;
  }

  /** The callback gets whole numbers on the way, and the value itself at the end. */
  roll<T>(value: number, seconds: number, callback: RollCallback<T>, receiver: T): void {
    this.m_pFrameTime = 0;
    this.m_pRollValue = value;
    this.m_pAllTime = seconds;
    this.m_pSpeed = value / seconds;
    this.m_pFunFlag = callback as RollCallback<unknown>;
    this.m_pTarget = receiver;
    this.isLife = true;
  }

  override onEnterFrame(step: number): void {
    this.m_pFrameTime += step;
    // 100 in 2 seconds is 50 a second: after 31 steps, about 0.517 s, this gives 25.
    let rolled = Math.trunc(this.m_pSpeed * this.m_pFrameTime);
    if (this.m_pFrameTime >= this.m_pAllTime) {
      rolled = this.m_pRollValue;
      // Cleared before the callback runs, so that the callback can tell the last call from the
      // others, as UIAnimUtil does.
      this.isLife = false;
    }
    this.m_pFunFlag?.call(this.m_pTarget, rolled, this.m_pTarget);
  }

  override onDestroy(): void {
    this.m_pTarget = null;
    this.m_pFunFlag = null;
    super.onDestroy();
  }
}
