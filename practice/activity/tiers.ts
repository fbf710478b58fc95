/*
 * Runs the events that reward a player for recharging, spending or working up to set goals.
 * Listeners on recharge, money, openBriefcase and skillLearned raise stored counters; a Ladder
 * turns a counter into the tiers a client is told of and pays each tier once. Every event comes
 * from runs, which is handed the functions that list it and send its message, and whose progress
 * supplies the ladder's counter unless daily does. The week of recharges and the single recharges
 * keep counters of another shape and so have claims of their own.
 */
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { IGoldType } from '../../src/core/shared/paidGoods.ts';
import {
  asRewards,
  corner,
  daily,
  DAY,
  give,
  type Goods,
  items,
  midnight,
  MoneyEvent,
  type Player,
  refuse,
  type Row,
  seasonOf,
  table,
  when,
} from '../kit/index.ts';
import { staffOf } from '../staff/roster.ts';
import { runs } from './timetable.ts';

/**
 * Merges the event into the kit's own Happenings interface, so that the listener for skillLearned
 * at the end type-checks.
 */
declare module '../kit/happenings.ts' {
  interface Happenings {
    /** One of the staff has learned a skill. */
    skillLearned: object;
  }
}

/** What is to be reached, and what it brings. */
type Step = readonly [goal: number, goods: Goods];

interface Progress {
  sum: number;
  /** The tiers that were claimed, from 1. */
  taken: number[];
}

/**
 * This is a function and not a shared constant because claims push into taken: each fresh progress
 * needs an array of its own.
 */
const nothing = (): Progress => ({ sum: 0, taken: [] });

/** Rewards for reaching so much of something. */
class Ladder {
  /**
   * A tier is known by its place in steps, counted from 1, and taken stores that number.
   * Reordering or inserting steps therefore changes which rewards count as claimed.
   */
  constructor(
    readonly steps: readonly Step[],
    readonly progress: (player: Player) => Progress,
    private readonly why: MoneyEvent = MoneyEvent.EventReward,
  ) {}

  /** As most messages tell of them. */
  tiers(player: Player) {
    const { taken } = this.progress(player);
    return this.steps.map(([condition, goods], place) => {
      const type = place + 1;
      return { type, condition, alreadly_reward: Number(taken.includes(type)), rewards: asRewards(goods) };
    });
  }

  /**
   * The checks run before anything is given, and the tier is marked only after give has returned,
   * so a refusal leaves it open. They rely on refuse not returning. A type outside the steps finds
   * no entry and is refused as too short. The sum is not reduced by a claim: with 1000 reached,
   * the tiers at 300 and 980 can both be taken. Callers whose count lives elsewhere pass it as
   * reached.
   */
  claim(player: Player, type: number, reached = this.progress(player).sum): void {
    const { taken } = this.progress(player);
    const [goal, goods] = this.steps[type - 1] ?? refuse('refused.tierShort');
    if (taken.includes(type)) refuse('refused.tierTaken');
    if (reached < goal) refuse('refused.tierShort');
    give(player, goods, this.why);
    taken.push(type);
  }
}

const period = (player: Player) => {
  const { start: start_time, end: end_time } = seasonOf(player);
  return { start_time, end_time };
};

// ── Gold that is recharged ─────────────────────────────────────────────────────────────────────────────────────────

const { AccumulateRecharge, EveryRecharge, TotalRecharge, NewSerialRecharge } = ActivityTyps;

/** A young server leaves these tiers to the client's table. */
const isYoung = (player: Player): boolean => seasonOf(player).name === 'opening';

export const accumulated = runs(AccumulateRecharge, {
  listed: () => null,
  unasked: (player, tell) => tell('GResAccumulateRecharge', accumulatedOf(player)),
});
/**
 * The ladder has to come after its run, since it takes the progress from it. The run's own
 * callbacks may name things declared further down, because they are called only later.
 */
export const accumulatedLadder = new Ladder(
  table('NewServerAccumulateRecharge').map((row) => [row.AccumulateRecharge, row.Reward as Goods]),
  accumulated.progress(nothing),
  MoneyEvent.AccumulateRechargeReceive,
);

