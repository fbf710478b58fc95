import { expect, test, vi } from 'vitest';
import { calls } from '../../../practice/activity/visitors.ts';
import { chooseSeason } from '../../../practice/kit/index.ts';
import { play } from '../../../tests/support/play.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { lumo } from '../../lumo.ts';

const inSeason = (season: 'games' | 'winter') => play({ given: (_, world) => chooseSeason(world, season) });

test('a ghost is driven out with a hammer, and what he drops arrives when the scene closes', async () => {
  const game = await inSeason('games');
  const silver = lumo.RoleData.Silver;
  calls('ghost', game.player);
  await game.until(() => game.shows(lumo.HallowmasGhost));
  const hunt = game.view(lumo.HallowmasGhost);
  await game.tap(hunt.btn_fight);
  for (let blow = 0; blow < 3; blow++) {
    await game.tap({ x: 375, y: game.stage.height / 2 });
    await game.wait(400);
  }
  expect(hunt.label_hitTimes.text).toBe('03');
  await game.until(() => hunt.grp_result.visible);
  expect(game.read(hunt)).toContain('3');
  await game.wait();
  expect([lumo.RoleData.Silver, game.player.role.silver]).toEqual([silver + 15, silver + 15]);
  await game.tap(hunt.btn_reward);
  expect(game.shows(lumo.HallowmasGhost)).toBe(false);
});

test('the seconds to hit a ghost count from when it is there to be seen', async () => {
  const game = await inSeason('games');
  calls('ghost', game.player);
  await game.until(() => game.shows(lumo.HallowmasGhost));
  const { btn_fight, grp_result } = game.view(lumo.HallowmasGhost);
  const picture = vi.spyOn(lumo.EImageSprite.prototype, 'width', 'get').mockReturnValue(0);
  const hunt = Number(lumo.Config.SystemStr.Festival_Beat_Time_Limit.Value) * 1000;
  await game.tap(btn_fight);
  await game.wait(5000);
  picture.mockRestore();
  await game.wait(hunt - 2000);
  expect(grp_result.visible).toBe(false);
});

test('a hunt whose result never comes can be left', async () => {
  const game = await inSeason('games');
  calls('ghost', game.player);
  await game.until(() => game.shows(lumo.HallowmasGhost));
  const hunt = game.view(lumo.HallowmasGhost);
  game.refuse('GReqExpelGhost');
  await game.tap(hunt.btn_fight);
  await game.until(() => hunt.grp_result.visible);
  await game.tap(hunt.btn_reward);
  expect(game.shows(lumo.HallowmasGhost)).toBe(false);
});

test.each([
  { caller: 'witch', season: 'games' },
  { caller: 'wealth', season: 'winter' },
] as const)('the $caller leaves a gift, and goes by himself', async ({ caller, season }) => {
  const game = await inSeason(season);
  const before = game.player.role.silver + game.player.role.binding_gold;
  calls(caller, game.player);
  await game.until(() => game.shows(lumo.Visitor));
  await game.tap({ x: 375, y: 400 });
  await game.tap(game.view(lumo.Visitor).btn_expel);
  await game.until(() => !game.shows(lumo.Visitor));
  expect(game.player.role.silver + game.player.role.binding_gold).toBeGreaterThan(before);
});

test('the god of wealth does not follow into another account', async () => {
  const game = await inSeason('winter');
  calls('wealth', game.player);
  await game.wait(100);
  await game.changeAccount();
  await game.wait(3000);
  expect(game.shows(lumo.Visitor)).toBe(false);
});

test.each([
  [IEffectType.HallowmasGhost, ['HallowmasBg', 'Music1']],
  [IEffectType.HallowmasWitch, ['HallowmasBg', 'Music1']],
  [IEffectType.RichRedPacketShow, ['richRedPacketShow']],
  [IEffectType.FBRedPacket_Show, ['richRedPacketShow']],
  [IEffectType.WaterTree, ['treeWater', 'treeLight']],
] as const)('celebration %d is heard', async (kind, expected) => {
  const game = await play();
  const asked = vi.spyOn(lumo.Sound, 'loadSound');
  lumo.EffectManager.startupEffect(kind, { meet_time: 1, packet: {} } as never);
  await game.wait(3000);
  lumo.EffectManager.removeAllEffect();
  await game.wait(100);
  expect(asked.mock.calls.filter(([, playNow]) => playNow).map(([name]) => name)).toEqual(expected);
});
