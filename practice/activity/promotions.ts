// Promotions with a button of their own: funds, presales, new buildings, gifts against the clock.
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import {
  asRewards,
  corner,
  DAY,
  due,
  every,
  give,
  type Goods,
  items,
  midnight,
  MINUTE,
  MoneyEvent,
  named,
  pay,
  type Player,
  refuse,
  seasonOf,
  sendReward,
  together,
  when,
  type World,
} from '../kit/index.ts';
import { mayOpenItself, ON_ENTERING, runs } from './timetable.ts';

// ── The super fund ─────────────────────────────────────────────────────────────────────────────────────────────────

interface Fund {
  /**
   * Gold that must have been recharged while the event is on. It is only compared, never used up,
   * so a recharge of 300 opens the first two funds.
   */
  need: number;
  /**
   * The price in gold, paid on buying.
   */
  spend: number;
  /**
   * What each day brings. The first entry is day 1, the day of buying itself.
   */
  days: readonly Goods[];
}

/**
 * A fund's type is its place here plus one, and purchases are stored under that number, so the
 * order must stay.
 */
const FUNDS: readonly Fund[] = [
  { need: 60, spend: 100, days: [60, 60, 80].map((bindingGold) => ({ bindingGold, silver: 200 })) },
  { need: 300, spend: 300, days: [150, 180, 240].map((bindingGold) => ({ bindingGold, ...items([9053, 2]) })) },
  { need: 980, spend: 800, days: [400, 450, 600].map((bindingGold) => ({ bindingGold, ...items([9024, 1]) })) },
];

export const superFund = runs(ActivityTyps.SuperFund, {
  button: 'SuperFundBtn',
  unasked: (player, tell) => tell('GResSuperFoundation', fundsOf(player)),
  details: (player, tell) => tell('GResSuperFoundation', fundsOf(player)),
});

/** By the kind of fund: the day on which it was bought, and the days that are claimed. */
const funds = superFund.progress(() => ({
  recharge: 0,
  bought: {} as Record<number, { since: number; taken: number[] } | undefined>,
}));

/**
 * Days that can be claimed by now, with `since` being the midnight before the purchase. On the day
 * of buying this is 0 + 1 = 1, two midnights later 2 + 1 = 3. Rounding keeps the number whole
 * should midnights not lie exactly a DAY apart. It is not capped at the length of the fund.
 */
const daysPaid = (player: Player, since: number): number => Math.round((midnight(player.seconds) - since) / DAY) + 1;

function fundsOf(player: Player) {
  const { start: start_time, end: end_time } = seasonOf(player);
  const { recharge, bought } = funds(player);
  const list = FUNDS.map(({ need, spend, days }, place) => {
    const own = bought[place + 1];
    // A number of days here, which hides the imported `due` inside this callback. A fund that is
    // not bought has 0, so all its days show state 0.
    const due = own ? daysPaid(player, own.since) : 0;
    // 2 is a day already taken, 1 a day that can be claimed, and 0 one that is still to come.
    // Taken is asked first, since a taken day also lies within `due`.
    const stateOf = (day: number): number => (own?.taken.includes(day) ? 2 : day <= due ? 1 : 0);
    const list_ = days.map((goods, n) => ({ day: n + 1, reward_state: stateOf(n + 1), rewards: asRewards(goods) }));
    return { type: place + 1, is_bought: Number(Boolean(own)), need_recharge: need, spend, list: list_ };
  });
  return { start_time, buy_end_time: end_time, end_time, recharge, list };
}

// Gold recharged while the event is off does not count towards a fund.
when('recharge', (player, { goods }) => {
  if (superFund.isOn(player)) funds(player).recharge += goods.Gold;
});

/**
 * Buys a fund once per type, if enough was recharged. The purchase is noted only after the
 * payment, so a payment that throws leaves the fund unbought. Buying also sets the timer that
 * mails the unclaimed days when the season ends.
 */
export function buyFund(player: Player, type: number): void {
  superFund.require(player);
  const { recharge, bought } = funds(player);
  const fund = FUNDS[type - 1] ?? refuse('refused.noFund');
  if (bought[type] || recharge < fund.need) refuse('refused.noFund');
  pay(player, { gold: fund.spend }, MoneyEvent.GrowthFundBuy);
  // Midnight is stored and not the moment of buying, so the second day opens at the next midnight,
  // even for a fund bought late in the evening.
  bought[type] = { since: midnight(player.seconds), taken: [] };
  fundEnds.at(player, seasonOf(player).end, { type });
}

