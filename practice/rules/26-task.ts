import { company } from '../company.ts';
import { give, MoneyEvent, on, type Player, refuse, type Row, table, tally } from '../kit/index.ts';
import { StaffPost } from '../staff/roster.ts';
import { progress } from '../task/progress.ts';

type Task = Row<'TaskNew'>;

/** What tasks count, as far as it can be read off the company; the rest count how often a thing happened. */
const COUNTS: Record<string, (player: Player) => number> = {
  companyLevel: ({ role }) => role.company_level,
  vipLevel: ({ role }) => role.vip_level,
  land: (player) => company(player).lands.length,
  shopNum: (player) => company(player).shops.length,
  staffIdentity: (player) => company(player).staff.length,
  shopManagerLevel: (player) => company(player).staff.filter(({ position }) => position === StaffPost.KEEPER).length,
};

const targetOf = ({ Condition }: Task): number => Number((Condition as { value?: number } | undefined)?.value ?? 1);

function stateOf(task: Task, player: Player): { task_id: number; progress: number; state: number } {
  const count = COUNTS[String(task.Key)]?.(player) ?? tally(player, String(task.Key)).ever;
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

on('GReqTaskGuidance', (_, player) => progress(player).guide);

on('GReqTaskUpdateGuidance', ({ index, step }, player) => {
  progress(player).guide = { index, step };
  return {};
});

on('GReqTaskNewList', (_, player) => ({ list: openTasks(player).map((task) => stateOf(task, player)) }));

on('GReqTaskNewState', ({ task_id }, player) => {
  const task = openTasks(player).find(({ TaskId }) => Number(TaskId) === task_id);
  return { info: { task_id, state: task ? stateOf(task, player).state : 0 } };
});

on('GReqTaskNewGetAward', ({ task_id }, player) => {
  const task = openTasks(player).find(({ TaskId }) => Number(TaskId) === task_id);
  if (!task || stateOf(task, player).state !== 1) refuse('refused.taskOpen');
  give(player, task.Reward, MoneyEvent.TaskAward);
  progress(player).claimed.push(task_id);
  return {};
});
