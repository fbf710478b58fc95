// Companies on the bourse and what their shares cost. Prices are in hundredths, and follow from the clock alone.
import type { BourseGrade, BourseLinePoint, ListingReview } from '../../data/schema/messages.d.ts';
import { onDayOf } from '../../src/core/shared/clanHours.ts';
import { BourseTradeType, ListingStatus } from '../../src/market/bourse/bourseTypes.ts';
import {
  corner,
  DAY,
  dayOf,
  diceFor,
  HOUR,
  MINUTE,
  type Player,
  refuse,
  type Row,
  settingIn,
  share,
  table,
  valueIn,
  type World,
} from '../kit/index.ts';
import { wave } from './quotes.ts';

export const PLATES = [1, 2, 3, 4];
const FIRST_CODE = 600101;
/** The waves of a price: their length in seconds of trading, and how far they carry. */
const WAVES = [
  [40 * HOUR, 0.06],
  [5 * HOUR, 0.035],
  [HOUR, 0.016],
  [12 * MINUTE, 0.007],
  [45, 0.003],
];
/** A young stock gains so much of its issue price a day, for so many days. */
const GROWTH = { perDay: 0.025, days: 60 };
const DAILY_LIMIT = 0.1;
const BOOK_DEPTH = 5;
const NEWS = { good: 420801, bad: 420811, kinds: 3, from: 0.015 };

export const listing = corner('listing', () => ({
  status: ListingStatus.None,
  /** When the review ends. */
  time: 0,
  reviews: [] as ListingReview[],
  plate: 0,
  code: 0,
  level: 1,
  issuePrice: 0,
  highest: 0,
  /** Shares that investors have taken up. */
  financed: 0,
  /** When it was listed; null for one that is for ever on its first day. */
  since: null as number | null,
}));

export const bourseSetting = (key: string): number => settingIn('BourseSystem', key);

export const isListed = (company: Player): boolean => listing(company).status >= ListingStatus.Listed;

export const levelOf = (company: Player): Row<'BoursePriceLevel'> =>
  table('BoursePriceLevel')[listing(company).level - 1];

export const listedCompanies = (world: World): Player[] =>
  world.companies.filter(isListed).sort((a, b) => listing(a).code - listing(b).code);

/** A stock has the id of its company. */
export function issuerOf(world: World, stockId: number | null): Player {
  const company = world.playerOf(stockId ?? 0);
  return company && isListed(company) ? company : refuse('refused.notListed');
}

export function goPublic(company: Player, plate: number, issuePrice: number, since: number | null): void {
  const code = FIRST_CODE + 7 * company.world.companies.filter(isListed).length;
  Object.assign(listing(company), {
    status: ListingStatus.Listed,
    plate,
    code,
    issuePrice,
    highest: issuePrice,
    since,
  });
}

function hoursOn(time: number): { opens: number; closes: number } {
  const hours = String(valueIn('BourseSystemStr', 'Bourse_Open_Time')).split('*');
  const [opens, closes] = hours.map((clock) => onDayOf(time, clock));
  return { opens, closes };
}

export function isTradingAt(time: number): boolean {
  const { opens, closes } = hoursOn(time);
  return time >= opens && time <= closes;
}

/** A stock's day, as far as it has come at that time. */
export function tradingDay(company: Player, time: number) {
  const { issuePrice, since, code } = listing(company);
  const { opens, closes } = hoursOn(time);
  const [today, span] = [dayOf(time), closes - opens];
  const age = today - dayOf(since ?? time);
  const gone = Math.min(time, closes) - opens;
  const interval = bourseSetting('Price_Line_Chart_Interval');

  // The nights are left out, so each day begins where the last one ended.
  const drift = (second: number): number => {
    const swing = WAVES.reduce(
      (sum, [length, reach]) => sum + reach * wave(`share ${code}`, length, today * span + second),
      0,
    );
    return issuePrice * (1 + GROWTH.perDay * Math.min(GROWTH.days, age - 1 + second / span)) * (1 + swing);
  };
  const close = age > 0 ? Math.round(drift(0)) : issuePrice;
  const [floor, ceiling] = [Math.ceil(close * (1 - DAILY_LIMIT)), Math.floor(close * (1 + DAILY_LIMIT))];
  const priceAt = (second: number): number =>
    age > 0 && second >= 0 ? Math.min(ceiling, Math.max(floor, Math.round(drift(second)))) : close;
  const points = age > 0 && gone >= 0 ? Math.floor(gone / interval) + 1 : 0;
  const point = (n: number): BourseLinePoint => ({ time: opens + n * interval, price: priceAt(n * interval) });

  return {
    close,
    open: priceAt(0),
    price: priceAt(gone),
    newest: points ? point(points - 1) : null,
    line: () => Array.from({ length: points }, (_, n) => point(n)),
  };
}

type TradingDay = ReturnType<typeof tradingDay>;

export function rangeOf({ price }: TradingDay, line: readonly BourseLinePoint[]): { high: number; low: number } {
  const prices = [price, ...line.map((point) => point.price)];
  return { high: Math.max(...prices), low: Math.min(...prices) };
}

/** From one level of the order book to the next. */
export const spreadAt = (price: number): number => Math.max(1, Math.round(price / 500));

/** What the rivals bid and ask around a price. */
export function rivalGrades(price: number, time: number): BourseGrade[] {
  const dice = diceFor('book', price, Math.floor(time / 10));
  return [BourseTradeType.Buy, BourseTradeType.Sell].flatMap((type) =>
    Array.from({ length: BOOK_DEPTH }, (_, n) => ({
      type,
      price: price + (type === BourseTradeType.Buy ? -1 : 1) * (n + 1) * spreadAt(price),
      num: 100 * dice.between(40, 400 + 150 * n),
    })),
  );
}

/** The text that explains a marked move, or 0. */
export function newsOf({ price, close }: TradingDay): number {
  if (Math.abs(price / close - 1) < NEWS.from) return 0;
  return (price > close ? NEWS.good : NEWS.bad) + (close % NEWS.kinds);
}

/** The dearest stock of each plate that has any. */
export function plateLeaders({ world, seconds }: Player): { plate: number; company: Player; price: number }[] {
  const dearestFirst = listedCompanies(world)
    .map((company) => ({ company, plate: listing(company).plate, price: tradingDay(company, seconds).price }))
    .sort((a, b) => b.price - a.price);
  return PLATES.flatMap((plate) => dearestFirst.find((one) => one.plate === plate) ?? []);
}

/** The rival whose stock is still being subscribed. */
const NEWCOMER = 39;

/** All rivals are listed who are of the level for it. The players have going public still before them. */
export const listingShare = share('listing', [], (company, { kind, level, dice }) => {
  const n = company.world.rivals.indexOf(company);
  if (kind !== 'rival' || level < bourseSetting('Company_Listing_Need_Level')) return;
  const since = n === NEWCOMER ? null : company.seconds - 2 * GROWTH.days * DAY;
  goPublic(company, PLATES[n % PLATES.length], level * dice.between(30, 55), since);
});
