import { setTimeout } from 'node:timers/promises';
import type { Browser, BrowserContext, Page } from 'playwright-core';
import { startPractice, type Practice } from '../../practice/server.ts';
import { buildClient } from '../../tools/build.ts';
import { SampleWorlds } from '../tour/SampleWorlds.ts';
import type { BrowserName } from '../../tools/browsers.ts';
import { openBrowser, pageScriptOf, sharedBrowser } from './browser.ts';
import { slowDown } from './line.ts';
import { PATIENCE, Player } from './player.ts';

/** The screen the game is drawn for. */
const designScreen = { width: 750, height: 1334 };

/** Milliseconds between two pictures of a page that plays among others. */
const PAINTS_EVERY = 1000;
/** Before a photograph playwright puts a style into the page, and Firefox says so. */
const PHOTOGRAPH = /blocked an inline style/;
/** Milliseconds in which a browser closes its pages. */
const CLOSING = 20_000;

interface Opening {
  screen?: { width: number; height: number };
  slowLine?: boolean;
  amongOthers?: boolean;
  browser?: BrowserName;
}

export interface Visiting {
  /** One that is still blank; otherwise a new one is opened. */
  page?: Page;
  /** Where the client lies, when it does not come from the practice server. */
  at?: string;
  /** The sample that is shown instead of the login. */
  view?: string;
  /** For photographs: the page waits for `lumoSamples`, and its time passes only as a sample asks. */
  stepped?: boolean;
  /** For benches: the page waits for `lumoSamples`, in real time. */
  samples?: boolean;
  /** Of samples. */
  language?: 'zh' | 'en';
}

export interface Visit {
  page: Page;
  player: Player;
  /** What went wrong in the page without stopping it: uncaught errors and lines in its error log. */
  faults: string[];
}

/** The real client in a real browser, playing in a practice world of its own that ends with it. */
export class Game {
  /** The one who came last. */
  player: Player | undefined;
  private readonly sampleWorlds: SampleWorlds[] = [];

  private constructor(
    readonly practice: Practice,
    readonly browser: Browser,
    readonly context: BrowserContext,
    private readonly hasSlowLine: boolean,
    private readonly isAmongOthers: boolean,
  ) {}

  /** One `amongOthers` leaves as much of the machine as it can to those beside it. */
  static async open({ screen = designScreen, slowLine = false, amongOthers = false, browser: name }: Opening = {}) {
    const clientDir = process.env.LUMO_CLIENT ?? (await buildClient('test'));
    const browser = await (amongOthers ? sharedBrowser(name) : openBrowser(name));
    const context = await browser.newContext({ viewport: screen, locale: 'zh-CN' });
    context.setDefaultTimeout(PATIENCE);
    const practice = await startPractice({ clientDir, pageScript: () => pageScriptOf(context), log: () => {} });
    // Functions that tools hand to the page were compiled by tsx, which wraps inner ones in this helper.
    await context.addInitScript('globalThis.__name = (fn) => fn');
    if (amongOthers) await context.addInitScript(`globalThis.lumoPaintsEvery = ${PAINTS_EVERY}`);
    return new Game(practice, browser, context, slowLine, amongOthers);
  }

  /** Opens the client in a page of its own. */
  async visit({ page: blank, at, view, stepped, samples, language }: Visiting = {}): Promise<Visit> {
    const page = blank ?? (await this.context.newPage());
    if (this.hasSlowLine) await slowDown(page);
    const worlds = new SampleWorlds();
    this.sampleWorlds.push(worlds);
    if (view || stepped || samples) await page.exposeFunction('lumoSampleWorld', worlds.open.bind(worlds));
    const faults: string[] = [];
    page.on('pageerror', ({ stack, message }) => PHOTOGRAPH.test(message) || faults.push(stack ?? message));
    page.on('console', (line) => line.type() === 'error' && faults.push(`${line.text()} ${line.location().url}`));
    const address = new URL(at ?? this.practice.url);
    if (view) address.searchParams.set('view', view);
    if (language) address.searchParams.set('language', language);
    if (stepped) address.searchParams.set('stepped', '');
    if (samples) address.searchParams.set('samples', '');
    await page.goto(address.href);
    if (stepped || samples) await page.waitForFunction(() => !!globalThis.lumoSamples);
    this.player = new Player(page);
    return { page, player: this.player, faults };
  }

  async close(): Promise<void> {
    // A browser that does not let go of its pages would hold up all tests: the next journey opens another.
    if (!this.isAmongOthers || !(await this.closePages())) await this.browser.close();
    for (const worlds of this.sampleWorlds) await worlds.close();
    await this.practice.close();
  }

  private async closePages(): Promise<boolean> {
    const closing = Promise.all(this.browser.contexts().map((context) => context.close()));
    const closed = closing.then(
      () => true,
      () => false,
    );
    return await Promise.race([closed, setTimeout(CLOSING, false, { ref: false })]);
  }
}
