import { expect, test } from 'vitest';
import type { Player } from '../../../practice/kit/index.ts';
import { table } from '../../../practice/kit/index.ts';
import { dismiss, staffOf, StaffPostKind, teamOf, unseat } from '../../../practice/staff/roster.ts';
import { progress } from '../../../practice/task/progress.ts';
import { followGuide } from '../../../tests/support/followGuide.ts';
import { play } from '../../../tests/support/play.ts';
import { uppermost } from '../../../tests/support/wayOut.ts';
import { lumo } from '../../lumo.ts';
import { TaskState } from '../TaskState.ts';
import { GuideId } from './table/rows.ts';

/** All tasks are done but these, for which the company is grown enough. */
const onlyTask =
  (...ids: number[]) =>
  (player: Player) => {
    const [left, others] = [true, false].map((isLeft) =>
      table('TaskNew').filter(({ TaskId }) => ids.includes(TaskId) === isLeft),
    );
    Object.assign(player.role, {
      company_level: Math.max(player.role.company_level, ...left.map(({ CompanyLevel }) => CompanyLevel)),
      cash: 5e9,
      gold: 1e5,
      secretary_id: player.role.secretary_id || 3,
    });
    const claimed = others.map(({ TaskId }) => TaskId);
    Object.assign(progress(player), { claimed, reached: [], guideRewards: [1] });
  };

test.each([...[16001, 17001, 20002, 33001, 44001, 56001, 57001, 58001, 59001, 60001, 61001, 62001]])(
  'the guide leads through task %i to its reward, although the game is started anew on the way',
  async (id) => {
    const game = await play({ given: onlyTask(id) });
    await followGuide(game, () => lumo.UpManager.CurrentPanel);
    await game.reload();
    await followGuide(game, () => progress(game.player).claimed.includes(id));
    await game.wait();
    expect(lumo.TaskData.MainTaskList).toEqual([]);
  },
);

test.each([[19001], [25001], [45002], [44001, 46001]])(
  'a company that has done nothing of the kind is led through task %i to the last button',
  async (...ids) => {
    const game = await play({ like: 'unattended', given: onlyTask(...ids) });
    await followGuide(game, () => ids.every((id) => progress(game.player).claimed.includes(id)));
  },
);

test.each([
  [13001, 'ClanListPanel'],
  [23001, 'CharityReward'],
  [24001, 'SquareView'],
  [27001, 'AuctionListView'],
  [36001, 'FinanceCenterView'],
  [39001, 'CarMainView'],
  [53001, 'AuctionListView'],
  [54001, 'CarMainView'],
  [55001, 'FriendsListView'],
])('the guide of task %i ends on %s, where the player decides', async (id, view) => {
  const game = await play({ given: onlyTask(id) });
  await followGuide(game, () => uppermost() === view);
});

test('with too few people for a whole team, the arrow leaves with the button that filled it', async () => {
  const game = await play({
    given(player) {
      onlyTask(21001)(player);
      for (const staff of teamOf(player, StaffPostKind.Contest)) unseat(player, staff);
      const idle = staffOf(player).filter(({ position }) => !position);
      for (const staff of idle.slice(1)) dismiss(player, staff);
    },
  });
  await followGuide(game, () => lumo.StaffData.GetAthleticsStaffList().length === 1);
  await game.wait(1000);
  expect(lumo.TaskGuide.m_pTaskArrow?.visible).toBe(false);
});

test('a look at the ways to earn more is a task of its own', async () => {
  const game = await play({ given: onlyTask(52001) });
  const { cptPreIncome } = game.view(lumo.MenuPanel);
  await followGuide(game, () => lumo.TaskGuide.m_pTaskArrow?.m_pCurrentNode === cptPreIncome);
  await game.tap(cptPreIncome.btn_Add2);
  expect(game.shows(lumo.ExpectedIncome)).toBe(true);
  expect(lumo.TaskData.MainTaskList).toMatchObject([{ task_id: 52001, state: TaskState.TS_COMPLETE }]);
  await game.close();
  await game.wait(1000);
  expect(lumo.TaskGuide.m_pTaskArrow?.visible).toBe(false);
});

test('the tour of the black market begins anew after a reload, and the one of the exchange follows it', async () => {
  const game = await play({
    like: 'tycoon',
    given: (player) => void (progress(player).guide = { index: 6005, step: 50 }),
  });
  const isTold = (guide: GuideId) => () => progress(game.player).guide.index === guide;
  await followGuide(game, () => uppermost() === 'BmMainView');
  await game.reload();
  await followGuide(game, () => uppermost() === 'BmMainView' && lumo.TaskGuide.isForeGuide());
  await game.push('GResEIClanCreate', { expected_income_info: { expected_income: 5 } });
  await game.celebrate();
  // The buttons move with the lower edge, and nothing else takes a touch.
  await game.resize(1200);
  await followGuide(game, isTold(GuideId.BlackMarketTour));
  await game.reload();
  await followGuide(game, () => uppermost() === 'ManagementListed');
  await game.reload();
  await followGuide(game, isTold(GuideId.BourseTour));
});

test('a tour that was broken off begins with its first room', async () => {
  const game = await play({ like: 'tycoon', given: (player) => (progress(player).guide = { index: 0, step: 0 }) });
  const isAtBoat = () => lumo.TaskGuide.m_pTaskArrow?.m_pCurrentNode === game.view(lumo.BmMainView).btn_boat;
  await followGuide(game, () => game.shows(lumo.BmMainView) && isAtBoat());
  lumo.UpManager.closeAll(false);
  await game.open(lumo.BlackMarketCommand.CREATE_MAINVIEW);
  await followGuide(game, isAtBoat);
});

test('a level that completes a task leads to the exchange all the same', async () => {
  const game = await play({
    like: 'tycoon',
    given(player) {
      onlyTask(6014)(player);
      player.role.company_level = 21;
      progress(player).guide = { index: GuideId.BlackMarketTour, step: 351 };
    },
  });
  await game.open(lumo.CompanyCommand.COMPANY);
  await game.tap(game.view(lumo.CompanyInfoPanel).m_pUpgradeBtn);
  await game.celebrate();
  expect(lumo.TaskData.MainTaskList).toMatchObject([{ task_id: 6014, state: TaskState.TS_COMPLETE }]);
  await followGuide(game, () => uppermost() === 'ManagementListed');
});
