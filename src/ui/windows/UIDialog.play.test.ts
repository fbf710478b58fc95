import { expect, test } from 'vitest';
import { device } from '../../../tests/support/play/device.ts';
import { middleOf } from '../../../tests/support/play/looking.ts';
import { play } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';

test('a dialog closes itself, and not the news that comes while the finger lies on its cross', async () => {
  const game = await play();
  lumo.UpManager.ask('Sure?', 'Yes', () => {});
  await game.wait(600);
  const { x, y } = middleOf(game.view(lumo.UIDialog).btnClose);
  device.touch.begin(1, x, y);
  await game.wait(50);
  lumo.UpManager.tell('News');
  const news = lumo.UpManager.CurrentPanel;
  await game.wait(50);
  device.touch.end(1, x, y);
  await game.wait(500);
  expect(lumo.UpManager.allPanels).toEqual([news]);
});
