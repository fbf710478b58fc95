import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { writeFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { json } from 'node:stream/consumers';
import { setTimeout } from 'node:timers/promises';
import type { Browser } from 'playwright-core';
import { findBrowser } from '../../tools/browsers.ts';
import { bound, openDisplay } from './display.ts';

/** Milliseconds that a page has to load, and a function in it to end. */
const PATIENCE = 120_000;
/** Keys that are no letters, as drivers call them. */
const KEYS: Record<string, string> = { Backspace: '\uE003', Enter: '\uE007', ControlOrMeta: '\uE009' };

interface Size {
  width: number;
  height: number;
}

/** What a function of the page came to, and what went wrong in the page since the last one. */
interface Outcome {
  value?: unknown;
  error?: string;
  faults: string[];
}

type Call = (method: 'GET' | 'POST', path: string, body?: object) => Promise<unknown>;

/**
 * WebKitGTK, the nearest that Linux has to the browser of an iPhone. Playwright drives only a WebKit of its own make, so
 * this one answers to as much of playwright's browser as is asked of all three.
 */
export function openWebKit(): Browser {
  const contexts = new Set<WebKitContext>();
  const browser = {
    isConnected: () => true,
    contexts: () => [...contexts],
    async newContext({ viewport, locale }: { viewport: Size; locale: string }) {
      const context = new WebKitContext(viewport, locale, () => contexts.delete(context));
      contexts.add(context);
      return context;
    },
    close: () => Promise.all([...contexts].map((context) => context.close())),
  };
  return browser as unknown as Browser;
}

export class WebKitContext {
  private readonly scripts: string[];
  private readonly opened: WebKitPage[] = [];

  constructor(
    readonly viewport: Size,
    locale: string,
    private readonly left: () => void,
  ) {
    // It speaks only the languages of the machine.
    this.scripts = [`Object.defineProperty(navigator, 'language', { value: '${locale}' })`];
  }

  /** Its pages have a patience of their own. */
  setDefaultTimeout(): void {}

  /** A driven WebKit keeps no file on disk: from now on its pages have one as an iPhone's do. */
  keepFiles(): void {
    this.scripts.push(`(${String(keepFetched)})()`);
  }

  /** The driver brings nothing into a page before the game starts, so the page has to ask for this. */
  get pageScript(): string {
    return [...this.scripts, `(${String(hearFaults)})()`].join(';\n');
  }

  async addInitScript(script: unknown, given?: unknown): Promise<void> {
    this.scripts.push(typeof script === 'string' ? script : `(${String(script)})(${JSON.stringify(given)})`);
  }

  async newPage(): Promise<WebKitPage> {
    const page = await WebKitPage.open(this);
    this.opened.push(page);
    return page;
  }

  async close(): Promise<void> {
    await Promise.all(this.opened.splice(0).map((page) => page.close()));
    this.left();
  }
}

/** Has a browser of its own, since a driver follows only one page. */
export class WebKitPage {
  readonly mouse = {
    move: (x: number, y: number) =>
      this.point({ type: 'pointerMove', x: Math.round(x), y: Math.round(y), duration: 0 }),
    down: () => this.point({ type: 'pointerDown', button: 0 }),
    up: () => this.point({ type: 'pointerUp', button: 0 }),
  };

  readonly keyboard = {
    type: (text: string) => this.press([...text].flatMap((value) => [down(value), up(value)])),
    press: (keys: string) => {
      const values = keys.split('+').map((key) => KEYS[key] ?? key.toLowerCase());
      return this.press([...values.map(down), ...values.toReversed().map(up)]);
    },
  };

  private readonly listeners: ((fault: Error) => void)[] = [];
  private readonly exposed: string[] = [];
  private readonly window: Size;

  private constructor(
    private readonly home: WebKitContext,
    private readonly call: Call,
    private readonly end: () => void,
  ) {
    this.window = { ...home.viewport };
  }

  static async open(home: WebKitContext): Promise<WebKitPage> {
    const { call, end } = await startDriver();
    const page = new WebKitPage(home, call, end);
    await page.fit();
    return page;
  }

  context(): WebKitContext {
    return this.home;
  }

  /** Errors in the log come as uncaught ones do. */
  on(event: string, listener: (fault: Error) => void): void {
    if (event === 'pageerror') this.listeners.push(listener);
  }

  async goto(url: string): Promise<void> {
    await this.call('POST', '/url', { url });
    for (const script of this.exposed) await this.evaluate(script);
  }

  async reload(): Promise<void> {
    await this.call('POST', '/refresh', {});
  }

  async evaluate(what: unknown, given?: unknown): Promise<unknown> {
    const script = `const [given, done] = arguments;
      const tell = (outcome) => done({ ...outcome, faults: (globalThis.lumoFaults ?? []).splice(0) });
      (async () => (${workOf(what)})(given))().then((value) => tell({ value }), (error) => tell({ error: String(error) }));`;
    const outcome = (await this.call('POST', '/execute/async', { script, args: [given ?? null] })) as Outcome;
    for (const fault of outcome.faults) for (const listener of this.listeners) listener(new Error(fault));
    if (outcome.error) throw new Error(outcome.error);
    return outcome.value;
  }

  async waitForFunction(what: unknown, given?: unknown): Promise<void> {
    const end = performance.now() + PATIENCE;
    // What a page holds is more than a driver can carry.
    const holds = `Promise.resolve((${workOf(what)})(${JSON.stringify(given)})).then(Boolean)`;
    while (!(await this.evaluate(holds))) {
      if (performance.now() > end) throw new Error(`It never comes to ${String(what)}`);
      await setTimeout(50);
    }
  }

  /** Waits until nothing more has come for half a second. */
  async waitForLoadState(): Promise<void> {
    await this.waitForFunction(() => {
      const loads = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
      return performance.now() - Math.max(0, ...loads.map(({ responseEnd }) => responseEnd)) > 500;
    });
  }

  async waitForTimeout(milliseconds: number): Promise<void> {
    await setTimeout(milliseconds);
  }

  async screenshot({ path }: { path: string }): Promise<void> {
    await writeFile(path, Buffer.from((await this.call('GET', '/screenshot')) as string, 'base64'));
  }

  /** The page asks over a line of its own, once it has loaded. */
  async exposeFunction(name: string, answer: (...given: unknown[]) => unknown): Promise<void> {
    const server = createServer(async (request, response) => {
      response.setHeader('Access-Control-Allow-Origin', '*');
      response.end(JSON.stringify(await answer(...((await json(request)) as unknown[]))));
    });
    await once(server.listen(0, '127.0.0.1').unref(), 'listening');
    const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;
    this.exposed.push(`void (globalThis.${name} = async (...given) =>
      (await fetch('${url}', { method: 'POST', body: JSON.stringify(given) })).json())`);
  }

  /** Nobody looks at the page any more, until the returned function is called. */
  async hide(): Promise<() => Promise<void>> {
    await this.call('POST', '/window/minimize', {});
    await this.waitForFunction('document.hidden');
    return () => this.fit();
  }

  async close(): Promise<void> {
    this.end();
  }

  /** Shows the window, and makes the page in it as large as it should be: there is a bar as well. */
  private async fit(): Promise<void> {
    const { window } = this;
    const { width, height } = this.home.viewport;
    for (let attempt = 0; attempt < 20; attempt++) {
      await this.call('POST', '/window/rect', { x: 0, y: 0, ...window });
      const [innerWidth, innerHeight] = (await this.evaluate('[innerWidth, innerHeight]')) as number[];
      if (innerWidth === width && innerHeight === height) return;
      // It may not become as narrow as it was told.
      window.width = Math.max(1, window.width + width - innerWidth);
      window.height += height - innerHeight;
      await setTimeout(100);
    }
    throw new Error(`WebKit opens no page of ${width} × ${height}`);
  }

  private async point(action: object): Promise<void> {
    const actions = [{ type: 'pointer', id: 'mouse', actions: [action] }];
    await this.call('POST', '/actions', { actions });
  }

  private async press(keys: object[]): Promise<void> {
    await this.call('POST', '/actions', { actions: [{ type: 'key', id: 'keyboard', actions: keys }] });
  }
}

/** The text of a function; an expression is made one. */
const workOf = (what: unknown): string => (typeof what === 'string' ? `() => (${what})` : String(what));

const down = (value: string): object => ({ type: 'keyDown', value });
const up = (value: string): object => ({ type: 'keyUp', value });

async function startDriver(): Promise<{ call: Call; end: () => void }> {
  const port = await freePort();
  const driver = spawn(...bound(await findBrowser('webkit'), `--port=${port}`), {
    stdio: 'ignore',
    // In a group with the browser that it starts.
    detached: true,
    env: {
      ...(await openDisplay()),
      // Its sandbox needs rights that a container does not have.
      WEBKIT_DISABLE_SANDBOX_THIS_IS_DANGEROUS: '1',
    },
  });
  const ask = async (method: string, path: string, body?: object): Promise<unknown> => {
    const answer = await fetch(`http://127.0.0.1:${port}${path}`, { method, body: body && JSON.stringify(body) });
    const { value } = (await answer.json()) as { value: { error?: string; message?: string } | null };
    if (value?.error) throw new Error(`${value.error}: ${value.message}`);
    return value;
  };
  for (let attempt = 0; ; attempt++) {
    const isReady = await ask('GET', '/status').then(
      () => true,
      () => false,
    );
    if (isReady) break;
    if (attempt > 200) throw new Error('The driver of WebKit does not answer');
    await setTimeout(50);
  }
  const { sessionId } = (await ask('POST', '/session', { capabilities: {} })) as { sessionId: string };
  const call: Call = (method, path, body) => ask(method, `/session/${sessionId}${path}`, body);
  await call('POST', '/timeouts', { script: PATIENCE, pageLoad: PATIENCE });
  return {
    call,
    // Not by asking it: a page that hangs would keep its browser.
    end: () => process.kill(-driver.pid!),
  };
}

async function freePort(): Promise<number> {
  const listener = createServer().listen(0, '127.0.0.1');
  await once(listener, 'listening');
  const { port } = listener.address() as AddressInfo;
  await once(listener.close(), 'close');
  return port;
}

/** In the page: keeps what goes wrong until somebody asks. */
function hearFaults(): void {
  const faults: string[] = [];
  Object.assign(globalThis, { lumoFaults: faults });
  const tell = (what: unknown): void => void faults.push(what instanceof Error ? `${what}\n${what.stack}` : `${what}`);
  addEventListener('error', ({ error, message }) => tell(error ?? message));
  addEventListener('unhandledrejection', ({ reason }) => tell(reason));
  addEventListener('securitypolicyviolation', ({ blockedURI }) => tell(`The page's policy refuses ${blockedURI}`));
  const { error } = console;
  console.error = (...said) => {
    said.forEach(tell);
    error.apply(console, said);
  };
}

/** Runs in the page. What may have changed is asked for with the mark of the copy, as browsers do. */
function keepFetched(): void {
  const { fetch } = globalThis;
  const opened = caches.open('disk');
  globalThis.fetch = async (input, options) => {
    const disk = await opened;
    const kept = options?.cache ? undefined : await disk.match(String(input));
    if (kept?.headers.get('Cache-Control')?.includes('max-age')) return kept;
    const mark = kept?.headers.get('ETag');
    const answer = await fetch(input, mark ? { ...options, headers: { 'If-None-Match': mark } } : options);
    if (kept && answer.status === 304) return kept;
    if (answer.ok && answer.headers.has('ETag')) void disk.put(String(input), answer.clone());
    return answer;
  };
}
