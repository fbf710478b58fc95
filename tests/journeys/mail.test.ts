import { expect } from 'vitest';
import { comeBack, onMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('the secretary has a mail, whose gifts are claimed', async ({ game }) => {
  const visit = await comeBack(game, 'complete');
  const { player, faults } = visit;
  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  await player.tap('SecretaryBtn');
  await player.read('SSecretary', /技能/);
  await player.tap('邮件');
  await player.tap('SecretaryEmailItem.imgParcel');
  await player.tap('SecretaryReceiveView.ReturnClose');
  await player.read('SecretaryReceiveView', /已领取/);
  expect(faults).toEqual([]);
});
