// The traditional auction: a lot a minute, put up when somebody looks. Only the top bid's cash is held.
import type { AuctionRecord } from '../../data/schema/messages.d.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { AuctionType, LotEvent } from '../../src/items/auction/auctionTypes.ts';
import {
  corner,
  dueInWorld,
  give,
  MINUTE,
  MoneyEvent,
  MsgRule,
  pay,
  type Player,
  sendMail,
  table,
  tried,
  type World,
} from '../kit/index.ts';
import { assistant, attending, budgetLeft, noteOutcome } from './assistant.ts';
import { handOver, isAuctionTime } from './house.ts';

const { TraditionAuction } = AuctionType;
/** So long the last result is on show before the next lot opens. */
const PAUSE = 6;

interface Lot {
  /** The minute that it takes. */
  id: number;
  item_id: number;
  start_time: number;
  end_time: number;
  /** The top bid first. */
  bids: { rid: number; nick: string; head: number; price: number; time: number }[];
  /** The players who have bid; for each, the last bid of its assistant, or 0. Rivals bid on their good name. */
  players: Record<number, number>;
  /** No rival goes higher. */
  limit: number;
  /**
   * When assistants and rivals next get a chance to bid; a player's own bid does not wait for it.
   */
  nextTurn: number;
}

export const saleroom = corner('open-sale', () => ({
  lot: null as Lot | null,
  /** How the lot before it ended. */
  result: null as AuctionRecord | null,
}));

export const termsOf = ({ item_id }: Lot) => table('Auction').find(({ ItemID }) => ItemID === item_id)!;

/**
 * With an OriginalPrice of 1000 and an AddPrice of 100, the first bid needs 1000, and one after
 * 1200 needs 1300.
 */
export const leastBid = (lot: Lot): number =>
  lot.bids.length ? lot.bids[0].price + termsOf(lot).AddPrice : termsOf(lot).OriginalPrice;

/** Null outside the hours. */
export function currentLot(world: World): Lot | null {
  const room = saleroom(world);
  // An open lot is returned even after the hours have ended; hammerFalls alone closes it.
  if (room.lot || !isAuctionTime(world.seconds)) return room.lot;
  const id = Math.floor(world.seconds / MINUTE);
  // The minute's number picks the row, so the lots follow the table in order and start over at its
  // end.
  const { ItemID, OriginalPrice, AddPrice } = table('Auction')[id % table('Auction').length];
  // Minute 100 runs from second 6000 to 6060, so its lot starts at 6006 and ends at 6060.
  const [start_time, end_time] = [id * MINUTE + PAUSE, (id + 1) * MINUTE];
  const limit = OriginalPrice + AddPrice * world.dice.between(3, 14);
  // Stored before takeTurns, which reads the lot from the saleroom.
  room.lot = { id, item_id: ItemID, start_time, end_time, bids: [], players: {}, limit, nextTurn: start_time + 3 };
  hammerFalls.at(world, end_time, {});
  takeTurns(world);
  return room.lot;
}

/** Newest first. */
export function recordsOf(lot: Lot, result: AuctionRecord | null): Partial<AuctionRecord>[] {
  const { item_id, bids, start_time } = lot;
  return [
    ...bids.map(({ rid, nick, price, time }, n) => {
      // Counts from the oldest: three bids, newest first, get rounds 3, 2, 1.
      return { state: LotEvent.Bid, item_id, rid, nick, price, time, round: bids.length - n };
    }),
    { state: LotEvent.Opened, item_id, time: start_time },
    ...(result?.time === start_time - PAUSE ? [result] : []),
  ];
}

export const frozenCash = ({ bids: [top] }: Lot, { role }: Player): number => (top?.rid === role.rid ? top.price : 0);

export function placeBid(lot: Lot, player: Player, price: number): void {
  // A leader who raises pays only the difference: from 500 to 600 costs 100. This must come before
  // takeLead, which changes what frozenCash finds, and a refusal here leaves the bids as they
  // were.
  pay(player, { cash: price - frozenCash(lot, player) }, MoneyEvent.AuctionBid);
  lot.players[player.role.rid] ??= 0;
  takeLead(lot, player, price, player.world.seconds);
}

