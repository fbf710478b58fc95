/*
 * Keeps the tasks and trades of the piece event, works out what can be claimed or traded, and
 * sends the requests for both. Goals are built anew from the tasks and the config at each call, so
 * they follow taskData without a cache. The trades share exchangeLock with their rows and their
 * view.
 */
import { freshAtLogout } from '../../../../core/atLogout.ts';
import { lumo } from '../../../../lumo.ts';
import type { CollectExchange, CollectTask } from '../../../../net/messages.ts';
import { request } from '../../../../net/request.ts';
import { type Goal, goalsOf, hasDueGoal, isDue } from '../../../tiers/goals.ts';
import { TaskEventData } from '../shared/TaskEventData.ts';

/** Tasks bring pieces of one kind, and so many of them bring a prize. */
export class CollectItemModule extends TaskEventData {
  protected static override readonly button = 'CollectItem';
  static taskData: CollectTask[] = [];
  static exchangeData: CollectExchange[] = [];
  /** While an exchange is on its way, until its outcome is shown. */
  static exchangeLock = false;

  /**
   * Static fields are set in order, so this call finds the ones above already holding their
   * starting values.
   */
  static readonly clear = freshAtLogout(this);

  /** The item that is collected. */
  static itemId(): number {
    // Gives 0 when the config has no such entry.
    return Number(lumo.Config.ActivitySystem.Single_Collect_Item_Id?.Value ?? 0);
  }

  static goals(): Goal[] {
    const { SingleCollectTask, SingleCollectReward } = lumo.Config;
    return goalsOf(this.taskData, {
      task: (id) => SingleCollectTask[id],
      // Rewards are keyed by group and index: index 3 of target 2 is found under 2_3.
      reward: (target, index) => SingleCollectReward[`${target}_${index}`],
    });
  }

  static redspot(): boolean {
    return this.hasCompleteTask() || this.hasItemExchange();
  }

  static hasCompleteTask(group?: number): boolean {
    return group === undefined ? this.goals().some(isDue) : hasDueGoal(this.goals(), group);
  }

  static hasItemExchange(): boolean {
    const held = lumo.BagData.GetNum(this.itemId());
    // A trade counts while it has turns left and the bag holds its full price. With 10 pieces, a
    // formula of 5 and a condition of 3, a finish of 2 counts and a finish of 3 does not.
    return this.exchangeData.some(({ finish, condition, formula }) => finish < condition && held >= formula);
  }

  static getCollectItemInfo() {
    return lumo.ActivityData.getActivityDetailedInfo([lumo.ActivityTyps.CollectItem]);
  }

  static GReqSingleCollectReward(task_id: number) {
    return request(lumo.ConfigProto.GReqSingleCollectReward, { task_id }, { reads: () => this.getCollectItemInfo() });
  }

  static GReqSingleCollectExchage(type: number) {
    // Locked before the request leaves, so a second tap finds mayExchange false.
    this.exchangeLock = true;
    const free = (): void => void (this.exchangeLock = false);
    return request(
      lumo.ConfigProto.GReqSingleCollectExchage,
      { type },
      {
        // An answer does not unlock at once: free is handed on with the request for new details,
        // since until those come the rows still show the old counts.
        answered: () => this.getCollectItemInfo().for({}, { free }),
        failed: free,
        reads: () => this.getCollectItemInfo(),
      },
    );
  }
}
