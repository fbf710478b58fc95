/*
 * Buys a block, builds a bakery on it and plants its surroundings. Taps and drags go through the
 * player, while small functions run in the page to read the block's record, the sprite's place and
 * whether the scene is idle. Each change is awaited in the record before the next step builds on
 * it.
 */
import { expect } from 'vitest';
import type { BlockLayout } from '../../src/land/editor/BlockLayout.ts';
import type { Lumo } from '../../src/lumo.generated.ts';
import type { MapBase } from '../../src/map/ground/MapBase.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';
import type { Point } from '../support/player.ts';

declare const lumo: Lumo;

/** A block of the town that is for sale. */
const SITE = { x: 6, y: 5 };
const BAKERY = 1002;

journey('a block is bought, a bakery dragged into place on it, and the ground around it planted', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game);
  // Gives a falsy value while the page has no record of the block, so it is polled until it
  // matches.
  const block = () =>
    page.evaluate(({ x, y }) => {
      const record = lumo.SceneData.GetBlockData(x, y);
      return record && { isOwn: record.roleInfo.rid === lumo.RoleData.RoleID, buildings: record.buildings };
    }, SITE);
  // A tap on the map is made only when the scene is not changing, no panel is open and no effect
  // plays or locks.
  const atRest = () =>
    page.waitForFunction(
      () =>
        !lumo.SceneData.IsChanging &&
        !lumo.UpManager.havePanel &&
        !lumo.EffectManager.m_bIsLock &&
        !lumo.EffectManager.m_bIsPlaying,
    );
  const tapBlock = async (): Promise<void> => {
    await atRest();
    await player.caughtUp();
    // Worked out after the waiting, since a map that still moves would make the point stale.
    const middle = await page.evaluate(({ x, y }): Point => {
      const map = lumo.Utils.getMapObject() as unknown as MapBase;
      const at = map.getPosByRC(x, y);
      return map.localToGlobal(at.x, at.y);
    }, SITE);
    await player.tap(middle);
  };
  const placed = () =>
    page.evaluate(() => {
      const sprite = (lumo.UpManager.CurrentPanel as BlockLayout).board.m_pCreateBuilds!;
      // The anchor's place on the stage, which is where the drags take hold of the sprite.
      const { x, y } = sprite.localToGlobal(sprite.anchorX, sprite.anchorY);
      return { x, y, isRight: sprite.isRight, isDrawn: sprite.numChildren > 0 };
    });

  // Here y goes before x, as in TileGID.create below, while GetBlockData and getPosByRC take x
  // first.
  await page.evaluate(({ x, y }) => lumo.Utils.jumpArea(lumo.AppConfig.MAP_TOWN, y, x, 0), SITE);
  await page.waitForFunction(() => lumo.SceneData.MapType === lumo.AppConfig.MAP_TOWN && lumo.Utils.getMapObject());
  await expect.poll(block).toMatchObject({ isOwn: false });
  await tapBlock();
  await player.tap('BlockBuy.BtnBuy');
  await expect.poll(block).toMatchObject({ isOwn: true });

  await tapBlock();
  await player.tap('BlockInfo.BtnBuild');
  await player.tap('BlockLayout.tabIndustry.1');
  // The shelf knows by now which shops would compete with others, and a dialog says so.
  await player.caughtUp();
  await player.tap('BlockLayout.shelf.list.10');
  // The dialog need not come up, so it is confirmed only if it is the current panel.
  if (await page.evaluate(() => lumo.UpManager.CurrentPanel instanceof lumo.UIDialog))
    await player.tap('UIDialog.btnOk');
  await expect.poll(placed).toMatchObject({ isDrawn: true });
  const start = await placed();
  // This drag and the next add up to 0 across and 50 down, with a stop outside the block between
  // them.
  await player.drag(start, { x: start.x + 156, y: start.y + 88 });
  const beyond = await placed();
  // Proves that the first drag did reach a place where building is refused.
  expect(beyond.isRight).toBe(false);
  await player.photograph('a shop over the edge of its block');
  await player.drag(beyond, { x: beyond.x - 156, y: beyond.y - 38 });
  await player.tap('BlockLayout.imgConfirm');
  await expect.poll(block).toMatchObject({ buildings: [{ building_type: BAKERY, pos_x: 2, pos_y: 3 }] });

  await atRest();
  await page.evaluate(({ x, y }) => {
    // The block's tab, as a tap on the map leads to it: only then does it offer to build.
    lumo.SceneData.isClickBlock = true;
    lumo.ApplicationFacade.sendNotification(lumo.SceneOperCommand.BLOCK_INFO, lumo.TileGID.create(y, x));
  }, SITE);
  await player.tap('BlockInfo.BtnBuild');
  await player.tap('BlockLayout.OneKeyEnv');
  await player.see('BlockLayout.envItem.imgMax');
  // Confirming has to wait until the planting has finished.
  await page.waitForFunction(() => !(lumo.UpManager.CurrentPanel as BlockLayout).decorator.isOneKeyBuilding);
  const confirm = (await page.evaluate(() => lumoTest!.rect('BlockLayout', 'imgConfirm')))!;
  // It wobbles, and so never stands still.
  await player.tap({ x: confirm.x + confirm.width / 2, y: confirm.y + confirm.height / 2 });
  // The bakery is in this count as well, so more than five means at least five additions.
  await expect.poll(async () => (await block())!.buildings.length).toBeGreaterThan(5);
  await atRest();
  await player.photograph('a bakery among its parasols');
  expect(faults).toEqual([]);
});
