import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import { TouchEvent, type EngineEvent, type EventDispatcher, type EventOf } from '../engine/events.ts';
import { lumo } from '../lumo.ts';
import { CustomEvent, type EventCallback } from './CustomEvent.ts';

type Handler = (event: EngineEvent) => void;

interface Notify {
  type: string;
  handler: Handler;
  useCapture: boolean;
}

/** Touch events on which a pressed control springs back. */
const RELEASES: readonly string[] = [TouchEvent.END, TouchEvent.RELEASE_OUTSIDE];
/** A touch of fewer milliseconds is not felt. */
const SHORTEST = 1000 / 60;

/**
 * Views register their touch handlers here: each control has one callback for each kind of event, taps play the button
 * sound, pressed buttons shrink and spring back, and a view that closes drops all it registered in one call.
 */
export class EventManager {
  private static instance: EventManager | null = null;

  /** Target's hash code → event type → the one callback. */
  readonly m_pEventLists = new Map<number, Map<string, CustomEvent>>();
  /** Target's hash code → what was registered with the engine. */
  readonly m_pNotifies = new Map<number, { target: EventDispatcher; list: Notify[] }>();

  static getInstance(): EventManager {
    return (EventManager.instance ??= new EventManager());
  }

  static addTouchTapListener(
    target: EventDispatcher,
    owner: unknown,
    callback: (event: TouchEvent) => unknown,
    useCapture = false,
    priority = 0,
  ): void {
    EventManager.getInstance().addEventListener(target, TouchEvent.TAP, owner, callback, useCapture, priority);
  }

  static addTouchUpEventListener(
    target: EventDispatcher,
    owner: unknown,
    callback: (event: TouchEvent) => unknown,
    useCapture = false,
    priority = 0,
  ): void {
    EventManager.addTouchTapListener(target, owner, callback, useCapture, priority);
  }

  static addEventListener<T extends string>(
    target: EventDispatcher,
    type: T,
    owner: unknown,
    callback: (event: EventOf<T>) => unknown,
    useCapture = false,
    priority = 0,
  ): void {
    EventManager.getInstance().addEventListener(target, type, owner, callback, useCapture, priority);
  }

  /** A tap callback, and the press animation. */
  static addTouchScaleListener(
    target: DisplayObject,
    owner: unknown,
    callback: (event: TouchEvent) => unknown,
    useCapture = false,
    priority = 0,
  ): void {
    EventManager.getInstance().addScaleListener(target, 0.95, null, null, 1, false, false);
    EventManager.addTouchTapListener(target, owner, callback, useCapture, priority);
  }

  static addTouchScaleStopBubbleListener(
    target: DisplayObject,
    owner: unknown,
    callback: (event: TouchEvent) => unknown,
    useCapture = false,
    priority = 0,
  ): void {
    EventManager.getInstance().addScaleListener(target, 0.95, null, null, 1, false, true);
    EventManager.addTouchTapListener(target, owner, callback, useCapture, priority);
  }

  /** The press animation; the callback runs when the finger is lifted, inside or outside, and makes no sound. */
  static addScaleListener(
    target: DisplayObject,
    scale = 0.95,
    owner: unknown = null,
    callback: ((event: TouchEvent) => unknown) | null = null,
    rest = 1,
  ): void {
    EventManager.getInstance().addScaleListener(target, scale, owner, callback, rest, false, false);
  }

  static addScaleStopBubbleListener(
    target: DisplayObject,
    scale = 0.95,
    owner: unknown = null,
    callback: ((event: TouchEvent) => unknown) | null = null,
    rest = 1,
  ): void {
    EventManager.getInstance().addScaleListener(target, scale, owner, callback, rest, false, true);
  }

  static addItemRenderAnim(target: DisplayObject, scale = 0.95): void {
    EventManager.getInstance().addItemRenderAnim(target, scale);
  }

  static removeEventListener(target: EventDispatcher | null | undefined): void {
    if (target) EventManager.getInstance().removeEventListener(target);
  }

  static removeEventListeners(owner: unknown): void {
    if (owner) EventManager.getInstance().removeEventListeners(owner);
  }

  addEventListener<T extends string>(
    target: EventDispatcher,
    type: T,
    owner: unknown,
    callback: (event: EventOf<T>) => unknown,
    useCapture = false,
    priority = 0,
  ): void {
    this.pushEventList(CustomEvent.create(target, type, callback as EventCallback, owner, null, false, useCapture));
    this.addNotify(target, type, this.listener, useCapture, priority);
  }

  pushEventList(record: CustomEvent): void {
    const { hashCode } = record.target!;
    let types = this.m_pEventLists.get(hashCode);
    if (!types) this.m_pEventLists.set(hashCode, (types = new Map()));
    types.set(record.type, record);
  }

