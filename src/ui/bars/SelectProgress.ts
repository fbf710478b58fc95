import type { Image } from '../../engine/kit/Image.ts';
import { HSlider } from '../../engine/kit/Slider.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';
import type { ProgressTip } from './ProgressTip.ts';

const TIP = "<font color='#E9A41A' size='30'>%s</font><font color='#0A79AD' size='30'>/%s</font>";

/** How far the tip may stand out over the minus and the plus. */
const BESIDE = 80;

/** The slider of a `SelectProgress`, with the tip above its thumb. */
export class TippedSlider extends HSlider {
  declare m_pProgressTip: ProgressTip;
  declare trackbg: Image;

  protected override placeThumb(): void {
    super.placeThumb();
    const { thumb, m_pProgressTip: tip } = this;
    if (!thumb || !tip) return;
    const at = thumb.writtenLeft + (thumb.width - this.width) / 2;
    const room = Math.max(0, (this.width - tip.width) / 2 + BESIDE);
    tip.horizontalCenter = Math.max(-room, Math.min(at, room));
    tip.arrow.horizontalCenter = at - tip.horizontalCenter;
  }

  set tipText(text: string) {
    this.m_pProgressTip.setRichText(text);
    this.placeThumb();
  }

  protected override usualSkin(): AnySkin {
    return lumo.TippedSliderSkin;
  }
}

/** A number to choose: a slider between a minus and a plus, and a tip that says how much of how much. */
export class SelectProgress extends CComponent {
  declare hs_sliderBar: TippedSlider;
  declare img_addBtn: Image;
  declare img_subBtn: Image;
  declare img_addBg: Image;
  declare img_subBg: Image;

  autoChangeTipText = true;
  /** What one press of plus or minus moves. */
  stepValue = 1;
  /** Whether drags go by whole steps too. */
  useStep = false;
  not_enough_flag = false;
  /** Number of the text that tells why there is nothing more to choose. */
  not_enough_tip: number | null = null;
  changeCallBack: (() => unknown) | null = null;
  changeCallBackObj: unknown = null;
  /** The player has set it. Whoever sends it says false again, or the next offer keeps the old choice. */
  isSet = false;

  protected override usualSkin(): AnySkin {
    return lumo.SelectProgressSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.initSlider();
  }

  /** New ends and a new proposal while the slider may be in use: what the player has set stays, as far as it can. */
  offer(minimum: number, maximum: number, proposal: number): void {
    const { isSet } = this;
    this.initSlider(minimum, maximum, isSet ? Math.max(minimum, Math.min(this.getValue(), maximum)) : proposal);
    this.isSet = isSet;
  }

  initSlider(minimum = 0, maximum = 100, value = 0): void {
    this.isSet = false;
    const slider = this.hs_sliderBar;
    slider.minimum = minimum;
    slider.maximum = maximum;
    slider.value = maximum === 0 ? 0 : value;
    // Large amounts go in some ten to hundred presses.
    if (maximum > 1000) this.stepValue = 10 ** (String(Math.trunc(maximum)).length - 2);
    slider.on(HSlider.CHANGE, this.onSlide, this);
    this.rangeChanged();

    const events = lumo.EventManager;
    for (const [button, sign] of [
      [this.img_addBtn, 1],
      [this.img_subBtn, -1],
    ] as const) {
      events.removeEventListener(button);
      events.addScaleListener(button, 0.95);
      events.addTouchTapListener(button, this, () => this.step(sign));
    }
    events.addTouchTapListener(this, this, this.onOwnTap);
  }

  /** A slider without a way to go leaves its taps to whoever tells why. */
  private rangeChanged(): void {
    this.hs_sliderBar.touchEnabled = this.getMinimum() !== this.getMaximum();
    this.resetTip();
  }

  private onOwnTap(): void {
    if (this.getMinimum() === this.getMaximum()) this.tellShortage();
  }

