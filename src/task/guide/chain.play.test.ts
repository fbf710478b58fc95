import { expect, test } from 'vitest';
import { progress } from '../../../practice/task/progress.ts';
import { followGuide } from '../../../tests/support/followGuide.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';
import { GuideId } from './table/rows.ts';

/** The rise to level 6. */
const LAST_TASK = 6005;
const LONG = { timeout: 180_000 };

/** A company whose founder has just chosen a secretary. */
async function found(language: 'Cn' | 'En'): Promise<Playing> {
  const game = await play({ like: 'unattended', opening: true, language });
  await game.tap(game.view(lumo.SecretaryCreateView).btn_Sure);
  await game.until(() => lumo.TaskData.IsTalk);
  return game;
}

const claimed = (game: Playing): number[] => progress(game.player).claimed;

test('who only follows the arrow and the dialogues comes to level 6, and hears the last tip', LONG, async () => {
  const game = await found('En');
  const moves = await followGuide(game, () => claimed(game).includes(LAST_TASK));
  expect(game.player.role.company_level).toBe(6);
  // Only at level 6 the arrow leaves the player alone, but for the button of a question.
  expect(moves.filter((move) => /^alone (?!UIDialog)/.test(move))).toEqual([
    'alone ToolBarPanel.taskInfo "Reach company level 6"',
  ]);
  expect(lumo.GuideCfg.getGuideConfig(GuideId.LevelTip, 1)?.IsGuide).toBe(true);

  // The next level is within reach, and still worth some work.
  const next = lumo.Config.CompanyLevel[6]!.RequiredCash;
  expect(game.player.role.cash).toBeGreaterThan(next);
  expect(game.player.role.cash).toBeLessThan(2.5 * next);

  await game.tap('Company');
  expect(game.view(lumo.CompanyInfoPanel).EarnNumber.text).not.toBe('0');
});

test('and so does who staffs each new shop at once, and starts the game anew after every task', LONG, async () => {
  const game = await found('Cn');
  while (!claimed(game).includes(LAST_TASK)) {
    const before = claimed(game).length;
    const isPaid = (): boolean => claimed(game).length > before;
    const isLeftToStaff = (): boolean => game.shows(lumo.StaffAdjustIn) && !lumo.TaskData.IsGuiding;
    await followGuide(game, () => isPaid() || isLeftToStaff());
    if (!isPaid()) {
      await game.wait();
      await game.tap(game.view(lumo.StaffAdjustIn).Btn_Com);
      await followGuide(game, isPaid);
    }
    await game.reload();
  }
  expect(game.player.role.company_level).toBe(6);
});
