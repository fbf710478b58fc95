import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { type NewsRow, PurchaseIndustryNewsItem } from './PurchaseIndustryNewsItem.ts';
import { PurchaseModule } from './PurchaseModule.ts';

/** The different treatments of late. */
export class PurchaseIndustryNewsView extends BasePanel {
  declare box: ListBox<NewsRow>;

  constructor() {
    super();
    this.initApp('Purchase/PurchaseIndustryNewsSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.box.rowClass = PurchaseIndustryNewsItem;
    this.hear(lumo.PurchaseCommand.refresh_PurchaseIndustryNewsView, (list) => {
      this.box.items = list.map((news) => ({ ...news, isMine: news.clan_id === lumo.ClanInfo.ClanId }));
    });
    PurchaseModule.requestPurchaseDiffRecord();
  }
}
