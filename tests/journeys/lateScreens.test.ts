import { expect } from 'vitest';
import { comeBack, seeMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('a tap before the screens are there waits for them', async ({ game }) => {
  let letThrough = (): void => {};
  const held = new Promise<void>((open) => (letThrough = open));
  await game.context.route('**/assets/screens-*.js', (route) => held.then(() => route.continue()));
  const visit = await comeBack(game);
  const { page, player, faults } = visit;
  await player.tap('LoadingUI.m_pLoginBtn');
  await seeMainScreen(visit);
  const city = (): Promise<unknown> =>
    page.evaluate(() => globalThis.lumoTest!.rect('TownMap') ?? globalThis.lumoTest!.rect('CityMap'));
  const before = await city();
  await player.drag({ x: 375, y: 500 }, { x: 300, y: 620 });
  expect(await city()).not.toEqual(before);
  await player.tap('ToolBarPanel.CompanyBtn');
  expect(await page.evaluate(() => globalThis.lumoTest!.hasAllScreens)).toBe(false);
  letThrough();
  await player.see('CompanyInfoPanel');
  expect(faults).toEqual([]);
});
