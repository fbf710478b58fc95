// The market for the chips of public buildings.
import type { ChipTrade, OfferedChip } from '../../data/schema/messages.d.ts';
import { ChipRecordType, priceBand } from '../../src/trade/chips/chipKinds.ts';
import {
  addStacks,
  corner,
  DAY,
  dueInWorld,
  FOREVER,
  give,
  HOUR,
  MINUTE,
  MoneyEvent,
  type Player,
  refuse,
  settingIn,
  share,
  table,
  tried,
  type World,
} from '../kit/index.ts';

/**
 * Offers of rivals and of players lie in one list, and the seller's rid is what tells them apart.
 */
export interface Listing extends OfferedChip {
  seller: number;
}

export const PAGE_SIZE = 10;
const RIVAL_LISTINGS = 3 * PAGE_SIZE;
const RECORDS_KEPT = 50;

/**
 * The market is kept per world and the ledger per player. lastId only grows, so a timer that still
 * holds the id of a withdrawn listing cannot hit a newer one.
 */
export const chipMarket = corner('chip-market', () => ({ listings: [] as Listing[], lastId: 0 }));
export const chipLedger = corner('chip-ledger', () => ({ records: [] as ChipTrade[] }));

export const chipSetting = (key: 'Npc_Chip_Sell_Time' | 'Npc_Chip_Limit_Time'): number => settingIn('System', key);

const startGold = (item: number): number =>
  table('BuildingPublicChip').find(({ PublicChipType }) => PublicChipType === item)?.StartGold ??
  refuse('refused.notAChip');

export function pricesOf(item: number): [least: number, most: number] {
  const rate = (key: string): number => settingIn('SystemScroll', key);
  return priceBand(startGold(item), rate('Chip_Start_Gold_Min_Rate'), rate('Chip_Start_Gold_Max_Rate'));
}

function list(world: World, terms: Omit<Listing, 'chip_id' | 'origin_price'>): number {
  const market = chipMarket(world);
  market.listings.push({ ...terms, chip_id: ++market.lastId, origin_price: terms.price });
  return market.lastId;
}

/** Takes a listing off the market, if it is still there. */
export function withdraw(world: World, chipId: number): Listing | undefined {
  const { listings } = chipMarket(world);
  const at = listings.findIndex(({ chip_id }) => chip_id === chipId);
  // Removing the listing decides who gets it: a second call with the same id finds nothing and
  // returns undefined. This is how a sale and the end of the offer, both waiting on one id, do not
  // both go through.
  return at < 0 ? undefined : listings.splice(at, 1)[0];
}

function record(player: Player, type: ChipRecordType, { item_id, price }: Listing, other = player): void {
  const { records } = chipLedger(player);
  // The newest entry stands first, and the splice below cuts off everything after the fiftieth.
  // The field buyer holds the name of the other party, so in a buyer's own ledger it is the
  // seller's.
  records.unshift({ time: player.seconds, type, item_id, price, rid: other.role.rid, buyer: other.role.nick });
  records.splice(RECORDS_KEPT);
}

/**
 * Keeps the chip's expiry and clan flag, and leaves the listing on the market; taking it off is up
 * to the caller.
 */
export const handOver = (player: Player, { item_id, expire_time, is_clan }: Listing): void =>
  addStacks(player, [{ item_id, expire_time, is_clan, number: 1 }]);

/** Pays the seller, and writes the sale into both ledgers. */
export function settleSale(listing: Listing, buyer: Player): void {
  // Only the seller's side of the money is handled here. Charging the buyer and handing over the
  // chip are not part of it.
  const seller = buyer.world.playerOf(listing.seller);
  record(buyer, ChipRecordType.Bought, listing, seller);
  if (!seller) return;
  give(seller, { gold: listing.price }, MoneyEvent.ChipSellSuccess);
  record(seller, ChipRecordType.Sold, listing, buyer);
}

/** Replaces what rivals have sold or taken back. */
export function restock(world: World): void {
  const { dice, rivals, seconds } = world;
  const market = chipMarket(world);
  const isRivals = ({ seller }: Listing): boolean => rivals.some(({ role }) => role.rid === seller);
  // Rivals' listings have no timer and end by being dropped here. A player's listing stays even
  // past its end_time, because listingEnds has to return the chip first.
  market.listings = market.listings.filter((listing) => !isRivals(listing) || listing.end_time > seconds);
  // Counts on from what rivals still offer: with 22 left, 8 are added to reach 30.
  for (let n = market.listings.filter(isRivals).length; n < RIVAL_LISTINGS; n++) {
    const item_id = dice.pick(table('BuildingPublicChip')).PublicChipType;
    list(world, {
      seller: dice.pick(rivals).role.rid,
      item_id,
      price: dice.between(...pricesOf(item_id)),
      end_time: seconds + dice.between(10 * MINUTE, 3 * HOUR),
      expire_time: dice.chance(0.6) ? FOREVER : seconds + dice.between(2, 9) * DAY,
      is_clan: 0,
    });
  }
}

const rivalBuys = dueInWorld('chip-sold', (world, { chipId }: { chipId: number }) => {
  const listing = withdraw(world, chipId);
  if (listing) settleSale(listing, world.dice.pick(world.rivals));
});

const listingEnds = dueInWorld('chip-unsold', (world, { chipId }: { chipId: number }) => {
  const listing = chipMarket(world).listings.find(({ chip_id }) => chip_id === chipId);
  const seller = listing && world.playerOf(listing.seller);
  if (!listing || !seller) return;
  // A full bag loses nothing: the chip waits until there is room.
  if (!tried(() => handOver(seller, listing))) return void listingEnds.after(world, 5 * MINUTE, { chipId });
  // Comes after the chip has been handed over. Were the listing removed first, a retry after a
  // full bag would find nothing to return.
  withdraw(world, chipId);
  record(seller, ChipRecordType.Returned, listing);
});

/** Rivals take what is offered in the lower half of its band; the rest comes back. */
export function putUpForSale(
  player: Player,
  chip: Pick<Listing, 'item_id' | 'expire_time' | 'is_clan' | 'price'>,
): void {
  const { world } = player;
  const end_time = world.seconds + chipSetting('Npc_Chip_Sell_Time');
  const chipId = list(world, { ...chip, end_time, seller: player.role.rid });
  const [least, most] = pricesOf(chip.item_id);
  // With a band from 80 to 120 the middle is 100: a chip at 100 is sold after one to three
  // minutes, one at 101 gets no such buyer. The end timer is set in either case, and does nothing
  // if the listing has gone by then.
  if (chip.price <= (least + most) / 2) rivalBuys.after(world, world.dice.between(MINUTE, 3 * MINUTE), { chipId });
  listingEnds.at(world, end_time, { chipId });
}

export const chipShare = share('chip-ledger', [], (player, { kind, dice }) => {
  if (kind !== 'tycoon') return;
  const { Sold, Bought, Returned } = ChipRecordType;
  // Lists the newest first, as record does: the entries lie 7, 14, 21, 28 and 35 hours back.
  chipLedger(player).records = [Sold, Bought, Returned, Bought, Sold].map((type, n) => {
    const item_id = dice.pick(table('BuildingPublicChip')).PublicChipType;
    const { rid, nick } = dice.pick(player.world.rivals).role;
    return { time: player.seconds - (n + 1) * 7 * HOUR, type, item_id, rid, buyer: nick, price: startGold(item_id) };
  });
});
