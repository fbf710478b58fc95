import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { joinSchema } from '../../data/schema/join.ts';
import { schema, ScriptedSocket } from '../../tests/support/ScriptedSocket.ts';
import { standIn } from '../../tests/support/standIn.ts';
import { setReporter } from '../engine/report.ts';
import { ManualTime } from '../engine/time/ManualTime.ts';
import { lumo } from '../lumo.ts';
import '../register.ts';
import { ConfigProto } from './ConfigProto.ts';
import { CSocket } from './CSocket.ts';
import { ProtoBuilder } from './ProtoBuilder.ts';
import { PushNotify } from './PushNotify.ts';
import { type Outcomes, request, type RequestOptions, send } from './request.ts';

const NAME = ConfigProto.PRO_REQ_ROLENAME;
const OTHER = ConfigProto.GReqIslandUnlock;

let time: ManualTime;
let line: ScriptedSocket;
let log: string[];
let level: number;

function logIn(): void {
  CSocket.getInstance().connect(() => {}, {});
  line = ScriptedSocket.last;
  line.logIn();
  line.sent = [];
}

beforeEach(() => {
  time = ManualTime.install();
  vi.stubGlobal('WebSocket', ScriptedSocket);
  ConfigProto.getInstance().registerProto();
  ProtoBuilder.load(joinSchema());
  standIn({
    GameInfo: { startErrorCheck() {}, clearTimeout() {} },
    TimerQueue: { timer() {} },
    LoadControl: { IS_LOADING: false },
    MessageTip: { AddMessageError2Tag() {} },
    ApplicationFacade: { sendNotification() {} },
    EffectsNotify: { getInstance: () => ({ nofify: () => log.push('push') }) as never },
  });
  vi.spyOn(PushNotify, 'showDisconnect').mockImplementation(() => {});
  vi.spyOn(console, 'log').mockImplementation(() => {});
  [log, level] = [[], 1];
  logIn();
});

