/*
 * Serves the bank: a plain credit, loans against pledged shops, and purchases of silver or cash
 * for gold. A player has one credit at a time, while several pledges can stand side by side within
 * a limit on shops. Taking either loan pays out cash, reports the event and calls remindOfDebt.
 * Purchases are counted by day, and the count decides the terms of the next one.
 */
import { BankGoods, isClosingBooks, loanUnit, RepayType } from '../../src/market/bank/terms.ts';
import { company } from '../company.ts';
import { DepartmentType, yieldOf } from '../company/departments.ts';
import { daily, give, happened, MoneyEvent, on, pay, refuse, table } from '../kit/index.ts';
import { CLAN_DISTRICT } from '../land/ground.ts';
import { bankSetting, creditTerms, loans, pledge, redeem, remindOfDebt } from '../market/loans.ts';
import { shopOf } from '../shop/shops.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    bankCredit: { cash: number };
    /** Counts shops. */
    loanMortgageNum: { count: number };
  }
}

const CLOSING_BOOKS = 24011;

on('GReqLoanCreditList', (_, player) => ({ credit_info: loans(player).credit ?? undefined }));

on('GReqLoanMortgageList', (_, player) => ({ list: loans(player).pledges }));

on('GReqLoanCredit', ({ loan_num: cash }, player) => {
  if (loans(player).credit) refuse('refused.creditOpen');
  // The sum has to be a positive multiple of the unit within the player's limit: with a unit of
  // 1000, 2500 is refused.
  if (!(cash > 0) || cash % loanUnit || cash > creditTerms(player).Amount) refuse('refused.creditAmount');
  const new_credit = (loans(player).credit = { cash, status: RepayType.Whole });
  give(player, { cash }, MoneyEvent.LoanCredit);
  happened(player, 'bankCredit', { cash });
  remindOfDebt(player);
  return { new_credit };
});

on('GReqLoanCreditRepay', ({ repay_type }, player) => {
  const credit = loans(player).credit ?? refuse('refused.noLoan');
  const isHalf = repay_type === RepayType.Half;
  if (isHalf && credit.status === RepayType.Half) refuse('refused.halfRepaid');
  // Of a credit of 10000 the first half pays 5000 and leaves 5000 marked as Half. The rest can
  // then only be repaid whole, and until that is done no new credit opens.
  const cash = isHalf ? credit.cash / 2 : credit.cash;
  pay(player, { cash }, MoneyEvent.LoanCreditRepay);
  loans(player).credit = isHalf ? { cash, status: RepayType.Half } : null;
  return {};
});

on('GReqLoanMortgage', ({ mortgage_shop_id }, player) => {
  // The set drops repeated ids, so a shop named twice is pledged and counted once.
  const shops = [...new Set(mortgage_shop_id)].map((id) => shopOf(company(player), id));
  // One unsuitable shop refuses the whole request; a mortgage_time other than 0 marks a shop
  // already pledged.
  if (!shops.length || shops.some((shop) => shop.mortgage_time || shop.map_type === CLAN_DISTRICT)) {
    refuse('refused.cannotPledge');
  }
  // The limit counts shops, not loans: three loans on two shops each use up six.
  const pledged = loans(player).pledges.flatMap(({ list }) => list).length;
  if (pledged + shops.length > yieldOf(player, DepartmentType.Finance).MortgageShopNum) refuse('refused.pledgeLimit');
  const new_mortgage = pledge(player, shops);
  give(player, { cash: new_mortgage.cash }, MoneyEvent.LoanMortgage);
  happened(player, 'loanMortgageNum', { count: shops.length });
  remindOfDebt(player);
  return { new_mortgage };
});

on('GReqLoanMortgageRepay', ({ mortgage_id }, player) => {
  const loan = loans(player).pledges.find((one) => one.mortgage_id === mortgage_id) ?? refuse('refused.noLoan');
  pay(player, { cash: loan.cash }, MoneyEvent.LoanMortgageRepay);
  redeem(player, loan);
  return {};
});

const purchases = daily('personal-bank', () => ({ silver_buy_times: 0, cash_buy_times: 0 }));

/**
 * The const assertion keeps the count names literal, so they can index the daily purchases.
 */
const COUNTERS = {
  [BankGoods.Silver]: {
    money: 'silver',
    count: 'silver_buy_times',
    multiples: 'BankPurchaseSilverMultiple',
    fee: MoneyEvent.PersonalBankBuySilver,
  },
  [BankGoods.Cash]: {
    money: 'cash',
    count: 'cash_buy_times',
    multiples: 'BankPurchaseCashMultiple',
    fee: MoneyEvent.PersonalBankCostGold,
  },
} as const;

on('GReqPersonalBank', (_, player) => {
  const { silver_buy_times, cash_buy_times } = purchases(player);
  return { silver_buy_times, cash_buy_times };
});

on('GReqBankPurchase', ({ buy_type }, player, { dice }) => {
  if (isClosingBooks(player.seconds)) refuse(CLOSING_BOOKS);
  const { money, count, multiples, fee } = COUNTERS[buy_type as BankGoods] ?? refuse('refused.notSoldHere');
  const ordinal = ++purchases(player)[count];
  // Takes the last row that the count has reached, which needs the rows of a type in rising order.
  // With rows at 1, 5 and 10, the seventh purchase falls under row 5.
  const tier = table('BankPurchase').findLast((row) => row.Type === buy_type && row.Number <= ordinal)!;
  const roll = dice.roll() * 1000;
  // The chances are in thousandths and lie end to end: with 50 for B and 200 for A, a roll below
  // 50 gives B, one from 50 to below 250 gives A, and the rest no multiple.
  const luck = roll < tier.MultipleBChance ? 'B' : roll < tier.MultipleBChance + tier.MultipleAChance ? 'A' : null;
  const multiple_rate = luck ? bankSetting(multiples + luck) : 1;
  pay(player, { gold: tier.CostGold }, fee);
  give(player, { [money]: tier.Value * multiple_rate }, MoneyEvent.PersonalBankPurchase);
  return { multiple_rate };
});
