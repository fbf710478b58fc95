import { give, MoneyEvent, on, type Player, refuse, table } from '../kit/index.ts';
import { openTasks, progress, stateOf } from '../task/progress.ts';
import '../task/olderChain.ts';
import { afterEachDeed } from '../world.ts';

/** Only the client knows of these; all other tasks are counted here. */
const DONE_BY_LOOKING = /^open(?!Income)\w+View$/;
const INVESTMENT = 1;

const openTask = (player: Player, id: number) => openTasks(player).find(({ TaskId }) => TaskId === id);
const listOf = (player: Player) => openTasks(player).map((task) => stateOf(player, task));

// A task that is reached stays so, even if the client has not asked meanwhile.
afterEachDeed(listOf);

on('GReqTaskGuidance', (_, player) => progress(player).guide);

on('GReqTaskUpdateGuidance', ({ index, step }, player) => {
  progress(player).guide = { index, step };
});

/** The client asks again after a reload, and one guide asks at every start. */
on('GReqGetGuideReward', ({ reward_id }, player) => {
  const { Value } = table('GuideReward').find(({ Index }) => Index === reward_id) ?? refuse('refused.noGuideReward');
  const { guideRewards } = progress(player);
  if (guideRewards.includes(reward_id)) return;
  guideRewards.push(reward_id);
  give(player, Value, reward_id === INVESTMENT ? MoneyEvent.TaskInvest : MoneyEvent.TaskGuidance);
});

on('GReqTaskNewList', (_, player) => ({ list: listOf(player) }));

on('GReqTaskNewState', ({ task_id }, player) => {
  const task = openTask(player, task_id);
  const state = task ? stateOf(player, task).state : progress(player).claimed.includes(task_id) ? 2 : 0;
  return { info: { task_id, state } };
});

on('GReqTaskNewFinish', ({ task_id }, player) => {
  const { reached } = progress(player);
  if (DONE_BY_LOOKING.test(openTask(player, task_id)?.Key ?? '') && !reached.includes(task_id)) reached.push(task_id);
});

on('GReqTaskNewGetAward', ({ task_id }, player) => {
  const task = openTask(player, task_id);
  if (!task || !stateOf(player, task).state) refuse('refused.taskOpen');
  give(player, task.Reward, MoneyEvent.TaskAward);
  progress(player).claimed.push(task_id);
});
