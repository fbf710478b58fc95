import type { DisplayObject } from './display/DisplayObject.ts';

let lastHashCode = 0;

/** Everything the engine hands out can be told apart, and kept in tables, by a whole number that never changes. */
export class EngineObject {
  readonly hashCode: number = ++lastHashCode;
}

export class EngineEvent {
  /** Where the event happened. */
  target: EventDispatcher | null = null;
  /** Whose listener is being called. */
  currentTarget: EventDispatcher | null = null;
  stopped = false;
  stoppedNow = false;
  prevented = false;

  constructor(
    readonly type: string,
    readonly bubbles = false,
    readonly data: unknown = undefined,
  ) {}

  /** No further object gets the event; other listeners of the current one still do. */
  stopPropagation(): void {
    this.stopped = true;
  }

  /** Nobody else gets the event, other listeners of the current object included. */
  stopImmediatePropagation(): void {
    this.stopped = true;
    this.stoppedNow = true;
  }

  /** Asks whoever sent the event not to go on with what normally follows. */
  preventDefault(): void {
    this.prevented = true;
  }
}

/** The touches of one finger (or the mouse button). */
export class TouchEvent extends EngineEvent {
  static readonly BEGIN = 'touchBegin';
  static readonly MOVE = 'touchMove';
  static readonly END = 'touchEnd';
  static readonly RELEASE_OUTSIDE = 'touchReleaseOutside';
  static readonly CANCEL = 'touchCancel';
  static readonly TAP = 'touchTap';

  declare target: DisplayObject | null;
  declare currentTarget: DisplayObject | null;

  constructor(
    type: string,
    readonly stageX: number,
    readonly stageY: number,
    /** Small number of the finger, reused after it is lifted. */
    readonly touchId: number,
    /** When the finger did it, by the clock: a busy page hears of it later. */
    readonly at: number,
    private readonly whenClaimed: () => void = () => {},
    /** Whoever acts when a finger is lifted, and not on its tap, leaves the second half of a double tap alone. */
    readonly isMeant = true,
  ) {
    super(type, true);
  }

  /** A gesture takes the finger over: what lies below gets no tap from it. */
  claim(): void {
    this.whenClaimed();
  }

  /** The point in the coordinates of the object whose listener is being called. */
  get localX(): number {
    return this.currentTarget ? this.currentTarget.globalToLocal(this.stageX, this.stageY).x : this.stageX;
  }

  get localY(): number {
    return this.currentTarget ? this.currentTarget.globalToLocal(this.stageX, this.stageY).y : this.stageY;
  }
}

/** Event type → class, so that listeners are typed by the name they listen to. Widgets add their own by merging. */
export interface EventTypes {
  touchBegin: TouchEvent;
  touchMove: TouchEvent;
  touchEnd: TouchEvent;
  touchReleaseOutside: TouchEvent;
  touchCancel: TouchEvent;
  touchTap: TouchEvent;
}

export type EventOf<T extends string> = T extends keyof EventTypes ? EventTypes[T] : EngineEvent;
type AnyListener = (this: never, event: never) => unknown;

interface Registration {
  listener: AnyListener;
  receiver: unknown;
  capture: boolean;
  priority: number;
  once: boolean;
  removed: boolean;
}

export class EventDispatcher extends EngineObject {
  private registrations: Map<string, Registration[]> | null = null;

  /**
   * Listeners are known by type, function, receiver and capture: the same one counts once, and is removed by the same
   * values. A higher priority is called earlier.
   */
  on<T extends string>(
    type: T,
    listener: (event: EventOf<T>) => unknown,
    receiver?: unknown,
    capture = false,
    priority = 0,
  ): void {
    this.register(type, listener as AnyListener, receiver, capture, priority, false);
  }

  /** Like `on`, for the next event only. */
  once<T extends string>(type: T, listener: (event: EventOf<T>) => unknown): void {
    this.register(type, listener as AnyListener, undefined, false, 0, true);
  }

  off<T extends string>(type: T, listener: (event: EventOf<T>) => unknown, receiver?: unknown, capture = false): void {
    const list = this.registrations?.get(type);
    const at = list ? list.findIndex((r) => same(r, listener as AnyListener, receiver, capture)) : -1;
    if (!list || at < 0) return;
    list[at].removed = true;
    // A dispatch may be walking the old list: replace it, never change it.
    this.registrations!.set(
      type,
      list.filter((_, i) => i !== at),
    );
  }

  has(type: string): boolean {
    return (this.registrations?.get(type)?.length ?? 0) > 0;
  }

  /** Returns false when a listener prevented what normally follows. */
  dispatch(event: EngineEvent): boolean {
    event.target = this;
    this.deliver(event, false);
    return !event.prevented;
  }

  /** Sends a plain event that only this object's listeners get. */
  emit(type: string, data?: unknown): boolean {
    return this.has(type) ? this.dispatch(new EngineEvent(type, false, data)) : true;
  }

  protected deliver(event: EngineEvent, capture: boolean): void {
    const list = this.registrations?.get(event.type);
    if (!list) return;
    event.currentTarget = this;
    for (const r of list) {
      if (r.removed || r.capture !== capture) continue;
      if (r.once) this.off(event.type, r.listener as never, r.receiver, r.capture);
      r.listener.call(r.receiver as never, event as never);
      if (event.stoppedNow) return;
    }
  }

  /** Told when somebody begins to listen. */
  protected listened(_type: string): void {}

  private register(
    type: string,
    listener: AnyListener,
    receiver: unknown,
    capture: boolean,
    priority: number,
    once: boolean,
  ): void {
    this.listened(type);
    this.registrations ??= new Map();
    const list = this.registrations.get(type) ?? [];
    if (list.some((r) => same(r, listener, receiver, capture))) return;
    const at = list.findIndex((r) => r.priority < priority);
    const entry = { listener, receiver, capture, priority, once, removed: false };
    this.registrations.set(type, at < 0 ? [...list, entry] : [...list.slice(0, at), entry, ...list.slice(at)]);
  }
}

function same(r: Registration, listener: AnyListener, receiver: unknown, capture: boolean): boolean {
  return r.listener === listener && r.receiver === receiver && r.capture === capture;
}
