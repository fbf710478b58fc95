/*
 * Lets the player choose how much of the company's cash to pay out and shows what that means for
 * the holders. onrefresh sets the range, the text and the wait, and whenever the chosen sum is
 * shown, the rows are built anew from it. act passes the money check, the bank's rule and the
 * smallest sum in turn before it asks; pay then works out the player's gains and sends the
 * request.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { figure, markup, notify, rich, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { FailGuideType } from '../../ui/advice/FailGuideUtil.ts';
import { AmountTab, type Range } from './AmountTab.ts';
import { holderRows, HoldItemType } from './CompanyHolderListItem.ts';
import { dividendOf, largestDividend, prestigeFor } from './holders.ts';
import { dividendTax } from './terms.ts';

const TEXT = {
  help: 509064,
  sure: 402257,
  paid: 402252,
  paidFreeOfTax: 402253,
  tooLittleCash: 400419,
  inDebt: 402254,
  fromBank: 104288,
  go: 720255,
};
const REPAYMENT_TAB = 2;

const largestRate = (): number => Number(Config.SystemScroll.Company_Dividend_Cash_Max_Rate?.Value);

/** Pays a part of the company's cash out to its holders. */
export class CompanyDividendPanel extends AmountTab {
  declare imgTips: Image;
  declare tip_Label: Label;

  constructor() {
    super();
    this.initApp('company/CompanyDividendSkin');
  }

  protected get purse() {
    return { mark: lumo.Utils.getRichCash(), balance: lumo.RoleData.Cash };
  }

  /**
   * The smallest dividend is also the step. With 50,000 in cash and a rate of 600, the most is
   * 30,000; once that falls below the least, offer greys slider and button.
   */
  private get range(): Range {
    const least = Number(Config.SystemScroll.Company_Dividend_Cash_Min?.Value);
    return { least, most: largestDividend(lumo.RoleData.Cash, largestRate()), step: least };
  }

  override onCreate(): void {
    super.onCreate();
    lumo.TipsManager.registerTips(this.imgTips, text(TEXT.help));
    this.atEnd(() => lumo.TipsManager.hideTips());
    this.onrefresh();
  }

  override onrefresh(): void {
    this.offer(this.range);
    this.showChosen();
    this.showWait(lumo.CompanyModule.dividend_end_time);
    this.showGuideWithType(lumo.GuideUI.CompanyDividendPanel);
  }

  protected override showChosen(): void {
    super.showChosen();
    this.m_pListView.items = holderRows(HoldItemType.HIT_DIVIDEND, { dividend_value: this.chosen });
  }

  protected act(): void {
    const sum = this.chosen;
    lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_CASH, sum, MoneyEvent.CompanyDividend, () => {
      // Read anew inside the callback, because the cash may have changed since the tap, while sum
      // stays as chosen.
      const { least, most } = this.range;
      if (!lumo.BankData.canCompanyDividend()) sendToBank();
      else if (least > most) explainShortage();
      else this.confirm(TEXT.sure, () => this.pay(sum));
    });
  }

  private pay(sum: number): void {
    const prestige = prestigeFor(sum, Config.Exchange.RolePrestige_Cash!);
    const tax = dividendTax();
    // The share is in percent and the tax per mille: 20,000 at 52.5 and 200 gives 20,000 * 52,500
    // * 800 / 100,000,000 = 8,400.
    const net = figure(dividendOf(sum, lumo.RoleData.getMySharePercent() ?? 0, tax));
    const gains = [markup(lumo.Utils.getRichPersonCach()), net, lumo.Utils.currencyForamt(prestige)];
    // Both texts carry the same gains; only the second also names the tax, turned from per mille
    // into percent, so 200 reads 20%.
    const news = lumo.RoleModule.checkHasLuckyCar()
      ? rich(TEXT.paidFreeOfTax, ...gains)
      : rich(TEXT.paid, `${tax / 10}%`, ...gains);
    const tell = (): void => lumo.UpManager.tell(news);
    lumo.CompanyModule.StockConfirmDividend(sum, prestige, tell).for(this, () => this.onrefresh());
  }
}

function sendToBank(): void {
  const limit = figure(Number(Config.BankSystem.Loan_Limit_CompanyDividend?.Value));
  const repay = () => notify(lumo.BankCommand.LOAN_PANEL, { index: REPAYMENT_TAB });
  lumo.UpManager.offer(rich(TEXT.inDebt, limit), text(TEXT.go), repay, text(TEXT.fromBank));
}

/**
 * The rate is per mille and the text takes percent, so 600 is passed as 60.
 */
function explainShortage(): void {
  const advice = lumo.FailGuideUtil.Instance.Show(FailGuideType.Cash);
  lumo.Utils.setRichLabel(advice?.labelTip, rich(TEXT.tooLittleCash, largestRate() / 10));
}