  private step(sign: 1 | -1): void {
    const value = this.getValue();
    if (sign > 0 ? value < this.getMaximum() : value > this.getMinimum()) {
      // The slider keeps it inside its ends.
      this.setValue(value + sign * this.stepValue, true);
    } else if (this.getMinimum() !== this.getMaximum()) {
      // With nothing to choose at all, the tap on the whole widget tells it.
      this.tellShortage();
    }
  }

  private tellShortage(): void {
    if (this.not_enough_tip) lumo.MessageTip.AddMessageError(lumo.Language.getLanguage(this.not_enough_tip));
  }

  private onSlide(): void {
    const [value, minimum] = [this.getValue(), this.getMinimum()];
    if (this.useStep && this.stepValue > 1 && value !== this.getMaximum()) {
      this.setValue(minimum + this.stepValue * Math.floor((value - minimum) / this.stepValue));
    }
    this.resetTip();
    this.notifyCallback();
  }

  // ── Value ──────────────────────────────────────────────────────────────────────────────────────────────────────

  addChangeCallBack(callback: () => unknown, receiver?: unknown): void {
    this.changeCallBack = callback;
    this.changeCallBackObj = receiver;
  }

  notifyCallback(): void {
    this.isSet = true;
    this.changeCallBack?.call(this.changeCallBackObj);
  }

  getValue(): number {
    return this.hs_sliderBar.value;
  }

  setValue(value: number, notify = false): void {
    this.hs_sliderBar.value = value;
    this.resetTip();
    if (notify) this.notifyCallback();
  }

  getMinimum(): number {
    return this.hs_sliderBar.minimum;
  }

  getMaximum(): number {
    return this.hs_sliderBar.maximum;
  }

  setMinimum(minimum: number): void {
    const isBelow = this.getValue() < minimum;
    this.hs_sliderBar.minimum = minimum;
    if (isBelow) this.setValue(minimum, true);
    this.rangeChanged();
  }

  setMaximum(maximum: number): void {
    const isAbove = this.getValue() > maximum;
    this.hs_sliderBar.maximum = maximum;
    if (isAbove) this.setValue(maximum, true);
    this.rangeChanged();
  }

  setStepValue(step: number): void {
    this.stepValue = step;
  }

  sliderCanUseStep(on = false): void {
    this.useStep = on;
  }

  // ── Looks ──────────────────────────────────────────────────────────────────────────────────────────────────────

  setNotEnoughTip(flag: boolean, tip: number): void {
    this.not_enough_flag = flag;
    this.not_enough_tip = tip;
  }

  setTipVisible(visible: boolean): void {
    this.hs_sliderBar.m_pProgressTip.visible = visible;
  }

  /** Whether the tip is shown stays as it is. */
  setTipText(text: string): void {
    const { visible } = this.hs_sliderBar.m_pProgressTip;
    this.hs_sliderBar.tipText = text;
    this.setTipVisible(visible);
  }

  canAutoChangeTipText(on: boolean): void {
    this.autoChangeTipText = on;
  }

  resetTip(): void {
    if (this.autoChangeTipText) this.setTipText(lumo.Utils.stringFormat(TIP, this.getValue(), this.getMaximum()));
  }

  setGray(gray: boolean): void {
    const { img_subBg, img_addBg, img_subBtn, img_addBtn } = this;
    for (const image of [img_subBg, img_addBg, img_subBtn, img_addBtn, this.hs_sliderBar.trackbg]) {
      lumo.Utils.setGray(image, gray);
    }
  }

  get addBtn(): Image {
    return this.img_addBtn;
  }

  protected override onLeaveStage(): void {
    this.hs_sliderBar.off(HSlider.CHANGE, this.onSlide, this);
    lumo.EventManager.removeEventListeners(this);
    this.changeCallBack = null;
    this.changeCallBackObj = null;
    super.onLeaveStage();
  }
}
