import { TipsBase } from './TipsBase.ts';
import { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Stage } from '../../engine/display/Stage.ts';
import { type EngineEvent, TouchEvent } from '../../engine/events.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { type TipClass, TipsInfo } from './TipsInfo.ts';

/** Explains things: a tap on whatever was registered shows a tip beside the finger, the next touch hides it. */
export class TipsManager {
  /** What was registered, by hash code. */
  static readonly targetMap = new Map<number, TipsInfo>();
  private static tip: TipsBase<unknown> | null = null;
  private static client: DisplayObject | null = null;
  /** Where the next touch is awaited. */
  private static stage: Stage | null = null;

  static get theTips(): TipsBase<unknown> | null {
    return TipsManager.tip;
  }

  /** What the tip belongs to. */
  static get theClient(): DisplayObject | null {
    return TipsManager.client;
  }

  /** Registered again, an object keeps the newest text. It is forgotten when it leaves the stage. */
  static registerTips(
    target: DisplayObject,
    tips: unknown,
    offsetX = 5,
    offsetY = 5,
    tipClass: TipClass | null = null,
  ): void {
    if (!tips) return;
    if (!TipsManager.targetMap.has(target.hashCode)) {
      target.on(TouchEvent.TAP, TipsManager.onTap);
      target.on(DisplayObject.REMOVED_FROM_STAGE, TipsManager.onRemoved);
    }
    TipsManager.targetMap.set(target.hashCode, new TipsInfo(target, tips, offsetX, offsetY, tipClass));
  }

  static unRegisterTips(target: DisplayObject): void {
    if (!TipsManager.targetMap.delete(target.hashCode)) return;
    target.off(TouchEvent.TAP, TipsManager.onTap);
    target.off(DisplayObject.REMOVED_FROM_STAGE, TipsManager.onRemoved);
    Tween.removeTweens(target);
  }

  private static onTap(event: TouchEvent): void {
    const info = TipsManager.targetMap.get(event.currentTarget!.hashCode);
    if (!info) return;
    const { target, tips, tipClass, offsetX, offsetY } = info;
    TipsManager.showTips(target, tips, tipClass, event.localX, event.localY, offsetX, offsetY);
  }

  private static onRemoved(event: EngineEvent): void {
    TipsManager.unRegisterTips(event.currentTarget as DisplayObject);
  }

  /** The point is in the client's own coordinates. */
  static showTips(
    client: DisplayObject | null,
    tips: unknown,
    tipClass: TipClass | null,
    x: number,
    y: number,
    offsetX = 10,
    offsetY = 10,
  ): void {
    TipsManager.hideTips();
    if (!client?.stage || !tips) return;
    const tip = tipClass === null ? lumo.TipsText.instance : 'instance' in tipClass ? tipClass.instance : tipClass;
    if (!(tip instanceof TipsBase)) return;
    TipsManager.tip = tip;
    TipsManager.client = client;
    TipsManager.stage = client.stage;
    client.stage.on(TouchEvent.BEGIN, TipsManager.hideTips, undefined, true);

    lumo.ApplicationMediator.app().topLevel.addChild(tip);
    Tween.removeTweens(tip);
    tip.alpha = 0.3;
    Tween.get(tip).to({ alpha: 1 }, 300);
    tip.show(tips);
    TipsManager.place(tip, client.localToGlobal(x, y), offsetX, offsetY);
  }

  /** Beside the point, and wholly on the screen. */
  private static place(tip: DisplayObject, point: { x: number; y: number }, offsetX: number, offsetY: number): void {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    const [x, y] = [point.x + offsetX, point.y + offsetY];
    tip.x = x + tip.width > stageWidth ? Math.max(0, x - tip.width - offsetX) : x;
    tip.y = y + tip.height > stageHeight ? Math.max(0, stageHeight - tip.height) : y;
  }

  static updateTips(tips: unknown): void {
    TipsManager.tip?.show(tips);
  }

  static hideTips(): void {
    const { tip } = TipsManager;
    TipsManager.stage?.off(TouchEvent.BEGIN, TipsManager.hideTips, undefined, true);
    TipsManager.stage = null;
    TipsManager.client = null;
    TipsManager.tip = null;
    tip?.hide();
  }
}
