/*
 * Carries a player through the personal war: signing up, fighting and buying point-race matches,
 * voting and replays in the knockout, worship and the coin shop. Most handlers enter through
 * runningSeason, which refuses when no war is running; seasonIn adds a required stage, and
 * openRace adds the conditions for fighting. They read and change the season record, so what one
 * request writes there, such as the entry, the vote or the wares bought, decides what later
 * requests may do. Opening the shop reads the season without asking whether a war is running.
 */
import { PCWST, Watching } from '../../src/crosswar/personal/stages.ts';
import { give, MoneyEvent, on, pay, type Player, refuse, table, valueIn } from '../kit/index.ts';
import { hotRanks } from '../personalwar/knockout.ts';
import { playMatch, raceRecord } from '../personalwar/races.ts';
import { audience, isRunning, mainRecord, pushStage } from '../personalwar/timetable.ts';
import {
  addCoins,
  cashCoins,
  fighterOf,
  isIn,
  isRace,
  LOGGED,
  purse,
  season,
  setting,
  standings,
  startOf,
} from '../personalwar/war.ts';

const IS_OVER = 55006;
const TEXT = { noMatchesLeft: 717216, votingClosed: 717318, worshipped: 717266, soldOut: 717604, tooFewCoins: 717605 };

function runningSeason(player: Player) {
  if (!isRunning(player)) refuse(IS_OVER);
  return season(player);
}

/**
 * Narrows runningSeason to one stage; a war that is over is refused with IS_OVER before the stage
 * is compared.
 */
function seasonIn(player: Player, stage: PCWST) {
  if (runningSeason(player).stage !== stage) refuse('refused.soloWar.notNow');
  return season(player);
}

/** The company's race, while it may fight in it. */
function openRace(player: Player) {
  const { stage, race } = runningSeason(player);
  if (!isRace(stage) || !isIn(player)) refuse('refused.soloWar.notIn');
  // A settled race is closed for good, while an unsettled one opens at the very second of
  // battle_start: with 500, a request at 499 is refused and one at 500 passes.
  if (race.is_settle || player.seconds < raceRecord(player).battle_start) refuse('refused.soloWar.notNow');
  return race;
}

on('GReqIndividualCombatMain', ({ open_ui }, player) => {
  const seat = audience(player);
  if (open_ui === Watching.Begins) {
    // Only opening the screen demands a running war. Closing it still works once the war has
    // ended.
    runningSeason(player);
    Object.assign(seat, { isWatching: true, closingsToIgnore: 0 });
    pushStage(player);
  } else if (open_ui === Watching.Ends) {
    // A closing can be used up without ending the watch: with closingsToIgnore at 1, the first one
    // lowers it to 0 and the second sets isWatching to false. Opening resets the count, so
    // leftovers do not carry over.
    if (seat.closingsToIgnore) seat.closingsToIgnore--;
    else seat.isWatching = false;
  }
  return mainRecord(player);
});

on('GReqIndividualCombatApply', (_, player) => {
  const war = seasonIn(player, PCWST.SIGNUP);
  if (player.role.company_level < setting('Open_Level')) refuse('refused.soloWar.level');
  // Asked again after a lost answer, it costs nothing more.
  if (!war.reached) pay(player, { silver: setting('Entry_Fee_Need_Silver') }, LOGGED.fee);
  // This value doubles as the mark that the fee has been paid, so it must be set after the payment
  // above.
  war.reached = PCWST.POINT_RACE_CG;
  return { is_success: true };
});

// ── The point races ────────────────────────────────────────────────────────────────────────────────────────────────

on('GReqIndividualCombatMatch', (_, player) => {
  if (!openRace(player).times) refuse(TEXT.noMatchesLeft);
  return playMatch(player);
});

on('GReqIndividualCombatBuy', (_, player) => {
  const race = openRace(player);
  // Offers are keyed by the number of the purchase: after two purchases the row with BuyTimes 3 is
  // wanted. When no such row exists, the last offer has been used.
  const offer = table('SingleCompetitionBuyTimes').find(({ BuyTimes }) => BuyTimes === race.bought_times + 1);
  const { CostGold, GetBattleTimes } = offer ?? refuse('refused.soloWar.boughtAll');
  pay(player, { gold: CostGold }, MoneyEvent.IndividualBuyTimes);
  // Both fields are changed on the race record itself, and the reply carries the new values. The
  // matches bought are added to those left, which is the count the match request tests for zero.
  return { times: (race.times += GetBattleTimes), bought_times: ++race.bought_times };
});

