import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { TouchEvent } from '../../engine/events.ts';

/** What a touch event said, for views that follow several fingers: an event itself only counts while it is handled. */
export class CCTouchEventData {
  stageX = 0;
  stageY = 0;
  localX = 0;
  localY = 0;
  touchPointID = 0;
  target: DisplayObject | null = null;
  /** The finger is on the screen. */
  touchDown = false;
  /** When the finger did it. */
  at = 0;

  constructor(public type: string) {}
}

export function cloneTouchEvent(event: TouchEvent): CCTouchEventData {
  const copy = new CCTouchEventData(event.type);
  setTouchProperties(event, copy);
  return copy;
}

export function setTouchProperties(event: TouchEvent, copy: CCTouchEventData): void {
  const { type, stageX, stageY, localX, localY, touchId, target, at } = event;
  const touchDown = type === TouchEvent.BEGIN || type === TouchEvent.MOVE;
  Object.assign(copy, { type, stageX, stageY, localX, localY, touchPointID: touchId, target, touchDown, at });
}