/**
 * Claimed tiers travel as one string, so [1, 3] becomes '1,3'. In the opening season the rewards
 * are sent empty, while the sum and the claims still follow the ladder's own steps.
 */
function accumulatedOf(player: Player) {
  const { sum, taken } = accumulatedLadder.progress(player);
  const tiers = accumulatedLadder
    .tiers(player)
    .map(({ type, condition: money, rewards }) => ({ type, money, rewards }));
  return {
    end_time: period(player).end_time,
    recharge_sum: sum,
    reward_type: taken.join(),
    rewards: isYoung(player) ? [] : tiers,
  };
}

export const everyRecharge = runs(EveryRecharge, {
  details: (player, tell) => tell('GResEveryRecharge', everyRechargeOf(player)),
});
/** The drawings are those of the buildings that are promoted: their pages lead here. */
export const everyLadder = new Ladder(
  [
    [60, { silver: 200, ...items([9052, 1]) }],
    [300, { bindingGold: 60, ...items([9054, 2]) }],
    [980, { bindingGold: 180, ...items([9023, 1], [5300, 1]) }],
    [1980, { bindingGold: 400, ...items([9024, 1], [5400, 1]) }],
    [3280, { bindingGold: 700, ...items([9043, 1], [5700, 1]) }],
  ],
  daily('every-recharge', nothing),
  MoneyEvent.AccumulateRechargeReceive,
);
/**
 * This message calls the claimed mark flag, so alreadly_reward is renamed while the other fields
 * of the tier pass through.
 */
const everyRechargeOf = (player: Player) => ({
  ...period(player),
  spend_num: everyLadder.progress(player).sum,
  info: everyLadder.tiers(player).map(({ alreadly_reward: flag, ...tier }) => ({ ...tier, flag })),
});

/** Those whose message only tells of a total. */
function total(type: ActivityTyps, steps: readonly Step[], why?: MoneyEvent) {
  // The callback reads told, which is assigned two statements later; that works because it isn't
  // called while the run is being made. Leaving out why passes undefined to Ladder, whose default
  // reason then applies.
  const run = runs(type, { details: (player, tell) => tell('GResTotalActivity', told(player)) });
  const ladder = new Ladder(steps, run.progress(nothing), why);
  const told = (player: Player) => ({
    activity_type: type,
    ...period(player),
    total: ladder.progress(player).sum,
    infos: ladder.tiers(player),
  });
  return { run, ladder, told };
}

const totalRecharge = total(
  TotalRecharge,
  [
    [300, { bindingGold: 50, ...items([9053, 2]) }],
    [980, { bindingGold: 150, ...items([9052, 3]) }],
    [1980, { bindingGold: 320, ...items([9023, 2]) }],
    [6480, { bindingGold: 1000, car: [{ id: 5, etime: 7 * DAY }] }],
  ],
  MoneyEvent.AccumulateRechargeReceive,
);

// ── Recharges on several days ──────────────────────────────────────────────────────────────────────────────────────

const GOALS = [60, 60, 120, 120, 180, 180, 300];
/**
 * One gift for each entry of GOALS, matched by place, so both lists must keep the same length and
 * order.
 */
const DAILY_GIFTS: Goods[] = [
  { silver: 200, ...items([9054, 1]) },
  { silver: 200, ...items([9052, 1]) },
  { bindingGold: 30, ...items([9055, 2]) },
  { bindingGold: 30, ...items([9053, 2]) },
  { bindingGold: 50, ...items([9022, 2]) },
  { bindingGold: 50, ...items([9052, 3]) },
  { bindingGold: 90, ...items([9023, 2]) },
];
/**
 * The first number is how many days have reached their goal. It is also the key that a claim sends
 * and that the added list stores, unlike the place numbers of a Ladder.
 */
const ADDED: Step[] = [
  [3, { bindingGold: 60, ...items([9023, 1]) }],
  [5, { bindingGold: 120, ...items([9042, 1]) }],
  [7, { bindingGold: 240, ...items([9024, 2]) }],
];
const KIND = { ofDay: 1, added: 2 };

