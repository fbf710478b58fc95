import { chromium, type Browser } from 'playwright-core';
import { findChromium } from '../../tools/chromium.ts';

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

/** A real Chromium without a window. It draws in software, so every machine gives the same pictures. */
export async function openBrowser(): Promise<Browser> {
  return await chromium.launch({
    executablePath: findChromium(),
    args: [
      '--use-gl=angle',
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
      '--mute-audio',
      `--disable-features=${[...ADDRESS_BAR, ...PLAYWRIGHTS, ...NEWEST].join()}`,
    ],
  });
}

let shared: Promise<Browser> | undefined;

/** One for all journeys that a worker plays after each other: starting it, and making its shaders, takes seconds. */
export async function sharedBrowser(): Promise<Browser> {
  if (!(await shared)?.isConnected()) shared = openBrowser();
  return await shared!;
}
