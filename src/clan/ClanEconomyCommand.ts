import { sayMissing } from '../core/unbuilt.ts';
import { note } from '../core/words.ts';
import { ClanContestCommand } from './ClanContestCommand.ts';
import { inClan } from './inClan.ts';

/** The share of `ClanCommand` that opens the clan's economy. */
export class ClanEconomyCommand extends ClanContestCommand {
  static readonly ClanGoldDonationView = this.answers<unknown>('ClanGoldDonationView', inClan(sayMissing));
  static readonly ClanInvestSelect = this.answers('ClanInvestSelect', inClan(sayMissing));
  static readonly ClanInvestIntroView = this.answers<unknown>('ClanInvestIntroView', inClan(sayMissing));
  static readonly ClanWarehouseItemListView = this.answers('ClanWarehouseItemListView', inClan(sayMissing));
  static readonly ClanWarehouseAllotView = this.answers<unknown>('ClanWarehouseAllotView', inClan(sayMissing));
  static readonly ClanWarehouseAllotItemView = this.answers<unknown>('ClanWarehouseAllotItemView', inClan(sayMissing));
  static readonly ClanSilverExchangeView = this.answers('ClanSilverExchangeView', inClan(sayMissing));
  static readonly ClanPurchaseView = this.answers<unknown>('ClanPurchaseView', inClan(sayMissing));
  static readonly ClanAreaView = this.answers('ClanAreaView', inClan(sayMissing));
  static readonly ClanDistribute = this.answers<unknown>('ClanDistribute', inClan(sayMissing));

  static readonly refresh_ClanCarDonationView = note('refresh_ClanCarDonationView');
}
