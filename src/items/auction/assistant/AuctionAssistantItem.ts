/*
 * Shows one order as a card that folds, and lets the player change its two amounts. New data
 * redraws the card and then wires both amount lines for the kind of auction. A change by hand is
 * written straight into the order object, which belongs to the assistant's view, and a notice then
 * tells that view to compare its orders with the saved ones.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { Scroller } from '../../../engine/kit/Scroller.ts';
import { lumo } from '../../../lumo.ts';
import { type AmountLine, VERDICT } from './AmountLine.ts';
import { Grid, isTraditional, type Order, savedBudget } from './orders.ts';

const TEXT = { up: 9999180, down: 9999181, spent: 9999186, today: 9999187 };

/**
 * An order together with what the card needs from the view. The card writes to the order's
 * amounts, while isOpen is set by the view when fold is called.
 */
export type OrderRow = Order & {
  scroll_view: Scroller;
  /** Its amounts can be seen and changed. */
  isOpen: boolean;
  fold: () => void;
};

/** How high a card is, open and shut. */
const [OPEN, SHUT] = [250, 119];

/** One item with its two amounts: top price and raise, or lowest and highest bid. */
export class AuctionAssistantItem extends ListItemRenderer<OrderRow> {
  declare card: Group;
  declare imgLot: Image;
  declare head: Group;
  declare imgArrow: Image;
  declare amounts: Group;
  /** What is bid, while the card is shut. */
  declare lblBid: Label;
  declare imgItem: Image;
  declare lblName: Label;
  declare lblToday: Label;
  declare lblSpent: Label;
  declare lblShare: Label;
  declare up: AmountLine;
  declare down: AmountLine;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('auction', 'AuctionAssistantItem');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.head, () => this.data?.fold());
  }

  protected override dataChanged(): void {
    const order = this.data;
    if (!order) return;
    const { isOpen } = order;
    this.card.height = isOpen ? OPEN : SHUT;
    this.imgLot.source = isOpen ? 'FAuction_Lot_png' : 'FAuction_LotShut_png';
    this.imgArrow.scaleY = isOpen ? -1 : 1;
    this.amounts.visible = isOpen;
    this.lblBid.visible = !isOpen;
    const bids = isTraditional(order.auction_type) ? [order.target_value] : [order.min_value, order.max_value];
    // The Set drops a repeated amount, so a lowest and highest bid of 500 each read "500" once.
    this.lblBid.text = [...new Set(bids)].map((bid) => lumo.Utils.ConvertNumberCommon(bid)).join(' – ');
    const { auction_type: type, item_id, current_total_value: spent } = order;
    this.imgItem.source = lumo.IconHelper.getItemIcon(item_id);
    this.lblName.text = lumo.IconHelper.getItemName(item_id);
    this.lblToday.text = text(TEXT.today) + order.today_num;
    this.lblSpent.text = text(TEXT.spent) + lumo.Utils.ConvertNumberCommon(spent);
    // Each type has its own pair of captions, two ids further on: type 2 gives 9999184 and
    // 9999185.
    this.up.caption.text = text(TEXT.up + 2 * type);
    this.down.caption.text = text(TEXT.down + 2 * type);
    this.up.scroller = this.down.scroller = order.scroll_view;
    // The lines may still be coloured from the order shown before.
    this.up.isWrong = this.down.isWrong = false;

    const budget = savedBudget(type);
    // True when what is left cannot cover the order's price: with a budget of 1000, 600 spent and
    // a top price of 500, 400 is too little.
    const isUsedUp = budget - spent < (isTraditional(type) ? order.target_value : order.min_value);
    // Rounded up, so that 1 spent of 300 reads 1% and not 0%. A budget of 0 would divide by zero
    // and shows 0%.
    this.lblShare.text = `(${budget ? Math.ceil((100 * spent) / budget) : 0}%)`;
    this.lblShare.textColor = lumo.AuctionData.assistant_data && isUsedUp ? VERDICT.wrong : VERDICT.sound;

    const cash = lumo.RoleData.Cash;
    // With less cash than the starting price there is no grid, and AmountLine locks a line that
    // has none.
    const prices = cash < order.original_price ? null : new Grid(order.original_price, order.add_price, cash);
    if (isTraditional(type)) this.editOpenBids(order, prices);
    else this.editSealedBids(order, prices);
  }

  private editOpenBids(order: Order, prices: Grid | null): void {
    const { up, down } = this;
    // Built anew on each call, because the raise may go no higher than the top price, which can
    // change. Without prices the raise is locked too.
    const raises = (): Grid | null => prices && new Grid(order.add_price, order.add_price, order.target_value);
    up.show(order.target_value, prices);
    down.show(order.add_value, raises());
    up.typing = (amount) => (up.isWrong = amount < order.original_price);
    // Replaces the handler that a sealed-bid order may have left on this line.
    down.typing = () => {};
    up.changed = (amount) => {
      order.target_value = amount;
      const grid = raises();
      // A raise picked under the old top price is put through the new grid. If the top price falls
      // from 1000 to 300, a raise of 800 no longer has a place there.
      if (grid) order.add_value = grid.amountAt(grid.positionOf(order.add_value));
      down.show(order.add_value, grid);
      up.isWrong = false;
      modified();
    };
    down.changed = (amount) => {
      order.add_value = amount;
      modified();
    };
  }

  private editSealedBids(order: Order, prices: Grid | null): void {
    const { up, down } = this;
    up.show(order.min_value, prices);
    down.show(order.max_value, prices);
    up.typing = (amount) => (up.isWrong = order.max_value < amount);
    down.typing = (amount) => (down.isWrong = amount < order.min_value);
    // Both lines report alike and differ only in the field they write.
    for (const [line, field] of [
      [up, 'min_value'],
      [down, 'max_value'],
    ] as const) {
      line.changed = (amount) => {
        order[field] = amount;
        // A reversed range is kept, not corrected, and marks the line that was changed last. Equal
        // amounts are allowed, and putting either line right clears the mark on both.
        if (order.max_value < order.min_value) line.isWrong = true;
        else up.isWrong = down.isWrong = false;
        modified();
      };
    }
  }
}

/**
 * Stands below the class but is called only from handlers, which run after the module has loaded.
 */
const modified = (): void => notify(lumo.AuctionCommand.AUCTION_ASSISTANT_MODIFIED);
