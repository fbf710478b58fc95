import { lumo } from '../../../../lumo.ts';
import { type Goal, goalsOf, type TaskRecord } from '../../../tiers/goals.ts';

/** Lovers' day and the koi event share their tables. */
export function medalGoals(records: readonly TaskRecord[]): Goal[] {
  const { MedalCollectTask, MedalCollectReward } = lumo.Config;
  return goalsOf(records, {
    task: (id) => MedalCollectTask[id],
    reward: (target, index) => MedalCollectReward[`${target}_${index}`],
  });
}
