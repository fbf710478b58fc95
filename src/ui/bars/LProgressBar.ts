import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { ProgressBar } from '../../engine/kit/ProgressBar.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';

/** How long the kit's bars slide unless code says otherwise. */
const KIT_DURATION = 500;

/** A bar with a text of the caller's, whose first value jumps and whose later ones slide. */
export class LProgressBar extends ProgressBar {
  static readonly STY_RED = 1;
  static readonly STY_BLUE = 2;
  static readonly STY_YELLOW = 3;

  declare thumb: Image;
  declare label: Label;
  private Speed = 0;

  protected override usualSkin(): AnySkin {
    return lumo.LProgressBarSkin;
  }

  protected override skinBuilt(): void {
    super.skinBuilt();
    if (this.labelDisplay) this.labelDisplay.visible = false;
  }

  /** Milliseconds that later values take over the whole bar. */
  set speed(speed: number) {
    this.Speed = speed;
  }

  set Value(value: number) {
    if (this.Speed) this.slideDuration = this.slideDuration === KIT_DURATION ? 0 : this.Speed;
    this.value = value;
  }

  setLabelText(text: string): void {
    if (this.labelDisplay) this.labelDisplay.visible = false;
    this.label.visible = true;
    this.label.text = text;
  }

  setLabelColor(colour: number): void {
    this.label.textColor = colour;
  }

  setStrokeColor(colour: number): void {
    this.label.strokeColor = colour;
  }

  hiddenText(): void {
    if (this.labelDisplay) this.labelDisplay.visible = false;
    this.label.visible = false;
  }

  /** For callers that still announce a value to come: there is nothing to show for it. */
  setForePro(_from = 0, _to = 0): void {}

  setStyle(style: number): void {
    this.validateProperties();
    const colour = style === LProgressBar.STY_RED ? 'Red' : style === LProgressBar.STY_BLUE ? 'Blue' : 'Yellow';
    this.thumb.source = `FCommon_Progress1${colour}_png`;
  }
}
