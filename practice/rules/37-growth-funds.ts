/*
 * Sells growth funds for gold and pays out their rewards as the company's level rises. Buying puts
 * the type into `bought`, which each claim of that fund needs.
 */
import { growthFunds, investments } from '../activity/cards.ts';
import { give, type Goods, MoneyEvent, on, pay, refuse, table } from '../kit/index.ts';

/**
 * Type 2 reads `Growth_Fund_Type2_Need_Gold`. A type without such a row is refused here, before
 * anything is paid.
 */
const priceOf = (type: number): number =>
  Number(
    table('System').find(({ Key }) => Key === `Growth_Fund_Type${type}_Need_Gold`)?.Value ??
      refuse('refused.notOnSale'),
  );

on('GReqBuyFund', ({ type }, player) => {
  growthFunds.require(player);
  const { bought } = investments(player);
  if (bought.includes(type)) refuse('refused.fundLocked');
  pay(player, { gold: priceOf(type) }, MoneyEvent.GrowthFundBuy);
  bought.push(type);
  return {};
});

on('GReqGetFundReward', ({ type, index }, player) => {
  growthFunds.require(player);
  const { bought, claimed } = investments(player);
  const entry = table('GrowthFund').find((one) => one.Type === type && one.Index === index);
  // Claims are kept as pairs, so taking index 1 of one fund does not block index 1 of another.
  const isTaken = claimed.some(([fund, place]) => fund === type && place === index);
  if (!entry || !bought.includes(type) || isTaken || entry.NeedcomPanyLevel > player.role.company_level) {
    return refuse('refused.fundLocked');
  }
  claimed.push([type, index]);
  give(player, entry.Reward as Goods, MoneyEvent.RechargeFundMoney);
  return {};
});
