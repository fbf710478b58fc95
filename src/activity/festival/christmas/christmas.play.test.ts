/*
 * Plays the watering of a Christmas tree from tap to answer against a practice world. The tests
 * share openTree, which prepares the player and two trees and then opens the window of the first.
 * They check the tree's own count beside what the window shows, and several hold, refuse or lose
 * the answer to a request to see what happens when the window is closed or the button tapped
 * again.
 */
import { expect, test } from 'vitest';
import { plantTrees, treeAt, watering } from '../../../../practice/activity/christmasTrees.ts';
import { chooseSeason } from '../../../../practice/kit/index.ts';
import { play } from '../../../../tests/support/play.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';

const PLACE = { map_type: 2, x: 30, y: 30 };
const ANOTHER = { ...PLACE, x: 40 };

/**
 * A tree's count is the number of waterings it still needs, and the player's count the number of
 * chances left. Both are set before the window is asked for, so that it opens on these numbers.
 */
async function openTree(needs: number, chances = 10) {
  const game = await play({
    given(player, world) {
      chooseSeason(world, 'winter');
      plantTrees(player, [PLACE, ANOTHER]);
      treeAt(player, PLACE)!.count = needs;
      watering(player).count = chances;
    },
  });
  lumo.ChristmasData.getSeekNPCData(1, PLACE.map_type, PLACE.x, PLACE.y, 0);
  await game.until(() => game.shows(lumo.ChristmasWater));
  return { game, view: game.view(lumo.ChristmasWater) };
}

test('a tree is watered, rests, and is watered again for gold until it shines', async () => {
  const { game, view } = await openTree(2);
  const tree = treeAt(game.player, PLACE)!;
  await game.tap(view.btn_water);
  await game.until(() => view.group_cd.visible);
  // One watering takes the tree from 2 to 1. A tree needs 8 in full, so the label reads 7 of 8,
  // and the 10 chances have become 9.
  expect([tree.count, view.lbl_hasTimes.text, view.lbl_times.text]).toEqual([
    1,
    text(710741, 7, 8),
    `${text(710742)}9`,
  ]);
  await game.wait(3000);
  await game.tap(view.btn_water);
  await game.until(() => view.group_water.visible);
  await game.tap(view.btn_water);
  await game.wait(3000);
  expect(tree.count).toBe(0);
  // The count is already 0, so this tap brings a message instead of a watering.
  await game.tap(view.btn_water);
  expect(game.toasts.at(-1)).toBe(text(710784));
});

test('without chances the button sells more, and a refused watering can be tried again', async () => {
  const { game, view } = await openTree(5, 0);
  await game.tap(view.btn_water);
  await game.confirm();
  await game.until(() => view.lbl_times.text.endsWith('3'));
  game.refuse('GReqSeekNPCAction');
  await game.tap(view.btn_water);
  // The first tap was refused and took nothing. This one goes through, so 5 becomes 4 and not 3.
  await game.tap(view.btn_water);
  expect(treeAt(game.player, PLACE)!.count).toBe(4);
});

test('a tree that others have finished meanwhile shines, and can be watered no more', async () => {
  const { game, view } = await openTree(1);
  // Changes the tree behind the open window, which learns of it from the answer to the next tap.
  Object.assign(treeAt(game.player, PLACE)!, { count: 0, finished: game.player.seconds });
  await game.tap(view.btn_water);
  await game.until(() => view.btn_water.gray);
  expect(view.lbl_hasTimes.text).toBe(text(710741, 8, 8));
});

test('what a watering brings is not held back when its view was closed before the answer', async () => {
  const { game, view } = await openTree(5);
  game.hold('GReqSeekNPCAction');
  await game.tap(view.btn_water);
  // Closing between hold and release makes the answer arrive when its view is gone.
  await game.close();
  await game.release('GReqSeekNPCAction');
  expect([treeAt(game.player, PLACE)!.count, lumo.PushNotify.IsStopPlayItem]).toEqual([4, false]);
});

test('another tree can be watered while the first, since closed, still waits for its answer', async () => {
  const { game } = await openTree(5);
  const before = treeAt(game.player, ANOTHER)!.count;
  game.lose('GReqSeekNPCAction');
  await game.tap(game.view(lumo.ChristmasWater).btn_water);
  await game.close();
  lumo.ChristmasData.getSeekNPCData(2, ANOTHER.map_type, ANOTHER.x, ANOTHER.y, 0);
  await game.until(() => game.shows(lumo.ChristmasWater));
  await game.tap(game.view(lumo.ChristmasWater).btn_water);
  // openTree sets no count on this tree, so the test compares with the one read at the start.
  await game.until(() => treeAt(game.player, ANOTHER)!.count === before - 1);
});

test('a tree that is answered late opens over no other window', async () => {
  const { game } = await openTree(5);
  await game.close();
  game.hold('GReqSeekNPCView');
  lumo.ChristmasData.getSeekNPCData(1, PLACE.map_type, PLACE.x, PLACE.y, 0);
  await game.open(lumo.BagCommand.BAG);
  await game.release('GReqSeekNPCView');
  expect(game.shows(lumo.ChristmasWater)).toBe(false);
});
