// The hours of the clan arena and the clan battle, in local time. The practice server keeps the same.

export type ArenaHours = [isOpen: boolean, windows: [start: string, end: string][], end?: Date];

export const ClanBattleState = { NotBegun: 1, Running: 2, Over: 3, Unopposed: 4 } as const;
export const OpponentMark = { Fresh: 0, Beaten: 1, Victor: 2 } as const;

/** Further windows are announced, and never open. */
const OPENING_WINDOWS = 2;

/** The moment at which the clock shows "hh:mm" or "hh:mm:ss" on the day of `now`; both in seconds. */
export function onDayOf(now: number, time: string): number {
  const [hours, minutes, seconds = 0] = time.split(':').map(Number);
  return new Date(now * 1000).setHours(hours, minutes, seconds, 0) / 1000;
}

/** From a setting such as "12:00*13:00|20:00*21:00". */
export function arenaHours(setting: string, now: number): ArenaHours {
  const windows = setting
    .split('|')
    .map((window) => window.split('*'))
    .map(([start, end = '']): [string, string] => [start.slice(0, 5), end.slice(0, 5)]);
  const open = windows
    .slice(0, OPENING_WINDOWS)
    .find(([from, to]) => onDayOf(now, from) <= now && now < onDayOf(now, to));
  return open ? [true, windows, new Date(onDayOf(now, open[1]) * 1000)] : [false, windows];
}
