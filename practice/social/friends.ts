// Who is whose friend, who has asked whom, whose shops cooperate, and who is blocked.
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { SalesAdditionType } from '../../src/shop/model/enums.ts';
import { company } from '../company.ts';
import {
  corner,
  due,
  incomeOf,
  isOpenTo,
  kindOf,
  MINUTE,
  type Player,
  refuse,
  rivalsAct,
  settingIn,
  table,
} from '../kit/index.ts';
import { isShop } from '../land/ground.ts';
import { housesAround } from '../land/surroundings.ts';
import { clearRedPoint, raiseRedPoint } from '../redPoints.ts';
import { wornFrame } from '../role/frames.ts';
import { additionRow, addsSales } from '../shop/figures.ts';
import { deriveShops } from '../shop/shops.ts';

/** Both friends keep the same. */
export interface Tie {
  rid: number;
  /** Who has invited to cooperate and waits for the answer; 0 for nobody. */
  inviter: number;
  /** When the last cooperation ends. */
  until: number;
}

const COOPERATION = 15 * MINUTE;
/** So many blocks away a friend's shop still helps. */
const REACH = 4;
/** Rivals do not ask while so many applications wait. */
const PATIENCE = 3;

/**
 * Each relation is kept on both sides: a tie in both lists of ties, an application in asked of the
 * one and askedBy of the other. Change them through the functions below, which write both.
 */
export const circle = corner('friends', () => ({
  ties: [] as Tie[],
  asked: [] as number[],
  askedBy: [] as number[],
  blacklist: [] as number[],
  /** 1 for one who wants no news of friends. */
  to_follow: 0,
}));

export const friendSetting = (key: string): number => settingIn('System', key);
/**
 * Rows are found by position: level 1 is row 0, so the table must list the levels in order without
 * gaps.
 */
export const limitsOf = ({ role }: Player) => table('CompanyLevel')[role.company_level - 1];

export const mayHaveFriends = (player: Player): boolean => isOpenTo(player, 'Friend');

/** Another company that a request names. */
export function otherOf(player: Player, rid: number): Player {
  const other = player.world.playerOf(rid);
  // A company's own id is refused like an unknown one, so callers never get the player back as its
  // own friend.
  return other && other !== player ? other : refuse('refused.noSuchCompany');
}

/** Companies that were begun afresh are gone. */
export const companiesOf = ({ world }: Player, rids: readonly number[]): Player[] =>
  rids.flatMap((rid) => world.playerOf(rid) ?? []);

export const tieOf = (player: Player, other: Player): Tie | undefined =>
  circle(player).ties.find(({ rid }) => rid === other.role.rid);

export const friendsOf = (player: Player): Player[] =>
  companiesOf(
    player,
    circle(player).ties.map(({ rid }) => rid),
  );

/**
 * Counts the companies that still exist, not the ties, so a tie to one that is gone takes up no
 * room.
 */
export const hasRoom = (player: Player): boolean => friendsOf(player).length < limitsOf(player).Friend;
export const isOnBlacklist = (player: Player, rid: number): boolean => circle(player).blacklist.includes(rid);
export const shopCount = (player: Player): number => company(player).shops.length;

/** Of one who is away too, whose shops nobody has reckoned lately. */
export function presentIncome(player: Player): number {
  // Must come before incomeOf, which would otherwise go by shops as they were last reckoned.
  deriveShops(player);
  return incomeOf(player);
}

/** As the lists of friends, applications and investments name a company. */
export function asFriend(player: Player) {
  const { rid, nick: name, company_level: level, head: head_id } = player.role;
  return { rid, name, level, head_id, hanger_id: wornFrame(player) };
}

/** As the lists of rivals and of the blocked do. */
export function asStranger(player: Player) {
  const { rid, nick, company_level, head } = player.role;
  return { rid, nick, company_level, head, hanger_id: wornFrame(player), expect_income: presentIncome(player) };
}

const bothWays = (a: Player, b: Player): [Player, Player][] => [
  [a, b],
  [b, a],
];

export const without = (rids: readonly number[], other: Player): number[] =>
  rids.filter((rid) => rid !== other.role.rid);

/** This dot is never kept: it has the client fetch its list. */
export const tellListChanged = (player: Player): void =>
  player.push('GResRedPointInfo', { red_point_type: RedPointType.FriendNotApply, red_point_id: 0 });

// ── Applications ─────────────────────────────────────────────────────────────────────────────────────────────────

export function apply(from: Player, to: Player): void {
  // Clears an earlier application first, so asking twice leaves a single entry on either side.
  dropApplication(from, to);
  circle(from).asked.push(to.role.rid);
  circle(to).askedBy.push(from.role.rid);
  raiseRedPoint(to, RedPointType.FriendApply);
  if (kindOf(to) === 'rival' && from.world.isLively) rivalAccepts.after(from, 8, { rid: to.role.rid });
}

export function dropApplication(from: Player, to: Player): void {
  circle(from).asked = without(circle(from).asked, to);
  circle(to).askedBy = without(circle(to).askedBy, from);
}

