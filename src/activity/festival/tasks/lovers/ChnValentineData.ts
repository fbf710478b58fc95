import { freshAtLogout } from '../../../../core/atLogout.ts';
import { lumo } from '../../../../lumo.ts';
import type { CollectTask, RankReward } from '../../../../net/messages.ts';
import { request } from '../../../../net/request.ts';
import { type Goal, hasDueGoal, isDue } from '../../../tiers/goals.ts';
import { TaskEventData } from '../shared/TaskEventData.ts';
import { medalGoals } from '../shared/medalGoals.ts';

/** The lovers' day: tasks in four groups, two of them repeatable, and a ranking across servers. */
export class ChnValentineData extends TaskEventData {
  protected static override readonly button = 'ChnValentine';
  protected static override readonly over = 734205;
  /** From then until the end, finished tasks can still be claimed and the others are closed. */
  static showtimeData = 0;
  static taskData: CollectTask[] = [];
  /** What the places of the ranking bring. */
  static rewardData: RankReward[] = [];

  static readonly clear = freshAtLogout(this);

  static goals(): Goal[] {
    return medalGoals(this.taskData);
  }

  static redspot(): boolean {
    return this.hasCompleteTask();
  }

  /** Whether something can be claimed, in one group or at all. */
  static hasCompleteTask(group?: number): boolean {
    return group === undefined ? this.goals().some(isDue) : hasDueGoal(this.goals(), group);
  }

  static getChnValentineInfo(): void {
    lumo.ActivityData.getActivityDetailedInfo([lumo.ActivityTyps.ChnValentine]);
  }

  static GReqSingleCollectReward(task_id: number) {
    return request(
      lumo.ConfigProto.GReqNewSingleCollectReward,
      { task_id },
      { reads: () => this.getChnValentineInfo() },
    );
  }
}
