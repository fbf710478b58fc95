/*
 * Plays the main tasks through the client and checks both what the player sees and what the
 * practice player ends up with. The usual start is a company with a few chosen tasks left, whose
 * progress the tests then change directly. Several tests hold, delay or lose an answer by the name
 * of its request, so that messages arrive in an awkward order. Those steps depend on their
 * sequence: the hold has to be set before the call that sends the request.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { company } from '../../../practice/company.ts';
import type { Player } from '../../../practice/Player.ts';
import { table } from '../../../practice/tables.ts';
import { progress } from '../../../practice/task/progress.ts';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { request } from '../../net/request.ts';
import type { TaskItem } from './TaskItem.ts';

const [STAFF_LEVELS, HEADHUNTERS, CAR_AUCTION, CLAN, RESEARCH] = [8002, 57001, 54001, 13001, 16001];

/** A grown company for which just these tasks are left. */
const playWith = (...open: number[]) =>
  play({
    given(player: Player) {
      // Every other task counts as claimed, so the list can hold just the given ones. Staff start
      // at level 1 so that the staff task is not already finished; trainAll raises them to 3,
      // which is enough for it.
      const ids = table('TaskNew').map(({ TaskId }) => TaskId);
      progress(player).claimed = ids.filter((id) => !open.includes(id));
      for (const staff of company(player).staff) staff.level = 1;
    },
  });

const trainAll = (player: Player, level = 3): void => company(player).staff.forEach((staff) => (staff.level = level));

function countCelebrations(): () => number {
  // The spy still lets the effects run. The returned function counts at the moment it is called,
  // and leaves out effects of other types.
  const started = vi.spyOn(lumo.EffectManager, 'startupEffect');
  return () => started.mock.calls.filter(([type]) => type === lumo.IEffectType.TaskFinish).length;
}

test('a task that is reported twice is celebrated once, stays complete, and pays once', async () => {
  const game = await playWith(CAR_AUCTION, STAFF_LEVELS);
  const celebrations = countCelebrations();
  trainAll(game.player);
  lumo.MainTaskModule.CheckFinishTask('staffLevel');
  lumo.MainTaskModule.CheckFinishTask('staffLevel');
  await game.wait(4000);
  expect([celebrations(), lumo.EffAddLabel.IsLock]).toEqual([1, false]);

  // The staff fall back to level 1 after the task was reported, so the claim below succeeds only
  // if completion is remembered and not worked out again.
  trainAll(game.player, 1);
  const { cash } = game.player.role;
  lumo.MainTaskModule.openTaskMainView();
  await game.wait();
  const { m_pListView } = game.view(lumo.TaskMainView);
  // Row 0 is the staff task although it was given second, because finished tasks are listed first.
  await game.tap(game.row<TaskItem>(m_pListView.list, 0).m_pBtn);
  expect(game.player.role.cash - cash).toBe(lumo.Config.TaskNew[STAFF_LEVELS].Reward.cash);
  expect(m_pListView.items.map(({ task_id }) => task_id)).toEqual([CAR_AUCTION]);
  // Asks once more without going through the button, whose own flag would hide a second payment.
  // The gain in cash must stay at one reward.
  lumo.MainTaskModule.GReqTaskNewGetAward(STAFF_LEVELS);
  await game.wait();
  expect(game.player.role.cash - cash).toBe(lumo.Config.TaskNew[STAFF_LEVELS].Reward.cash);
});

test('a list that left the server before the claim does not bring the task back', async () => {
  const game = await playWith(CAR_AUCTION, STAFF_LEVELS);
  trainAll(game.player);
  // The list is answered while the task is still unclaimed, but it reaches the client only after
  // the award. It therefore still names the staff task, which must not return.
  game.hold('GReqTaskNewList');
  lumo.MainTaskModule.CheckFinishTask();
  await game.wait();
  lumo.MainTaskModule.GReqTaskNewGetAward(STAFF_LEVELS);
  await game.wait();
  await game.release('GReqTaskNewList');
  await game.wait();
  expect(lumo.TaskData.MainTaskList.map(({ task_id }) => task_id)).toEqual([CAR_AUCTION]);
});

