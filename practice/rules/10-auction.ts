/*
 * Serves two salerooms: an open one, where each bid must reach the least bid and is seen by all,
 * and a sealed one, where the values stay hidden until the result. Both ways of bidding pass
 * through `admit`, which keeps a player whose bid waits in one room out of the other. The lot or
 * round is then checked against the clock, and the bid is handed to the module that keeps it.
 */
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { ItemType } from '../../src/core/shared/itemTypes.ts';
import { AuctionType, RoundState } from '../../src/items/auction/auctionTypes.ts';
import { assistant } from '../auction/assistant.ts';
import { auctionSetting, requireStanding, silverIn } from '../auction/house.ts';
import { currentLot, frozenCash, leastBid, placeBid, recordsOf, saleroom } from '../auction/openSale.ts';
import { bidsBy, currentRound, handIn, hasSealedBid, stateOf, termsOf } from '../auction/sealedSale.ts';
import { usable } from '../items/uses.ts';
import { give, happened, MoneyEvent, on, pageOf, type Player, refuse } from '../kit/index.ts';
import { clearRedPoint } from '../redPoints.ts';

const { TraditionAuction, LuxuryAuction } = AuctionType;
const OUT_OF_HOURS = 19001;
const LOG_PAGE = 10;
const WON = 1;

/** The saleroom in which a bid of the player's waits for its result; 0 for none. */
function pendingType(player: Player): number {
  // `in` looks for the player's `rid` among the keys; without a lot the empty object has none.
  if (player.role.rid in (saleroom(player.world).lot?.players ?? {})) return TraditionAuction;
  return hasSealedBid(player) ? LuxuryAuction : 0;
}

function admit(player: Player, type: AuctionType): void {
  requireStanding(player, type);
  // Passes with no bid waiting or with one in this same room, so a player can bid again in the
  // open sale. The sealed sale refuses a second bid itself.
  if (![0, type].includes(pendingType(player))) refuse('refused.otherSaleroom');
}

on('GReqAuctionMain', (_, player) => {
  clearRedPoint(player, RedPointType.Auction);
  return { action_type: pendingType(player), auto_type: assistant(player).attends };
});

on('GReqAuctionInfo', (_, player, world) => {
  const lot = currentLot(world);
  if (!lot) return { auction: { item_id: 0, price: 0, start_time: 0, end_time: 0 } };
  const { id, item_id, start_time, end_time } = lot;
  // Before the first bid there is no entry to read, and the defaults are told instead.
  const { rid = 0, nick = '', head = 0, price = 0 } = lot.bids.at(0) ?? {};
  return {
    auction: {
      auction_id: id,
      item_id,
      start_time,
      end_time,
      rid,
      nick,
      head,
      price,
      freeze_cash: frozenCash(lot, player),
      records: recordsOf(lot, saleroom(world).result),
    },
  };
});

on('GReqAuctionBid', ({ bid_price }, player, world) => {
  admit(player, TraditionAuction);
  const lot = currentLot(world);
  // A lot can be on show before its start; bids count from the very second of `start_time`.
  if (!lot || world.seconds < lot.start_time) return refuse('refused.noBidding');
  // Written as a negation so that a missing price is refused too: comparing it gives false either
  // way.
  if (!(bid_price >= leastBid(lot))) refuse('refused.outbid');
  placeBid(lot, player, bid_price);
  happened(player, 'auctionTimes', {});
  return {};
});

on('GReqNewAuctionInfo', (_, _player, world) => {
  const current = currentRound(world) ?? refuse(OUT_OF_HOURS);
  const { item_id, round, start_time } = current;
  const state = stateOf(current, world.seconds);
  const bid = bidsBy(current, world.seconds).map(({ rid, nick, value }) => {
    // Bidders are named in every state, but their sums read 0 until the result.
    return { rid, nick, value: state === RoundState.Result ? value : 0 };
  });
  return { item_id, round, start_time, state, bid };
});

on('GReqNewAuctionBid', ({ round, value, sure }, player, world) => {
  admit(player, LuxuryAuction);
  const current = currentRound(world) ?? refuse('refused.noBidding');
  // The client names the round it saw, so a late bid can't slip into the next one.
  if (round !== current.round || stateOf(current, world.seconds) !== RoundState.Bidding) refuse('refused.noBidding');
  if (hasSealedBid(player)) refuse('refused.oneSealedBid');
  if (!(value >= termsOf(current).OriginalPrice)) refuse('refused.oddBid');
  // The rate counts thousandths of the player's cash. With a rate of 500 and 10000 cash, a bid of
  // 5000 needs `sure`, while 4999 goes through without it.
  if (!sure && value * 1000 >= player.role.cash * auctionSetting('Bidding_Max_Cash_Rate')) refuse('refused.unsureBid');
  handIn(current, player, value, 'player');
  happened(player, 'auctionTimes', {});
  return {};
});

on('GReqAuctionLog', ({ item_id, success, page }, player) => {
  // A missing or 0 `item_id` or `success` does not filter. With `success` 1 only won entries stay,
  // with any other number only lost ones.
  const wanted = assistant(player).log.filter(
    (entry) => (!item_id || entry.item_id === item_id) && (!success || entry.is_success === (success === WON)),
  );
  return { logs: pageOf(wanted, page, LOG_PAGE).list };
});

usable(ItemType.SilverLot, (player, { Key }, count) => {
  let silver = 0;
  // Each lot is worked out by itself, and the sum is given in one payment.
  for (let n = 0; n < count; n++) silver += silverIn(player, Key);
  give(player, { silver }, MoneyEvent.UseItem);
});
