/*
 * Swaps a member of the contest team through the staff centre and checks that the seat holds
 * another person afterwards.
 */
import { expect } from 'vitest';
import type { lumo as Lumo } from '../../src/lumo.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: typeof Lumo;

journey('from the main screen to the contest team, where a seat changes hands', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game);
  // The seat is read under 2 here, while the view below counts its rows from 0 and shows it as
  // list.1.
  const second = () => page.evaluate(() => lumo.StaffData.GetAthleticsStaff()[2].staff_id);
  const before = await second();

  await player.tap('ToolBarPanel.StaffBtn');
  await player.tap('StaffCenterContent.Group_Buttons.3');
  await player.tap('EditTeamSubView.m_pListView.list.1.Button');
  await player.tap('SelectStaffSubView.m_pListView.list.0.Button');
  await player.see('EditTeamSubView.TrainBtn');

  expect(await second()).not.toBe(before);
  expect(faults).toEqual([]);
});
