/*
 * Handles what happens between boats at sea: sighting rivals, escorting clan mates for coins,
 * calling for help, and raiding. A rival's voyage is worked out by rivalVoyage for the given
 * second, while other companies have a voyage that keeps its helpers, so escorts are remembered in
 * two ways. For raids, raider holds the current target and the waiting times, and a daily corner
 * counts the raids made. A raid only succeeds against the target that matching has stored.
 */
import { goldToSkip } from '../../src/trade/blackMarket/voyage.ts';
import { membership } from '../clan/membership.ts';
import { attackerWon, fight, strengthOfSide } from '../contest/battle.ts';
import { corner, daily, due, exchangeRate, MoneyEvent, named, on, pay, type Player, refuse } from '../kit/index.ts';
import { wornFrame } from '../role/frames.ts';
import {
  boatRow,
  crewOf,
  hasBoat,
  peersOf,
  raider,
  requireCrew,
  requireOpen,
  smuggler,
  smugglingSetting,
} from '../smuggling/boat.ts';
import { rivalVoyage } from '../smuggling/traffic.ts';
import { endOf, escort, escortPay, voyageUnderWay, whereabouts } from '../smuggling/voyages.ts';

const CALL = { Made: 0, TooSoon: 1, Refused: 2 };
const BOATS_IN_SIGHT = 10;
const MATE_COMES_AFTER = 20;
const ANOTHER_TARGET = 1;
const THIS_SERVER = 1;

function captainOf(company: Player) {
  const { rid, nick, head } = company.role;
  return { rid, nick, head, head_url: 0, boat_level: smuggler(company).level };
}

const withRank = (company: Player) => ({
  ...captainOf(company),
  hanger_id: wornFrame(company),
  company_level: company.role.company_level,
});

// Shows rivals spread evenly over the list, ten at most: with 25 boats the step is 3, so seats 0,
// 3, 6 and so on up to 24 give nine.
on('GReqGetAllOtherTradeDetail', (_, player, world) => ({
  details: world.rivals
    .filter(hasBoat)
    .filter((_rival, seat, all) => seat % Math.ceil(all.length / BOATS_IN_SIGHT) === 0)
    .map((rival) => {
      const trip = rivalVoyage(rival, player.seconds);
      const { destination_id, goods_id, capacity, black_money, start_time } = trip;
      const load = { destination_id, goods_id, capacity, black_money, start_time, end_time: endOf(trip) };
      return { ...captainOf(rival), ...load, server_name: named('smuggling.sea') };
    }),
}));

// ── Escorts ────────────────────────────────────────────────────────────────────────────────────────────────────────

/** For each rival, the start of the last voyage on which the player has escorted it. */
const escorted = corner('escorted', () => ({ voyages: {} as Record<number, number | undefined> }));

/**
 * Without a clan there are no mates; the check keeps companies that have no clan from matching one
 * another.
 */
function matesOf(player: Player): Player[] {
  const { clan_id } = membership(player);
  return clan_id ? player.world.companies.filter((one) => one !== player && membership(one).clan_id === clan_id) : [];
}

const isRival = (company: Player): boolean => company.world.rivals.includes(company);

/** A clan mate's voyage, if the player can still help it. */
function inNeed(mate: Player, player: Player) {
  if (!hasBoat(mate)) return null;
  if (isRival(mate)) {
    const trip = rivalVoyage(mate, player.seconds);
    // The start time identifies a rival's voyage. If 5000 is noted and the trip still starts at
    // 5000, it was helped already; a trip starting at 6200 is a new one.
    return escorted(player).voyages[mate.role.rid] === trip.start_time ? null : trip;
  }
  const voyage = voyageUnderWay(mate);
  // Other mates must have called for help first, and a player can help a voyage once.
  if (!voyage?.calledAt || voyage.helpers.includes(player.role.rid)) return null;
  // The copy gains helped, so callers can read both kinds of trip alike. At the limit of helpers,
  // the mate needs no more.
  return voyage.helpers.length < smugglingSetting('Assist_Times_Limit')
    ? { ...voyage, helped: voyage.helpers.length }
    : null;
}

on('GReqBtAssistMain', (_, player) => ({
  list: matesOf(player).flatMap((mate) => {
    const trip = inNeed(mate, player);
    if (!trip) return [];
    return {
      ...withRank(mate),
      left_distance: whereabouts(trip, player.seconds).left_distance_all,
      expect_income: escortPay(trip),
      assist_times: trip.helped,
      assist_max_times: smugglingSetting('Assist_Times_Limit'),
    };
  }),
}));

on('GReqBtAssist', ({ assist_rid }, player) => {
  requireOpen(player);
  const mate = matesOf(player).find(({ role }) => role.rid === assist_rid);
  // The need is checked again at the moment of helping, so an old list in the client cannot earn
  // coins for a voyage that is over or already helped.
  const trip = mate && inNeed(mate, player);
  if (!trip) return { success: 0 };
  smuggler(player).coins += escortPay(trip);
  const voyage = voyageUnderWay(mate);
  // Helpers are entered on the voyage if there is one. Otherwise the trip's start is noted, which
  // inNeed compares the next time.
  if (voyage) escort(voyage, player, mate.seconds);
  else escorted(player).voyages[assist_rid] = trip.start_time;
  return { success: 1 };
});

