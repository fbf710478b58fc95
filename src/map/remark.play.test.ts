import { expect, test } from 'vitest';
import { play } from '../../tests/support/play.ts';
import { lumo } from '../lumo.ts';
import { BuildingNameBoardState } from './boards/BuildingNameBoardState.ts';

test('what a shop has to say can be read over the page that the tap on its "!" opens', async () => {
  const game = await play();
  await game.wait(2000);
  const shop = lumo.ShopData.shops.find(({ map_type }) => map_type === lumo.SceneData.MapType)!;
  // Otherwise the tap collects it.
  shop.income = 0;
  const block = lumo.MapBlockManager.getBlock(shop.x, shop.y)!;
  block.refresh({ state: BuildingNameBoardState.Event });
  const { globalBounds: board } = block.item!;
  await game.tap({ x: board.x + board.width / 2, y: board.y + board.height / 2 });
  await game.until(() => game.shows(lumo.SituationPanel));
  expect(game.toasts).toEqual([(block.item as { word?: string }).word]);
});
