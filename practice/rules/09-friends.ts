/*
 * Runs a player's circle of friends: the list and its gifts, cooperation between shops, search and
 * applications, and the blacklist. A `rid` from the client is first turned into a company, by
 * `friendOf` where only a friend will do. The applications and the blacklist live in `circle`:
 * adding someone files an application, an answer turns it into a tie or drops it, and blocking
 * drops it too. Where an answer also changes the other side's list, `tellListChanged` lets that
 * side know.
 */
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { isGiftable } from '../../src/social/friends/present/giftable.ts';
import {
  addStacks,
  addsToRole,
  celebrateIncome,
  diceFor,
  happened,
  HOUR,
  kindOf,
  MsgRule,
  on,
  type Player,
  refuse,
  sendMail,
  stacksOf,
  takeStacks,
  when,
} from '../kit/index.ts';
import { lastSeen } from '../clan/clans.ts';
import { who } from '../social/chat.ts';
import { translated } from '../kit/texts.ts';
import { clearRedPoint } from '../redPoints.ts';
import * as friends from '../social/friends.ts';
import { circle, companiesOf, friendsOf, hasRoom, otherOf, shopCount, tieOf } from '../social/friends.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    applyFriendTimes: object;
    /**
     * `count` is the number of friends dealt with, since inviting or accepting all of them at once
     * is told as a single happening.
     */
    friendCoopTime: { count: number };
  }
}

const OTHERS_LIST_IS_FULL = 37004;
/**
 * Values of `type` in an answer to applications. Only `ACCEPT` makes friends; anything else drops
 * the application, and `REFUSE_ALL` does so for everyone who waits.
 */
const [ACCEPT, REFUSE_ALL] = [1, 2];
const [MOST_FOUND, RECOMMENDED] = [20, 8];

const shopsOf = (companies: Player[]): number => companies.reduce((sum, one) => sum + shopCount(one), 0);

const asCandidate = (other: Player) => ({
  ...friends.asFriend(other),
  cooperate_num: shopCount(other),
  yes_income: friends.presentIncome(other),
});

/**
 * What comes back surely has a tie to the player, and code below relies on that when it reads
 * `tieOf(...)!` without a check.
 */
function friendOf(player: Player, rid: number): Player {
  const other = otherOf(player, rid);
  return tieOf(player, other) ? other : refuse('refused.notFriend');
}

/** 0 means all of them. */
const named = (player: Player, rid: number): Player[] => (rid ? [friendOf(player, rid)] : friendsOf(player));

/**
 * A rival has no login to look up, so a draw of 1 to 30 hours before the present stands for it: a
 * 5 means five hours ago.
 */
const lastOnline = (friend: Player): number =>
  kindOf(friend) === 'rival'
    ? friend.seconds - diceFor('last-seen', friend.role.rid).between(1, 30) * HOUR
    : lastSeen(friend);

// The first shop total takes in all friends, the second only the partners. `expect_income` is told
// for each friend, whether he cooperates or not.
on('GReqFriendList', (_, player) => ({
  friend_num: friendsOf(player).length,
  cooperate_shop_num: shopsOf(friendsOf(player)),
  cooperating_shop_num: shopsOf(friends.partnersOf(player)),
  rid_ids: circle(player).asked,
  list: friendsOf(player).map((friend) => ({
    ...friends.asFriend(friend),
    cooperate_num: shopCount(friend),
    cooperate_rid: tieOf(player, friend)!.inviter,
    cooperate_time: tieOf(player, friend)!.until,
    is_online: friend.line ? 1 : 0,
    last_offline_time: lastOnline(friend),
    expect_income: friends.presentIncome(friend),
  })),
}));

on('GReqDeleteFriends', ({ rid }, player) => {
  const friend = friendOf(player, rid);
  friends.part(player, friend);
  // Only the former friend is told; the player who asked gets the reply.
  friends.tellListChanged(friend);
  return {};
});

on('GReqFriendSetting', ({ to_follow }, player) => {
  circle(player).to_follow = to_follow ? 1 : 0;
  return {};
});

addsToRole((player) => ({ role_detail: { friend_to_follow: circle(player).to_follow } }));

on('GReqGiveFriends', ({ item_id, expire_time, friend_id }, player) => {
  const friend = friendOf(player, friend_id);
  if (!isGiftable(item_id)) refuse('refused.notGiftable');
  // The same item can lie in several stacks with different expiry times, so both must match.
  const stack = stacksOf(player).find((one) => one.item_id === item_id && one.expire_time === expire_time);
  // A copy with number 1, so one piece goes for each request, however large the stack. The same
  // copy is taken and added, which carries the expiry time over to the friend.
  const gift = { ...(stack ?? refuse('refused.items')), number: 1 };
  takeStacks(player, [gift]);
  addStacks(friend, [gift]);
  sendMail(friend, SecretaryType.MFriendGive, { from: player, detail: [...who(player), [MsgRule.ItemID, item_id]] });
  return {};
});

// ── Cooperation ──────────────────────────────────────────────────────────────────────────────────────────────────

on('GReqFriendCooperate', ({ rid }, player) => {
  // When all are meant, friends who can't be invited are passed over. Of three with one such, two
  // are invited and the count is 2. Only when nobody is left is the request refused.
  const free = named(player, rid).filter((friend) => friends.canInvite(player, friend));
  if (!free.length) refuse(740678);
  for (const friend of free) friends.invite(player, friend);
  happened(player, 'friendCoopTime', { count: free.length });
  return {};
});

