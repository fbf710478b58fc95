/*
 * Adds a second fill to the inherited bar. The value2 setter stores a clamped target and starts a
 * tween on one shared animation object, whose steps setThumb2 turns into a width. Changes of value
 * or layout pass through the same object, so both fills keep to one maximum.
 */
import type { Image } from '../../engine/kit/Image.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { LProgressBar } from './LProgressBar.ts';

/** Milliseconds of a full second fill. */
const FULL = 500;

interface Animation {
  currentValue: number;
}

/** A bar with a second fill, which grows on its own. */
export class MLProgressBar extends LProgressBar {
  declare thumb2: Image;
  private m_value2 = 0;
  private readonly m_animation: Animation = { currentValue: 0 };

  protected override usualSkin(): AnySkin {
    return lumo.MLProgressBarSkin;
  }

  /**
   * An accessor that overrides only the setter would hide the inherited getter and read as
   * undefined.
   */
  override get value(): number {
    return super.value;
  }

  /** A new maximum comes this way too: the second fill follows it. */
  override set value(value: number) {
    this.value2 = this.m_value2;
    super.value = value;
  }

  set value2(value: number | null | undefined) {
    const animation = this.m_animation;
    // Null and undefined count as 0, and 900 of 400 is stored as 400.
    this.m_value2 = Math.min(this.maximum, Math.max(0, value || 0));
    Tween.removeTweens(animation);
    if (this.maximum) {
      // Time goes with the target's share: 100 of 200 takes 250 ms.
      const duration = (this.m_value2 / this.maximum) * FULL;
      Tween.get(animation, { onChange: () => this.setThumb2(animation) }).to({ currentValue: this.m_value2 }, duration);
    } else {
      animation.currentValue = 0;
      this.setThumb2(animation);
    }
  }

  /** One step of the second fill. */
  setThumb2({ currentValue }: Animation): void {
    if (!this.thumb2) return;
    const share = this.maximum ? Math.min(1, Math.max(0, currentValue / this.maximum)) : 0;
    this.thumb2.width = this.width * share;
  }

  protected override onLeaveStage(): void {
    super.onLeaveStage();
    Tween.removeTweens(this.m_animation);
    // With the tween gone, the figure jumps to its target, so a later redraw shows the final
    // width.
    this.m_animation.currentValue = this.m_value2;
  }

  protected override updateThumb(width: number, height: number): void {
    super.updateThumb(width, height);
    this.setThumb2(this.m_animation);
  }
}
