import type { Page } from 'playwright-core';
import type { Beginning } from '../../practice/accounts.ts';
import { skipOpening } from '../../practice/task/opening.ts';
import type { Measure } from '../support/bench.ts';
import { comeBack, onMainScreen, seeMainScreen } from '../support/company.ts';
import { Game } from '../support/game.ts';
import { slowRoadTo } from '../support/slowRoad.ts';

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
    // The platform names the game server's own address.
    await context.addInitScript(
      ([near, away]) => {
        globalThis.WebSocket = class extends WebSocket {
          constructor(address: string | URL) {
            super(String(address).replace(near, away));
          }
        };
      },
      [practice.url, at].map((address) => new URL(address).port),
    );
    const isNew = like === 'unattended';
    const page = await context.newPage();
    const trips = new Trips(page);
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
    trips.begin();
    const start = performance.now();
    await player.tap('LoadingUI.m_pLoginBtn');
    await page.waitForFunction(() => globalThis.lumoTest?.rect('LoadingUI') === null);
    const { count } = trips;
    await seeMainScreen(visit);
    return { seconds: (performance.now() - start) / 1000, trips: count };
  } finally {
    await game.close();
  }
}

/** Counts how often an answer came whose question was asked after the answer counted before. */
class Trips {
  count = 0;
  private since = Infinity;
  /** By question: when those were asked that have no answer yet. */
  private readonly asked = new Map<string | number, number[]>();

  constructor(page: Page) {
    const isQuestion = (url: string): boolean => url.includes('?action=');
    page.on('request', (request) => isQuestion(request.url()) && this.ask(request.url()));
    page.on('response', (response) => isQuestion(response.url()) && this.hear(response.url()));
    page.on('websocket', (socket) => {
      const idOf = (frame: string | Buffer): number => (frame as Buffer).readInt32BE(4);
      this.ask(socket.url());
      socket.on('framesent', ({ payload }) => {
        // The first one tells that the line stands.
        this.hear(socket.url());
        this.ask(idOf(payload) + 100_000);
      });
      socket.on('framereceived', ({ payload }) => this.hear(idOf(payload)));
    });
  }

  begin(): void {
    this.since = performance.now();
  }

  private ask(question: string | number): void {
    this.asked.set(question, [...(this.asked.get(question) ?? []), performance.now()]);
  }

  private hear(question: string | number): void {
    const at = this.asked.get(question)?.shift();
    if (at === undefined || at < this.since) return;
    this.count++;
    this.since = performance.now();
  }
}
