/*
 * Looks after the player's smuggling boat and the store that sells for its coins. The smuggler
 * record holds the boat's level, its part levels and the coins; upgrades are paid through pay,
 * while store purchases are taken straight from the coins.
 */
import { chipOf } from '../../src/trade/blackMarket/voyage.ts';
import { give, MoneyEvent, on, pay, type Player, refuse } from '../kit/index.ts';
import { boatRow, crewOf, partRow, requireOpen, smuggler, smugglingSetting } from '../smuggling/boat.ts';
import { markSold, notePurchase, purchases, restock, storeOf } from '../smuggling/store.ts';

/**
 * Parts are numbered from 1 but stored from 0, so part 3 is parts[2]. A number without a part is
 * refused.
 */
const levelOf = (player: Player, part: number): number =>
  smuggler(player).parts[part - 1] ?? refuse('refused.noSuchBoatPart');

on('GReqBtBoatInfo', (_, player) => {
  const { level, parts } = smuggler(player);
  return { level, parts: parts.map((partLevel, index) => ({ part_id: index + 1, level: partLevel })) };
});

on('GReqBtBlackPartLevel', ({ part_id }, player) => {
  requireOpen(player);
  return { part_id, level: levelOf(player, part_id) };
});

on('GReqBtUpgradePart', ({ part_id }, player) => {
  requireOpen(player);
  // The row of the next level holds the price, and having no such row means that the part is at
  // its top.
  const next = partRow(part_id, levelOf(player, part_id) + 1) ?? refuse('refused.partAtTop');
  pay(player, { cash: next.NeedCash, item: [{ id: chipOf(part_id), num: next.NeedChip }] }, MoneyEvent.Smuggling);
  smuggler(player).parts[part_id - 1]++;
});

on('GReqBtUpgradeBoat', (_, player) => {
  const boat = smuggler(player);
  const next = boatRow(boat.level + 1) ?? refuse('blackMarket.topBoatTip');
  if (player.role.company_level < next.NeedCompanyLevel) refuse('refused.boatCompanyLow', next.NeedCompanyLevel);
  // The weakest part decides: levels 5, 5 and 4 do not meet a need of 5.
  if (Math.min(...boat.parts) < next.NeedPartsLevel) refuse('refused.boatPartsLow', next.NeedPartsLevel);
  pay(player, { silver: next.NeedSilver }, MoneyEvent.Smuggling);
  boat.level++;
});

// Empty seats are left out of the list.
on('GReqBlackTradeStaffCapability', (_, player) => ({
  staffCpaInfos: crewOf(player).flatMap((one) =>
    one?.staff_id ? [{ staffId: one.staff_id, capability: one.score }] : [],
  ),
}));

// ── The store ──────────────────────────────────────────────────────────────────────────────────────────────────────

on('GReqBtOpenShop', (_, player) => storeOf(player));

on('GReqRefreshBtShop', (_, player) => {
  requireOpen(player);
  pay(player, { gold: smugglingSetting('Shop_Refresh_Need_Gold') }, MoneyEvent.Smuggling);
  restock(player);
  return storeOf(player);
});

on('GReqBtBuyCommodity', ({ grid }, player) => {
  // Grids count from 1 as well, so grid 1 is the first slot.
  const slot = storeOf(player).shop_bean_show[grid - 1];
  if (!slot || slot.is_sold) refuse('refused.slotSold');
  // Coins do not go through pay, so the balance is checked here, before the subtraction could take
  // it below zero.
  if (smuggler(player).coins < slot.need_coin) refuse('refused.blackCoinsShort');
  smuggler(player).coins -= slot.need_coin;
  markSold(player, grid);
  give(player, { item: [{ id: slot.item_id, num: slot.number }] }, MoneyEvent.Smuggling);
  notePurchase(player, slot.item_id, slot.number);
});

on('GReqBtShopBuyLog', (_, __, world) => purchases(world));
