/*
 * Gives out one-off and daily rewards for sharing, a shortcut, host gifts and certification. Each
 * claim is checked against the player's own record, then paid, then marked, so a refused claim
 * marks nothing.
 */
import { hostGiftOfToday, hostGifts, SHARE_GIFT, shared, shareReward } from '../activity/freeSharing.ts';
import { give, type Goods, MoneyEvent, on, refuse, table, valueIn } from '../kit/index.ts';

const { InviteActivityReward } = MoneyEvent;
const TAKEN = 'refused.hostGift';

const goodsOf = (key: string): Goods => valueIn('SystemStr', key) as Goods;

on('GReqShareGetReward', (_, player) => {
  shareReward.require(player);
  const own = shared(player);
  if (!own.isPaid) give(player, SHARE_GIFT, InviteActivityReward);
  own.isPaid = true;
  return { is_shared: true };
});

// The first report of a share frees its reward, and the next one claims it.
on('GReqShare', ({ type, condition, succ }, player) => {
  const row = table('ShareReward').find((one) => one.Type === type && one.Condition === (condition ?? 0));
  if (!row) return refuse('refused.hostGift');
  const { moments } = hostGifts(player);
  // The key takes the row's Condition, so a request without a condition shares its state with
  // condition 0.
  const key = `${type}:${row.Condition}`;
  const state = moments[key] ?? 0;
  // From state 0, a successful report answers 1 without pay, the next pays and answers 2, and
  // later ones just answer 2.
  if (!succ || state === 2) return { has: state };
  if (state === 1) give(player, row.Reward as Goods, InviteActivityReward);
  return { has: (moments[key] = state + 1) };
});

on('GReqSaveMicroReward', (_, player) => {
  const own = hostGifts(player);
  // Only 1 can be claimed; 2 means paid, and other values are refused as well.
  if (own.shortcut !== 1) refuse(TAKEN);
  give(player, goodsOf('wanba_Mini_Client_Reward'), InviteActivityReward);
  own.shortcut = 2;
  return {};
});

on('GReqWanbaDailyInfo', ({ id }, player) => ({
  id,
  flag: Number(hostGiftOfToday(player).taken.includes(Number(id))),
}));

on('GReqWanbaDailyReward', ({ id }, player) => {
  const gift = table('ActivityWanbaGift').find(({ Id }) => Id === Number(id));
  const { taken } = hostGiftOfToday(player);
  if (!gift || taken.includes(gift.Id)) return refuse(TAKEN);
  give(player, gift.Reward as Goods, InviteActivityReward);
  taken.push(gift.Id);
  return {};
});

on('GReqQuillonCertificationReward', (_, player) => {
  const own = hostGifts(player);
  if (own.isCertified) refuse(TAKEN);
  give(player, goodsOf('Quillon_Certification_Reward'), InviteActivityReward);
  own.isCertified = true;
  return {};
});
