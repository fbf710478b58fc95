import type { DisplayObject } from '../display/DisplayObject.ts';
import { holdFinger } from '../display/holdFinger.ts';
import { TouchEvent } from '../events.ts';
import { Component } from './Component.ts';

/** A value that a finger sets by moving a thumb along a track, from left to right. */
export class HSlider extends Component {
  /** The value changed by the player's hand. */
  static readonly CHANGE = 'change';
  /** The player let go. */
  static readonly CHANGE_END = 'changeEnd';

  declare thumb?: DisplayObject;
  declare track?: DisplayObject;
  declare trackHighlight?: DisplayObject;
  /** Whether the value follows while the thumb moves, or only when it is let go. */
  liveDragging = true;
  /**
   * Equal ways along the track multiply the value instead of adding to it, and a finger finds round values: for amounts
   * between a little and a fortune. From 0 on it cannot.
   */
  grows = false;

  private _minimum = 0;
  private _maximum = 100;
  private _value = 0;
  /** Ends the gesture that runs. */
  private letGo: (() => void) | null = null;
  private grip = 0;
  private pending = 0;

  constructor() {
    super();
    this.on(TouchEvent.BEGIN, this.onBegin, this);
  }

  get minimum(): number {
    return this._minimum;
  }

  set minimum(minimum: number) {
    this._minimum = minimum;
    this.value = this._value;
  }

  get maximum(): number {
    return this._maximum;
  }

  set maximum(maximum: number) {
    this._maximum = maximum;
    this.value = this._value;
  }

  get value(): number {
    return this._value;
  }

  set value(value: number) {
    this._value = this.nearest(value);
    this.pending = this._value;
    this.placeThumb();
  }

  /** Values are the minimum plus whole steps, and the maximum. */
  private nearest(value: number): number {
    const { _minimum: low, _maximum: high } = this;
    // Where there is less than the minimum, that is all there is.
    if (!(value > low)) return Math.min(low, high);
    if (value >= high) return high;
    return Math.min(high, low + Math.round(value - low));
  }

  private get room(): number {
    return Math.max(1, this.width - (this.thumb?.width ?? 0));
  }

  protected placeThumb(): void {
    const { thumb, trackHighlight } = this;
    const x = this.shareAt(this.pending) * this.room;
    if (thumb) thumb.x = x + thumb.anchorX * thumb.scaleX;
    if (trackHighlight) trackHighlight.width = Math.max(0, x + (thumb?.width ?? 0) / 2 - trackHighlight.writtenLeft);
  }

  /** How far along the track a value lies, from 0 to 1. */
  private shareAt(value: number): number {
    const { _minimum: low, _maximum: high } = this;
    if (high <= low) return 0;
    return this.grows && low > 0 ? Math.log(value / low) / Math.log(high / low) : (value - low) / (high - low);
  }

  private valueAt(share: number): number {
    const { _minimum: low, _maximum: high } = this;
    if (!this.grows || low <= 0 || share >= 1) return low + share * (high - low);
    return Number((low * (high / low) ** share).toPrecision(2));
  }

  protected override skinBuilt(): void {
    super.skinBuilt();
    this.placeThumb();
  }

  protected override applyBox(width: number, height: number): void {
    super.applyBox(width, height);
    this.placeThumb();
  }

  private onBegin(event: TouchEvent): void {
    const { stage } = this;
    if (!stage || this.letGo) return;
    const x = this.globalToLocal(event.stageX, event.stageY).x;
    const thumb = this.thumb;
    const width = thumb?.width ?? 0;
    const start = thumb ? thumb.writtenLeft : 0;
    // A press on the thumb keeps it under the finger as it was taken; one on the track brings it there.
    const onThumb = x >= start && x < start + width;
    this.grip = onThumb ? x - start : width / 2;
    event.stopPropagation();
    this.letGo = holdFinger(
      event,
      stage,
      ({ stageX, stageY }) => this.drag(this.globalToLocal(stageX, stageY).x),
      () => this.onEnd(),
    );
    if (!onThumb) this.drag(x);
  }

  private drag(x: number): void {
    const value = this.nearest(this.valueAt((x - this.grip) / this.room));
    if (value === this.pending) return;
    this.pending = value;
    this.placeThumb();
    if (this.liveDragging) this.take();
  }

  private take(): void {
    if (this.pending === this._value) return;
    this._value = this.pending;
    this.emit(HSlider.CHANGE);
  }

  private onEnd(): void {
    this.letGo = null;
    this.take();
    this.emit(HSlider.CHANGE_END);
  }

  protected override onLeaveStage(): void {
    super.onLeaveStage();
    this.letGo?.();
    this.letGo = null;
  }
}
