/*
 * Prepares the auction's views for the tour: how to open each sample, and the state of the world
 * in which it is seen. The `arrange` functions first bring the clock to a fitting second, then put
 * rivals' bids into the running lot or round, and last move on to the second to be shown. That
 * order matters, since bids have to be in place before the clock passes the end.
 */
import { isAuctionTime } from '../../../practice/auction/house.ts';
import { currentLot, leastBid } from '../../../practice/auction/openSale.ts';
import { currentRound, termsOf } from '../../../practice/auction/sealedSale.ts';
import type { Player, World } from '../../../practice/kit/index.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

/** Moves on to that second of a minute at which the house is open, or closed, for some minutes to come. */
function waitFor(world: World, second: number, isOpen = true): void {
  // The added 60 keeps the remainder from going negative: from second 50 to second 10 it gives (10
  // - 50 + 60) % 60 = 20, and 0 when already there.
  let time = world.seconds + ((second - (world.seconds % 60) + 60) % 60);
  // Looks at the moment itself and at 300 seconds later. Whole minutes are added, so the second
  // reached above stays as it is.
  while ([0, 300].some((later) => isAuctionTime(time + later) !== isOpen)) time += 60;
  // `moveClock` takes a distance, not a time of day.
  world.moveClock(time - world.seconds);
}

/**
 * Bids are placed at second 10. With 10 the clock then stays put; with 60 it moves on by 50, to
 * where the lot is shown as sold.
 */
const biddingAt = (second: number) => (_: Player, world: World) => {
  waitFor(world, 10);
  const lot = currentLot(world)!;
  for (const { role } of world.rivals.slice(0, 5)) {
    // `leastBid` is asked anew for every rival, so each bid tops the one before, and the newest
    // goes to the front.
    lot.bids.unshift({ rid: role.rid, nick: role.nick, head: role.head, price: leastBid(lot), time: world.seconds });
  }
  world.moveClock(second - 10);
};

const sealedAt = (second: number) => (_: Player, world: World) => {
  waitFor(world, 10);
  const round = currentRound(world)!;
  const { OriginalPrice, AddPrice } = termsOf(round);
  round.bids = world.rivals.slice(0, 4).map(({ role: { rid, nick } }, n) => {
    // For `n` from 0 to 3 the steps are 0, 3, 6 and 2: four different values, with the highest in
    // third place, not at an end.
    return { rid, nick, value: OriginalPrice + AddPrice * ((n * 3) % 7), time: world.seconds, by: 'rival' };
  });
  world.moveClock(second - 10);
};

/** At its first opening the assistant notes the lowest prices, and says so. */
const assistant = async (game: Visitor): Promise<void> => {
  // `hall` is declared further down, which works because this body runs after the whole module has
  // loaded.
  await hall(1)(game);
  await game.wait(2500);
};
const hall = (tab: number) => (game: Visitor) => game.open(lumo.AuctionCommand.AUCTION_INIT, tab);
const NEXT = 'Another lot is on the table.';
const auctioned = { aged: { AuctionView: NEXT, LuxuryAuctionView: NEXT } };
const traditional = {
  open: (game: Visitor) => game.open(lumo.AuctionCommand.AUCTION_SILVER),
  polls: 'GReqAuctionInfo',
  allow: auctioned,
};
const luxury = {
  like: 'tycoon',
  open: (game: Visitor) => game.open(lumo.AuctionCommand.AUCTION_LUXURY),
  polls: 'GReqNewAuctionInfo',
  allow: auctioned,
} as const;
/**
 * Second 0 of a minute at which the house is closed and still will be five minutes later.
 */
const afterHours = (_: Player, world: World) => waitFor(world, 0, false);

export const samples: Samples = {
  AuctionListView: hall(0),

  AuctionView: { ...traditional, arrange: biddingAt(10) },
  'AuctionView.sold': {
    ...traditional,
    arrange: biddingAt(60),
    allow: { overlap: { stamp: 'It is stamped over the lot.' }, ...auctioned },
  },
  'AuctionView.closed': { ...traditional, arrange: afterHours },

  LuxuryAuctionView: { ...luxury, arrange: sealedAt(10) },
  'LuxuryAuctionView.result': { ...luxury, arrange: sealedAt(45) },
  'LuxuryAuctionView.closed': { ...luxury, arrange: afterHours },

  AuctionAssistantView: { like: 'tycoon', open: assistant },
  'AuctionAssistantView.locked': async (game) => {
    await assistant(game);
    await game.tap(game.view('AuctionAssistantView').tabLuxury);
  },
  AuctionAssistantConfigTips: {
    like: 'tycoon',
    async open(game) {
      await assistant(game);
      const { budgetLine, btnConfirm } = game.view('AuctionAssistantView');
      // An unsaved change is needed here: without one, confirming would not open the summary.
      await game.tap(budgetLine.bar.img_addBtn);
      await game.tap(btnConfirm);
    },
  },
  AuctionAssistantLog: { like: 'tycoon', open: hall(2) },
  'AuctionAssistantLog.empty': hall(2),
};
