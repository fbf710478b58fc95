import { StakeKind, stakeOf } from '../../src/social/invest/stakes.ts';
import { MoneyEvent, on, pay, refuse } from '../kit/index.ts';
import { awaitOutcome, back, backed, backingOf, settle, termsOf } from '../social/backing.ts';
import { asFriend, limitsOf, otherOf, tieOf } from '../social/friends.ts';

on('GReqGoodSortList', (_, player, world) => ({
  list: backed(player).list.flatMap((backing) => {
    const friend = world.playerOf(backing.rid);
    return friend ? [{ ...backing, ...asFriend(friend) }] : [];
  }),
}));

on('GReqFriendInvest', ({ rid, index, type }, player) => {
  const [friend, terms] = [otherOf(player, rid), termsOf(index)];
  if (!tieOf(player, friend)) refuse('refused.notFriend');
  if (backingOf(player, rid)) refuse('refused.alreadyBacked');
  if (backed(player).list.length >= limitsOf(player).FriendInvestment) refuse(740623);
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
