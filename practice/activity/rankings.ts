// The rankings of wealth and rank: who spends the most gold, whose islands bring in the most, and who holds office.
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { RichRanking } from '../../src/activity/rankings/wealth/RichRanking.ts';
import { membership } from '../clan/membership.ts';
import { HOME } from '../contest/guests.ts';
import { islandIncomeOf } from '../islands/income.ts';
import {
  asRewards,
  DAY,
  dayOf,
  diceFor,
  due,
  type Goods,
  HOUR,
  items,
  kindOf,
  midnight,
  MINUTE,
  MsgRule,
  type Player,
  ranking,
  seasonOf,
  sendMail,
  sendReward,
  table,
  when,
} from '../kit/index.ts';
import { holdersOf, holdingsOf, looksOf, postRow } from '../official/government.ts';
import { payNegotiators } from './posters.ts';
import { runs } from './timetable.ts';
import { wornFrame } from '../role/frames.ts';

/**
 * This cuts the lists and also the prizes: ranks are looked up in the cut lists, so place 51
 * counts as not ranked.
 */
const LISTED = 50;

/** What the places bring, each from the one after the entry before it. */
type Prizes = [last: number, goods: Goods][];

/**
 * Each band starts one past the end of the entry before it, so the entries 3 and 10 make the band
 * 4 to 10. The first has none before it and starts at 1.
 */
const bandsOf = (prizes: Prizes) =>
  prizes.map(([last, goods], n) => ({ first: (prizes[n - 1]?.[0] ?? 0) + 1, last, rewards: asRewards(goods) }));

/**
 * The first entry whose last place is not below the rank wins, so the prizes must stand in rising
 * order: rank 7 passes 1, 2 and 3 and gets the entry of 10. Rank 0 means not ranked and is ruled
 * out first, as it would otherwise match the first prize. A rank beyond the last entry gets no
 * letter.
 */
function letter(player: Player, words: string, prizes: Prizes, rank: number): void {
  const goods = rank > 0 && prizes.find(([last]) => rank <= last)?.[1];
  if (goods) sendReward(player, `rankings.${words}`, goods);
}

// ── Gold that is spent ─────────────────────────────────────────────────────────────────────────────────────────────

const DAILY: Prizes = [
  [1, { bindingGold: 300, ...items([9043, 1]) }],
  [2, { bindingGold: 200, ...items([9042, 1]) }],
  [3, { bindingGold: 150, ...items([9024, 2]) }],
  [10, { bindingGold: 80, ...items([9023, 2]) }],
  [50, { silver: 500, ...items([9054, 2]) }],
];
const GRAND: Prizes = [
  [1, { bindingGold: 1500, car: [{ id: 8 }], ...items([9913, 1]) }],
  [2, { bindingGold: 1000, car: [{ id: 7, etime: 30 * DAY }], ...items([9043, 1]) }],
  [3, { bindingGold: 700, car: [{ id: 6, etime: 30 * DAY }], ...items([9042, 1]) }],
  [10, { bindingGold: 300, ...items([9024, 3]) }],
  [50, { bindingGold: 80, ...items([9023, 2]) }],
];

const richList = runs(ActivityTyps.RichWealthTop, { button: 'RichRankingsBtn' });
runs(ActivityTyps.RichWealthTotalTop);

/**
 * Gold spent by the player, under the number of the day. Both the daily lists and the total are
 * read from it.
 */
const spent = richList.progress(() => ({ byDay: {} as Record<number, number | undefined> }));

when('money', (player, { money, change }) => {
  // Only spending counts, in either kind of gold, and only while the daily list is on. As `change`
  // is negative, subtracting it below makes the sum grow.
  if (change >= 0 || (money !== 'gold' && money !== 'bindingGold') || !richList.isOn(player)) return;
  const { byDay } = spent(player);
  byDay[dayOf(player.seconds)] = (byDay[dayOf(player.seconds)] ?? 0) - change;
});

/** Rivals spend theirs evenly over the day. */
function spentOn(player: Player, day: number): number {
  // A day without spending has no entry and counts as 0.
  if (kindOf(player) !== 'rival') return spent(player).byDay[day] ?? 0;
  // The dice are seeded with the rival and the day, so each call finds the same sum for the day. A
  // draw of 20 at VIP level 3 gives 20 * 4 = 80.
  const sum = diceFor('rich', player.role.rid, day).between(0, 40) * (1 + player.role.vip_level);
  // A past day counts in full, and today by the share that has gone by: at noon, 80 becomes 40.
  const part = day < dayOf(player.seconds) ? 1 : (player.seconds - midnight(player.seconds)) / DAY;
  return Math.floor(sum * part);
}

