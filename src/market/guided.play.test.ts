/*
 * Follows the task guide's arrow through the bank and the stock market, tapping where it points
 * until the task is complete. guidedTo prepares a player with one task left and starts its guide,
 * and follow makes a single step of it. Talk covers the guide, so listen has to come before each
 * look at the arrow. The tests then check both the player's state in the practice world and the
 * task's state in the client.
 */
import { expect, test } from 'vitest';
import { table } from '../../practice/kit/index.ts';
import { debtOf } from '../../practice/market/loans.ts';
import { portfolio, quota } from '../../practice/market/portfolio.ts';
import { standing } from '../../practice/role/standing.ts';
import { progress } from '../../practice/task/progress.ts';
import { play } from '../../tests/support/play.ts';
import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import { lumo } from '../lumo.ts';
import { quotaStep } from './stocks/prices.ts';
import { TaskState } from '../task/TaskState.ts';

type Game = Awaited<ReturnType<typeof play>>;

const [CREDIT_TASK, PLEDGE_TASK, STOCK_TASK] = [7001, 9001, 10001];

/** A company with this one task left, whose guide has been asked for. */
async function guidedTo(task: number, honor = 2): Promise<Game> {
  // Marks every other row of TaskNew as claimed: flatMap gives an empty array for the wanted task,
  // which thus drops out. The two first_buy fields go back to 0, as the stock guide's prices hold
  // only while no guided purchase has been completed.
  const game = await play({
    given(player) {
      standing(player).honor = honor;
      progress(player).claimed = table('TaskNew').flatMap(({ TaskId }) => (TaskId === task ? [] : TaskId));
      Object.assign(portfolio(player), { first_buy_stock: 0, first_buy_stockid: 0 });
    },
  });
  lumo.TaskGuidanceUtil.runGuide(task);
  await listen(game);
  // The camera travels to the building first.
  await game.until(() => !lumo.TaskData.IsChangeMapContinue && lumo.TaskGuide.m_pTaskArrow!.visible);
  return game;
}

/** Taps through whatever is said. */
async function listen(game: Game): Promise<void> {
  await game.wait(1500);
  // Ends as soon as the talk does; the bound of 20 lines keeps a talk that does not end from
  // hanging the test.
  for (let line = 0; line < 20 && lumo.TaskData.IsTalk; line++) {
    await game.tap({ x: 375, y: 1100 });
    await game.wait(600);
  }
}

/** Taps where the arrow points. */
async function follow(game: Game): Promise<void> {
  await listen(game);
  // Read after the talk, when the arrow should be pointing at the next control.
  const arrow = lumo.TaskGuide.m_pTaskArrow!;
  expect(arrow.visible).toBe(true);
  await game.tap(arrow.m_pCurrentNode as DisplayObject);
}

/**
 * Gives undefined when the task is not in the list, so a comparison with a state fails instead of
 * throwing.
 */
const stateOf = (task: number) => lumo.TaskData.MainTaskList.find(({ task_id }) => task_id === task)?.state;

test.each([
  { task: CREDIT_TASK, taps: 1 },
  { task: PLEDGE_TASK, taps: 3 },
])('the arrow leads through the bank to the end of task $task', async ({ task, taps }) => {
  const game = await guidedTo(task);
  await game.open(lumo.BankCommand.LOAN_PANEL);
  for (let tap = 0; tap < taps; tap++) await follow(game);
  await game.wait(500);
  // Both tasks end with a debt, whether one tap led there or three.
  expect([debtOf(game.player) > 0, stateOf(task)]).toEqual([true, TaskState.TS_COMPLETE]);
});

test('the first loan is all there is to borrow, so that the bank then offers nothing that it would refuse', async () => {
  // Honor 0 takes the place of the usual 2, so that the first loan uses up what may be borrowed.
  const game = await guidedTo(CREDIT_TASK, 0);
  await game.open(lumo.BankCommand.LOAN_PANEL);
  await follow(game);
  // Opened anew, so that the panel shows what is left after the loan.
  await game.open(lumo.BankCommand.LOAN_PANEL);
  const { canLoanMoney, slider, cb_loanBtn } = game.view(lumo.BankCreditLoan);
  expect([canLoanMoney.text, slider.visible, cb_loanBtn.gray]).toEqual(['0', false, true]);
});

test("the arrow leads through a first purchase and a sale with a gain, which ends the guide's prices", async () => {
  const game = await guidedTo(STOCK_TASK);
  // Nothing more can be bought today, but for this.
  quota(game.player).used = quotaStep;
  // Taken as a number before the purchase, so the last check compares against the cash from before
  // both trades.
  const { cash } = game.player.role;
  await game.open(lumo.StockCommand.StockListAll);
  await follow(game);
  // The first tap, on the list, opens the trading screen, so the view can be fetched only now.
  const view = game.view(lumo.StockView);
  await follow(game);
  // The second tap has bought 100 units, and no countdown stands in the way of selling them.
  expect([view.HoldText.text, view.countdown.visible]).toEqual(['100', false]);
  await follow(game);
  await game.wait(500);
  // The third tap sells. The trading screen has closed and isSpecial is false, so prices are no
  // longer scripted.
  expect([game.shows(lumo.StockView), lumo.StockData.isSpecial(), stateOf(STOCK_TASK)]).toEqual([
    false,
    false,
    TaskState.TS_COMPLETE,
  ]);
  expect(game.player.role.cash).toBeGreaterThan(cash);
});
