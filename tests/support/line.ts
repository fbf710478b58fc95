import type { BrowserContext, Page } from 'playwright-core';
import { expect } from 'vitest';
import type { RequestName } from '../../practice/rule.ts';
import type { Practice } from '../../practice/server.ts';
import { hide } from './browser.ts';

/**
 * The line between the client and the game server, for the pages that are opened after it was made. It can fall silent
 * without breaking, and the time of its pages can pass quickly.
 */
export class Line {
  /** What both sides have said in silence; nothing while it arrives. */
  private held: (() => void)[] | undefined;

  private constructor(private readonly context: BrowserContext) {}

  static async of(context: BrowserContext): Promise<Line> {
    const line = new Line(context);
    await context.clock.install();
    await context.routeWebSocket(/./, (client) => {
      line.held = undefined;
      const server = client.connectToServer();
      client.onMessage((message) => line.carry(() => server.send(message)));
      server.onMessage((message) => line.carry(() => client.send(message)));
    });
    return line;
  }

  /** All that client and server say is held back; after so many milliseconds it arrives, in order. */
  async tunnel(milliseconds: number, meanwhile: () => unknown): Promise<void> {
    this.silence();
    await meanwhile();
    await this.pass(milliseconds);
    const said = this.held ?? [];
    this.held = undefined;
    for (const arrive of said) arrive();
  }

  /** The line stays open, but nothing that either side says arrives any more. A new one that the client makes works. */
  silence(): void {
    this.held = [];
  }

  /** So many milliseconds pass at once for the client, with all its timers and frames, but not for the server. */
  async pass(milliseconds: number): Promise<void> {
    await this.context.clock.runFor(milliseconds);
  }

  private carry(arrive: () => void): void {
    if (this.held) this.held.push(arrive);
    else arrive();
  }
}

interface Cut {
  practice: Practice;
  page: Page;
  account: string;
  /** Heard by the server, whose answer falls with the line. */
  request: RequestName;
  looksAway: boolean;
}

/** Cuts the line in the middle of what the player does. */
export async function cutDuring(
  deed: () => unknown,
  { practice, page, account, request, looksAway }: Cut,
): Promise<void> {
  const { control, world } = practice;
  const { requests } = world.player(world.find(account)!);
  const before = requests.length;
  control.hold({ account, request });
  await deed();
  await expect.poll(() => requests.slice(before)).toContain(request);
  const show = looksAway ? await hide(page) : undefined;
  control.drop({ account });
  control.release({ account, request });
  if (!show) return;
  await page.waitForTimeout(1000);
  await show();
}

/** In Mbit/s, and in milliseconds there and back. */
const FAR_FROM_MAST = { down: 1.6, up: 0.75, latency: 150 };

/** From now on the page has the line of a phone. */
export async function slowDown(page: Page, { down, up, latency } = FAR_FROM_MAST): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency,
    downloadThroughput: (down * 1e6) / 8,
    uploadThroughput: (up * 1e6) / 8,
  });
}
