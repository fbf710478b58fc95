/*
 * Runs a wheel on which each prize can be won once and each spin costs more than the last. The
 * places already won, kept in `goldWins`, settle everything: their number gives the next price,
 * and the prizes at other places are what is left to draw. Places count from 1, both in the
 * messages and in the progress.
 */
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { runs } from '../activity/timetable.ts';
import type { Prize } from '../activity/wheels.ts';
import { give, MoneyEvent, on, pay, refuse } from '../kit/index.ts';

/** The number of a prize is its place, from 1. Rare ones are special. */
export const goldPrizes: readonly Prize[] = [
  [9055, 5, 20],
  [9064, 2, 12],
  [9087, 1, 2],
  [9062, 3, 20],
  [9053, 3, 12],
  [9057, 2, 12],
  [9061, 5, 20],
  [9073, 1, 2],
  [9104, 2, 10],
  [9044, 1, 4],
  [9054, 5, 20],
  [9024, 1, 4],
];
/**
 * The highest weight that still counts as rare. It marks the places 3, 8, 10 and 12, whose weights
 * are 2 or 4.
 */
const RARE = 4;
/** Of each spin, in order. */
export const goldPrices = [10, 20, 40, 60, 90, 130, 180, 240, 320, 420, 540, 680];

const wheel = runs(ActivityTyps.GoldWheel, {
  details(player, tell) {
    const { won } = goldWins(player);
    tell('GResGoldWheelMessage', {
      times: won.length,
      spend_gold: goldPrices,
      item: goldPrizes.map(([item_id, item_num, weight], place) => ({
        index: place + 1,
        item_id,
        item_num,
        times: Number(weight <= RARE),
        is_reward: Number(won.includes(place + 1)),
      })),
    });
  },
});
export const goldWins = wheel.progress(() => ({ won: [] as number[] }));

on('GReqGoldWheelReward', (_, player, world) => {
  wheel.require(player);
  const { won } = goldWins(player);
  // After three wins the next spin costs `goldPrices[3]`, which is 60. After all twelve there is
  // no price left, and the spin is refused.
  const price = goldPrices.at(won.length) ?? refuse(745604);
  pay(player, { gold: price }, MoneyEvent.GoldWheel);
  const left = goldPrizes.filter((_one, place) => !won.includes(place + 1));
  const prize = world.dice.pick(left, ([, , weight]) => weight);
  // The place is looked up in the full list, because places in `left` shift as prizes go. This
  // works because filtering keeps the very same prize arrays.
  const index = goldPrizes.indexOf(prize) + 1;
  won.push(index);
  give(player, { item: [{ id: prize[0], num: prize[1] }] }, MoneyEvent.GoldWheel);
  return { index };
});
