/*
 * Checks where pictures come from and when: from the device once the idle time has stored them,
 * after the feature scripts, and again after a lost connection. The journeys shape the network
 * through the browser context, and two of them hold requests back behind a promise that the test
 * opens later. What was drawn or fetched is then read inside the page.
 */
import { expect } from 'vitest';
import type { MainButton } from '../../src/boot/main/MainButton.ts';
import type { lumo as Lumo } from '../../src/lumo.ts';
import { comeBack, enterCompany, onMainScreen, seeMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';
import { slowDown } from '../support/line.ts';

declare const lumo: typeof Lumo;

journey('on a slow line a panel gets its sheet from the device, where the idle time has put it', async ({ game }) => {
  // Other journeys leave out what only fills the idle time.
  await game.context.addInitScript('globalThis.lumoPaintsEvery = 0');
  // The wait starts before the company is entered, since the sheet may arrive meanwhile and a past
  // event is not told again.
  const stored = game.context.waitForEvent('requestfinished', {
    predicate: (request) => /FSetting-\w+\.webp/.test(request.url()),
  });
  const { page, player, faults } = await enterCompany(game);
  await stored;
  await slowDown(page);
  await page.evaluate(() => {
    // Old entries go first, so that the later count holds just what the view itself asks for.
    performance.clearResourceTimings();
    lumo.UpManager.popView(new lumo.SettingView());
  });
  await player.see('SettingView');
  const overTheWire = () =>
    page.evaluate(() =>
      (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
        .filter(({ name }) => name.includes('/FSetting-'))
        .map(({ transferSize }) => transferSize),
    );
  // A transferSize of 0 means that the browser served the file from its own cache. Both matching
  // entries must be so.
  await expect.poll(overTheWire).toEqual([0, 0]);
  expect(faults).toEqual([]);
});

journey('the features come before background pictures, and the login may be pressed before them', async ({ game }) => {
  const asked: string[] = [];
  game.context.on('request', (request) => asked.push(request.url()));
  let letThrough = (): void => {};
  // The promise runs its function at once, so letThrough is already the opener when the route is
  // set up.
  const held = new Promise<void>((open) => (letThrough = open));
  await game.context.route('**/assets/features-*.js', (route) => held.then(() => route.continue()));
  const visit = await comeBack(game);
  await visit.player.tap('LoadingUI.m_pLoginBtn');
  await visit.player.frames(10);
  // The script is still held here, so the list must be exactly that one request, with no map
  // picture beside it.
  expect(asked.filter((url) => /features-|Map_chunk/.test(url))).toEqual([expect.stringContaining('features-')]);
  letThrough();
  await onMainScreen(visit);
  expect(visit.faults).toEqual([]);
});

journey('houses and event icons that the line has lost come when it is back', async ({ game }) => {
  const { context } = game;
  let breakLine = (): void => {};
  const broken = new Promise<void>((over) => (breakLine = over));
  await context.route(/\/(Shop|Public|FActivity|FNewcomer)[^/]*\.webp$/, (route) => broken.then(() => route.abort()));
  const visit = await comeBack(game);
  const { page, player, faults } = visit;
  await player.tap('LoadingUI.m_pLoginBtn');
  await seeMainScreen(visit);
  /** Whether the event buttons have their icons, and the buildings their pictures; both where only some have. */
  const drawn = (): Promise<boolean[][]> =>
    page.evaluate(() => {
      const buttons = lumo.MenuPanel.MainUIView!.m_gpActBtn.children as MainButton[];
      const buildings = [...lumo.MapBlockManager.m_pBlocks.values()].flatMap(({ shop }) => shop ?? []);
      const icons = buttons.map(({ imgIcon }) => imgIcon.texture !== null);
      // The set shortens a list to its distinct values: three icons that are all there give
      // [true], a mixture gives both values, and no icons at all give [], which matches neither
      // expectation.
      return [icons, buildings.map(({ buildWidth }) => buildWidth > 0)].map((all) => [...new Set(all)]);
    });
  await expect.poll(drawn).toEqual([[false], [false]]);
  // The context goes offline before the held requests are aborted, so a new attempt fails too.
  // With the routes removed, being offline is all that keeps the pictures away.
  await context.setOffline(true);
  breakLine();
  await context.unrouteAll({ behavior: 'wait' });
  await page.waitForTimeout(10_000);
  expect(await drawn()).toEqual([[false], [false]]);
  await context.setOffline(false);
  await expect.poll(drawn).toEqual([[true], [true]]);
  expect(faults.filter((fault) => !/ERR_(FAILED|INTERNET_DISCONNECTED)|the line broke/.test(fault))).toEqual([]);
});
