import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { lumo as Lumo } from '../../src/lumo.ts';
import { enterCompany, onMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: typeof Lumo;

/** Which map is shown, and the block in the middle of the screen. */
const whereabouts = (page: Page): Promise<number[]> =>
  page.evaluate(() => {
    const { MapType, PosX, PosY } = lumo.SceneData;
    return [MapType, PosX, PosY];
  });

journey('travels to another district, and is back at the same place after a reload', async ({ game }) => {
  const visit = await enterCompany(game);
  const { page, player, faults } = visit;
  const [home] = await whereabouts(page);

  await player.tap('ToolBarPanel.MapBtn');
  await player.read('MapArea', /新城区/);
  await player.tap('MapArea.DevelopmentArea');
  await expect.poll(() => whereabouts(page).then(([map]) => map)).toBe(3);
  expect(home).not.toBe(3);
  await player.gone('MapArea');

  const before = await whereabouts(page);
  for (let n = 0; n < 3; n++) await player.drag({ x: 600, y: 560 }, { x: 200, y: 800 });
  await expect.poll(() => whereabouts(page)).not.toEqual(before);
  // The last glide ends.
  await page.waitForFunction(() => {
    const map = lumo.Utils.getMapObject() as { isMoving?: boolean } | null;
    return map?.isMoving === false;
  });
  const there = await whereabouts(page);

  await page.reload();
  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  await expect.poll(() => whereabouts(page)).toEqual(there);
  await player.photograph('back in the district');
  expect(faults).toEqual([]);
});
