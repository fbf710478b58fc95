/*
 * Shows one day of the role's list at a time and pages through it with two arrows. onCreate makes
 * one row for each field of dayRecord.ts, and showDay fills the same rows anew for whichever day
 * is chosen. The rows, the fold lines and the current index are what the two share. The list is
 * taken as it lies, oldest first, an order that CompanyReportPanel's refresh brings about.
 */
import { figure, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { DAYS_REPORTED, expenseFields, incomeFields, monthAndDay } from './dayRecord.ts';
import { ReportDetailItem, TOTALS } from './ReportDetailItem.ts';

const TITLE = 600931;

/** One day of the report, kind by kind. */
export class ReportDetailPanel extends BasePanel {
  declare m_pTitleLbl: Label;
  declare m_pLeftBtn: Image;
  declare m_pRightBtn: Image;
  declare TotalIncome: Label;
  declare TotalExpense: Label;
  declare m_pIncomeGroup: Group;
  declare m_pOutGroup: Group;
  declare imgEarned: Image;
  declare imgSpent: Image;

  /**
   * Parallel to incomeFields, as `expenses` is to expenseFields: row n shows field n.
   */
  private incomes: ReportDetailItem[] = [];
  private expenses: ReportDetailItem[] = [];
  private readonly folds = [new lumo.FoldLine(), new lumo.FoldLine()] as const;
  /**
   * Position in the role's list, from 0 for the oldest day. It changes only when showDay has found
   * a day there.
   */
  private index = 0;

  constructor() {
    super();
    this.initApp('company/ReportDetailSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.incomes = incomeFields.map(() => this.m_pIncomeGroup.addChild(new ReportDetailItem()));
    this.expenses = expenseFields.map(() => this.m_pOutGroup.addChild(new ReportDetailItem()));
    // The fold lines are added after the rows and so end up as the last child of their group,
    // below everything they fold.
    [this.m_pIncomeGroup, this.m_pOutGroup].forEach((group, n) => group.addChild(this.folds[n]));
    this.tap(this.m_pLeftBtn, () => this.showDay(this.index - 1), { spring: true });
    this.tap(this.m_pRightBtn, () => this.showDay(this.index + 1), { spring: true });
    // Index 6 of seven days, oldest first, is today.
    this.showDay(DAYS_REPORTED - 1);
  }

  private showDay(index: number): void {
    const days = lumo.RoleData.IncomeList;
    const day = days[index];
    // Index -1, or 7 in a list of seven, finds no day. Returning before the index moves keeps the
    // panel on the day it shows.
    if (!day) return;
    this.index = index;
    // The totals serve as the full length of the meters, so they have to be positive whatever sign
    // the expenses are stored with.
    const [income, expense] = [Math.abs(day.income_total), Math.abs(day.expense_total)];
    this.m_pTitleLbl.text = `${text(TITLE)}(${monthAndDay(day.ymd)})`;
    // Each figure stands below its name, the short one too: they are read side by side.
    this.TotalIncome.text = text(TOTALS.income, `\n${figure(income)}`);
    this.TotalExpense.text = text(TOTALS.expense, `\n${figure(expense)}`);
    const { RDT_INCOME, RDT_EXPENSE } = ReportDetailItem;
    incomeFields.forEach((field, n) =>
      this.incomes[n].updateInfo({ index: n + 1, value: day[field], type: RDT_INCOME, total: income }),
    );
    expenseFields.forEach((field, n) =>
      this.expenses[n].updateInfo({ index: n + 1, value: Math.abs(day[field]), type: RDT_EXPENSE, total: expense }),
    );
    // Picks the rows whose field is 0 on this day. It runs for each day shown, since the empty
    // kinds differ from day to day.
    this.folds[0].fold(this.incomes, (_, n) => !day[incomeFields[n]]);
    this.folds[1].fold(this.expenses, (_, n) => !day[expenseFields[n]]);
    this.imgEarned.source = income ? 'FCompanyFinance_Earned_png' : 'FCompanyFinance_Unearned_png';
    this.imgSpent.source = expense ? 'FCompanyFinance_Spent_png' : 'FCompanyFinance_Unspent_png';
    // The left arrow leads to older days and goes at index 0; the right one goes at the newest
    // day.
    this.m_pLeftBtn.visible = index > 0;
    this.m_pRightBtn.visible = index < days.length - 1;
  }
}
