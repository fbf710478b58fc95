import { expect } from 'vitest';
import type { lumo as Lumo } from '../../src/lumo.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';
import { slowDown } from '../support/line.ts';

declare const lumo: typeof Lumo;

journey('on a slow line a panel gets its sheet from the device, where the idle time has put it', async ({ game }) => {
  const stored = game.context.waitForEvent('requestfinished', {
    predicate: (request) => /FSetting-\w+\.webp/.test(request.url()),
    timeout: 90_000,
  });
  const { page, player, faults } = await enterCompany(game);
  await stored;
  await slowDown(page);
  await page.evaluate(() => {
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
  await expect.poll(overTheWire).toEqual([0, 0]);
  expect(faults).toEqual([]);
});
