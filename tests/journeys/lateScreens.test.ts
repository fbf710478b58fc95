import { expect } from 'vitest';
import { company } from '../../practice/company.ts';
import { addHouse } from '../../practice/land/building.ts';
import { comeBack, seeMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';

/** An official's, with his head above it. */
const RESIDENCE = 5001;

journey('before the screens are there the city stands, and taps wait for them', async ({ game }) => {
  let letThrough = (): void => {};
  const held = new Promise<void>((open) => (letThrough = open));
  await game.context.route('**/assets/screens-*.js', (route) => held.then(() => route.continue()));
  const visit = await comeBack(game);
  const { page, player, faults } = visit;
  const { world } = game.practice;
  const owner = world.player(world.find(visit.account)!);
  const site = company(owner).lands.find(({ buildings }) => !buildings.length)!;
  addHouse(owner, company(owner), site, { building_type: RESIDENCE, scale_size: 1, pos_x: 0, pos_y: 0 });
  await player.tap('LoadingUI.m_pLoginBtn');
  await seeMainScreen(visit);
  await player.see('OfficalHead');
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