/** It takes a week of its own, which no season cuts short. */
const streak = corner('serial-recharge', () => ({
  start: 0,
  paid: [] as number[],
  days: [] as number[],
  added: [] as number[],
}));

const serialRecharge = runs(NewSerialRecharge, {
  // Listing the event goes through weekOf and streakOf, so merely showing it can begin a new week.
  listed(player) {
    const { start_time: start_date, end_time: end_date } = weekOf(player);
    return { start_date, end_date };
  },
  details: (player, tell) => tell('GResNewSerialRecharge', serialOf(player)),
});

/**
 * Gives the player's current week, starting a new one at today's midnight once seven days are
 * over. The start of 0 lies long past, so the first call always sets up paid with its seven zeros.
 * The stored object is changed in place but its arrays are replaced, so take them from a fresh
 * call and don't keep them across a week's end.
 */
export function streakOf(player: Player) {
  const own = streak(player);
  if (player.seconds >= midnight(own.start, GOALS.length)) {
    Object.assign(own, { start: midnight(player.seconds), paid: GOALS.map(() => 0), days: [], added: [] });
  }
  return own;
}

const weekOf = (player: Player) => {
  const { start } = streakOf(player);
  // The end is the last second of the seventh day, one before the midnight at which streakOf
  // starts anew.
  return { start_time: start, end_time: midnight(start, GOALS.length) - 1 };
};

/**
 * The days need not follow each other: with 60, 0 and 120 paid on the first three days, two have
 * reached their goals.
 */
const reachedDays = (paid: readonly number[]): number => GOALS.filter((goal, day) => paid[day] >= goal).length;

function serialOf(player: Player) {
  const { paid, days, added } = streakOf(player);
  return {
    ...weekOf(player),
    day: reachedDays(paid),
    every_info: GOALS.map((condition, place) => ({
      day: place + 1,
      condition,
      spend: paid[place],
      alreadly_reward: Number(days.includes(place + 1)),
      rewards: asRewards(DAILY_GIFTS[place]),
    })),
    added_info: ADDED.map(([condition, goods]) => ({
      condition,
      alreadly_reward: Number(added.includes(condition)),
      rewards: asRewards(goods),
    })),
  };
}

/** On the last day, what was missed is made up first. */
function countDay(player: Player, gold: number): void {
  const { start, paid } = streakOf(player);
  // Rounding keeps the result a whole index even if two midnights are not an exact multiple of DAY
  // apart, and the minimum keeps it inside the seven days.
  const today = Math.min(GOALS.length - 1, Math.round((midnight(player.seconds) - start) / DAY));
  let rest = gold;
  if (today === GOALS.length - 1) {
    // Fills the gaps from the first day on, the last day's own goal included. If only day 2 (goal
    // 60) and day 7 (goal 300) are unpaid, 200 gold puts 60 on day 2 and 140 on day 7. What is
    // left once all goals are met is added to the last day below.
    for (const [day, goal] of GOALS.entries()) {
      const part = Math.min(rest, Math.max(0, goal - paid[day]));
      paid[day] += part;
      rest -= part;
    }
  }
  paid[today] += rest;
}

export function claimSerial(player: Player, flag: number, key: number): void {
  serialRecharge.require(player);
  const { paid, days, added } = streakOf(player);
  const isDaily = flag === KIND.ofDay;
  const taken = isDaily ? days : added;
  const extra = ADDED.find(([needed]) => needed === key);
  // For a daily gift the key is the day from 1 to 7; otherwise it is 3, 5 or 7 days reached. An
  // unknown key is refused: a day out of range compares undefined with undefined, which is false,
  // and an unknown bonus leaves extra undefined.
  const isReached = isDaily ? paid[key - 1] >= GOALS[key - 1] : extra && reachedDays(paid) >= key;
  if (taken.includes(key)) refuse('refused.tierTaken');
  if (!isReached) refuse('refused.tierShort');
  give(player, isDaily ? DAILY_GIFTS[key - 1] : extra?.[1], MoneyEvent.AccumulateRechargeReceive);
  taken.push(key);
}

