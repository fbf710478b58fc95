/*
 * Settles requests for capital between companies: the player answers an open call, and an hourly
 * rival action raises new ones from companies he holds a stake in. An agreed call takes the cash
 * from the clan or the player and gives it to the caller.
 */
import { ClanCashEvent } from '../../src/core/shared/clanTypes.ts';
import { ownClan, spendCash } from '../clan/clans.ts';
import { marketValue } from '../company/holders.ts';
import { give, HOUR, MoneyEvent, on, pay, refuse, rivalsAct } from '../kit/index.ts';
import { addStake, investments } from '../market/investments.ts';
import { callForCapital, capitalCalls, closeCall } from '../secretary/capital.ts';

const AGREED = 1;

on('GReqMemberAddCapital', ({ company_rid, capital_flag }, player, world) => {
  const call = capitalCalls(player).open.find(({ rid }) => rid === company_rid);
  const caller = world.playerOf(company_rid);
  if (!call || !caller) return refuse('refused.noCapitalCall');
  // The call is closed before the answer is looked at, so declining uses it up too.
  closeCall(player, company_rid);
  if (capital_flag !== AGREED) return {};
  const { cash, isToClan } = call;
  if (isToClan) {
    spendCash(world, ownClan(player), ClanCashEvent.Investment, cash, caller.role.nick);
  } else {
    pay(player, { cash }, MoneyEvent.CompanyAddCapital);
    // The stake is a percentage of the value after the payment, rounded up to two decimals. Paying
    // 5000 into a company worth 95000 gives ceil(500) / 100 = 5 percent.
    addStake(player, company_rid, Math.ceil((10_000 * cash) / (marketValue(caller) + cash)) / 100);
  }
  give(caller, { cash }, MoneyEvent.CompanyAddCapital);
  return {};
});

rivalsAct('call-for-capital', HOUR, (_, player) => {
  const [{ stakes }, { world, role }] = [investments(player), player];
  // Without stakes there is nothing to pick from, so the dice are left alone and no call is made.
  const caller = stakes.length > 0 && world.playerOf(world.dice.pick(stakes).company_rid);
  if (caller) callForCapital(caller, player, 5000 * role.company_level);
});
