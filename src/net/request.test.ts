import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { joinSchema } from '../../data/schema/join.ts';
import { schema, ScriptedSocket } from '../../tests/support/ScriptedSocket.ts';
import { standIn } from '../../tests/support/standIn.ts';
import { pageOf } from '../core/pageOf.ts';
import { whereabouts } from '../core/whereabouts.ts';
import { Container } from '../engine/display/Container.ts';
import { Stage } from '../engine/display/Stage.ts';
import { taps } from '../engine/display/TouchInput.ts';
import { actFor } from '../engine/faults.ts';
import { setReporter } from '../engine/report.ts';
import { ManualTime } from '../engine/time/ManualTime.ts';
import { lumo } from '../lumo.ts';
import '../register.ts';
import { Absence } from './Absence.ts';
import { ConfigProto } from './ConfigProto.ts';
import { CSocket } from './CSocket.ts';
import { ProtoBuilder } from './ProtoBuilder.ts';
import { PushNotify } from './PushNotify.ts';
import { type Asked, isWaiting, type Outcomes, request, type RequestOptions, send } from './request.ts';
import { windowQuestions } from './windowQuestions.ts';

const NAME = ConfigProto.PRO_REQ_ROLENAME;
const OTHER = ConfigProto.GReqIslandUnlock;

/** What the player reads. */
const TOLD: Record<string, string> = { 'request.unheard': 'told to look', 'request.unanswered': 'told of silence' };

let time: ManualTime;
let line: ScriptedSocket;
let log: string[];
let level: number;
let toasts: number;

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
    GameInfo: { startErrorCheck() {}, clearTimeout() {}, catchUp() {} },
    TimerQueue: { timer() {} },
    LoadControl: { IS_LOADING: false },
    MainTaskModule: { checkGuidedTask() {} },
    MessageTip: {
      AddMessageError2Tag: () => void toasts++,
      AddMessageInfo2Tag: (key) => void (TOLD[key] && log.push(TOLD[key])),
      stay: () => ({ removeFromParent() {} }) as never,
    },
    ApplicationFacade: { sendNotification() {} },
    EffectsNotify: { getInstance: () => ({ nofify: () => log.push('push') }) as never },
  });
  vi.spyOn(PushNotify, 'showDisconnect').mockImplementation(() => {});
  vi.spyOn(console, 'log').mockImplementation(() => {});
  [log, level, toasts] = [[], 1, 0];
  logIn();
});