/**
 * Everything is looked up when the mate arrives, not when the call is made, since the voyage may
 * have ended or filled up by then. Only rivals who are clan mates and have not yet helped can
 * come.
 */
const mateComes = due('escort-comes', (player) => {
  const voyage = voyageUnderWay(player);
  const mate = matesOf(player).find((one) => isRival(one) && !voyage?.helpers.includes(one.role.rid));
  if (voyage && mate && voyage.helpers.length < smugglingSetting('Assist_Times_Limit'))
    escort(voyage, mate, player.seconds);
});

on('GReqBtAssistMessageCD', (_, player) => {
  const voyage = voyageUnderWay(player);
  if (!voyage || !membership(player).clan_id) return { result: CALL.Refused };
  // With a wait of 60 and a call at 1000, second 1059 is too soon and 1060 is accepted.
  if (player.seconds < voyage.calledAt + smugglingSetting('Assist_Request_CD')) return { result: CALL.TooSoon };
  voyage.calledAt = player.seconds;
  // calledAt is set before this, and the arrival is scheduled only for a call that was accepted.
  mateComes.after(player, MATE_COMES_AFTER, {});
  return { result: CALL.Made };
});

// ── Raids ──────────────────────────────────────────────────────────────────────────────────────────────────────────

const today = daily('sea-raids', () => ({ made: 0 }));

/**
 * What remains of the rest after a raid: robbed at 1000 with a wait of 300, second 1100 leaves
 * 200. Zero or less means rested.
 */
const restLeft = (player: Player): number => raider(player).robbedAt + smugglingSetting('Rob_CD') - player.seconds;
/**
 * Depends only on the target's boat level; a level without a row is worth 0.
 */
const prizeOf = (target: Player): number => boatRow(smuggler(target).level)?.RobNpcBaseCoin ?? 0;

function requireRaidsLeft(player: Player): void {
  if (today(player).made >= smugglingSetting('Rob_Times_Limit_Per_Day')) refuse('refused.noRaidsLeft');
}

function sightAnother(player: Player): Player {
  const state = raider(player);
  // The present target is left out, so the pick is a different company.
  const target = player.world.dice.pick(peersOf(player).filter(({ role }) => role.rid !== state.target));
  state.target = target.role.rid;
  return target;
}

on('GReqBlackTradeRobMatch', ({ type }, player, world) => {
  const state = raider(player);
  if (type === ANOTHER_TARGET) {
    requireRaidsLeft(player);
    // The wait applies only to asking for another target; other types show the stored one at no
    // cost to the timer.
    if (player.seconds < state.matchedAt + smugglingSetting('Rob_Change_Target_CD')) refuse('refused.stillSearching');
    state.matchedAt = player.seconds;
    sightAnother(player);
  }
  // If the stored target is not found, for instance before the first match, one is picked now and
  // stored for the raid.
  const target = world.playerOf(state.target) ?? sightAnother(player);
  return {
    ...withRank(target),
    target_rid: target.role.rid,
    server_id: THIS_SERVER,
    total_score: strengthOfSide(crewOf(target)),
    expect_rob: prizeOf(target),
    rob_times: today(player).made,
    rob_cd: state.robbedAt,
    rob_match_cd: state.matchedAt,
  };
});

on('GReqBlackTradeRob', ({ target_rid }, player, world) => {
  requireOpen(player);
  requireRaidsLeft(player);
  requireCrew(player);
  if (restLeft(player) > 0) refuse('refused.crewResting');
  const target = world.playerOf(target_rid);
  // A target that is no longer the stored one is turned down before the count and the rest time
  // change, so it costs no raid.
  if (!target || target_rid !== raider(player).target) return { is_success: false };
  // The raid counts and the rest begins whether the fight is won or lost.
  today(player).made++;
  raider(player).robbedAt = player.seconds;
  // A new target is stored at once, so the same one cannot be raided by repeating the request;
  // this fight still uses the target found above.
  sightAnother(player);
  const battles = fight(crewOf(player), crewOf(target));
  if (attackerWon(battles)) {
    // The prize is added to the raider's coins, and nothing is subtracted from the target here.
    smuggler(player).coins += prizeOf(target);
    player.push('GResBlackTradeCoin', { addCoin: prizeOf(target) });
  }
  return { is_success: true, battles };
});

on('GReqBtClearBlackTradeRobCD', (_, player) => {
  // A rested crew is refused, so no gold is taken for a wait that is already over.
  if (restLeft(player) <= 0) refuse('refused.crewRested');
  const secondsPerGold = Number(exchangeRate('Cd_Gold').Value1);
  pay(player, { gold: goldToSkip(restLeft(player), secondsPerGold) }, MoneyEvent.Smuggling);
  // Reset only after paying, because the price depends on the rest that is left. The daily count
  // stays as it is.
  raider(player).robbedAt = 0;
});
