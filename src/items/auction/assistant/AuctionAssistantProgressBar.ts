/*
 * Wraps a slider with two step buttons and reports changes to a single callback. A drag comes in
 * through onSlide, is snapped if steps are asked for, and is then reported. Values set by code go
 * through setValue, which silences the slider while it writes and reports only on request. The
 * buttons take that second path.
 */
import type { Image } from '../../../engine/kit/Image.ts';
import type { Scroller } from '../../../engine/kit/Scroller.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import type { YSilder } from '../../../ui/bars/YSilder.ts';
import { CComponent2 } from '../../../ui/panel/CComponent.ts';

/** A slider between a minus and a plus that can lie in a scrolling list. */
export class AuctionAssistantProgressBar extends CComponent2 {
  declare m_pSlider: YSilder;
  declare img_addBtn: Image;
  declare img_subBtn: Image;

  /**
   * How far a button moves the value, and also the grid for snapping when useStep is on.
   */
  private stepValue = 1;
  private useStep = false;
  /**
   * There is one callback only: adding another replaces it.
   */
  private changed: (() => void) | null = null;
  /** The slider reports every value that it is given, also those that code gives it. */
  private isQuiet = false;

  protected override usualSkin(): AnySkin {
    return lumo.AuctionAssistantProgressBarSkin;
  }

  protected override onEnterStage(): void {
    super.onEnterStage();
    this.m_pSlider.addChangeListener(this.onSlide, this);
    this.tap(this.img_addBtn, () => this.step(1), { spring: true });
    this.tap(this.img_subBtn, () => this.step(-1), { spring: true });
  }

  /** In an empty range the maximum wins. */
  initSlider(scroller: Scroller | null, minimum = 0, maximum = 100, value = 0): void {
    // The range goes in before the value, so that the value is not measured against the old range.
    Object.assign(this.m_pSlider, { minimum, maximum, parentScroll: scroller });
    this.setValue(maximum === 0 ? 0 : value);
    // Large ranges get a step with two digits fewer than the maximum: 25000 gives 1000. Up to 1000
    // the former step stays. A caller who wants another step has to set it after this call.
    if (maximum > 1000) this.stepValue = 10 ** (String(Math.trunc(maximum)).length - 2);
  }

  addChangeCallBack(callback: () => unknown, target?: unknown): void {
    this.changed = () => callback.call(target);
  }

  notifyCallback(): void {
    this.changed?.();
  }

  setStepValue(step: number): void {
    this.stepValue = step;
  }

  sliderCanUseStep(on = false): void {
    this.useStep = on;
  }

  getValue(): number {
    return this.m_pSlider.value;
  }

  setValue(value: number, notify = false): void {
    // The slider's own report is swallowed here, so the callback hears of the change once at most.
    this.isQuiet = true;
    this.m_pSlider.value = value;
    this.isQuiet = false;
    if (notify) this.notifyCallback();
  }

  getMinimum(): number {
    return this.m_pSlider.minimum;
  }

  getMaximum(): number {
    return this.m_pSlider.maximum;
  }

  setMinimum(minimum: number): void {
    this.m_pSlider.minimum = minimum;
    this.setValue(this.getValue(), this.getValue() < minimum);
  }

  setMaximum(maximum: number, notify = true): void {
    this.m_pSlider.maximum = maximum;
    this.setValue(this.getValue(), notify && this.getValue() > maximum);
  }

  /** Snaps down to whole steps, where those are asked for. */
  updateSliderValue(): void {
    const [value, minimum] = [this.getValue(), this.getMinimum()];
    // The maximum is left alone, so that the end of the range can be reached even when it is not a
    // whole step away.
    if (!this.useStep || this.stepValue <= 1 || value === this.getMaximum()) return;
    // Steps count from the minimum: with minimum 10 and step 100, 257 becomes 257 - 47 = 210.
    this.setValue(value - ((value - minimum) % this.stepValue));
  }

  /**
   * Looking grey and being disabled are separate: gray alone leaves the slider usable.
   */
  setGray(gray: boolean, disable = false): void {
    for (const image of [this.img_addBtn, this.img_subBtn]) lumo.Utils.setGray(image, gray);
    this.m_pSlider.alpha = gray ? 0.45 : 1;
    this.m_pSlider.setDisabled(disable, '', false);
  }

  private onSlide(): void {
    if (this.isQuiet) return;
    this.updateSliderValue();
    this.notifyCallback();
  }

  private step(sign: 1 | -1): void {
    const value = this.getValue();
    // At the end of the range a tap does nothing and reports nothing. Otherwise the report has to
    // be asked for, because setValue silences the slider.
    if (sign > 0 ? value < this.getMaximum() : value > this.getMinimum())
      this.setValue(value + sign * this.stepValue, true);
  }
}