afterEach(() => {
  CSocket.getInstance().close();
  CSocket['absence'] = new Absence();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

const answer = (name: string): void => line.answer(NAME + 100_000, { name });
const hearWordAfter = (wait: number): void => {
  time.advance(wait);
  line.answer(ConfigProto.getResProtocol(ConfigProto.PRO_REQ_HEARTBEAT), {});
};
/** The first word says that the line lives, the second that there is no answer to come. */
const hearNothingElse = (): void => {
  for (const wait of [10_000, 1000]) hearWordAfter(wait);
};
/** But for the question whether the server hears us. */
const asked = (): number[] => line.sent.map(({ id }) => id).filter((id) => id !== ConfigProto.PRO_REQ_HEARTBEAT);
const refuse = (): void => line.answer(ConfigProto.PRO_RES_ERROR, { error: 1 });
const actors = (): unknown[] => line.sent.map(({ body }) => schema.decode(ConfigProto.getProtocol(NAME)!, body).actor);
const held = (): boolean[] => [PushNotify.IsStopPlayCoin, PushNotify.IsStopPlayItem, lumo.EffAddLabel.IsLock];

/** Gives whole numbers below a limit, the same ones for the same seed. */
const dice =
  (seed: number) =>
  (limit: number): number => {
    seed = (seed * 48_271) % 2_147_483_647;
    return seed % limit;
  };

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
  time.advance(15_000);
  expect(actors()).toEqual([3]);
  expect(log).toEqual(['model free', 'model got Ann', 'view free', 'view got Ann']);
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
    ['silence', hearNothingElse],
    ['disconnected', () => line.close()],
    ['disconnected', () => CSocket.getInstance().close()],
  ])('%s: frees, undoes and lets go, once', (why, happen) => {
    request(NAME, {}, { ...raise, ...logged('a') });
    // A line that says nothing may still bring the answer.
    time.advance(40_000);
    expect([level, ...held()]).toEqual([2, true, true, true]);
    happen();
    time.advance(20_000);
    expect(log).toEqual(['a free', `a ${why}`]);
    expect([level, ...held()]).toEqual([1, false, false, false]);
  });

  it('undoes the newest change first, and sends nothing more on a lost line', () => {
    request(NAME, {}, raise);
    request(OTHER, {}, { ...raise, failed: () => request(OTHER, {}, raise) });
    request(NAME, { actor: 2 }, { ...raise, ...logged('queued') });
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

describe('an answer that comes after all', () => {
  it.each([
    ['errors meant for others', () => (refuse(), refuse())],
    ['a heartbeat that has overtaken it', hearNothingElse],
  ])('is heard after %s; what it has changed is read', (_, fail) => {
    request(NAME, {}, logged('a'));
    request(OTHER, {}, { ...raise, reads: () => log.push('reads') });
    fail();
    expect(level).toBe(1);
    log = [];
    answer('Ann');
    answer('Bob');
    line.answer(OTHER + 100_000, {});
    expect([level, ...log]).toEqual([2, 'a got Ann', 'push', 'reads']);
  });

  it.each([
    ['long after a refusal', () => (refuse(), time.advance(20_000))],
    ['in the next session', () => (CSocket.getInstance().close(), logIn())],
  ])('is a push %s', (_, happen) => {
    request(NAME, {}, { ...raise, ...logged('a') });
    happen();
    answer('Ann');
    expect([level, ...log.slice(2)]).toEqual([1, 'push']);
  });
});

describe('several of one id', () => {
  const ask = (actor: number, options: RequestOptions<object> = {}): Asked<{ name: string | null }> =>
    request(NAME, { actor }, { ...raise, ...logged(`${actor}`), free() {}, ...options });

  it('go one after the other, so that each gets its own answer', () => {
    for (const actor of [1, 2, 3]) ask(actor);
    expect(actors()).toEqual([1]);
    answer('Ann');
    refuse();
    answer('Cy');
    expect(actors()).toEqual([1, 2, 3]);
    expect(log).toEqual(['1 got Ann', '2 refused', '3 got Cy']);
  });

  it('change and hold at the tap, and one that fails takes only its own back', () => {
    for (const actor of [1, 2, 3]) ask(actor);
    expect(level).toBe(4);
    refuse();
    expect([level, ...held()]).toEqual([3, true, true, true]);
    answer('Bob');
    line.close();
    expect([level, ...held()]).toEqual([2, false, false, false]);
  });

  it.each([
    ['a double tap', [1, 1], {}, [1]],
    ['two taps on purpose', [1, 1], { again: true }, [1, 1]],
    ['there and back', [1, 2, 1], {}, [1, 2, 1]],
    ['a double tap on one that waits', [1, 2, 2], {}, [1, 2]],
  ])('%s: %j', (_, taps, options, sent) => {
    for (const actor of taps) ask(actor, options);
    expect(level).toBe(1 + sent.length);
    for (const actor of sent) answer(`${actor}`);
    expect(actors()).toEqual(sent);
  });

  it('share the answer to a double tap among the views, once each', () => {
    const [one, other] = [{}, {}];
    for (const view of [one, one, other]) ask(1).for(view, () => log.push(view === one ? 'one' : 'other'));
    answer('Ann');
    expect(log).toEqual(['1 got Ann', 'one', 'other']);
    ask(1);
    expect(actors()).toEqual([1, 1]);
  });

  it('there and back, where that costs something: one of each, and every view hears how its own has ended', () => {
    for (const [view, actor] of [1, 2, 1].entries())
      taps.hear(() => ask(actor, { pays: true }).for({}, () => log.push(`view ${view}`)));
    answer('Ann');
    answer('Bob');
    expect([actors(), log]).toEqual([
      [1, 2],
      ['1 got Ann', 'view 0', 'view 2', '2 got Bob', 'view 1'],
    ]);
  });

  it('are the same though they tell the time', () => {
    const ventureAt = (): unknown =>
      request(ConfigProto.GReqRoleVentureFund, { client_time: lumo.Utils.getServerTime() });
    ventureAt();
    time.advance(1_500);
    ventureAt();
    line.answer(ConfigProto.GReqRoleVentureFund + 100_000, {});
    expect(asked()).toHaveLength(1);
  });

  it('are asked anew past midnight, but nothing is bought twice', () => {
    lumo.Utils.ServerTime = +new Date(2026, 4, 20, 23, 59, 58);
    lumo.Utils.ServerTimeStamp = time.date();
    for (let i = 0; i < 2; i++) {
      request(NAME, {}, logged(`${i}`));
      request(OTHER, {}, raise);
      time.advance(3000);
    }
    for (const day of ['old', 'new']) answer(day);
    line.answer(OTHER + 100_000, {});
    expect(log).toEqual(['0 free', '0 got old', '1 free', '1 got new', 'push']);
    expect(asked()).toEqual([NAME, OTHER, NAME]);
  });

  it('are told apart by their fields', () => {
    ask(1);
    ask(2);
    expect([{}, { actor: 1 }, { actor: 2 }, { actor: 3 }].map((fields) => isWaiting(NAME, fields))).toEqual([
      true,
      true,
      true,
      false,
    ]);
  });
});

describe('a line that is mended', () => {
  const STATE = ConfigProto.PRO_REQ_ROLEINFO;
  const deed = (name: string, options: RequestOptions<object> = {}) =>
    request(
      OTHER,
      {},
      {
        ...raise,
        free: () => log.push(`${name} free`),
        failed: (why) => log.push(`${name} ${why}`),
        reads: () => log.push(`${name} reads`),
        ...options,
      },
    );
  const cut = (): void => {
    CSocket.onLeave();
    line.close();
  };
  const goOn = (): void => {
    CSocket.onReturn();
    line = ScriptedSocket.last;
    line.logIn();
  };

  beforeEach(() => {
    vi.spyOn(lumo.GameInfo, 'catchUp').mockImplementation(() => void request(STATE, {}, () => log.push('state')));
  });

  it('fails nobody, and has what only asks asked again behind the state', () => {
    request(NAME, { actor: 1 }, logged('sent'));
    request(NAME, { actor: 2 }, logged('next'));
    cut();
    request(ConfigProto.PRO_REQ_LANDLIST, {}, () => log.push('new'));
    expect([log, asked()]).toEqual([[], [NAME]]);
    goOn();
    expect(asked().slice(1)).toEqual([STATE, NAME, ConfigProto.PRO_REQ_LANDLIST]);
    for (const name of ['Ann', 'Bob']) answer(name);
    expect(log).toEqual(['sent free', 'sent got Ann', 'next free', 'next got Bob']);
  });

  it('asks again what its caller only asks, though others of its id are deeds', () => {
    request(OTHER, {}, { asks: true, answered: () => log.push('got') });
    cut();
    goOn();
    expect(asked().slice(1)).toEqual([STATE, OTHER]);
    line.answer(OTHER + 100_000, {});
    expect(log).toEqual(['got']);
  });

  it('has no deed wait for what the login does not wait for either', () => {
    request(NAME, {}, logged('question'));
    cut();
    deed('new');
    goOn();
    line.answer(STATE + 100_000, {});
    expect(asked().slice(1)).toEqual([STATE, NAME, OTHER]);
  });

  describe('and the windows that are open', () => {
    class Page extends Container {
      m_bIsClose = false;
      isTabbedAway = false;
      losesWhenRedrawn = false;
      readonly pageOnView = this;
    }

    const shows = (who: string): Outcomes<{ name: string | null }> => ({
      ...logged(who),
      shows: ({ name }) => log.push(`${who} shows ${name}`),
    });
    const mend = (): void => {
      cut();
      goOn();
      line.answer(STATE + 100_000, {});
      log = [];
    };
    let page: Page;

    beforeEach(() => {
      page = new Stage().addChild(new Page());
      standIn({ UpManager: { renewCurrentPanel() {}, tellWhatIsMissing() {}, undisturbed: (_, draw) => draw() } });
    });
    afterEach(() => void (page.m_bIsClose = true));

    it('shows what the server says by now, and goes on from nothing again', () => {
      request(NAME, {}, shows('model')).for(page, shows('view'));
      answer('Ann');
      for (const name of ['Bob', 'Cy']) {
        mend();
        answer(name);
        expect(log).toEqual([`model shows ${name}`, `view shows ${name}`]);
      }
    });

    it.each<[string, () => unknown]>([
      ['nobody has said that it only shows', () => request(NAME).for(page, logged('view'))],
      ['its window has closed', () => ((page.m_bIsClose = true), request(NAME).for(page, shows('view')))],
      ['another tab is chosen', () => ((page.isTabbedAway = true), request(NAME).for(page, shows('view')))],
    ])('asks for nothing again where %s', (_, ask) => {
      ask();
      answer('Ann');
      mend();
      expect(asked().slice(1)).toEqual([STATE]);
    });

    it('asks again for the newest of each id only', () => {
      for (let actor = 1; actor <= 3; actor++) {
        request(NAME, { actor }).for(page, shows('view'));
        answer('Ann');
      }
      mend();
      answer('Ann');
      expect(actors().slice(2)).toEqual([3]);
    });

    it('asks once for what it lacks, however often the player taps, and once over several new lines', () => {
      const retry = (): void => taps.hear(() => windowQuestions.retry(page as never));
      request(NAME).for(page, shows('view'));
      hearNothingElse();
      log = [];
      for (let times = 0; times < 2; times++) retry();
      answer('Ann');
      expect(log).toEqual(['view free', 'view shows Ann', 'view got Ann']);
      for (let times = 0; times < 3; times++) {
        cut();
        goOn();
      }
      log = [];
      for (const name of ['Bob', 'Cy']) answer(name);
      expect(log).toEqual(['view shows Bob', 'push']);
    });

    it.each([
      ['one after the other', true],
      ['at once', false],
    ])('asks for two windows that have asked the same %s', (_, isAnswered) => {
      const upper = page.parent!.addChild(new Page());
      request(NAME).for(page, shows('lower'));
      if (isAnswered) answer('Ann');
      request(NAME).for(upper, shows('upper'));
      answer('Ann');
      mend();
      for (const name of ['Bob', 'Bob']) answer(name);
      upper.m_bIsClose = true;
      expect(log).toEqual(['lower shows Bob', 'upper shows Bob']);
    });

    it('has failed for each page that has asked the same', () => {
      const pages = [page, new Stage().addChild(new Page())];
      for (const one of pages) request(NAME).for(one, shows('view'));
      refuse();
      expect(pages.map((one) => windowQuestions.isMissingOn(pageOf(one)))).toEqual([true, true]);
      log = [];
      windowQuestions.retry(pageOf(pages[1]));
      answer('Ann');
      expect(log).toEqual(['view free', 'view shows Ann', 'view got Ann']);
      expect(pages.map((one) => windowQuestions.isMissingOn(pageOf(one)))).toEqual([true, false]);
      pages[1].m_bIsClose = true;
    });

    it('says nothing of a question that a newer one has taken the place of, and asks it no more', () => {
      const isMissing = (): boolean => windowQuestions.isMissingOn(pageOf(page));
      const search = (actor: number): unknown => taps.hear(() => request(NAME, { actor }).for(page, shows(`${actor}`)));
      for (const actor of [1, 2]) search(actor);
      refuse();
      expect(isMissing()).toBe(false);
      refuse();
      expect(isMissing()).toBe(true);
      search(3);
      windowQuestions.retry(pageOf(page));
      answer('Ann');
      expect([actors(), isMissing()]).toEqual([[1, 2, 3], false]);
    });

    it('lacks nothing when the player is told no, as in a search, but does when it has turned to what he asked for', () => {
      const button = page.addChild(new Container());
      const isMissing = (): boolean => windowQuestions.isMissingOn(pageOf(page));
      const ask = (on: object): unknown => taps.hear(() => actFor(page, () => request(NAME, {}, shows('view'))), on);
      // A tap elsewhere has opened it.
      ask(new Container());
      refuse();
      expect(isMissing()).toBe(true);
      ask(button);
      refuse();
      expect(isMissing()).toBe(false);
      ask(button);
      hearNothingElse();
      expect(isMissing()).toBe(true);
      windowQuestions.retry(pageOf(page));
      refuse();
      expect(isMissing()).toBe(false);
      ask(button);
      // The page has turned to what was asked for.
      button.visible = false;
      refuse();
      expect(isMissing()).toBe(true);
    });

    it('goes on from nothing that another page wanted, which has closed since', () => {
      const upper = new Stage().addChild(new Page());
      taps.hear(() => request(NAME, {}, { shows: () => log.push('stored') }).for(page, shows('lower')), 'tab');
      actFor(upper, () =>
        taps.hear(() => request(NAME, {}, () => log.push('led on')).for({}, () => log.push('opened')), 'button'),
      );
      refuse();
      upper.m_bIsClose = true;
      upper.removeFromParent();
      log = [];
      windowQuestions.retry(pageOf(page));
      answer('Ann');
      expect(log).toEqual(['stored', 'lower free', 'lower shows Ann', 'lower got Ann']);
    });

    it('asks again for every part of a page, though another page was the first to ask', () => {
      const upper = new Stage().addChild(new Page());
      const add = () => upper.addChild(Object.assign(new Container(), { m_bIsClose: false }));
      request(NAME).for(page, shows('lower'));
      for (const part of ['left', 'right']) actFor(upper, () => request(NAME).for(add(), shows(part)));
      refuse();
      log = [];
      windowQuestions.retry(pageOf(upper));
      answer('Ann');
      upper.m_bIsClose = true;
      expect(log.filter((step) => step.includes('shows'))).toEqual(['left shows Ann', 'right shows Ann']);
    });

    it('says itself what it lacks, without a word on the map, where the same was asked', () => {
      taps.hear(() => request(NAME).for(page, shows('view')), 'tab');
      taps.hear(() => request(NAME, {}, { shows() {} }), 'map');
      hearNothingElse();
      expect(log).toEqual(['view free', 'view silence']);
    });

    it('shows each answer while it is brought up to date, though it has asked the same again', () => {
      whereabouts.renew(() => [1, 2, 1].map((actor) => request(NAME, { actor }).for(page, shows(`${actor}`))));
      for (const name of ['Ann', 'Bob']) answer(name);
      hearNothingElse();
      expect(log.filter((step) => step.includes('shows'))).toEqual(['1 shows Ann', '2 shows Bob']);
    });

    it('asks once after a lost deed, and not again when that is answered late', () => {
      request(NAME).for(page, shows('view'));
      answer('Ann');
      request(OTHER, {}, { reads() {} });
      hearNothingElse();
      answer('Ann');
      line.answer(OTHER + 100_000, {});
      expect(asked()).toEqual([NAME, OTHER, NAME]);
    });

    it('gives way to what the player asks meanwhile', () => {
      request(NAME, { actor: 1 }).for(page, shows('old'));
      answer('Ann');
      mend();
      taps.hear(() => request(NAME, { actor: 2 }).for(page, shows('new')));
      for (const name of ['Ann', 'Bob']) answer(name);
      expect(log).toEqual(['new free', 'new shows Bob', 'new got Bob']);
    });
  });

  it('repeats no deed: what is read tells how it has ended, and whoever does it again only waits with the first', () => {
    deed('sent');
    cut();
    for (const again of [false, true]) deed('again', { again });
    expect([log, level, held()]).toEqual([[], 2, [true, true, true]]);
    goOn();
    // What is told now knows nothing of a change that was made ahead.
    expect([log, level]).toEqual([[], 1]);
    deed('and again');
    level = 5;
    line.answer(STATE + 100_000, {});
    expect([log, level, held()]).toEqual([
      ['state', 'sent silence', 'sent reads', 'sent free'],
      5,
      [false, false, false],
    ]);
    expect(asked().slice(1)).toEqual([STATE]);
  });

  it('repeats none of several that were on their way at once', () => {
    const lines = [1, 2].map((type) => ({ type }));
    for (const fields of lines) request(ConfigProto.GReqIslandSecretaryLevelUp, fields, { atOnce: true });
    cut();
    goOn();
    line.answer(STATE + 100_000, {});
    expect(asked().slice(1)).toEqual([STATE]);
  });

  it('has a deed that never went out wait for the state', () => {
    cut();
    deed('new');
    send(ConfigProto.GReqTaskUpdateGuidance, { index: 1 });
    goOn();
    // What is only told goes first: the state may tell of it.
    expect([asked().slice(1), level]).toEqual([[ConfigProto.GReqTaskUpdateGuidance, STATE], 1]);
    level = 5;
    line.answer(STATE + 100_000, {});
    expect([asked().slice(3), level]).toEqual([[OTHER], 6]);
    line.answer(OTHER + 100_000, {});
    expect(log).toEqual(['state', 'new free', 'new reads']);
  });

  it('breaks again while the state is read', () => {
    deed('sent');
    for (let times = 0; times < 2; times++) {
      cut();
      goOn();
    }
    expect(asked().slice(1)).toEqual([STATE]);
    line.answer(STATE + 100_000, {});
    expect([log, level]).toEqual([['state', 'sent silence', 'sent reads', 'sent free'], 1]);
  });

  it('blames no deed when the new line is refused', () => {
    deed('sent');
    cut();
    CSocket.onReturn();
    line = ScriptedSocket.last;
    line.open();
    refuse();
    expect(log).toEqual([]);
  });

  it('is paid for once, and told as done only if it is, whatever gets lost on the way', () => {
    const BUY = ConfigProto.GReqChipBuy;
    for (let seed = 1; seed <= 300; seed++) {
      const roll = dice(seed);
      const bought: number[] = [];
      const done: number[] = [];
      const locked = new Set<number>();
      let coming: (() => void)[] = [];
      let told = 0;
      const read = (): unknown => request(STATE, {}, () => void (level = told));
      vi.spyOn(lumo.GameInfo, 'catchUp').mockImplementation(read);
      const buy = (chip_id: number): unknown =>
        request(
          BUY,
          { chip_id },
          { addsTo: () => level, reads: read, done: () => done.push(chip_id), free: () => locked.delete(chip_id) },
        );
      const work = (): void => {
        const { id, body } = line.sent.shift()!;
        const luck = id === ConfigProto.PRO_REQ_HEARTBEAT ? 2 : roll(8);
        if (luck === 0) return;
        if (luck === 1) return void coming.push(refuse);
        if (id === BUY) bought.push(schema.decode(ConfigProto.getProtocol(id)!, body).chip_id as number);
        const count = bought.length;
        const answer = (): void => ((told = count), line.answer(ConfigProto.getResProtocol(id), {}));
        const record = (): unknown => (level = count);
        coming.push(...(id === BUY ? [[record, answer], [answer, record], [record]][roll(3)] : [answer]));
      };
      const steps = [
        () => taps.hear(() => buy(locked.add(n).size && n)),
        // Who hears nothing taps once more.
        () => taps.hear(() => [...locked].slice(-1).forEach(buy)),
        () => line.sent.length && work(),
        () => coming.shift()?.(),
        // Or the line would be given up.
        () => (line.sent.length && work(), coming.shift()?.(), time.advance(1000 * roll(12))),
        () => roll(8) || (cut(), (coming = []), goOn(), (line.sent = line.sent.slice(1))),
      ];
      let n = 0;
      for (; n < 60; n++) steps[roll(steps.length)]();
      for (; locked.size; n++) {
        while (line.sent.length) work();
        while (coming.length) coming.shift()!();
        time.advance(1000);
        if (n > 500) throw new Error(`${seed}: nobody says how it has ended`);
      }
      expect([seed, bought.length, done.filter((one) => !bought.includes(one))]).toEqual([
        seed,
        new Set(bought).size,
        [],
      ]);
      CSocket.getInstance().close();
      logIn();
      level = 0;
    }
  });

  it('ends with the session', () => {
    deed('sent');
    cut();
    deed('new', { again: true });
    CSocket.getInstance().close();
    logIn();
    expect([log, level, isWaiting(OTHER), asked()]).toEqual([['sent free', 'sent disconnected'], 1, false, []]);
  });
});

it('counts once, whether the answer or the record comes first, and one request after the other', () => {
  const vote = (actor: number) =>
    request(NAME, { actor }, { addsTo: () => level, answered: (_, isKnown) => void (isKnown || level++) });
  for (const actor of [0, 1, 2]) vote(actor);
  refuse();
  answer('Ann');
  expect(level).toBe(2);
  level = 3; // the record of the second vote
  answer('Ben');
  expect(level).toBe(3);
});

describe('a deed that shows ahead of its answer', () => {
  const [SKILL, HEAD, CLAN] = [
    ConfigProto.PRO_REQ_ROLE_LEARNSKILL,
    ConfigProto.PRO_REQ_ROLE_CHANGE_HEAD,
    ConfigProto.PRO_REQ_CLAN_NAME,
  ];
  /** By deed, what the last one has set: on the server, and as the player sees it. */
  let [server, model]: Record<number, number>[] = [];

  /** Either question tells all of it. */
  const ask = (question: typeof NAME | typeof CLAN): unknown =>
    request(question, {}, (told: object) => (model = JSON.parse(Object.values(told)[0])));

  const act = (deed: typeof SKILL | typeof HEAD, value: number): unknown =>
    request(deed, (deed === SKILL ? { skill_id: value } : { head_id: value }) as never, {
      change() {
        const before = model[deed];
        model[deed] = value;
        return () => (model[deed] = before);
      },
      toldBy: [NAME, CLAN],
      answered() {},
      reads: () => ask(NAME),
    });

  /** The server works off the oldest request. Gives its answer, which may take a while. */
  function work(error = 0): () => void {
    const { id, body } = line.sent.shift()!;
    const state = JSON.stringify(server);
    if (id === ConfigProto.PRO_REQ_HEARTBEAT) return () => {};
    if (id === NAME) return () => answer(state);
    if (id === CLAN) return () => line.answer(id + 100_000, { clan_name: state });
    if (!error) [server[id]] = Object.values(schema.decode(ConfigProto.getProtocol(id)!, body)) as number[];
    return () => line.answer(id + 100_000, error ? { error } : {});
  }

  beforeEach(() => {
    [server, model] = [0, 0].map(() => ({ [SKILL]: 0, [HEAD]: 0 }));
  });

  it.each([
    ['ahead of it', [0, 1]],
    ['behind it', [1, 0]],
  ])('stays as it is when what was asked before is answered %s', (_, order) => {
    ask(NAME);
    act(SKILL, 1);
    const answers = [work(), work()];
    for (const n of order) answers[n]();
    expect(model).toEqual({ [SKILL]: 1, [HEAD]: 0 });
  });

  it('gives way to what was asked after its answer, or behind it in a tunnel', () => {
    for (const isInTunnel of [false, true]) {
      act(SKILL, 1);
      const answer = work();
      if (!isInTunnel) answer();
      server[SKILL] = 2;
      ask(NAME);
      const state = work();
      if (isInTunnel) answer();
      state();
      expect(model).toEqual(server);
    }
  });

  it('ends as the server has it, in whatever order answers come, are refusals or are lost', () => {
    for (let seed = 1; seed <= 300; seed++) {
      const roll = dice(seed);
      const coming: (() => void)[] = [];
      const take = (): (() => void) | undefined => coming.splice(roll(coming.length || 1), 1)[0];
      const steps = [
        () => ask(roll(2) ? NAME : CLAN),
        () => act(roll(2) ? SKILL : HEAD, 1 + roll(5)),
        () => line.sent.length && coming.push(work(roll(4) ? 0 : 1)),
        () => take()?.(),
        () => roll(5) || take(),
      ];
      for (let n = 0; n < 30; n++) steps[roll(steps.length)]();
      for (let silences = 0; silences < 3; silences++) {
        while (line.sent.length) coming.push(work());
        while (coming.length || line.sent.length) (take() ?? work())();
        hearNothingElse();
      }
      expect([seed, model]).toEqual([seed, server]);
    }
  });
});

describe('a deed whose answer is lost', () => {
  const STATE = ConfigProto.PRO_REQ_ROLEINFO;
  const deed = () =>
    request(
      OTHER,
      {},
      { reads: () => request(STATE, {}, () => {}), addsTo: () => level, done: () => log.push('done') },
    );

  it.each([
    ['its windows go on where the state shows that it is done', 2, ['done']],
    ['else the player is told to look before he does it again', 1, ['told to look']],
  ])('%s', (_, now, told) => {
    taps.hear(deed);
    hearNothingElse();
    expect(log).toEqual([]);
    level = now;
    line.answer(STATE + 100_000, {});
    expect(log).toEqual(told);
  });

  const buy = (num: number): void =>
    taps.hear(() =>
      request(
        ConfigProto.GReqChipBuy,
        { chip_id: num },
        { reads: () => request(STATE, {}, () => {}), addsTo: () => level, done: () => log.push(`${num} done`) },
      ),
    );
  const answerPurchase = (): void => line.answer(ConfigProto.getResProtocol(ConfigProto.GReqChipBuy), {});

  it('holds up the next of its id, which would add to the same, until the state is here', () => {
    for (const num of [1, 2]) buy(num);
    hearNothingElse();
    level++;
    line.answer(STATE + 100_000, {});
    answerPurchase();
    expect([log, asked()]).toEqual([
      ['1 done', '2 done'],
      [ConfigProto.GReqChipBuy, STATE, ConfigProto.GReqChipBuy, STATE],
    ]);
  });

  it('is not taken for done because of the one before it, whose record came only after the answer', () => {
    for (const num of [1, 2]) buy(num);
    answerPurchase();
    level++;
    hearNothingElse();
    // The first may be what was asked after the first purchase.
    for (let times = 0; times < 2; times++) line.answer(STATE + 100_000, {});
    expect(log).toEqual(['1 done', 'told to look']);
  });

  it('is not taken for done because of the one before it, of which nobody could tell as the state was refused', () => {
    for (const refuseState of [true, false]) {
      buy(refuseState ? 1 : 2);
      hearNothingElse();
      if (refuseState) refuse();
    }
    // The first has arrived, the second has not.
    level++;
    line.answer(STATE + 100_000, {});
    expect(log).toEqual(['told to look', 'told to look']);
  });

  it('is taken for done where the one before it was refused, once the state that was read then is here', () => {
    buy(1);
    refuse();
    line.answer(STATE + 100_000, {});
    buy(2);
    hearNothingElse();
    level++;
    line.answer(STATE + 100_000, {});
    expect(log).toEqual(['2 done']);
  });

  it('is told of once the state is known, though an earlier question for that was lost with it', () => {
    taps.hear(deed);
    request(STATE, {}, () => {});
    hearNothingElse();
    expect(log).toEqual([]);
    line.answer(STATE + 100_000, {});
    expect(log).toEqual(['told to look']);
  });

  it('is not judged by a late answer to what was asked before it', () => {
    request(STATE, {}, () => {});
    taps.hear(deed);
    hearNothingElse();
    line.answer(STATE + 100_000, {});
    expect(log).toEqual([]);
    line.answer(STATE + 100_000, {});
    expect(log).toEqual(['told to look']);
  });

  it('is judged by the first answer to what it asks, where the same had been refused before', () => {
    request(STATE, {}, () => {});
    taps.hear(deed);
    hearWordAfter(10_000);
    refuse();
    hearWordAfter(1000);
    level++;
    line.answer(STATE + 100_000, {});
    expect(log).toEqual(['done']);
  });

  it('gets an answer to what it asks as it fails, though the same question was lost with it', () => {
    request(OTHER, {}, { failed: () => request(NAME, {}, logged('who')) });
    request(NAME);
    hearNothingElse();
    answer('Ann');
    expect(log).toEqual(['who free', 'who got Ann']);
  });

  it('frees its button with the warning, and no tap before that does it again', () => {
    const view = {};
    const tap = (): void => taps.hear(() => deed().for(view, { free: () => log.push('free') }));
    tap();
    hearNothingElse();
    tap();
    expect([log, asked()]).toEqual([[], [OTHER, STATE]]);
    line.answer(STATE + 100_000, {});
    expect(log).toEqual(['free', 'told to look']);
    tap();
    expect(asked()).toEqual([OTHER, STATE, OTHER]);
  });

  it('has failed for a second tap as well, which the view has locked itself for again', () => {
    const view = {};
    const outcomes = { free: () => log.push('free'), failed: () => log.push('failed') };
    const tap = (): void => taps.hear(() => deed().for(view, outcomes));
    tap();
    hearNothingElse();
    tap();
    expect(log).toEqual(['failed', 'failed']);
    line.answer(STATE + 100_000, {});
    expect(log.slice(2)).toEqual(['free', 'told to look']);
  });

  it.each([1, 2, 3])('is done when the answer comes after all, %s × 11 s late, and nobody is warned', (late) => {
    taps.hear(deed);
    for (let times = 0; times < late; times++) hearNothingElse();
    line.answer(OTHER + 100_000, {});
    line.answer(STATE + 100_000, {});
    expect(log).toEqual(['done']);
  });

  it('has its window brought up to date once, though nobody answers that either', () => {
    const renewCurrentPanel = vi.fn(() =>
      whereabouts.renew(() => request(ConfigProto.GReqScoreShoppingList, {}, () => {})),
    );
    standIn({ UpManager: { CurrentPanel: null, renewCurrentPanel } });
    taps.hear(deed);
    hearNothingElse();
    line.answer(STATE + 100_000, {});
    for (let times = 0; times < 3; times++) hearNothingElse();
    expect(renewCurrentPanel).toHaveBeenCalledTimes(1);
  });

  it('asks again while nobody but a gateway speaks, before the player is told to look', () => {
    taps.hear(deed);
    for (let times = 0; times < 2; times++) hearNothingElse();
    expect([log, asked()]).toEqual([[], [OTHER, STATE, STATE]]);
    line.answer(STATE + 100_000, {});
    expect(log).toEqual(['told to look']);
  });

  it('is told of once with all others that are lost, though what tells of them comes one after the other', () => {
    taps.hear(deed);
    taps.hear(() => request(ConfigProto.GReqChipBuy, {}, { reads: () => request(NAME, {}, () => {}) }));
    hearNothingElse();
    line.answer(STATE + 100_000, {});
    expect(log).toEqual([]);
    answer('Ann');
    expect(log).toEqual(['told to look']);
  });

  it('is no news for a player who knows nothing of it', () => {
    deed();
    taps.hear(() => request(ConfigProto.GReqClanMailRead, {}, { aside: true }));
    hearNothingElse();
    line.answer(STATE + 100_000, {});
    expect(log).toEqual([]);
  });

  it('is done once after a good answer, too', () => {
    deed();
    line.answer(OTHER + 100_000, {});
    expect(log).toEqual(['done']);
  });
});

it('reads it only after the next of that id, whose change would be overwritten', () => {
  request(NAME, { actor: 1 }, { ...logged('a'), reads: () => log.push('reads') });
  request(NAME, { actor: 2 }, logged('b'));
  hearNothingElse();
  answer('Ben');
  expect(log).toEqual(['a free', 'a silence', 'b free', 'b got Ben', 'reads']);
});

it('frees the button of a deed without an answer, though nothing is heard after the next of its id', () => {
  const CHIP = ConfigProto.GReqChipBuy;
  for (const chip_id of [1, 2]) request(CHIP, { chip_id }, { free: () => log.push(`${chip_id} free`), answered() {} });
  hearNothingElse();
  line.answer(CHIP + 100_000, {});
  expect(log.toSorted()).toEqual(['1 free', '2 free']);
});

it.each([
  ['an answer that carries an error', 0],
  ['the error ahead of such an answer', 1],
])('is refused by %s, and says so once', (_, errors) => {
  const id = ConfigProto.PRO_REQ_ROLE_UP_VIPPROGRESS;
  request(id, {}, { ...raise, answered: () => log.push('got'), failed: (why) => log.push(why) });
  if (errors) refuse();
  line.answer(id + 100_000, { error: 1 });
  expect([level, toasts, log]).toEqual([1, 1, ['refused']]);
});

it.each([
  ['a question', {}, ['3 here']],
  ['a change', { reads() {} }, ['1 here']],
])('answers the last of several taps, wherever the player has been in between: %s', (_, options, heard) => {
  const ask = (n: number) => () =>
    request(NAME, {}, { ...options, answered: () => log.push(`${n} ${whereabouts.hasMovedOn ? 'gone' : 'here'}`) });
  const move = () => whereabouts.move();
  const [one, other] = ['one control', 'another'];
  taps.hear(ask(1), one);
  taps.hear(move);
  taps.hear(ask(2), one);
  taps.hear(ask(3), other);
  taps.hear(ask(4), other);
  answer('Ann');
  taps.hear(ask(5), one);
  taps.hear(move);
  answer('Bob');
  expect(log).toEqual([...heard, '5 gone']);
});

it('shows what is to be seen, though a tap elsewhere has asked the same to go on from there', () => {
  const stores = (): unknown => log.push('stored');
  taps.hear(() => request(NAME, {}, { shows: stores }).for({}, { shows: () => log.push('drawn') }), 'tab');
  taps.hear(() => request(NAME, {}, () => log.push('price')), 'button');
  answer('Ann');
  expect(log.filter((step) => step !== 'price')).toEqual(['stored', 'drawn']);
  expect(log).toContain('price');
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
