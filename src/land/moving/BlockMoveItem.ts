import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { OwnLand } from '../../net/messages.ts';
import { PlaceRow } from '../block/PlaceRow.ts';
import { idleLandIcon } from '../lists/BlockItemView.ts';

const PEOPLE = 598711;

export class BlockMoveItem extends PlaceRow<OwnLand> {
  declare imgIdle: Image;
  declare lblPeople: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('sceneOper', 'BlockMoveItemSkin');
  }

  protected override show(land: OwnLand): void {
    this.imgIdle.source = idleLandIcon(this.itemIndex);
    this.showPlace(land);
    this.lblPeople.text = text(PEOPLE) + lumo.Utils.ConvertNumberCommon(land.total_population);
  }
}
