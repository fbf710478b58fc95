// What a company owes the bank, and what that costs it.
import type { CreditLoan, PledgeLoan, Shop } from '../../data/schema/messages.d.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { pledgeValue, RepayType } from '../../src/market/bank/terms.ts';
import { company } from '../company.ts';
import { addsCost } from '../company/profit.ts';
import {
  corner,
  DAY,
  due,
  midnight,
  MoneyEvent,
  MsgRule,
  pay,
  type Player,
  sendMail,
  settingIn,
  share,
  table,
  when,
} from '../kit/index.ts';
import { standing } from '../role/standing.ts';
import { levelRow, premisesOf } from '../shop/premises.ts';
import { shopShare } from '../shop/share.ts';
import { settleShops } from '../shop/shops.ts';

export const loans = corner('loans', () => ({ credit: null as CreditLoan | null, pledges: [] as PledgeLoan[] }));

export const bankSetting = (key: string): number => settingIn('BankSystem', key);

export const creditTerms = (player: Player) =>
  table('BankCredit').find(({ Level }) => Level === standing(player).honor)!;

const pledgedCash = (player: Player): number => loans(player).pledges.reduce((sum, { cash }) => sum + cash, 0);

/** Without interest. Dividends and donations are forbidden above the limits of `BankSystem`. */
export const debtOf = (player: Player): number => (loans(player).credit?.cash ?? 0) + pledgedCash(player);

/** The secretary's note of what is owed. It leads to the bank, as no letter can. */
export const remindOfDebt = (player: Player): unknown =>
  sendMail(player, SecretaryType.RBankReturn, { detail: [debtOf(player)] });

/** The letter names every shop that was pledged for this loan. */
function writeOfPledge(player: Player, loan: number, brief: string, detail: string): void {
  const { list } = loans(player).pledges.find(({ mortgage_id }) => mortgage_id === loan)!;
  const shops = company(player).shops.filter(({ building_id }) => list.includes(building_id));
  // They may have gone with their land.
  if (!shops.length) return;
  const names = shops.map(({ building_type }) => [MsgRule.Building, building_type] as const);
  // Each but the last makes room for the next.
  const listed = names.flatMap((name, n) =>
    n < names.length - 1 ? [[MsgRule.Lang, 'bank.andMore'] as const, name] : [name],
  );
  sendMail(player, SecretaryType.MSystemGMNotice, {
    brief: [[MsgRule.Lang, brief]],
    detail: [[MsgRule.Lang, detail], ...listed],
  });
  remindOfDebt(player);
}

const fallingDue = due<{ loan: number }>('pledge-falls-due', (player, { loan }) =>
  writeOfPledge(player, loan, 'bank.sealsTomorrow', 'bank.sealsTomorrowInFull'),
);

/** The shops sell up to this moment, and the income is told anew after it. */
const sealing = due<{ loan: number }>('pledge-sealed', (player, { loan }) => {
  settleShops(player);
  writeOfPledge(player, loan, 'bank.sealed', 'bank.sealedInFull');
});

function valueOf(shop: Shop): number {
  const { type, size } = premisesOf(shop);
  return pledgeValue(type, levelRow(shop.level), size);
}

/** Writes the loan and marks its shops; paying it out is the caller's. */
export function pledge(
  player: Player,
  shops: readonly Shop[],
  secondsToSeal = bankSetting('MortgageAttachmentTime'),
): PledgeLoan {
  const mortgage_id = player.world.newId();
  const seal_time = sealing.after(player, secondsToSeal, { loan: mortgage_id });
  // From midnight on, so that who plays at any hour of the day before reads it in time.
  if (secondsToSeal > DAY) fallingDue.at(player, midnight(seal_time, -1), { loan: mortgage_id });
  const cash = Math.floor(shops.reduce((sum, shop) => sum + valueOf(shop), 0));
  const loan = { mortgage_id, cash, seal_time, list: shops.map(({ building_id }) => building_id) };
  for (const shop of shops) shop.mortgage_time = seal_time;
  loans(player).pledges.push(loan);
  return loan;
}

export function redeem(player: Player, loan: PledgeLoan): void {
  const shops = company(player).shops.filter(({ building_id }) => loan.list.includes(building_id));
  // Settled while still marked, or the sealed days would count as sales.
  settleShops(player, shops);
  for (const shop of shops) shop.mortgage_time = 0;
  for (const one of [sealing, fallingDue]) one.cancel(player, { loan: loan.mortgage_id });
  loans(player).pledges = loans(player).pledges.filter(({ mortgage_id }) => mortgage_id !== loan.mortgage_id);
}

addsCost('all_loan_cost', (player) => {
  if (!debtOf(player)) return 0;
  const onCredit = (loans(player).credit?.cash ?? 0) * creditTerms(player).Interest;
  return (onCredit + pledgedCash(player) * bankSetting('MortgageInteres')) / 1000;
});

when('newDay', (player) => {
  const charge = (debt: number, rate: number, why: MoneyEvent): void =>
    pay(player, { cash: Math.min(player.role.cash, Math.floor((debt * rate) / 1000)) }, why);
  if (!debtOf(player)) return;
  charge(loans(player).credit?.cash ?? 0, creditTerms(player).Interest, MoneyEvent.LoanCreditInterest);
  charge(pledgedCash(player), bankSetting('MortgageInteres'), MoneyEvent.LoanMortgageInterest);
});

/** The tycoon's debts are small enough to forbid nothing. */
export const loanShare = share('loans', [shopShare], (player, { kind }) => {
  if (kind !== 'tycoon') return;
  loans(player).credit = { cash: 2_000_000, status: RepayType.Whole };
  pledge(player, company(player).shops.slice(-2));
});
