import type { PurchasePower } from '../../net/messages.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { PurchaseData } from './PurchaseData.ts';
import { PurchaseModule } from './PurchaseModule.ts';
import { type InvestorRow, PurchasePowerItem } from './PurchasePowerItem.ts';
import { shareOf } from './terms.ts';

/** The leading investors of a centre. */
export class PurchasePowerView extends BasePanel<number> {
  declare box: ListBox<InvestorRow>;

  constructor(private readonly centerId: number) {
    super(centerId);
    this.initApp('Purchase/PurchasePowerSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.box.rowClass = PurchasePowerItem;
    PurchaseModule.GReqPurchasePowerList(this.centerId).for(this, { shows: ({ powers }) => this.show(powers) });
  }

  private show(investors: readonly PurchasePower[]): void {
    const total = PurchaseData.GetShop(this.centerId)?.yesterday_cash ?? 0;
    this.box.items = investors
      .map((investor) => {
        const rate = shareOf(investor.cash, total);
        return { ...investor, rate, power_list: PurchaseData.getPowerList(rate, investor.rank) };
      })
      .sort((a, b) => a.rank - b.rank);
  }
}
