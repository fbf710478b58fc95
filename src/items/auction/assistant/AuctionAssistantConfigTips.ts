/*
 * Lists the orders handed to the panel and lets the player agree to them. Each row works out from
 * its own fields whether it is a budget, an open-bid order or a sealed-bid order, and shows one or
 * two captioned amounts to match. Nothing is sent from here: the button only gives notice, and the
 * assistant's view, which holds the edited orders, does the saving.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { isTraditional, type OrderSummary } from './orders.ts';

const TEXT = { budget: 9999180, topPrice: 9999181, raise: 9999183, lowest: 9999184, highest: 9999185, names: 9999190 };

/** The orders once more, before they are saved. */
export class AuctionAssistantConfigTips extends BasePanel<OrderSummary[]> {
  declare rows: ListBox<OrderSummary>;
  declare btnSave: ComButton;

  constructor(rows: OrderSummary[]) {
    super(rows);
    this.initApp('auction/AuctionAssistantConfigTipsSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.rows.items = this.viewData;
    // The view that hears this sends its own current orders, not the rows listed here.
    this.tap(this.btnSave, () => {
      notify(lumo.AuctionCommand.AUCTION_ASSISTANT_SAVE);
      lumo.UpManager.history();
    });
  }
}

export class AuctionAssistantConfigTipsItem extends ListItemRenderer<OrderSummary> {
  declare imgItem: Image;
  declare lblTitle: Label;
  declare lblCaption: Label;
  declare lblValue: Label;
  declare second: Group;
  declare lblSecondCaption: Label;
  declare lblSecondValue: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('auction', 'AuctionAssistantConfigTipsItem');
  }

  protected override dataChanged(): void {
    const row = this.data;
    if (!row) return;
    // Only the budget row carries total_value. Its item_id is no real item, so icon and name must
    // not be looked up by it.
    const isBudget = 'total_value' in row;
    this.imgItem.source = isBudget ? 'FCommon_Cash_png' : lumo.IconHelper.getItemIcon(row.item_id);
    this.lblTitle.text = isBudget ? text(TEXT.names + row.auction_type) : lumo.IconHelper.getItemName(row.item_id);
    if (isBudget) this.show([TEXT.budget, row.total_value]);
    else if (isTraditional(row.auction_type)) this.show([TEXT.topPrice, row.target_value], [TEXT.raise, row.add_value]);
    else this.show([TEXT.lowest, row.min_value], [TEXT.highest, row.max_value]);
  }

  private show(first: [caption: number, amount: number], second?: [caption: number, amount: number]): void {
    this.lblCaption.text = text(first[0]);
    this.lblValue.text = lumo.Utils.ConvertNumberCommon(first[1]);
    // Set both ways, because a row that showed two amounts may be given a budget next. The early
    // return leaves the old second texts in place but hidden.
    this.second.visible = !!second;
    if (!second) return;
    this.lblSecondCaption.text = text(second[0]);
    this.lblSecondValue.text = lumo.Utils.ConvertNumberCommon(second[1]);
  }
}