/** An event may end before the fund's last day: what has been paid for and not been claimed comes by mail. */
function sendRest(player: Player, { type }: { type: number }): void {
  // Reached from the timer and from `seasonLeft`, possibly both for one fund. All days are marked
  // as taken before the letter goes out, so the second call finds nothing left and stops. A type
  // that was never bought also collects its goods into `rest`, but the test for `own` keeps them
  // from being sent.
  const own = funds(player).bought[type];
  const rest = (FUNDS[type - 1]?.days ?? []).flatMap((goods, n) => (own?.taken.includes(n + 1) ? [] : goods));
  if (!own || !rest.length) return;
  own.taken = FUNDS[type - 1].days.map((_, n) => n + 1);
  sendReward(player, 'promotions.fund', together(...rest));
}
const fundEnds = due('super-fund-ends', sendRest);
// Leaving a season settles every type at once, without waiting for the timer. Funds that were not
// bought fall through.
when('seasonLeft', (player) => FUNDS.forEach((_, place) => sendRest(player, { type: place + 1 })));

/**
 * Gives one day's goods while the event is on. Missed days stay open and may be claimed later in
 * any order, each once.
 */
export function claimFund(player: Player, type: number, day: number): void {
  superFund.require(player);
  const own = funds(player).bought[type] ?? refuse('refused.noFund');
  const goods = FUNDS[type - 1]?.days.at(day - 1);
  // `at` counts from the end for negative places, so day 0 would find the last day's goods. That
  // is why `day < 1` is tested although goods were found.
  if (!goods || day < 1 || day > daysPaid(player, own.since) || own.taken.includes(day)) refuse('refused.noFund');
  give(player, goods, MoneyEvent.RechargeFundMoney);
  own.taken.push(day);
}

// ── Buildings ──────────────────────────────────────────────────────────────────────────────────────────────────────

const PRESALE = { building: 2057, card: 5700 };
const PROMOTED = 2053;

export const presale = runs(ActivityTyps.Presell, {
  button: 'PresellBtn',
  listed: () => ({}),
  unasked: (player, tell) => tell('GResPresellActivity', presaleOf(player)),
  details: (player, tell) => tell('GResPresellActivity', presaleOf(player)),
});

/**
 * Three periods that follow each other without a gap: the presale lasts as long as the season, the
 * exchange the next 3 days, and the sale the 7 days after that, from `end + 3 * DAY` to `end + 10
 * * DAY`.
 */
function presaleOf(player: Player) {
  const { start, end } = seasonOf(player);
  return {
    item_type: PRESALE.building,
    exchange_item_type: PRESALE.card,
    presell_start_time: start,
    presell_end_time: end,
    exchange_start_time: end,
    exchange_end_time: end + 3 * DAY,
    buy_start_time: end + 3 * DAY,
    buy_end_time: end + 10 * DAY,
  };
}

runs(ActivityTyps.BuildingAdvertisement, {
  button: 'BuildingAdvertisementView',
  details: (player, tell) =>
    tell('GResBuildingAdvertisement', { building_type: PROMOTED, main_title: named('promotions.buildings') }),
});

// ── Reward for numbers ─────────────────────────────────────────────────────────────────────────────────────────────

const MEMBERS_GIFT: Goods = { bindingGold: 200, silver: 1000, ...items([9024, 1]) };
const FOOTBALL = { price: 20, goods: { bindingGold: 60, silver: 500, ...items([9024, 1], [9053, 3]) } };

/** Only that they have signed up is kept, never with which numbers. */
const signedUp = corner('signed-up', () => ({ member: 0, football: 0 }));

export const football = runs(ActivityTyps.FootBallInfo, {
  button: 'FootBallInfo',
  details: (player, tell) =>
    tell('GResSuperFootballFestivalInfo', {
      is_join: Number(signedUp(player).football === seasonOf(player).start),
      money: FOOTBALL.price,
      rewards: asRewards(FOOTBALL.goods),
    }),
});

export function joinFootball(player: Player): void {
  football.require(player);
  const { start } = seasonOf(player);
  // What is kept is the start of the season in which the player joined. A season with another
  // start no longer matches, so he can join again without anything being reset.
  if (signedUp(player).football === start) refuse('refused.signedUp');
  pay(player, { gold: FOOTBALL.price }, MoneyEvent.FootBallInfo);
  give(player, FOOTBALL.goods, MoneyEvent.FootBallInfo);
  signedUp(player).football = start;
}

const VIP = 6;
const membership = runs(ActivityTyps.SuperVip, {
  listed: () => null,
  unasked(player, tell) {
    // The offer is sent only to those who can take it: VIP level 6 or above, and not yet rewarded.
    // `rewardMember` tests the same two conditions again.
    const is_display = Number(player.role.vip_level >= VIP && !signedUp(player).member);
    if (is_display) tell('GResSuperMemberInfo', { is_display, propaganda: 0, rewards: asRewards(MEMBERS_GIFT) });
  },
});

export function rewardMember(player: Player): void {
  membership.require(player);
  if (player.role.vip_level < VIP || signedUp(player).member) refuse('refused.signedUp');
  give(player, MEMBERS_GIFT, MoneyEvent.GiftPackReceive);
  // The time serves as the mark, since any number but 0 counts as rewarded. Unlike `football` it
  // is not compared with a season, so a later season does not open it again.
  signedUp(player).member = player.seconds;
}

