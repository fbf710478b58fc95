import { expect, test, vi } from 'vitest';
import { loadTexts, UiStage } from '../../tests/support/uiStage.ts';
import { lumo } from '../lumo.ts';
import '../register.ts';
import { BlockSearchView } from './BlockSearchView.ts';
import { BlockSearchViewSkin } from './skins/search.tsx';

test.each([
  [2 * 86400, '48小时'],
  [90 * 60, '1小时'],
])('a survey that holds for %i seconds says %s, and begins when it is paid', (PopulationCheckTime, hours) => {
  Object.assign(lumo, { BlockSearchViewSkin, SceneData: { MapType: 2 } });
  const ui = new UiStage();
  loadTexts();
  lumo.GameConfig.getInstance().parseConfig('District', [{ MapType: 2, PopulationCheckTime, PopulationCheckGold: 5 }]);
  const callback = vi.fn();
  const view = new BlockSearchView({ searchType: 'Population', callback });
  lumo.UpManager.popSmallView(view, '提示');
  ui.time.frames(3);
  expect(view.m_pContent.text).toContain(hours);
  ui.tap(view.m_pSearchBtn);
  ui.time.advance(500);
  expect(callback).toHaveBeenCalledOnce();
  expect(lumo.UpManager.havePanel).toBe(false);
});
