/*
 * Plays the running game through its tool bar and menu bar: taps, notifications and server
 * messages go in, and open windows, toasts and visible buttons are checked. Each test starts its
 * own game with play, and some choose the kind of player or change the data it begins with. The
 * small helpers fetch the panels from that game, so they can be used only once it runs. Spies on
 * single methods provoke a failure or record what is sent.
 */
import { expect, test, vi } from 'vitest';
import { chooseSeason } from '../../../practice/kit/index.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { MainButton } from './MainButton.ts';
import { barButtons, builtInButtons } from './menuButtons.ts';
import { bottomButtons, leftButtons, rightButtons } from './toolButtons.ts';

function broken(): never {
  throw new Error('broken');
}

const toolBar = (game: Playing) => game.view(lumo.ToolBarPanel);
const menu = (game: Playing) => game.view(lumo.MenuPanel);
/**
 * The panel stores every button under its own name as a property that the class does not declare,
 * hence Reflect. A rebuild replaces these objects, so a button is fetched anew for each use.
 */
const button = (game: Playing, name: string): MainButton => Reflect.get(toolBar(game), name);

test.each<[string, (game: Playing) => unknown]>([
  [
    'a tap on the tool bar',
    (game) => {
      // The touch listener looks up execute at the time of the tap, so a spy set after the button
      // was made still takes effect. The error then rises inside attempt.
      vi.spyOn(toolBar(game), 'execute').mockImplementation(broken);
      return game.tap(button(game, 'CompanyBtn'));
    },
  ],
  [
    'news for the tool bar',
    (game) => {
      vi.spyOn(toolBar(game), 'updateMapName').mockImplementation(broken);
      notify(lumo.ToolBarCommand.MapNameChange);
    },
  ],
  [
    'news for the menu',
    (game) => {
      vi.spyOn(menu(game), 'refreshActivity').mockImplementation(broken);
      notify(lumo.MenuCommand.RefreshActivity);
    },
  ],
])('when %s throws, the player is told and the bars stay', async (_, crash) => {
  const game = await play();
  await game.wait(2000);
  await crash(game);
  await game.wait(100);
  // The whole list is compared: one failure has to give exactly one message.
  expect(game.toasts).toEqual([text('viewFailed')]);
  expect([game.shows(lumo.ToolBarPanel), game.shows(lumo.MenuPanel)]).toEqual([true, true]);
  game.excuse(/failed/);
});

test('a double tap opens one window, although the page that is busy with it hears late of the second half', async () => {
  const game = await play({ manners: '' });
  for (const name of ['CompanyBtn', 'ShopBtn', 'StaffBtn']) {
    // The centre is measured once, before any window opens, so both halves of the double tap land
    // on the same point even if the button is covered by then.
    const { x, y, width, height } = button(game, name).globalBounds;
    const place = { x: x + width / 2, y: y + height / 2 };
    await game.tap(place, { wait: 350 });
    await game.tap(place, { late: 350 });
    expect([name, lumo.UpManager.CurrentPanel !== null]).toEqual([name, true]);
    // A window left open from this round would let the next button pass without having opened
    // anything.
    await game.close();
  }
});

test('a double tap beside a window closes it and opens no land below, also on a busy page', async () => {
  const game = await play({ manners: '' });
  await game.wait(2000);
  await game.open(lumo.SettingCommand.EXCHANGE_CODE);
  const beside = { x: 170, y: 1130 };
  await game.tap(beside, { wait: 350 });
  await game.tap(beside, { late: 350 });
  expect(lumo.UpManager.CurrentPanel).toBeNull();
  // A single tap on the same point does open something. This proves that there was land to hit,
  // and that the check before did not pass for want of a target.
  await game.tap(beside);
  expect(lumo.UpManager.CurrentPanel).not.toBeNull();
});

test('the city is tapped through the dusk behind the round buttons', async () => {
  const game = await play();
  const { y, height } = menu(game).m_gpBtn.globalBounds;
  // The point lies 20 below the lower edge of the button group; the touch has to hit the map
  // itself and no layer of the menu.
  expect(game.stage.touchAt(375, y + height + 20) instanceof lumo.CityMap).toBe(true);
});

test('the districts can be chosen although their wealth was refused', async () => {
  const game = await play();
  game.refuse('GReqDistrictInfo');
  await game.tap(button(game, 'MapBtn'));
  expect(game.view(lumo.MapArea).CBDArea.lblName.text).toContain(lumo.Utils.getMapName(5));
});

test('whatever a button of the bars sends has a command', async () => {
  await play();
  // Nothing is really sent, so no view opens while all the buttons are pressed one after the
  // other.
  const send = vi.spyOn(lumo.ApplicationFacade, 'sendNotification').mockImplementation(() => {});
  vi.spyOn(lumo.MenuBtnData, 'RefreshBtn').mockImplementation(() => {});
  vi.spyOn(lumo.MenuBtnData, 'RemoveBtn').mockImplementation(() => {});
  // The built-in buttons are kept as functions that make a record, so each is called before its
  // command can be run.
  for (const button of [...barButtons(), ...Object.values(builtInButtons).map((make) => make())]) button.command();
  for (const button of [...bottomButtons(), ...leftButtons(), ...rightButtons()]) button.tap();
  const sent = send.mock.calls.map(([name]) => name);
  send.mockRestore();
  // Without this, an empty list of sent names would satisfy the next check.
  expect(sent.length).toBeGreaterThan(30);
  expect(sent.filter((name) => !lumo.ApplicationFacade.getInstance().hasCommand(name))).toEqual([]);
});

test('a tap on the first task is reported as a step of the tutorial', async () => {
  const game = await play({ like: 'unattended', given: ({ role }) => Object.assign(role, { secretary_id: 3 }) });
  const sendDot = vi.spyOn(lumo.DotUtils, 'sendDot');
  await game.tap(toolBar(game).taskInfo.imgState);
  // The tap on the icon is stopped there. If it went on to the strip, onClick would report
  // D_BTN_TASK0 a second time and the list would no longer match.
  expect(sendDot.mock.calls).toEqual([[lumo.RoleDot.D_BTN_TASK0], [lumo.RoleDot.D_ON_TASK]]);
});

test('an event that is told of before the role has its button on the main screen', async () => {
  const game = await play({ like: 'tycoon' });
  const { CompanyLevel } = lumo.RoleData;
  // Taken away first, since a button that was there from the start would pass without the message.
  lumo.MenuBtnData.RemoveBtn('PersonalCrossWar');
  // At level 1 the message meets a role that looks as if its data had not come yet; the real level
  // returns before the refresh.
  lumo.RoleData.CompanyLevel = 1;
  await game.push('GResIndividualCombatInfo', { is_login: true, step_type: 1 });
  lumo.RoleData.CompanyLevel = CompanyLevel;
  notify(lumo.MenuCommand.RefreshActivity);
  expect(Reflect.get(menu(game), 'buttons').has('PersonalCrossWar')).toBe(true);
});

test('a festival that is over leaves the bar when that is refreshed', async () => {
  const game = await play({ like: 'tycoon', given: (_, world) => chooseSeason(world, 'winter') });
  // An entry may still be in the map without standing on the bar, so its parent decides.
  const isThere = () => Boolean(Reflect.get(menu(game), 'buttons').get('FestivalLogin')?.parent);
  expect(isThere()).toBe(true);
  Object.assign(lumo.FestivalLoginData.festivalData!, { end_time: lumo.Utils.getServerTime() - 1 });
  notify(lumo.MenuCommand.RefreshActivity);
  expect(isThere()).toBe(false);
});
