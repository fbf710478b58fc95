/*
 * Shows the shop income and the six costs that profitRate in figures.ts subtracts from it. The
 * labels are written once, in onCreate, and nothing here listens for changes, so the figures are
 * those of the moment of opening.
 */
import { figure } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { wageBill } from './figures.ts';

/** The income and the costs from which the profit rate follows. */
export class CompanyProfitRatePanel extends BasePanel {
  declare shop_income: Label;
  declare shop_cost: Label;
  declare staff_salary: Label;
  declare shop_maintain: Label;
  declare building_maintain: Label;
  declare tradewarehouse_maintain: Label;
  declare loan_cost: Label;

  constructor() {
    super();
    this.initApp('company/CompanyProfitRateSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const figures = lumo.RoleData.ProfitRateData;
    this.shop_income.text = figure(figures.all_shop_income);
    this.shop_cost.text = figure(figures.all_shop_cost);
    // The wage bill may carry a fraction, which is cut off here: 1234.8 shows as 1234. profitRate
    // goes on with the uncut amount.
    this.staff_salary.text = figure(Math.trunc(wageBill()));
    this.shop_maintain.text = figure(figures.all_shop_maintain);
    this.building_maintain.text = figure(figures.all_building_maintain);
    this.tradewarehouse_maintain.text = figure(figures.all_tradewarehouse_maintain);
    this.loan_cost.text = figure(figures.all_loan_cost);
  }
}
