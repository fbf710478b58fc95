import type { EngineEvent } from '../../engine/events.ts';
import { clock as engineClock } from '../../engine/time/Clock.ts';
import { Timer } from '../../engine/time/Timer.ts';

/** The server's clock as its last answer gave it, and the device's clock at that moment. */
export const serverClock = { time: 0, stamp: 0 };

type TickListener = (event: EngineEvent) => void;

const SECOND = 1000;

function seconds(date: Date): number {
  return Math.floor(date.getTime() / SECOND);
}

/** Dates and hours are the device's local ones. */
function localDate(instant: number): Date {
  return new Date(instant * SECOND);
}

export const clock = {
  /** Until the first login has answered this is the device's own clock. */
  getServerTimeMill(): number {
    return serverClock.time + engineClock.date() - serverClock.stamp;
  },

  /** "Now" of the game. */
  getServerTime(): number {
    return Math.floor(clock.getServerTimeMill() / SECOND);
  },

  /** "Now" rounded up, for expiry tests and the time fields of requests. */
  getTime(): number {
    return Math.ceil(clock.getServerTimeMill() / SECOND);
  },

  getServerTimeYmd(): number {
    const date = localDate(clock.getServerTime());
    return date.getFullYear() * 10000 + (date.getMonth() + 1) * 100 + date.getDate();
  },

  getDateMonth(): number {
    return localDate(clock.getServerTime()).getMonth() + 1;
  },

  getCurDayTime(hour: number, minute: number, second: number): number {
    return seconds(new Date(new Date(clock.getServerTimeMill()).setHours(hour, minute, second, 0)));
  },

  /** The start of an hour of a date given as yyyymmdd. */
  strtotime(yyyymmdd: number | string, hour = 0): number {
    const [, year, month, day] = /^(\d{4})(\d\d)(\d\d)/.exec(String(yyyymmdd)) ?? [];
    return seconds(new Date(Number(year), Number(month) - 1, Number(day), hour));
  },

  getTimeHour(instant: number): number {
    return localDate(instant).getHours();
  },

  getTimeMinute(instant: number): number {
    return localDate(instant).getMinutes();
  },

  /** 0 is Sunday. */
  getDayOfTheWeek(instant: number): number {
    return localDate(instant).getDay();
  },

  getZerohour(instant: number): number {
    return seconds(new Date(localDate(instant).setHours(0, 0, 0, 0)));
  },

  /** A timer that its owner starts, stops and lets go of; it ticks for ever unless a count is given. */
  createTimer(listener: TickListener, owner: unknown, interval = 1, count = 0): Timer {
    const timer = new Timer(interval * SECOND, count);
    timer.on(Timer.TIMER, listener, owner);
    return timer;
  },

  /** Takes the listener away; the timer itself goes on. */
  removeTimer(timer: Timer | null | undefined, listener: TickListener, owner: unknown): void {
    timer?.off(Timer.TIMER, listener, owner);
  },

  /** Calls two frames from now, when what changed in this one has been laid out and painted. */
  callLater(call: () => unknown, owner?: unknown): void {
    engineClock.callLater(() => engineClock.callLater(() => call.call(owner)));
  },

  /** Milliseconds of frames at 60 a second. */
  Frame2Time(frames: number): number {
    return Math.floor((frames * SECOND) / 60);
  },

  /** Milliseconds of frames at 24 a second, the pace of the older animations. */
  Frame2TimeFlash(frames: number): number {
    return Math.floor((frames * SECOND) / 24);
  },
};
