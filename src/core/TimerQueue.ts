import { freshAtLogout } from './atLogout.ts';
import { clock as engineClock } from '../engine/time/Clock.ts';
import { report } from '../engine/report.ts';
import { lumo } from '../lumo.ts';
import { request } from '../net/request.ts';
import { midnightSteps } from './atMidnight.ts';
import { Language } from './Language.ts';
import { runEach } from './runEach.ts';
import { Config } from './tables/Config.ts';
import { TimerEvent } from './TimerEvent.ts';
import { clock, serverClock } from './utils/clock.ts';
import { numbers } from './utils/numbers.ts';
import { notify } from './words.ts';

const ACROSS_DAY = 'AcrossDayTimer';
const VENTURE_FUND = 'VentureFund';
const HOUR = 3600;
/** Seconds between two steps of the venture fund; a little under two ticks, so that none is missed. */
const VENTURE_FUND_STEP = 55;

/**
 * The game's slow timers. They have no clock of their own: the connection ticks them every 30 seconds, so they run
 * only while the player is connected.
 */
export class TimerQueue {
  static m_pQueue: TimerEvent[] = [];

  /** One tick. Timers added by a callback start with the next tick; removed ones get nothing more. */
  static timer(seconds: number): void {
    for (const event of [...this.m_pQueue]) {
      if (!this.m_pQueue.includes(event)) continue;
      try {
        event.timer(seconds);
      } catch (error) {
        report(`the timer "${event.name}" failed`, error);
      }
    }
  }

  static readonly clear = freshAtLogout(this);

  static isExistKey(name: string): boolean {
    return this.m_pQueue.some((event) => event.name === name);
  }

  static removeTimerEventByName(name: string): void {
    const index = this.m_pQueue.findIndex((event) => event.name === name);
    if (index >= 0) this.m_pQueue.splice(index, 1);
  }

  /**
   * Calls once, with the first tick when the server's clock has reached that second; a call of the same name is replaced.
   * It asks the clock: a timer that counts would come too early, because its first tick brings a whole one's seconds.
   */
  static callAt(name: string, time: number, call: () => unknown): void {
    this.removeTimerEventByName(name);
    const event = this.add(0, () => {
      if (clock.getServerTime() < time) return;
      this.removeTimerEventByName(name);
      call();
    });
    event.name = name;
  }

  static MapBoardRefresh(): void {
    this.MapEventRandom();
    this.add(6 * HOUR, () => lumo.MapBlockManager.updateBoard());
  }

  static MapEventRandom(): void {
    const delay = Number(Config.BuildingSystem.Status_Show_Cd?.Value);
    if (delay > 0) this.add(delay, () => lumo.MapBlockManager.randomBlockEvent());
  }

  /** Now and then the system says something in the chat. */
  static FakeMsgRefresh(): void {
    const delay = Number(Config.System.Chat_Auto_Time?.Value);
    if (delay > 0) this.add(delay, sayInChat);
  }

  static HeartbeatRefresh(): void {
    this.add(3 * HOUR, () => this.askForTime());
  }

  static askForTime(): void {
    const asked = engineClock.now();
    const answered = (reply: { server_time: number }): void => this.RespHeartbeat(reply, engineClock.now() - asked);
    // The same question may be on its way already, from somebody who wants only to be heard.
    request(lumo.ConfigProto.PRO_REQ_HEARTBEAT, {}, { again: true, answered });
  }

  /** What was held back on its way tells an old time: a clock that is ahead of it by no more than that may be right. */
  static RespHeartbeat(reply: { server_time: number }, underWay = 0): void {
    const time = Math.trunc(Number(reply.server_time));
    // An answer without the time would put the game into 1970.
    if (!time) return;
    serverClock.time = Math.min(Math.max(clock.getServerTimeMill(), time), time + underWay);
    serverClock.stamp = engineClock.date();
  }

  /** In local time, and a second late: in the day's first one its events have not begun. */
  static midnight(): number {
    return clock.getCurDayTime(24, 0, 1);
  }

  /** The day changes with the first tick after midnight: asked before, the server would tell of the old one. */
  static AcrossDayTimer(midnight = this.midnight()): void {
    this.removeTimerEventByName(ACROSS_DAY);
    let next = midnight;
    this.add(0, () => {
      const isOver = clock.getServerTime() >= next;
      // It comes nearer when a device's clock that was ahead is put right.
      next = isOver ? this.midnight() : Math.min(next, this.midnight());
      if (isOver) this.AcrossDayTimerCall();
    }).name = ACROSS_DAY;
  }

  static AcrossDayTimerCall(): void {
    runEach('the new day', midnightSteps);
  }

  static addVentureFundRefresh(): void {
    if (this.isExistKey(VENTURE_FUND)) return;
    this.add(0, this.VentureFundRefresh).name = VENTURE_FUND;
    notify(lumo.MenuCommand.VentureFundAni, 999);
  }

  /** Shows the cash that the venture fund makes, about once a minute until the fund is full. */
  static VentureFundRefresh(): void {
    const fund = lumo.VentureFundData;
    const now = clock.getServerTime();
    if (now - fund.VentureLastTime < VENTURE_FUND_STEP) return;
    const remaining = fund.VentureFundCashMax - fund.VentureFundNowReceiveCash;
    const produced = fund.getVentureFundProduceCost();
    fund.getVentureFundNowRecive();
    if (remaining <= produced) return;
    fund.VentureLastTime = now;
    notify(lumo.MenuCommand.VentureFundAni, fund.getVentureFundOnlineSpeed());
    notify(lumo.ActivityCommand.ActivityFund_Refresh);
  }

  private static add(delay: number, callback: () => unknown): TimerEvent {
    const event = TimerEvent.create(delay, callback, this);
    this.m_pQueue.push(event);
    return event;
  }
}

function sayInChat(): void {
  const { Chat_Auto_Number_Start: start, Chat_Auto_Number_End: end } = Config.System;
  const text = Language.getLanguageNum(700000 + numbers.random(Number(start?.Value), Number(end?.Value)));
  const message = {
    chat_type: lumo.ChatTypeConfig.System,
    content_type: lumo.ChatContentConfig.System,
    chat_msg: { chat_data: text },
    chat_role: { nick: '' },
  };
  notify(lumo.GameCommand.MainChatRecv, message);
  lumo.ChatModel.RecvMsg(message);
}
