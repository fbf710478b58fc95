import type { GResItem, GResWheelRewardInfo } from '../../data/schema/messages.d.ts';
import { ItemId } from '../../src/core/shared/itemTypes.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import type { MoneyEvent } from '../kit/MoneyEvent.ts';
import {
  type Activity,
  asRewards,
  due,
  give,
  type Goods,
  kindOf,
  MINUTE,
  type Player,
  refuse,
  rivalsAct,
  seasonOf,
  sendMail,
  settingIn,
  share,
  together,
  tried,
  when,
  type World,
} from '../kit/index.ts';

/** An item on a wheel, so many at once; the heavier, the likelier. */
export type Prize = readonly [id: number, count: number, weight: number];
/** Draws that a gift needs. */
export type Gift = readonly [draws: number, goods: Goods];

const LOG_LENGTH = 30;

/** What a player has done at a wheel, and what the whole world has won there. */
export const freshWheel = () => ({ draws: 0, taken: [] as number[], wins: [] as GResWheelRewardInfo[] });
type Progress = (who: Player | World) => ReturnType<typeof freshWheel>;

export const asItems = (prizes: readonly Prize[]): GResItem[] =>
  prizes.map(([item_id, number]) => ({ item_id, number, time: 0 }));

/** A roll of the dice that wins this slot. */
export function rollFor(prizes: readonly Prize[], slot: number): number {
  const weights = prizes.map(([, , weight]) => weight);
  const sum = (list: number[]): number => list.reduce((all, one) => all + one, 0);
  return (sum(weights.slice(0, slot)) + weights[slot] / 2) / sum(weights);
}

function record(progress: Progress, winner: Player, won: GResItem): void {
  const { wins } = progress(winner.world);
  wins.unshift({ rid: winner.role.rid, items: [won], time: winner.seconds, name: winner.role.nick });
  wins.length = Math.min(wins.length, LOG_LENGTH);
}

/** Hands over so many prizes, and counts the draws. */
export function drawPrizes(
  player: Player,
  progress: Progress,
  prizes: readonly Prize[],
  count: number,
  why: MoneyEvent,
) {
  const won = asItems(Array.from({ length: count }, () => player.world.dice.pick(prizes, ([, , weight]) => weight)));
  give(player, { item: won.map(({ item_id: id, number: num }) => ({ id, num })) }, why);
  countDraws(player, progress, count);
  for (const one of won) record(progress, player, one);
  return { items: won };
}

/** The wins of all, as each language has their names. */
export const winsOf = (progress: Progress, world: World) => ({ List: progress(world).wins });

/** A rival wins something now and then. */
export function rivalsWin(name: string, progress: Progress, prizes: readonly Prize[]): void {
  rivalsAct(name, 2 * MINUTE, (rival) =>
    record(progress, rival, asItems([rival.world.dice.pick(prizes, ([, , w]) => w)])[0]),
  );
}

// ── Wheels with a score bar ──

const GIFT_IS_CLOSED = 'refused.wheelGift';
const bars: { progress: Progress; gifts: readonly Gift[] }[] = [];

/** Gifts for so many draws, which come by mail if the event ends before they are taken. */
export function hasGifts(progress: Progress, gifts: readonly Gift[]): void {
  bars.push({ progress, gifts });
}

export function countDraws(player: Player, progress: Progress, count: number): void {
  progress(player).draws += count;
  if (!wheelsStop.pending(player).length) wheelsStop.at(player, seasonOf(player).end, {});
}

function sendGifts(player: Player): void {
  const rest = bars.flatMap(({ progress, gifts }) => {
    const { draws, taken } = progress(player);
    const left = gifts.filter(([needed]) => draws >= needed && !taken.includes(needed));
    taken.push(...left.map(([needed]) => needed));
    return left.map(([, goods]) => goods);
  });
  if (rest.length) sendMail(player, SecretaryType.MAct_GiftExpire, { goods: together(...rest) });
}
const wheelsStop = due('wheels-stop', sendGifts);
when('seasonLeft', (player) => {
  sendGifts(player);
  wheelsStop.cancel(player);
});

export function rollerRecord(player: Player, progress: Progress, prizes: readonly Prize[], gifts: readonly Gift[]) {
  const { start, end } = seasonOf(player);
  const { draws, taken } = progress(player);
  return {
    start_date: start,
    end_date: end,
    wheel_times: draws,
    list: asItems(prizes),
    point_reward: gifts.map(([need_times, goods]) => {
      return { need_times, have_reward: Number(taken.includes(need_times)), reward: asRewards(goods) };
    }),
  };
}

export function takeGift(
  player: Player,
  progress: Progress,
  gifts: readonly Gift[],
  times: number,
  why: MoneyEvent,
): void {
  const [, goods] = gifts.find(([needed]) => needed === times) ?? refuse(GIFT_IS_CLOSED);
  const { draws, taken } = progress(player);
  if (draws < times || taken.includes(times)) refuse(GIFT_IS_CLOSED);
  taken.push(times);
  give(player, goods, why);
}

/** Each draw that is paid for brings ballots. */
export function giveBallots(player: Player, isBatch: boolean, why: MoneyEvent): void {
  const name = isBatch ? 'Wheel_B_Electionvote_Num' : 'Wheel_A_Electionvote_Num';
  const num = settingIn('System', name);
  give(player, { item: [{ id: ItemId.Ballot, num }] }, why);
}

// ── Tickets ──

const [EACH_DAY, TO_BEGIN_WITH] = [6, 40];
/** Gold of a recharge that brings a ticket. */
const GOLD_FOR_TICKET = 30;

/** Each day and each recharge brings some. */
export function givesTickets(wheel: Activity, ticket: number, why: MoneyEvent): void {
  const bring = (player: Player, num: number): void => {
    // A full bag holds up neither the day nor the payment.
    if (num > 0 && wheel.isOn(player) && kindOf(player) !== 'rival') {
      tried(() => give(player, { item: [{ id: ticket, num }] }, why));
    }
  };
  when('newDay', (player) => bring(player, EACH_DAY));
  when('recharge', (player, { goods }) => bring(player, Math.floor(goods.Gold / GOLD_FOR_TICKET)));
  share(`tickets-${ticket}`, [], (player, { kind }) => {
    if (kind === 'tycoon') give(player, { item: [{ id: ticket, num: TO_BEGIN_WITH }] }, why);
  });
}
