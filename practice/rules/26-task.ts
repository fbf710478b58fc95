import { company } from '../company.ts';
import type { Player } from '../Player.ts';
import { on, refuse } from '../rule.ts';
import { type Row, table } from '../tables.ts';
import { corner } from '../world.ts';

/** How far the guide has led the player, and the tasks whose reward is taken. */
export const progress = corner('progress', () => ({ guide: { index: 0, step: 0 }, claimed: [] as number[] }));

type Task = Row<'TaskNew'>;

/** What tasks count, as far as this world keeps it; the rest are done when a player says so. */
const COUNTS: Record<string, (player: Player) => number> = {
  companyLevel: ({ role }) => role.company_level,
  vipLevel: ({ role }) => role.vip_level,
  land: (player) => company(player).lands.length,
  shopNum: (player) => company(player).shops.length,
  staffIdentity: (player) => company(player).staff.length,
  shopManagerLevel: (player) => company(player).staff.filter((staff) => staff.is_manager).length,
};

const targetOf = ({ Condition }: Task): number => Number((Condition as { value?: number } | undefined)?.value ?? 1);

function stateOf(task: Task, player: Player): { task_id: number; progress: number; state: number } {
  const count = COUNTS[String(task.Key)]?.(player) ?? 0;
  return { task_id: Number(task.TaskId), progress: count, state: count >= targetOf(task) ? 1 : 0 };
}

/** The open tasks: those whose forerunner is done and that this company is grown enough for. */
function openTasks(player: Player): Task[] {
  const { claimed } = progress(player);
  return table('TaskNew').filter(
    (task) =>
      !claimed.includes(Number(task.TaskId)) &&
      (!Number(task.PreId) || claimed.includes(Number(task.PreId))) &&
      Number(task.CompanyLevel) <= player.role.company_level,
  );
}

on('GReqTaskGuidance', (_, _world, player) => progress(player).guide);

on('GReqTaskUpdateGuidance', ({ index, step }, _world, player) => {
  progress(player).guide = { index, step };
  return {};
});

on('GReqTaskNewList', (_, _world, player) => ({ list: openTasks(player).map((task) => stateOf(task, player)) }));

on('GReqTaskNewState', ({ task_id }, _world, player) => {
  const task = openTasks(player).find(({ TaskId }) => Number(TaskId) === task_id);
  return { info: { task_id, state: task ? stateOf(task, player).state : 0 } };
});

on('GReqTaskNewGetAward', ({ task_id }, _world, player) => {
  const task = openTasks(player).find(({ TaskId }) => Number(TaskId) === task_id);
  if (!task || stateOf(task, player).state !== 1) refuse('任务还没有完成。');
  const { cash = 0, silver = 0, bindingGold = 0 } = (task.Reward ?? {}) as Record<string, number>;
  const { role } = player;
  role.cash += cash;
  role.silver += silver;
  role.binding_gold += bindingGold;
  progress(player).claimed.push(task_id);
  player.pushMoney();
  return {};
});
