/*
 * Stages the company scenes for the test tour: each sample gives the role a company level and then
 * opens its scene, by the panel's upgrade button, a notification or the chapter call. A key with a
 * dot is a second case of the same scene at another level.
 */
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const atLevel = (level: number) => ({
  arrange: (player: { role: { company_level: number } }) => void (player.role.company_level = level),
});

/**
 * The upgrade button belongs to the panel, so the panel has to be open before the button is looked
 * up and tapped.
 */
async function raise(game: Visitor): Promise<void> {
  await game.open(lumo.CompanyCommand.COMPANY);
  await game.tap(game.view('CompanyInfoPanel').m_pUpgradeBtn);
}

const chapter = () => lumo.EffectsNotify.ChapterAnimation();

const allow = { cut: { ChapterBG: 'It fills the screen.' } };

export const samples: Samples = {
  EffectCompanyUpgrade: {
    ...atLevel(9),
    moment: 4500,
    open: raise,
    allow: { overlap: { m_pCompanyLevelGroup: 'Its digits stand closer than their empty edges.' } },
  },
  'EffectCompanyUpgrade.young': { ...atLevel(1), moment: 3200, open: raise },
  EffectFunctionUnLock: {
    ...atLevel(3),
    moment: 1500,
    open: () => lumo.EffectsNotify.getInstance().NpcBuildingUnLock(),
  },
  EffectChapterAnimation: { ...atLevel(8), moment: 9500, open: chapter, allow },
  'EffectChapterAnimation.harbour': { ...atLevel(25), moment: 5000, open: chapter, allow },
};
