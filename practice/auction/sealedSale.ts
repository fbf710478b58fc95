// The luxury auction: rounds of sealed bids, each begun when somebody looks.
import { AuctionType, RoundState } from '../../src/items/auction/auctionTypes.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import {
  corner,
  dueInWorld,
  give,
  MoneyEvent,
  MsgRule,
  pay,
  type Player,
  sendMail,
  table,
  tried,
  type World,
} from '../kit/index.ts';
import { assistant, budgetLeft, noteOutcome } from './assistant.ts';
import { auctionSetting, handOver, isAuctionTime } from './house.ts';

const { LuxuryAuction } = AuctionType;

export interface Round {
  round: number;
  item_id: number;
  start_time: number;
  /** The rivals' are settled beforehand, and count from their time on. Rivals bid on their good name. */
  bids: { rid: number; nick: string; value: number; time: number; by: 'rival' | 'player' | 'assistant' }[];
}

export const salon = corner('sealed-sale', () => ({ round: null as Round | null }));

const bidding = (): number => auctionSetting('Bidding_Time');
const untilResult = (): number => bidding() + auctionSetting('Bidding_End_Time');

export const termsOf = ({ item_id }: Round) => table('AuctionBidding').find(({ ItemID }) => ItemID === item_id)!;

/**
 * With 40 seconds to bid and 10 more until the result: Bidding up to second 39, Closed from 40 to
 * 49, Result from 50.
 */
export function stateOf({ start_time }: Round, now: number): RoundState {
  if (now < start_time + bidding()) return RoundState.Bidding;
  return now < start_time + untilResult() ? RoundState.Closed : RoundState.Result;
}

/** Oldest first. */
export const bidsBy = ({ bids }: Round, now: number): Round['bids'] =>
  bids.filter(({ time }) => time <= now).sort((a, b) => a.time - b.time);

/**
 * An envelope counts until the result is out; after that the round may still lie in the salon, but
 * its bids no longer count as pending.
 */
export function hasSealedBid({ world, role }: Player): boolean {
  const { round } = salon(world);
  return (
    !!round && stateOf(round, world.seconds) !== RoundState.Result && round.bids.some(({ rid }) => rid === role.rid)
  );
}

/** Null outside the hours. */
export function currentRound(world: World): Round | null {
  // Checked before the stored round, so a running one is hidden once the hours end; envelopesOpen
  // reads the salon itself and still settles it.
  if (!isAuctionTime(world.seconds)) return null;
  const room = salon(world);
  const length = untilResult() + auctionSetting('Bidding_Next');
  // The clock alone numbers the rounds. With a length of 100, second 12345 lies in round 123,
  // which began at 12300, however late somebody looks.
  const round = Math.floor(world.seconds / length);
  if (room.round?.round === round) return room.round;
  const { ItemID, OriginalPrice, AddPrice } = table('AuctionBidding')[round % table('AuctionBidding').length];
  const { dice } = world;
  const start_time = round * length;
  const rivals = world.isLively ? dice.shuffled(world.rivals).slice(0, dice.between(3, 6)) : [];
  const bids = rivals.map(({ role: { rid, nick } }) => {
    const value = OriginalPrice + AddPrice * dice.between(0, 10);
    // At least two seconds after the opening and two before the close; bidsBy hides each until its
    // time.
    return { rid, nick, value, time: start_time + dice.between(2, bidding() - 2), by: 'rival' as const };
  });
  room.round = { round, item_id: ItemID, start_time, bids };
  envelopesOpen.at(world, start_time + untilResult(), {});
  return room.round;
}

/**
 * Takes the whole bid at once, and a refusal leaves no envelope. Neither the state nor an earlier
 * bid is checked here; assistantHandsIn does that before it calls.
 */
export function handIn(round: Round, player: Player, value: number, by: 'player' | 'assistant'): void {
  const { rid, nick } = player.role;
  pay(player, { cash: value }, MoneyEvent.AuctionBid);
  round.bids.push({ rid, nick, value, time: player.world.seconds, by });
}

export function assistantHandsIn(player: Player): void {
  const { world } = player;
  const round = currentRound(world);
  const order = assistant(player).sealed.find(({ item_id }) => item_id === round?.item_id);
  if (!round || !order || stateOf(round, world.seconds) !== RoundState.Bidding || hasSealedBid(player)) return;
  const most = Math.min(order.max_value, budgetLeft(player, LuxuryAuction), player.role.cash);
  if (most < order.min_value) return;
  const step = termsOf(round).AddPrice;
  // Whole steps above the minimum: from 1000 with 1350 to spend and steps of 100, the dice give 0
  // to 3, so 1000 to 1300.
  const value = order.min_value + step * world.dice.between(0, Math.floor((most - order.min_value) / step));
  tried(() => handIn(round, player, value, 'assistant'));
}

const envelopesOpen = dueInWorld('auction-envelopes', (world) => {
  const { round } = salon(world);
  if (!round) return;
  const bids = bidsBy(round, world.seconds);
  // bidsBy sorts by time and toSorted keeps that order among equals, so the earliest of equal top
  // bids wins.
  const best = bids.toSorted((a, b) => b.value - a.value).at(0);
  for (const { rid, value, by } of bids) {
    const player = by !== 'rival' && world.playerOf(rid);
    if (!player || !best) continue;
    const hasWon = rid === best.rid;
    // The winner's cash was taken in handIn and stays; the others get theirs back. Rivals never
    // paid and are skipped above.
    if (hasWon) handOver(player, round.item_id);
    else give(player, { cash: value }, MoneyEvent.AuctionBidReturn);
    const item = [MsgRule.ItemID, round.item_id] as const;
    if (by === 'assistant') noteOutcome(player, LuxuryAuction, round.item_id, value, best);
    else if (hasWon) sendMail(player, SecretaryType.MAuctionWin, { detail: [value, item] });
    else sendMail(player, SecretaryType.RAuctionFail, { detail: [item, value] });
  }
  for (const player of world.present) {
    // Everybody present hears of it, bidders or not; without a bid `bidder` is undefined.
    player.push('GResNewAuctionNotice', { bidder: best && { rid: best.rid, nick: best.nick } });
  }
});
