/*
 * Finds the tree in the block data of a winter world, jumps the map to it, and turns its tile into
 * a point on the screen for the player to tap. The watering view must then show the first step out
 * of eight.
 */
import { expect } from 'vitest';
import { chooseSeason } from '../../practice/kit/index.ts';
import type { lumo as Lumo } from '../../src/lumo.ts';
import { comeBack, onMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: typeof Lumo;

journey('a Christmas tree stands near the shops, and a tap leads to its watering', async ({ game }) => {
  // The season is set before the player comes back, so the city he loads is already the winter
  // one.
  chooseSeason(game.practice.world, 'winter');
  const visit = await comeBack(game, 'complete');
  const { page, player, faults } = visit;
  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  await player.caughtUp();
  const place = await page.evaluate(() => {
    const { CellGameData, MapType, serverId } = lumo.SceneData;
    const tree = Object.values(CellGameData).find((block) => block?.isNpc)!;
    lumo.Utils.jumpArea(MapType, tree.row, tree.col, serverId);
    return { col: tree.col, row: tree.row };
  });
  await player.caughtUp();
  await player.frames(30);
  // Computed only after the jump and thirty frames, because localToGlobal depends on where the map
  // stands at that moment.
  const tree = await page.evaluate(({ col, row }) => {
    const map = lumo.Utils.getMapObject()!;
    const middle = map.getTilePos(lumo.MapModel.getTileVertex(col, row)!, 6, 6);
    const { x, y } = map.localToGlobal(middle.x, middle.y);
    return { x, y };
  }, place);
  await player.tap(tree);
  await player.tap('ChristmasWater.btn_water');
  await player.read('ChristmasWater', /1\/8/);
  expect(faults).toEqual([]);
});