on('GReqIndividualCombatRank', ({ group_id }, player) => {
  runningSeason(player);
  // Rank is simply the place in this list plus one, so the order of standings decides it and equal
  // scores still get different ranks. A missing group_id reads group 0.
  const rows = standings(player, group_id ?? 0);
  return {
    ranks: { rank_object: rows.map(({ rid, score }, n) => ({ ...fighterOf(player, rid).looks, score, rank: n + 1 })) },
  };
});

on('GReqIndividualCombatRecord', (_, player) => ({
  battle_info: runningSeason(player).records.map(({ entry }) => entry),
}));

on('GReqIndividualCombatRecall', ({ time }, player) => ({
  battle:
    runningSeason(player).records.find(({ entry }) => entry.time === time)?.battle ?? refuse('refused.noSuchBattle'),
}));

// ── The knockout ───────────────────────────────────────────────────────────────────────────────────────────────────

const votingEnds = (player: Player): number => startOf(player, PCWST.HALF_RACE_CG);

// Rings and rounds count from 1 in the request and from 0 in the arrays: ring 3, round 2 reads
// rings[2].bouts[1]. A missing ring or bout ends in the same refusal.
on('GReqIndividualCombatKnockoutRecall', ({ ring_id, round }, player) => ({
  battle: runningSeason(player).rings[ring_id - 1]?.bouts[round - 1] ?? refuse('refused.noSuchBattle'),
}));

on('GReqIndividualCombatHotRank', (_, player) => {
  const { vote } = runningSeason(player);
  // Before a vote is cast, rid and server_id are left out of the reply altogether.
  const own = vote ? { rid: vote, server_id: fighterOf(player, vote).server_id } : {};
  return { ...own, end_time: votingEnds(player), hot_ranks: hotRanks(player) };
});

on('GReqIndividualCombatVote', ({ target_rid, server_id }, player) => {
  const war = runningSeason(player);
  // Voting is already closed in the second the half race starts, hence the comparison with
  // or-equal.
  if (player.seconds >= votingEnds(player)) refuse(TEXT.votingClosed);
  // A second vote, a target that is not a seed or a wrong server_id is answered with is_success
  // false rather than refused. Seed membership is tested before fighterOf is asked about the
  // target.
  const is_success =
    !war.vote && war.seeds.includes(target_rid) && fighterOf(player, target_rid).server_id === server_id;
  if (is_success) war.vote = target_rid;
  return { is_success };
});

on('GReqIndividualCombatWorship', (_, player) => {
  const war = seasonIn(player, PCWST.SHOW_TIME_CG);
  if (war.hasWorshipped) refuse(TEXT.worshipped);
  war.hasWorshipped = true;
  give(player, cashCoins(player, valueIn('SystemStr', 'Single_Competiton_Worship_Reward')), LOGGED.reward);
  return {};
});

// ── The shop ───────────────────────────────────────────────────────────────────────────────────────────────────────

on('GReqIndividualOpenShop', (_, player) => ({
  coin: purse(player).coin,
  bean: Object.entries(season(player).bought).map(([type, buy_time]) => ({ type: Number(type), buy_time })),
}));

on('GReqIndividualCombatShop', ({ index, number }, player) => {
  const { bought } = runningSeason(player);
  const ware = table('SingleCompetitionShop').find(({ Type }) => Type === index) ?? refuse(TEXT.soldOut);
  // Written as a negation so that a missing or NaN number is caught too. A negative one must not
  // get through, since it would turn the charge below into a gain.
  if (!(number > 0)) refuse('refused.soloWar.count');
  bought[index] = (bought[index] ?? 0) + number;
  // The total, including this order, is compared with the limit: with BuyLimit 5 and 3 bought
  // before, 2 more pass and 3 more do not.
  if (bought[index] > ware.BuyLimit) refuse(TEXT.soldOut);
  // Price and goods both scale with number: 3 of a ware at 20 coins need 60 coins and yield three
  // times its Num.
  if (purse(player).coin < ware.NeedCoin * number) refuse(TEXT.tooFewCoins);
  addCoins(player, -ware.NeedCoin * number);
  give(player, { item: [{ id: ware.Item, num: ware.Num * number }] }, LOGGED.reward);
  return {};
});
