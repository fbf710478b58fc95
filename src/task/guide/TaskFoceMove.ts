import { DisplayObject, type TouchTarget } from '../../engine/display/DisplayObject.ts';
import { TouchEvent } from '../../engine/events.ts';

/** Lies unseen over the whole map during a forced step: taps reach the map through it, drags do not. */
export class TaskFoceMove extends DisplayObject {
  constructor() {
    super();
    this.on(TouchEvent.MOVE, this.onMove, this);
  }

  removeEvent(): void {
    this.off(TouchEvent.MOVE, this.onMove, this);
  }

  private onMove(event: TouchEvent): void {
    event.stopPropagation();
  }

  protected override touchInside(): TouchTarget {
    return this;
  }
}
