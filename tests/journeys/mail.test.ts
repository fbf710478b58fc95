import { expect } from 'vitest';
import { comeBack, onMainScreen } from '../support/company.ts';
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
