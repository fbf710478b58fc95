/*
 * Runs a wheel that is spun for gold, once or ten times a request. A spin must pass the activity
 * check and name a listed option before it is paid for and drawn. The details, the draws, the gift
 * claims, the list of wins and the rivals' wins all work on the one progress store `coinWins`,
 * which is handed to the shared wheel helpers.
 */
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { runs } from '../activity/timetable.ts';
import {
  drawPrizes,
  freshWheel,
  type Gift,
  giveBallots,
  hasGifts,
  type Prize,
  rivalsWin,
  rollerRecord,
  takeGift,
  winsOf,
} from '../activity/wheels.ts';
import { items, MoneyEvent, on, pay, refuse } from '../kit/index.ts';

const WHY = MoneyEvent.CoinLuckyRoller;

export const coinPrizes: readonly Prize[] = [
  [9087, 1, 1],
  [9054, 2, 14],
  [9061, 2, 18],
  [9064, 1, 8],
  [9055, 2, 14],
  [9053, 1, 8],
  [9062, 1, 16],
  [9056, 3, 12],
  [9052, 1, 8],
  [9071, 1, 3],
];
const OPTIONS = [
  { num: 1, gold: 20 },
  { num: 10, gold: 180 },
];
const GIFTS: readonly Gift[] = [
  [5, { silver: 500, item: [{ id: 9054, num: 3 }] }],
  [
    20,
    {
      ...items([9053, 2], [9052, 2]),
    },
  ],
  [50, { bindingGold: 100, item: [{ id: 9071, num: 2 }] }],
  [100, { bindingGold: 200, item: [{ id: 9072, num: 1 }], car: [{ id: 5 }] }],
];

/**
 * The details may only be asked for once the module has loaded, because they read `coinWins`,
 * which is set further down.
 */
const wheel = runs(ActivityTyps.CoinLuckyRoller, {
  details: (player, tell) =>
    tell('GResSpendWheelInfo', { ...rollerRecord(player, coinWins, coinPrizes, GIFTS), times: OPTIONS }),
});
export const coinWins = wheel.progress(freshWheel);
hasGifts(coinWins, GIFTS);

on('GReqSpendWheel', ({ num }, player) => {
  wheel.require(player);
  // A number of spins that is not listed is refused before anything is paid. Ten at once cost 180
  // gold instead of 10 × 20 = 200.
  const option = OPTIONS.find((one) => one.num === num) ?? refuse('refused.wheelOption');
  pay(player, { gold: option.gold }, WHY);
  // First, because the client shows the first gain before the wheel turns.
  giveBallots(player, num > 1, WHY);
  return drawPrizes(player, coinWins, coinPrizes, num, WHY);
});

on('GReqSpendWheelPointReward', ({ times }, player) => {
  wheel.require(player);
  takeGift(player, coinWins, GIFTS, times, WHY);
  return {};
});

on('GReqSpendWheelRewardList', (_, _player, world) => winsOf(coinWins, world));

rivalsWin('coin-wheel', coinWins, coinPrizes);
