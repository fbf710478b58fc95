/*
 * Draws one loan and carries out its repayment. The button passes the row's data to repay, which
 * chooses the way: a pledge is paid whole, an untouched credit loan brings up a question, and a
 * half-paid one is paid off directly. Each way ends in settle, which checks the cash, sends the
 * request and then refreshes the open panel.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { colours } from '../../ui/skins/look.ts';
import { BankData, type RepayRow } from './BankData.ts';
import { LoanType, RepayType } from './terms.ts';

const [CREDIT_LOAN, PLEDGE_LOAN] = [740439, 740440];
const HOW_MUCH = { title: 740486, question: 740487, half: 740488, whole: 740489 };

/** One loan, with the button that repays it. */
export class BankRepayItem extends ListItemRenderer<RepayRow> {
  declare img_icon: Image;
  declare lbl_type: Label;
  declare lbl_loan_count: Label;
  declare lbl_loan_count_tip: Label;
  declare lbl_loan_interest: Label;
  declare lbl_repay_time: Label;
  declare hadRepayHalf: Group;
  declare cb_repay_btn: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('bank', 'bankRepayItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.cb_repay_btn, (event) => {
      // Without this the tap would also reach the row, and for a pledge the list would open the
      // window with its shops.
      event.stopPropagation();
      repay(this.data!);
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { loan_type, loan_count, loan_status, repay_time, isOverdue } = this.data;
    const isCredit = loan_type === LoanType.Credit;
    this.img_icon.source = isCredit ? 'FBank_Loan1_png' : 'FBank_Loan2_png';
    this.lbl_type.text = text(isCredit ? CREDIT_LOAN : PLEDGE_LOAN);
    this.lbl_loan_count.text = lumo.Utils.ConvertNumberCommon(loan_count, 0);
    this.hadRepayHalf.visible = loan_status === RepayType.Half;
    this.lbl_repay_time.visible = !isCredit;
    // An empty repay_time is passed on as it is, so that no sentence is built around a missing
    // date.
    this.lbl_repay_time.text = repay_time && text(isOverdue ? 'bank.sealedSince' : 'bank.sealedOn', repay_time);
    this.lbl_repay_time.textColor = isOverdue ? colours.unmet : colours.soft;
  }
}

function repay({ loan_type, loan_id, loan_count, loan_status }: RepayRow): void {
  if (loan_type === LoanType.Pledge) {
    return settle(loan_count, MoneyEvent.LoanMortgageRepay, () => BankData.repayPledge(loan_id));
  }
  // The dialog calls this with its answer, where true means half. For a loan_count of 1,000,000
  // the check then asks for 500,000 in cash. The request carries only the repay type, not the
  // amount.
  const repayCredit = (half: boolean): void =>
    settle(half ? loan_count / 2 : loan_count, MoneyEvent.LoanCreditRepay, () =>
      BankData.repayCredit(half ? RepayType.Half : RepayType.Whole),
    );
  // The half can be paid only once. After it, loan_count is already the remainder, so 500,000 left
  // of 1,000,000 is sent as the whole without a question.
  if (loan_status === RepayType.Half) return repayCredit(false);
  const { title, question, half, whole } = HOW_MUCH;
  lumo.UpManager.dialog2(text(question), repayCredit, text(title), text(half), text(whole), false, true);
}

/**
 * The request comes in as a function because it must not start before the cash check has passed.
 */
function settle(cash: number, reason: MoneyEvent, send: () => ReturnType<typeof BankData.repayCredit>): void {
  if (!lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_CASH, cash, reason)) return;
  // The row may be gone or show another loan by then; whichever tab is open shows the new state.
  send().for({}, () => lumo.UpManager.refreshCurrentPanel());
}
