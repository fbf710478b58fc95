import { beforeEach, describe, expect, test, vi } from 'vitest';
import { ManualTime } from '../engine/time/ManualTime.ts';
import { setReporter } from '../engine/report.ts';
import { lumo } from '../lumo.ts';
import { ApplicationFacade } from './ApplicationFacade.ts';
import { Language } from './Language.ts';
import { GameConfig } from './tables/GameConfig.ts';
import { TimerEvent } from './TimerEvent.ts';
import { atMidnight } from './atMidnight.ts';
import { TimerQueue } from './TimerQueue.ts';
import { Utils } from './Utils.ts';

const sent: unknown[][] = [];

function startAt(hour: number, minute: number, second: number): ManualTime {
  Utils.ServerTime = Utils.ServerTimeStamp = 0;
  return ManualTime.install(new Date(2026, 4, 5, hour, minute, second).getTime());
}

/** In which of the next ticks a timer fires. */
function firings(delay: number, ticks: number): number[] {
  const fired: number[] = [];
  let tick = 0;
  TimerQueue.m_pQueue.push(TimerEvent.create(delay, () => fired.push(tick)));
  for (tick = 1; tick <= ticks; tick++) TimerQueue.timer(30);
  return fired;
}

beforeEach(() => {
  TimerQueue.clear();
  sent.length = 0;
  Object.assign(lumo, {
    ApplicationFacade,
    ConfigFunctionLimit: { FunctionIsOpen: () => true },
    ActivityCommand: { OnlineAward_Refresh: 'award', OnlineAward_Refresh1: 'award1', ActivityFund_Refresh: 'fund' },
    MenuCommand: { RefreshActivity: 'activities', VentureFundAni: 'ani' },
    GameCommand: { MainChatRecv: 'main_chat_recv' },
    ChatTypeConfig: { System: 5 },
    ChatContentConfig: { System: 5 },
  });
  vi.spyOn(ApplicationFacade, 'sendNotification').mockImplementation((...args) => void sent.push(args.slice(0, 2)));
});

describe('a tick', () => {
  test.each([
    [0, [1, 2, 3]],
    [10, [1, 2, 3]],
    [45, [2, 3, 5, 6, 8]],
  ])('a timer of %d seconds', (delay, expected) => {
    expect(firings(delay, expected.at(-1)!)).toEqual(expected);
  });

  test('reaches what was there when it began, except what was removed meanwhile', () => {
    const calls: string[] = [];
    const add = (name: string, call: () => void): void => {
      const event = TimerEvent.create(0, () => {
        calls.push(name);
        call();
      });
      event.name = name;
      TimerQueue.m_pQueue.push(event);
    };
    add('first', () => {
      TimerQueue.removeTimerEventByName('first');
      TimerQueue.removeTimerEventByName('second');
      add('late', () => {});
    });
    add('second', () => {});
    add('third', () => {});
    TimerQueue.timer(30);
    expect(calls).toEqual(['first', 'third']);
    expect([TimerQueue.isExistKey('second'), TimerQueue.isExistKey('late')]).toEqual([false, true]);
  });

  test('a timer that fails does not hold up the others', () => {
    const report = vi.fn();
    const before = setReporter(report);
    TimerQueue.m_pQueue.push(
      TimerEvent.create(0, () => {
        throw new Error('broken');
      }),
    );
    expect(firings(0, 1)).toEqual([1]);
    setReporter(before);
    expect(report).toHaveBeenCalledTimes(1);
  });
});

