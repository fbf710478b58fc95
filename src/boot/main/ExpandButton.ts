/*
 * Shows an icon with a label as a button, with a default skin that is looked up on `lumo`.
 */
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CCButton } from '../../ui/controls/CCButton.ts';

/** A button on the page of further functions. */
export class ExpandButton extends CCButton {
  declare imgIcon: Image;
  declare labelDisplay: Label;
  declare RedDot: Image;

  /**
   * The skin is taken at once, because `show` writes straight to its parts.
   */
  constructor() {
    super();
    this.takeUsualSkin();
  }

  /**
   * Read from `lumo` when a button is built, so the skin need not be there when this module loads.
   */
  protected override usualSkin(): AnySkin {
    return lumo.ExpandSmallIconSkin;
  }

  show(icon: string, label: string): void {
    this.imgIcon.source = icon;
    this.labelDisplay.text = label;
  }

  /**
   * Only the icon is passed on, so label and red dot keep their colours.
   */
  set gray(gray: boolean) {
    lumo.Utils.setGray(this.imgIcon, gray);
  }
}
