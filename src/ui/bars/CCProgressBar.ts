import type { Image } from '../../engine/kit/Image.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { ProgressBar } from '../../engine/kit/ProgressBar.ts';
import { lumo } from '../../lumo.ts';

/** A bar that shows its value at once and a text of the caller's. */
export class CCProgressBar extends ProgressBar {
  static readonly STY_RED = 1;
  static readonly STY_BLUE = 2;
  static readonly STY_YELLOW = 3;
  /** The share of the bar's width that a full fill covers. */
  static readonly W_SCALE = 0.978;

  declare thumb1: Image;
  m_pCurrentVal = 0;
  m_pShowText = '';

  protected override usualSkin(): AnySkin {
    return lumo.CCProgressBarSkin;
  }

  override get value(): number {
    return this.m_pCurrentVal;
  }

  /** Values above the maximum make the fill longer than the bar. */
  override set value(value: number) {
    this.m_pCurrentVal = Math.max(this.minimum, value);
    this.updateSkin();
  }

  setLabelText(text: string): void {
    this.m_pShowText = text;
    this.updateSkin();
  }

  hiddenText(): void {
    if (this.labelDisplay) this.labelDisplay.visible = false;
  }

  /** The colour of the fill; the state "bar2" has fills of its own. */
  setStyle(style: number): void {
    const colour = style === CCProgressBar.STY_RED ? 'Red' : style === CCProgressBar.STY_BLUE ? 'Blue' : 'Yellow';
    this.thumb1.source = `FCommon_Progress${this.currentState === 'bar2' ? 2 : 1}${colour}_png`;
  }

  protected override valueToLabel(): string {
    return this.m_pShowText;
  }

  protected override updateThumb(width: number): void {
    if (!this.thumb1) return;
    this.thumb1.width = ((width * this.m_pCurrentVal) / (this.maximum || 1)) * CCProgressBar.W_SCALE;
  }
}
