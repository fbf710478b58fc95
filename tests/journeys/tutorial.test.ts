import { expect } from 'vitest';
import { progress } from '../../practice/task/progress.ts';
import { comeBack } from '../support/company.ts';
import { followGuideInBrowser } from '../support/followGuide.ts';
import { journey } from '../support/journey.ts';
import type { Move } from '../support/Pupil.ts';

/** The rise to level 2. */
const LAST_TASK = 6001;

// With SHOTS=1 it leaves a picture of every step in `.cache/shots/`.
journey('a new company follows the tutorial through its first level', { timeout: 480_000 }, async ({ game }) => {
  await game.context.addInitScript(() => localStorage.setItem('LanguageType', '3'));
  const { account, player, faults } = await comeBack(game, 'unattended', { secretary_id: 3 });
  const { world } = game.practice;
  const company = world.player(world.find(account)!);
  let taps = 100;
  const photograph = ({ what }: Move) => player.photograph(`tutorial ${taps++} ${what.slice(0, 40)}`);

  await player.tap('LoadingUI.m_pLoginBtn');
  const isDone = (): boolean => progress(company).claimed.includes(LAST_TASK);
  await followGuideInBrowser(player, isDone, process.env.SHOTS ? photograph : undefined);
  expect([company.role.company_level, faults]).toEqual([2, []]);
});