on('GReqFriendCooperateApply', ({ rid }, player) => {
  // The inviter has to be the friend himself, so a player can't accept an invitation that he sent.
  const inviting = named(player, rid).filter((friend) => tieOf(player, friend)!.inviter === friend.role.rid);
  if (!inviting.length) refuse(740679);
  for (const friend of inviting) {
    friends.cooperate(player, friend);
    friends.tellListChanged(friend);
  }
  happened(player, 'friendCoopTime', { count: inviting.length });
  // Once after the loop, when all the new partnerships are in place.
  celebrateIncome(player);
  return {};
});

// ── Search and applications ──────────────────────────────────────────────────────────────────────────────────────

// A part of the name will do, in either language: the field is too short for a whole English one.
on('GReqFriendSearch', ({ name }, _, world) => {
  // A missing or empty name is refused, because every name contains the empty text and all
  // companies would fit.
  const sought = name?.toLowerCase() || refuse(740690);
  // Blanks are taken out of the company's name and case is ignored, so `redstar` finds `Red Star`.
  const fits = ({ role }: Player): boolean =>
    [role.nick, translated(role.nick, 'En')].some((nick) => nick.replaceAll(' ', '').toLowerCase().includes(sought));
  return { friends: world.companies.filter(fits).slice(0, MOST_FOUND).map(asCandidate) };
});

on('GReqRecommendFriends', (_, player, world) => {
  const { asked, blacklist } = circle(player);
  // People not worth recommending: the player himself, his friends, those he has already asked and
  // those he has blocked.
  const known = [player, ...friendsOf(player), ...companiesOf(player, [...asked, ...blacklist])];
  const distance = ({ role }: Player): number => Math.abs(role.company_level - player.role.company_level);
  const strangers = world.companies.filter((other) => friends.mayHaveFriends(other) && !known.includes(other));
  // `filter` has made a new array, so sorting leaves the world's own order alone. For a player at
  // level 10, levels 9 and 11 are equally near and keep the order they had.
  const nearest = strangers.sort((a, b) => distance(a) - distance(b));
  return { friend: nearest.slice(0, RECOMMENDED).map(asCandidate) };
});

on('GReqFriendAdd', ({ rid }, player) => {
  const other = otherOf(player, rid);
  if (tieOf(player, other)) refuse('refused.alreadyFriend');
  if (circle(player).asked.includes(rid)) refuse(740697);
  // Both sides must be allowed to have friends, and below both need room. The two full lists have
  // their own messages, so the player learns whose it is.
  if (![player, other].every(friends.mayHaveFriends)) refuse(740738);
  if (!hasRoom(player)) refuse(740698);
  if (!hasRoom(other)) refuse(OTHERS_LIST_IS_FULL);
  // Here the other's blacklist is searched for the player, not the other way round.
  if (friends.isOnBlacklist(other, player.role.rid)) refuse('refused.blockedByOther');
  friends.apply(player, other);
  happened(player, 'applyFriendTimes', {});
  return {};
});

on('GReqFriendApplyList', (_, player) => {
  // Opening the list is what clears the red point; the applications themselves stay until they are
  // answered.
  clearRedPoint(player, RedPointType.FriendApply);
  return { list: companiesOf(player, circle(player).askedBy).map(asCandidate) };
});

on('GReqFriendOperation', ({ type, operation_rid }, player) => {
  const waiting = companiesOf(player, circle(player).askedBy);
  // `REFUSE_ALL` takes everyone who waits and ignores `operation_rid`. Any other type leaves only
  // the company named.
  const meant = waiting.filter(({ role }) => type === REFUSE_ALL || role.rid === operation_rid);
  if (!meant.length) refuse('refused.noApplication');
  for (const other of meant) {
    // The applicant comes first and the one who was asked second. Room is checked again here,
    // since either list may have filled up while the application waited.
    if (type !== ACCEPT) friends.dropApplication(other, player);
    else if (!hasRoom(player)) refuse(740702);
    else if (!hasRoom(other)) refuse(OTHERS_LIST_IS_FULL);
    else friends.befriend(player, other);
    friends.tellListChanged(other);
  }
  return {};
});

// ── Blacklist ────────────────────────────────────────────────────────────────────────────────────────────────────

when('login', (player) => {
  const list = circle(player).blacklist;
  // Sent only when there is something on it.
  if (list.length) player.push('GResSimpleBlackList', { list });
});

on('GReqBlackFriendList', (_, player) => ({
  list: companiesOf(player, circle(player).blacklist).map(friends.asStranger),
}));

on('GReqAddBlackFriend', ({ rid }, player) => {
  const blocked = otherOf(player, rid);
  // The company is taken out before counting and then put at the end. Blocking someone twice
  // therefore leaves one entry, and works even when the list is full: of 50 with him among them,
  // 49 are counted.
  const others = friends.without(circle(player).blacklist, blocked);
  if (others.length >= friends.friendSetting('Friend_BlackList_Num')) refuse(740773);
  circle(player).blacklist = [...others, rid];
  // An application from the blocked company goes too, or it would still wait for an answer.
  friends.dropApplication(blocked, player);
  return {};
});

on('GReqRemoveBlackFriend', ({ rid }, player) => {
  // A `rid` that is not on the list changes nothing.
  circle(player).blacklist = circle(player).blacklist.filter((other) => other !== rid);
  return {};
});
