/*
 * Runs a scratch card activity: tickets come from logging in, staying online and recharging, and
 * scratching them yields random goods and points. Points are then exchanged for fixed prizes. The
 * tray holds a player's stored balance, while a daily record limits the login and online tickets.
 * Checks and displays go through holdings, which adds a tycoon's head start; changes are written
 * to the tray.
 */
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { runs } from '../activity/timetable.ts';
import {
  asRewards,
  daily,
  every,
  give,
  type Goods,
  kindOf,
  MINUTE,
  MoneyEvent,
  named,
  on,
  type Player,
  refuse,
  seasonOf,
  when,
} from '../kit/index.ts';

const WHY = MoneyEvent.ScratchCard;

/** What a ticket may hide; the heavier, the likelier. */
export const ticketPrizes: readonly { goods: Goods; weight: number }[] = [
  { goods: { cash: 30000 }, weight: 22 },
  { goods: { silver: 60 }, weight: 20 },
  { goods: { item: [{ id: 9054, num: 1 }] }, weight: 16 },
  { goods: { item: [{ id: 9055, num: 1 }] }, weight: 16 },
  { goods: { item: [{ id: 9061, num: 1 }] }, weight: 12 },
  { goods: { item: [{ id: 9053, num: 1 }] }, weight: 8 },
  { goods: { bindingGold: 20 }, weight: 4 },
  { goods: { item: [{ id: 9104, num: 1 }] }, weight: 2 },
];
/** By their numbers, from 1. */
export const pointPrizes: readonly { points: number; goods: Goods }[] = [
  { points: 50, goods: { item: [{ id: 9055, num: 5 }] } },
  { points: 80, goods: { item: [{ id: 9054, num: 8 }] } },
  { points: 150, goods: { item: [{ id: 9053, num: 6 }] } },
  { points: 300, goods: { item: [{ id: 9071, num: 2 }] } },
  { points: 600, goods: { item: [{ id: 9104, num: 5 }] } },
  { points: 1200, goods: { item: [{ id: 9072, num: 1 }] } },
];

const EACH_LOGIN = 2;
const ONLINE = { minutes: 10, limit: 5 };
/** Yuan. */
const RECHARGE = 30;
const POINTS = 10;
/** A tycoon has played before. */
const HEAD_START = { tickets: 24, points: 180 };

/**
 * The callbacks read tray, presence and counts, which are defined further down, so runs must not
 * call them while this module is still loading.
 */
const scratching = runs(ActivityTyps.ScratchTicket, {
  listed: () => ({ remark: named('draws.scratch') }),
  unasked: (player, tell) => tell('GResScratchTimes', counts(player)),
  details(player, tell) {
    const { start, end } = seasonOf(player);
    const { tickets, points } = holdings(player);
    const { paid } = tray(player);
    // With 45 paid, 15 are left to the next ticket; with exactly 60, a full 30.
    tell('GResScratchCardInfo', {
      start_time: start,
      end_time: end,
      login_limit: EACH_LOGIN,
      online_space: ONLINE.minutes,
      online_limit: ONLINE.limit,
      online_times: presence(player).tickets,
      recharge_space: RECHARGE,
      left_recharge: RECHARGE - (paid % RECHARGE),
      times: tickets,
      score: points,
      exchange_score: POINTS,
      title: named('draws.scratch'),
      list: pointPrizes.map((prize, place) => {
        return { type: place + 1, exchange: prize.points, rewards: asRewards(prize.goods) };
      }),
    });
  },
});
/**
 * Holds what was earned less what was used. For a tycoon tickets and points may go below zero,
 * because the head start is not stored here.
 */
export const tray = scratching.progress(() => ({ tickets: 0, points: 0, paid: 0 }));
const presence = daily('scratch-presence', () => ({ hasLoggedIn: false, minutes: 0, tickets: 0 }));

function holdings(player: Player): { tickets: number; points: number } {
  const { tickets, points } = tray(player);
  // Added at reading time. A tycoon who scratches 10 cards at once has -10 tickets in the tray and
  // 14 here.
  const { tickets: more, points: morePoints } = kindOf(player) === 'tycoon' ? HEAD_START : { tickets: 0, points: 0 };
  return { tickets: tickets + more, points: points + morePoints };
}

const counts = (player: Player) => ({
  times: holdings(player).tickets,
  can_exchange: pointPrizes.some(({ points }) => holdings(player).points >= points),
});

function bring(player: Player, tickets: number): void {
  // A recharge that completes no step arrives here with 0 and sends no push.
  if (tickets <= 0) return;
  tray(player).tickets += tickets;
  player.push('GResScratchTimes', counts(player));
}

function greet(player: Player): void {
  const today = presence(player);
  // While the activity is off the day is not marked, so a later login on the same day can still
  // bring the tickets.
  if (!scratching.isOn(player) || today.hasLoggedIn) return;
  today.hasLoggedIn = true;
  bring(player, EACH_LOGIN);
}
when('login', greet);
// Serves players who stay on past midnight; those without a line get their tickets at their next
// login instead.
when('newDay', (player) => void (player.line && greet(player)));

every('scratch-presence', MINUTE, (player) => {
  const today = presence(player);
  // The order matters: minutes count up only while the activity is on and the limit is not
  // reached. The remainder is 0 at 10, 20 and so on, so the fifth and last ticket comes at minute
  // 50.
  if (!scratching.isOn(player) || today.tickets >= ONLINE.limit || ++today.minutes % ONLINE.minutes) return;
  today.tickets++;
  bring(player, 1);
});

when('recharge', (player, { count }) => {
  if (!scratching.isOn(player)) return;
  const own = tray(player);
  // Comparing whole steps before and after keeps the remainder: 20 paid, then 50 more, goes from 0
  // steps to 2 and leaves 10 towards the next ticket.
  const before = Math.floor(own.paid / RECHARGE);
  own.paid += count;
  bring(player, Math.floor(own.paid / RECHARGE) - before);
});

on('GReqScratchCard', ({ times }, player, world) => {
  scratching.require(player);
  const own = tray(player);
  // Allowing just 1 or 10 keeps negative and fractional counts away from the subtraction and the
  // draws below.
  if ((times !== 1 && times !== 10) || holdings(player).tickets < times) refuse('refused.scratchCards');
  own.tickets -= times;
  own.points += times * POINTS;
  // The weights add up to 100, so each can be read as a percentage for one draw. Every ticket is
  // drawn on its own, and prizes may repeat.
  const won = Array.from({ length: times }, () => world.dice.pick(ticketPrizes, ({ weight }) => weight).goods);
  for (const goods of won) give(player, goods, WHY);
  return { rewards: won.map(asRewards) };
});

on('GReqScratchExchange', ({ type }, player) => {
  scratching.require(player);
  // The same numbering as in the list sent by details, so reordering pointPrizes changes what a
  // number buys.
  const prize = pointPrizes.find((_, place) => place + 1 === type) ?? refuse('refused.drawPrize');
  if (holdings(player).points < prize.points) refuse('refused.scratchPoints');
  // Taken from the tray although the check used holdings, which can leave a tycoon's stored points
  // negative.
  tray(player).points -= prize.points;
  give(player, prize.goods, WHY);
  return {};
});
