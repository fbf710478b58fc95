import { expect, test } from 'vitest';
import { TOWN } from '../../../practice/company.ts';
import { emptyBlock } from '../../../practice/land/sites.ts';
import { play } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';

test('a shop whose answer is late is seen, though the next one was begun meanwhile', async () => {
  const sites = [4, 6].map((x) => ({ x, y: 4 }));
  const game = await play({ given: (player) => sites.forEach((site) => emptyBlock(player, site)) });
  lumo.Utils.jumpArea(TOWN, 4, 4, 0);
  await game.wait(3000);
  const design = async ({ x, y }: { x: number; y: number }) => {
    await game.open(lumo.SceneOperCommand.BLOCK_BUILD, lumo.TileGID.create(y, x));
    const editor = game.view(lumo.BlockLayout);
    await game.tap(editor.shelf.reveal(1002)!);
    if (game.shows(lumo.UIDialog)) await game.confirm();
    return editor;
  };
  const first = await design(sites[0]);
  game.hold('GReqBuildingAdd');
  await game.tap(first.imgConfirm);
  await game.tap(first.imgReturn);
  const second = await design(sites[1]);
  await game.release('GReqBuildingAdd');
  await game.tap(second.imgConfirm);
  await game.wait(15_000);
  expect(sites.map(({ x, y }) => lumo.MapBlockManager.getBlock(x, y)?.visible)).toEqual([true, true]);
});
