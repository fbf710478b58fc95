/*
 * Lets a player pay to send a call to others, and lets rivals send calls to him. A paid request
 * finds its row and target, takes the price and passes the message to callOut. On the rivals' turn
 * a kind is drawn first, then a caller who can speak for it, and the result goes through callOut
 * as well.
 */
import { ClanAdmission } from '../../src/core/shared/clanTypes.ts';
import { OfficialDelateType } from '../../src/official/model/enums.ts';
import { type PushTarget, PushTypeGReq } from '../../src/social/messages/OnlineMessageType.ts';
import { findClan, isFull, presidentOf } from '../clan/clans.ts';
import { membership } from '../clan/membership.ts';
import {
  happened,
  isOpenTo,
  MINUTE,
  MoneyEvent,
  on,
  pay,
  type Player,
  refuse,
  rivalsAct,
  table,
} from '../kit/index.ts';
import { holdings } from '../official/government.ts';
import { callOf, callOut, OnlineMessageType as Kind } from '../social/calls.ts';
import { ChatServerTypeConfig, fellowsOf } from '../social/chat.ts';
import { friendsOf } from '../social/friends.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    /** He has paid for a call of this `OnlineMessageType`. */
    called: { kind: number };
  }
}

/** Each with the feature to which it calls. */
const FROM_TOWN: [kind: number, feature: string][] = [
  [Kind.OfficerVote, 'Official'],
  [Kind.OfficerImpeach, 'Official'],
  [Kind.Lottery, 'Ticket'],
  [Kind.Car, 'Car'],
  [Kind.AuctionHouse, 'Auction'],
  [Kind.Trade, 'TradeBtn'],
];
/** What a call to vote on an official is about: there has to be one. */
const ON_OFFICIALS = new Map<number, OfficialDelateType>([
  [Kind.OfficerVote, OfficialDelateType.Public],
  [Kind.OfficerImpeach, OfficialDelateType.Delate],
]);
const FROM_CLAN: number[] = [Kind.ClanSea, Kind.ClanPurchase, Kind.ClanLandmark, Kind.ClanTradeWar, Kind.ClanSeaInvite];
/** Below it a company is left in peace with its tutorial. */
const FIRST_LEVEL = 7;

/**
 * All but friends are drawn from those present, without the caller. An unknown target reaches
 * nobody.
 */
function reachedBy(caller: Player, target: PushTarget): Player[] {
  const others = caller.world.present.filter((other) => other !== caller);
  if (target === 'AllNeedGold') return others;
  if (target === 'ClanNeedGold') return fellowsOf(caller, ChatServerTypeConfig.Clan, others);
  if (target === 'ConsortiumNeedGold') return fellowsOf(caller, ChatServerTypeConfig.Group, others);
  return target === 'FriendNeedGold' ? friendsOf(caller) : [];
}

on('GReqPushingMessage', ({ msg_id, target_type, parameter }, player) => {
  const row = table('MessagePush').find(({ Id }) => Id === msg_id);
  // Turns the client's number back into its key, which is also the name of the price column in
  // MessagePush.
  const target = (Object.keys(PushTypeGReq) as PushTarget[]).find((column) => PushTypeGReq[column] === target_type);
  // A negative price marks a target that the call is not offered to; a price of 0 passes.
  if (!row || row.IsSystem || !target || row[target] < 0) refuse('refused.callNotOffered');
  pay(player, { silver: row[target] }, MoneyEvent.Pushing);
  callOut(reachedBy(player, target), row.Id, callOf(row.Id, player, parameter || 1));
  happened(player, 'called', { kind: row.Id });
  return {};
});

/** Whoever follows a clan's call finds a place there. */
function recruits(president: Player): boolean {
  const { world } = president;
  const clan = findClan(world, membership(president).clan_id);
  if (!clan || presidentOf(world, clan) !== president) return false;
  return clan.verify_type !== ClanAdmission.Closed && !isFull(world, clan);
}

rivalsAct('calls', 2 * MINUTE, (rival, player) => {
  const { world } = player;
  if (player.role.company_level < FIRST_LEVEL) return;
  const fellows = fellowsOf(player, ChatServerTypeConfig.Clan, world.rivals);
  // A player in a clan is invited to a trade war, one without a clan is recruited.
  const ofClans = membership(player).clan_id ? Kind.ClanTradeWarInvite : Kind.ClanRecruitment;
  // The empty array makes flatMap drop a kind whose feature is not yet open to the player.
  const ofTown = FROM_TOWN.flatMap(([kind, feature]) => (isOpenTo(player, feature) ? kind : []));
  const kind = world.dice.pick<number>([...ofTown, ofClans, ...(fellows.length ? FROM_CLAN : [])]);
  const motion = holdings(world).find((one) => one.impeach_time && one.against_type === ON_OFFICIALS.get(kind));
  // A vote call with no matching motion is dropped for this turn, and no other kind is drawn
  // instead.
  if (ON_OFFICIALS.has(kind) && !motion) return;
  // Clan kinds are voiced by fellows and recruitment by presidents with room. A kind missing from
  // this map falls to the rival whose turn it is.
  const voices = new Map(FROM_CLAN.map((one) => [one, fellows])).set(
    Kind.ClanRecruitment,
    world.rivals.filter(recruits),
  );
  const callers = voices.get(kind) ?? [rival];
  // Happens when no rival recruits; the pick below needs at least one caller.
  if (!callers.length) return;
  // A vote call carries the id of the motion in place of the usual callOf content.
  callOut([player], kind, motion ? [motion.unique_id] : callOf(kind, world.dice.pick(callers)));
});
