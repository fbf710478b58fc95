/*
 * Raises a company by one level through its panel and reads the new level and a new figure.
 */
import { expect } from 'vitest';
import { comeBack, onMainScreen } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey('the company button leads to the next level', async ({ game }) => {
  // Starting at level 9 makes the single upgrade end at exactly 10.
  const visit = await comeBack(game, 'complete', { company_level: 9 });
  const { player, faults } = visit;
  await player.tap('LoadingUI.m_pLoginBtn');
  await onMainScreen(visit);
  await player.tap('ToolBarPanel.CompanyBtn');
  await player.tap('CompanyInfoPanel.m_pUpgradeBtn');
  await player.tap('EffectCompanyUpgrade.btn_close');
  await player.gone('EffectCompanyUpgrade');
  await player.read('MenuPanel', /Lv\s10/);

  await player.tap('ToolBarPanel.CompanyBtn');
  // Either language will do: 33万 and 330K are both 330,000.
  await player.read('CompanyInfoPanel', /33万|330K/);
  expect(faults).toEqual([]);
});
