import { expect } from 'vitest';
import { comeBack, enterCompany, onMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('the secretary has a mail, whose gifts are claimed', async ({ game }) => {
  const visit = await comeBack(game, 'complete');
  const { player, faults } = visit;
  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  await player.tap('ToolBarPanel.SecretaryBtn');
  await player.read('SSecretary', /技能/);
  await player.tap('PopTabView.y_TabBar.2');
  await player.tap('EmailView.contentList.list.0');
  await player.tap('SecretaryReceiveView.ReturnClose');
  await player.read('SecretaryReceiveView', /已领取/);
  expect(faults).toEqual([]);
});

journey('a secretary is hired at the cashier, after one change of mind', async ({ game }) => {
  const { page, player, faults, account } = await enterCompany(game);
  const { role } = game.practice.world.find(account)!;
  const { gold } = role;
  await player.tap('ToolBarPanel.SecretaryBtn');
  await player.tap('SSecretary.m_pListIcon.list.1');
  await player.tap('SSecretary.employBtn');
  await page.getByRole('button', { name: '取消' }).click();
  await player.tap('SSecretary.employBtn');
  await page.getByRole('button', { name: '支付' }).click();
  await player.see('EffectEmploySec');
  expect([role.gold, await page.getByRole('dialog').count(), faults]).toEqual([gold + 60, 0, []]);
});
