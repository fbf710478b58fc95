// Treasures in shares: rounds of a few minutes with pauses between them, one series after another.
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import {
  asRewards,
  corner,
  dueInWorld,
  every,
  type Goods,
  MINUTE,
  MsgRule,
  named,
  type Player,
  rivalsAct,
  seasonOf,
  sendMail,
  together,
  type World,
} from '../kit/index.ts';
import { runs } from './timetable.ts';

export interface Treasure {
  key: number;
  itemId: number;
  num: number;
  /** Gold for a share. */
  onePrice: number;
  /** Shares. */
  timeLimit: number;
}

/**
 * A round starts every ten minutes and runs for eight, so the sixth ends 58 minutes after the
 * series began and is drawn at minute 59.
 */
const [ROUND, PAUSE, ROUNDS, EACH] = [8 * MINUTE, 2 * MINUTE, 6, 4];
const STEP = ROUND + PAUSE;
/** So long after a round its treasures are drawn. */
const SUSPENSE = MINUTE;
/** A series begins in its third round, so that there is something to look back on. */
const BEHIND = 2 * STEP + MINUTE;

const CATALOGUE: readonly Omit<Treasure, 'key'>[] = [
  { itemId: 9072, num: 1, onePrice: 10, timeLimit: 60 },
  { itemId: 9053, num: 20, onePrice: 4, timeLimit: 40 },
  { itemId: 9104, num: 5, onePrice: 6, timeLimit: 50 },
  { itemId: 9071, num: 4, onePrice: 5, timeLimit: 30 },
  { itemId: 9073, num: 1, onePrice: 20, timeLimit: 80 },
  { itemId: 9024, num: 3, onePrice: 8, timeLimit: 30 },
  { itemId: 9503, num: 1, onePrice: 3, timeLimit: 60 },
  { itemId: 9043, num: 1, onePrice: 6, timeLimit: 45 },
];
/**
 * Quotas count the gold spent in one round on treasures that sold out. The bags add up: 160 gold
 * earns those for 20, 60 and 150 together.
 */
const BAGS: readonly { quota: number; goods: Goods }[] = [
  { quota: 20, goods: { silver: 200, item: [{ id: 9055, num: 2 }] } },
  { quota: 60, goods: { silver: 400, item: [{ id: 9054, num: 4 }] } },
  { quota: 150, goods: { item: [{ id: 9053, num: 5 }] } },
  { quota: 300, goods: { item: [{ id: 9024, num: 1 }] } },
  { quota: 600, goods: { item: [{ id: 9104, num: 3 }], silver: 3000 } },
];

export const treasureDraw = runs(ActivityTyps.TimelimitIndiana, {
  button: 'TimelimitIndiana',
  details: (player, tell) => tell('GResSnatchTreasureActivityInfo', recordFor(player)),
});
/** Who holds each share of a treasure, and who has won it. A series that outlasts its season is drawn all the same. */
const book = corner('treasure-series', () => ({
  began: 0,
  holders: {} as Record<number, number[]>,
  winners: {} as Record<number, number>,
}));

export const treasuresOf = (round: number): Treasure[] =>
  Array.from({ length: EACH }, (_, place) => {
    // Round 3 gives the numbers 8 to 11, so the keys 9 to 12 and, modulo eight, the catalogue's
    // entries 0 to 3. Odd rounds thus offer its first half and even rounds its second. Keys run
    // from 1 to 24 and come back in the next series.
    const number = (round - 1) * EACH + place;
    return { key: number + 1, ...CATALOGUE[number % CATALOGUE.length] };
  });

const startOf = (world: World, round: number): number => book(world).began + (round - 1) * STEP;
const endOf = (world: World, round: number): number => startOf(world, round) + ROUND;
const numbers = Array.from({ length: ROUNDS }, (_, place) => place + 1);

/** 0 in a pause. */
export const runningRound = (world: World): number =>
  numbers.find((round) => startOf(world, round) <= world.seconds && world.seconds < endOf(world, round)) ?? 0;

/**
 * The list is made on first use and is the one kept in the book, so a push to it sells a share. It
 * has one entry for each share, hence its length is the number sold.
 */
export const holdersOf = (world: World, key: number): number[] => (book(world).holders[key] ??= []);
export const winnerOf = (world: World, key: number): number | undefined => book(world).winners[key];

/** Gold that a company has spent in a round; without what is going to be returned, if asked so. */
export function spentIn(player: Player, round: number, onlyDrawn = false): number {
  const { world, role } = player;
  return treasuresOf(round)
    .filter(({ key, timeLimit }) => !onlyDrawn || holdersOf(world, key).length >= timeLimit)
    .reduce((sum, { key, onePrice }) => sum + onePrice * sharesOf(holdersOf(world, key), role.rid), 0);
}

export const sharesOf = (holders: readonly number[], rid: number): number =>
  holders.filter((one) => one === rid).length;

/** A rival takes so many shares, or what is left. */
export function takeShares(rival: Player, treasure: Treasure, shares: number): void {
  const holders = holdersOf(rival.world, treasure.key);
  // With 28 of 30 shares sold, a wish for 5 gets 2; with none left the count is 0 and nothing is
  // pushed.
  const count = Math.min(shares, treasure.timeLimit - holders.length);
  for (let n = 0; n < count; n++) holders.push(rival.role.rid);
}

