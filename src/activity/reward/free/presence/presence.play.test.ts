import { expect, test } from 'vitest';
import { loginDays } from '../../../../../practice/activity/freePresence.ts';
import { chooseSeason, type Player, type Season, type World } from '../../../../../practice/kit/index.ts';
import { play } from '../../../../../tests/support/play.ts';
import { ActivityTyps } from '../../../../core/shared/activityTypes.ts';
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { CumulativeLoginItem } from './CumulativeLoginItem.ts';

const during = (season: Season) => ({ given: (_: Player, world: World) => chooseSeason(world, season) });

test('the online gift counts down on its button, and two stages are claimed in one sitting', async () => {
  const game = await play(during('sales'));
  const button = () =>
    game.view(lumo.MenuPanel).m_gpActBtn.getChildByName('OLAwardBtn') as InstanceType<typeof lumo.MainButton>;
  expect(button().labelDisplay.text).toMatch(/^00:00:\d\d$/);
  const silver = game.player.role.silver;
  await game.open(lumo.ActivityCommand.OnlineAward);
  const view = game.view(lumo.OnlineAwardPanel);
  await game.tap(view.m_Get);
  expect([view.m_Get.gray, game.player.role.silver]).toEqual([true, silver]);

  await game.wait(21_000);
  expect([view.m_Get.gray, button().redSpot.visible, button().labelDisplay.text]).toEqual([false, true, text(722501)]);
  game.refuse('GReqOnlineGiftReward');
  await game.tap(view.m_Get);
  await game.tap(view.m_Get);
  expect([game.player.role.silver, button().redSpot.visible, view.m_Get.gray]).toEqual([silver + 50, false, true]);

  await game.wait(36_000);
  await game.tap(view.m_Get);
  expect([game.player.role.silver, lumo.OnlineAwardData.getOLAwardData()?.type]).toEqual([silver + 130, 3]);
});

test('the online gift is ready when its time has passed behind another window', async () => {
  const game = await play(during('sales'));
  await game.push('GResOnlineGift', { ...lumo.OnlineAwardData.getOLAwardData()!, lack_time: 3600 });
  await game.skip({ hours: 1 });
  expect(lumo.OnlineAwardData.canReceive()).toBe(true);
});

test('an online gift that was claimed without an answer gives way to the next', async () => {
  const game = await play(during('sales'));
  await game.open(lumo.ActivityCommand.OnlineAward);
  await game.wait(57_000);
  game.loseAnswer('GReqOnlineGiftReward');
  await game.tap(game.view(lumo.OnlineAwardPanel).m_Get);
  await game.skip({ seconds: 11 });
  expect([lumo.OnlineAwardData.getOLAwardData()?.type, lumo.OnlineAwardData.canReceive()]).toEqual([2, false]);
});

test('a gift of cash is worth the tap for a tycoon too, and is what its page says', async () => {
  const game = await play({ like: 'tycoon', ...during('sales') });
  await game.open(lumo.ActivityCommand.OnlineAward);
  await game.wait(21_000);
  const shown = lumo.OnlineAwardData.getOLAwardData()!.infos[0].rewards!.money!.cash;
  const { cash } = game.player.role;
  await game.tap(game.view(lumo.OnlineAwardPanel).m_Get);
  expect([game.player.role.cash - cash, shown > 100_000_000]).toEqual([shown, true]);
});

test('the last stage closes the popup and takes the button away until the next day', async () => {
  const game = await play(during('sales'));
  await game.open(lumo.ActivityCommand.OnlineAward);
  const view = game.view(lumo.OnlineAwardPanel);
  for (let stage = 1; stage <= 4; stage++) {
    await game.wait(57_000);
    await game.tap(view.m_Get);
  }
  expect(game.toasts).toContain(text(722598));
  const hasButton = () => lumo.MenuBtnData.btnList!.has('OLAwardBtn');
  await game.until(() => !game.shows(lumo.OnlineAwardPanel));
  expect(hasButton()).toBe(false);
  await game.skip({ hours: 24 });
  await game.until(hasButton);
});

test('the festival gift is given once, and its button goes', async () => {
  const game = await play(during('winter'));
  const silver = game.player.role.silver;
  await game.tap(text(717000));
  await game.tap(game.view(lumo.FestivalLoginView).btnClaim);
  expect([game.player.role.silver, lumo.MenuBtnData.btnList!.has('FestivalLogin')]).toEqual([silver + 200, false]);
});

test('before the festival its gift is announced, and cannot be claimed until the server says so', async () => {
  const game = await play(during('winter'));
  const now = lumo.Utils.getServerTime();
  const times = { display_time: now - 9, start_time: now + 99, end_time: now + 999 };
  await game.push('GResFestivalLoginActivity', { ...lumo.FestivalLoginData.festivalData!, ...times, isSuccess: 0 });
  await game.open(lumo.ActivityCommand.FestivalLogin);
  const { btnClaim } = game.view(lumo.FestivalLoginView);
  await game.tap(btnClaim);
  expect([btnClaim.gray, game.toasts, lumo.FestivalLoginData.showIcon()]).toEqual([true, [text(717007)], true]);
  await game.skip({ minutes: 2 });
  await game.until(() => !btnClaim.gray);
});

test('login days are claimed once each, in their order', async () => {
  const game = await play({
    given(player, world) {
      chooseSeason(world, 'sales');
      Object.assign(loginDays(player), { total: 9, inARow: 1 });
    },
  });
  await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.CumulativeLogin);
  const { list } = game.view(lumo.CumulativeLogin);
  expect(list.items.map(({ type, days }) => `${type}:${days}`).join()).toBe('1:1,1:3,1:5,1:10,2:2,2:5,2:7');
  const row = game.row<CumulativeLoginItem>(list.list, 2);
  const gold = game.player.role.binding_gold;
  await game.tap(row.getBtn);
  expect([row.lblProgress.text, row.hasGet.visible, game.player.role.binding_gold]).toEqual(['(5/5)', true, gold + 10]);
});