export function befriend(a: Player, b: Player): void {
  // Removes an old tie first, so befriending twice makes no duplicate; it also resets any
  // invitation or cooperation between the two.
  part(a, b);
  for (const [one, other] of bothWays(a, b)) {
    // Runs in both directions, so applications that crossed each other are both settled.
    dropApplication(one, other);
    circle(one).ties.push({ rid: other.role.rid, inviter: 0, until: 0 });
  }
}

export function part(a: Player, b: Player): void {
  for (const [one, other] of bothWays(a, b)) {
    circle(one).ties = circle(one).ties.filter(({ rid }) => rid !== other.role.rid);
  }
}

const rivalAccepts = due('friend-accepts', (player, { rid }: { rid: number }) => {
  const rival = otherOf(player, rid);
  // The application may have been withdrawn or settled during the wait, and then nothing happens.
  if (!circle(player).asked.includes(rid)) return;
  // Room is checked only now, as either list may have filled up since the application. If one is
  // full, the application is dropped without a tie.
  if (hasRoom(player) && hasRoom(rival)) {
    befriend(player, rival);
    rivalInvites.after(player, 15, { rid });
  } else {
    dropApplication(player, rival);
  }
  tellListChanged(player);
});

rivalsAct('friend-applies', MINUTE, (rival, player) => {
  const { askedBy } = circle(player);
  // Both companies need friends unlocked and a free place; the player must also have fewer than
  // three applications waiting.
  if (askedBy.length >= PATIENCE || ![rival, player].every((one) => mayHaveFriends(one) && hasRoom(one))) return;
  if (!tieOf(player, rival) && !isOnBlacklist(player, rival.role.rid)) apply(rival, player);
});

// ── Cooperation ──────────────────────────────────────────────────────────────────────────────────────────────────

export function canInvite(player: Player, friend: Player): boolean {
  const tie = tieOf(player, friend);
  if (isOnBlacklist(friend, player.role.rid)) return false;
  // Needs a tie with no invitation open in either direction, an ended cooperation and a friend who
  // owns a shop. A cooperation that ends this very second counts as over, which matches
  // partnersOf.
  return !!tie && !tie.inviter && tie.until <= player.seconds && shopCount(friend) > 0;
}

export function invite(from: Player, to: Player): void {
  // Both ties get the same inviter. Compared with the tie's rid it tells the direction: equal
  // means the friend waits for an answer, otherwise the invitation is one's own.
  setTie(from, to, { inviter: from.role.rid });
  raiseRedPoint(to, RedPointType.Friend);
  tellListChanged(to);
}

export function cooperate(a: Player, b: Player, seconds = COOPERATION): void {
  setTie(a, b, { inviter: 0, until: a.seconds + seconds });
  for (const one of [a, b]) {
    // The dot stands for all open invitations, so it goes only when no other friend still waits
    // for this company's answer. Its own invitations to others do not keep it lit.
    if (!circle(one).ties.some(({ rid, inviter }) => inviter === rid)) clearRedPoint(one, RedPointType.Friend);
  }
}

function setTie(a: Player, b: Player, change: Partial<Tie>): void {
  // Without a tie the change lands on a throwaway object, so nothing is stored and nothing fails.
  for (const [one, other] of bothWays(a, b)) Object.assign(tieOf(one, other) ?? {}, change);
}

const mayBeInvitedBy = (player: Player, rival: Player): boolean =>
  canInvite(player, rival) && !isOnBlacklist(player, rival.role.rid);

const rivalInvites = due('friend-invites', (player, { rid }: { rid: number }) => {
  const rival = otherOf(player, rid);
  // Checked afresh because the two may have parted, blocked each other or begun to cooperate
  // during the wait.
  if (mayBeInvitedBy(player, rival)) invite(rival, player);
});

rivalsAct('friends-cooperate', 20, (_, player) => {
  const rivals = friendsOf(player).filter((friend) => kindOf(friend) === 'rival');
  // The tie surely exists, since these rivals were drawn from the player's own ties.
  const invited = rivals.filter((rival) => tieOf(player, rival)!.inviter === player.role.rid);
  // Invitations are answered before free rivals are sought, so one that has just agreed is not
  // picked to invite again.
  for (const rival of invited) cooperate(player, rival);
  if (invited.length) tellListChanged(player);
  const free = rivals.filter((rival) => mayBeInvitedBy(player, rival));
  // At most one rival invites at a time, and only in one out of four tries.
  if (free.length && player.world.dice.chance(0.25)) invite(player.world.dice.pick(free), player);
});

export const partnersOf = (player: Player): Player[] =>
  companiesOf(
    player,
    circle(player).ties.flatMap(({ rid, until }) => (until > player.seconds ? [rid] : [])),
  );

addsSales(SalesAdditionType.SAT_FRIEND_COOR, (player, shop, holdings, ground) => {
  // Rivals get nothing from this, nor do shops reckoned for holdings other than the company's own.
  const partners = kindOf(player) === 'rival' || holdings !== company(player) ? [] : partnersOf(player);
  if (!partners.length) return 0;
  const near = housesAround(ground, shop, REACH);
  const theirs = near.filter(({ owner, building }) => isShop(building.building_type) && partners.includes(owner));
  // Counts shops, not partners: three partner shops within reach at a Value of 5 add 15, even if
  // one friend owns them all.
  return theirs.length * additionRow(SalesAdditionType.SAT_FRIEND_COOR).Value;
});
