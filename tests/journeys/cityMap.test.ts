/*
 * Drags the city map and checks that it went at least as far as the finger, asked once more for
 * land and then stood still. After that it looks for a free block that can be seen and touched,
 * and taps it. The position after the drag is kept, because the tap must select the block without
 * moving the map.
 */
import { expect } from 'vitest';
import type { Lumo } from '../../src/lumo.generated.ts';
import type { CityMap } from '../../src/map/ground/CityMap.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';
import type { Point } from '../support/player.ts';

declare const lumo: Lumo;

journey('the city follows the finger, glides on, and tells which land was touched', async ({ game }) => {
  const { page, player, faults, account } = await enterCompany(game);
  const asked = (): number =>
    game.practice.control.requests({ account }).filter((name) => name === 'GReqLandList').length;
  const place = (): Promise<Point> =>
    page.evaluate(() => {
      const { x, y } = lumo.Utils.getMapObject()!;
      return { x, y };
    });
  const atRest = (): Promise<unknown> =>
    page.waitForFunction(() => !(lumo.Utils.getMapObject() as unknown as CityMap).isMoving);

  await expect.poll(asked).toBeGreaterThan(0);
  await player.caughtUp();
  // Both are taken once the opening requests are through, so a late one isn't counted as an effect
  // of the drag.
  const [before, first] = [await place(), asked()];
  // The finger goes 400 to the left and 200 down, which are the two distances expected below.
  await player.drag({ x: 560, y: 500 }, { x: 160, y: 700 }, 20);
  await atRest();
  const after = await place();
  // At least as far as the finger, and on in its direction.
  expect([after.x <= before.x - 400, after.y >= before.y + 200]).toEqual([true, true]);
  await expect.poll(asked).toBe(first + 1);
  await player.caughtUp();

  /** The middle of a block without a building, which no other building covers. */
  const free = await page.waitForFunction((): Point | null => {
    const map = lumo.Utils.getMapObject() as unknown as CityMap;
    for (const { realCol, realRow } of lumo.MapModel.currentMapGids) {
      // A block without data also passes, since only a shop rules it out.
      if (lumo.MapBlockManager.getBlock(realCol, realRow)?.shop) continue;
      const at = map.getPosByRC(realCol, realRow);
      const { x, y } = map.localToGlobal(at.x, at.y);
      const isCovered = [...lumo.MapBlockManager.m_pBlocks.values()].some((block) => block.shop?.hitTestPixel(x, y));
      if (x > 120 && x < 620 && y > 250 && y < 1070 && !isCovered) return { x, y };
    }
    return null;
  });
  await player.tap((await free.jsonValue())!);
  expect(await page.evaluate(() => lumo.SceneData.isClickBlock)).toBe(true);
  expect(await place()).toEqual(after);
  await player.photograph('city after a drag');
  expect(faults).toEqual([]);
});
