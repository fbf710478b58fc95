import { lumo } from '../../lumo.ts';

const listed = (key: string): string[] =>
  String(lumo.Config.SystemStr[key]?.Value ?? '')
    .split('*')
    .filter(Boolean);
const now = (): Date => new Date(lumo.Utils.getServerTime() * 1000);

function todayAt(time: string): number {
  const [hours, minutes = 0, seconds = 0] = time.split(':').map(Number);
  return now().setHours(hours, minutes, seconds);
}

/** The share of `ActivityData` for events with weekly opening hours. The keys are those of `SystemStr`; Sunday is 0. */
export const dailyWindows = {
  /** Both ends belong to the window. */
  IsDailyOpen(weekdaysKey: string, timesKey: string): boolean {
    const [opens, closes] = listed(timesKey).map(todayAt);
    const moment = now();
    return listed(weekdaysKey).map(Number).includes(moment.getDay()) && opens <= +moment && +moment <= closes;
  },

  /** Today counts, even after closing time. */
  getNextOpenDay(weekdaysKey: string): number {
    const days = listed(weekdaysKey)
      .map(Number)
      .sort((a, b) => a - b);
    return days.find((day) => day >= now().getDay()) ?? days[0];
  },
};
