/*
 * Taps the same house twice: the first tap collects the income, the second opens the shop's
 * status. The client's data must show the income gone before the second tap, or that tap could
 * collect again instead.
 */
import { expect } from 'vitest';
import type { lumo as Lumo } from '../../src/lumo.ts';
import type { Point } from '../support/player.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: typeof Lumo;

journey('a shop on the map gives up its income, and then shows how it fares', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game);
  await player.caughtUp();
  const found = await page.waitForFunction((): Point | null => {
    for (const { shop } of lumo.MapBlockManager.m_pBlocks.values()) {
      // Passes over cells without a shop, shops still without a width, and those that ShopData
      // does not know.
      if (!shop?.buildWidth || !lumo.ShopData.GetShopData(shop.buildingId)) continue;
      const middle = shop.localToGlobal(shop.anchorX, shop.anchorY);
      // The house must lie well inside the stage, from 150 to 600 across and 350 to 1000 down, to
      // be tapped. If none does, null makes the wait ask again.
      if (middle.x > 150 && middle.x < 600 && middle.y > 350 && middle.y < 1000) return { x: middle.x, y: middle.y };
    }
    return null;
  });
  const house = (await found.jsonValue())!;
  await player.tap(house);
  await page.waitForFunction(() => lumo.ShopData.shops.every(({ income }) => !income));
  await player.tap(house);
  // The entry exists from the start, so a filled consume_willing is what shows that the status has
  // come.
  await page.waitForFunction(() => lumo.ShopData.GetShopData(lumo.ShopData.curr_building_id)?.consume_willing);
  await player.photograph('shop status');
  expect(faults).toEqual([]);
});
