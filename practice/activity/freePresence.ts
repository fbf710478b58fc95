/*
 * Rewards players for being there: in stages for time online, once for a festival, and for login
 * days in total and in a row. The three `runs` entries turn stored progress into the client's
 * messages. `onlineTime` and `loginDays` bring that progress up to now before they return it, so
 * even a mere look can change it. Progress should therefore be read through them and not straight
 * from `hourglass` or `calendar`. Cash in the online and login-day gifts passes through
 * `sizedFor`, which fits it to the company's level.
 */
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import {
  asRewards,
  corner,
  daily,
  DAY,
  every,
  type Goods,
  items,
  midnight,
  type Player,
  seasonOf,
  share,
  table,
  when,
} from '../kit/index.ts';
import { runs } from './timetable.ts';

// ── Gifts for staying online ──

/** Companies with an expected income up to this get the cash that a gift names, larger ones more in proportion. */
const MODEST = 10_000_000;

/** A large company has to feel a gift as well. */
export function sizedFor({ role }: Player, gift: Goods): Goods {
  // Levels count from 1, rows from 0. An expected income of 25 million turns 20000 cash into
  // 50000; up to 10 million the factor stays 1. The rest of the gift is left as it is.
  const { Income } = table('CompanyLevel')[role.company_level - 1];
  return gift.cash ? { ...gift, cash: Math.round(gift.cash * Math.max(1, Income / MODEST)) } : gift;
}

const STAGES: readonly { seconds: number; gift: Goods }[] = [
  { seconds: 20, gift: { cash: 20000, silver: 50 } },
  { seconds: 35, gift: { silver: 80, item: [{ id: 9052, num: 1 }] } },
  { seconds: 45, gift: { bindingGold: 5, item: [{ id: 9053, num: 1 }] } },
  {
    seconds: 55,
    gift: {
      bindingGold: 10,
      silver: 150,
      ...items([9054, 2], [9055, 2]),
    },
  },
];

/** `spent` is the time in the game since the stage began, as counted until `seen`. */
const hourglass = daily('online-gift', () => ({ stage: 1, spent: 0, seen: 0 }));

/**
 * Stages count from 1. Past the last one there is no row and this throws, so `isEnd` has to be
 * ruled out first.
 */
export const stageGift = (player: Player, stage: number): Goods => sizedFor(player, STAGES[stage - 1].gift);

/** The day's progress, counted up to now. */
export function onlineTime(player: Player) {
  const own = hourglass(player);
  // A `seen` of 0 means that nothing was counted yet; without the test the whole clock time would
  // be added. In stage 2 with 10 seconds spent, 25 are still lacking.
  if (own.seen) own.spent += player.seconds - own.seen;
  own.seen = player.seconds;
  const lack = Math.max(0, (STAGES.at(own.stage - 1)?.seconds ?? 0) - own.spent);
  return { own, lack: own.stage > STAGES.length ? 0 : lack, isEnd: own.stage > STAGES.length };
}

// Whoever was away starts counting where he left.
when('login', (player) => void (hourglass(player).seen = player.seconds));
// Login moves `seen` to now and drops what was not counted by then, so counting regularly keeps
// that loss small.
every('online-gift', 5, (player) => void onlineTime(player));

export const onlineGift = runs(ActivityTyps.OLAward, {
  details(player, tell) {
    const { own, lack, isEnd } = onlineTime(player);
    const { start, end } = seasonOf(player);
    tell('GResOnlineGift', {
      start_time: start,
      end_time: end,
      type: Math.min(own.stage, STAGES.length),
      lack_time: lack,
      is_end: Number(isEnd),
      infos: STAGES.map(({ seconds, gift }, place) => {
        return { type: place + 1, condition: seconds, rewards: asRewards(sizedFor(player, gift)) };
      }),
    });
  },
});

// ── A gift for coming during the festival ──

export const FESTIVAL_GIFT: Goods = { bindingGold: 20, silver: 200, item: [{ id: 9022, num: 1 }] };

export const festivalLogin = runs(ActivityTyps.FestivalLogin, {
  button: 'FestivalLogin',
  details(player, tell) {
    const { start, end } = seasonOf(player);
    tell('GResFestivalLoginActivity', {
      start_time: start,
      end_time: end,
      display_time: start - DAY,
      rewards: asRewards(FESTIVAL_GIFT),
      isSuccess: festivalGift(player).isTaken ? 2 : 1,
    });
  },
});
export const festivalGift = festivalLogin.progress(() => ({ isTaken: false }));

