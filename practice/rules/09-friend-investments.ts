/*
 * Lets a player put gold into friends' companies. Now and then a rival among the friends calls out
 * terms, and the player answers with the friend, the index of the terms and the kind of stake. The
 * answer is checked from the start, as the tie, the limit or the friend's level may have changed
 * since the call. Only then is the gold paid, the backing noted and its outcome awaited.
 */
import { StakeKind, stakeOf } from '../../src/social/invest/stakes.ts';
import { daily, kindOf, MoneyEvent, MsgRule, on, pay, refuse, rivalsAct } from '../kit/index.ts';
import { awaitOutcome, back, backed, backingOf, settle, termsFor, termsOf } from '../social/backing.ts';
import { callOut, OnlineMessageType } from '../social/calls.ts';
import { who } from '../social/chat.ts';
import { asFriend, circle, friendsOf, isOnBlacklist, limitsOf, otherOf, tieOf } from '../social/friends.ts';

/** A friend asks once a day. */
const offers = daily('friends-offers', () => ({ from: [] as number[] }));

rivalsAct('friend-seeks-investor', 90, (_, player) => {
  // A player with `to_follow` set is left in peace, and so is one at his limit, whose answer would
  // be refused anyway.
  if (circle(player).to_follow || backed(player).list.length >= limitsOf(player).FriendInvestment) return;
  const { from } = offers(player);
  const isNew = (rid: number): boolean => !from.includes(rid) && !backingOf(player, rid) && !isOnBlacklist(player, rid);
  const friend = friendsOf(player).find((one) => kindOf(one) === 'rival' && isNew(one.role.rid) && termsFor(one));
  if (!friend) return;
  const { Index, CompanyLevel } = termsFor(friend)!;
  from.push(friend.role.rid);
  callOut([player], OnlineMessageType.Friends, [...who(friend), CompanyLevel, [MsgRule.FriendInvestId, Index]]);
});

on('GReqGoodSortList', (_, player, world) => ({
  list: backed(player).list.flatMap((backing) => {
    const friend = world.playerOf(backing.rid);
    // The friend's fields are spread last, so they win where both have one of the same name.
    return friend ? [{ ...backing, ...asFriend(friend) }] : [];
  }),
}));

on('GReqFriendInvest', ({ rid, index, type }, player) => {
  const [friend, terms] = [otherOf(player, rid), termsOf(index)];
  if (!tieOf(player, friend)) refuse('refused.notFriend');
  if (backingOf(player, rid)) refuse('refused.alreadyBacked');
  if (backed(player).list.length >= limitsOf(player).FriendInvestment) refuse(740623);
  // Terms fit one exact level: those for level 10 are gone once the friend has reached 11.
  const isOnOffer = terms.CompanyLevel === friend.role.company_level;
  if (!isOnOffer || ![StakeKind.Normal, StakeKind.Special].includes(type)) refuse('refused.investmentGone');
  pay(player, { gold: stakeOf(terms, type).gold }, MoneyEvent.FriendInvestmentCost);
  back(player, friend, index, type);
  awaitOutcome(player, friend, index);
  return {};
});

on('GReqFriendDelete', ({ rid }, player) => {
  settle(player, backingOf(player, rid) ?? refuse('refused.investmentGone'), false);
  return {};
});