test('a reward that is paid is not asked for again, whatever an older list says', async () => {
  const game = await playWith(CAR_AUCTION, STAFF_LEVELS);
  const { taskInfo } = game.view(lumo.ToolBarPanel);
  trainAll(game.player);
  lumo.MainTaskModule.CheckFinishTask();
  await game.wait();
  // The older list is on its way when the tap claims the reward. Once the delay is over, the strip
  // still shows the staff task, and another tap on it must bring neither a toast nor a second
  // award request.
  game.delayAnswer('GReqTaskNewList', 1500);
  lumo.MainTaskModule.CheckFinishTask();
  await game.tap(taskInfo);
  game.delayAnswer('GReqTaskNewList', 1500);
  await game.wait(1500);
  expect(taskInfo.taskNewInfo?.task_id).toBe(STAFF_LEVELS);
  await game.tap(taskInfo);
  expect(game.toasts).toEqual([]);
  expect(game.requests.filter((name) => name === 'GReqTaskNewGetAward')).toHaveLength(1);
});

test('a reward that is paid late leaves the guide alone that the player has started since', async () => {
  const game = await playWith(CAR_AUCTION, STAFF_LEVELS);
  progress(game.player).reached.push(CAR_AUCTION);
  // The award for the car auction is held while the guide for the staff task starts. When the
  // award arrives at last, the guide's task id and the guiding flag must be unchanged.
  game.hold('GReqTaskNewGetAward');
  lumo.MainTaskModule.GReqTaskNewGetAward(CAR_AUCTION);
  lumo.TaskGuidanceUtil.runGuide(STAFF_LEVELS);
  await game.wait();
  await game.release('GReqTaskNewGetAward');
  expect([lumo.TaskData.CurrTaskGuidanceId, lumo.TaskData.IsGuiding]).toEqual([STAFF_LEVELS, true]);
});

test('a tap on the strip opens the tasks, although their list was asked for before, from elsewhere', async () => {
  const game = await playWith(CAR_AUCTION);
  await game.open(lumo.SettingCommand.EXCHANGE_CODE);
  // The checks are made while another view is open, and the list is held until after the tap. The
  // tap must therefore count even though the request it needs was sent earlier.
  game.hold('GReqTaskNewList');
  for (const key of ['land', 'publicize']) lumo.MainTaskModule.CheckFinishTask(key);
  await game.close();
  await game.tap(game.view(lumo.ToolBarPanel).taskInfo.imgState);
  await game.release('GReqTaskNewList');
  expect(game.shows(lumo.TaskMainView)).toBe(true);
});

test('where a guide runs only once, a second tap on its task says the way in words and pictures', async () => {
  const game = await playWith(STAFF_LEVELS);
  const { TaskNew } = lumo.Config;
  const task = TaskNew[STAFF_LEVELS];
  // The table is shared, so a changed copy of the row stands in for the test, and onTestFinished
  // puts the old row back even when an expectation fails.
  TaskNew[STAFF_LEVELS] = { ...task, GuideStop: 1 };
  onTestFinished(() => void (TaskNew[STAFF_LEVELS] = task));
  const { taskInfo } = game.view(lumo.ToolBarPanel);
  await game.tap(taskInfo);
  await game.tap(taskInfo);
  // Exactly one toast is expected, and its whole text must be free of square brackets, so markup
  // left in the wording would fail here.
  expect(game.toasts).toEqual([expect.stringMatching(/^[^[\]]+$/)]);
});

test('a remembered key waits for the next loud check, and the next account knows nothing of it', async () => {
  const game = await playWith(STAFF_LEVELS);
  const celebrations = countCelebrations();
  trainAll(game.player);
  lumo.MainTaskModule.CurrCheckKeyType('staffLevel');
  await game.wait();
  expect(celebrations()).toBe(0);
  // The answer to this check is lost and nothing is awaited before the count, so the one
  // celebration can come only from the key remembered above.
  game.lose('GReqTaskNewState');
  lumo.MainTaskModule.CheckFinishTask();
  expect(celebrations()).toBe(1);

  // A key is left waiting on purpose; otherwise the list could be empty after the change of
  // account without having been cleared.
  lumo.MainTaskModule.currCheckKeyType.push('land');
  await game.changeAccount('tycoon');
  expect([lumo.MainTaskModule.TaskCompleteMap.size, lumo.MainTaskModule.currCheckKeyType]).toEqual([0, []]);
});

test.each(['refuse', 'lose'] as const)('the labels are let go when the server does %s the check', async (trouble) => {
  const game = await playWith(STAFF_LEVELS);
  game[trouble]('GReqTaskNewState');
  lumo.MainTaskModule.CheckFinishTask('staffLevel');
  expect(lumo.EffAddLabel.IsLock).toBe(true);
  // A lost request gets no answer that could release the lock, so the test waits long enough for
  // the client to give up by itself.
  await game.wait(11_000);
  expect(lumo.EffAddLabel.IsLock).toBe(false);
});

