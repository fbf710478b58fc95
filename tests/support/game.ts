import type { Browser, BrowserContext, Page } from 'playwright-core';
import { startPractice, type Practice } from '../../practice/server.ts';
import { buildClient } from '../../tools/build.ts';
import { openBrowser } from './browser.ts';
import { Player } from './player.ts';

/** The screen the game is drawn for. */
const designScreen = { width: 750, height: 1334 };

export interface Visit {
  page: Page;
  player: Player;
  /** What went wrong in the page without stopping it: uncaught errors and lines in its error log. */
  faults: string[];
}

/** The real client in a real browser, playing in a practice world of its own that ends with it. */
export class Game {
  private constructor(
    readonly practice: Practice,
    readonly browser: Browser,
    readonly context: BrowserContext,
  ) {}

  static async open({ screen = designScreen } = {}): Promise<Game> {
    const clientDir = process.env.LUMO_CLIENT ?? (await buildClient('test'));
    const practice = await startPractice({ clientDir, log: () => {} });
    const browser = await openBrowser();
    const context = await browser.newContext({ viewport: screen, locale: 'zh-CN' });
    // Functions that tools hand to the page were compiled by tsx, which wraps inner ones in this helper.
    await context.addInitScript('globalThis.__name = (fn) => fn');
    return new Game(practice, browser, context);
  }

  /** Opens the client in a page of its own; `view` shows that one view instead of the whole game. */
  async visit({ view }: { view?: string } = {}): Promise<Visit> {
    const page = await this.context.newPage();
    const faults: string[] = [];
    page.on('pageerror', (error) => faults.push(error.stack ?? error.message));
    page.on('console', (line) => line.type() === 'error' && faults.push(`${line.text()} ${line.location().url}`));
    const address = new URL(this.practice.url);
    if (view) address.searchParams.set('view', view);
    await page.goto(address.href);
    return { page, player: new Player(page), faults };
  }

  async close(): Promise<void> {
    await this.browser.close();
    await this.practice.close();
  }
}
