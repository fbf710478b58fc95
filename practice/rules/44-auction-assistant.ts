/*
 * Manages an assistant who attends one of two kinds of auction for the player. The handlers show
 * her orders, switch her to an auction or off, replace the orders as a whole, or reset them to the
 * lowest figures of the tables. They write to the one record per player that the repeating job at
 * the end reads, where attends decides which sale gets her attention.
 */
import { SecretarySkill } from '../../src/core/shared/secretaryTypes.ts';
import { AuctionType } from '../../src/items/auction/auctionTypes.ts';
import { assistant, wonToday } from '../auction/assistant.ts';
import { requireStanding } from '../auction/house.ts';
import { currentLot } from '../auction/openSale.ts';
import { assistantHandsIn } from '../auction/sealedSale.ts';
import { every, on, type Player, refuse, table } from '../kit/index.ts';
import { secretarySkills } from '../secretary/skills.ts';

const { TraditionAuction, LuxuryAuction } = AuctionType;

function hired(player: Player) {
  if (!secretarySkills(player).owned.includes(SecretarySkill.Auction)) refuse('refused.noBidder');
  return assistant(player);
}

/**
 * Checks a number from the client against the two known kinds, which a mere cast would let through
 * unchecked.
 */
const typeOf = (type: number): AuctionType =>
  [TraditionAuction, LuxuryAuction].find((one) => one === type) ?? refuse('refused.auctionOrders');

on('GReqAutoAuctionMain', (_, player) => {
  const { attends, open, sealed, budgets } = hired(player);
  return {
    switch: attends,
    old_auction: open.map((order) => ({ ...order, ...wonToday(player, TraditionAuction, order.item_id) })),
    new_auction: sealed.map((order) => ({ ...order, ...wonToday(player, LuxuryAuction, order.item_id) })),
    old_target_value: budgets[TraditionAuction],
    new_target_value: budgets[LuxuryAuction],
    old_total_value: wonToday(player, TraditionAuction).total_value,
    new_total_value: wonToday(player, LuxuryAuction).total_value,
  };
});

on('GReqAutoAuctionSwitch', (request, player) => {
  // Switching off, with 0 or nothing, asks for no standing in an auction house; the skill is still
  // required by hired.
  if (request.switch) requireStanding(player, typeOf(request.switch));
  hired(player).attends = request.switch ?? 0;
  return {};
});

on('GReqAutoAuctionSetting', ({ old_auction, new_auction, old_target_value, new_target_value }, player) => {
  const orders = hired(player);
  const wrong = (): never => refuse('refused.auctionOrders');
  // Written as a negated comparison so that a missing value or NaN fails too; a test for <= 0
  // would let both pass.
  if (!(old_target_value > 0 && new_target_value > 0)) wrong();
  // Built from the table rather than from the request: an item without an order is refused, and
  // orders for unknown items are ignored.
  orders.open = table('Auction').map(({ ItemID, OriginalPrice, AddPrice }) => {
    const { target_value, add_value } = old_auction.find(({ item_id }) => item_id === ItemID) ?? wrong();
    // With OriginalPrice 100 and AddPrice 10, a target of 150 goes with steps from 10 to 150.
    if (target_value < OriginalPrice || add_value < AddPrice || add_value > target_value) wrong();
    return { item_id: ItemID, target_value, add_value };
  });
  orders.sealed = table('AuctionBidding').map(({ ItemID, OriginalPrice }) => {
    const { min_value, max_value } = new_auction.find(({ item_id }) => item_id === ItemID) ?? wrong();
    if (min_value < OriginalPrice || min_value > max_value) wrong();
    return { item_id: ItemID, min_value, max_value };
  });
  orders.budgets = { [TraditionAuction]: old_target_value, [LuxuryAuction]: new_target_value };
  return {};
});

on('GReqAutoAuctionReset', ({ auction_type }, player) => {
  const orders = hired(player);
  const type = typeOf(auction_type);
  if (type === TraditionAuction) {
    orders.open = table('Auction').map(({ ItemID, OriginalPrice, AddPrice }) => {
      return { item_id: ItemID, target_value: OriginalPrice, add_value: AddPrice };
    });
    // The budget just covers the reset targets: items starting at 100 and 250 give 350.
    orders.budgets[type] = orders.open.reduce((sum, { target_value }) => sum + target_value, 0);
  } else {
    orders.sealed = table('AuctionBidding').map(({ ItemID, OriginalPrice }) => {
      return { item_id: ItemID, min_value: OriginalPrice, max_value: OriginalPrice };
    });
    orders.budgets[type] = orders.sealed.reduce((sum, { max_value }) => sum + max_value, 0);
  }
  return {};
});

// Her being there keeps the sales going; in the traditional one she bids when her turn comes.
every('auction-assistant', 5, (player) => {
  const { attends } = assistant(player);
  if (attends === TraditionAuction) currentLot(player.world);
  if (attends === LuxuryAuction) assistantHandsIn(player);
});
