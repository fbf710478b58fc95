/*
 * Lets the player choose a sum and put it into the company as capital, or shows why that cannot be
 * done now. onrefresh draws everything from role data, the company module and the slider's value.
 * act checks the wait, then the money, then asks, and only an agreed question reaches inject. Its
 * answer redraws the panel and asks for the holders again.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { figure, markup, rich, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { FailGuideType } from '../../ui/advice/FailGuideUtil.ts';
import { AmountTab, type Range } from './AmountTab.ts';
import { holderRows, HoldItemType } from './CompanyHolderListItem.ts';
import { companySetting, isOwnHolding } from './terms.ts';

const TEXT = {
  capital: 400303,
  inject: 400501,
  notOpen: 402261,
  underWay: 402265,
  sure: 402267,
  injected: 400592,
  tooSoon: 400597,
};

/** Puts the boss's personal cash into the company. */
export class CompanyCapitalPanel extends AmountTab {
  declare ShadeLabel: Label;

  constructor() {
    super();
    this.initApp('company/CompanyCapitalSkin');
  }

  protected get purse() {
    return { mark: lumo.Utils.getRichPersonCach(), balance: lumo.RoleData.PersonalCash };
  }

  /**
   * The step keeps the two leading digits of the least sum adjustable: 36,000 has five digits and
   * gives 10 ** 3 = 1,000, while anything below 100 gives 1. A level without a row in the table
   * has 0 as its least sum.
   */
  private get range(): Range {
    const least = Config.CompanyLevel[lumo.RoleData.CompanyLevel]?.InvestmentLimit ?? 0;
    return { least, most: this.purse.balance, step: 10 ** Math.max(0, String(least).length - 2) };
  }

  override onCreate(): void {
    super.onCreate();
    lumo.InvestData.getInvestAndDividendList();
    // What the other holders have decided comes only with their list.
    lumo.CompanyModule.ReqShareholder();
    this.onrefresh();
  }

  override onrefresh(): void {
    const { RoleData, CompanyModule } = lumo;
    const openLevel = companySetting('Add_Capital_Need_Company_Level');
    const isOpen = RoleData.CompanyLevel >= openLevel;
    this.offer(this.range);
    // offer may have moved the slider into a new range, so the text is written after it.
    this.showChosen();
    const isWaiting = this.showWait(isOpen ? CompanyModule.add_capital_end_time : 0);
    this.ShadeLabel.visible = isWaiting || !isOpen;
    this.ShadeLabel.text = isOpen ? text(TEXT.underWay) : text(TEXT.notOpen, openLevel);
    this.m_pDoBtn.text = text(isOpen ? TEXT.inject : TEXT.capital);
    this.m_pDoBtn.whyNot = isOpen ? null : this.ShadeLabel.text;
    // This has to follow showWait, which shows slider and button together when there is no wait.
    // Here the button stays, to tell which level is needed.
    if (!isOpen) this.grpSlider.visible = false;
    const capitaled_end = Boolean(RoleData.Shareholder.find(isOwnHolding)?.add_money_flag);
    this.m_pListView.items = holderRows(HoldItemType.HIT_CAPITAL, { capitaled_end });
  }

  protected act(): void {
    // Fixed before the check and the question, so that moving the slider meanwhile does not change
    // what is sent.
    const sum = this.chosen;
    const { least, most } = this.range;
    if (lumo.CompanyModule.add_capital_end_time <= lumo.Utils.getServerTime()) {
      lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_PERSONAL_CASH, sum, MoneyEvent.CompanyAddCapital, () =>
        this.confirm(TEXT.sure, () => this.inject(sum)),
      );
    } else if (least > most) {
      lumo.FailGuideUtil.Instance.Show(FailGuideType.PersonalCash);
    } else {
      lumo.UpManager.tell(text(TEXT.tooSoon));
    }
  }

  private inject(sum: number): void {
    lumo.CompanyModule.addCapital(sum).for(this, () => {
      lumo.UpManager.tell(rich(TEXT.injected, markup(this.purse.mark), figure(sum)));
      this.onrefresh();
      // The new money has changed everybody's share.
      lumo.CompanyModule.ReqShareholder();
    });
  }
}
