/*
 * Shows the store's purchase log: on creation the panel first listens for the record, then asks
 * the model for it. Each REFRESH_CHANGERECORD replaces the whole list, so nothing is merged or
 * kept from before.
 */
import type { BlackMarketPurchase } from '../../../net/messages.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { BlackMarketCommand } from '../BlackMarketCommand.ts';
import { BlackMarketModel } from '../BlackMarketModel.ts';

/** Who has bought what in the store. */
export class BmExchange extends BasePanel {
  declare records: ListBox<BlackMarketPurchase>;

  constructor() {
    super();
    this.initApp('BlackMarket/BmExchangeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(BlackMarketCommand.REFRESH_CHANGERECORD, ({ logs }) => (this.records.items = logs));
    BlackMarketModel.GReqBtShopBuyLog();
  }
}
