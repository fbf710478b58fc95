import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { holdFinger } from '../../engine/display/holdFinger.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Scroller, ScrollPolicy } from '../../engine/kit/Scroller.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';

/** The knob counts as this wide, whatever picture it shows. */
const KNOB = 40;

/** A slider for rows of scrolling lists. While it is disabled a touch tells why. */
export class YSilder extends CComponent {
  declare thumb: DisplayObject;
  declare trackHighlight: DisplayObject;
  /** Touches are measured in its coordinates. */
  declare Group_Main: Group;

  /** Only holds for values that code sets. */
  minimum = 0;
  maximum = 1000;
  /** The player has set it. Whoever offers something else there says false again. */
  isSet = false;
  thumbPadding = 0;
  trackHighlightPaddingLeft = 0;
  trackHighlightPaddingRight = 0;

  private current = 0;
  private disabled = false;
  private disabledTip = '';
  private showsTip = true;
  private list: Scroller | null = null;
  private listPolicy: ScrollPolicy = 'auto';
  private changed: { callback: () => unknown; receiver: unknown } | null = null;
  private letGo: (() => void) | null = null;

  constructor() {
    super();
    this.on(TouchEvent.BEGIN, this.onSliderTouch, this);
  }

  protected override usualSkin(): AnySkin {
    return lumo.YSilderSkin;
  }

  protected override skinBuilt(): void {
    super.skinBuilt();
    const inset = this.trackHighlight.left ?? 0;
    if (inset > 0) this.trackHighlightPaddingLeft = this.trackHighlightPaddingRight = inset;
  }

  get value(): number {
    return this.current;
  }

  set value(value: number) {
    this.current = Math.min(this.maximum, Math.max(this.minimum, value));
    const share = this.maximum ? this.current / this.maximum : 0;
    this.moveThumb(this.thumbPadding + share * this.room);
  }

  /** The knob's place on its way, from 0 to 1. */
  get valuePer(): number {
    return this.thumb && this.room ? (this.thumb.x - this.thumbPadding) / this.room : 0;
  }

  /** The scrolling list around the slider: it stands still while the knob is dragged. */
  set parentScroll(list: Scroller | null) {
    this.list = list;
  }

  addChangeListener(callback: () => unknown, receiver: unknown): void {
    this.changed = { callback, receiver };
  }

  setDisabled(disabled: boolean, tip = '', showTip = true): void {
    this.disabled = disabled;
    this.disabledTip = tip;
    this.showsTip = showTip;
  }

  getMaxThumbX(): number {
    return this.width - KNOB - this.thumbPadding;
  }

  private get room(): number {
    return this.getMaxThumbX() - this.thumbPadding;
  }

  private moveThumb(x: number): void {
    if (!this.thumb) return;
    this.thumb.x = x;
    const { trackHighlight, trackHighlightPaddingLeft: left, trackHighlightPaddingRight: right } = this;
    trackHighlight.left = left;
    trackHighlight.width = this.valuePer * (this.getMaxThumbX() - left - right) + this.thumbPadding;
    if (this.changed?.receiver) this.changed.callback.call(this.changed.receiver);
  }

  private onSliderTouch(event: TouchEvent): void {
    if (this.disabled) {
      if (this.showsTip) lumo.MessageTip.AddMessageError(this.disabledTip);
      return;
    }
    if (this.letGo) return;
    if (this.list) {
      this.listPolicy = this.list.verticalPolicy;
      this.list.verticalPolicy = 'off';
    }
    this.letGo = holdFinger(
      event,
      this.stage!,
      (move) => this.follow(move),
      () => this.release(),
    );
    this.follow(event);
  }

  /** The knob's left edge goes where the finger is. */
  private follow({ stageX, stageY }: TouchEvent): void {
    const { x } = this.Group_Main.globalToLocal(stageX, stageY);
    const thumbX = Math.min(this.getMaxThumbX(), Math.max(this.thumbPadding, x));
    this.isSet = true;
    this.thumb.x = thumbX;
    this.current = Math.floor(this.valuePer * this.maximum);
    this.moveThumb(thumbX);
  }

  private release(): void {
    this.letGo?.();
    if (this.letGo && this.list) this.list.verticalPolicy = this.listPolicy;
    this.letGo = null;
  }

  protected override onLeaveStage(): void {
    this.release();
    this.list = null;
    this.changed = null;
    super.onLeaveStage();
  }
}
