/*
 * Keeps the progress through the goals of the first seven days and tells which rewards can be
 * taken. One request fills the current day and three lists of entries; a goal's state is then
 * found by looking for its day, type and order in those lists. The answer to a claim is booked
 * locally in the same lists, so the red dots, which rest on the same state lookup, follow it
 * without a new download.
 */
import { SDGRewardState } from '../../core/shared/activityTypes.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { SevenDayGoalEntry } from '../../net/messages.ts';
import { request } from '../../net/request.ts';

const KIND = { login: 0, task: 1, gift: 2 };
const LAST_DAY = 7;
/** An entry that is moved here matches no more. */
const NO_DAY = 999;

/**
 * The three numbers together are a goal's key. The comparison is strict, so a number given as text
 * matches nothing.
 */
const is = (day: number, type: number, order: number) => (entry: SevenDayGoalEntry) =>
  entry.day === day && entry.type === type && entry.order === order;

export const freshSevenDayGoals = () => ({
  /** Whether the day's goals were asked for since the login. */
  IsOpenSevenDayGoal: false,
  SevenDayGoalDay: 0,
  SevenDayGoalContent: [] as SevenDayGoalEntry[],
  SevenDayGoalReward: [] as SevenDayGoalEntry[],
  SevenDayGoalAlready: [] as SevenDayGoalEntry[],
  /** The targets of a new server that are taken, a bit for each. */
  NewServerData: 0,
});

/** The share of `ActivityData` for the goals of the first seven days. */
export const sevenDayGoals = {
  ...freshSevenDayGoals(),

  GReqActivitySeven(): void {
    // Set at the asking and not at the answer, so the dot that only urges a first look goes out at
    // once.
    this.IsOpenSevenDayGoal = true;
    request(ConfigProto.GReqActivitySeven, {}, ({ day, content, already_reward_ids, reward_ids }) => {
      this.SevenDayGoalDay = day;
      this.SevenDayGoalContent = content;
      this.SevenDayGoalAlready = already_reward_ids;
      this.SevenDayGoalReward = reward_ids;
      notify(lumo.ActivityCommand.SevenDayGoalCenter_Refresh);
    });
  },

  GReqSevenReceiveReward(day: number, type: number, order: number): void {
    const answered = (): void => {
      this.PushSevenDayGoalReward(day, type, order);
      notify(lumo.ActivityCommand.SevenDayGoalCenter_Refresh);
    };
    request(
      ConfigProto.GReqSevenReceiveReward,
      { day, type, order },
      { answered, reads: () => this.GReqActivitySeven() },
    );
  },

  PushSevenDayGoalReward(day: number, type: number, order: number): void {
    // The value has to be looked up before the loop below changes the day, since it may stand only
    // in the reward list.
    this.SevenDayGoalAlready.push({ day, type, order, value: this.GetSevenDayGoalValue(day, type, order) ?? 0 });
    // `filter` gives a new array but the same entry objects, so writing to them changes the stored
    // list.
    for (const entry of this.SevenDayGoalReward.filter(is(day, type, order))) entry.day = NO_DAY;
  },

  // The order of the tests matters: a taken reward stays taken whatever the day. With
  // `SevenDayGoalDay` at 2, an untaken goal of day 3 is `PreDate` even if the reward list names
  // it.
  GetSevenDayGoalState(day: number, type: number, order: number): SDGRewardState {
    if (this.SevenDayGoalAlready.some(is(day, type, order))) return SDGRewardState.HaveGot;
    if (day > this.SevenDayGoalDay) return SDGRewardState.PreDate;
    return this.SevenDayGoalReward.some(is(day, type, order)) ? SDGRewardState.CanGet : SDGRewardState.UnDone;
  },

  // The first list that knows the goal wins, content before the other two. Null means that none
  // does, while a value of 0 is kept.
  GetSevenDayGoalValue(day: number, type: number, order: number): number | null {
    const all = [...this.SevenDayGoalContent, ...this.SevenDayGoalReward, ...this.SevenDayGoalAlready];
    return all.find(is(day, type, order))?.value ?? null;
  },

  canReceiveSevenDayLogin(day: number): boolean {
    const state = this.GetSevenDayGoalState(day, KIND.login, 0);
    // A login needs no more than that its day has come, so `UnDone` counts here too, unlike for
    // tasks and gifts.
    return day <= LAST_DAY && (state === SDGRewardState.UnDone || state === SDGRewardState.CanGet);
  },

  canReceiveSevenDayTask(day: number, group: number): boolean {
    const tasks = lumo.GameConfig.select('ActivitySevenGoalTask', { Day: day, Type: group }) ?? [];
    return tasks.some(
      ({ Order }) => this.GetSevenDayGoalState(day, KIND.task, Number(Order)) === SDGRewardState.CanGet,
    );
  },

  canReceiveSevenDayGift(day: number): boolean {
    const gifts = lumo.GameConfig.select('ActivitySevenGoalGift', { Day: day }) ?? [];
    return gifts.some(
      ({ Order }) => this.GetSevenDayGoalState(day, KIND.gift, Number(Order)) === SDGRewardState.CanGet,
    );
  },

  /** For the four tabs of a day: login, the two groups of tasks, gifts. */
  getSevenDayRedPointStates(day: number): boolean[] {
    return [
      this.canReceiveSevenDayLogin(day),
      this.canReceiveSevenDayTask(day, 1),
      this.canReceiveSevenDayTask(day, 2),
      this.canReceiveSevenDayGift(day),
    ];
  },

  canReceiveSevenDay(day: number): boolean {
    return this.getSevenDayRedPointStates(day).includes(true);
  },

  IsShowSevenDayGoalRedPoint(): boolean {
    // Lit until the goals have been asked for, as there is nothing yet to judge by.
    return !this.IsOpenSevenDayGoal || lumo.RedPoint.isLit(lumo.RedPointType.ActivitySevenDayGoal);
  },

  /** The bar's button has its own rules for when it shows. */
  CheckSevenDayGoalIsOpen: (): boolean => true,

  reqNewServerData(): void {
    request(ConfigProto.GReqSevenTargetAlreadyReward, {}, ({ flag }) => {
      this.NewServerData = flag;
      notify(lumo.ActivityCommand.SingleRecharge_Refresh, undefined);
    });
  },
};
