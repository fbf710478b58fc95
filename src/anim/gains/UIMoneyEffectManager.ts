import { ActionManager } from '../../core/ActionManager.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Point } from '../../engine/geometry.ts';
import { UIMoneyEffectAnim } from './UIMoneyEffectAnim.ts';

type Arrived = (coin: DisplayObject) => void;

interface Flight {
  target: DisplayObject;
  handle_func: Arrived;
}

/** Lets objects fly like coins; each has at most one flight. */
export class UIMoneyEffectManager extends ActionManager {
  static DoAnim(target: DisplayObject, start: Point, end: Point, handle_func: Arrived): void {
    const record: Flight = { target, handle_func };
    ActionManager.create(target, UIMoneyEffectAnim, record);
    const flight = ActionManager.m_qActions.get(target.hashCode) as UIMoneyEffectAnim;
    flight.handle_trans = target;
    flight.start_pos = start;
    flight.end_pos = end;
    flight.callback = UIMoneyEffectManager.Update;
    flight.Update();
  }

  /** Ends a flight that has arrived. */
  static Update(target: DisplayObject): void {
    if (ActionManager.m_qActions.get(target.hashCode)?.isLife) return;
    const flight = ActionManager.m_qAttrs.get(target.hashCode) as Flight | undefined;
    // First removed, then told: it may send the object off again.
    ActionManager.removeAction(target);
    flight?.handle_func(target);
  }
}
