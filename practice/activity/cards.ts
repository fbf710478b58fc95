import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { CARDTYPE, IGoldType } from '../../src/core/shared/paidGoods.ts';
import { sells } from '../cashier/orders.ts';
import {
  corner,
  DAY,
  dayOf,
  due,
  every,
  give,
  type Goods,
  happened,
  MINUTE,
  MoneyEvent,
  type Player,
  refuse,
  settingIn,
  share,
  table,
  when,
} from '../kit/index.ts';
import { mayOpenItself, ON_ENTERING, runs } from './timetable.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    /** The venture fund was emptied. */
    createfundCount: object;
  }
}

const DAYS: Record<number, number> = {
  [CARDTYPE.DAYCARD]: 1,
  [CARDTYPE.WEEKCARD]: 7,
  [CARDTYPE.MONTHCARD]: 30,
  [CARDTYPE.YEARCARD]: 365,
};
const NAMES: Record<number, string> = {
  [CARDTYPE.DAYCARD]: 'Day',
  [CARDTYPE.WEEKCARD]: 'Week',
  [CARDTYPE.MONTHCARD]: 'Month',
  [CARDTYPE.YEARCARD]: 'Year',
};
/** What the fund may pay without any card. */
const FIRST_LIMIT = 200_000;
/** As the client counts: a minute is whole a little early. */
const GRACE = 5;
const STEP = 10 * MINUTE;

const setting = (key: string): number => settingIn('System', key);

// ── Cards ──────────────────────────────────────────────────────────────────────────────────────────────────────────

interface Held {
  type: number;
  until: number;
  /** When its reward was last taken. */
  taken: number;
}

export const privileges = corner('privilege-cards', () => ({ cards: [] as Held[] }));

const isTakenToday = (player: Player, { taken }: Held): boolean => taken > 0 && dayOf(taken) === dayOf(player.seconds);

export const cardList = (player: Player) => ({
  list: privileges(player).cards.map((card) => ({
    card_type: card.type,
    card_time: Math.max(0, card.until - player.seconds),
    can_reward: Number(card.type !== CARDTYPE.DAYCARD && isTakenToday(player, card)),
    card_reward_time: card.taken,
  })),
});

/** A card that still runs lasts longer by the new one. All but a day's let the fund pay more, too. */
export function addCard(player: Player, type: number): void {
  collectInto(player, 'online');
  const { cards } = privileges(player);
  let card = cards.find((one) => one.type === type);
  if (!card) cards.push((card = { type, until: 0, taken: 0 }));
  card.until = Math.max(card.until, player.seconds) + DAYS[type] * DAY;
  if (type !== CARDTYPE.DAYCARD) fund(player).most += setting(`${NAMES[type]}_Card_Fund_Limit`);
}

sells(IGoldType.card, {
  deliver(player, { SubType }) {
    addCard(player, SubType);
    player.push('GResPrivilegeCardList', cardList(player));
    player.push('GResRoleVentureFund', fundOf(player));
  },
});

/** Whether a card still has a reward to come. */
export function hasCardInUse(player: Player, type: number): boolean {
  const card = privileges(player).cards.find((one) => one.type === type);
  return card !== undefined && card.until > Math.max(player.seconds, card.taken + setting('Day_Card_Reward_CD'));
}

export function takeCardReward(player: Player, type: number): void {
  const card = privileges(player).cards.find((one) => one.type === type && one.until > player.seconds);
  if (!card) return refuse('refused.noCard');
  const isEarly =
    type === CARDTYPE.DAYCARD
      ? card.taken > 0 && player.seconds - card.taken < setting('Day_Card_Reward_CD')
      : isTakenToday(player, card);
  if (isEarly) refuse('refused.cardEarly');
  card.taken = player.seconds;
  const why = type === CARDTYPE.YEARCARD ? MoneyEvent.YearCardAddGold : MoneyEvent.MonthCardAddGold;
  give(player, table('PrivilegeCard').find(({ Type }) => Type === type)?.Reward as Goods, why);
}

