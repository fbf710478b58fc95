/*
 * Leads the tycoon from the departments to the robbed shops and through a duel, and reads the
 * client's robbed list before and after. The list starts with exactly one shop, so row 0 is sure
 * to be it and winning leaves the list empty.
 */
import { expect } from 'vitest';
import type { lumo as Lumo } from '../../src/lumo.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: typeof Lumo;

journey('from the list of robbed shops to a duel, which wins the customers back', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game, 'tycoon');
  const robbed = () => page.evaluate(() => lumo.RobbedData.GetRobbedSelfList().length);
  expect(await robbed()).toBe(1);

  await player.tap('ToolBarPanel.CompanyBtn');
  await player.see('CompanyInfoPanel');
  await player.tap('PopTabView.y_TabBar.1');
  await player.tap('CompanyDepartmentPanel.departments.list.2');
  await player.tap('CompanyDepartmentPanel.btnFeature1');
  // Seeing the staff list first keeps the next PopTabView tap off the tabs of the company panel.
  await player.see('RobbedStaffList.TrainBtn');
  await player.tap('PopTabView.y_TabBar.2');
  await player.tap('RobbedShopView.m_pListView.list.0.imgIcon');
  await player.tap('SituationPanel.DefandBtn');
  await player.tap('RobbedShopMarketingView.RobbedBtn');
  await player.tap('AthleticeVsView.JumpBtn');
  await player.tap('AthleticeVSDetail.EnterBtn');
  // The situation panel's return marks the end of the duel, after which the list may be read.
  await player.see('SituationPanel.uButtomBtn1');

  expect(await robbed()).toBe(0);
  expect(faults).toEqual([]);
});
