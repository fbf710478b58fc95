/*
 * Turns the role's list of days into a sum, a chart of two curves and a list of rows. Opening the
 * panel asks the server for the days and at once draws what is already there; each refresh command
 * draws all of it again. onrefresh sorts the shared list in place, oldest first, and
 * ReportDetailPanel relies on that order afterwards. Scale and drawing come from chart.ts, which
 * measures amounts without their sign.
 */
import { figure, notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { Shape } from '../../engine/kit/Shape.ts';
import { lumo } from '../../lumo.ts';
import type { IncomeExpenseDay } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { CURVES, drawCurve, GRID_LINES, scaleFor } from './chart.ts';
import type { ReportRow } from './CompanyReportItem.ts';
import { monthAndDay } from './dayRecord.ts';
import { wholeAmount } from './figures.ts';

const UNIT = 600900;
const SUM = { gain: 0xffe27a, loss: 0xffbccb };
const STRIPES = [0xe4eff5, 0xfefefe];
/**
 * Counts the date labels from 1, as their field names do. The literal types let `m_pDateLbl${day}`
 * be checked as a field, here and in the skin.
 */
export const DAYS = [1, 2, 3, 4, 5, 6, 7] as const;

/** The income and expense of the last seven days, as a chart and as a list. */
export class CompanyReportPanel extends BasePanel {
  /** Of all the days together. */
  declare lblProfit: Label;
  /** While no cash has moved on any of the days. */
  declare grpQuiet: Group;
  declare m_pDrawRect: Shape;
  declare m_pMoneyLbl: Label;
  declare m_pNumLbl1: Label;
  declare m_pNumLbl2: Label;
  declare m_pNumLbl3: Label;
  declare m_pNumLbl4: Label;
  declare m_pNumLbl5: Label;
  declare m_pDateLbl1: Label;
  declare m_pDateLbl2: Label;
  declare m_pDateLbl3: Label;
  declare m_pDateLbl4: Label;
  declare m_pDateLbl5: Label;
  declare m_pDateLbl6: Label;
  declare m_pDateLbl7: Label;
  declare m_pListView: ListBox<ReportRow>;
  declare m_pDetailBtn: ComButton;

  constructor() {
    super();
    this.initApp('company/CompanyReportSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.m_pDetailBtn, () => notify(lumo.CompanyCommand.REPORT_DETAIL));
    // Listening starts before the request goes out, so that no refresh set off by it can be
    // missed.
    this.hear(lumo.CompanyCommand.refresh_CompanyReportPanel, this.onrefresh);
    lumo.CompanyModule.ReqSevenDayIncome();
    this.onrefresh();
  }

  override onrefresh(): void {
    // The order stays in the role's list: the daily detail turns its pages by it.
    const days = lumo.RoleData.IncomeList.sort((a, b) => a.ymd - b.ymd);
    // Set before the early return, so that an empty list gives the button its reason and a later,
    // filled one takes it away again.
    this.m_pDetailBtn.whyNot = days.length ? null : text('company.report.empty');
    if (!days.length) return;
    const profit = days.reduce((sum, { profit_total }) => sum + profit_total, 0);
    this.lblProfit.text = figure(profit);
    // A sum of exactly 0 takes the colour of a gain.
    this.lblProfit.textColor = profit < 0 ? SUM.loss : SUM.gain;
    // toReversed makes a copy: the list shows the newest day on top while the shared one stays
    // oldest first, as the chart and the detail need it.
    this.m_pListView.items = days.toReversed().map(rowOf);
    // Reads seven entries, so a list that is not empty must hold at least seven days.
    for (const day of DAYS) this[`m_pDateLbl${day}`].text = monthAndDay(days[day - 1].ymd);
    this.drawChart(days);
  }

  private drawChart(days: readonly IncomeExpenseDay[]): void {
    const incomes = days.map(({ income_total }) => income_total);
    const expenses = days.map(({ expense_total }) => expense_total);
    this.grpQuiet.visible = [...incomes, ...expenses].every((amount) => !amount);
    const { top, unit, labels } = scaleFor([...incomes, ...expenses]);
    this.m_pMoneyLbl.text = text(UNIT, text(unit));
    for (const line of GRID_LINES) this[`m_pNumLbl${line}`].text = labels[line - 1];
    // Without this, each refresh would draw its curves over the old ones.
    this.m_pDrawRect.clear();
    drawCurve(this.m_pDrawRect, incomes, top, CURVES.income, 0.3);
    // Drawn second and without a wash, so that it lies over the income's wash and is not tinted by
    // it.
    drawCurve(this.m_pDrawRect, expenses, top, CURVES.expense);
  }
}

/**
 * The sign of the expense is turned: an expense_total of -300 is listed as 300. The profit keeps
 * its own sign, and 0 is no loss. `index` counts in the reversed list, so the newest day has the
 * first stripe.
 */
function rowOf({ ymd, income_total, expense_total, profit_total }: IncomeExpenseDay, index: number): ReportRow {
  return {
    fillColor: STRIPES[index % 2],
    ymd: monthAndDay(ymd),
    income: wholeAmount(income_total),
    expense: wholeAmount(-expense_total),
    profit: wholeAmount(profit_total),
    isLoss: profit_total < 0,
  };
}
