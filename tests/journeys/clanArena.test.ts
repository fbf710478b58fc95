/*
 * Prepares the practice world directly, with the clock moved and the player seated as a plain
 * member, and only then logs in and fights for a post. The outcome is checked on the screen and in
 * the world's own record.
 */
import { expect } from 'vitest';
import { seatAs } from '../../practice/clan/posts.ts';
import { postOf } from '../../practice/contest/arena.ts';
import { HOUR, midnight } from '../../practice/kit/index.ts';
import { ClanPosition } from '../../src/core/shared/clanTypes.ts';
import { comeBack, onMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('a member searches the arena, wins the fight and holds the post', async ({ game }) => {
  const visit = await comeBack(game);
  const { player, account, faults } = visit;
  const { world } = game.practice;
  const member = world.player(world.find(account)!);
  // moveClock takes a distance, so the present time is subtracted from the wanted one. With that
  // midnight 3 hours ahead, the clock moves by 13.
  world.moveClock(midnight(world.seconds, 1) + 10 * HOUR - world.seconds);
  seatAs(member, ClanPosition.Member);
  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);

  await player.tap('ToolBarPanel.ClanBtn');
  await player.tap('PopTabView.y_TabBar.3');
  await player.tap('ClanActivitySubView.activities.list.1');
  await player.tap('ClanArenaLevelList.levels.list.0');
  await player.tap('ClanArenaMaching.btnSearch');
  await player.tap('AthleticeVsView.JumpBtn');
  await player.tap('AthleticeVsView.result.EnterBtn');
  await player.see('ClanArenaMaching.grpHolding');
  await player.photograph('a post in the arena');
  expect(postOf(member)?.type).toBe(1);
  expect(faults).toEqual([]);
});
