/*
 * Lists the trades that CollectItemModule holds and draws them again on
 * CollectItemExchange_Refresh.
 */
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { CollectExchange } from '../../../../net/messages.ts';
import { CollectExchangeView } from '../shared/CollectExchangeView.ts';

/** What the pieces can be traded for. */
export class CollectItemExchangeView extends CollectExchangeView<CollectExchange> {
  constructor() {
    super('FCollect_Pieces_png', text('collect.pieces'));
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pListView.rowClass = lumo.CollectItemExchangeItemRenderer;
    this.hear(lumo.ActivityCommand.CollectItemExchange_Refresh, () => this.onrefresh());
    this.showPeriod(lumo.CollectItemModule);
    this.onrefresh();
  }

  override onrefresh(): void {
    // Drawing the list also opens the lock, so rows can trade again once fresh counts are shown.
    lumo.CollectItemModule.exchangeLock = false;
    // A new array each time, so the list is not handed the module's own.
    this.m_pListView.items = [...lumo.CollectItemModule.exchangeData];
  }
}
