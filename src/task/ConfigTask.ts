/*
 * Reads task conditions and target rewards from the configuration tables. Main tasks are looked up
 * by task id, targets by the pair of target and step, and the row at step 0 stands for the target
 * as a whole.
 */
import type { Row } from '../core/tables/Config.ts';
import { lumo } from '../lumo.ts';
import { flatten, type RewardMap } from './rewards.ts';

/** What a main task asks for, and the table of targets with their steps. */
export class ConfigTask {
  /**
   * Gives 0 when the task or its condition is missing.
   */
  static GetTaskConditionType(task: number): number {
    return Number(lumo.ConfigTaskNew.getConfigByTaskId(task)?.Condition?.type ?? 0);
  }

  static GetTaskConditionValue(task: number): number {
    return Number(lumo.ConfigTaskNew.getConfigByTaskId(task)?.Condition?.value ?? 0);
  }

  static GetConfigByKey(target: number, step: number): Row<'Task'> | undefined {
    return lumo.GameConfig.selectOne('Task', { TargetIndex: target, StepIndex: step }) ?? undefined;
  }

  /**
   * Hands the type over as the table has it, without making it a number.
   */
  static GetTaskConditionTypeStr(target: number, step: number): number | string | undefined {
    return (this.GetConfigByKey(target, step)?.Condition as { type?: number | string } | undefined)?.type;
  }

  static GetHeartReward(target: number, step: number): number {
    return Number(this.GetConfigByKey(target, step)?.RewardValue ?? 0);
  }

  /** What the targets before this one have brought. */
  static GetPreviousRewardValue(target: number): number {
    // Only step 0 rows count, and the target itself is left out: with 10, 20 and 30 for targets 1
    // to 3, target 3 gives 30.
    return lumo.Config.Task.filter((row) => Number(row.StepIndex) === 0 && Number(row.TargetIndex) < target).reduce(
      (sum, { RewardValue }) => sum + Number(RewardValue),
      0,
    );
  }

  static GetTargetRewards(target: number): RewardMap {
    return flatten(this.GetConfigByKey(target, 0)?.Reward);
  }
}
