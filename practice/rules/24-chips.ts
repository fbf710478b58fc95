/*
 * Runs the chip market, where players browse listings, buy one for gold or offer a single piece of
 * their own. A purchase goes from withdraw through payment and handOver to settleSale. Scanning
 * and buying both compare a listing's end_time with the world's clock.
 */
import { fitsFilter } from '../../src/trade/chips/chipKinds.ts';
import { stacksNamed } from '../items/uses.ts';
import { MoneyEvent, on, pageOf, pay, refuse, takeStacks } from '../kit/index.ts';
import {
  chipLedger,
  chipMarket,
  chipSetting,
  handOver,
  PAGE_SIZE,
  pricesOf,
  putUpForSale,
  restock,
  settleSale,
  withdraw,
} from '../trade/chips.ts';

on('GReqChipScan', ({ draw_type, chip_index, page }, player, world) => {
  // Restocks only for page 0 or no page, so turning to later pages does not itself bring in new
  // listings.
  if (!page) restock(world);
  const offered = chipMarket(world).listings.filter(
    ({ item_id, seller, end_time }) =>
      seller !== player.role.rid &&
      end_time > world.seconds &&
      fitsFilter(item_id, { drawType: draw_type, chipType: chip_index }),
  );
  return { chips: pageOf(offered, page, PAGE_SIZE).list.map(({ seller: _, ...listing }) => listing) };
});

on('GReqChipBuy', ({ chip_id }, player, world) => {
  const listing = withdraw(world, chip_id);
  if (!listing || listing.end_time <= world.seconds || listing.seller === player.role.rid) refuse('refused.chipGone');
  pay(player, { gold: listing.price }, MoneyEvent.ChipBid);
  handOver(player, listing);
  settleSale(listing, player);
  return {};
});

on('GReqChipSell', ({ item_id, expire_time, is_clan, price }, player) => {
  const [least, most] = pricesOf(item_id);
  // Written as a negated range so that a missing price or NaN is refused too.
  if (!(price >= least && price <= most)) refuse('refused.chipPrice', least, most);
  const stacks = stacksNamed(player, item_id, expire_time);
  // Prefers a stack with the clan flag asked for, else takes the first. The listing then carries
  // the flag of the stack really used.
  const stack = stacks.find((one) => one.is_clan === is_clan) ?? stacks[0] ?? refuse('refused.items');
  if (stack.expire_time - player.seconds < chipSetting('Npc_Chip_Limit_Time')) refuse('refused.chipExpires');
  takeStacks(player, [{ ...stack, number: 1 }]);
  putUpForSale(player, { item_id, expire_time: stack.expire_time, is_clan: stack.is_clan, price });
  return {};
});

on('GReqChipScanRecord', (_, player) => ({ chip_records: chipLedger(player).records }));