afterEach(() => {
  CSocket.getInstance().close();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

const answer = (name: string): void => line.answer(NAME + 100_000, { name });
const refuse = (): void => line.answer(ConfigProto.PRO_RES_ERROR, { error: 1 });
const actors = (): unknown[] => line.sent.map(({ body }) => schema.decode(ConfigProto.getProtocol(NAME)!, body).actor);
const held = (): boolean[] => [PushNotify.IsStopPlayCoin, PushNotify.IsStopPlayItem, lumo.EffAddLabel.IsLock];

const logged = (who: string): Outcomes<{ name: string | null }> => ({
  free: () => log.push(`${who} free`),
  answered: ({ name }) => log.push(`${who} got ${name}`),
  failed: (why) => log.push(`${who} ${why}`),
});

const raise: RequestOptions<unknown> = {
  hold: ['coins', 'items', 'labels'],
  change() {
    const before = level++;
    return () => (level = before);
  },
};

it('gives the answer to the model, then to the view, and leaves the holds to the animation', () => {
  request(NAME, { actor: 3 }, { ...raise, ...logged('model') }).for({}, logged('view'));
  answer('Ann');
  time.advance(20_000);
  expect(actors()).toEqual([3]);
  expect(log).toEqual(['model free', 'view free', 'model got Ann', 'view got Ann']);
  expect([level, ...held()]).toEqual([2, true, true, true]);
});

it('skips a closed view, and lets go what was held for its animation', () => {
  const view = { m_bIsClose: false };
  request(NAME, {}, { ...raise, ...logged('model') }).for(view, logged('view'));
  view.m_bIsClose = true;
  answer('Ann');
  expect(log).toEqual(['model free', 'model got Ann']);
  expect([level, ...held()]).toEqual([2, false, false, false]);
});

describe('without a good answer', () => {
  it.each([
    ['refused', refuse],
    ['silence', () => time.advance(10_000)],
    ['disconnected', () => line.close()],
    ['disconnected', () => CSocket.getInstance().close()],
  ])('%s: frees, undoes and lets go, once', (why, happen) => {
    request(NAME, {}, { ...raise, ...logged('a') });
    time.advance(9_000);
    expect([level, ...held()]).toEqual([2, true, true, true]);
    happen();
    time.advance(20_000);
    expect(log).toEqual(['a free', `a ${why}`]);
    expect([level, ...held()]).toEqual([1, false, false, false]);
  });

  it('undoes the newest change first, and sends nothing more on a lost line', () => {
    request(NAME, {}, raise);
    request(OTHER, {}, { ...raise, failed: () => request(OTHER, {}, raise) });
    request(NAME, {}, { ...raise, ...logged('queued'), ifBusy: 'queue' });
    line.close();
    expect([level, line.sent.length, log]).toEqual([1, 2, ['queued free', 'queued disconnected']]);
  });

  it('leaves the labels to a celebration that plays', () => {
    request(NAME, {}, { hold: ['labels', 'celebrations'] });
    const playing = vi.spyOn(lumo.EffectManager, 'm_bIsPlaying', 'get').mockReturnValue(true);
    refuse();
    playing.mockRestore();
    expect([lumo.EffAddLabel.IsLock, lumo.EffectManager.m_bIsLock]).toEqual([true, false]);
  });

  it('goes on when a callback throws', () => {
    const reporter = setReporter(() => log.push('reported'));
    request(NAME, {}, { ...raise, answered: () => JSON.parse('') }).for({}, () => log.push('view'));
    answer('Ann');
    setReporter(reporter);
    expect([log, held()]).toEqual([
      ['reported', 'view'],
      [false, false, false],
    ]);
  });
});

describe('a late answer', () => {
  it.each([
    ['an error meant for another', refuse, 0],
    ['an error meant for another, and a long wait', refuse, 30_000],
    ['silence', () => time.advance(10_000), 0],
    ['a long silence', () => time.advance(10_000), 30_000],
  ])('wins after %s', (_, fail, wait) => {
    request(NAME, {}, { ...raise, ...logged('a') });
    request(OTHER);
    fail();
    expect(level).toBe(1);
    time.advance(wait);
    answer('Ann');
    answer('Bob');
    expect([level, ...log.slice(2)]).toEqual([2, 'a got Ann', 'push']);
  });

  it.each([
    ['long after a refusal that was surely its own', () => (refuse(), time.advance(20_000))],
    ['minutes later', () => time.advance(200_000)],
    ['in the next session', () => (time.advance(20_000), CSocket.getInstance().close(), logIn())],
  ])('is a push %s', (_, happen) => {
    request(NAME, {}, { ...raise, ...logged('a') });
    happen();
    answer('Ann');
    expect([level, ...log.slice(2)]).toEqual([1, 'push']);
  });
});

describe('one at a time', () => {
  it('queues, so that each gets its own answer', () => {
    for (const actor of [1, 2, 3]) request(NAME, { actor }, { ...logged(`${actor}`), free() {}, ifBusy: 'queue' });
    expect(actors()).toEqual([1]);
    answer('Ann');
    refuse();
    answer('Cy');
    expect(actors()).toEqual([1, 2, 3]);
    expect(log).toEqual(['1 got Ann', '2 refused', '3 got Cy']);
  });

  it('ignores a double tap until the first has ended', () => {
    const tap = (actor: number): unknown => request(NAME, { actor }, { ...raise, ifBusy: 'ignore' });
    tap(1);
    tap(2);
    refuse();
    tap(3);
    expect([level, actors()]).toEqual([2, [1, 3]]);
  });
});

it('hands an answer that nobody takes to the pushes, and blames no error on what was only sent', () => {
  send(OTHER);
  request(NAME, {}, { failed: (why) => log.push(why) });
  refuse();
  answer('Ann');
  expect(log).toEqual(['refused', 'push']);
});

it('compiles only with the fields of its message', () => {
  // @ts-expect-error No such field.
  request(NAME, { wrong: 5 });
  // @ts-expect-error It has no fields at all.
  request(OTHER, { wrong: 5 });
  // @ts-expect-error Not a text.
  send(NAME, { actor: '5' });
  // @ts-expect-error Not in the answer.
  request(NAME, {}, ({ wrong }) => wrong);
});
