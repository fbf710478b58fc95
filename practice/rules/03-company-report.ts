import type { IncomeExpenseDay, MoneyLogEntry } from '../../data/schema/messages.d.ts';
import { datesReported, type DayField, emptyDay } from '../../src/company/report/dayRecord.ts';
import { dayOf, MoneyEvent as Why, moneyLog, on } from '../kit/index.ts';
import { MONEY } from '../kit/purse.ts';

type Kinds = Partial<Record<DayField, Why[]>>;

const INCOMES: Kinds = {
  shop_income: [Why.ShopIncomeCollect],
  company_add_capital: [Why.CompanyAddCapital],
  dividend_income: [Why.CompanyDividend],
  clan_activity: [Why.ClanPve, Why.ClanGve, Why.ClanBattlePresonalReward],
  clan_map_income_top_aware: [Why.ClanBattleRankReward],
  task_daily_award: [Why.TaskAward, Why.TaskAchievement, Why.TaskDailyAward, Why.TaskDailyActiveAward],
  purchase_center_income: [Why.PurchaseDivident],
  trade_sell_income: [Why.DeliverTradeGoods],
  stock_sell_income: [Why.SellStock],
  friend_rival_rob_income: [Why.FriendRivalRob],
  bank_loan: [Why.LoanCredit, Why.LoanMortgage],
  personal_bank_buy_cash: [Why.PersonalBankPurchase],
};

const EXPENSES: Kinds = {
  shop_purchase_expense: [Why.ShopPurchase],
  shop_publicize_expense: [Why.ShopPublicize],
  shop_maintain_cost_expense: [Why.ShopMaintainCost, Why.CompanyMaintainCosts],
  shop_build_expense: [Why.BuildingShopAdd, Why.ShopUpgrade],
  building_costs_expense: [Why.BuildingCosts],
  public_build_expense: [Why.BuildingPublicAdd],
  staff_pay_expense: [Why.StaffSalary],
  staff_improve: [Why.StaffHire, Why.StaffTrain, Why.StaffUpgrade, Why.StaffUpStar, Why.StaffSkillUpgrade],
  company_dividend: [Why.CompanyDividend],
  up_company: [Why.UpCompany],
  up_department: [Why.UpDepartment],
  clan_donation: [Why.ClanDonation],
  land_buy_expense: [Why.LandBuy, Why.LandRobNegotiate, Why.LandCapitalAdd, Why.LandUnlock],
  charity_donation: [Why.CharityDonation],
  purchase_invest: [Why.PurchaseInvest],
  trade_buy_expense: [Why.BuyTradeBoat, Why.BuyTradeGoods, Why.TransportCost, Why.WarehouseCosts],
  buy_stock_expense: [Why.BuyStock],
  friend_rival_rob_expense: [Why.FriendRivalRob],
  bank_loan_interest: [Why.LoanCreditInterest, Why.LoanMortgageInterest, Why.LoanCreditCosts, Why.LoanMortgageCosts],
};

const kindOf = (kinds: Kinds, reason: Why) =>
  (Object.keys(kinds) as DayField[]).find((field) => kinds[field]!.includes(reason));

function enter(day: IncomeExpenseDay, { event, cnt }: MoneyLogEntry): void {
  day[cnt > 0 ? (kindOf(INCOMES, event) ?? 'other_income') : (kindOf(EXPENSES, event) ?? 'other_expense')] += cnt;
  day[cnt > 0 ? 'income_total' : 'expense_total'] += cnt;
  day.profit_total += cnt;
}

on('GReqIncomeExpenseDayList', (_, player) => {
  const days = datesReported(player.seconds).map(emptyDay);
  for (const entry of moneyLog(player).entries) {
    const day = days[dayOf(player.seconds) - dayOf(entry.time)];
    if (day && entry.moneyType === MONEY.cash.type) enter(day, entry);
  }
  return { list: days };
});