// ── Many login days, and days in a row ──

const [TOTAL, IN_A_ROW] = [1, 2];
const ROUND = 14;

const DAYS: readonly { type: number; days: number; gift: Goods }[] = [
  { type: TOTAL, days: 1, gift: { cash: 30000, silver: 50 } },
  { type: TOTAL, days: 3, gift: { silver: 150, item: [{ id: 9052, num: 1 }] } },
  { type: TOTAL, days: 5, gift: { bindingGold: 10, item: [{ id: 9053, num: 1 }] } },
  {
    type: TOTAL,
    days: 10,
    gift: {
      bindingGold: 30,
      ...items([9054, 5], [9055, 5]),
    },
  },
  { type: IN_A_ROW, days: 2, gift: { silver: 100, cash: 50000 } },
  { type: IN_A_ROW, days: 5, gift: { bindingGold: 15, item: [{ id: 9022, num: 1 }] } },
  { type: IN_A_ROW, days: 7, gift: { bindingGold: 20, car: [{ id: 2, etime: 3 * DAY }] } },
];

// Seasons are shorter than it takes to earn these.
const calendar = corner('login-days', () => ({ began: 0, last: 0, total: 0, inARow: 0, taken: [] as string[] }));

/**
 * These strings are what `taken` stores, so a row whose type or days change no longer counts as
 * claimed.
 */
const keyOf = ({ type, days }: { type: number; days: number }): string => `${type}:${days}`;

/** Today counts. After two weeks all begins anew. */
export function loginDays(player: Player) {
  const own = calendar(player);
  const today = midnight(player.seconds);
  // A new calendar comes here too, as its `began` is 0. Clearing `last` keeps a streak from
  // running on into the new round: today becomes day 1 of both counts.
  if (today >= own.began + ROUND * DAY) Object.assign(own, { began: today, last: 0, total: 0, inARow: 0, taken: [] });
  if (own.last === today) return own;
  // `last` must still hold the earlier day here. If that was yesterday, a streak of 2 becomes 3;
  // after a longer gap it is 1 again.
  own.inARow = own.last === midnight(player.seconds, -1) ? own.inARow + 1 : 1;
  own.total++;
  return Object.assign(own, { last: today });
}

/** What is due for so many days: 0 not yet, 1 now, 2 taken. */
export function loginState(player: Player, row: { type: number; days: number }): number {
  // A missed day can put an unclaimed reward for days in a row back to 0, while the total only
  // grows within a round.
  const { taken, total, inARow } = loginDays(player);
  if (taken.includes(keyOf(row))) return 2;
  return Number((row.type === TOTAL ? total : inARow) >= row.days);
}

export const loginRow = (type: number, days: number) => DAYS.find((row) => row.type === type && row.days === days);
/**
 * This neither checks that the row is due nor pays it out, so `loginState` has to be 1 beforehand.
 */
export const takeLoginRow = (player: Player, row: { type: number; days: number }) =>
  void loginDays(player).taken.push(keyOf(row));

export const cumulativeLogin = runs(ActivityTyps.CumulativeLogin, {
  details(player, tell) {
    const { began, total, inARow } = loginDays(player);
    tell('GResTotalAndContinuationLogin', {
      activitystartTime: began,
      activityendTime: began + ROUND * DAY,
      totalDay: total,
      continuationDay: inARow,
      rewards: DAYS.map((row) => {
        return {
          type: row.type,
          days: row.days,
          state: loginState(player, row),
          rewards: asRewards(sizedFor(player, row.gift)),
        };
      }),
    });
  },
});

share('login-days', [], (player, { kind }) => {
  if (kind !== 'tycoon') return;
  // The first look today makes this 5 days in total and 3 in a row, so the rewards for 5 in total
  // and for 2 in a row are due at once.
  Object.assign(calendar(player), {
    began: midnight(player.seconds, -6),
    last: midnight(player.seconds, -1),
    total: 4,
    inARow: 2,
    taken: ['1:1', '1:3'],
  });
});
