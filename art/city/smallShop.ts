import { shopBottom, shopRoof, shopStorey } from './shops.ts';
import { at, type Svg } from '../paint/svg.ts';

/** As it stands in the city, about the middle of its plot. */
export function cityShop(type: number, storeys: number): Svg {
  const shop = { type, size: 1, side: 102, ground: 46, storey: 28 };
  const floors = Array.from({ length: storeys }, (_, n) => at(0, -shop.ground - n * shop.storey, shopStorey(shop)));
  const roof = at(0, -shop.ground - storeys * shop.storey, shopRoof(shop));
  return at(-shop.side, 0, shopBottom(shop) + floors.join('') + roof);
}
