import { CapitalFlag, dividendOf, largestDividend, prestigeFor } from '../../src/company/shares/holders.ts';
import {
  companyBehind,
  companySetting,
  dividendTaxOf,
  holdersOf,
  inThousandths,
  marketValue,
  ownership,
  ownShare,
  type Stake,
} from '../company/holders.ts';
import {
  due,
  exchangeRate,
  give,
  happened,
  MoneyEvent,
  on,
  pay,
  type Player,
  refuse,
  settingIn,
  table,
  tried,
} from '../kit/index.ts';
import { bankSetting, debtOf } from '../market/loans.ts';
import { standing } from '../role/standing.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    dividend: { cash: number };
  }
}

/** How long the other holders think about a call for capital. */
const SECONDS_TO_DECIDE = 30;

const sliderSetting = (key: string): number => settingIn('SystemScroll', key);

on('GReqCompanyStockList', (_, player) => {
  const { dividend_end_time, add_capital_end_time } = ownership(player);
  return { dividend_end_time, add_capital_end_time, market_wealth: marketValue(player), list: holdersOf(player) };
});

on('GReqCompanyDividend', ({ dividend_cash }, player) => {
  const cash = Number(dividend_cash);
  const owners = ownership(player);
  const most = largestDividend(player.role.cash, sliderSetting('Company_Dividend_Cash_Max_Rate'));
  if (owners.dividend_end_time > player.seconds) refuse('refused.dividendTooSoon');
  if (cash < sliderSetting('Company_Dividend_Cash_Min') || cash > most) refuse('refused.dividendOutOfRange');
  if (debtOf(player) > bankSetting('Loan_Limit_CompanyDividend')) refuse('refused.dividendInDebt');

  const tax = dividendTaxOf(player);
  pay(player, { cash }, MoneyEvent.CompanyDividend);
  give(player, { personalCash: dividendOf(cash, ownShare(player), tax) }, MoneyEvent.CompanyDividend);
  for (const held of owners.stakes) {
    const holder = companyBehind(player, held);
    if (holder) give(holder, { cash: dividendOf(cash, held.share) }, MoneyEvent.CompanyDividend);
  }
  const rate = exchangeRate('RolePrestige_Cash');
  standing(player).prestige_exp += prestigeFor(cash, rate);
  owners.dividend_end_time = player.seconds + companySetting('Share_Bonus_Cd');
  happened(player, 'dividend', { cash });
  return {};
});

/** New money buys its part of what the company is then worth, and all other stakes shrink. Without a stake it is the boss's. */
function takeCapital(player: Player, cash: number, from?: Stake): void {
  const worth = marketValue(player);
  for (const held of ownership(player).stakes) {
    held.share = inThousandths((held.share * worth + (held === from ? 100 * cash : 0)) / (worth + cash));
  }
  give(player, { cash }, MoneyEvent.CompanyAddCapital);
}

/** Every other company matches the boss in proportion, if it can pay; the rest decline. */
const holdersDecide = due('holders-decide', (player, { cashPerPercent }: { cashPerPercent: number }) => {
  let isWilling = false;
  for (const held of ownership(player).stakes) {
    const holder = companyBehind(player, held);
    if (holder) isWilling = !isWilling;
    const cash = Math.floor(cashPerPercent * held.share);
    const joins = holder && isWilling && tried(() => pay(holder, { cash }, MoneyEvent.CompanyAddCapital));
    held.add_money_flag = joins ? CapitalFlag.Joined : CapitalFlag.Declined;
    if (joins) takeCapital(player, cash, held);
  }
});

on('GReqCompanyAddCapital', ({ add_capital_cash }, player) => {
  const cash = Number(add_capital_cash);
  const owners = ownership(player);
  const level = player.role.company_level;
  if (level < companySetting('Add_Capital_Need_Company_Level')) refuse('refused.capitalNotOpen');
  if (owners.add_capital_end_time > player.seconds) refuse('refused.capitalTooSoon');
  if (cash < table('CompanyLevel')[level - 1].InvestmentLimit) refuse('refused.capitalTooSmall');

  pay(player, { personalCash: cash }, MoneyEvent.CompanyAddCapital);
  holdersDecide.after(player, SECONDS_TO_DECIDE, { cashPerPercent: cash / ownShare(player) });
  takeCapital(player, cash);
  for (const held of owners.stakes) {
    held.add_money_flag = companyBehind(player, held) ? CapitalFlag.Undecided : CapitalFlag.Declined;
  }
  owners.add_capital_end_time = player.seconds + companySetting('Add_Capital_Cd');
  return {};
});
