/*
 * Sells packs for gold up to a limit for each player, and gives extras on top. A purchase is noted
 * for the player in `bought` and then counted among the buyers. An extra is noted in `taken` under
 * its pack and quota.
 */
import { canTakeExtra, countBuyer, group, groupBuy, PACKS } from '../activity/offersLimited.ts';
import { give, MoneyEvent, on, pay, refuse } from '../kit/index.ts';

on('GReqGrouponBuy', ({ type }, player) => {
  groupBuy.require(player);
  const { price, limit, goods } = PACKS[type!] ?? refuse('refused.notOnSale');
  const { bought } = group(player);
  const before = bought[type!] ?? 0;
  if (before >= limit) refuse('refused.boughtAlready');
  pay(player, { gold: price }, MoneyEvent.GroupBuying);
  give(player, goods, MoneyEvent.GroupBuying);
  bought[type!] = before + 1;
  countBuyer(player, type!);
});

on('GReqGetGrouponReward', ({ type, quota }, player) => {
  groupBuy.require(player);
  if (!canTakeExtra(player, type!, quota!)) refuse('refused.giftNotEarned');
  // The extra is looked up before `give` runs, so an unknown quota is refused with nothing given
  // or noted.
  give(player, PACKS[type!].extras[quota!] ?? refuse('refused.giftNotEarned'), MoneyEvent.GroupBuying);
  (group(player).taken[type!] ??= []).push(quota!);
});
