import type { Label } from '../../../../engine/kit/Label.ts';
import type { AnySkin } from '../../../../engine/skin/skin.ts';
import { lumo } from '../../../../lumo.ts';
import type { ItemIcon } from '../../../../ui/icons/ItemIcon.ts';
import { CComponent } from '../../../../ui/panel/CComponent.ts';

/** A prize with its count: in the row of the page, and on the card. */
export class ScratchTicketItem extends CComponent {
  declare item: ItemIcon;
  declare label_num: Label;

  protected override usualSkin(): AnySkin {
    return lumo.ScratchTicketItemSkin;
  }

  setItemId(itemId: number, itemType: number, count = 0, etime?: string): void {
    this.takeUsualSkin();
    this.item.setItemId(itemId, itemType, etime);
    this.label_num.text = lumo.Utils.ConvertNumberCommon(count);
  }
}
