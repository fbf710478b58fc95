/*
 * Draws one row of the day card's list, with picture, description and value, which DayCard hands
 * to init after adding the row to its group.
 */
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';

const PICTURES = 4;

/** One thing that the day card brings. */
export class DayCardItem extends CComponent {
  declare picture: Image;
  declare lbl_describe: Rich;
  declare lbl_value: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'Card/DayCardItem');
  }

  init(description: string, value: string, line = 1): void {
    this.picture.source = `FPrivilege_Day${Math.min(line, PICTURES)}_png`;
    this.lbl_describe.text = description;
    this.lbl_value.text = value;
  }
}