// ── The venture fund ───────────────────────────────────────────────────────────────────────────────────────────────

export const fund = corner('venture-fund', () => ({
  paid: 0,
  held: 0,
  most: FIRST_LIMIT,
  since: 0,
  isEntering: false,
}));

/** The best of the company's own speed and those of its cards. */
function speedOf(player: Player, mode: 'online' | 'offline'): number {
  const speed = mode === 'online' ? 'OnlineSpeed' : 'OfflineSpeed';
  const held = privileges(player).cards.filter(({ until }) => until > player.seconds);
  return Math.max(
    setting(`Startup_Fund_${speed}`),
    ...held.map(({ type }) => setting(`${NAMES[type]}_Card_Fund_${speed}`)),
  );
}

/** Counts the whole minutes since the last time. */
function collectInto(player: Player, mode: 'online' | 'offline'): void {
  const own = fund(player);
  own.since ||= player.seconds;
  const minutes = Math.max(0, Math.floor((player.seconds - own.since + GRACE) / MINUTE));
  own.since += minutes * MINUTE;
  own.held = Math.min(own.held + minutes * speedOf(player, mode), own.most - own.paid);
}

when('login', (player) => {
  collectInto(player, 'offline');
  fund(player).isEntering = true;
});
every('venture-fund', STEP, (player) => collectInto(player, 'online'));

function fundOf(player: Player) {
  collectInto(player, 'online');
  const { paid: cash, held: cash_tmp, most: fund_max } = fund(player);
  return { cash, cash_tmp, fund_max };
}

const tellFund = (player: Player): void => player.push('GResRoleVentureFund', fundOf(player));
const fundIsTold = due('venture-fund-told', tellFund);

/**
 * A well filled fund that is told of while the client loads opens its screen. Where another may do so, or where it is
 * small change to the company, it is told of when the city stands.
 */
export function tellFundAtEntrance(player: Player): void {
  const [own, told] = [fund(player), fundOf(player)];
  const wouldOpen = own.isEntering && told.cash_tmp >= setting('Startup_Fund_Auto_Open');
  const isSmallChange = 100 * told.cash_tmp < player.role.cash;
  const isQuiet = wouldOpen && (isSmallChange || !mayOpenItself(player, ActivityTyps.ActivityFund));
  own.isEntering = false;
  if (isQuiet) fundIsTold.after(player, ON_ENTERING, {});
  else tellFund(player);
}

export function emptyFund(player: Player) {
  collectInto(player, 'online');
  const own = fund(player);
  if (own.held <= 0) refuse('refused.fundEmpty');
  give(player, { cash: own.held }, MoneyEvent.VentureFundCollect);
  own.paid += own.held;
  own.held = 0;
  happened(player, 'createfundCount', {});
  return fundOf(player);
}

/** Leaves so much to collect, and nothing after it. */
export function nearlyEmptyFund(player: Player, held: number): void {
  Object.assign(fund(player), { held, paid: fund(player).most - held, since: player.seconds });
}

// ── The growth funds ───────────────────────────────────────────────────────────────────────────────────────────────

const FUNDS = [1, 2, 3];

export const investments = corner('growth-funds', () => ({
  bought: [] as number[],
  claimed: [] as [number, number][],
}));

export const growthFunds = runs(ActivityTyps.GrowthFund, {
  listed: () => null,
  unasked: (player, tell) => tell('GResFundList', fundList(player)),
});

const fundList = (player: Player) => ({
  list: FUNDS.map((type) => ({
    type,
    bought: investments(player).bought.includes(type),
    index: investments(player).claimed.flatMap(([fundType, index]) => (fundType === type ? [index] : [])),
  })),
});

// ── What a grown company has ───────────────────────────────────────────────────────────────────────────────────────

share('privilege-cards', [], (player, { kind }) => {
  if (kind !== 'tycoon') return;
  addCard(player, CARDTYPE.MONTHCARD);
  fund(player).held = 42_000;
  Object.assign(investments(player), { bought: [1], claimed: [1, 2, 3].map((index) => [1, index]) });
});
