import { on } from '../rule.ts';
import { table } from '../tables.ts';
import { corner } from '../world.ts';

/** How far the guide has led the player, and the tasks whose reward is taken. */
export const progress = corner('progress', () => ({ guide: { index: 0, step: 0 }, claimed: [] as number[] }));

on('GReqTaskGuidance', (_, _world, player) => progress(player).guide);

on('GReqTaskUpdateGuidance', ({ index, step }, _world, player) => {
  progress(player).guide = { index, step };
  return {};
});

/** The open tasks: those whose forerunner is done and that this company is grown enough for. */
on('GReqTaskNewList', (_, _world, player) => {
  const { claimed } = progress(player);
  const open = table('TaskNew').filter(
    (task) =>
      !claimed.includes(Number(task.TaskId)) &&
      (!Number(task.PreId) || claimed.includes(Number(task.PreId))) &&
      Number(task.CompanyLevel) <= player.role.company_level,
  );
  return { list: open.map((task) => ({ task_id: Number(task.TaskId), progress: 0, state: 0 })) };
});
