import { expect, test } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';

test('tabs keep their place under the finger, also where a page is lower than the one before', async () => {
  const game = await play();
  lumo.UpManager.tabView('', ['a', 'b'], ['RoleHeadWindowView', 'RoleHeadChange']);
  await game.wait();
  const window = lumo.UpManager.currentTagPanal!;
  const { y } = window.globalBounds;
  await game.tap(window.getTabWithIndex(1));
  expect(window.globalBounds.y).toBe(y);
});