  addNotify(target: EventDispatcher, type: string, handler: Handler, useCapture = false, priority = 0): void {
    let entry = this.m_pNotifies.get(target.hashCode);
    if (!entry) this.m_pNotifies.set(target.hashCode, (entry = { target, list: [] }));
    // The press animation and a callback of the same type replace each other.
    for (const old of entry.list.filter((n) => n.type === type && n.handler !== handler)) {
      target.off(old.type, old.handler, this, old.useCapture);
      entry.list.splice(entry.list.indexOf(old), 1);
    }
    target.on(type, handler, this, useCapture, priority);
    if (!entry.list.some((n) => n.type === type && n.useCapture === useCapture)) {
      entry.list.push({ type, handler, useCapture });
    }
  }

  /** Every routed event passes here. */
  listener(event: EngineEvent): void {
    const record = this.recordOf(event);
    if (!record?.listener) return;
    if (event.type === TouchEvent.TAP) lumo.Sound.play('BtnClick');
    record.call(event);
  }

  private recordOf(event: EngineEvent): CustomEvent | undefined {
    return this.m_pEventLists.get(event.currentTarget!.hashCode)?.get(event.type);
  }

  // ── Press animation ────────────────────────────────────────────────────────────────────────────────────────────

  addScaleListener(
    target: DisplayObject,
    scale: number,
    owner: unknown,
    callback: ((event: TouchEvent) => unknown) | null,
    rest: number,
    followsMove: boolean,
    isStopBubble: boolean,
  ): void {
    const types = [TouchEvent.BEGIN, ...RELEASES, ...(followsMove ? [TouchEvent.MOVE] : [])];
    for (const type of types) {
      const argument = type === TouchEvent.BEGIN ? { scaleX: scale, scaleY: scale } : rest;
      this.pushEventList(
        CustomEvent.create(target, type, callback as EventCallback | null, owner, argument, isStopBubble),
      );
      this.addNotify(target, type, this.onScaleTouch);
    }
  }

  addItemRenderAnim(target: DisplayObject, scale: number): void {
    this.addScaleListener(target, scale, null, null, 1, true, false);
  }

  onScaleTouch(event: EngineEvent): void {
    const record = this.recordOf(event);
    if (!record) return;
    if (record.isStopBubble) event.stopImmediatePropagation();
    this.doAnimScale(record, event as TouchEvent);
  }

  doAnimScale(record: CustomEvent, event: TouchEvent): void {
    const target = record.target as DisplayObject;
    const begin = this.m_pEventLists.get(target.hashCode)?.get(TouchEvent.BEGIN);
    if (record.type === TouchEvent.BEGIN) {
      record.isTapBegin = true;
      record.pressedAt = event.at;
      // Neither its neighbours nor its own middle move while it is pressed.
      target.restScale ??= target.scaleX;
      record.press = lumo.TweenAnim.get(target).to(record.argObject as { scaleX: number; scaleY: number }, 100);
      return;
    }
    const rest = (record.argObject as number | null) ?? 1;
    if (!begin?.isTapBegin) return;
    const isRelease = RELEASES.includes(record.type);
    // A busy page hears of press and release at once, and has not shown the one yet.
    const isFelt = target.scaleX !== rest || (isRelease && event.at - begin.pressedAt > SHORTEST);
    if (record.isTapBegin || !isFelt) {
      if (isRelease) this.endPress(begin, target, record.isTapBegin);
      return;
    }
    record.isTapBegin = true;
    lumo.TweenAnim.get(target)
      .to({ scaleX: 1.1 * rest, scaleY: 1.1 * rest }, 100)
      .to({ scaleX: rest, scaleY: rest }, 100)
      .call(() => {
        record.isTapBegin = false;
        if (!begin.isTapBegin) target.restScale = null;
      });
    begin.isTapBegin = false;
    if (isRelease && event.isMeant && record.listener && record.thisObject) record.call(event);
  }

  /** Let go too soon for a bounce of its own, the control must not go on shrinking. */
  private endPress(begin: CustomEvent, target: DisplayObject, isBouncing: boolean): void {
    begin.press?.remove();
    begin.isTapBegin = false;
    if (!isBouncing) target.restScale = null;
  }

  // ── Removal ────────────────────────────────────────────────────────────────────────────────────────────────────

  removeEventListener(target: EventDispatcher): void {
    for (const { type, handler, useCapture } of this.m_pNotifies.get(target.hashCode)?.list ?? []) {
      target.off(type, handler, this, useCapture);
    }
    this.m_pNotifies.delete(target.hashCode);
    for (const record of this.m_pEventLists.get(target.hashCode)?.values() ?? []) record.dispose();
    this.m_pEventLists.delete(target.hashCode);
  }

  /** Everything on every control for which the owner has a callback, other owners' registrations included. */
  removeEventListeners(owner: unknown): void {
    for (const types of this.m_pEventLists.values()) {
      for (const { thisObject, target } of types.values()) {
        if (thisObject !== owner || !target) continue;
        this.removeEventListener(target);
        break;
      }
    }
  }
}
