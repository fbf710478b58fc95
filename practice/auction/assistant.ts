// The orders that a company's auction secretary works to, and her books.
import type { AuctionLogEntry } from '../../data/schema/messages.d.ts';
import { AuctionType } from '../../src/items/auction/auctionTypes.ts';
import { corner, daily, HOUR, MoneyEvent, type Player, share, table, type World } from '../kit/index.ts';

const LOG_LENGTH = 200;

export const assistant = corner('auction-assistant', () => ({
  /** The saleroom she attends; 0 for none. */
  attends: 0,
  open: [] as { item_id: number; target_value: number; add_value: number }[],
  sealed: [] as { item_id: number; min_value: number; max_value: number }[],
  budgets: { [AuctionType.TraditionAuction]: 0, [AuctionType.LuxuryAuction]: 0 },
  /** The newest first. */
  log: [] as AuctionLogEntry[],
}));

const today = daily('auction-assistant-today', () => ({
  won: [] as { type: AuctionType; item: number; price: number }[],
}));

/** What she has won today in a saleroom: of one item, or of all. */
export function wonToday(player: Player, type: AuctionType, item?: number) {
  const won = today(player).won.filter((one) => one.type === type && (!item || one.item === item));
  return { total_value: won.reduce((sum, { price }) => sum + price, 0), today_num: won.length };
}

export const budgetLeft = (player: Player, type: AuctionType): number =>
  assistant(player).budgets[type] - wonToday(player, type).total_value;

/** Those whose secretary sits in that saleroom. She works while her company is in the game. */
export const attending = (world: World, type: AuctionType): Player[] =>
  world.present.filter((player) => assistant(player).attends === type);

/** Writes down how a lot ended on which she had bid `value`. */
export function noteOutcome(
  player: Player,
  type: AuctionType,
  item: number,
  value: number,
  winner: { rid: number; nick: string; value: number },
): void {
  const is_success = winner.rid === player.role.rid;
  if (is_success) today(player).won.push({ type, item, price: winner.value });
  const { log } = assistant(player);
  log.unshift({
    auction_type: type,
    item_id: item,
    is_success,
    value: is_success ? winner.value : value,
    winner_nick: winner.nick,
    winner_value: winner.value,
    time: player.seconds,
    current_value: player.role.cash,
    event: MoneyEvent.AuctionBid,
  });
  log.splice(LOG_LENGTH);
}

export const auctionLogShare = share('auction-log', [], (player, { kind, dice }) => {
  if (kind !== 'tycoon') return;
  const lots = [
    ...table('Auction').map((lot) => ({ ...lot, type: AuctionType.TraditionAuction })),
    ...table('AuctionBidding').map((lot) => ({ ...lot, type: AuctionType.LuxuryAuction })),
  ];
  assistant(player).log = Array.from({ length: 24 }, (_, n) => {
    const { type, ItemID, OriginalPrice, AddPrice } = dice.pick(lots);
    const [is_success, value] = [dice.chance(0.5), OriginalPrice + AddPrice * dice.between(1, 9)];
    const winner = is_success ? player : dice.pick(player.world.rivals);
    return {
      auction_type: type,
      item_id: ItemID,
      is_success,
      value,
      time: player.seconds - (24 + 2 * n) * HOUR,
      winner_nick: winner.role.nick,
      winner_value: is_success ? value : value + AddPrice,
      current_value: player.role.cash,
      event: MoneyEvent.AuctionBid,
    };
  });
});
