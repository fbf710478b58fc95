import { freshAtLogout } from '../../../../core/atLogout.ts';
import { lumo } from '../../../../lumo.ts';
import type { CollectWordExchange, CollectWordTask } from '../../../../net/messages.ts';
import { request } from '../../../../net/request.ts';
import { type Goal, goalsOf, hasDueGoal, isDue } from '../../../tiers/goals.ts';
import { TaskEventData } from '../shared/TaskEventData.ts';

/** The four groups of tasks, one for each word. */
export enum CollectWordTarget {
  TaskOne = 1,
  TaskTwo = 2,
  TaskThree = 3,
  TaskFour = 4,
}

/** Tasks bring words, and sets of words bring prizes. */
export class CollectWordData extends TaskEventData {
  protected static override readonly button = 'CollectWord';
  /** Null until the first details have come. */
  static taskData: CollectWordTask[] | null = null;
  static exchangeData: CollectWordExchange[] | null = null;

  static readonly clear = freshAtLogout(this);

  static goals(): Goal[] {
    const { CollectTask, CollectReward } = lumo.Config;
    // A record whose group is not that of the table would have no row there.
    const known = (this.taskData ?? []).filter(
      ({ task_id, target_id }) => CollectTask[task_id]?.TargetId === target_id,
    );
    return goalsOf(known, {
      task: (id) => CollectTask[id],
      reward: (target, index) => CollectReward.find((row) => row.TargetId === target && row.Index === index),
    });
  }

  static hasTaskReward(): boolean {
    return this.goals().some(isDue);
  }

  static tabHasReward(group: number): boolean {
    return hasDueGoal(this.goals(), group);
  }

  /** How often a formula has been used. */
  static timesUsed(type: number): number {
    return this.exchangeData?.find((one) => one.type === type)?.limit ?? 0;
  }

  static hasExchange(): boolean {
    if (!this.exchangeData) return false;
    return Object.values(lumo.Config.CollectActivity).some(
      ({ Type, ExchangeTimes, ExchangeFormula }) =>
        this.timesUsed(Type) < ExchangeTimes &&
        ExchangeFormula.item.every(({ id, num }) => lumo.BagData.GetNum(id) >= num),
    );
  }

  static getCollectWordInfo(): void {
    lumo.ActivityData.getActivityDetailedInfo([lumo.ActivityTyps.CollectionWord]);
  }

  static GReqCollectWordReward(task_id: number) {
    return request(lumo.ConfigProto.GReqCollectWordReward, { task_id }, { reads: () => this.getCollectWordInfo() });
  }

  static GReqCollectWordExchage(type: number) {
    return request(
      lumo.ConfigProto.GReqCollectWordExchage,
      { type },
      { pays: true, reads: () => this.getCollectWordInfo() },
    );
  }
}
