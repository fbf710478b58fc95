/*
 * A tab that stands for one fund: its type picks both the icon and the name, and selecting it
 * shows the frame. SuperFund makes the tabs and compares the type kept here with the fund on show.
 */
import { text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';

const NAME = 716600;

/** The tab of one fund. */
export class FundActivityItem extends CComponent {
  declare imgIcon: Image;
  declare lblName: Label;
  declare imgFrame: Image;
  type = 0;

  protected override usualSkin(): AnySkin {
    return lumo.FundActivityItemSkin;
  }

  show(type: number): void {
    this.takeUsualSkin();
    this.type = type;
    this.imgIcon.source = `FActivity_Fund${type}_png`;
    // The names follow NAME in a row: type 2 reads text 716602.
    this.lblName.text = text(NAME + type);
  }

  set isSelected(isSelected: boolean) {
    this.imgFrame.visible = isSelected;
  }
}