// ── Gifts against the clock ────────────────────────────────────────────────────────────────────────────────────────

/** Each round begins on the clock, and is followed by a pause. */
const ROUND = 4 * MINUTE;
/**
 * Gifts can be grabbed in the first three minutes of a round. The fourth is the pause.
 */
const OPEN = 3 * MINUTE;
const GIFTS = 30;
const GRABBED: Goods = { silver: 150, ...items([9052, 2]) };

const giftRounds = runs(ActivityTyps.JonSendGift, {
  button: 'JonSendGiftBtn',
  details(player, tell) {
    // Opening the view makes the player an onlooker and notes which round he has been told of, so
    // the ticker below does not tell him the same round again.
    Object.assign(watching(player), { isHere: true, told: currentRound(player.world).start });
    tell('GResJonGiftDetail', roundOf(player));
  },
});
/**
 * Kept for each player. `won` and `told` hold the start of a round, which serves as its name, so
 * neither has to be cleared when a new one begins.
 */
const watching = corner('gift-rounds-watched', () => ({ isHere: false, won: 0, told: 0 }));
/**
 * Kept for the world: all players draw on the same number of gifts.
 */
const rounds = corner('gift-rounds', () => ({ start: 0, number: 0 }));

/**
 * Rounds start at multiples of 240 seconds, so at second 1000 the round is that of 960. No timer
 * fills the gifts up: the first call in a new round sets the number back to 30. The stored object
 * itself is returned, so lowering its `number` counts for everybody.
 */
function currentRound(world: World) {
  const own = rounds(world);
  const start = Math.floor(world.seconds / ROUND) * ROUND;
  return own.start === start ? own : Object.assign(own, { start, number: GIFTS });
}

/**
 * With a round from 960 and the time at 1000, 140 seconds are left and the next round starts at
 * 1200. In the pause the time left is held at 0, which the callers read as closed.
 */
function roundOf(player: Player) {
  const { start, number } = currentRound(player.world);
  return {
    number,
    round_left_time: Math.max(0, start + OPEN - player.seconds),
    next_start_time: start + ROUND,
    haved_reward: Number(watching(player).won === start),
  };
}

/**
 * Takes one gift from the shared number, at most one per player and round. Being too late, having
 * one already or finding none left gives false and no refusal; only an event that is off is
 * refused.
 */
export function grabGift(player: Player): boolean {
  giftRounds.require(player);
  const round = currentRound(player.world);
  const { round_left_time, haved_reward } = roundOf(player);
  if (!round_left_time || haved_reward || round.number < 1) return false;
  round.number--;
  watching(player).won = round.start;
  give(player, GRABBED, MoneyEvent.GiftPackReceive);
  return true;
}

/**
 * Ends the updates for this player. What he won and was told stays.
 */
export const leaveGifts = (player: Player): void => void (watching(player).isHere = false);

// Others grab as well. Whoever looks on sees the number fall, and the next round begin.
every('gift-rounds', 5, (player) => {
  const { isHere, told } = watching(player);
  if (!isHere || !giftRounds.isOn(player)) return;
  const round = currentRound(player.world);
  // A new round is told in full, and the tick ends there. `details` writes the new start into
  // `told`, so later ticks go on to the falling number.
  if (round.start !== told) return giftRounds.tell(player);
  // The number falls by itself only in a lively world, while the round is open, and never below 0.
  if (!player.world.isLively || !roundOf(player).round_left_time || round.number < 1) return;
  round.number--;
  player.push('GResJonGiftNumber', { number: round.number });
});

// ── The turn of the year ───────────────────────────────────────────────────────────────────────────────────────────

const NEW_YEAR: Goods = { bindingGold: 88, silver: 888, ...items([9024, 1], [9053, 2]) };

export const newYear = runs(ActivityTyps.NewYearGift, { listed: () => ({}) });
const newYearGift = newYear.progress(() => ({ isTaken: false }));
/** Until then the tutorial leads. */
const FIRST_LEVEL = 6;

every('new-year', ON_ENTERING, (player) => {
  // Being told does not count as taking: until the gift is taken, a later run may announce it
  // again.
  if (!newYear.isOn(player) || newYearGift(player).isTaken || player.role.company_level < FIRST_LEVEL) return;
  if (mayOpenItself(player, ActivityTyps.NewYearGift)) announceNewYear(player);
});

/**
 * Only shows what the gift holds. Nothing is given or marked here; `takeNewYearGift` does both.
 */
export const announceNewYear = (player: Player): void =>
  player.push('GResCountDownMessage', { is_reward: 1, rewards: asRewards(NEW_YEAR) });

export function takeNewYearGift(player: Player): void {
  newYear.require(player);
  const own = newYearGift(player);
  // The mark is set after giving, so a second request in the same event stops here.
  if (own.isTaken) refuse('refused.giftTaken');
  give(player, NEW_YEAR, MoneyEvent.GiftPackReceive);
  own.isTaken = true;
}
