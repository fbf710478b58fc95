/*
 * Walks from the login through the events button, collects a gift in one view and signs in in the
 * next, and expects no faults on the way.
 */
import { expect } from 'vitest';
import { chooseSeason } from '../../practice/kit/index.ts';
import { comeBack, onMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey("the events button leads to the day's gift and to the sign-in", async ({ game }) => {
  // Set before the company comes back, so the season already holds at login.
  chooseSeason(game.practice.world, 'sales');
  const visit = await comeBack(game, 'complete');
  const { player, faults } = visit;
  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  await player.tap('MenuPanel.ActBtn');
  await player.tap('SevenDays.days.list.0.getBtn');
  await player.read('SevenDays', /已领取/);
  await player.tap('ActivityCenter.m_pListView.1');
  await player.tap('SignatureView.calendar.list.0');
  await player.read('SignatureView', /今天已经签到/);
  expect(faults).toEqual([]);
});
