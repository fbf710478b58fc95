import { expect, test } from 'vitest';
import { chooseSeason } from '../../../../practice/kit/index.ts';
import { lanterns } from '../../../../practice/rules/37-lanterns.ts';
import { play } from '../../../../tests/support/play.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { Lantern } from './Lantern.ts';

async function open(matches: number) {
  const game = await play({
    given(player, world) {
      chooseSeason(world, 'sales');
      Object.assign(lanterns(player), { matches });
    },
  });
  await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.LanternFestival);
  const view = game.view(lumo.LanternFestivalView);
  return { game, view, first: view.lanterns.children[0] as Lantern };
}

test('a match lights the next lantern, whose reward is then claimed once', async () => {
  const { game, view, first } = await open(4);
  await game.tap(view.btn_light);
  await game.until(() => first.img_glow.alpha > 0);
  await game.until(() => view.btn_light.enabled);
  expect([lanterns(game.player).lit, view.lbl_owned.text, view.lbl_needed.text]).toEqual([1, '1', '/5']);
  await game.tap(view.btn_light);
  expect(game.toasts.at(-1)).toBe(text(745341));

  await game.tap(first);
  const rewards = game.view(lumo.LanternRewardsView);
  await game.tap(rewards.btn_get);
  expect([lanterns(game.player).taken, rewards.btn_get.enabled, rewards.btn_get.gray]).toEqual([[1], false, true]);
});

test('who lights a lantern and leaves before it burns finds no dot for matches that are used up', async () => {
  const { game, view } = await open(4);
  await game.tap(view.btn_light);
  await game.close();
  await game.until(() => !lumo.LanternData.LanternNotice());
  expect(lanterns(game.player).lit).toBe(1);
});

test('a match is carried although the server does not say that it burns', async () => {
  const { game, view, first } = await open(4);
  game.lose('GReqLightLantern');
  await game.tap(view.btn_light);
  await game.push('GResLightLantern', {});
  await game.until(() => first.img_glow.alpha > 0);
});

test('a light that the server refuses or does not grant leaves the lantern dark', async () => {
  const { game, view, first } = await open(3);
  game.refuse('GReqLightLantern');
  await game.tap(view.btn_light);
  expect([view.btn_light.enabled, first.img_glow.alpha]).toEqual([true, 0]);
  lanterns(game.player).matches = 0;
  await game.tap(view.btn_light);
  await game.until(() => view.lbl_owned.text === '0');
  expect([view.btn_light.enabled, first.img_glow.alpha]).toEqual([true, 0]);
});

test('a packet for coming back opens with a tap, and is the same one when the server tells of it again', async () => {
  const game = await play({ given: (_, world) => chooseSeason(world, 'sales') });
  game.refuse('GReqLoginGiftReward');
  await game.push('GResLoginGiftMessage', { is_reward: 1 });
  await game.push('GResLoginGiftMessage', { is_reward: 1 });
  await game.celebrate();
  expect(game.requests.filter((name) => name === 'GReqLoginGiftReward')).toHaveLength(1);
});

test.each([
  { lantern_num: 0, matches_num: 2, isLit: false },
  { lantern_num: 0, matches_num: 3, isLit: true },
  { lantern_num: 1, matches_num: 5, isLit: false },
  { lantern_num: 2, matches_num: 99, isLit: false },
])('with $matches_num matches and $lantern_num lanterns lit the dot is on: $isLit', async ({ isLit, ...festival }) => {
  await play();
  const list = [3, 6].map((matches_num, place) => ({ id: place + 1, matches_num, rewards: null, status: 0 }));
  lumo.LanternData.LanternFestivalData = { start_date: 0, end_date: 0, ...festival, list } as never;
  expect(lumo.LanternData.LanternNotice()).toBe(isLit);
});
