/*
 * Plays the whole game through the test support and checks promises that span many modules. Most
 * of it concerns commands and toasts: what is sent must be answered, and nothing may complain
 * without cause. The rest takes features away or ends the session, to see what the core does on
 * its own.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { play } from '../tests/support/play.ts';
import { barButtons, builtInButtons } from './boot/main/menuButtons.ts';
import { bottomButtons, leftButtons, rightButtons } from './boot/main/toolButtons.ts';
import { atLogout } from './core/atLogout.ts';
import { unbuilt } from './core/unbuilt.ts';
import { notify } from './core/words.ts';
import { features } from './features.ts';
import { lumo } from './lumo.ts';

test('an item that arrives does not say that the bag is full', async () => {
  const game = await play();
  await game.push('GResAddItems', { list: [{ item_id: 9004 }] });
  expect(game.toasts).toEqual([]);
});

// Three cases: REFRESH comes from the second map and stays silent, SETTING opens without a toast,
// and ZOO alone ends in the message that the view is missing.
test('an unbuilt command answers the names that open a screen, and takes none from a command that stands', async () => {
  const game = await play();
  const Command = unbuilt.command({ ZOO: 'zoo_open', SETTING: 'setting' }, { REFRESH: 'zoo_refresh' });
  new Command().register();
  notify(Command.REFRESH);
  await game.open(Command.SETTING);
  expect(game.toasts).toEqual([]);
  notify(Command.ZOO, { tab: 1 });
  await game.wait();
  expect(game.toasts).toEqual([lumo.Language.getLanguage('viewMissing')]);
});

test('whatever a button of the bars sends has a command', async () => {
  await play();
  // Records the names without running the commands, so no button opens anything while the loop
  // goes on.
  const send = vi.spyOn(lumo.ApplicationFacade, 'sendNotification').mockImplementation(() => {});
  vi.spyOn(lumo.MenuBtnData, 'RefreshBtn').mockImplementation(() => {});
  vi.spyOn(lumo.MenuBtnData, 'RemoveBtn').mockImplementation(() => {});
  for (const button of [...barButtons(), ...Object.values(builtInButtons).map((make) => make())]) button.command();
  for (const button of [...bottomButtons(), ...leftButtons(), ...rightButtons()]) button.tap();
  // Has to be read before the restore, which also clears the recorded calls.
  const sent = send.mock.calls.map(([name]) => name);
  send.mockRestore();
  // Without this, an empty list of names would pass the check below.
  expect(sent.length).toBeGreaterThan(30);
  expect(sent.filter((name) => !lumo.ApplicationFacade.getInstance().hasCommand(name))).toEqual([]);
});

test('dialogs, a lost line and leaving the game need none of the features', async () => {
  const game = await play({ login: false });
  const loaded = { ...lumo };
  // `lumo` is shared, so the names deleted below are put back even when the test fails.
  onTestFinished(() => void Object.assign(lumo, loaded));
  const late = Object.values(features).flatMap(Object.keys);
  // Exactly RoleData and RoleModule stay; every other name that a feature brings is removed.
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
