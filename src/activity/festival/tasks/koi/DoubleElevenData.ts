/*
 * Holds the state of the event for its views and sends their requests. The views read the static
 * fields directly and are told of changes by commands. Both reward requests pass `askDetails`
 * along, so that tasks and prizes are read anew, while the winners of a prize are not kept here
 * but go out with the news.
 */
import { freshAtLogout } from '../../../../core/atLogout.ts';
import { ItemId } from '../../../../core/shared/itemTypes.ts';
import { notify } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { CollectTask, KoiPrize } from '../../../../net/messages.ts';
import { query, request } from '../../../../net/request.ts';
import { type Goal, hasDueGoal, isDue, isReached } from '../../../tiers/goals.ts';
import { medalGoals } from '../shared/medalGoals.ts';
import { TaskEventData } from '../shared/TaskEventData.ts';

/** Tasks bring blessings, blessings bring gifts, and whoever takes a gift may be drawn as its koi. */
export class DoubleElevenData extends TaskEventData {
  protected static override readonly button = 'DoubleEleven';
  static tasks: CollectTask[] = [];
  static koi_list: KoiPrize[] = [];
  static koi_start_time = 0;
  static accumulative_blessings = 0;
  /** A koi was drawn, and the draws have not been looked at since. */
  static koi_red_dot = false;

  /**
   * Static fields are set from top to bottom, so the class handed over here already has the
   * starting values above. A field declared further down would still be unset.
   */
  static readonly clear = freshAtLogout(this);

  static goals(): Goal[] {
    return medalGoals(this.tasks);
  }

  /**
   * True as soon as the bag covers the cheapest gift: 50 held are enough for a price of 50. With
   * no prizes it is false.
   */
  static gift_red(): boolean {
    const held = lumo.BagData.GetNum(ItemId.Blessing);
    return this.koi_list.some(({ sub_blessing }) => held >= sub_blessing);
  }

  static redspot(): boolean {
    return this.hasCompleteTask();
  }

  /** Asked for all groups, a repeatable task counts whatever its status. */
  static hasCompleteTask(group?: number): boolean {
    // Group 0 is a group too, hence the comparison with `undefined` and not a test for truth.
    if (group !== undefined) return hasDueGoal(this.goals(), group);
    return this.goals().some((goal) => (goal.isRepeatable ? isReached(goal) : isDue(goal)));
  }

  static askDetails(): void {
    lumo.ActivityData.getActivityDetailedInfo([lumo.ActivityTyps.DoubleEleven]);
  }

  static GReqKoiCollectReward(task_id: number) {
    return request(lumo.ConfigProto.GReqKoiCollectReward, { task_id }, { reads: () => this.askDetails() });
  }

  static GReqKoiExchangeReward(id: number) {
    return request(lumo.ConfigProto.GReqKoiExchangeReward, { id }, { pays: true, reads: () => this.askDetails() });
  }

  /**
   * Whoever wants the winners must listen for the command before calling this, since the answer is
   * not stored.
   */
  static GReqKoiRewardWinners(id: number) {
    return query(lumo.ConfigProto.GReqKoiRewardWinners, { id }, (answer) =>
      notify(lumo.ActivityCommand.FancyCarpDrawListView_Refresh, answer),
    );
  }
}