/**
 * The total runs from the season's first day to today, both included: from day 10 to day 12 that
 * is 12 - 10 + 1 = 3 days. Today's part is still growing.
 */
function goldSpent(player: Player, type: RichRanking): number {
  const today = dayOf(player.seconds);
  if (type === RichRanking.today) return spentOn(player, today);
  if (type === RichRanking.yesterday) return spentOn(player, today - 1);
  const first = dayOf(seasonOf(player).start);
  return Array.from({ length: today - first + 1 }, (_, n) => spentOn(player, first + n)).reduce((a, b) => a + b, 0);
}

/**
 * Who spent nothing is given null in place of 0, the sign for having no score.
 */
const richest = (viewer: Player, type: RichRanking) =>
  ranking(viewer.world, (player) => goldSpent(player, type) || null).slice(0, LISTED);

export const richRows = (viewer: Player, type: RichRanking) =>
  richest(viewer, type).map(({ player, rank, score: gold_consume }) => {
    const { rid, nick, head, company_level: level } = player.role;
    return {
      rid,
      rank,
      head,
      head_url: 0,
      hanger_id: wornFrame(player),
      nick,
      level,
      gold_consume,
      server_name: HOME.server_name,
    };
  });

/**
 * The daily prizes run from midnight to the last second before the next one, the grand ones over
 * the whole season. On yesterday's list the times are still today's, while the gold is
 * yesterday's.
 */
export function richPrizes(player: Player, type: RichRanking) {
  const { start, end } = seasonOf(player);
  const isTotal = type === RichRanking.total;
  return {
    start_time: isTotal ? start : midnight(player.seconds),
    end_time: isTotal ? end : midnight(player.seconds, 1) - 1,
    gold_num: goldSpent(player, type),
    rewards: bandsOf(isTotal ? GRAND : DAILY).map(({ first, last, rewards }) => {
      return { startRank: first, endRank: last, rewards };
    }),
  };
}

/**
 * Works out the ranking anew when paying, from the same cut list that players are shown. Who is
 * not in it passes rank 0, and `letter` then sends nothing.
 */
const payRich = (player: Player, type: RichRanking): void =>
  letter(
    player,
    type === RichRanking.total ? 'grand' : 'rich',
    type === RichRanking.total ? GRAND : DAILY,
    richest(player, type).find((one) => one.player === player)?.rank ?? 0,
  );

when('newDay', (player) => {
  // The day has already changed here, so the day to be paid is yesterday. The last day of a season
  // is paid by `closing` as today's, while the list is still on.
  if (richList.isOn(player) && kindOf(player) !== 'rival') payRich(player, RichRanking.yesterday);
});

// ── What islands bring in ──────────────────────────────────────────────────────────────────────────────────────────

const ROYAL: Prizes = [
  [1, { bindingGold: 500, car: [{ id: 7, etime: 7 * DAY }], ...items([9043, 1]) }],
  [2, { bindingGold: 300, ...items([9042, 1]) }],
  [3, { bindingGold: 200, ...items([9024, 2]) }],
  [10, { bindingGold: 100, ...items([9023, 2]) }],
  [50, { silver: 500, ...items([9054, 2]) }],
];

const royalList = runs(ActivityTyps.RoyalRank, {
  button: 'RoyalRankBtn',
  details(player, tell) {
    const { start, end } = seasonOf(player);
    const rewards = bandsOf(ROYAL).map((one) => {
      return { start_rank: one.first, end_rank: one.last, rewards: one.rewards };
    });
    tell('GResIslandIncomeTopMessage', { game_start: start, game_end: end, rewards });
  },
});

/** An hour's income, for each hour since the event began. */
export function royalRows(viewer: Player) {
  // Full hours only, and at least one, so that the first hour does not show an income of 0: after
  // two and a half hours an income of 300 shows as 600. The factor is the same for all, so ranking
  // by one hour's income gives the same order.
  const hours = Math.max(1, Math.floor((viewer.seconds - seasonOf(viewer).start) / HOUR));
  return ranking(viewer.world, islandIncomeOf)
    .slice(0, LISTED)
    .map(({ player, rank, score }) => {
      const { rid, nick, head: head_id, company_level } = player.role;
      const looks = { head_id, head_url: 0, hanger_id: wornFrame(player) };
      return { rid, nick, rank, company_level, income: score * hours, ...looks, ...HOME };
    });
}

