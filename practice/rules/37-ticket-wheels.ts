/*
 * Runs two prize wheels built on the same parts: one is paid with tickets or gold, the other with
 * tokens. A draw looks up the option by its number of turns, takes the payment and leaves the
 * prizes and the record to the shared wheel code. Each wheel keeps its own progress, which draws,
 * point gifts and the list of wins all use. The registrations after the definitions connect gifts,
 * rivals and ticket supply to that progress or its run.
 */
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { runs } from '../activity/timetable.ts';
import {
  drawPrizes,
  freshWheel,
  type Gift,
  giveBallots,
  hasGifts,
  givesTickets,
  type Prize,
  rivalsWin,
  rollerRecord,
  takeGift,
  winsOf,
} from '../activity/wheels.ts';
import { MoneyEvent, on, pay, refuse } from '../kit/index.ts';

/**
 * Both wheels book their payments and gains under this one event.
 */
const WHY = MoneyEvent.CoinLuckyRoller;
const NO_SUCH_DRAW = 'refused.wheelOption';

// ── The festival's wheel: tickets, or gold ──

export const festivalTicket = 9861;
export const festivalPrizes: readonly Prize[] = [
  [9503, 1, 1],
  [9061, 3, 16],
  [9055, 3, 14],
  [9064, 2, 8],
  [9054, 3, 14],
  [9104, 1, 4],
  [9062, 2, 14],
  [9868, 5, 12],
  [9057, 1, 8],
  [9053, 1, 9],
];
/**
 * Ten turns at once cost 270 gold instead of 300. Paid with tickets there is no such discount: ten
 * turns take ten tickets.
 */
const FESTIVAL_OPTIONS = [
  { num: 1, gold: 30 },
  { num: 10, gold: 270 },
];
const FESTIVAL_GIFTS: readonly Gift[] = [
  [10, { silver: 800, item: [{ id: festivalTicket, num: 2 }] }],
  [30, { item: [{ id: 9064, num: 3 }] }],
  [60, { bindingGold: 120, item: [{ id: 9104, num: 1 }] }],
  [120, { item: [{ id: 9502, num: 1 }], car: [{ id: 7 }] }],
];

/**
 * The callback reads festivalWins, which can only be made from the run returned here, so it must
 * not be called before the next statement has run.
 */
const festival = runs(ActivityTyps.FestivalRoller, {
  details: (player, tell) =>
    tell('GResFestivalWheelInfo', {
      ...rollerRecord(player, festivalWins, festivalPrizes, FESTIVAL_GIFTS),
      times: FESTIVAL_OPTIONS,
      spend_items: festivalTicket,
    }),
});
export const festivalWins = festival.progress(freshWheel);
hasGifts(festivalWins, FESTIVAL_GIFTS);

on('GReqFestivalWheel', ({ num, type }, player) => {
  festival.require(player);
  // Any number of turns other than 1 or 10 is refused here, before a payment is taken.
  const { gold } = FESTIVAL_OPTIONS.find((one) => one.num === num) ?? refuse(NO_SUCH_DRAW);
  // Type 1 pays with tickets; every other value falls through to gold.
  pay(player, type === 1 ? { item: [{ id: festivalTicket, num }] } : { gold }, WHY);
  // First, because the client shows the first gain before the wheel turns.
  giveBallots(player, num > 1, WHY);
  return drawPrizes(player, festivalWins, festivalPrizes, num, WHY);
});

on('GReqFestivalWheelPointReward', ({ times }, player) => {
  festival.require(player);
  // Works on the same progress as the draws, so the gift depends on what this wheel has recorded
  // for the player.
  takeGift(player, festivalWins, FESTIVAL_GIFTS, times, WHY);
  return {};
});

// Reads the wins through the world rather than the player and does not require the festival to be
// running.
on('GReqFestivalWheelRewardList', (_, _player, world) => winsOf(festivalWins, world));

// Lets rivals win on this wheel too, using its own progress and prize table.
rivalsWin('festival-wheel', festivalWins, festivalPrizes);
givesTickets(festival, festivalTicket, WHY);

// ── The item wheel: tokens only ──

export const wheelToken = 9862;
export const itemPrizes: readonly Prize[] = [
  [9073, 1, 1],
  [9052, 2, 12],
  [9411, 2, 10],
  [9056, 5, 14],
  [9022, 1, 14],
  [9086, 2, 9],
  [9413, 2, 10],
  [9085, 1, 8],
  [9055, 4, 14],
  [9023, 1, 8],
];
/**
 * Ten turns take 18 tokens, two fewer than ten single turns.
 */
const ITEM_OPTIONS = [
  { num: 1, item_num: 2 },
  { num: 10, item_num: 18 },
];
const ITEM_GIFTS: readonly Gift[] = [
  [5, { item: [{ id: wheelToken, num: 2 }] }],
  [15, { silver: 1500, item: [{ id: 9086, num: 3 }] }],
  [40, { item: [{ id: 9024, num: 1 }] }],
  [80, { bindingGold: 150, item: [{ id: 9072, num: 1 }], car: [{ id: 8 }] }],
];

/**
 * As with the festival, itemWins comes from this run and is read by the callback later.
 */
const items = runs(ActivityTyps.ItemWheel, {
  details: (player, tell) =>
    tell('GResItemWheelInfo', {
      ...rollerRecord(player, itemWins, itemPrizes, ITEM_GIFTS),
      times: ITEM_OPTIONS,
      spend_items: wheelToken,
    }),
});
export const itemWins = items.progress(freshWheel);
hasGifts(itemWins, ITEM_GIFTS);

on('GReqItemWheel', ({ num }, player) => {
  items.require(player);
  const option = ITEM_OPTIONS.find((one) => one.num === num) ?? refuse(NO_SUCH_DRAW);
  // There is no way to pay with gold here, and unlike the festival draw no ballots are given.
  pay(player, { item: [{ id: wheelToken, num: option.item_num }] }, WHY);
  return drawPrizes(player, itemWins, itemPrizes, num, WHY);
});

on('GReqItemWheelPointReward', ({ times }, player) => {
  items.require(player);
  // The gift table passed here should be the one registered with hasGifts above, so that both
  // speak of the same steps.
  takeGift(player, itemWins, ITEM_GIFTS, times, WHY);
  return {};
});

on('GReqItemWheelRewardList', (_, _player, world) => winsOf(itemWins, world));

rivalsWin('item-wheel', itemWins, itemPrizes);
// Tied to the item wheel's run and token, separately from the festival's tickets.
givesTickets(items, wheelToken, WHY);