// ── Single recharges ───────────────────────────────────────────────────────────────────────────────────────────────

const singleRecharge = runs(ActivityTyps.SingleRecharge, {
  listed: () => null,
  unasked: (player, tell) => tell('GResSingleRechargeActivity', singlesOf(player)),
});
/**
 * Counts, for each size, the recharges whose reward is still to be claimed. There are no goals or
 * tiers here: every matching recharge earns one more claim.
 */
const singles = singleRecharge.progress(() => ({ waiting: {} as Record<number, number | undefined> }));

/** The web's rows stand for all platforms. */
const WEB = 3;
/**
 * Joins each reward row to its price through BuyGoldId. A row without such goods gets a price of
 * 0. The price is what countRecharge later matches a purchase against.
 */
const sizes = () =>
  table('NewServerSingleRecharge')
    .filter(({ Platform }) => Platform === WEB)
    .map(({ Index, BuyGoldId, Reward }) => ({
      type: Index,
      money: table('BuyGold').find(({ Idx }) => Idx === BuyGoldId)?.Money ?? 0,
      goods: Reward as Goods,
    }));

const singlesOf = (player: Player) => ({
  end_time: period(player).end_time,
  reward: sizes().map(({ type, money, goods }) => {
    const times = singles(player).waiting[type] ?? 0;
    // In the opening season the message carries only the counts, with money at 0 and no rewards.
    return isYoung(player) ? { type, times, money: 0 } : { type, times, money, rewards: asRewards(goods) };
  }),
});

/**
 * Both an unknown size and one with no recharge waiting are refused. The count falls only after
 * the goods are given, so one recharge pays once.
 */
export function claimSingle(player: Player, type: number): void {
  singleRecharge.require(player);
  const { waiting } = singles(player);
  const size = sizes().find((one) => one.type === type);
  if (!size || !waiting[type]) return refuse('refused.tierShort');
  give(player, size.goods, MoneyEvent.AccumulateRechargeReceive);
  waiting[type]--;
}

// ── Doubled gold ───────────────────────────────────────────────────────────────────────────────────────────────────

const RATES = [
  { vip_level: 0, addition: 100, limit_num: 1 },
  { vip_level: 4, addition: 120, limit_num: 2 },
  { vip_level: 7, addition: 150, limit_num: 2 },
  { vip_level: 10, addition: 200, limit_num: 3 },
];

const goldDouble = runs(ActivityTyps.GoldDouble, {
  details: (player, tell) => tell('GResGoldDoubleMessage', { message: RATES, reward: doubled(player).sizes }),
});
const doubled = goldDouble.progress(() => ({ sizes: [] as number[] }));

/** The event's bonus for these goods where it beats the usual one; each size has it so many times. */
export function doublingBonus(player: Player, { Idx, Gold }: Row<'BuyGold'>, usual: number): number {
  // The rates rise by vip_level, so the last one that fits is the best: level 5 gets 120 percent
  // twice per size. 300 gold then brings floor(300 * 120 / 100) = 360 if the usual bonus is
  // smaller.
  const rate = RATES.findLast(({ vip_level }) => vip_level <= player.role.vip_level);
  const bonus = rate ? Math.floor((Gold * rate.addition) / 100) : 0;
  if (!goldDouble.isOn(player) || !rate || bonus <= usual) return usual;
  const { sizes: past } = doubled(player);
  if (past.filter((size) => size === Idx).length >= rate.limit_num) return usual;
  // Asking for the bonus uses up one of its times, so call this once for each purchase and not to
  // preview a price. When the usual bonus is as good, nothing is used up.
  past.push(Idx);
  return bonus;
}

// ── Gold that is spent ─────────────────────────────────────────────────────────────────────────────────────────────

/** The tutorial points at the third tab of the activity centre, so until its end this one stays out. */
const TUTORIAL_ENDS = 6;