function recordFor({ world }: Player) {
  // Looking at the record may start a series, and a `began` of 0 makes the first look do so. This
  // has to come before the times below are worked out, or they would be those of the old series.
  if (isOver(world)) beginSeries(world);
  const { start, end } = seasonOf(world);
  return {
    activitystartTime: start,
    activityendTime: end,
    roundInfos: numbers.map((round) => ({
      round,
      startTime: startOf(world, round),
      endTime: endOf(world, round),
      itemInfos: treasuresOf(round).map(({ key, itemId, num }) => ({ key, itemId, num })),
      giftBags: BAGS.map(({ quota, goods }) => ({ quota, rewards: asRewards(goods) })),
    })),
  };
}

const drawOf = (world: World, round: number): number => endOf(world, round) + SUSPENSE;
const isOver = (world: World): boolean => world.seconds >= drawOf(world, ROUNDS);

function beginSeries(world: World): void {
  const own = book(world);
  // Setting `began` 21 minutes back puts the world one minute into round 3. This comes first
  // because the times below are reckoned from `began`, and because old holders would count as
  // buyers under the same keys.
  Object.assign(own, { began: world.seconds - BEHIND, holders: {}, winners: {} });
  for (const round of numbers) {
    if (startOf(world, round) > world.seconds) continue;
    const isPast = endOf(world, round) <= world.seconds;
    for (const treasure of treasuresOf(round)) {
      // Mostly sold out; the others have somebody to be paid back.
      const wanted = isPast && world.dice.chance(0.8) ? treasure.timeLimit : Math.floor(treasure.timeLimit / 2);
      // Packs of at most five go to random rivals. The last pack is cut to fit, so a treasure of
      // 45 shares that is to be half sold stops at 22.
      while (holdersOf(world, treasure.key).length < wanted) {
        takeShares(
          world.dice.pick(world.rivals),
          treasure,
          Math.min(5, wanted - holdersOf(world, treasure.key).length),
        );
      }
      if (isPast) draw(world, treasure);
    }
  }
  for (const round of numbers) {
    if (endOf(world, round) > world.seconds) roundEnds.at(world, drawOf(world, round), { round, began: own.began });
  }
}

/** Only what has sold out is drawn. */
function draw(world: World, { key, timeLimit }: Treasure): void {
  const holders = holdersOf(world, key);
  // A buyer stands in the list once for each share, so 15 of 60 shares give one chance in four.
  if (holders.length >= timeLimit) book(world).winners[key] = world.dice.pick(holders);
}

const roundEnds = dueInWorld('treasure-round', (world, { round, began }: { round: number; began: number }) => {
  // `began` marks the series that set this timer. If another has begun since, the same keys stand
  // for its shares, and settling them here would pay for the wrong round.
  if (began !== book(world).began) return;
  const treasures = treasuresOf(round);
  // All treasures are drawn before anybody is settled, as `settle` looks up the winners. The set
  // of buyers has each company settled once, however many shares it holds.
  for (const treasure of treasures) draw(world, treasure);
  const rivals = new Set(world.rivals.map(({ role }) => role.rid));
  const buyers = new Set(treasures.flatMap(({ key }) => holdersOf(world, key)));
  for (const rid of buyers) if (!rivals.has(rid)) settle(world.playerOf(rid)!, treasures, round);
});

function settle(player: Player, treasures: readonly Treasure[], round: number): void {
  const { world, role } = player;
  let returned = 0;
  for (const { key, itemId, num, onePrice, timeLimit } of treasures) {
    const holders = holdersOf(world, key);
    // Seven shares at 6 gold in a treasure that did not sell out bring back 42. Refunds are summed
    // into one mail, while each win has its own.
    if (holders.length < timeLimit) returned += onePrice * sharesOf(holders, role.rid);
    if (winnerOf(world, key) !== role.rid) continue;
    sendMail(player, SecretaryType.TimelimitIndianaReward, {
      detail: [[MsgRule.ItemID, itemId]],
      goods: { item: [{ id: itemId, num }] },
    });
  }
  if (returned) sendMail(player, SecretaryType.TimelimitIndianaGold, { detail: [returned], goods: { gold: returned } });
  const spent = spentIn(player, round, true);
  const earned = BAGS.filter(({ quota }) => quota <= spent);
  if (!earned.length) return;
  const shares = treasures.reduce((sum, { key }) => sum + sharesOf(holdersOf(world, key), role.rid), 0);
  const goods = together(...earned.map((bag) => bag.goods));
  sendMail(player, SecretaryType.TimelimitIndianaExtra, { detail: [shares], goods });
}

every('treasure-series', 20, (player) => {
  if (!treasureDraw.isOn(player) || !isOver(player.world)) return;
  // Whoever's check comes first starts the new series through `recordFor`, after which `isOver` is
  // false for the others. So this one check has to tell everybody who is present.
  for (const one of player.world.present)
    if (treasureDraw.isOn(one)) one.push('GResSnatchTreasureActivityInfo', recordFor(one));
});

rivalsAct('treasure-shares', 15, (rival, { world }) => {
  // In a pause the round is 0 and the rival buys nothing.
  const round = runningRound(world);
  if (round) takeShares(rival, world.dice.pick(treasuresOf(round)), world.dice.pick([1, 1, 5]));
});

export const serverName = (): string => named('server.1');
