/*
 * Shows the market's period and its exchanges. What is displayed comes from the shared
 * ExchangeMarketData, and showAll redraws it in full on opening, on the refresh command and when
 * onrefresh is called, so the panel holds no second state to keep in step.
 */
import { ActivityDot } from '../../../core/ActivityDot.ts';
import { text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GResExchangeItemInfo } from '../../../net/messages.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';

const PERIOD = 722701;
const USED = 2;

/** Things that are swapped for better ones, each so many times. */
export class ExchangeMarket extends BasePanel {
  declare lblTime: Label;
  declare list: ListBox<GResExchangeItemInfo>;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/ExchangeMarket');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.DotUtils.sendActivityDot(ActivityDot.ExchangeMarket, USED);
    this.hear(lumo.ActivityCommand.ExchangeMarket_Refresh, this.showAll);
    this.showAll();
  }

  /** The player may have got hold of more meanwhile. */
  override onrefresh(): void {
    this.showAll();
  }

  private showAll(): void {
    const { startTime, endTime, exchangeList } = lumo.ExchangeMarketData;
    this.lblTime.text = text(PERIOD, ...lumo.Utils.dateSpan('MM.dd hh:mm', startTime, endTime));
    // Object.values builds a new array, so the sort leaves the shared record untouched; ordering
    // by type keeps the rows in the same places across redraws.
    this.list.items = Object.values(exchangeList).sort((a, b) => a.type - b.type);
  }
}
