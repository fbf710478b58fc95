/*
 * Makes up seven days of money entries for companies that are not rivals. It goes through a usual
 * day from its latest hour to its earliest, today first, and appends each entry behind the newer
 * ones. Each balance is worked out from the entry before it, so this order must hold.
 */
import { DAY, HOUR, midnight, MoneyEvent, moneyLog, share, table } from '../kit/index.ts';
import { MONEY, type Money } from '../kit/purse.ts';

const DAYS = 7;

/** A usual day, the latest first. Cash is in thousandths of the level's income, the other moneys are as they stand. */
const USUAL_DAY: [hour: number, reason: MoneyEvent, money: Money, amount: number, thing?: string][] = [
  [22, MoneyEvent.ShopIncomeCollect, 'cash', 520],
  [21, MoneyEvent.UpRoleLevelGropress, 'silver', -600, '2_1'],
  [20, MoneyEvent.CompanyDividend, 'personalCash', 60],
  [20, MoneyEvent.CompanyDividend, 'cash', -110],
  [18, MoneyEvent.TaskDailyAward, 'silver', 700],
  [17, MoneyEvent.StaffTrain, 'cash', -60],
  [15, MoneyEvent.DepartmentCleanCd, 'gold', -20],
  [13, MoneyEvent.ShopPublicize, 'cash', -70],
  [12, MoneyEvent.ShopIncomeCollect, 'cash', 480],
  [10, MoneyEvent.ShopPurchase, 'cash', -330],
  [9, MoneyEvent.SignInReward, 'bindingGold', 20],
  [0, MoneyEvent.ShopMaintainCost, 'cash', -45],
  [0, MoneyEvent.StaffSalary, 'cash', -90],
];

/** The last week of the money log, written backwards from the balances of today. */
export const pastWeekShare = share('past-week', [], (player, { kind, level, dice }) => {
  if (kind === 'rival') return;
  const { entries } = moneyLog(player);
  // The level has to be in the table, since its income scales the cash amounts.
  const income = table('CompanyLevel').find(({ CompanyLv }) => CompanyLv === level)!.Income;
  const balanceBefore = (money: Money): number => {
    // With the latest entries first, the last match is the oldest. A residue of 900 after spending
    // 100 means 1000 before it; without a match, today's balance is the start.
    const oldest = entries.findLast(({ moneyType }) => moneyType === MONEY[money].type);
    return oldest ? oldest.residue - oldest.cnt : player.role[MONEY[money].field];
  };
  for (let day = 0; day < DAYS; day++) {
    for (const [hour, event, money, amount, sub_type = ''] of USUAL_DAY) {
      // Minutes vary by day and hour but are fixed: yesterday's 22 o'clock entry falls at 22:09.
      // Midnight entries stay on the hour.
      const time = midnight(player.seconds - day * DAY) + hour * HOUR + (hour ? (day * 7 + hour * 11) % 60 : 0) * 60;
      // An amount of 520 at an income of 10000 is 5200, before the dice vary it by up to a
      // quarter.
      const usual = money === 'cash' || money === 'personalCash' ? (amount * income) / 1000 : amount;
      const cnt = Math.round((usual * dice.between(75, 125)) / 100);
      const residue = balanceBefore(money);
      // Skips what is still to come today, and any gain larger than the balance after it, which
      // would imply a debt before.
      if (time <= player.seconds && cnt <= residue)
        entries.push({ event, moneyType: MONEY[money].type, time, cnt, sub_type, residue });
    }
  }
});