function takeLead(lot: Lot, { role: { rid, nick, head }, world }: Player, price: number, time: number): void {
  const [top] = lot.bids;
  // Only a player who is outbid by somebody else gets cash back. Rivals are not in `players` and
  // paid nothing, and a leader's own earlier price was already set off in placeBid.
  const outbid = top && top.rid !== rid && top.rid in lot.players && world.playerOf(top.rid);
  if (outbid) give(outbid, { cash: top.price }, MoneyEvent.AuctionBidReturn);
  lot.bids.unshift({ rid, nick, head, price, time });
}

/** Also makes up for the turns before anybody looked. */
function takeTurns(world: World): void {
  const { lot } = saleroom(world);
  if (!lot) return;
  // Turns already past are for rivals only; an assistant bids only on a turn that falls on this
  // very second. `some` stops at the first that succeeds, so a turn brings one bid at most.
  for (; lot.nextTurn <= world.seconds; lot.nextTurn += world.dice.between(3, 6)) {
    const hasBid =
      lot.nextTurn === world.seconds && attending(world, TraditionAuction).some((one) => assistantBids(lot, one));
    if (!hasBid && world.isLively) rivalBids(world, lot);
  }
  if (lot.nextTurn < lot.end_time) turnComes.at(world, lot.nextTurn, {});
}

function rivalBids(world: World, lot: Lot): void {
  const price = leastBid(lot) + (lot.bids.length ? termsOf(lot).AddPrice * world.dice.between(0, 1) : 0);
  const others = world.rivals.filter(({ role }) => role.rid !== lot.bids[0]?.rid);
  if (price <= lot.limit) takeLead(lot, world.dice.pick(others), price, lot.nextTurn);
}

function assistantBids(lot: Lot, player: Player): boolean {
  const order = assistant(player).open.find(({ item_id }) => item_id === lot.item_id);
  if (!order || frozenCash(lot, player)) return false;
  const most = Math.min(order.target_value, budgetLeft(player, TraditionAuction));
  // With the top at 1000, an add_value of 300 and 1200 to spend, she bids 1200, provided AddPrice
  // is at most 200.
  const price = Math.min(most, lot.bids.length ? lot.bids[0].price + order.add_value : leastBid(lot));
  if (price < leastBid(lot) || !tried(() => placeBid(lot, player, price))) return false;
  // Overwrites the 0 from placeBid; hammerFalls takes anything above 0 as her bid and writes to
  // her log instead of sending the letter.
  lot.players[player.role.rid] = price;
  return true;
}

const turnComes = dueInWorld('auction-turn', takeTurns);

const hammerFalls = dueInWorld('auction-sold', (world) => {
  const room = saleroom(world);
  if (!room.lot) return;
  const { item_id, bids, players, end_time } = room.lot;
  const { rid = 0, nick = '', price = 0 } = bids.at(0) ?? {};
  const state = bids.length ? LotEvent.Sold : LotEvent.Unsold;
  room.lot = null;
  room.result = { state, item_id, rid, nick, price, round: bids.length, time: end_time };
  // Losers had their cash back when they were outbid and the winner's stays paid, so no bid is
  // charged or returned here.
  for (const [id, assistantsBid] of Object.entries(players)) {
    const player = world.playerOf(Number(id));
    if (!player) continue;
    const hasWon = player.role.rid === rid;
    if (hasWon) handOver(player, item_id);
    if (assistantsBid) noteOutcome(player, TraditionAuction, item_id, assistantsBid, { rid, nick, value: price });
    else if (hasWon) sendMail(player, SecretaryType.MAuctionWin, { detail: [price, [MsgRule.ItemID, item_id]] });
    player.push('GResAuctionResult', { item_id: hasWon ? item_id : 0 });
  }
});
