import { expect, onTestFinished, test, vi } from 'vitest';
import { play } from '../tests/support/play.ts';
import { atLogout } from './core/atLogout.ts';
import { features } from './features.ts';
import { lumo } from './lumo.ts';

test('dialogs, a lost line and leaving the game need none of the features', async () => {
  const game = await play({ login: false });
  const loaded = { ...lumo };
  onTestFinished(() => void Object.assign(lumo, loaded));
  const late = Object.values(features).flatMap(Object.keys);
  for (const name of late.filter((one) => !/^Role(Data|Module)$/.test(one))) Reflect.deleteProperty(lumo, name);

  lumo.UpManager.dialog('?', () => {});
  await game.confirm();
  lumo.PushNotify.showDisconnect('No line');
  await game.wait();
  expect(game.read()).toContain('No line');
  lumo.Client.ShareSuccess();
  lumo.GameMain.removeClientAll();
});

test('a model that asks for it is emptied when the player leaves', async () => {
  const game = await play();
  const clear = vi.fn();
  atLogout(clear);
  await game.reload();
  expect(clear).toHaveBeenCalled();
});
