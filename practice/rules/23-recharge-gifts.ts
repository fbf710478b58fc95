/*
 * Hands out gifts tied to payments: the first-recharge gift, the chain of gifts after it, loyalty
 * levels and renewal bags. The chain opens once the first gift is taken and counts cash anew for
 * each step, whereas loyalty levels go by the total paid in till.
 */
import { FirstGift } from '../../src/activity/reward/offers/first/FirstGift.ts';
import { loyalty, nextBag } from '../activity/offersRecharge.ts';
import { rechargeGifts } from '../cashier/firstRecharge.ts';
import { till } from '../cashier/orders.ts';
import { asRewards, give, type Goods, MoneyEvent, on, refuse, table, valueIn } from '../kit/index.ts';

on('GReqGetGift', (_, player) => {
  const own = rechargeGifts(player);
  if (own.first !== FirstGift.waiting && own.first !== FirstGift.waitingInTime) refuse('refused.giftNotEarned');
  // Read before own.first is overwritten below, since it decides which of the two gifts is given.
  const isQuick = own.first === FirstGift.waitingInTime;
  give(
    player,
    valueIn('SystemStr', isQuick ? 'First_Charge_Time_Limit_Gift' : 'First_Charge_Gift') as Goods,
    MoneyEvent.FirstRechargeReceive,
  );
  // Opens the chain at GiftId 0, with no cash counted toward it yet.
  Object.assign(own, { first: FirstGift.taken, next: 0, cash: 0 });
});

on('GReqRechargeGiftReward', ({ gift_id }, player) => {
  const own = rechargeGifts(player);
  const gift = table('RechargeGift').find(({ GiftId }) => GiftId === gift_id) ?? refuse('refused.giftNotEarned');
  const isDue = own.first === FirstGift.taken && gift.GiftId === own.next && own.cash >= gift.NeedRechargeMoney;
  if (!isDue) refuse('refused.giftNotEarned');
  give(player, gift.Reward, MoneyEvent.AccumulateRechargeReceive);
  // Cash beyond the need is not carried over: 80 toward a gift that needs 50 still leaves 0.
  // GiftIds must run without gaps, or no row will match next.
  Object.assign(own, { next: gift.GiftId + 1, cash: 0 });
});

on('GReqAccumulateGold', (_, player) => ({ accumulate_gold: till(player).paid }));

on('GReqAccumulateGiftedList', (_, player) => ({
  indexes: Array.from({ length: loyalty(player).taken }, (_one, place) => place + 1),
}));

on('GReqAccumulateGift', ({ accumulate_level }, player) => {
  const own = loyalty(player);
  // The number of levels taken is also the index of the next row: after two, only level 3 at index
  // 2 can be claimed. Past the last row this is undefined and refused.
  const level = table('ActivityRecharge').at(own.taken);
  if (accumulate_level !== own.taken + 1 || !level || till(player).paid < level.Recharge)
    refuse('refused.giftNotEarned');
  give(player, level!.Reward, MoneyEvent.AccumulateRechargeReceive);
  own.taken++;
});

on('GReqRenevalBagInfos', (_, player) => {
  const bag = nextBag(player);
  if (!bag) return {};
  const { need, worth, goods, isEarned } = bag;
  return { needReneval: need, privilege: worth, rewards: asRewards(goods), iscanget: isEarned, needRechange: need };
});

on('GReqGetRenevalBagReward', ({ needRechange }, player) => {
  const bag = nextBag(player);
  // The need must match the bag now on offer, so a late request for an earlier bag does not take
  // one with another need.
  if (!bag?.isEarned || bag.need !== needRechange) return refuse('refused.giftNotEarned');
  give(player, bag.goods, MoneyEvent.AccumulateRechargeReceive);
  bag.take();
  return { isEnd: bag.isLast };
});
