import { type Browser, type BrowserContext, chromium, firefox, type Page } from 'playwright-core';
import { type BrowserName, findBrowser } from '../../tools/browsers.ts';
import { openDisplay } from './display.ts';
import { openWebKit, WebKitContext, WebKitPage } from './WebKit.ts';

/** The address bar, though never seen, would load pages of its own beside each of ours. */
const ADDRESS_BAR = ['WebUIOmniboxPopup', 'WebUIOmniboxAimPopup'];
/** Playwright switches these off itself, but our list takes the place of its own. */
const PLAYWRIGHTS = [
  'AimEnabled',
  'AvoidUnnecessaryBeforeUnloadCheckSync',
  'DestroyProfileOnBrowserClose',
  'HttpsUpgrades',
  'MediaRouter',
  'NetworkTimeServiceQuerying',
  'OptimizationHints',
  'PaintHolding',
  'PreconnectToSearch',
];
/** Only the newest browsers ask again for a module that did not load; most players have another one. */
const NEWEST = ['ModuleMapDoNotCacheFailedFetch'];

/** All draw in software, so every machine gives the same pictures. */
const openers: Record<BrowserName, () => Promise<Browser>> = {
  chromium: async () =>
    chromium.launch({
      executablePath: await findBrowser('chromium'),
      args: [
        '--use-gl=angle',
        '--use-angle=swiftshader',
        '--enable-unsafe-swiftshader',
        '--mute-audio',
        `--disable-features=${[...ADDRESS_BAR, ...PLAYWRIGHTS, ...NEWEST].join()}`,
      ],
    }),
  firefox: async () => {
    const started = firefox.launch({
      // The one that players have; playwright's own is another.
      channel: 'moz-firefox',
      executablePath: await findBrowser('firefox'),
      // Without a window it draws no WebGL in software.
      headless: false,
      env: await openDisplay(),
      firefoxUserPrefs: {
        'webgl.force-enabled': true,
        'media.volume_scale': '0.0',
        // Keys reach a field although nobody gives the window its focus.
        'focusmanager.testmode': true,
      },
    });
    return started.catch((error: Error) => {
      if (!error.message.includes('unknown command')) throw error;
      throw new Error('This Firefox is too old to be driven: install 153 or newer, or name it in the setting FIREFOX.');
    });
  },
  webkit: async () => openWebKit(),
};

/** The one that a command names, or else Chromium. */
const usual = (): BrowserName => (process.env.LUMO_BROWSER || 'chromium') as BrowserName;

/** A real browser that nobody sees. */
export async function openBrowser(name = usual()): Promise<Browser> {
  return await openers[name]();
}

const shared = new Map<BrowserName, Promise<Browser>>();

/** One for all journeys that a worker plays after each other: starting it, and making its shaders, takes seconds. */
export async function sharedBrowser(name = usual()): Promise<Browser> {
  if (!(await shared.get(name))?.isConnected()) shared.set(name, openBrowser(name));
  return await shared.get(name)!;
}

/** The player looks at something else, until the returned function is called. */
export async function hide(page: Page): Promise<() => Promise<void>> {
  const opened: unknown = page;
  if (opened instanceof WebKitPage) return await opened.hide();
  if (page.context().browser()?.browserType() === firefox) {
    const [other] = await Promise.all([page.waitForEvent('popup'), page.evaluate(() => void open('about:blank'))]);
    // The page hears of it later; out of sight it has no frames in which to look.
    await page.waitForFunction(() => document.hidden, undefined, { polling: 50 });
    return () => other.close();
  }
  // Chromium shows all pages of playwright, and can only be told otherwise.
  const tell = (isHidden: boolean): Promise<void> =>
    page.evaluate((value) => {
      Object.defineProperty(document, 'hidden', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, isHidden);
  await tell(true);
  return () => tell(false);
}

/** What the context's pages have to ask for and run before the game starts: nothing, where the browser sees to it. */
export function pageScriptOf(context: BrowserContext): string {
  const opened: unknown = context;
  return opened instanceof WebKitContext ? opened.pageScript : '';
}

/** From now on the pages of this context keep files as players' browsers do: most need no telling. */
export function keepFiles(context: BrowserContext): void {
  const opened: unknown = context;
  if (opened instanceof WebKitContext) opened.keepFiles();
}

/** From now on the page has the processor of a slow phone, a sixth of this one. False in a browser that has no such thing. */
export async function slowProcessor(page: Page, rate = 6): Promise<boolean> {
  if (page.context().browser?.()?.browserType() !== chromium) return false;
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate });
  return true;
}

/** Bytes of the page's memory that are still in use. Only Chromium tells: elsewhere it is no number. */
export async function heldBytes(page: Page): Promise<number> {
  if (page.context().browser?.()?.browserType() !== chromium) return NaN;
  const session = await page.context().newCDPSession(page);
  for (let i = 0; i < 3; i++) await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  await session.detach();
  return usedSize;
}
