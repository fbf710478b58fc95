/*
 * Taps its way from the main screen into the bag, opens briefcases and closes the award, then
 * expects the briefcase panel to be showing again, without faults.
 */
import { expect } from 'vitest';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('from the main screen into the bag, where briefcases are opened', async ({ game }) => {
  const { player, faults } = await enterCompany(game);
  await player.tap('MenuPanel.img_logo');
  await player.tap('PopTabView.y_TabBar.3');
  await player.tap('BagItemPanel.m_itemList.list.2.m_btn');
  await player.tap('OpenBriefcasePanel.open_btn');
  await player.tap('BriefcaseGetAward.btnDone');
  await player.see('OpenBriefcasePanel.img_Briefcase');
  expect(faults).toEqual([]);
});
