import { resolve } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { createServer, type ViteDevServer } from 'vite';
import { openBrowser } from './browser.ts';

/** The bare engine on a page, for what only a browser can show. `engine` is there inside `page.evaluate`. */
export class EnginePageHost {
  private constructor(
    readonly page: Page,
    readonly errors: string[],
    private readonly browser: Browser,
    private readonly server: ViteDevServer,
  ) {}

  static async open({ width = 750, height = 1334, devicePixels = 1 } = {}): Promise<EnginePageHost> {
    const server = await createServer({
      configFile: false,
      logLevel: 'error',
      cacheDir: resolve('.cache/vite-pages'),
      publicDir: resolve('.cache/public'),
      optimizeDeps: { entries: ['tests/pages/engine.html'] },
      server: { port: 0, host: '127.0.0.1', hmr: false, watch: null },
    });
    await server.listen();
    const browser = await openBrowser();
    const context = await browser.newContext({ viewport: { width, height }, deviceScaleFactor: devicePixels });
    const page = await context.newPage();
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(String(error.stack ?? error)));
    page.on('console', (line) => {
      if (line.type() === 'error' || line.type() === 'warning') errors.push(line.text());
    });
    // What runs TypeScript here wraps named functions in a helper that the page does not have.
    await page.addInitScript('globalThis.__name = (named) => named');
    await page.goto(new URL('tests/pages/engine.html', server.resolvedUrls!.local[0]).href);
    await page
      .waitForFunction(() => 'engine' in globalThis, undefined, { timeout: 30_000 })
      .catch((error) => {
        throw new Error(`the engine did not start: ${errors.join('\n')}`, { cause: error });
      });
    return new EnginePageHost(page, errors, browser, server);
  }

  /** Waits until the next frames are on the screen. */
  async frames(count = 2): Promise<void> {
    await this.page.evaluate(async (n) => {
      for (let i = 0; i < n; i++) await new Promise(requestAnimationFrame);
    }, count);
  }

  async close(): Promise<void> {
    await this.browser.close();
    await this.server.close();
  }
}