export const spending = runs(ActivityTyps.SpendGold, {
  listed: ({ role }) => (role.company_level >= TUTORIAL_ENDS ? {} : null),
  unasked: (player, tell) => tell('GResAccumulateSpendGold', spendingOf(player)),
});
export const spendingLadder = new Ladder(
  [
    [100, { silver: 300, ...items([9054, 2]) }],
    [500, { bindingGold: 40, ...items([9053, 2]) }],
    [1500, { bindingGold: 120, ...items([9023, 2]) }],
    [4000, { bindingGold: 300, ...items([9024, 1]) }],
    [10000, { bindingGold: 800, car: [{ id: 6, etime: 7 * DAY }] }],
  ],
  spending.progress(nothing),
);
const spendingOf = (player: Player) => ({
  end_time: period(player).end_time,
  spend_sum: spendingLadder.progress(player).sum,
  rewards: spendingLadder.tiers(player),
});

export const consumption = runs(ActivityTyps.TotalConsume, {
  details: (player, tell) => tell('GResConsumeInfo', consumptionOf(player)),
});
export const consumptionLadder = new Ladder(
  [
    [200, { silver: 400, ...items([9052, 2]) }],
    [1000, { bindingGold: 80, ...items([9055, 3]) }],
    [2000, { bindingGold: 160, ...items([9022, 3]) }],
    [5000, { bindingGold: 400, ...items([9023, 3]) }],
    [12000, { bindingGold: 1000, ...items([9044, 1]) }],
  ],
  consumption.progress(nothing),
);
/**
 * The client is told of claims by their goals and not by tier numbers, so taken [1, 3] is sent as
 * [200, 2000].
 */
function consumptionOf(player: Player) {
  const { start_time: activitystartTime, end_time: activityendTime } = period(player);
  const { sum: allConsume, taken } = consumptionLadder.progress(player);
  return {
    activitystartTime,
    activityendTime,
    allConsume,
    alreadyGetList: taken.map((type) => consumptionLadder.steps[type - 1][0]),
    dataInfos: consumptionLadder.tiers(player).map(({ condition, rewards }) => ({ condition, rewards })),
  };
}

// ── Work ───────────────────────────────────────────────────────────────────────────────────────────────────────────

export const briefcases = runs(ActivityTyps.CompanyGift, {
  details: (player, tell) =>
    tell('GResCompanyGiftActivity', {
      ...period(player),
      spend_sum: briefcaseLadder.progress(player).sum,
      info: briefcaseLadder.tiers(player),
    }),
});
export const briefcaseLadder = new Ladder(
  [
    [1, { silver: 100, ...items([9052, 1]) }],
    [5, { silver: 300, ...items([9053, 1]) }],
    [10, { bindingGold: 30, ...items([9052, 3]) }],
    [25, { bindingGold: 80, ...items([9023, 1]) }],
    [50, { bindingGold: 180, ...items([9024, 1]) }],
  ],
  briefcases.progress(nothing),
);

const research = total(ActivityTyps.TotalChipResearch, [
  [1, { silver: 100 }],
  [5, { silver: 300, ...items([9054, 1]) }],
  [15, { bindingGold: 40, ...items([9052, 2]) }],
  [30, { bindingGold: 90, ...items([9023, 1]) }],
]);
const skills = total(ActivityTyps.LearnSkill, [
  [1, { silver: 200 }],
  [3, { silver: 400, ...items([9055, 1]) }],
  [8, { bindingGold: 50, ...items([9054, 3]) }],
  [15, { bindingGold: 120, ...items([9024, 1]) }],
]);

export const totals = [totalRecharge, research, skills];

const STAFF: { level: number; count: number; goods: Goods }[] = [
  { level: 5, count: 3, goods: { silver: 200, ...items([9054, 1]) } },
  { level: 10, count: 5, goods: { silver: 500, ...items([9055, 2]) } },
  { level: 20, count: 5, goods: { bindingGold: 60, ...items([9056, 1]) } },
  { level: 30, count: 8, goods: { bindingGold: 150, ...items([9024, 1]) } },
  { level: 40, count: 10, goods: { bindingGold: 320, ...items([9043, 1]) } },
];
/**
 * What has been reached is counted from the present staff for each message and not stored. The
 * tiers overlap, since staffAt takes everyone at or above a level: an employee of level 40 counts
 * for all five.
 */