test('the day changes with the first tick after midnight, whatever the ticks count, and again if it was not over', () => {
  startAt(23, 59, 30);
  const work = vi.spyOn(TimerQueue, 'AcrossDayTimerCall').mockImplementation(() => {});
  TimerQueue.AcrossDayTimer();
  const ticks = [
    [23, 59, 58],
    [24, 0, 0],
    [24, 0, 28],
    [23, 59, 59],
    [24, 0, 29],
    [47, 59, 59],
    [48, 0, 29],
    // The device's clock runs ahead, until the server puts it right.
    [99, 0, 0],
    [71, 59, 30],
    [72, 0, 29],
  ];
  const changes = ticks.map(([hour, minute, second]) => {
    startAt(hour, minute, second);
    TimerQueue.timer(30);
    return work.mock.calls.length;
  });
  expect(changes).toEqual([0, 0, 1, 1, 2, 2, 3, 4, 4, 5]);
  work.mockRestore();
});

test('whoever fails to begin the day holds up nobody else', () => {
  const report = vi.fn();
  const before = setReporter(report);
  const begun = vi.fn();
  atMidnight(() => {
    throw new Error('broken');
  });
  atMidnight(begun);
  TimerQueue.AcrossDayTimerCall();
  setReporter(before);
  expect([report.mock.calls.length, begun.mock.calls.length]).toEqual([1, 1]);
});

test('the system speaks in the chat only when the tables say how often', () => {
  const said: { chat_msg: { chat_data: string } }[] = [];
  Object.assign(lumo, { ChatModel: { RecvMsg: (message: (typeof said)[0]) => said.push(message) } });
  TimerQueue.FakeMsgRefresh();
  expect(TimerQueue.m_pQueue).toHaveLength(0);
  const rows = { Chat_Auto_Time: 30, Chat_Auto_Number_Start: 4, Chat_Auto_Number_End: 4 };
  GameConfig.getInstance().parseConfig(
    'System',
    Object.entries(rows).map(([Key, Value]) => ({ Key, Value })),
  );
  Language.getInstance().getObject()[700004] = 'Welcome!';
  TimerQueue.FakeMsgRefresh();
  TimerQueue.timer(30);
  expect(said).toMatchObject([{ chat_type: 5, content_type: 5, chat_msg: { chat_data: 'Welcome!' } }]);
  expect(sent).toEqual([['main_chat_recv', said[0]]]);
});

test('the venture fund moves about once a minute until it is full', () => {
  startAt(12, 0, 0);
  const fund = {
    VentureLastTime: 0,
    VentureFundCashMax: 100,
    VentureFundNowReceiveCash: 0,
    getVentureFundProduceCost: () => 10,
    getVentureFundNowRecive: vi.fn(),
    getVentureFundOnlineSpeed: () => 3,
  };
  Object.assign(lumo, { VentureFundData: fund });
  TimerQueue.addVentureFundRefresh();
  TimerQueue.addVentureFundRefresh();
  TimerQueue.timer(30);
  TimerQueue.timer(30);
  expect(sent).toEqual([
    ['ani', 999],
    ['ani', 3],
    ['fund', undefined],
  ]);
  fund.VentureFundNowReceiveCash = 95;
  fund.VentureLastTime = 0;
  TimerQueue.timer(30);
  expect(fund.getVentureFundNowRecive).toHaveBeenCalledTimes(2);
  expect(sent).toHaveLength(3);
});

test('a heartbeat without a time leaves the clock alone', () => {
  startAt(12, 0, 0);
  TimerQueue.RespHeartbeat({ server_time: 5000 });
  TimerQueue.RespHeartbeat({ server_time: null as never });
  expect(Utils.getServerTimeMill()).toBe(5000);
});

test.each([
  ['leaves a clock that may be right', 100_000, 130_000],
  ['sets one that is behind', 0, 100_000],
  ['sets one that is ahead', 300_000, 130_000],
])('a time that was held back for half a minute %s', (_, clock, expected) => {
  const time = startAt(12, 0, 0);
  Utils.ServerTime = clock;
  Utils.ServerTimeStamp = time.date();
  time.advance(30_000);
  TimerQueue.RespHeartbeat({ server_time: 100_000 }, 30_000);
  expect(Utils.getServerTimeMill()).toBe(expected);
});
