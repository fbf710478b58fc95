// The charts of the competition, and what it pays at its end.
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { diceFor, due, type Goods, kindOf, type Player, ranking, sendMail, table, type World } from '../kit/index.ts';
import { contender, guestId, homeOf } from '../contest/guests.ts';
import { wornFrame } from '../role/frames.ts';
import { bestIncomeOf, competition, isAdmitted, roundOf, TARGET_INCOME } from './games.ts';

/** The `Type` of a row of rank rewards. */
export const CHART = { server: 1, all: 2 };
/**
 * A rival stays on the chart of the player's own server only if his id divides by this: 9 stays,
 * 10 and 11 are away.
 */
const SERVERS = 3;

/** How well a rival does, in percent of the target. */
const RIVALS = { least: 8, most: 130 };

/**
 * Null means no score: a rival below the opening level, or a player whose games earn nothing.
 */
function scoreOf(player: Player): number | null {
  if (kindOf(player) !== 'rival') return bestIncomeOf(player);
  if (!isAdmitted(player)) return null;
  // Nothing is stored and the score is worked out anew at each call, so the dice are keyed by what
  // must fix it for a whole round: the rival's id and the round's start.
  const percent = diceFor('competition', player.role.rid, roundOf(player).start_time);
  // The draw is in hundredths of a percent, hence the division by 10,000: a draw of 6,500 is 65
  // percent and gives 6,500,000.
  return Math.floor((TARGET_INCOME * percent.between(100 * RIVALS.least, 100 * RIVALS.most)) / 10_000);
}

/** Some of the rivals leave the field to their counterparts from other servers. */
const isAway = (player: Player): boolean => kindOf(player) === 'rival' && player.role.rid % SERVERS > 0;

/**
 * Both charts are ranked from scratch at each call; they differ only in whether the rivals who are
 * away get a score.
 */
function standing(world: World, chart: number) {
  const isListed = (player: Player): boolean => chart === CHART.all || !isAway(player);
  return ranking(world, (player) => (isListed(player) ? scoreOf(player) : null));
}

/**
 * Gives 0 for a player who has no place in the standing.
 */
export const placeOf = (player: Player, chart: number): number =>
  standing(player.world, chart).find((one) => one.player === player)?.rank ?? 0;

export const chartOf = (world: World, chart: number) =>
  standing(world, chart).map(({ player, rank, score }) => {
    // A rival who is away lends his rank, score and frame to a contender from elsewhere, who
    // supplies the id, name, head and level that are shown.
    const { role } = isAway(player) ? contender(world, guestId(player.role.rid)) : player;
    const { rid, nick: company_name, head, company_level } = role;
    // No earlier rank is kept anywhere, so one is made up close to the present rank, keyed by
    // company and chart.
    const last_rank = rank + diceFor('competition-rank', rid, chart).between(-2, 2);
    const server_name = chart === CHART.all ? homeOf(rid).server_name : '';
    const face = { rid, head, head_url: 0, hanger_id: wornFrame(player), company_name, company_level };
    return { ...face, rank, last_rank, incomme: score, server_name };
  });

const goodsOf = (reward: unknown): Goods => reward as Goods;

/** Nobody claims these rewards: they come by mail when the competition ends. */
const rewards = due('competition-rewards', (player) => {
  const income = competition.isOn(player) && bestIncomeOf(player);
  if (!income) return;
  const { MBcIncomeReward, MBcLocalRankReward, MBcGlobalRankReward } = SecretaryType;
  // Each threshold that is reached sends its own letter: with rows for 100, 200 and 300, an income
  // of 250 brings two.
  for (const { Income, Reward } of table('CompetitionIncomeReward')) {
    if (income >= Income) sendMail(player, MBcIncomeReward, { detail: [Income], goods: goodsOf(Reward) });
  }
  for (const [chart, letter] of [
    [CHART.server, MBcLocalRankReward],
    [CHART.all, MBcGlobalRankReward],
  ]) {
    const rank = placeOf(player, chart);
    // Both ends of a row's range count as inside it. A rank that no row covers brings no letter.
    const row = table('CompetitionRankReward').find(
      ({ Type, RankStart, RankEnd }) => Type === chart && RankStart <= rank && rank <= RankEnd,
    );
    if (row) sendMail(player, letter, { detail: [rank], goods: goodsOf(row.Reward) });
  }
});

export function promiseRewards(player: Player): void {
  // A reward already pending is not booked twice, so this may be called repeatedly. It falls one
  // second before the end because at the end itself roundOf moves on to the next round, and the
  // saved games are kept by the round's start.
  if (!rewards.pending(player).length) rewards.at(player, roundOf(player).end_time - 1, {});
}
