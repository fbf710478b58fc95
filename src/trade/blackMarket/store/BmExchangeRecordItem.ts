/*
 * Draws one purchase as a row: the item's icon, a sentence on who bought how many of what, and the
 * day.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { rich, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { BlackMarketPurchase } from '../../../net/messages.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';

/**
 * The sentence's text number; its places are filled in order with the buyer and the goods.
 */
const BOUGHT = 690652;

export class BmExchangeRecordItem extends ListItemRenderer<BlackMarketPurchase> {
  declare img_item: Image;
  declare label_desc: Rich;
  declare label_time: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('BlackMarket', 'BmExchangeRecordItemSkin');
  }

  protected override dataChanged(): void {
    // Without data the row keeps what it last showed.
    if (!this.data) return;
    const { nick, commodity_id, number, time } = this.data;
    this.img_item.source = lumo.IconHelper.getItemIcon(commodity_id);
    // A buyer without a nick leaves the name blank instead of printing undefined.
    this.label_desc.text = rich(
      BOUGHT,
      nick ?? '',
      text('blackMarket.items', lumo.IconHelper.getItemName(commodity_id), number),
    );
    this.label_time.text = lumo.Utils.dateFormat('yyyy-MM-dd', time);
  }
}
