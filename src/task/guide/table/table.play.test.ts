/*
 * Plays the game up to the finished guide table and checks its counts, its words in two languages,
 * and how guides, report numbers and conditions are looked up. The tests call `loaded` first,
 * because it starts the game and waits for the shared `lumo.GuideCfg.Config` that they read. The
 * exact counts have to be changed whenever a line or step is added to the table.
 */
import { expect, test } from 'vitest';
import { play } from '../../../../tests/support/play.ts';
import { lumo } from '../../../lumo.ts';
import { GuideType } from '../guideTypes.ts';
import type { GuideRow, TalkRow } from './rows.ts';

async function loaded(language: 'Cn' | 'En' = 'Cn'): Promise<GuideRow[]> {
  const game = await play({ language });
  await game.until(() => lumo.GuideCfg.Config);
  return Object.values(lumo.GuideCfg.Config!).flatMap((steps) => Object.values(steps));
}

const isLine = (row: GuideRow): row is TalkRow => row.Type === GuideType.Talk;
/**
 * A guide without steps gives an empty list. Whole-number keys come in ascending order, so the
 * result needs no sorting.
 */
const stepsOf = (guide: number): number[] => Object.keys(lumo.GuideCfg.getGuideSteps(guide) ?? {}).map(Number);

test('no guide and no step is lost while the table is made', async () => {
  const rows = await loaded();
  const count = (some: GuideRow[]) => [some.length, new Set(some.map(({ Id }) => Id)).size];
  expect(count(rows.filter(isLine))).toEqual([135, 62]);
  expect(count(rows.filter((row) => !isLine(row)))).toEqual([369, 133]);
});

test.each(['Cn', 'En'] as const)('every line has its words, and a name where it takes one (%s)', async (language) => {
  const wrong = (await loaded(language)).filter(isLine).filter(({ Id, RealStep, Param }) => {
    const words = lumo.Language.getLanguageNum(50_000_000 + 100 * Id + RealStep);
    return !words || words.split('%s').length - 1 !== Math.sign(Param);
  });
  expect(wrong).toEqual([]);
});

test('every task has a guide, or a tap on its strip would do nothing', async () => {
  await loaded();
  const tasks = Object.keys(lumo.Config.TaskNew).map(Number);
  expect(tasks.filter((task) => !lumo.GuideCfg.isGuide(task))).toEqual([]);
});

test("a guide has its own steps or its family's, and some families retire", async () => {
  await loaded();
  const { GuideCfg, RoleData } = lumo;
  expect([1001, 1002, 2003, 19001, 55000].map(stepsOf)).toEqual([
    [1, 2, 50, 51, 52, 53],
    [50, 51, 52],
    [],
    [1, 2, 51, 52],
    [50, 51, 52],
  ]);
  const offered = () => [3005, 12004, 4001].map((task) => GuideCfg.isGuideInTaskList(task));
  RoleData.CompanyLevel = 14;
  expect(offered()).toEqual([true, true, true]);
  RoleData.CompanyLevel = 15;
  expect(offered()).toEqual([false, false, true]);
});

test('lines are numbered for the reports in the order of the tutorial', async () => {
  await loaded();
  // Counting starts at 0 and covers lines alone: the opening's five lines take 0 to 4, and its
  // line at 101 is 5. Step 50 of guide 1001 is a control and gives -1.
  const lines = [
    [999, 101],
    [1001, 1],
    [6003, 1],
    [10001, 1],
    [1001, 50],
  ];
  expect(lines.map(([guide, step]) => lumo.GuideCfg.getGuideIndex(guide, step))).toEqual([5, 6, 31, -1, -1]);
});

test('conditions hold together, can be turned round, and are false where unknown', async () => {
  await loaded();
  // The last case names a method of `GuideCondition` itself, which must not pass for a condition.
  const cases: [level: number, If: string | undefined, holds: boolean][] = [
    [3, undefined, true],
    [2, 'isLow3Level', true],
    [3, 'isLow3Level', false],
    [5, 'isLow5Level,-isLow3Level', true],
    [6, 'isLow5Level,-isLow3Level', false],
    [1, 'isTheShop', false],
    [1, 'checkCondition', false],
  ];
  for (const [level, If, holds] of cases) {
    lumo.RoleData.CompanyLevel = level;
    expect([level, If, lumo.GuideCondition.checkCondition({ If })]).toEqual([level, If, holds]);
  }
});
