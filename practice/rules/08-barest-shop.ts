import { company } from '../company.ts';
import { ISLAND } from '../islands/islands.ts';
import { on } from '../kit/index.ts';
import { environmentOf } from '../shop/figures.ts';

/** It takes up its whole block. */
const LARGEST_SHOP = 3;

/** The shop that would gain most from better surroundings: the guide points at it. */
on('GReqEnvironmentAddition', (_, player) => {
  const holdings = company(player);
  const [barest] = holdings.shops
    .filter(({ map_type, scale_size }) => map_type !== ISLAND && scale_size < LARGEST_SHOP)
    .toSorted((a, b) => environmentOf(player, a, holdings) - environmentOf(player, b, holdings));
  return { building_id: barest?.building_id ?? 0 };
});
