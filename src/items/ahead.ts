// The bag, cars and auctions: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';

// ──

export const AuctionCommand = unbuilt.command(
  {
    AUCTION_INIT: 'auction_init',
  },
  {
    AUCTION_LIST_REFRESH: 'auction_list_refresh',
    LUXURY_AUCTION_ROUND_END: 'luxury_auction_round_end',
    LUXURY_AUCTION_WAITTING: 'luxury_auction_waitting',
  },
);

// ──

export const AuctionData = {
  auction_type: 0,
  winer: null as unknown,
  show_luxury_fail: false,
  AuctionResultResp: unbuilt.ignore,
};

// ──

// ──

// ──

export const CarCommand = unbuilt.command({
  CAR_OPEN: 'car_open',
});
