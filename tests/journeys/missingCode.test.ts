import { copyFileSync, mkdtempSync, readFileSync, renameSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Route } from 'playwright-core';
import { expect, vi } from 'vitest';
import type { Lumo } from '../../src/lumo.generated.ts';
import { comeBack, onMainScreen, seeMainScreen } from '../support/company.ts';
import type { Visit } from '../support/game.ts';
import { journey } from '../support/journey.ts';
import { WebHost } from '../support/WebHost.ts';

declare const lumo: Lumo;

/** Tries again, and finds the same company in the new page. */
async function beginAnew(visit: Visit & { account: string }, why = /请检查网络后重试/): Promise<void> {
  const { page, player, account } = visit;
  await player.read('UIDialog', why);
  // The old page may be gone before the tap has seen its last frame.
  const tapped = player.tap('UIDialog.btnOk').catch(() => {});
  await Promise.all([page.waitForEvent('load'), tapped]);
  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  expect(await page.evaluate(() => lumo.LocalData.getOpenId())).toBe(account);
}

journey.for([
  ['features', 'before'],
  ['TradeCenterData', 'after'],
  ['screens', 'before'],
  ['screens', 'after'],
])(
  'a script (%s) that fails once, %s the player logs in, is there in a new page',
  async ([script, moment], { game }) => {
    let fail = (): void => {};
    const failure = new Promise<void>((done) => (fail = done));
    let tries = 0;
    await game.context.route(`**/assets/${script}-*.js`, async (route) => {
      if (++tries > 1) return await route.continue();
      await failure;
      await route.abort();
    });
    const visit = await comeBack(game);
    const { page, player, faults } = visit;
    await player.see('LoadingUI.m_pLoginBtn');
    if (moment === 'before') {
      const failed = page.waitForEvent('requestfailed');
      fail();
      await failed;
    }
    await player.tap('LoadingUI.m_pLoginBtn');
    if (script === 'screens') await seeMainScreen(visit);
    fail();
    await beginAnew(visit);
    expect(faults.filter((fault) => !fault.includes('ERR_FAILED'))).toEqual([]);
  },
);

const script = (body: string) => ({ contentType: 'text/javascript', body });

journey.for([
  ['program once did not load', '**/assets/words-*.js', null],
  ['program once came in part', '**/assets/words-*.js', script('export const text = () => {')],
  ['browser is too old for the program', '**/assets/words-*.js', script('[].newerThanThis();')],
  ['style sheet once did not load', '**/assets/*.css', null],
  ["host's settings once did not load", '**/settings.js', null],
  ["host's settings fail", '**/settings.js', script('lumoSetup = () => missing;')],
  ["host's settings have a typing error", '**/settings.js', script('lumoSetup = (')],
  ['host was too busy for its settings', '**/settings.js', { status: 429 }],
] as const)('when the %s, the page says so and offers a new one', async ([, script, answer], { game }) => {
  const fail = (route: Route) => (answer ? route.fulfill(answer) : route.abort());
  // The page asks for its settings twice, to learn what they were refused for.
  await game.context.route(script, fail, { times: answer && 'status' in answer ? 2 : 1 });
  const { page, player } = await game.visit();
  await page.getByText('请检查网络后重试').waitFor({ timeout: 10_000 });
  await page.getByRole('link', { name: '重试' }).click();
  await player.see('LoadingUI.m_pLoginBtn');
});

journey('a browser without WebGL is told what it lacks', async ({ game }) => {
  await game.context.addInitScript(() => {
    HTMLCanvasElement.prototype.getContext = () => null;
  });
  const { page } = await game.visit();
  await page.getByText('开启硬件加速').waitFor({ timeout: 10_000 });
  expect(await page.getByText('请检查网络').isVisible()).toBe(false);
});

journey.for([
  ['refuses them', { status: 403 }],
  ['sends its page for them', { contentType: 'text/html', body: '<!doctype html>' }],
  [
    'sends its page for them, and says that it is none',
    { contentType: 'text/html', headers: { 'X-Content-Type-Options': 'nosniff' } },
  ],
] as const)('a host without settings that %s raises no alarm', async ([, answer], { game }) => {
  const answered = vi.fn();
  await game.context.route('**/settings.js', (route) => route.fulfill(answer).then(answered));
  const { page, player } = await game.visit();
  await player.see('LoadingUI.m_pLoginBtn');
  await expect.poll(() => answered.mock.calls.length).toBe(3);
  await page.waitForTimeout(200);
  expect(await page.locator('#preloading.failed').count()).toBe(0);
});

journey('when the platform moves, a reload finds it, however long the old settings may be kept', async ({ game }) => {
  let platform = 'http://127.0.0.1:1/';
  const host = await WebHost.open(
    process.env.LUMO_CLIENT!,
    () => `globalThis.lumoSetup = (AppConfig) => (AppConfig.SERVER_CONFIG = '${platform}');`,
  );
  const { page, player } = await game.visit({ at: host.url });
  await player.see('UIDialog');
  platform = game.practice.url;
  await page.reload();
  await player.see('UIDialog');
  await page.reload();
  await player.see('LoadingUI.m_pLoginBtn');
  await page.close();
  await host.close();
});

journey('a page that has outlived its release gives way to the new one', async ({ game }) => {
  const client = process.env.LUMO_CLIENT!;
  const site = mkdtempSync(join(tmpdir(), 'lumo-'));
  for (const folder of ['assets', 'resource']) symlinkSync(join(client, folder), join(site, folder));
  copyFileSync(join(client, 'index.html'), join(site, 'index.html'));
  const host = await WebHost.open(
    site,
    `globalThis.lumoSetup = (AppConfig) => (AppConfig.SERVER_CONFIG = '${game.practice.url}');`,
  );
  let release = (): void => {};
  const released = new Promise<void>((done) => (release = done));
  await game.context.route('**/assets/features-*.js', (route) => released.then(() => route.continue()));
  const visit = await comeBack(game, 'complete', {}, { at: host.url });
  await visit.player.see('LoadingUI.m_pLoginBtn');

  renameSync(join(site, 'assets'), join(site, 'assets2'));
  const page = readFileSync(join(site, 'index.html'), 'utf8');
  writeFileSync(join(site, 'index.html'), page.replaceAll('./assets/', './assets2/'));
  release();
  await visit.player.tap('LoadingUI.m_pLoginBtn');
  await beginAnew(visit, /发现新内容/);
  await visit.page.close();
  await host.close();
  rmSync(site, { recursive: true });
});
