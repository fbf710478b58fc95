import { ActivityRewardType } from '../../src/core/shared/ActivityRewardType.ts';
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { carRow } from '../cars/carport.ts';
import { corner, dayOf, type Goods, moneyOf, type Player, share } from '../kit/index.ts';
import { runs } from './timetable.ts';

const WEEK = 7;

export const sevenDays = runs(ActivityTyps.Activty_Seven);
export const signIn = runs(ActivityTyps.Activty_Signature);

// Both count days, so they outlast the seasons.
const week = corner('seven-days', () => ({ day: 0, seen: 0, taken: [] as number[] }));
const signatures = corner('sign-in', () => ({ month_sign_in: 0, sign_in: 0, ymd: 0, reward_level: 0 }));

/** Each day on which the player is here counts. After the seventh a new week begins, so that there is always one. */
export function loginWeek(player: Player) {
  const own = week(player);
  if (own.seen === dayOf(player.seconds)) return own;
  if (own.day >= WEEK) Object.assign(own, { day: 0, taken: [] });
  return Object.assign(own, { day: own.day + 1, seen: dayOf(player.seconds) });
}

/** Today as the number yyyymmdd. */
export function ymdOf({ seconds }: Player): number {
  const date = new Date(seconds * 1000);
  return date.getFullYear() * 10000 + (date.getMonth() + 1) * 100 + date.getDate();
}

/** A new month has a clean calendar; the count of all sign-ins goes on. */
export function signInsOf(player: Player) {
  const own = signatures(player);
  if (Math.floor(own.ymd / 100) !== Math.floor(ymdOf(player) / 100)) own.month_sign_in = 0;
  return own;
}

export function goodsOf({
  RewardType,
  RewardId: id,
  RewardNum: num,
}: Record<'RewardType' | 'RewardId' | 'RewardNum', number>): Goods {
  if (RewardType === ActivityRewardType.Item) return { item: [{ id, num }] };
  if (RewardType === ActivityRewardType.Coin) return moneyOf(id, num);
  return { car: Array.from({ length: num }, () => ({ id, etime: carRow(id).ExpiryTime })) };
}

share('login-rewards', [], (player, { kind }) => {
  if (kind !== 'tycoon') return;
  Object.assign(week(player), { day: 3, taken: [1, 3] });
  const today = ymdOf(player);
  const month_sign_in = Math.min(8, (today % 100) - 1);
  Object.assign(signatures(player), { month_sign_in, sign_in: 14, ymd: today - 1, reward_level: 2 });
});
