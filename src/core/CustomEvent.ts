import type { EngineEvent, EventDispatcher } from '../engine/events.ts';
import type { Tween } from '../engine/time/Tween.ts';

export type EventCallback = (event: never) => unknown;

/** One registration with the event registry. */
export class CustomEvent {
  target: EventDispatcher | null = null;
  type = '';
  listener: EventCallback | null = null;
  thisObject: unknown = null;
  /** For press animations: the pressed scale as a pair, or the scale at rest. */
  argObject: { scaleX: number; scaleY: number } | number | null = null;
  useCapture = false;
  /** The press events of this target go no further. */
  isStopBubble = false;
  /** The control is pressed, or its bounce is running. */
  isTapBegin = false;
  /** When the finger came down on it. */
  pressedAt = 0;
  /** Shrinks the control that is pressed. */
  press: Tween | null = null;

  static create(
    target: EventDispatcher,
    type: string,
    listener: EventCallback | null,
    thisObject: unknown,
    argObject: CustomEvent['argObject'] = null,
    isStopBubble = false,
    useCapture = false,
  ): CustomEvent {
    return Object.assign(new CustomEvent(), {
      target,
      type,
      listener,
      thisObject,
      argObject,
      isStopBubble,
      useCapture,
    });
  }

  call(event: EngineEvent): void {
    this.listener?.call(this.thisObject, event as never);
  }

  dispose(): void {
    this.target = null;
    this.listener = null;
    this.thisObject = null;
    this.argObject = null;
  }
}
