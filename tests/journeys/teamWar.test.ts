import { expect } from 'vitest';
import { seasonAt } from '../../practice/teamwar/season.ts';
import { ownTeam, Round } from '../../practice/teamwar/war.ts';
import type { lumo as Lumo } from '../../src/lumo.ts';
import { comeBack, onMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: typeof Lumo;

journey('from the menu bar into the team war, where a match is played and scores', async ({ game }) => {
  const visit = await comeBack(game);
  const { page, player, faults } = visit;
  const { world } = game.practice;
  const leader = world.player(world.find(visit.account)!);
  seasonAt(leader, Round.FirstGroups, 1);
  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);

  await page.waitForFunction(() => lumo.MenuBtnData.btnList?.has('CrossWarBtn'));
  await player.tap('MenuPanel.CrossWarBtn');
  await player.tap('CrossWarTeam.btn_right');
  await player.see('EffectBattleResultPanel.label_result');
  await player.frames(60);
  await player.photograph('the five pairs');
  await player.tap('EffectBattleResultPanel.EnterBtn');
  await player.gone('EffectBattleResultPanel');

  const { groups } = ownTeam(leader)!.points;
  expect(groups).toBeGreaterThan(0);
  expect(await page.evaluate(() => lumo.CrossWarData.getScore())).toBe(groups);
  expect(faults).toEqual([]);
});
