import { diceFor, incomeOf, kindOf, type Player } from '../kit/index.ts';
import { deriveShops } from '../shop/shops.ts';
import { ISLAND } from './islands.ts';

/** Rivals do not build on their islands: each is credited with a part of what it earns in town. */
export function islandIncomeOf(player: Player): number | null {
  if (kindOf(player) !== 'rival') {
    const shops = deriveShops(player).filter(({ map_type }) => map_type === ISLAND);
    return shops.reduce((total, shop) => total + shop.expected_income, 0) || null;
  }
  return Math.floor((incomeOf(player) * diceFor('island-income', player.role.rid).between(5, 25)) / 100) || null;
}
