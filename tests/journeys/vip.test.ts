import { expect } from 'vitest';
import { comeBack, onMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('the VIP mark leads to the VIP screen, where silver buys the next level', async ({ game }) => {
  const visit = await comeBack(game, 'complete', { vip_level: 3, silver: 50_000 });
  const { player, faults } = visit;
  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  await player.tap('MenuPanel.grpVip');
  await player.tap('RoleVip.btnSilver');
  await player.tap('RoleVipSliverUp.btnSure');
  await player.read('RoleVipSliverUp', /VIP4/);
  expect(faults).toEqual([]);
});
