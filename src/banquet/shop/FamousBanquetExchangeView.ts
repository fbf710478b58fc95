/*
 * Runs the shop where social points buy goods. Opening it asks for the offers, and the refresh
 * command then fills the list and the score from the shared Data. A timer counts down to midnight
 * and asks again once that has passed, while the button buys a new set for gold. Both kinds of
 * purchase are confirmed in a dialog before a request goes out.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { markup, rich } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { FamousBanquetCommand } from '../FamousBanquetCommand.ts';
import { type ExchangeEntry, FamousBanquetData as Data } from '../FamousBanquetData.ts';
import { figuresOf } from '../party.ts';
import { payAsTold } from '../prices.ts';

const TEXT = { newDeal: 725103, exchange: 725448, tooFew: 725449 };
const DAY = 86400;

/** Goods for social points: new ones every midnight, or for gold. */
export class FamousBanquetExchangeView extends BasePanel {
  declare list_exchange: ListBox<ExchangeEntry>;
  declare lbl_score: Label;
  declare lbl_time: Label;
  declare btn_refresh: ComButton;

  /** The coming midnight, in server seconds. */
  private nextDeal = 0;

  constructor() {
    super();
    this.initApp('FamousBanquet/FamousBanquetExchangeViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.list_exchange.onItemTap((offer) => this.take(offer));
    this.tap(this.btn_refresh, this.onRefreshBtn, { spring: true });
    this.hear(FamousBanquetCommand.FamousBanquetExchangeView_Refresh, this.updateData);
    // Has to come before the first updateTimer: with nextDeal still at 0 that call would take
    // midnight as passed and ask for the offers once more.
    this.nextDeal = this.ConvertToSecondDateTime(DAY);
    this.every(1000, this.updateTimer);
    this.updateTimer();
    this.onrefresh();
  }

  override onrefresh(): void {
    Data.GReqBanquetExchangeMain();
  }

  private updateData(): void {
    this.list_exchange.items = [...Data.exchange_items];
    this.lbl_score.text = figuresOf(Data.social_point);
  }

  /** So many seconds after today began, in server time. A day on is the next midnight, also when clocks change. */
  ConvertToSecondDateTime(seconds: number): number {
    // Date counts in milliseconds, hence the factor of 1000 both ways. setHours carries surplus
    // seconds over, so 86400 becomes 0:00:00 of the following day and 0 would be today's.
    return new Date(lumo.Utils.getServerTime() * 1000).setHours(0, 0, seconds, 0) / 1000;
  }

  private updateTimer(): void {
    const now = lumo.Utils.getServerTime();
    // The new midnight is set before the label is written, so the time shown does not fall below
    // zero. At the very second of midnight it shows zero, and the next tick moves on.
    if (this.nextDeal < now) {
      this.nextDeal = this.ConvertToSecondDateTime(DAY);
      this.onrefresh();
    }
    this.lbl_time.text = lumo.Utils.formatTime(this.nextDeal - now);
  }

  private take({ index, item, is_exchange }: ExchangeEntry): void {
    if (is_exchange) return;
    const mark = markup('[img]FB_SocialPoint_Icon_png[/img]');
    const question = rich(TEXT.exchange, mark, item.NeedSocialPoint, lumo.IconHelper.getItemName(item.ExchangeItem));
    // The points are compared when the answer comes, not when the question is put, so a change in
    // between counts.
    lumo.UpManager.dialog(question, (agreed) => {
      if (!agreed) return;
      // Just the price is not enough.
      if (Data.social_point > item.NeedSocialPoint) Data.GReqBanquetExchange(index, item.ExchangeID);
      else lumo.MessageTip.AddMessageInfo2Tag(TEXT.tooFew);
    });
  }

  private onRefreshBtn(): void {
    const first = Number(lumo.Config.SystemStr.Party_Exchange_Refresh_Gold?.Value);
    // The price grows by the same step with each refresh: a base of 20 costs 20 at first, then 40,
    // then 60.
    const price = first * (Data.refresh_times + 1);
    // The dialog has already named the price, so payAsTold is used and the gold is not asked about
    // twice.
    lumo.UpManager.dialog(
      rich(TEXT.newDeal, markup(lumo.Utils.getRichGold()), price),
      (agreed) =>
        agreed && payAsTold(price, MoneyEvent.BanquetExchangeRefresh, () => Data.GReqBanquetExchangeRefresh()),
    );
  }
}
