/*
 * Clan members fight here for numbered seats in landmarks, against computer guards where a seat is
 * free and against its holder where it is taken. Handlers that name one landmark go through enter
 * first, which checks the clan's level and notes the landmark as last visited; the 'called'
 * handler reads that note later to know where help should go. Attacks by players and raids by
 * rivals share one attack routine, and a win there ends in sitDown. Seats keep their times on the
 * world's clock, so answers convert them to the player's own.
 */
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { addsToClanInfo, findClan, ownClan } from '../clan/clans.ts';
import { membership } from '../clan/membership.ts';
import { clanHoldsArenaPost } from '../contest/arena.ts';
import { fightsLeft, rivalMates, sendTeam } from '../contest/athletics.ts';
import { attackerWon, computerSide, fight, sideOf } from '../contest/battle.ts';
import {
  clanAt,
  type Landmark,
  landmarkBonus,
  landmarkOf,
  landmarkRow,
  landmarks,
  seatsOf,
  sitDown,
} from '../contest/landmarks.ts';
import {
  due,
  give,
  happened,
  MINUTE,
  MoneyEvent,
  MsgRule,
  named,
  on,
  pay,
  type Player,
  refuse,
  rivalsAct,
  sendMail,
  table,
  when,
} from '../kit/index.ts';
import { wornFrame } from '../role/frames.ts';
import { lastVisited, OnlineMessageType } from '../social/calls.ts';
import { ChatServerTypeConfig, postLine, who } from '../social/chat.ts';
import { clanHoldsMarketSeat } from './07-clan-purchase.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    joinClanLandMark: object;
  }
}

const REFUSED = { seat: 'refused.landmarkSeat', level: 18050, seated: 18034, matesSeat: 312262 } as const;
const CLEARING_ITEM = 9006;
const HELP_AFTER = 15;

/**
 * These rows also define which seats exist: Index is the seat number, so a seat without a row here
 * cannot be attacked or filled by help.
 */
const guardsOf = (type: number) => table('ClanLandmarkNpc').filter(({ Type }) => Type === type);

function enter(player: Player, type: number): Landmark {
  if (ownClan(player).level < landmarkRow(type).NeedClanLevel) refuse(REFUSED.level);
  // Noted only after the level check, so a refused visit does not change where help is sent.
  lastVisited(player).landmark = type;
  return landmarkOf(player, type);
}

const standingOf = (player: Player, { clan_id }: Landmark) => ({
  times: fightsLeft(player, 'LandMark_Challenge_Times'),
  clan_id,
  clan_name: findClan(player.world, clan_id)?.name ?? '',
});

/** A time of the world as the player's own clock shows it; 0 stays "never". */
const onHisClock = ({ seconds, world }: Player, time: number): number => time && time + seconds - world.seconds;

/**
 * Builds new objects for the answer and leaves the stored seats on world time. The rid of a seat
 * has to belong to a known player, or reading his role throws.
 */
const holdersOf = (player: Player, { seats }: Landmark) =>
  seats.map((seat) => {
    const holder = player.world.playerOf(seat.rid)!;
    const { nick, head, company_level: level } = holder.role;
    const { clan_id: clanId, clan_name } = membership(holder);
    // With the world at 1000 and the player's clock at 1300, an end of 1600 is sent as 1900: 600
    // seconds are left on either clock.
    const protect_time = onHisClock(player, seat.protect_time);
    const occeuped_time = onHisClock(player, seat.occeuped_time);
    return { ...seat, protect_time, occeuped_time, nick, head, hanger_id: wornFrame(holder), level, clanId, clan_name };
  });

/**
 * Returns the battle whether won or lost; a lost one changes no seat. The side is a parameter so
 * that a player's request can pass the team from sendTeam, while a raiding rival falls back to
 * sideOf.
 */
function attack(attacker: Player, landmark: Landmark, seat: number, side = sideOf(attacker)) {
  const { type } = landmark;
  const held = landmark.seats.find((one) => one.seat === seat);
  const holder = held && attacker.world.playerOf(held.rid);
  // Looked up even if somebody holds the seat, so that a number outside the table is refused in
  // both cases.
  const guards = guardsOf(type).find(({ Index }) => Index === seat) ?? refuse(REFUSED.seat);
  const battle = fight(side, holder ? sideOf(holder) : computerSide(guards));
  if (!attackerWon(battle)) return battle;
  sitDown(attacker, landmark, seat);
  // The holder was read before sitDown, so the mail reaches the one who lost the seat. Cash is
  // given only for a seat won from the guards.
  if (holder)
    sendMail(holder, SecretaryType.RClanLandMarkSeatBeRob, {
      detail: [...who(attacker), [MsgRule.LandMarkType, type]],
      hidden: [type],
    });
  else give(attacker, { cash: landmarkRow(type).GetCash }, MoneyEvent.ClanLandMark);
  return battle;
}

