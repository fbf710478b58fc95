/*
 * Lists the open loans under their total and reads both again from BankData at each refresh. A tap
 * on a pledge row sends the command that shows the shops of that loan, while paying from the list
 * is left to the button inside the row.
 */
import { notify } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { BankCommand } from './BankCommand.ts';
import { BankData, type RepayRow } from './BankData.ts';
import { BankRepayItem } from './BankRepayItem.ts';
import { LoanType } from './terms.ts';

/** Every loan that is open, the credit loan first. */
export class BankRepay extends BasePanel {
  declare lbl_total: Label;
  declare list_loan: ListBox<RepayRow>;
  declare lbl_have_repay: Label;

  constructor() {
    super();
    this.initApp('bank/bankRepaySkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.list_loan.rowClass = BankRepayItem;
    this.list_loan.onItemTap(({ loan_type, loan_id }) => {
      // A credit loan has no shops to show, so a tap on its row does nothing.
      if (loan_type === LoanType.Pledge) notify(BankCommand.REPAY_BUILDING, { loan_id });
    });
    this.onrefresh();
  }

  override onrefresh(): void {
    this.lbl_total.text = lumo.Utils.ConvertNumberCommon(BankData.getAllRepayCash());
    this.list_loan.items = BankData.getRepayList();
  }
}
