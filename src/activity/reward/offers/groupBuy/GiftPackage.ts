/*
 * Makes one tab of the group buy panel, with picture and name derived from the number of its pack.
 * A tab doesn't know whether it is chosen: the panel compares `tier` with its own choice and sets
 * `isSelected`.
 */
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { CComponent } from '../../../../ui/panel/CComponent.ts';

const NAMES = 716700;

/** The tab of one pack. */
export class GiftPackage extends CComponent {
  declare Group_Select: Group;
  declare imgPack: Image;
  declare lblName: Label;

  constructor(readonly tier: number) {
    super();
    // The skin comes first, as the next lines already use its parts. Tier 2 gives
    // `F_ActivityGroupBuy2_png` and text 716702.
    this.skinName = lumo.Utils.getAppSkin('mall/TimeLimit', 'GiftPackageSkin');
    this.imgPack.source = `F_ActivityGroupBuy${tier}_png`;
    this.lblName.text = text(NAMES + tier);
  }

  set isSelected(isSelected: boolean) {
    this.Group_Select.visible = isSelected;
  }
}
