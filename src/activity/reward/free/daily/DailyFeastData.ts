import { onDayOf } from '../../../../core/shared/clanHours.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import type { GResDailyFeastInfo } from '../../../../net/messages.ts';
import { request } from '../../../../net/request.ts';
import { atLogout } from '../../../../core/atLogout.ts';
import { dailyRows } from './dailyActivities.ts';

const TIMER = 'DailyProgramme';
const DAY = 86400;
/** The settings with the hours of what else the day offers. */
const HOURS = ['Answer_Time', 'Party_Open_Time', 'Daily_Gve_Time', 'World_Boss_Time'];

/** The first two rows are lunch and dinner: when each begins and ends. */
const windows = (): string[][] =>
  Object.values(lumo.Config.DailyFeast)
    .slice(0, 2)
    .map(({ Time }) => String(Time).split('*'));

/** Whenever something of the day's programme begins or ends. */
const changes = (): string[] =>
  [...windows(), ...HOURS.map((key) => String(lumo.Config.SystemStr[key]?.Value ?? '').split('*'))]
    .flat()
    .filter(Boolean);

/** The meal that is served twice a day, and whether anything of the day's programme wants the player. */
export class DailyFeastData {
  /** Of the last answer: it stays when a window ends. */
  static CanGet = false;

  static {
    atLogout(() => (this.CanGet = false));
  }

  static GReqDailyFeastInfo(callback?: (feast: GResDailyFeastInfo) => void) {
    this.awaitNextChange();
    const shows = ({ isCanGet }: GResDailyFeastInfo): void => {
      this.CanGet = isCanGet;
      lumo.MenuBtnData.RefreshBtn('DailyActivityBtn');
    };
    return request(ConfigProto.GReqDailyFeastInfo, {}, { shows, answered: callback });
  }

  /** The button's dot comes and goes with the hours. */
  private static awaitNextChange(): void {
    const now = lumo.Utils.getServerTime();
    const untilNext = changes()
      .map((time) => onDayOf(now, time) - now)
      .map((wait) => (wait < 0 ? wait + DAY : wait));
    lumo.TimerQueue.callAt(TIMER, now + Math.min(...untilNext) + 1, () => this.GReqDailyFeastInfo());
  }

  /** Neither end belongs to a window. */
  static checkInTime(): boolean {
    const now = lumo.Utils.getServerTime();
    return windows().some(([start, end]) => lumo.TimeUtil.TimeRange(start, end, now));
  }

  static getOpenTime(): string {
    return windows()
      .map((ends) => ends.map((time) => time.slice(0, 5)).join('-'))
      .join(' & ');
  }

  /** Lights the button that leads to the day's programme, for what this company may already do. */
  static checkIsHaveRedPoint(): boolean {
    return dailyRows().some(({ isShowRedPoint }) => isShowRedPoint);
  }
}
