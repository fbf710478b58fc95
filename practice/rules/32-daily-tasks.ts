/*
 * Lists the day's tasks and hands out task rewards and activity boxes. Progress comes from the
 * task centre, while today's record holds what has been claimed, which bars a second claim.
 */
import { give, MoneyEvent, on, refuse, table } from '../kit/index.ts';
import { activityScore, doneToday, today } from '../task/centre.ts';

on('GReqTaskDailyList', (_, player) => {
  const { claimed, boxes } = today(player);
  return {
    list: table('TaskDaily').map((task) => ({
      type: task.Index,
      process: doneToday(player, task),
      reward: Number(claimed.includes(task.Index)),
    })),
    reward_list: boxes.map((type) => ({ type })),
  };
});

on('GReqTaskDailyReward', ({ type }, player) => {
  const task = table('TaskDaily').find(({ Index }) => Index === type);
  if (!task || doneToday(player, task) < task.Value) refuse('refused.taskOpen');
  if (today(player).claimed.includes(type)) refuse('refused.taskClaimed');
  today(player).claimed.push(type);
  give(player, task.Reward, MoneyEvent.TaskDailyAward);
});

on('GReqDailyActiveReward', ({ type }, player) => {
  const box = table('TaskDailyReward').find(({ Index }) => Index === type);
  // The score is compared and not spent, so a score of 60 opens the boxes at 30 and at 60.
  if (!box || activityScore(player) < box.Score) refuse('refused.boxShut');
  if (today(player).boxes.includes(type)) refuse('refused.taskClaimed');
  today(player).boxes.push(type);
  give(player, box.Reward, MoneyEvent.TaskDailyActiveAward);
});