// ── The race for office ────────────────────────────────────────────────────────────────────────────────────────────

const WATCHED = [1000, 1103, 1203, 1303, 1403, 2000, 2103, 2203, 2303, 2403];

runs(ActivityTyps.OfficialStrive, {
  details(player, tell) {
    const { start, end } = seasonOf(player);
    // At most one holder is shown for each office. One that nobody holds adds no row.
    const dataLists = WATCHED.flatMap((officialId) =>
      holdersOf(player.world, officialId)
        .slice(0, 1)
        .map(({ rid, end_time }) => {
          const { nick, head, hanger_id, clan_name } = looksOf(player.world.playerOf(rid)!);
          const holder = { rid, nick, playerHead: head, head_url: 0, hanger_id, clanNick: clan_name };
          return { officialId, time: end_time - postRow(officialId).InTime, ...holder };
        }),
    );
    tell('GResOfficialStriveDataInfos', { startTime: start, endTime: end, countTime: end, dataLists });
  },
});

/**
 * Sends at most one letter. Holding a watched office comes first; only without one does a clan
 * mate's office count.
 */
function payOffice(player: Player): void {
  // `OfficialID` may name several posts, joined by a bar. It is split and compared whole, as a
  // plain text search would find 100 inside 1000.
  const rewardFor = (post: number) =>
    table('ActivityOfficialStrive').find(({ OfficialID }) => String(OfficialID).split('|').includes(String(post)))
      ?.Reward;
  const won = holdingsOf(player).find(({ official_id }) => WATCHED.includes(official_id));
  const office = (post: number) => [MsgRule.Official, post] as const;
  if (won) {
    const goods = rewardFor(won.official_id);
    return void sendMail(player, SecretaryType.OfficialStriveReward, { detail: [office(won.official_id)], goods });
  }
  const { clan_id } = membership(player);
  // Players without a clan share the same id, so it must be above 0 before two are compared.
  // Offices are searched in the order of `WATCHED`, and the first mate found is the one the letter
  // names.
  const mate = WATCHED.flatMap((post) => holdersOf(player.world, post)).find(({ rid }) => {
    return clan_id > 0 && membership(player.world.playerOf(rid)!).clan_id === clan_id;
  });
  if (!mate) return;
  const detail = [
    [MsgRule.RoleId, mate.rid] as const,
    player.world.playerOf(mate.rid)!.role.nick,
    office(mate.official_id),
  ];
  // The reward for clan mates is looked up under post 0, whichever office the mate holds.
  sendMail(player, SecretaryType.OfficialStriveClanReward, { detail, goods: rewardFor(0) });
}

// ── At the end of a season ─────────────────────────────────────────────────────────────────────────────────────────

const closing = due('rankings-close', (player) => {
  // The end is read again when the timer fires, since it may have moved since it was set. If it is
  // more than an hour away nothing is paid, and the closing waits for a minute before the new end.
  const { end, name } = seasonOf(player);
  // A season that was chosen goes on.
  if (end - player.seconds > HOUR) return closing.at(player, end - MINUTE, {});
  if (name === 'quiet') return;
  payOffice(player);
  payNegotiators(player);
  // Today is paid here because the handler for a new day pays only if the list is still on after
  // midnight. The grand prizes are paid only here.
  if (richList.isOn(player)) for (const type of [RichRanking.today, RichRanking.total]) payRich(player, type);
  if (!royalList.isOn(player)) return;
  letter(player, 'royal', ROYAL, royalRows(player).find(({ rid }) => rid === player.role.rid)?.rank ?? 0);
});

/**
 * Sets up one closing per player. Login and new day both call it, and the test for a pending one
 * keeps repeated logins from adding more, which would each pay the prizes.
 */
function awaitClosing(player: Player): void {
  const { end, name } = seasonOf(player);
  if (name === 'quiet' || closing.pending(player).length) return;
  // A minute before the end the events are still on, which the payments test for. After it they
  // would pay nothing.
  const next = end - MINUTE;
  // In the last minute today's prizes have been given.
  closing.at(player, player.seconds < next ? next : next + DAY, {});
}
when('login', awaitClosing);
// Whoever stays, or is away, has a place in the next day's rankings as well.
when('newDay', awaitClosing);
