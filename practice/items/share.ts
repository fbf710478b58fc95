/*
 * Fills the bags of companies that are set up ready-made: two kinds get fixed lists of items, and
 * the others at most an entry among the briefcase finds.
 */
import { DAY, give, HOUR, MINUTE, MoneyEvent, share } from '../kit/index.ts';
import { drawAward, recordFind } from './luck.ts';

/**
 * The third value is a duration in seconds, not a moment.
 */
type Held = readonly [id: number, num: number, lastsFor?: number];

/** What a company gathers on its way to level 12. */
// oxfmt-ignore
const GATHERED: readonly Held[] = [
  [100, 1], [200, 1], [301, 2], [302, 1], [305, 1, 3 * DAY],
  [9001, 8], [9004, 20], [9010, 1], [9022, 2], [9052, 3], [9053, 5], [9054, 3], [9055, 3], [9056, 12], [9057, 12],
  [9061, 2], [9064, 3], [9085, 2], [9086, 10], [9104, 10], [9902, 1], [9903, 1],
];

/** With these, something of every kind. */
// oxfmt-ignore
const HOARDED: readonly Held[] = [
  [300, 1], [498, 1], [599, 4], [601, 3, 5 * HOUR],
  [9006, 10], [9008, 30], [9009, 30], [9011, 2], [9012, 2], [9023, 2], [9024, 1], [9031, 2], [9033, 1],
  [9041, 5], [9043, 1, 2 * DAY], [9045, 1], [9046, 12], [9052, 40], [9053, 30], [9055, 2, 45 * MINUTE],
  [9060, 6], [9062, 5], [9063, 2], [9071, 12], [9073, 1], [9091, 1], [9100, 20], [9101, 1], [9103, 1], [9104, 40],
  [9411, 4], [9441, 5], [9501, 1], [9907, 1], [9911, 1],
];

export const bagShare = share('bag', [], (player, { kind, dice }) => {
  if (kind === 'complete' || kind === 'tycoon') {
    // Ids in both lists come twice for a tycoon: 9052 with 3 and with 40, 43 in all.
    const held = kind === 'tycoon' ? [...GATHERED, ...HOARDED] : GATHERED;
    give(player, { item: held.map(([id, num, time]) => ({ id, num, time })) }, MoneyEvent.UseItem);
  } else if (dice.chance(0.3)) {
    // Only the find is recorded, nothing enters the bag. Its time lies an hour to three days back.
    recordFind(player, drawAward(dice, 1), 1, player.seconds - dice.between(HOUR, 3 * DAY));
  }
});
