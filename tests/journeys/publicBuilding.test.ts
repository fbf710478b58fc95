/*
 * Finds the plain public building nearest to the player's position, jumps there, taps it and
 * compares the owner shown with the one on the map. The scene and map objects live in the page, so
 * the searching is done there and just col, row and nick come back. Those three then lead the
 * jump, the wait and the final check.
 */
import { expect } from 'vitest';
import type { Lumo } from '../../src/lumo.generated.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';
import type { MapBase } from '../../src/map/ground/MapBase.ts';

declare const lumo: Lumo;

journey('a tap on a rival’s public building shows it, with its owner and its director', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game);
  const nearest = () =>
    page.evaluate(() => {
      const { CellGameData, PosX, PosY } = lumo.SceneData;
      const away = ({ col, row }: { col: number; row: number }): number => Math.hypot(col - PosX, row - PosY);
      // Types 2001 to 2007 pass. A cell without buildings gives undefined, which becomes 0 and
      // drops out.
      const isPlain = (type = 0): boolean => type > 2000 && type <= 2007;
      const blocks = Object.values(CellGameData).filter(({ buildings }) => isPlain(buildings[0]?.building_type));
      const [block] = blocks.sort((a, b) => away(a) - away(b));
      // With no match this gives undefined, and the poll outside asks again until the scene data
      // has arrived.
      return block && { col: block.col, row: block.row, nick: block.roleInfo.nick };
    });
  await expect.poll(nearest).toBeTruthy();
  const site = await nearest();
  await page.evaluate(({ col, row }) => lumo.Utils.jumpArea(lumo.SceneData.MapType, row, col, 1), site);
  // A tap is sure of its target only when the site is within 60 units of the middle across, the
  // area change is over and the building exists.
  await page.waitForFunction(({ col, row }) => {
    const map = lumo.Utils.getMapObject() as unknown as MapBase;
    const at = map.getPosByRC(col, row);
    const isCentred = Math.abs(map.localToGlobal(at.x, at.y).x - map.stage!.width / 2) < 60;
    return isCentred && !lumo.SceneData.IsChanging && !!lumo.MapBlockManager.getBlock(col, row)?.shop;
  }, site);
  await player.caughtUp();
  await player.frames(30);
  // The position is worked out anew right before the tap, since the wait above allows the map to
  // stand up to 60 units off centre.
  await player.tap(
    await page.evaluate(({ col, row }) => {
      const map = lumo.Utils.getMapObject() as unknown as MapBase;
      const at = map.getPosByRC(col, row);
      return map.localToGlobal(at.x, at.y);
    }, site),
  );
  await player.see('PublicBuildingInfoPanel.lblOwner');
  await player.see('PublicBuildingInfoPanel.skills');
  await player.photograph('a rival’s public building');
  expect(await page.evaluate(() => lumo.PublicData.other_data?.nick)).toBe(site.nick);
  expect(faults).toEqual([]);
});
