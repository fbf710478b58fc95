/*
 * Shows one prize point of the land as a picture. The choice is made once, when the children are
 * created: a point with an event gets the same mark whatever its type, any other its building, so
 * type 3 gives DelimitLand_Building_3_png.
 */
import type { DelimitPrize } from '../../../../data/schema/messages.d.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';

/** A building that somebody will own, or a surprise. */
export class DelimitLandItem extends CComponent {
  declare img_item: Image;

  constructor(private readonly mapPoint: DelimitPrize) {
    super();
  }

  protected override usualSkin(): AnySkin {
    return lumo.DelimitLandItemSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { event, type } = this.mapPoint;
    this.img_item.source = event ? 'DelimitLand_RandomMark_png' : `DelimitLand_Building_${type}_png`;
  }
}
