import { expect, test } from 'vitest';
import { give, MoneyEvent } from '../../../practice/kit/index.ts';
import { frames, wornFrame } from '../../../practice/role/frames.ts';
import { whisper } from '../../../practice/social/chat.ts';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { Container } from '../../engine/display/Container.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';
import { RoleHead } from '../../ui/icons/RoleHead.ts';
import type { RoleHeadWindowItem } from './RoleHeadWindowItem.ts';

test('a frame is unlocked with its item and worn at once, until its time is up', async () => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.RoleCommand.ROLE_HEAD_WINDOW_CHANGE);
  const row = (place: number) => game.row<RoleHeadWindowItem>(game.view(lumo.RoleHeadWindowView).windows.list, place);
  await game.tap(row(2).btnUse);
  expect(game.toasts.at(-1)).toBe(text(118511, text(107103)));
  await game.tap(row(0).btnUse);
  await game.tap(game.view(lumo.ItemUsePanel).m_btnUse);
  expect([lumo.RoleData.hangerID, wornFrame(game.player), row(0).btnUse.visible]).toEqual([1, 1, false]);

  const frame = frames(game.player).owned.find(({ hanger_id }) => hanger_id === 1)!;
  frame.expiry_time = game.player.seconds + 7202;
  lumo.RoleModule.GReqHangerList();
  await game.wait(100);
  expect(row(0).lblTime.text).toBe('0天2小时');
  await game.skip({ hours: 1.5 });
  expect(row(0).lblTime.text).toBe('30分钟');
  await game.skip({ hours: 0.6 });
  expect([row(0).lblTime.text, row(0).btnUse.visible]).toEqual([text(107009), true]);

  // Nobody is asked whether he wants it twice, now that it has gone.
  give(game.player, { item: [{ id: 9501, num: 1 }] }, MoneyEvent.UseItem);
  await game.wait(100);
  await game.tap(row(0).btnUse);
  await game.tap(game.view(lumo.ItemUsePanel).m_btnUse);
  expect(row(0).markWorn.visible).toBe(true);
});

test('a frame is seen to be worn although the answer was lost', async () => {
  const game = await play({
    given: (player) => (frames(player).owned = [1, 2].map((hanger_id) => ({ hanger_id, expiry_time: -1 }))),
  });
  await game.open(lumo.RoleCommand.ROLE_HEAD_WINDOW_CHANGE);
  const row = () => game.row<RoleHeadWindowItem>(game.view(lumo.RoleHeadWindowView).windows.list, 1);
  game.loseAnswer('GReqUseHanger');
  await game.tap(row().btnUse);
  await game.wait(11_000);
  expect(row().markWorn.visible).toBe(true);
});

test('the first change of head is free, and the second costs gold', async () => {
  const game = await play({ given: (player) => Object.assign(player.role, { head: 1, gold: 80, binding_gold: 0 }) });
  await game.open(lumo.RoleCommand.ROLE_HEAD_WINDOW_CHANGE);
  await game.tap(text(119115));
  const view = game.view(lumo.RoleHeadChange);
  await game.tap(view.btnSure);
  expect(game.toasts).toEqual([text(119118)]);
  for (const head of [4, 2]) {
    expect(view.grpCost.visible).toBe(head === 2);
    await game.tap(view.heads.list.rowAt(head - 1)!);
    await game.tap(view.btnSure);
    expect([lumo.RoleData.Head, game.player.role.head]).toEqual([head, head]);
  }
  expect(lumo.RoleData.Gold).toBe(30);
});

test.each([
  ['friends', 'socialFriend_main', undefined],
  ['ranking', 'rank_info', undefined],
  ['donors', 'charity_top', { index: 1 }],
  ['chat', 'chat_main', undefined],
  ['shareholders', 'dividend', 1],
  ['mails', 'ssecretary_main', { tabs: 2 }],
])('the %s: another company shows in the frame that it wears', async (_, command, body) => {
  const game = await play({
    like: 'tycoon',
    given: (player, { rivals }) => {
      for (const rival of rivals) Object.assign(frames(rival), { owned: [{ hanger_id: 2, expiry_time: -1 }], worn: 2 });
      whisper(rivals[0], player, 'Hi!');
    },
  });
  await game.open(command, body);
  const framesIn = (shown: DisplayObject): unknown[] => [
    ...(shown instanceof RoleHead ? [shown.Window.source] : []),
    ...(shown instanceof Container ? shown.children.flatMap(framesIn) : []),
  ];
  expect(framesIn(game.view())).toContain('FRoleHanger_RF_2_png');
});
