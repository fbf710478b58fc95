// The landmarks' seats. A clan with enough of them controls the landmark, and all its members sell more.
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { SalesAdditionType } from '../../src/shop/model/enums.ts';
import { type Clan, clanSetting, findClan, membersOf } from '../clan/clans.ts';
import { membership } from '../clan/membership.ts';
import { remind } from '../clan/posts.ts';
import {
  corner,
  diceFor,
  dueInWorld,
  MINUTE,
  MsgRule,
  type Player,
  refuse,
  table,
  when,
  type World,
} from '../kit/index.ts';
import type { Argument } from '../kit/mail.ts';
import { addsSales } from '../shop/figures.ts';
import { insignia } from '../social/chat.ts';
import { rivalMates } from './athletics.ts';

/** Seats are shared, so their times are the world's. */
export interface Seat {
  seat: number;
  rid: number;
  /**
   * 0 for a seat taken without protection.
   */
  protect_time: number;
  /** When he has to get up. */
  occeuped_time: number;
}

export interface Landmark {
  type: number;
  /**
   * In the order in which they were taken, so a seat is found by its number and not by its index.
   */
  seats: Seat[];
  /** The clan in control, or 0. */
  clan_id: number;
  /** Rivals sit down anew after this time. */
  seatedUntil: number;
}

/** The rivals are found to have sat for so long. */
const HEAD_START = 5 * MINUTE;

export const landmarks = corner('landmarks', () => ({ list: [] as Landmark[] }));

export const landmarkRow = (type: number) =>
  table('ClanLandmark').find(({ Type }) => Type === type) ?? refuse('refused.landmarkSeat');

/**
 * 0 where no company is found or it has no clan; `settle` clears such seats.
 */
export function clanAt(world: World, { rid }: Seat): number {
  const holder = world.playerOf(rid);
  return holder ? membership(holder).clan_id : 0;
}

export const seatsOf = (world: World, { seats }: Landmark, clanId: number): Seat[] =>
  seats.filter((seat) => clanAt(world, seat) === clanId);

/**
 * Clan 0 has to give nothing: it also marks landmarks that nobody controls, and a player without a
 * clan would otherwise be credited with all of those.
 */
const controlledBy = (world: World, clanId: number): number[] =>
  landmarks(world).list.flatMap(({ type, clan_id }) => (clanId && clan_id === clanId ? [type] : []));

/** In thousandths. */
export const landmarkBonus = (player: Player): number =>
  controlledBy(player.world, membership(player).clan_id).reduce((sum, type) => sum + landmarkRow(type).Addtion, 0);

/**
 * Builds the whole list anew, so it can be called after any change of control or clan.
 */
function wearInsignia(player: Player): void {
  insignia(player).clan_land_mark_id = controlledBy(player.world, membership(player).clan_id);
}

/** Lets go whoever's time is up, and finds who is in control. A tie stays with the clan that has it. */
function settle(world: World, landmark: Landmark): void {
  const { type, clan_id: before } = landmark;
  landmark.seats = landmark.seats.filter((seat) => seat.occeuped_time > world.seconds && clanAt(world, seat));
  const count = (clanId: number): number => seatsOf(world, landmark, clanId).length;
  // The sort is stable and the clan in control stands first, so it wins a tie: with two seats
  // each, the clan from before stays ahead of the newcomer.
  const [leader] = [before, ...landmark.seats.map((seat) => clanAt(world, seat))].sort((a, b) => count(b) - count(a));
  // Leading is not enough. With a `ControlNeedNum` of 3, a leader with two seats leaves the
  // landmark to nobody, even if he controlled it before.
  landmark.clan_id = count(leader) >= landmarkRow(type).ControlNeedNum ? leader : 0;
  // Settling is repeated at every look, and this keeps the letters to real changes of control.
  if (landmark.clan_id === before) return;
  world.companies.forEach(wearInsignia);
  const [loser, winner] = [before, landmark.clan_id].map((id) => findClan(world, id));
  const tell = (clan: Clan | undefined, letter: SecretaryType, ...detail: Argument[]): void => {
    for (const member of clan ? membersOf(world, clan) : []) remind(member, letter, ...detail);
  };
  const name = [MsgRule.LandMarkType, type] as const;
  // The winner hears first. The former clan then gets one of two letters, depending on whether its
  // hold merely ran out or another clan took over.
  tell(winner, SecretaryType.RClanHoldLandMark, name, String(type));
  if (!winner) tell(loser, SecretaryType.RClanLandMarkExpire, name);
  else tell(loser, SecretaryType.RClanLoseLandMark, [MsgRule.ClanId, winner.id], winner.name, name, String(type));
}

