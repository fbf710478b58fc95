import type { DisplayObject } from '../display/DisplayObject.ts';
import { Tween } from '../time/Tween.ts';
import { Component } from './Component.ts';
import type { Label } from './Label.ts';

/** A value between two ends, as a bar that is filled so far. */
export class ProgressBar extends Component {
  /** The fill; as wide as its skin makes it when the bar is full. */
  declare thumb?: DisplayObject;
  declare labelDisplay?: Label;
  /** What the label shows; the plain figures unless code says otherwise. */
  labelFunction: ((value: number, maximum: number) => string) | null = null;
  /** Milliseconds that a change takes over the whole bar; 0 jumps. */
  slideDuration = 500;
  direction: 'right' | 'left' | 'up' | 'down' = 'right';

  private _minimum = 0;
  private _maximum = 100;
  private _value = 0;
  private shown = 0;

  get minimum(): number {
    return this._minimum;
  }

  set minimum(minimum: number) {
    this._minimum = minimum;
    this.rangeChanged();
  }

  get maximum(): number {
    return this._maximum;
  }

  set maximum(maximum: number) {
    this._maximum = maximum;
    this.rangeChanged();
  }

  /** Through the property, because bars may have a way of their own to take a value. */
  private rangeChanged(): void {
    const { value } = this;
    this.value = value;
  }

  get value(): number {
    return this._value;
  }

  set value(value: number) {
    const next = Math.max(this._minimum, Math.min(this._maximum, Number.isFinite(value) ? value : this._minimum));
    this._value = next;
    Tween.removeTweens(this);
    const range = this._maximum - this._minimum;
    const way = range > 0 ? Math.abs(next - this.shown) / range : 0;
    // Off stage nobody sees it move.
    if (!this.stage || this.slideDuration <= 0 || way === 0) {
      this.show(next);
      return;
    }
    const from = this.shown;
    Tween.get(this).follow(this.slideDuration * Math.min(1, way), (share) => this.show(from + (next - from) * share));
  }

  /** The share that is filled, from 0 to 1. */
  get share(): number {
    const range = this._maximum - this._minimum;
    return range > 0 ? Math.max(0, Math.min(1, (this.shown - this._minimum) / range)) : 0;
  }

  private show(value: number): void {
    this.shown = value;
    this.updateSkin();
  }

  protected override skinBuilt(): void {
    super.skinBuilt();
    this.updateSkin();
  }

  protected override applyBox(width: number, height: number): void {
    super.applyBox(width, height);
    this.updateThumb(width, height);
  }

  /** Shows the present value in the skin's parts. */
  protected updateSkin(): void {
    if (this.labelDisplay) this.labelDisplay.text = this.valueToLabel();
    this.updateThumb(this.width, this.height);
  }

  protected valueToLabel(): string {
    const value = Math.round(this.shown);
    return this.labelFunction ? this.labelFunction(value, this._maximum) : `${value} / ${this._maximum}`;
  }

  /** The fill is cut, not squeezed, so that its round ends keep their form until it gets very short. */
  protected updateThumb(width: number, height: number): void {
    const thumb = this.thumb;
    if (!thumb) return;
    const [marginX, marginY] = [thumb.left ?? thumb.writtenLeft, thumb.top ?? thumb.writtenTop];
    const share = this.share;
    thumb.visible = share > 0;
    if (this.direction === 'right' || this.direction === 'left') {
      const full = width - 2 * marginX;
      thumb.width = full * share;
      if (this.direction === 'left') thumb.x = marginX + full * (1 - share);
    } else {
      const full = height - 2 * marginY;
      thumb.height = full * share;
      if (this.direction === 'up') thumb.y = marginY + full * (1 - share);
    }
  }

  protected override onLeaveStage(): void {
    super.onLeaveStage();
    Tween.removeTweens(this);
    this.shown = this._value;
  }
}
