import { TouchEvent } from '../events.ts';
import { Component } from './Component.ts';

/** A widget that knows whether a finger is on it; its skin may have the state "down". */
export class Pressable extends Component {
  private _pressed = false;

  constructor() {
    super();
    this.on(TouchEvent.BEGIN, this.onPress, this);
    this.on(TouchEvent.END, this.onLift, this);
    this.on(TouchEvent.CANCEL, this.onLift, this);
    this.on(TouchEvent.RELEASE_OUTSIDE, this.onLift, this);
  }

  get pressed(): boolean {
    return this._pressed;
  }

  protected onPress(_event: TouchEvent): void {
    this._pressed = true;
    this.applyState();
  }

  protected onLift(): void {
    if (!this._pressed) return;
    this._pressed = false;
    this.applyState();
  }
}
