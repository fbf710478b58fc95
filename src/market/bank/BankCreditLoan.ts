import { RoleDot } from '../../core/RoleDot.ts';
import { Config } from '../../core/tables/Config.ts';
import { markup, rich } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { BankData } from './BankData.ts';
import { loanUnit } from './terms.ts';
import { rateText, withBreaks } from './wording.ts';

const [NO_CREDIT_LEFT, STILL_OWING] = [740405, 740406];
const TERMS = 740418;
const AMOUNT = 290020;

const roundDown = (cash: number): number => Math.floor(cash / loanUnit) * loanUnit;

/** One loan at a time, without security, up to what the honour title allows. */
export class BankCreditLoan extends BasePanel {
  /** The cheque: to whom, and how much. */
  declare lbl_payee: Label;
  declare lbl_amount: Label;
  declare loanMoney: Label;
  declare canLoanMoney: Label;
  declare lbl_interest: Label;
  declare lbl_tip: Rich;
  declare slider: SelectProgress;
  declare lbl_loan_limit: Label;
  declare cb_loanBtn: ComButton;

  constructor() {
    super();
    this.initApp('bank/bankCreditLoanSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.cb_loanBtn.name = 'cb_loanBtn';
    this.lbl_payee.text = lumo.RoleData.Nick;
    this.lbl_tip.text = withBreaks(rich(TERMS));
    this.slider.canAutoChangeTipText(false);
    this.slider.addChangeCallBack(() => {
      this.showAmount(Math.max(loanUnit, this.slider.getValue()));
      this.showGuideWithType(lumo.GuideUI.BankCreditLoan);
    });
    this.tap(this.cb_loanBtn, this.borrow);
    this.atEnd(() => lumo.Sound.stopAllEffect());
    this.onrefresh();
  }

  /** A title that has lost some of its worth leaves nothing to borrow, and no less. */
  private get available(): number {
    return Math.max(0, BankData.creditTerms.Amount - BankData.getLoanCreditNum());
  }

  override onrefresh(): void {
    const { available } = this;
    const owed = BankData.getLoanCreditNum();
    this.loanMoney.text = lumo.Utils.currencyForamt(owed);
    this.canLoanMoney.text = lumo.Utils.currencyForamt(available);
    this.lbl_interest.text = rateText(BankData.creditTerms.Interest);
    this.slider.visible = available > 0;
    this.lbl_loan_limit.visible = !available;
    this.cb_loanBtn.gray = !available || owed > 0;
    this.showGuideWithType(lumo.GuideUI.BankCreditLoan);
    this.RefreshSlider();
  }

  private RefreshSlider(): void {
    const { slider, available } = this;
    const least = Number(Config.SystemScroll.Bank_Credit_Number_Min.Value);
    const hasRange = available > least + 1;
    const step = roundDown(Math.max(slider.getMinimum(), available / 10));
    slider.offer(hasRange ? least : 0, available, hasRange ? roundDown(Math.max(least, available / 2)) : available);
    // Less than a unit would not change what is lent.
    slider.setStepValue(Math.max(loanUnit, step));
    this.showAmount(slider.getValue());
  }

  /** What will be asked for, so that the tip never promises more than arrives. */
  private showAmount(cash: number): void {
    const { Utils } = lumo;
    const shown = Utils.ConvertNumberCommon(roundDown(cash) || cash, 0, true, loanUnit);
    this.slider.setTipText(rich(AMOUNT, markup(Utils.getRichCash()), shown));
    this.lbl_amount.text = shown;
  }

  private borrow(): void {
    if (!this.available) return lumo.MessageTip.AddMessageInfo2Tag(NO_CREDIT_LEFT);
    if (BankData.getLoanCreditNum()) return lumo.MessageTip.AddMessageError2Tag(STILL_OWING);
    lumo.DotUtils.sendDot(RoleDot.D_BTN_LOAN);
    BankData.borrow(roundDown(Math.max(loanUnit, this.slider.getValue()))).for(this, () => this.onrefresh());
  }

  /** The guide borrows all there is, and finds the button by its name. */
  override getGuideNode(): null {
    this.slider.setValue(this.slider.getMaximum());
    this.showAmount(this.slider.getValue());
    return null;
  }
}
