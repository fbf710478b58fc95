import { clock } from '../../engine/time/Clock.ts';
import { Timer } from '../../engine/time/Timer.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { UIMsgAnimLabel } from './UIMsgAnimLabel.ts';

/** Milliseconds between two labels, so that each can be read. */
const PAUSE = 100;

/** Lets rising labels go one after another. */
export class UIMsgAnimManager {
  /** Labels that wait, oldest first. */
  static m_pQueue: UIMsgAnimLabel[] = [];
  /** When the last one was let go, by the device's clock. */
  static m_iLastTime = 0;
  static m_pTimer: Timer | null = null;
  /** Labels on their way, by hash code. */
  static m_pRunAniMap = new Map<number, UIMsgAnimLabel>();

  static AddMessage(text: string): void {
    const app = lumo.ApplicationMediator.app();
    const label = new UIMsgAnimLabel();
    label.setData(text);
    label.x = app.stageWidth / 2;
    label.y = app.stageHeight - 450;
    label.visible = false;
    app.topLevel.addChild(label);
    UIMsgAnimManager.m_pQueue.push(label);
    if (!UIMsgAnimManager.m_pTimer) {
      UIMsgAnimManager.m_pTimer = new Timer(30);
      UIMsgAnimManager.m_pTimer.on(Timer.TIMER, UIMsgAnimManager.release);
    }
    UIMsgAnimManager.m_pTimer.start();
  }

  private static release(): void {
    if (!UIMsgAnimManager.m_pQueue.length) {
      UIMsgAnimManager.stop();
      return;
    }
    const now = clock.date();
    // A device whose clock was set back must not hold the labels until it has caught up.
    if (Math.abs(now - UIMsgAnimManager.m_iLastTime) < PAUSE) return;
    UIMsgAnimManager.m_iLastTime = now;
    const label = UIMsgAnimManager.m_pQueue.shift()!;
    label.visible = true;
    UIMsgAnimManager.m_pRunAniMap.set(label.hashCode, label);
    label.StartTween();
  }

  /** A label has reached its end. */
  static finish(label: UIMsgAnimLabel): void {
    Tween.removeTweens(label);
    label.removeFromParent();
    UIMsgAnimManager.m_pRunAniMap.delete(label.hashCode);
  }

  static clearQueue(): void {
    UIMsgAnimManager.stop();
    const labels = [...UIMsgAnimManager.m_pRunAniMap.values(), ...UIMsgAnimManager.m_pQueue];
    UIMsgAnimManager.m_pQueue = [];
    for (const label of labels) UIMsgAnimManager.finish(label);
  }

  private static stop(): void {
    UIMsgAnimManager.m_pTimer?.stop();
    UIMsgAnimManager.m_pTimer = null;
  }
}
