import { expect } from 'vitest';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('from the main screen to the main tasks, and on to the task centre', async ({ game }) => {
  const { player, faults } = await enterCompany(game);
  await player.tap('TaskInfoToolBarView.imgState');
  await player.read('TaskMainView', /公司达到15级/);
  await player.tap('PopUpComponent.m_pCloseBtn');
  await player.tap('ToolBarPanel.Daily');
  await player.tap('TaskDaily.btn0');
  await player.read('TaskDaily', /今日活跃度：0/);
  await player.tap('PopTabView.y_TabBar.1');
  await player.read('TaskAchievement', /基业长青 III/);
  expect(faults).toEqual([]);
});
