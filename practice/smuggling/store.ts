/*
 * Keeps a shelf of wares for each player and one log of recent purchases for the whole world.
 * Looking at the shop fills an empty shelf, which also starts the renewal timer; when that fires,
 * the shelf is emptied and the client told, and the next look draws new wares. Slots hold the
 * table's price, and the player's own price is worked out at each look.
 */
import type { BlackMarketPurchase, BlackMarketSlot } from '../../data/schema/messages.d.ts';
import { smugglersPrice } from '../activity/sales.ts';
import { corner, due, type Player, table } from '../kit/index.ts';
import { smuggler, smugglingSetting } from './boat.ts';

/** So many slots for each type of `NavigationShop`: boat parts, then all else. */
const SHELVES = [5, 4];
const KEPT_PURCHASES = 30;

const stock = corner('smugglers-store', () => ({ slots: [] as BlackMarketSlot[] }));
/** The newest first. */
export const purchases = corner('smugglers-purchases', () => ({ logs: [] as BlackMarketPurchase[] }));

const renewal = due('smugglers-store-renewed', (player) => {
  stock(player).slots = [];
  player.push('GResBtShopFreshNotice', {});
});

export function restock(player: Player): void {
  stock(player).slots = SHELVES.flatMap((count, index) => {
    const wares = table('NavigationShop').filter(({ Type }) => Type === index + 1);
    return player.world.dice.shuffled(wares).slice(0, count);
  }).map(({ Item, Num, NeedCoin }) => ({ item_id: Item, number: Num, need_coin: NeedCoin, is_sold: 0 }));
  // Restocking while a renewal is pending starts no second timer, which would empty the new shelf
  // too early.
  if (!renewal.pending(player).length) renewal.after(player, smugglingSetting('Shop_Refresh_Time'), {});
}

export function storeOf(player: Player) {
  if (!stock(player).slots.length) restock(player);
  const shop_bean_show = stock(player).slots.map((slot) => ({
    ...slot,
    need_coin: smugglersPrice(player, Number(slot.need_coin)),
  }));
  return { shop_bean_show, black_money: smuggler(player).coins };
}

/** Counted from 1. */
export const markSold = (player: Player, grid: number): void => void (stock(player).slots[grid - 1].is_sold = 1);

export function notePurchase(buyer: Player, commodity_id: number, number: number, time = buyer.seconds): void {
  const book = purchases(buyer.world);
  const all = [{ nick: buyer.role.nick, commodity_id, number, time }, ...book.logs];
  // A given time may lie in the past, so the new entry is sorted in before the oldest are cut.
  book.logs = all.sort((a, b) => b.time - a.time).slice(0, KEPT_PURCHASES);
}
