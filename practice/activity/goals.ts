// The goals of a company's first week.
import type { SevenDayGoalEntry } from '../../data/schema/messages.d.ts';
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { frontierOf } from '../contest/athletics.ts';
import { loginDay } from '../company/age.ts';
import {
  corner,
  due,
  every,
  type Goods,
  midnight,
  MoneyEvent,
  pay,
  type Player,
  refuse,
  sendReward,
  table,
  together,
  when,
} from '../kit/index.ts';
import { staffOf } from '../staff/roster.ts';
import { counts, measure } from '../task/measures.ts';

export const KIND = { login: 0, task: 1, gift: 2 };
export const LAST_DAY = 7;

interface Taken {
  day: number;
  type: number;
  order: number;
}

const week = corner('seven-day-goals', () => ({
  taken: [] as Taken[],
  /** So many were due when the button was last lit. */
  lit: 0,
}));

/** How many there are from a level on; with level 1, all. */
counts('allStaffLevel', (player, least) => staffOf(player).filter(({ level }) => level >= least).length);
counts('clanPve', (player, type) => Number(frontierOf(player).type > type));

const entry = (day: number, type: number, order: number, value = 0): SevenDayGoalEntry => ({ day, type, order, value });

export function goalsOf(player: Player) {
  const day = loginDay(player);
  const { taken } = week(player);
  const isTaken = (one: Taken): boolean =>
    taken.some((other) => other.day === one.day && other.type === one.type && other.order === one.order);
  const tasks = table('ActivitySevenGoalTask').map(({ Day, Order, TaskKey, Condition: { type, value } }) => {
    const progress = measure(player, TaskKey, type);
    return { ...entry(Day, KIND.task, Order, progress), isDone: progress >= value };
  });
  const logins = table('ActivitySevenGoalLogin').map(({ Day }) => entry(Day, KIND.login, 0));
  const due = [...logins, ...tasks.filter(({ isDone }) => isDone)].filter((one) => one.day <= day && !isTaken(one));
  const plain = ({ day, type, order, value }: SevenDayGoalEntry) => entry(day, type, order, value);
  return {
    day,
    content: tasks.map(plain),
    reward_ids: due.map(plain),
    already_reward_ids: taken.map((one) => entry(one.day, one.type, one.order)),
  };
}

/** What an entry gives. Gifts are paid for first. */
export function claimGoal(player: Player, { day, type, order }: Taken): Goods {
  const { day: today, reward_ids, already_reward_ids } = goalsOf(player);
  const isThis = (one: Taken): boolean => one.day === day && one.type === type && one.order === order;
  if (today > LAST_DAY || day > today || already_reward_ids.some(isThis)) refuse('refused.goalNotYet');
  const cell = type === KIND.gift ? buy(player, day, order) : reward_ids.some(isThis) && rewardOf({ day, type, order });
  if (!cell) return refuse('refused.goalNotYet');
  week(player).taken.push({ day, type, order });
  return together(cell as Goods);
}

function rewardOf({ day, type, order }: Taken): unknown {
  if (type === KIND.login) return table('ActivitySevenGoalLogin').find(({ Day }) => Day === day)?.Reward;
  return table('ActivitySevenGoalTask').find(({ Day, Order }) => Day === day && Order === order)?.Reward;
}

function buy(player: Player, day: number, order: number): unknown {
  const gift = table('ActivitySevenGoalGift').find(({ Day, Order }) => Day === day && Order === order);
  if (!gift) return refuse('refused.goalNotYet');
  pay(player, { gold: Math.ceil((gift.OriginalPrice * gift.Discount) / 1000) }, MoneyEvent.SevenDayGoalGift);
  return gift.Gift;
}

/** What was earned in the week and not taken comes by mail. */
const weekEnds = due('seven-day-goals-end', (player) => {
  // The server may have been opened anew since.
  if (loginDay(player) <= LAST_DAY) return awaitEnd(player);
  const { reward_ids } = goalsOf(player);
  if (!reward_ids.length) return;
  week(player).taken.push(...reward_ids.map(({ day, type, order }) => ({ day, type, order })));
  sendReward(player, 'goal.week', together(...reward_ids.map((one) => rewardOf(one) as Goods)));
});

function awaitEnd(player: Player): void {
  const daysLeft = LAST_DAY + 1 - loginDay(player);
  if (daysLeft > 0 && !weekEnds.pending(player).length) weekEnds.at(player, midnight(player.seconds, daysLeft), {});
}
when('founded', awaitEnd);
when('login', awaitEnd);

/** Play goes on elsewhere while a goal is reached, so the button lights up by itself. */
every('seven-day-goals', 15, (player) => {
  if (!player.world.isLively || loginDay(player) > LAST_DAY) return;
  const due = goalsOf(player).reward_ids.length;
  const red_point_type = RedPointType.ActivitySevenDayGoal;
  if (due > week(player).lit) player.push('GResRedPointInfo', { red_point_type, red_point_id: 1 });
  if (due !== week(player).lit) week(player).lit = due;
});
