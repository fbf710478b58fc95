/*
 * Draws one listing of the market and buys it on a tap. `dataChanged` notes which chip the row
 * shows and since when, then `showTerms` writes the price and the times and is repeated every
 * second. `buy` holds the tap against that note and against the player's gold before it hands the
 * chip's id to `TradeCenterData`.
 */
import type { OfferedChip } from '../../../data/schema/messages.d.ts';
import { AppConfig } from '../../core/platform/AppConfig.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { Utils } from '../../core/Utils.ts';
import { markup, rich, text } from '../../core/words.ts';
import type { TouchEvent } from '../../engine/events.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { priceOf } from './chipKinds.ts';
import { TradeCenterData } from './TradeCenterData.ts';

const TEXT = { owned: 721453, price: 721455, lasts: 721456, forEver: 721457 };

/** A purchase moves the next listing under the finger: a tap so soon afterwards is not meant for that one. */
const DOUBLE_TAP = 400;

/** Binding gold buys nothing from other players. */
const canPay = (listing: OfferedChip): boolean => priceOf(listing) <= lumo.RoleData.Gold;

export class ChipTradeItem extends ListItemRenderer<OfferedChip> {
  declare itemicon: ItemIcon;
  declare lblName: Label;
  declare remain_time: Label;
  declare cur_price_label: Rich;
  declare lblTime: Label;
  declare cb_buy_btn: ComButton;

  /**
   * A `chip_id` of 0 stands for a row that has shown nothing yet; `-Infinity` makes any tap late
   * enough.
   */
  private shown = { chip_id: 0, since: -Infinity };

  constructor() {
    super();
    this.skinName = Utils.getAppSkin('TradeCenter', 'ChipTradeItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.cb_buy_btn, this.buy);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { chip_id } = this.data;
    const before = this.shown.chip_id;
    // The wait starts when one chip takes another's place. A row's first chip can be bought at
    // once, and the same chip handed over again keeps its old time, or every refresh would block
    // the button anew.
    if (chip_id !== before) this.shown = { chip_id, since: before ? clock.now() : -Infinity };
    this.itemicon.setItemId(this.data.item_id);
    this.showTerms();
    this.every(1000, this.showTerms);
  }

  /**
   * Runs each second because the countdowns move and the player's gold may change without new data
   * for the row.
   */
  private showTerms(): void {
    const listing = this.data!;
    const { item_id, end_time, expire_time } = listing;
    const now = Utils.getServerTime();
    this.lblName.text = lumo.IconHelper.getItemName(item_id) + (lumo.BagData.GetNum(item_id) ? text(TEXT.owned) : '');
    this.remain_time.text = TimeUtil.FormatTime2(end_time - now);
    const price = rich(TEXT.price, markup(Utils.getRichGold()), Utils.ConvertNumberCommon(priceOf(listing)));
    this.cur_price_label.text = `<color=${canPay(listing) ? '#8A7452' : '#FF0000'}>${price}</color>`;
    // A chip whose `expire_time` is 0 or already past has no line about how long it lasts.
    this.lblTime.visible = expire_time > now;
    if (!this.lblTime.visible) return;
    const lasts =
      expire_time === AppConfig.TIME_FOREVER ? text(TEXT.forEver) : TimeUtil.FormatTime5Up(expire_time - now);
    this.lblTime.text = text(TEXT.lasts) + lasts;
  }

  /**
   * A tap 399 ms after the swap is dropped, one at 400 ms counts. The gold is checked again here,
   * since the colour of the price may be up to a second old.
   */
  private buy({ at }: TouchEvent): void {
    if (!this.data || at - this.shown.since < DOUBLE_TAP) return;
    if (canPay(this.data)) TradeCenterData.buyChip(this.data.chip_id);
    else lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.Gold);
  }
}
