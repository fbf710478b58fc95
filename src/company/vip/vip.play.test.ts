/*
 * Plays the VIP screens from the player's side against a practice world: silver and codes that
 * raise the level, a top-up that brings a code, and the deleting and sharing of codes. Each test
 * sets up a player, opens a screen by its command, taps or types, and then reads the result.
 * Several compare what the client holds in lumo.RoleData with the record of the practice player,
 * so a change that reaches one side alone fails.
 */
import { expect, test, vi } from 'vitest';
import { bookOrder, placeOrder } from '../../../practice/cashier/orders.ts';
import { give, inbox, MoneyEvent } from '../../../practice/kit/index.ts';
import { issueVipCode, RIVALS_CODE, vip } from '../../../practice/role/vip.ts';
import { play } from '../../../tests/support/play.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ProcessCodeItem } from './ProcessCodeItem.ts';

// The first exchange turns 300 silver into 30 points; with the 30 already there they fill the
// level exactly, so progress starts again from 0. Of the 450 silver 150 are left, which is the
// slider's new maximum, and they bring the 15 points of the second exchange.
test('silver fills the level, and the next offer follows the new balance', async () => {
  const game = await play({
    given(player) {
      Object.assign(player.role, { vip_level: 0, silver: 450 });
      vip(player).progress = 30;
    },
  });
  await game.open(lumo.RoleCommand.ROLE_VIP);
  await game.tap(game.view(lumo.RoleVip).btnSilver);
  const view = game.view(lumo.RoleVipSliverUp);
  await game.tap(view.btnSure);
  expect(game.toasts).toContain(text(119624, 300, 30));
  await game.wait(600);
  expect([lumo.RoleData.VipLevel, game.player.role.vip_level, view.slider.getMaximum()]).toEqual([1, 1, 150]);
  await game.tap(view.btnSure);
  await game.wait(600);
  expect([lumo.RoleData.VipProgress, vip(game.player).progress, view.btnSure.gray]).toEqual([15, 15, true]);
  // No silver is left, and the grey button still answers a tap, now with the reason for the
  // refusal.
  await game.tap(view.btnSure);
  expect(game.read()).toContain(text(711210));
});

test('silver that comes in leaves the chosen sum alone', async () => {
  const game = await play({ like: 'tycoon', given: (player) => (player.role.vip_level = 3) });
  await game.open(lumo.RoleCommand.ROLE_VIP);
  await game.tap(game.view(lumo.RoleVip).btnSilver);
  const { slider } = game.view(lumo.RoleVipSliverUp);
  // A sum above the minimum, so that a slider which fell back to its least value would be noticed.
  const chosen = slider.getMinimum() + 100;
  slider.setValue(chosen, true);
  game.world.act(() => give(game.player, { silver: 5 }, MoneyEvent.UseItem));
  await game.wait();
  expect(slider.getValue()).toBe(chosen);
});

test('a code counts every level that it jumps; used again it is refused, and the button still works', async () => {
  const game = await play({
    given(player) {
      player.role.vip_level = 0;
      vip(player).progress = 10;
    },
  });
  await game.open(lumo.RoleCommand.ROLE_VIP_CODEUP);
  const view = game.view(lumo.RoleVipCodeUp);
  // The leading space is deliberate input: the code has to be accepted in spite of it.
  await game.type(view.input, ' LUMO VIP');
  await game.tap(view.btnSure);
  expect(game.toasts).toContain(text(119637, 500));
  // 10 points held and 500 from the code make 510; the two levels passed take 300 of them
  // together, and 210 remain.
  expect([lumo.RoleData.VipLevel, lumo.RoleData.VipProgress]).toEqual([2, 210]);

  await game.type(view.input, RIVALS_CODE);
  await game.tap(view.btnSure);
  expect([game.toasts.at(-1), lumo.RoleData.VipProgress]).toEqual([text('refused.vipCodeUsed'), 210]);
  // This code is worth 60 points, 210 + 60 = 270, and shows that the refusal before it has not
  // blocked the button.
  await game.type(view.input, vip(game.player).codes[1].code!);
  await game.tap(view.btnSure);
  expect(lumo.RoleData.VipProgress).toBe(270);
});

test('the code of a top-up is announced, and found beside the VIP level, which rises before the player’s eyes', async () => {
  const game = await play();
  // The argument 1 opens the screen on the codes, so the next tap is needed to reach the standing.
  await game.open(lumo.RoleCommand.ROLE_VIP, 1);
  await game.tap(text(290203));
  const { standing } = game.view(lumo.RoleVip);
  // Read before the order is booked, since the meter moves as soon as the points arrive.
  const before = standing.m_pProgress.value;
  const [, , , goods] = lumo.GameConfig.select('BuyGold', { Platform: 1, Type: 1 })!;
  game.world.act(() => bookOrder(game.player, placeOrder(game.player, goods.Idx).order));
  await game.wait(100);
  expect(inbox(game.player).mails[0].type).toBe(SecretaryType.RSystemVipProcessCode);
  expect(standing.m_pProgress.value).not.toBe(before);
  await game.tap(text('vip.codes'));
  expect(game.read()).toContain(vip(game.player).codes.at(-1)!.code);
});

test('a code is deleted only on the answer, and sharing waits for its cooldown', async () => {
  const game = await play({ given: (player) => void issueVipCode(player, 100) });
  await game.open(lumo.RoleCommand.ROLE_VIP, 1);
  const { codes } = game.view(lumo.ProcessCode);
  const row = (place: number) => game.row<ProcessCodeItem>(codes.list, place);
  expect([row(0).markNew.visible, lumo.RoleData.RoleDetail?.read_vip_code]).toEqual([true, 0]);
  // The refusal holds for the first delete alone. That tap must bring no message of success, and
  // the same tap repeated then takes the list from four codes to three.
  game.refuse('GReqRoleDeleteVipCode');
  await game.tap(row(3).btnLeft);
  expect(game.toasts).not.toContain(text(741809));
  await game.tap(row(3).btnLeft);
  expect([codes.items.length, vip(game.player).codes.length]).toEqual([3, 3]);

  // The chat call is replaced by one that reports success, so the test can count the posts.
  const post = vi.spyOn(lumo.ChatModel, 'GroupChatReq').mockReturnValue(true);
  lumo.ClanInfo.ClanId = 9001;
  await game.tap(row(0).btnShare);
  await game.tap(row(1).btnShare);
  // The second row is grey though the first was the one shared: the cooldown covers the whole
  // list. After 61 seconds the same button posts again.
  expect([post.mock.calls.length, row(1).btnShare.gray]).toEqual([1, true]);
  await game.skip({ seconds: 61 });
  await game.tap(row(1).btnShare);
  expect(post).toHaveBeenCalledTimes(2);
});
