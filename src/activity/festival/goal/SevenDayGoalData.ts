/*
 * Holds what the server told about the goals of the first week and works out from it which rewards
 * can be taken. An entry is known by its day, type and order together, in all three lists. A query
 * replaces the day and the lists at once, a claim that was answered moves its entry by hand, and
 * both then send the refresh notice. The states, and the red dots built on them, are reckoned anew
 * at each call, so nothing else has to be kept in step.
 */
import { freshAtLogout } from '../../../core/atLogout.ts';
import { atMidnight } from '../../../core/atMidnight.ts';
import { SDGRewardState } from '../../../core/shared/activityTypes.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { SevenDayGoalEntry } from '../../../net/messages.ts';
import { query, request } from '../../../net/request.ts';

/**
 * The types of the entries. The gift and login pages carry the same numbers in constants of their
 * own, so a change has to be made there too.
 */
const KIND = { login: 0, task: 1, gift: 2 };
const LAST_DAY = 7;
/** An entry that is moved here matches no more. */
const NO_DAY = 999;

const is = (day: number, type: number, order: number) => (entry: SevenDayGoalEntry) =>
  entry.day === day && entry.type === type && entry.order === order;

/** The goals of the first seven days. */
export class SevenDayGoalData {
  /** Whether the day's goals were asked for since the login. */
  static IsOpenSevenDayGoal = false;
  /**
   * While this is 0, days from 1 on count as still to come, unless their reward was already taken.
   */
  static SevenDayGoalDay = 0;
  static SevenDayGoalContent: SevenDayGoalEntry[] = [];
  static SevenDayGoalReward: SevenDayGoalEntry[] = [];
  static SevenDayGoalAlready: SevenDayGoalEntry[] = [];

  /**
   * Static fields are set from top to bottom, so this stands below the others in order to find
   * their starting values in place.
   */
  static readonly clear = freshAtLogout(this);

  static {
    // The new day's goals have not been looked at.
    atMidnight(() => (this.IsOpenSevenDayGoal = false));
  }

  static GReqActivitySeven(): void {
    this.IsOpenSevenDayGoal = true;
    query(ConfigProto.GReqActivitySeven, {}, ({ day, content, already_reward_ids, reward_ids }) => {
      this.SevenDayGoalDay = day;
      this.SevenDayGoalContent = content;
      this.SevenDayGoalAlready = already_reward_ids;
      this.SevenDayGoalReward = reward_ids;
      // Sent last, so that listeners already read the new day and lists.
      notify(lumo.ActivityCommand.SevenDayGoalCenter_Refresh);
    });
  }

  static GReqSevenReceiveReward(day: number, type: number, order: number): void {
    const answered = (): void => {
      this.PushSevenDayGoalReward(day, type, order);
      notify(lumo.ActivityCommand.SevenDayGoalCenter_Refresh);
    };
    request(
      ConfigProto.GReqSevenReceiveReward,
      { day, type, order },
      { answered, reads: () => this.GReqActivitySeven() },
    );
  }

  static PushSevenDayGoalReward(day: number, type: number, order: number): void {
    // The value is looked up before the entry is moved away below; afterwards one held only among
    // the rewards would be stored as 0.
    this.SevenDayGoalAlready.push({ day, type, order, value: this.GetSevenDayGoalValue(day, type, order) ?? 0 });
    for (const entry of this.SevenDayGoalReward.filter(is(day, type, order))) entry.day = NO_DAY;
  }

  static GetSevenDayGoalState(day: number, type: number, order: number): SDGRewardState {
    // A taken reward counts as taken whatever the day. Otherwise, on day 3, an entry of day 4 is
    // PreDate, and one of day 2 is CanGet if listed among the rewards and UnDone if not.
    if (this.SevenDayGoalAlready.some(is(day, type, order))) return SDGRewardState.HaveGot;
    if (day > this.SevenDayGoalDay) return SDGRewardState.PreDate;
    return this.SevenDayGoalReward.some(is(day, type, order)) ? SDGRewardState.CanGet : SDGRewardState.UnDone;
  }

  static GetSevenDayGoalValue(day: number, type: number, order: number): number | null {
    const all = [...this.SevenDayGoalContent, ...this.SevenDayGoalReward, ...this.SevenDayGoalAlready];
    return all.find(is(day, type, order))?.value ?? null;
  }

  /**
   * An open day's login counts even when UnDone, unlike tasks and gifts, which need CanGet.
   */
  static canReceiveSevenDayLogin(day: number): boolean {
    const state = this.GetSevenDayGoalState(day, KIND.login, 0);
    return day <= LAST_DAY && (state === SDGRewardState.UnDone || state === SDGRewardState.CanGet);
  }

  /**
   * The group only picks the rows. The entries of both groups have the same type, so within a day
   * their Order has to differ.
   */
  static canReceiveSevenDayTask(day: number, group: number): boolean {
    const tasks = lumo.GameConfig.select('ActivitySevenGoalTask', { Day: day, Type: group }) ?? [];
    return tasks.some(
      ({ Order }) => this.GetSevenDayGoalState(day, KIND.task, Number(Order)) === SDGRewardState.CanGet,
    );
  }

  static canReceiveSevenDayGift(day: number): boolean {
    const gifts = lumo.GameConfig.select('ActivitySevenGoalGift', { Day: day }) ?? [];
    return gifts.some(
      ({ Order }) => this.GetSevenDayGoalState(day, KIND.gift, Number(Order)) === SDGRewardState.CanGet,
    );
  }

  /** For the four tabs of a day: login, the two groups of tasks, gifts. */
  static getSevenDayRedPointStates(day: number): boolean[] {
    // The order is that of the tabs: the goal window uses the index to find the dot.
    return [
      this.canReceiveSevenDayLogin(day),
      this.canReceiveSevenDayTask(day, 1),
      this.canReceiveSevenDayTask(day, 2),
      this.canReceiveSevenDayGift(day),
    ];
  }

  static canReceiveSevenDay(day: number): boolean {
    return this.getSevenDayRedPointStates(day).includes(true);
  }
}