export const staffUpgrade = runs(ActivityTyps.StaffUpgrade, {
  details: (player, tell) =>
    tell('GResStaffUpgradeActivity', {
      ...period(player),
      info: staffLadder.tiers(player).map((tier, place) => {
        return { ...tier, level: STAFF[place].level, finish: staffAt(player, STAFF[place].level) };
      }),
    }),
});
const staffLadder = new Ladder(
  STAFF.map(({ count, goods }) => [count, goods]),
  staffUpgrade.progress(nothing),
);
const staffAt = (player: Player, level: number): number =>
  staffOf(player).filter((staff) => staff.level >= level).length;

/**
 * Passes the live count in place of the ladder's sum, which nothing raises for this event. Should
 * the staff shrink before a claim, the tier is out of reach again. For an unknown type Infinity
 * counts nobody, and the ladder then refuses the claim.
 */
export const claimStaff = (player: Player, type: number): void =>
  staffLadder.claim(player, type, staffAt(player, STAFF[type - 1]?.level ?? Infinity));

// ── What feeds the counters ────────────────────────────────────────────────────────────────────────────────────────

/** Some of these events open to a company later than others: all count, and those that are on tell. */
export function countRecharge(player: Player, { RechargeGold, Money, Type }: Row<'BuyGold'>): void {
  // Outside the quiet season the sums grow without asking whether each event is on, so a recharge
  // made early still counts once an event opens. Only the messages below ask isOn.
  if (seasonOf(player).name === 'quiet') return;
  for (const ladder of [accumulatedLadder, everyLadder, totalRecharge.ladder]) {
    ladder.progress(player).sum += RechargeGold;
  }
  countDay(player, RechargeGold);
  // Only goods of the plain recharge type can earn a single reward, and their price must equal
  // that of a listed size. Other goods still feed the ladders and the day's count.
  const size = Type === IGoldType.recharge && sizes().find(({ money }) => money === Money);
  if (size) singles(player).waiting[size.type] = (singles(player).waiting[size.type] ?? 0) + 1;
  // The messages come after all counters have been raised, so each tells of the new totals.
  if (accumulated.isOn(player)) player.push('GResAccumulateRecharge', accumulatedOf(player));
  if (singleRecharge.isOn(player)) player.push('GResSingleRechargeActivity', singlesOf(player));
  if (everyRecharge.isOn(player)) player.push('GResEveryRecharge', everyRechargeOf(player));
  if (totalRecharge.run.isOn(player)) player.push('GResTotalActivity', totalRecharge.told(player));
  if (serialRecharge.isOn(player)) player.push('GResNewSerialRecharge', serialOf(player));
}
when('recharge', (player, { goods }) => countRecharge(player, goods));

/**
 * One check on spending covers both ladders and both messages, so consumption counts exactly when
 * spending is on. Gold must arrive as a positive amount.
 */
export function countSpending(player: Player, gold: number): void {
  if (!spending.isOn(player)) return;
  for (const ladder of [spendingLadder, consumptionLadder]) ladder.progress(player).sum += gold;
  player.push('GResAccumulateSpendGold', spendingOf(player));
  player.push('GResConsumeInfo', consumptionOf(player));
}
// A change below zero is an expense, so its sign is turned: -50 of either kind of gold counts as
// 50 spent. Income is ignored. Research counts payments and not their size, so one costing 500
// adds 1.
when('money', (player, { money, change, reason }) => {
  if (change >= 0) return;
  if (money === 'gold' || money === 'bindingGold') countSpending(player, -change);
  // Each research costs silver, whatever comes of it.
  if (reason === MoneyEvent.BuildingChipResearch && research.run.isOn(player)) research.ladder.progress(player).sum++;
});
// One happening may stand for several briefcases; without a count it stands for one.
when('openBriefcase', (player, { count = 1 }) => {
  if (briefcases.isOn(player)) briefcaseLadder.progress(player).sum += count;
});
// Skills learned while the event is off are not made up later, unlike recharges.
when('skillLearned', (player) => {
  if (skills.run.isOn(player)) skills.ladder.progress(player).sum++;
});
