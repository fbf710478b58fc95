/*
 * Gives a tycoon's account its social ties by splitting the rivals who may have friends and own a
 * shop into separate groups. Six become friends, three apply, two are blacklisted and five are
 * marked for raids. Within a group, single members get a special state, such as an open
 * invitation.
 */
import { StakeKind } from '../../src/social/invest/stakes.ts';
import { MINUTE, MoneyEvent, pay, share } from '../kit/index.ts';
import { investmentShare } from '../market/investments.ts';
import { shopShare } from '../shop/share.ts';
import { back, termsFor } from './backing.ts';
import { apply, befriend, circle, cooperate, friendSetting, invite, mayHaveFriends, shopCount } from './friends.ts';
import { lootFrom, marked, raids } from './rivalry.ts';

/** The tycoon knows somebody in every state that the lists can show. */
export const friendsShare = share('friends', [shopShare, investmentShare], (player, { kind }) => {
  if (kind !== 'tycoon') return;
  const strangers = player.world.rivals.filter((rival) => mayHaveFriends(rival) && shopCount(rival) > 0);
  // Takes from the end and removes what it takes, so nobody lands in two groups.
  const meet = (count: number) => strangers.splice(-count);

  const friends = meet(6);
  for (const friend of friends) befriend(player, friend);
  const [inviting, invited, partner, ...free] = friends;
  invite(inviting, player);
  invite(player, invited);
  cooperate(player, partner, 12 * MINUTE);
  for (const [n, friend] of free.slice(0, 2).entries()) {
    back(player, friend, termsFor(friend)!.Index, n ? StakeKind.Normal : StakeKind.Special);
  }

  for (const applicant of meet(3)) apply(applicant, player);
  circle(player).blacklist = meet(2).map(({ role }) => role.rid);

  const rivals = meet(5);
  const [robbed, exhausted, poor] = rivals;
  marked(player).rids = rivals.map(({ role }) => role.rid);
  raids(player).made.push(robbed.role.rid);
  raids(exhausted).suffered = friendSetting('Friend_Rob_MaxTime');
  // Pays away whatever exceeds half a loot: cash 1000 and loot 301 give 850. With less cash than
  // that half, the payment is 0, not negative.
  pay(poor, { cash: Math.max(0, poor.role.cash - Math.floor(lootFrom(poor) / 2)) }, MoneyEvent.FriendRivalRob);
});
