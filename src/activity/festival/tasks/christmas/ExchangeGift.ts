/*
 * Lists the Christmas exchanges with the number of times each was made. On creation the page asks
 * ChristmasData for the counts; their arrival, like a finished exchange, sends the refresh event,
 * and show() builds the rows anew.
 */
import { text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import type { GiftExchange } from './ExchangeGiftItem.ts';

const PERIOD = 710722;

/** What the small things of Christmas can be traded for. */
export class ExchangeGift extends BasePanel {
  declare lbl_activityTime: Label;
  declare list_exchange: ListBox<GiftExchange>;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/Christmas/ExchangeGift');
  }

  override onCreate(): void {
    super.onCreate();
    const { startTime, endTime } = lumo.ChristmasData;
    this.lbl_activityTime.text = text(PERIOD, ...lumo.Utils.dateSpan('MM.dd hh:mm', startTime, endTime));
    // Without a start there is no period to tell.
    this.lbl_activityTime.visible = startTime !== null;
    // Listens before it asks, so that the answer finds the listener.
    this.hear(lumo.ActivityCommand.ChristmasExchangeGift_Refresh, () => this.show());
    lumo.ChristmasData.getHasExchangeTimes();
  }

  /** The player may have got hold of more meanwhile. */
  override onrefresh(): void {
    this.show();
  }

  private show(): void {
    // Each row is a copy with its count added, so the table itself stays unchanged. Until the
    // counts are known they are 0.
    this.list_exchange.items = Object.values(lumo.Config.FestivalActivity).map((row) => {
      return { ...row, hasTimes: lumo.ChristmasData.timesUsed(row.Type) };
    });
  }
}
