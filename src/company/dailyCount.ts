import { lumo } from '../lumo.ts';

/**
 * Whether a daily count is of an earlier day and begins anew; from now on it is of today. One without a date is of today
 * as well, and so is one of tomorrow: the server's day may begin before that of the player's device.
 */
export function beginsAnew(record: { ymd: number }): boolean {
  const today = lumo.Utils.getServerTimeYmd();
  const isOver = record.ymd > 0 && record.ymd < today;
  record.ymd = Math.max(record.ymd, today);
  return isOver;
}