test('who joins a clan reads at once that his task is done', async () => {
  const game = await playWith(CLAN);
  const celebrations = countCelebrations();
  // The test makes no check of its own, so the celebration has to follow from joining.
  lumo.ClanMudule.SendJoinClanRes(9001);
  await game.wait(1000);
  expect(celebrations()).toBe(1);
});

test('a dialogue about one reward is heard out and pays, however soon the next reward is taken', async () => {
  const game = await playWith(RESEARCH, CAR_AUCTION);
  // Both tasks count as reached, and no guide reward has been given yet. The 2 expected at the end
  // thus proves that the dialogue's reward was paid, although the second claim was sent right
  // behind the first.
  Object.assign(progress(game.player), { reached: [RESEARCH, CAR_AUCTION], guideRewards: [] });
  for (const task of [RESEARCH, CAR_AUCTION]) lumo.MainTaskModule.GReqTaskNewGetAward(task);
  await game.until(() => lumo.TaskData.IsTalk);
  while (lumo.TaskData.IsTalk) await game.tap({ x: 375, y: 600 });
  expect(progress(game.player)).toMatchObject({ claimed: expect.arrayContaining([CAR_AUCTION]), guideRewards: [2] });
});

test('the client can declare only those tasks finished that are done by looking', async () => {
  const game = await playWith(STAFF_LEVELS, HEADHUNTERS);
  // Staff are still at level 1, so this claim is untrue and the task must stay at state 0. The
  // next key belongs to a task that is finished by opening a view, and that one goes to state 1.
  lumo.MainTaskModule.ReqTaskFinishByKey('staffLevel');
  lumo.MainTaskModule.ReqTaskFinishByKey('openStaffPoachView');
  await game.wait(3000);
  expect(lumo.TaskData.MainTaskList).toMatchObject([
    { task_id: HEADHUNTERS, state: 1 },
    { task_id: STAFF_LEVELS, state: 0 },
  ]);
});

test.each([
  [true, [25001, 6006, 6007, 8002]],
  [false, [25001, 8002, 6006, 6007]],
])('company levels stand right after the rewards when the company can rise: %s', async (canRise, order) => {
  await play();
  vi.spyOn(lumo.TaskGuidanceUtil, 'isCompanyCanUpgrade').mockReturnValue(canRise);
  // Only 25001 gets state 1, as the reward that waits. The ids come unsorted, with 6007 before
  // 6006, and 404 must be dropped, since neither expected order contains it.
  const list = [6007, 8002, 404, 6006, 25001].map((task_id) => ({ task_id, progress: 0, state: +(task_id === 25001) }));
  lumo.MainTaskModule.NewTaskListRes({ list });
  expect(lumo.TaskData.MainTaskList.map(({ task_id }) => task_id)).toEqual(order);
});

test('the investor pays once, however often the offer is accepted', async () => {
  // Without guide rewards on record, the investor's payment is still due.
  const game = await play({ given: (player) => (progress(player).guideRewards = []) });
  const [accepted, { cash }] = [vi.fn(), game.player.role];
  await game.open(lumo.MainTaskCommand.TaskInvestView, accepted);
  await game.tap(text(743018));
  await game.tap(text(743018));
  // A further request goes out past the view and its flag, so the payment has to be limited where
  // requests are answered, too.
  request(lumo.ConfigProto.GReqGetGuideReward, { reward_id: 1 }, () => {});
  await game.wait();
  expect(accepted).toHaveBeenCalledOnce();
  expect(game.player.role.cash - cash).toBe(Number(lumo.Config.TaskSystem.InvestCash.Value));
});

test('a note is as long as what it says', async () => {
  const game = await playWith(CAR_AUCTION);
  // Eight repeats make a hint of 72 characters. On a note of fixed height it would run into the
  // button; here its lower edge must stay above the button's top.
  vi.spyOn(lumo.ConfigTaskNew, 'getGuideHint').mockReturnValue('先去看看，再回来。'.repeat(8));
  await game.open(lumo.MainTaskCommand.TaskMainView);
  const { m_pGuideLbl, m_pBtn } = game.row<TaskItem>(game.view(lumo.TaskMainView).m_pListView.list, 0);
  expect(m_pGuideLbl.globalBounds.bottom).toBeLessThan(m_pBtn.globalBounds.y);
});
