import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { fitAlike, type Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { CCButton } from '../../ui/controls/CCButton.ts';

/** A button of the main screen. */
export class MainButton extends CCButton {
  /** All that shows. The glow of the gift packs lies in it. */
  declare group: Group;
  declare imgIcon: Image;
  declare labelDisplay: Label;
  declare redSpot: Image;

  /** Of one of the skins for such buttons; known by its name to the guide. */
  static create(name: string, skinName: string): MainButton {
    const button = new MainButton();
    button.name = name;
    button.skinName = lumo.Utils.getAppSkin('main', skinName);
    return button;
  }

  /** The names of buttons that stand together are as large as the longest allows. */
  static nameAlike(buttons: readonly DisplayObject[]): void {
    fitAlike(buttons.filter((button) => button instanceof MainButton).map((button) => button.labelDisplay));
  }

  /** The label is a key of the text table, or the text itself. */
  show(icon: string, label: number | string): void {
    this.imgIcon.source = icon;
    this.labelDisplay.text = lumo.Language.getLanguage(label) || label;
  }

  /** A name of several words takes two lines: the picture moves up for it. */
  showLongName(name: string): void {
    const { imgIcon: icon, labelDisplay: label } = this;
    const isLong = name.includes(' ');
    label.fit = isLong ? 'wrap' : 'shrink';
    label.size = isLong ? 22 : 26;
    label.text = name;
    label.bottom = isLong ? -14 : 0;
    icon.top = isLong ? -6 : 0;
  }

  /** Grey buttons can still be tapped: they say what is missing. */
  set gray(gray: boolean) {
    lumo.Utils.setGray(this.imgIcon, gray);
  }
}
