/*
 * Gives out rewards for logging in: one for each day of a first week, one for each daily sign-in,
 * and further ones for the total of sign-ins. The week remembers the days taken, while the
 * sign-ins keep the last date and running counts that also point at the next gift.
 */
import { ConfigProto } from '../../src/net/ConfigProto.ts';
import { goodsOf, loginWeek, sevenDays, signIn, signInsOf, ymdOf } from '../activity/loginRewards.ts';
import { give, type Goods, MoneyEvent, on, refuse, table, times } from '../kit/index.ts';

on(ConfigProto.GReqSevenDayLogin, (_, player) => {
  const { day, taken } = loginWeek(player);
  return { day, award_record: taken };
});

on(ConfigProto.GReqSevenDayLoginReward, (_, player) => {
  sevenDays.require(player);
  const { day, taken } = loginWeek(player);
  if (taken.includes(day)) refuse('refused.giftTaken');
  taken.push(day);
  give(player, table('SevenDayLogin').find(({ Day }) => Day === day)?.Award as Goods, MoneyEvent.SevenDayLoginReward);
});

on('GReqSignInInfo', (_, player) => ({ rid: player.role.rid, ...signInsOf(player) }));

on('GreqSignIn', (_, player) => {
  signIn.require(player);
  const [own, today] = [signInsOf(player), ymdOf(player)];
  // Dates are numbers such as 20300415, so a later day is greater. A day before the last sign-in
  // is refused too.
  if (own.ymd >= today) refuse('refused.giftTaken');
  // From 20300415 the division leaves 203004, and the remainder is month 4.
  const month = Math.floor(today / 100) % 100;
  // The gift goes by sign-ins made, not by the day of the month: after four, place 4 is the fifth
  // gift. The count therefore goes up only at the end.
  const gift = table('SignInOfMonth').filter(({ Month }) => Month === month)[own.month_sign_in];
  // A need of 0 means that the gift is not multiplied for anyone.
  const isMultiplied = gift.VIPRewardNeed > 0 && player.role.vip_level >= gift.VIPRewardNeed;
  give(player, times(isMultiplied ? gift.VIPMultiple : 1, goodsOf(gift)), MoneyEvent.SignInReward);
  own.ymd = today;
  return { month_sign_in: ++own.month_sign_in, sign_in: ++own.sign_in };
});

on('GReqGetReward', (_, player) => {
  signIn.require(player);
  const own = signInsOf(player);
  // The level is the number of rewards taken, and so the place of the next. They can only be taken
  // in order.
  const next = table('SignInOfMonthAccumulate').at(own.reward_level);
  if (!next || own.sign_in < next.SignInTimes) return refuse('refused.signInsShort');
  give(player, goodsOf(next), MoneyEvent.SignInReward);
  return { reward_level: ++own.reward_level };
});
