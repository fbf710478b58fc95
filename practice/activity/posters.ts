// The swap market, and the ranking of the negotiators.
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { sideOf, strengthOfSide } from '../contest/battle.ts';
import {
  asRewards,
  DAY,
  give,
  type Goods,
  items,
  MoneyEvent,
  pay,
  type Player,
  rankOf,
  ranking,
  refuse,
  seasonOf,
  sendMail,
  table,
} from '../kit/index.ts';
import { placeOf } from '../islands/islands.ts';
import { wornFrame } from '../role/frames.ts';
import { runs } from './timetable.ts';

/**
 * One offer of the market. `limit` caps how often one player may make this swap, counted in
 * `made`.
 */
interface Swap {
  costs: Goods;
  gain: Goods;
  limit: number;
}

/**
 * The place in this list plus one is the type a swap is known by, and also its key in `made`.
 * Moving an entry would attach counts already kept to another offer.
 */
const SWAPS: readonly Swap[] = [
  { costs: items([9052, 3]), gain: items([9053, 2]), limit: 10 },
  { costs: { ...items([9054, 2]), silver: 200 }, gain: items([9023, 1]), limit: 5 },
  { costs: items([9053, 2], [9055, 2]), gain: items([9024, 1]), limit: 3 },
  { costs: { ...items([9023, 3]), silver: 1000 }, gain: { car: [{ id: 5, etime: 7 * DAY }] }, limit: 1 },
];

export const market = runs(ActivityTyps.ExchangeMarket, {
  details: (player, tell) => tell('GResExchangeItemActivity', marketOf(player)),
});
/**
 * Swaps made so far, by type. A type that was never swapped has no entry and counts as 0.
 */
const swaps = market.progress(() => ({ made: {} as Record<number, number | undefined> }));

function marketOf(player: Player) {
  const { start: start_time, end: end_time } = seasonOf(player);
  const info = SWAPS.map(({ costs, gain, limit }, place) => ({
    type: place + 1,
    condition: limit,
    finish: swaps(player).made[place + 1] ?? 0,
    formula: asRewards(costs),
    rewards: asRewards(gain),
  }));
  return { start_time, end_time, info };
}

export function swap(player: Player, type: number): void {
  market.require(player);
  const { made } = swaps(player);
  // A type of 0 or one past the list finds no entry, and `refuse` does not return, so nothing
  // below runs.
  const { costs, gain, limit } = SWAPS[type - 1] ?? refuse('refused.noExchange');
  // The limit is checked before anything is paid, and the count is raised last. If the payment
  // throws, the player has received nothing and no swap is used up.
  if ((made[type] ?? 0) >= limit) refuse('refused.noExchange');
  pay(player, costs, MoneyEvent.EventExchange);
  give(player, gain, MoneyEvent.EventExchange);
  made[type] = (made[type] ?? 0) + 1;
}

// ── The best negotiators ──

const SHOWN = 30;
/**
 * A strength of 0 becomes null, which stands for having no score.
 */
const strengthOf = (player: Player): number | null => strengthOfSide(sideOf(player)) || null;

export const negotiators = runs(ActivityTyps.TopNegoScore, {
  details(player, tell) {
    const { end } = seasonOf(player);
    // The ranking is kept whole and only the shown list is cut to 30, so a player in place 45
    // still learns his own rank. Who is not in it at all gets 0.
    const all = ranking(player.world, strengthOf);
    const bean = all.slice(0, SHOWN).map(({ rank, score, player: one }) => {
      const { rid, nick, head, company_level } = one.role;
      return { rid, nick, head, head_url: 0, hanger_id: wornFrame(one), company_level, rank, score };
    });
    const rank = all.find((one) => one.player === player)?.rank ?? 0;
    tell('GResTopNegoScoreList', { change_end_time: end, show_end_time: end + DAY, rank, bean });
  },
});

/** At the end of the season. The letter leads to the player's island. */
export function payNegotiators(player: Player): void {
  // The event must still be on at this moment, so the caller has to come before the season's end,
  // as the closing in rankings.ts does.
  if (!negotiators.isOn(player)) return;
  const rank = rankOf(player, strengthOf);
  // Both ends of a band belong to it. A rank that no row covers brings no letter.
  const prize = table('ActivityNegotiatorRank').find(({ RankStart, RankEnd }) => RankStart <= rank && rank <= RankEnd);
  if (!prize) return;
  const { x, y } = placeOf(player.world, player.account);
  sendMail(player, SecretaryType.TopNegoScoreReward, { detail: [rank, `${x},${y}`], goods: prize.Reward as Goods });
}
