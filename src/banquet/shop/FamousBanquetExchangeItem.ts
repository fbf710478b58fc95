/*
 * Draws one offer of the social point shop with its picture, name, number and price, and shows
 * whether it has been taken. The constructor names the skin; the parts are filled when the entry
 * changes.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ExchangeEntry } from '../FamousBanquetData.ts';

const TAKEN = 725182;

export class FamousBanquetExchangeItem extends ListItemRenderer<ExchangeEntry> {
  declare img_item: Image;
  declare img_point: Image;
  declare lbl_name: Label;
  declare lbl_cost: Label;
  declare lbl_num: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('FamousBanquet', 'FamousBanquetExchangeItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { item, is_exchange } = this.data;
    this.img_item.source = `Item_${item.ExchangeItem}_png`;
    this.lbl_name.text = lumo.IconHelper.getItemName(item.ExchangeItem);
    this.lbl_num.text = item.ExchangeNumber;
    // A taken offer shows a word in place of its price, so the point icon beside it is hidden too.
    this.lbl_cost.text = is_exchange ? text(TAKEN) : item.NeedSocialPoint;
    this.img_point.visible = !is_exchange;
    // Set both ways, so a tile that is given another offer does not stay faded.
    this.alpha = is_exchange ? 0.6 : 1;
  }
}
