/*
 * Answers requests for gift packs, preferential boxes, limited gifts and panic-buying gifts. Their
 * states are kept by the activity modules, while the handlers here pay out the contents, all under
 * one money event.
 */
import { PackState } from '../../src/activity/reward/offers/packs/PackState.ts';
import { IGoldType } from '../../src/core/shared/paidGoods.ts';
import { boxesOf, boxOf, packsOf, takeLimited, useBox } from '../activity/offersPacks.ts';
import { rushBuy, rushPack, rushStateOf, takeRushPack } from '../activity/offersLimited.ts';
import { give, MoneyEvent, on, refuse, seasonOf, table, together } from '../kit/index.ts';

on('GReqGiftView', (_, player) => {
  const { states, extraTime } = packsOf(player);
  return { list: states.map((state, sub_type) => ({ sub_type, state })), left_time: extraTime };
});

on('GReqReceiveGift', ({ type, sub_type }, player) => {
  const { states, extra, put } = packsOf(player);
  // sub_type indexes both states and the BuyGift table, so the two must keep the same order. An
  // index outside states gives undefined and is refused too.
  if (type !== IGoldType.gift || states[sub_type!] !== PackState.bought) refuse('refused.giftNotEarned');
  const { Content } = table('BuyGift')[sub_type!];
  // Only the pack at index 0 carries the extra goods on top of its contents.
  give(player, sub_type === 0 ? together(Content, extra) : Content, MoneyEvent.GiftPackReceive);
  // Moves the pack out of the bought state, so that a second request fails the check above.
  put(sub_type!, PackState.received);
});

on('GReqPreferentialGiftInfos', (_, player) => ({ infos: boxesOf(player) }));

on('GReqPreferentialGiftReward', ({ type }, player) => {
  useBox(player, type!);
  give(player, boxOf(type!).Rewards, MoneyEvent.GiftPackReceive);
});

on('GReqLimitGiftReward', ({ type }, player) => give(player, takeLimited(player, type!), MoneyEvent.GiftPackReceive));

on('GReqAllPanicBuyingGift', (_, player) => ({
  list: table('BuyLimitGift').map(({ Type }) => ({ level: Type, ...rushStateOf(player, Type) })),
  is_open: Number(rushBuy.isOn(player)),
  end_time: seasonOf(player).end,
}));

on('GReqPanicBuyingGift', ({ level }, player) => rushStateOf(player, rushPack(level!).Type));

on('GeqReceivePanicBuyingGift', ({ level }, player) => {
  takeRushPack(player, level!);
  give(player, rushPack(level!).Content, MoneyEvent.GiftPackReceive);
});
