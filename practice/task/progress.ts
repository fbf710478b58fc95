import { corner, type Player, type Row, share, table } from '../kit/index.ts';
import { measure } from './measures.ts';

type Task = Row<'TaskNew'>;

export const progress = corner('progress', () => ({
  /** How far the guide has led the player, and which of its rewards are paid. */
  guide: { index: 0, step: 0 },
  guideRewards: [] as number[],
  /** Main tasks that stay complete, whatever is sold or dismissed before their reward is taken. */
  reached: [] as number[],
  claimed: [] as number[],
}));

/** Those whose forerunner is claimed and that this company is grown enough for. */
export function openTasks(player: Player): Task[] {
  const { claimed } = progress(player);
  return table('TaskNew').filter(
    ({ TaskId, PreId, CompanyLevel }) =>
      !claimed.includes(TaskId) && (!PreId || claimed.includes(PreId)) && CompanyLevel <= player.role.company_level,
  );
}

/** An open task as the client is told of it. One that is found complete is noted as reached. */
export function stateOf(player: Player, { TaskId: task_id, Key, Condition: { type, value = 1 } }: Task) {
  const { reached } = progress(player);
  if (reached.includes(task_id)) return { task_id, progress: value, state: 1 };
  const count = measure(player, Key, type);
  if (count >= value) reached.push(task_id);
  return { task_id, progress: count, state: Number(count >= value) };
}

/** Tasks from this place on only introduce somebody to a place of the city. */
const INTRODUCTIONS = 68;

/** The guide has said its last word. What is left are the tasks of the company's level, or the last of each strand. */
export const taskShare = share('tasks', [], (player, { level }) => {
  const tasks = table('TaskNew');
  const isLast = ({ TaskId }: Task): boolean => !tasks.some(({ PreId }) => PreId === TaskId);
  const isBehind = (task: Task): boolean =>
    task.Order >= INTRODUCTIONS ? task.CompanyLevel <= level : task.CompanyLevel < level && !isLast(task);
  Object.assign(progress(player), {
    guide: { index: 67001, step: 102 },
    guideRewards: table('GuideReward').map(({ Index }) => Index),
    claimed: tasks.filter(isBehind).map(({ TaskId }) => TaskId),
  });
});