addsToClanInfo((player) => ({
  land_mark_add: landmarkBonus(player),
  land_mark_times: fightsLeft(player, 'LandMark_Challenge_Times'),
}));

on('GReqClanActivityOccupied', (_, player) => {
  ownClan(player);
  return {
    arena: Number(clanHoldsArenaPost(player)),
    group_buy: Number(clanHoldsMarketSeat(player)),
    land_mark: Number(landmarkBonus(player) > 0),
  };
});

/** As the landmark's own page counts: the seats of the player's clan, and how long he has held his own. */
on('GReqClanLandMarkUI', (_, player, world) => ({
  list: table('ClanLandmark').map(({ Type }) => {
    // Uses landmarkOf and not enter: the overview also lists landmarks above the clan's level, and
    // looking at it does not count as a visit.
    const landmark = landmarkOf(player, Type);
    const { clan_id, clan_name } = standingOf(player, landmark);
    const mates = seatsOf(world, landmark, membership(player).clan_id);
    const own = mates.find(({ rid }) => rid === player.role.rid);
    const occeuped_time = onHisClock(player, own?.occeuped_time ?? 0);
    return { landMark_id: Type, clan_id, clan_name, member_num: mates.length, occeuped_time };
  }),
}));

on('GReqClanLandMarkList', ({ land_mark_id }, player) => {
  const landmark = enter(player, land_mark_id);
  return { ...standingOf(player, landmark), list: holdersOf(player, landmark) };
});

on('GReqClanLandMarkPk', ({ land_mark_id, seat }, player, world) => {
  const landmark = enter(player, land_mark_id);
  const held = landmark.seats.find((one) => one.seat === seat);
  // A player can hold one seat in a landmark, so he is turned away even when he asks for a
  // different one.
  if (landmark.seats.some(({ rid }) => rid === player.role.rid)) refuse(REFUSED.seated);
  if (held && clanAt(world, held) === ownClan(player).id) refuse(REFUSED.matesSeat);
  if (held && held.protect_time > world.seconds) refuse('refused.landmarkProtected');
  // The team is sent only after the checks above, so a request they refuse does not reach
  // sendTeam.
  const battle = attack(player, landmark, seat, sendTeam(player, 'LandMark_Challenge_Times'));
  happened(player, 'joinClanLandMark', {});
  return { ...standingOf(player, landmark), memberList: holdersOf(player, landmark), battle };
});

on('GReqClanLandMarkCleanCd', ({ land_mark_id, seat }, player, world) => {
  const held = enter(player, land_mark_id).seats.find((one) => one.seat === seat) ?? refuse(REFUSED.seat);
  if (clanAt(world, held) === ownClan(player).id) refuse(REFUSED.matesSeat);
  // The client counts only whole seconds that are left, so the one that has begun is not charged.
  const left = held.protect_time - world.seconds - 1;
  // If one item's Value were 60, 200 seconds of protection would leave 199 to charge and cost 4
  // items. With one second left, or none, the result is not above zero and nothing is paid.
  const num = Math.ceil(left / Number(table('Item').find(({ Key }) => Key === CLEARING_ITEM)!.Value));
  if (num > 0) pay(player, { item: [{ id: CLEARING_ITEM, num }] }, MoneyEvent.ClanLandMark);
  held.protect_time = 0;
  return {};
});

/**
 * Runs some time after the call, so clan and free seats are looked up afresh. The mate takes the
 * last free seat in the table without a fight; if no mate or no seat is free, nothing happens.
 */
const helpComes = due('landmark-help', (player, { type }: { type: number }) => {
  if (!membership(player).clan_id) return;
  const landmark = landmarkOf(player, type);
  const mate = rivalMates(player).find(({ role }) => !landmark.seats.some(({ rid }) => rid === role.rid));
  const free = guardsOf(type).findLast(({ Index }) => !landmark.seats.some(({ seat }) => seat === Index));
  if (!mate || !free) return;
  sitDown(mate, landmark, free.Index);
  postLine(mate, ChatServerTypeConfig.Clan, named('contest.seated'));
});

when('called', (player, { kind }) => {
  const type = lastVisited(player).landmark;
  // The landmark is fixed at the moment of the call; visiting another one before help arrives does
  // not redirect it.
  if (kind === OnlineMessageType.ClanLandmark && player.world.isLively) helpComes.after(player, HELP_AFTER, { type });
});

rivalsAct('landmark-raids', 4 * MINUTE, (rival, player) => {
  // Equal ids also cover the case that neither of the two has a clan.
  if (membership(rival).clan_id === membership(player).clan_id) return;
  for (const landmark of landmarks(player.world).list) {
    const open = landmark.seats.find(
      ({ rid, protect_time }) => rid === player.role.rid && protect_time <= player.world.seconds,
    );
    // A raid makes at most one attack, won or lost, because the return ends the loop. A rival
    // already seated in this landmark passes on to the next.
    if (open && !landmark.seats.some(({ rid }) => rid === rival.role.rid))
      return void attack(rival, landmark, open.seat);
  }
});
