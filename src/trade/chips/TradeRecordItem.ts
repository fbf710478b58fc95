/*
 * Tells one past trade as a sentence, with the item's icon and the time. `dataChanged` fills the
 * row whenever it is given a record, and `storyOf` picks the sentence by the record's type. In a
 * sale the buyer's name is a link, and a tap on it sends a note with the `rid` of the record.
 */
import type { ChipTrade } from '../../../data/schema/messages.d.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { Utils } from '../../core/Utils.ts';
import { markup, notify, rich, type RichValue } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { ChipRecordType } from './chipKinds.ts';

const TEXT = { bought: 721503, sold: 721505, returned: 721506 };

export class TradeRecordItem extends ListItemRenderer<ChipTrade> {
  declare itemicon: ItemIcon;
  declare lbl_trade_record: Rich;
  declare lbl_trade_time: Label;

  constructor() {
    super();
    this.skinName = Utils.getAppSkin('TradeCenter', 'TradeRecordItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Attached once for the life of the row. It reads `this.data` at the tap, so a row that has
    // since been given another record sends that one's `rid`.
    this.listen(this.lbl_trade_record, RichTextEvent.Link, () => {
      if (this.data) notify(lumo.RoleCommand.ROLE_CARDINFO, this.data.rid);
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.itemicon.setItemId(this.data.item_id);
    this.lbl_trade_record.text = storyOf(this.data);
    this.lbl_trade_time.text = Utils.dateFormat('yyyy-MM-dd hh:mm:ss', this.data.time);
  }
}

function storyOf({ type, item_id, rid, buyer, price }: ChipTrade): string {
  const green = (value: RichValue) => markup`<color=#209D0F>${value}</color>`;
  const [chip, gold] = [green(lumo.IconHelper.getItemName(item_id)), markup(Utils.getRichGold())];
  const paid = green(Utils.ConvertNumberCommon(price));
  if (type === ChipRecordType.Bought) return rich(TEXT.bought, gold, paid, chip);
  // Any type that is neither a purchase nor a sale ends here and names just the chip, without
  // price or buyer.
  if (type !== ChipRecordType.Sold) return rich(TEXT.returned, chip);
  // A sale without a buyer's name still makes a sentence, with nothing between the link's tags.
  return rich(TEXT.sold, chip, green(markup`<clk=${rid}>${buyer ?? ''}</clk>`), gold, paid);
}
