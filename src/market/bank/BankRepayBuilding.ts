/*
 * Shows the shops of one pledge loan and repays that loan with a single button. The loan id from
 * the view data leads to the seal time, the shops and the price, which are all read once on
 * creation. The window closes itself when the repayment has gone through.
 */
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../ui/panel/closeWindow.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { BankData, type ShopOfLoan } from './BankData.ts';
import { BankRepayBuildingItem } from './pledgeRows.ts';

/** The shops of one pledge loan, which are redeemed together. */
export class BankRepayBuilding extends BasePanel<[loanId: number, buildingId?: number]> {
  declare lbl_pledge_time: Label;
  declare list_building: ListBox<ShopOfLoan>;
  declare cb_remove_btn: ComButton;

  constructor(loan: [loanId: number, buildingId?: number]) {
    super(loan);
    this.initApp('bank/bankRepayBuildingSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const [loanId] = this.viewData;
    const [sealTime, shops] = BankData.getRepayMortgageBuildingList(loanId);
    this.lbl_pledge_time.text = BankData.formatSealTime(sealTime);
    this.list_building.rowClass = BankRepayBuildingItem;
    this.list_building.items = shops;
    // The price comes from the same list that the repay panel shows, so the two amounts agree. A
    // loan that is no longer in that list gives 0.
    const amount = BankData.getRepayList().find(({ loan_id }) => loan_id === loanId)?.loan_count ?? 0;
    this.cb_remove_btn.price = { money: MoneyTypeConfig.MTC_CASH, amount };
    // Closing waits for the answer, so the window stays open when the cash is short.
    this.tap(this.cb_remove_btn, () => BankData.repayPledge(loanId).for(this, () => closeWindow(this)));
  }
}
