/*
 * Draws one slot of the black market store: the item, its count, its price and the coin beside it.
 * The cell stores neither slot nor balance, so a change in either shows up when `show` is called
 * again.
 */
import { text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { BlackMarketSlot } from '../../../net/messages.ts';
import type { ItemIcon } from '../../../ui/icons/ItemIcon.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import { colours } from '../../../ui/skins/look.ts';

const SOLD = 690606;
const TOO_DEAR = 0xc4163c;

/** One of the store's nine shelves. */
export class BmStoreCell extends CComponent {
  declare icon: ItemIcon;
  declare label_name: Label;
  declare label_count: Label;
  /** What the price stands on. */
  declare face: Image;
  declare img_coin: Image;
  declare label_price: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('BlackMarket', 'BmStoreCellSkin');
  }

  /**
   * Without a slot the texts are emptied and both pictures hidden, and the return comes before
   * anything that needs an item id.
   */
  show(slot: BlackMarketSlot | undefined, balance: number): void {
    this.icon.visible = slot !== undefined;
    this.img_coin.visible = slot !== undefined && !slot.is_sold;
    this.label_name.text = slot ? lumo.IconHelper.getItemName(slot.item_id) : '';
    this.label_count.text = slot?.number ? `×${slot.number}` : '';
    this.label_price.text = slot ? (slot.is_sold ? text(SOLD) : lumo.Utils.ConvertNumberCommon(slot.need_coin)) : '';
    if (!slot) return;
    this.face.source = slot.is_sold ? 'gray_FCommon_ButtonSYellow_png' : 'FCommon_ButtonSYellow_png';
    this.icon.setItemId(slot.item_id);
    this.icon.setBgVisible(false);
    this.icon.alpha = slot.is_sold ? 0.4 : 1;
    // Sold is tested before the balance, so a sold slot is never red. A price equal to the balance
    // can be paid: 500 against 500 gives `onYellow`, against 499 `TOO_DEAR`.
    this.label_price.textColor = slot.is_sold ? colours.white : slot.need_coin > balance ? TOO_DEAR : colours.onYellow;
  }
}
