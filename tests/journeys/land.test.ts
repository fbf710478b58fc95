/*
 * Jumps to a fixed block of the town, buys it and taps it again to see the panel for building. The
 * number of lands held by the page must grow by exactly one.
 */
import { expect } from 'vitest';
import type { lumo as Lumo } from '../../src/lumo.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: typeof Lumo;

journey('a tap on a free block of the town buys it, and the next shows it as the company’s', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game);
  const lands = () => page.evaluate(() => lumo.BlockData.BlockDataList.length);
  const before = await lands();
  // The row comes before the column here, so this is column 2 and row 6, as in the lookups below.
  await page.evaluate(() => lumo.Utils.jumpArea(1, 6, 2, 0));
  await page.waitForFunction(() => !lumo.SceneData.IsChanging && lumo.SceneData.MapType === 1);
  await player.caughtUp();
  const found = await page.waitForFunction(() => {
    const [map, vertex] = [lumo.Utils.getMapObject()!, lumo.MapModel.getTileVertex(2, 6)];
    // Null keeps the wait going until the tile and the block's data have both arrived.
    if (!vertex || !lumo.SceneData.GetBlockData(2, 6)) return null;
    const middle = map.getTilePos(vertex, 6, 6);
    const { x, y } = map.localToGlobal(middle.x, middle.y);
    return { x, y };
  });
  const block = (await found.jsonValue())!;
  await player.tap(block);
  await player.read('BlockBuy', /地价|Price/);
  await player.tap('BlockBuy.BtnBuy');
  await player.gone('BlockBuy');
  await player.caughtUp();
  expect(await lands()).toBe(before + 1);
  // The map hasn't moved since, so the same point still meets the block.
  await player.tap(block);
  await player.see('BlockInfo.BtnBuild');
  expect(faults).toEqual([]);
});
