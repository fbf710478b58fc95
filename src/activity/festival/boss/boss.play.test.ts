import { expect, test, vi } from 'vitest';
import { bossOf, effort, metBy, watches } from '../../../../practice/activity/boss.ts';
import { sideOf } from '../../../../practice/contest/battle.ts';
import { inbox, incomeOf } from '../../../../practice/kit/index.ts';
import { play, type Playing } from '../../../../tests/support/play.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { IntegralRewardItem } from './IntegralRewardItem.ts';

/** Skips to the end of the replay, and past the advice that follows a defeat. */
async function watch(game: Playing): Promise<void> {
  const replay = game.view(lumo.AthleticeVsView);
  replay.Settlement();
  await game.wait(800);
  await game.tap(replay.result!.EnterBtn);
  if (game.shows(lumo.TalkFailTipView)) await game.tap(lumo.UpManager.getBackBtn()!);
}

test('a fight is played back, hurts the boss, and its points earn a reward', async () => {
  const game = await play();
  await game.open(lumo.ActivityCommand.WorldBoss);
  const view = game.view(lumo.WorldBoss);
  expect(view.hp.figure.text).toBe('300 / 300');
  // Whoever has looked at the rewards before finds the new points there.
  await game.tap(text(716201));
  await game.tap(text(716001));
  for (let n = 0; n < 5; n++) {
    await game.tap(view.btnFight);
    await watch(game);
  }
  const { points } = effort(game.player);
  const { hp } = bossOf(game.world);
  expect([hp, view.lblScore.text, view.lblFights.text]).toEqual([
    300 - points / 10,
    text(716002) + points.toLocaleString('en'),
    `${text(716011)}0`,
  ]);
  expect(game.toasts.filter((toast) => toast.includes(text(716054, '').slice(0, 4)))).toHaveLength(5);

  // None left: the button offers more.
  await game.tap(view.btnFight);
  const goldOf = ({ gold, binding_gold }: Playing['player']['role']): number => gold + binding_gold;
  const gold = goldOf(game.player.role);
  expect(await game.confirm()).toContain('5');
  expect([goldOf(game.player.role), view.lblFights.text]).toEqual([gold - 5, `${text(716011)}1`]);

  await game.tap(text(716201));
  const first = () => game.row<IntegralRewardItem>(game.view(lumo.IntegralReward).rewards.list, 0);
  // The server may give the rest of a reward whose car finds no place.
  vi.spyOn(lumo.RoleData, 'CheckCarPortFull').mockReturnValue(true);
  first().data!.Reward = { car: [{ id: 1, num: 1 }] };
  await game.tap(first().getBtn);
  expect(game.toasts).toContain(text(745342));
  expect([first().hasGet.visible, effort(game.player).taken]).toEqual([true, [1]]);
});

test('only prizes that can be claimed lie in the light', async () => {
  const game = await play({ given: (player) => void (effort(player).points = 100) });
  await game.open(lumo.ActivityCommand.WorldBoss);
  await game.tap(text(716201));
  const { list } = game.view(lumo.IntegralReward).rewards;
  const trays = [0, 1].map((place) => game.row<IntegralRewardItem>(list, place).tray.source);
  expect(trays).toEqual(['FEventShelf_WallLit_png', 'FEventShelf_Wall_png']);
});

test('a later loss takes over from an earlier one, and nobody is beaten by both', async () => {
  const game = await play();
  lumo.WorldBossData.UpdateBossHP({ total_hp: 0 });
  expect(lumo.WorldBossData.BossInfo).toBeNull();
  await game.open(lumo.ActivityCommand.WorldBoss);
  const view = game.view(lumo.WorldBoss);
  await game.push('GResWorldBossDelHP', { total_hp: 140 });
  await game.wait(600);
  await game.push('GResWorldBossDelHP', { total_hp: 20 });
  await game.wait(2300);
  expect([lumo.WorldBossData.BossInfo, view.hp.figure.text]).toEqual([
    { current_hp: 20, total_hp: 300, boss_level: 1, killed: false },
    '20 / 300',
  ]);
  await game.push('GResWorldBossDelHP', { total_hp: 0 });
  await game.wait(2300);
  expect([view.imgBeaten.visible, view.btnFight.visible, view.lblTip.text]).toEqual([true, false, text(716052)]);
});

test('beaten, he comes back stronger while one looks on', async () => {
  const game = await play({ given: (_, world) => void (bossOf(world).hp = 2) });
  await game.open(lumo.ActivityCommand.WorldBoss);
  await game.tap(game.view(lumo.WorldBoss).btnFight);
  await watch(game);
  expect(game.view(lumo.WorldBoss).imgBeaten.visible).toBe(true);
  await game.skip({ minutes: 4 });
  await game.wait(300);
  expect(lumo.WorldBossData.BossInfo).toMatchObject({ current_hp: 400, boss_level: 2, killed: false });
});

test('a tycoon meets a boss of his own size, who pays him accordingly', async () => {
  const game = await play({ like: 'tycoon', given: (_, world) => void (bossOf(world).hp = 2) });
  const [own] = sideOf(game.player);
  expect(Number(metBy(game.player).NPC00)).toBeGreaterThan(own!.score / 2);
  await game.open(lumo.ActivityCommand.WorldBoss);
  const { boss_level } = lumo.WorldBossData.BossInfo!;
  await game.tap(game.view(lumo.WorldBoss).btnFight);
  const [letter] = inbox(game.player).mails.filter(({ goods }) => goods.cash);
  expect(letter.goods).toEqual(lumo.GameConfig.selectOne('WorldBoss', { Level: boss_level })!.Reward);
  expect(letter.goods.cash).toBeGreaterThan(incomeOf(game.player) / 100);
});

test('without a full team nobody sets out', async () => {
  const game = await play();
  await game.open(lumo.ActivityCommand.WorldBoss);
  vi.spyOn(lumo.StaffData, 'GetAthleticsStaff').mockReturnValue([]);
  await game.tap(game.view(lumo.WorldBoss).btnFight);
  expect([game.read().includes(text(711171)), game.requests.includes('GReqWorldBossFight')]).toEqual([true, false]);
});

test('who waits for him before his hours sees him come', async () => {
  const game = await play({ at: +new Date(2026, 4, 20, 0, 3) });
  await game.open(lumo.ActivityCommand.WorldBoss);
  const view = game.view(lumo.WorldBoss);
  expect(view.btnFight.visible).toBe(false);
  // Also where the server pushes nothing.
  watches(game.player, false);
  await game.skip({ minutes: 3 });
  await game.until(() => view.btnFight.visible);
});
