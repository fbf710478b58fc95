import { corner, share, table } from '../kit/index.ts';

/** How far the guide has led the player, and the tasks whose reward is taken. */
export const progress = corner('progress', () => ({ guide: { index: 0, step: 0 }, claimed: [] as number[] }));

/** The guide has said its last word, and all tasks but the last are done. */
export const taskShare = share('tasks', [], (player) => {
  const tasks = table('TaskNew').map((task) => Number(task.TaskId));
  Object.assign(progress(player), { guide: { index: 67001, step: 102 }, claimed: tasks.slice(0, -1) });
});
