/*
 * Puts a lot straight into the practice saleroom, enters the auction house by taps, and then
 * checks the bid on the practice side and not just on the screen.
 */
import { expect } from 'vitest';
import { saleroom } from '../../practice/auction/openSale.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';
import { launch } from '../support/launcher.ts';

journey('from the main screen into the auction house, where a bid is placed', async ({ game }) => {
  // A lot that outlasts the journey, whatever the hour.
  const { world } = game.practice;
  // Begun ten seconds ago, the lot is already open when the journey arrives.
  const [start_time, end_time] = [world.seconds - 10, world.seconds + 600];
  const lot = { id: 1, item_id: 9351, start_time, end_time, bids: [], players: {}, limit: 0, nextTurn: end_time };
  saleroom(world).lot = lot;

  const { player, faults } = await enterCompany(game);
  await launch(player, 'Auction');
  await player.tap('AuctionListView.entrances.list.0');
  await player.tap('AuctionView.btnBid');
  await player.see('AuctionView.SliderBuy');
  // The array must match in length too, so a second bid would fail here.
  expect(saleroom(world).lot?.bids).toMatchObject([{ price: 60_000 }]);
  expect(faults).toEqual([]);
});
