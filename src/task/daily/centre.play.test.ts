/*
 * Plays the task centre through a practice game, from what the player does to what the panels and
 * TaskData show. The tests prepare a player, open a panel, tap its real rows and boxes, and
 * compare the view with the player's own record. Some hold back or refuse a server answer to check
 * what is shown in the meantime. The last ones check the order of finished achievements and the
 * translation of jumps into commands.
 */
import { expect, test } from 'vitest';
import { happened } from '../../../practice/kit/index.ts';
import { achieved, today } from '../../../practice/task/centre.ts';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { TaskAchievementItem } from './TaskAchievementItem.ts';
import type { TaskDailyItem } from './TaskDailyItem.ts';

const [TAKINGS, RESTOCKING] = [10, 20];
const COMPANY_LEVEL = 10;

test('a deed lights the dot, its reward fills the bar, and a refused box pays at the second try', async () => {
  const game = await play({ given: (player) => (today(player).claimed = [TAKINGS]) });
  expect(lumo.TaskData.CheckDailyMessagePop()).toBe(false);
  game.world.act(() => [1, 2].forEach(() => happened(game.player, 'shopRestocked', {})));
  await game.wait();
  expect(lumo.TaskData.CheckDailyMessagePop()).toBe(true);

  await game.open(lumo.TaskCommand.TASK_DAILY);
  const view = game.view(lumo.TaskDaily);
  const first = game.row<TaskDailyItem>(view.list_task_daily.list, 0);
  // The finished task has moved to the top, since unclaimed tasks come before claimed ones and
  // finished before unfinished; its button carries the text of a claim.
  expect([first.data?.Index, first.cb_reward_btn.text]).toEqual([RESTOCKING, text(742234)]);
  // With the new list held back, the stamp after the tap can come only from the claim's own
  // answer, which marks the entry locally.
  game.hold('GReqTaskDailyList');
  await game.tap(first.cb_reward_btn);
  expect([first.cb_reward_btn.visible, first.group_finished.visible]).toEqual([false, true]);
  await game.release('GReqTaskDailyList');
  const [box, next] = view.boxes;
  expect([view.progress.value, box.box.source, next.box.source]).toEqual([
    30,
    'FTaskCenter_BoxCanOpen_png',
    'FTaskCenter_BoxClose_png',
  ]);

  // The box opens at the tap and must shut again when the refusal arrives, with a toast to tell
  // the player.
  game.refuse('GReqDailyActiveReward');
  await game.tap(box);
  expect([game.toasts.length > 0, box.boxOpen.visible]).toEqual([true, false]);
  await game.tap(box);
  // The score of 30 does not reach the second box, so this tap shows its tip and the record below
  // still holds box 1 alone.
  await game.tap(next);
  expect([box.boxOpen.visible, today(game.player).boxes]).toEqual([true, [1]]);
  expect(lumo.TaskData.CheckDailyMessagePop()).toBe(false);

  // Passing midnight makes TaskModule ask for the list again, and the panel that is still open
  // must follow without being opened anew.
  await game.skip({ hours: 24 });
  expect([view.progress.value, lumo.TaskData.isBoxOpened(1)]).toEqual([0, false]);
});

test('a box that is being opened is not shut by a list from before the tap', async () => {
  const game = await play({ given: (player) => (today(player).claimed = [TAKINGS, RESTOCKING]) });
  await game.open(lumo.TaskCommand.TASK_DAILY);
  const [box] = game.view(lumo.TaskDaily).boxes;
  game.hold('GReqTaskDailyList');
  game.hold('GReqDailyActiveReward');
  // This list is asked for before the tap and answered after it, while the opening is still
  // waiting. Without the isWaiting check in TaskModule it would shut the box.
  lumo.TaskModule.ReqTaskDailyList();
  await game.tap(box);
  await game.release('GReqTaskDailyList');
  expect([box.boxOpen.visible, lumo.TaskData.canOpenBox(1)]).toEqual([true, false]);
  await game.release('GReqDailyActiveReward');
  expect(box.boxOpen.visible).toBe(true);
});

test('a tip toggles on its own button, moves to another, and goes at a tap elsewhere', async () => {
  const game = await play();
  await game.open(lumo.TaskCommand.TASK_DAILY);
  const { btn0, boxes, tipView } = game.view(lumo.TaskDaily);
  const seen = [];
  // The third tap on the badge shows that a hidden tip comes back for the same owner. The box
  // needs no score here, as its tip appears whether it can be opened or not.
  for (const target of [btn0, btn0, btn0, boxes[2], text('task.renewed')]) {
    await game.tap(target);
    seen.push(tipView.visible && tipView.width);
  }
  expect(seen).toEqual([200, false, 200, 140, false]);
});

test('achievements wait from the login on, and are claimed level by level', async () => {
  const game = await play({ given: (player) => (achieved(player).levels[COMPANY_LEVEL] = 0) });
  expect(lumo.TaskData.CheckAchievementMessagePop()).toBe(true);
  const gold = game.player.role.binding_gold;
  await game.open(lumo.TaskCommand.TASK_ACHIEVEMENT);
  // Looked up anew at each use, because a claim refreshes the list and the row in first place may
  // be another one by then.
  const first = () => game.row<TaskAchievementItem>(game.view(lumo.TaskAchievement).list_achievement.list, 0);
  await game.tap(first().reward_btn);
  await game.tap(first().reward_btn);
  // Two levels are claimed and the third needs 15 where the player has 12, so the button no longer
  // claims but leads on.
  expect([first().lb_Text.text, first().reward_btn.text]).toEqual(['12/15', text(742236)]);
  expect([game.player.role.binding_gold - gold, lumo.TaskData.CheckAchievementMessagePop()]).toEqual([15, false]);
});

test('a finished achievement stands last, with its stamp', async () => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.TaskCommand.TASK_ACHIEVEMENT);
  const { list, items } = game.view(lumo.TaskAchievement).list_achievement;
  const last = game.row<TaskAchievementItem>(list, items.length - 1);
  expect([last.group_finished.visible, last.reward_btn.visible]).toEqual([true, false]);
});

// Jumps come as a plain name or as an object with a param or a tab. The last case is a name that
// every plain object inherits, which must not be taken for a known screen.
test.each([
  ['VipView', { command: 'role_vip' }],
  [
    { ui: 'MainRoleView', param: 3 },
    { command: 'role_info', data: 2 },
  ],
  [
    { ui: 'StaffTrainView', tab: 9 },
    { command: 'staff_train_up', data: { filter: { train: 2 } } },
  ],
  ['constructor', {}],
])('the jump %j is %j', async (jump, operation) => {
  await play();
  expect(lumo.TaskData.GetTaskOperation(jump)).toEqual(operation);
});
