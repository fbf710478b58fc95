import type { Beginning } from '../../practice/accounts.ts';
import { skipOpening } from '../../practice/task/opening.ts';
import type { Measure } from '../support/bench.ts';
import { comeBack, onMainScreen, seeMainScreen } from '../support/company.ts';
import { Game } from '../support/game.ts';
import { slowRoadTo } from '../support/slowRoad.ts';

declare global {
  /** Of the login. */
  var lumoTrips: { count: number; since: number } | undefined;
}

/** In milliseconds there and back; `npm run bench farAway 600` goes further. */
const FAR = 300;
/** The most round trips until the loading screen has gone: the first city on a device has to be asked for by name. */
const COMPANIES: [whose: string, like: Beginning, trips: number][] = [
  ['new', 'unattended', 5],
  ['grown', 'complete', 5],
  ["tycoon's", 'tycoon', 6],
];

/** A login at the other end of the world: there it matters how often the client waits before it asks the next question. */
export default async function farAway([far = `${FAR}`]: string[]): Promise<Measure[]> {
  const measures: Measure[] = [];
  for (const [whose, like, budget] of COMPANIES) {
    const { seconds, trips } = await loginOnce(like, Number(far));
    measures.push(
      { name: `${far} ms away, ${whose} company: login pressed to main screen`, value: seconds, unit: 's' },
      { name: `${far} ms away, ${whose} company: round trips, one after the other`, value: trips, unit: '', budget },
    );
  }
  return measures;
}

async function loginOnce(like: Beginning, far: number): Promise<{ seconds: number; trips: number }> {
  const game = await Game.open();
  try {
    const { practice, context } = game;
    const line = { down: 20, up: 5, latency: 0 };
    const at = await slowRoadTo(practice.url, line);
    const ports = [practice.url, at].map((address) => new URL(address).port);
    await context.addInitScript(countTrips, ports);
    const isNew = like === 'unattended';
    const page = await context.newPage();
    const visit = await comeBack(game, like, isNew ? { secretary_id: 1 } : {}, { page, at });
    const { player, account } = visit;
    skipOpening(practice.world.player(practice.world.find(account)!));
    if (!isNew) {
      // Whoever has played for long has done so on this device.
      await player.tap('LoadingUI.m_pLoginBtn');
      await onMainScreen(visit);
      await player.caughtUp();
    }
    line.latency = far;
    if (!isNew) await page.reload();
    await player.see('LoadingUI.m_pLoginBtn');
    await page.waitForFunction(() => globalThis.lumoTest?.hasAllScreens, null, { timeout: 60_000 });
    await page.waitForTimeout(4 * far);
    await page.evaluate(() => (globalThis.lumoTrips!.since = performance.now()));
    const start = performance.now();
    await player.tap('LoadingUI.m_pLoginBtn');
    await page.waitForFunction(() => globalThis.lumoTest?.rect('LoadingUI') === null);
    const trips = await page.evaluate(() => globalThis.lumoTrips!.count);
    await seeMainScreen(visit);
    return { seconds: (performance.now() - start) / 1000, trips };
  } finally {
    await game.close();
  }
}

/**
 * Counts in the page how often an answer came whose question was asked after the answer counted before. The platform names
 * the game server's own port: the page takes the one that is far away.
 */
function countTrips([near, away]: string[]): void {
  const trips = (globalThis.lumoTrips = { count: 0, since: Infinity });
  /** By question: when those were asked that have no answer yet. */
  const asked = new Map<string | number, number[]>();
  const ask = (question: string | number): void => {
    asked.set(question, [...(asked.get(question) ?? []), performance.now()]);
  };
  const hear = (question: string | number): void => {
    const at = asked.get(question)?.shift();
    if (at === undefined || at < trips.since) return;
    trips.count++;
    trips.since = performance.now();
  };

  const { fetch } = globalThis;
  globalThis.fetch = async (...question) => {
    const url = String(question[0]);
    if (!url.includes('?action=')) return await fetch(...question);
    ask(url);
    const answer = await fetch(...question);
    hear(url);
    return answer;
  };

  const idOf = (packet: ArrayBuffer): number => new DataView(packet).getInt32(4);
  globalThis.WebSocket = class extends WebSocket {
    constructor(address: string | URL) {
      super(String(address).replace(near, away));
      ask('line');
      this.addEventListener('open', () => hear('line'));
      this.addEventListener('message', ({ data }) => hear(idOf(data)));
    }

    override send(packet: Uint8Array<ArrayBuffer>): void {
      ask(idOf(packet.slice().buffer) + 100_000);
      super.send(packet);
    }
  };
}
