import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { fitAlike, type Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { CCButton } from '../../ui/controls/CCButton.ts';

/** What the plate shows around the name. */
const MARGIN = { side: 6, end: 1 };

/** A button of the main screen. */
export class MainButton extends CCButton {
  /** All that shows. The glow of the gift packs lies in it. */
  declare group: Group;
  declare imgIcon: Image;
  declare labelDisplay: Label;
  /** Behind the name, where the button lies over the city. */
  declare plate?: Image;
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
    const named = buttons.filter((button) => button instanceof MainButton);
    fitAlike(named.map((button) => button.labelDisplay));
    for (const button of named) button.fitPlate();
  }

  /** The label is a key of the text table, or the text itself. */
  show(icon: string, label: number | string): void {
    this.imgIcon.source = icon;
    this.labelDisplay.text = lumo.Language.getLanguage(label) || label;
  }

  /** Alone: its name stays as large as those beside it. */
  rename(name: string): void {
    this.labelDisplay.text = name;
    this.fitPlate();
  }

  private fitPlate(): void {
    const { plate, labelDisplay: label } = this;
    if (!plate) return;
    plate.width = label.textWidth * label.scaleX + 2 * MARGIN.side;
    plate.height = label.textHeight * label.scaleY + 2 * MARGIN.end;
    plate.bottom = Number(label.bottom) - MARGIN.end;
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
