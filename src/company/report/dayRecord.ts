import { lumo } from '../../lumo.ts';
import type { IncomeExpenseDay } from '../../net/messages.ts';

/** The kinds of a day's income, in the order in which they are shown. */
export const incomeFields = [
  'shop_income',
  'company_add_capital',
  'dividend_income',
  'clan_activity',
  'clan_map_income_top_aware',
  'task_daily_award',
  'purchase_center_income',
  'trade_sell_income',
  'stock_sell_income',
  'friend_rival_rob_income',
  'bank_loan',
  'personal_bank_buy_cash',
  'other_income',
] as const;

export const expenseFields = [
  'shop_purchase_expense',
  'shop_publicize_expense',
  'shop_maintain_cost_expense',
  'shop_build_expense',
  'building_costs_expense',
  'public_build_expense',
  'staff_pay_expense',
  'staff_improve',
  'company_dividend',
  'up_company',
  'up_department',
  'clan_donation',
  'land_buy_expense',
  'charity_donation',
  'purchase_invest',
  'trade_buy_expense',
  'buy_stock_expense',
  'friend_rival_rob_expense',
  'bank_loan_interest',
  'other_expense',
] as const;

export type DayField = (typeof incomeFields)[number] | (typeof expenseFields)[number];

export const DAYS_REPORTED = 7;

/** A day on which no cash has moved. */
export function emptyDay(ymd: number): IncomeExpenseDay {
  const kinds = Object.fromEntries([...incomeFields, ...expenseFields].map((field) => [field, 0]));
  return { ymd, ...(kinds as Record<DayField, number>), income_total: 0, expense_total: 0, profit_total: 0 };
}

/** The dates of the report as yyyymmdd, today first. They go by the calendar, where a day may have 23 or 25 hours. */
export function datesReported(now: number): number[] {
  return Array.from({ length: DAYS_REPORTED }, (_, daysAgo) => {
    const date = new Date(now * 1000);
    date.setDate(date.getDate() - daysAgo);
    return date.getFullYear() * 10000 + (date.getMonth() + 1) * 100 + date.getDate();
  });
}

/** "01-02", in English "Jan 2". */
export function monthAndDay(ymd: number): string {
  const date = new Date(Math.floor(ymd / 10000), (Math.floor(ymd / 100) % 100) - 1, ymd % 100);
  return lumo.Utils.shortDate('MM-dd', Number(date) / 1000);
}