/**
 * Carries only the type, and looks the landmark up when the time comes.
 */
const seatEnds = dueInWorld('landmark-seat-ends', (world, { type }: { type: number }) => {
  const landmark = landmarks(world).list.find((one) => one.type === type);
  if (landmark) settle(world, landmark);
});

/** Whoever sat there gets up. */
export function sitDown(
  player: Player,
  landmark: Landmark,
  seat: number,
  { since = 0, isProtected = true } = {},
): void {
  const { world, role } = player;
  const { type } = landmark;
  // `since` is how long he is taken to have sat already, and shortens his stay by as much. The
  // time of the scheduled end is also kept on the seat, where `settle` compares it with the clock.
  const occeuped_time = seatEnds.after(world, clanSetting('LandMark_Auto_Get_Off_Time') - since, { type });
  const protect_time = isProtected ? world.seconds + landmarkRow(type).ProtectionTime : 0;
  // Replaces whoever had this seat number, protected or not, so a caller has to check
  // `protect_time` first. Another seat that the same company holds here is left alone.
  landmark.seats = [
    ...landmark.seats.filter((one) => one.seat !== seat),
    { seat, rid: role.rid, protect_time, occeuped_time },
  ];
  settle(world, landmark);
}

/** At odd landmarks the player's clan is one seat short of control; at even ones a rival clan has it. */
function seatRivals(player: Player, landmark: Landmark): void {
  const { world } = player;
  const { type } = landmark;
  const others = world.rivals.filter((rival) => membership(rival).clan_id !== membership(player).clan_id);
  // Only clans with enough rivals to control the landmark by themselves are considered.
  const clans = [...new Set(others.map((rival) => membership(rival).clan_id))]
    .map((id) => others.filter((rival) => membership(rival).clan_id === id))
    .filter((members) => members.length >= landmarkRow(type).ControlNeedNum);
  const dice = diceFor('landmark', type, landmark.seatedUntil);
  // Sorted from the weakest to the strongest, so `foes[0]` is the weakest and `foes.at(-1)` the
  // strongest.
  const foes = dice.pick(clans).sort((a, b) => a.role.company_level - b.role.company_level);
  const mates = dice.shuffled(rivalMates(player));
  // The index plus one is the seat. Seat 1 stays free, and seat 5 tips the balance: two mates
  // against two foes at odd types, one against three at even ones.
  const plan = [undefined, mates[0], foes.at(-1), foes[0], type % 2 ? mates[1] : foes[1]];
  for (const [index, rival] of plan.entries()) {
    // Passes over gaps in the plan, seats that are taken and rivals who already sit here, so no
    // player is driven out.
    if (!rival || landmark.seats.some(({ seat, rid }) => seat === index + 1 || rid === rival.role.rid)) continue;
    sitDown(rival, landmark, index + 1, { since: HEAD_START, isProtected: rival === foes.at(-1) });
  }
  // The same moment at which the seats just given out end, so rivals return only when the earlier
  // ones have left. It is set last because the dice above use the old value.
  landmark.seatedUntil = world.seconds + clanSetting('LandMark_Auto_Get_Off_Time') - HEAD_START;
}

/** As a member of a clan finds it now. */
export function landmarkOf(player: Player, type: number): Landmark {
  const { list } = landmarks(player.world);
  const { Type } = landmarkRow(type);
  if (!list.some((one) => one.type === Type)) list.push({ type, seats: [], clan_id: 0, seatedUntil: 0 });
  const landmark = list.find((one) => one.type === Type)!;
  // Settled first, so that seats whose time is up are free before the rivals are placed. A new
  // landmark has `seatedUntil` 0 and gets its rivals at once.
  settle(player.world, landmark);
  if (landmark.seatedUntil <= player.world.seconds) seatRivals(player, landmark);
  return landmark;
}

addsSales(SalesAdditionType.SAT_LANDMARK_CONTROL, (player) => {
  const bonus = landmarkBonus(player);
  // Control alone sells nothing more: the clan must also have cash left.
  return bonus && (findClan(player.world, membership(player).clan_id)?.cash ?? 0) > 0 ? bonus : 0;
});

when('clanJoined', wearInsignia);

when('clanLeft', (player) => {
  for (const landmark of landmarks(player.world).list) {
    landmark.seats = landmark.seats.filter(({ rid }) => rid !== player.role.rid);
    settle(player.world, landmark);
  }
  // Emptied after the loop, because a change of control in `settle` writes the insignia of every
  // company again.
  insignia(player).clan_land_mark_id = [];
});
