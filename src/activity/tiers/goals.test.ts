/*
 * Checks how task records become goals, when these are due and when a repeatable one unlocks. The
 * `goals` helper completes partial records and supplies small tables of its own.
 */
import { expect, test } from 'vitest';
import { type Goal, goalsInTab, goalsOf, hasDueGoal, isDue, type TaskRecord } from './goals.ts';

const GROUPS: Record<number, number> = { 5001: 5, 6001: 6 };

const goals = (...records: Partial<TaskRecord>[]): Goal[] =>
  goalsOf(
    records.map((record) => ({ task_id: 0, value: 0, status: 0, ...record })),
    {
      // Ids from 9000 on are unknown to the table; 3002 falls in group 3.
      task: (TaskId) =>
        TaskId < 9000
          ? { TaskId, TargetId: GROUPS[TaskId] ?? Math.floor(TaskId / 1000), TaskKey: 'x', Condition: { value: 10 } }
          : null,
      // Hands back the place as the amount, so a test can see which reward was asked for.
      reward: (target, index) => ({ Reward: { item: [{ id: target, num: index }] } }),
    },
  );

test('tasks are numbered in their groups, unknown ones are left out, and claimed ones go to the end', () => {
  const all = goals({ task_id: 1003 }, { task_id: 9001 }, { task_id: 2001 }, { task_id: 1002, status: 1 });
  expect(all.map(({ task_id, taskIndex, reward }) => [task_id, taskIndex, reward[0].value])).toEqual([
    [1002, 1, 1],
    [1003, 2, 2],
    [2001, 1, 1],
  ]);
  expect(goalsInTab(all, 1).map(({ task_id }) => task_id)).toEqual([1003, 1002]);
});

// The flags are: any goal due, tab 1, tab 3. Task 5001 is in group 5 but lights tab 3; 19 less 10
// used up leaves 9, one short.
test.each([
  ['short', { task_id: 1001, value: 9 }, [false, false, false]],
  ['reached', { task_id: 1001, value: 10 }, [true, true, false]],
  ['claimed', { task_id: 1001, value: 10, status: 1 }, [false, false, false]],
  ['repeatable, with all its progress used up', { task_id: 5001, value: 19, reward_value: 10 }, [false, false, false]],
  ['repeatable again', { task_id: 5001, value: 20, reward_value: 10 }, [true, false, true]],
])('a task that is %s lights its own tab only', (_, record, [any, first, third]) => {
  const all = goals(record);
  expect([all.some(isDue), hasDueGoal(all, 1), hasDueGoal(all, 3)]).toEqual([any, first, third]);
});

test('a repeatable task is locked until every task of its tab is done, claimed or not', () => {
  // The repeatable task has the highest id, so it comes last.
  const bonus = (value: number) =>
    goals({ task_id: 5001 }, { task_id: 3001, value: 10, status: 1 }, { task_id: 3002, value }).at(-1)!;
  expect([bonus(9), bonus(10)].map(({ canSee, finsh_item, total_item }) => [canSee, finsh_item, total_item])).toEqual([
    [false, 1, 2],
    [true, 2, 2],
  ]);
});
