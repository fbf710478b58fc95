// Events whose tasks count what a company does all over the game, from its first visit in the season on.
import type { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { ItemId } from '../../src/core/shared/itemTypes.ts';
import {
  type Activity,
  every,
  give,
  type Goods,
  kindOf,
  MINUTE,
  MoneyEvent,
  pay,
  type Plan,
  type Player,
  refuse,
  seasonal,
  table,
  when,
} from '../kit/index.ts';
import type { Happenings } from '../kit/happenings.ts';
import { runs } from './timetable.ts';

interface TaskRow {
  TaskId: number;
  TargetId: number;
  TaskKey: string;
  Condition: { value: number };
}

interface RewardRow {
  TargetId: number;
  Index: number;
  Reward: Goods;
}

interface TaskPlan extends Plan {
  tasks: () => readonly TaskRow[];
  rewards: () => readonly RewardRow[];
  /** Tells the client that its tasks have moved, so that it asks for the details. */
  tellFresh: (player: Player) => void;
}

export interface TaskEvent extends Activity {
  records(player: Player): { task_id: number; value: number; reward_value: number; status: number }[];
  claim(player: Player, taskId: number): void;
  /** How often an exchange was made. */
  made(player: Player, type: number): number;
  exchange(player: Player, type: number, price: Goods, goods: Goods, limit: number): void;
}

/** The groups of the repeatable tasks open with these. */
const OPENS_WITH: Record<number, number | undefined> = { 5: 3, 6: 4 };
const LARGEST = 2_000_000_000;
const ONLINE_STEP = 5;

const counters: ((player: Player, key: string, count: number) => void)[] = [];

export function taskEvent(type: ActivityTyps, { tasks, rewards, tellFresh, ...plan }: TaskPlan): TaskEvent {
  const event = runs(type, plan);
  const progress = seasonal(`tasks-${type}`, () => ({
    counts: {} as Record<string, number | undefined>,
    taken: [] as number[],
    /** What claims of repeatable tasks have used up, by the task. */
    used: {} as Record<number, number | undefined>,
    /** Exchanges, by their type. */
    made: {} as Record<number, number | undefined>,
  }));
  // A repeatable task counts the same thing under a name of its own.
  const keyOf = ({ TaskKey }: TaskRow): string => TaskKey.replace('Repeat', '');
  const valueOf = (player: Player, task: TaskRow): number => progress(player).counts[keyOf(task)] ?? 0;
  const isOpen = (player: Player, { TargetId, Condition }: TaskRow): boolean => {
    const before = tasks().filter((one) => one.TargetId === OPENS_WITH[TargetId]);
    return Condition.value > 0 && before.every((one) => valueOf(player, one) >= one.Condition.value);
  };

  counters.push((player, key, count) => {
    const counted = tasks().filter((task) => keyOf(task) === key);
    if (!counted.length || !event.isOn(player)) return;
    const { counts } = progress(player);
    const before = counts[key] ?? 0;
    counts[key] = Math.min(LARGEST, before + count);
    if (counted.some((task) => task.TargetId in OPENS_WITH || before < task.Condition.value)) tellFresh(player);
  });

  return {
    ...event,
    records: (player) =>
      tasks().map((task) => ({
        task_id: task.TaskId,
        value: valueOf(player, task),
        reward_value: progress(player).used[task.TaskId] ?? 0,
        status: Number(progress(player).taken.includes(task.TaskId)),
      })),

    claim(player, taskId) {
      event.require(player);
      const task = tasks().find(({ TaskId }) => TaskId === taskId) ?? refuse('refused.task');
      const { taken, used } = progress(player);
      const isRepeatable = task.TargetId in OPENS_WITH;
      const left = valueOf(player, task) - (used[taskId] ?? 0);
      if (taken.includes(taskId)) refuse('refused.giftTaken');
      if (left < task.Condition.value || !isOpen(player, task)) refuse('refused.task');
      const place = tasks().filter(({ TargetId, TaskId }) => TargetId === task.TargetId && TaskId <= taskId).length;
      if (isRepeatable) used[taskId] = (used[taskId] ?? 0) + task.Condition.value;
      else taken.push(taskId);
      const reward = rewards().find(({ TargetId, Index }) => TargetId === task.TargetId && Index === place);
      give(player, reward!.Reward, MoneyEvent.TaskAward);
    },

    made: (player, type) => progress(player).made[type] ?? 0,

    exchange(player, type, price, goods, limit) {
      event.require(player);
      const { made } = progress(player);
      if ((made[type] ?? 0) >= limit) refuse('refused.noExchange');
      pay(player, price, MoneyEvent.EventExchange);
      give(player, goods, MoneyEvent.EventExchange);
      made[type] = (made[type] ?? 0) + 1;
    },
  };
}

/** Two events share these tables: their tasks have their own ranges of numbers, the repeatable ones serve both. */
export const medalTasks = (from: number): TaskRow[] =>
  table('MedalCollectTask').filter(({ TaskId, TargetId }) => {
    const number = TaskId % 1000;
    return TargetId in OPENS_WITH || (number > from && number <= from + 20);
  });

export const medalRewards = () => table('MedalCollectReward');

// ── What is counted ────────────────────────────────────────────────────────────────────────────────────────────────

function count(player: Player, key: string, amount: number): void {
  if (kindOf(player) === 'rival') return;
  for (const add of counters) add(player, key, amount);
}

/** What the game tells of anyway, by the tasks' keys. */
const TOLD = {
  bankCredit: 'bankCredit',
  staffTrained: 'allStaffLevel',
  stockIncome: 'stockIncome',
  charityDonation: 'charityDonation',
  exchangeSilverNum: 'exchangeSilverNum',
  missionWon: 'pveWin',
  researchCount: 'researchCount',
  shipIncome: 'shipIncome',
  dividend: 'dividend',
  friendCoopTime: 'friendCoopTime',
  joinClanBattle: 'joinClanBattle',
  investCash: 'investCash',
  joinClanGroupBuying: 'joinClanGroupBuying',
  joinClanLandMark: 'joinClanLandMark',
  auctionTimes: 'auctionTimes',
  carAuctionTimes: 'carAuctionTimes',
  staffPoachTimes: 'staffPoachTimes',
} as const satisfies { [N in keyof Happenings]?: string };

for (const [name, key] of Object.entries(TOLD) as [keyof typeof TOLD, string][]) {
  when(name, (player, details) => count(player, key, 'count' in details ? details.count : 1));
}

when('money', (player, { money, change, reason }) => {
  // The other holders' money comes under the same name, but only the boss pays from his own pocket.
  if (reason === MoneyEvent.CompanyAddCapital && money === 'personalCash' && change < 0)
    count(player, 'addCapitalNum', 1);
  if ((money === 'gold' || money === 'bindingGold') && change < 0) count(player, 'consumptionGold', -change);
});

when('recharge', (player, { goods }) => {
  count(player, 'storedGold', goods.Gold);
  count(player, 'storedGoldTimes', 1);
});

every('online-time', ONLINE_STEP * MINUTE, (player) => count(player, 'onlineTime', ONLINE_STEP));

/** Hears of the blessings that come in, wherever they come from. */
export function whenBlessed(listener: (player: Player, count: number) => void): void {
  when('item', (player, { id, change }) => void (id === ItemId.Blessing && change > 0 && listener(player, change)));
}
