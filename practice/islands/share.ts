import { company } from '../company.ts';
import { share } from '../kit/index.ts';
import { openShop } from '../shop/share.ts';
import { staffShare, staffShop } from '../staff/share.ts';
import { island, ISLAND } from './islands.ts';

const SHOP_CELLS = [
  [3, 4],
  [4, 6],
  [6, 5],
  [2, 4],
  [2, 6],
];

/** Some blocks open, and a few shops on them. A rival's island follows from its place. */
export const islandShare = share('island', [staffShare], (player, { kind, level, dice }) => {
  if (kind === 'rival') return;
  Object.assign(island(player), { blocks: [2, 3, 4, 1, 12, 16], hotel_level: 3, isUnlocked: true });
  SHOP_CELLS.forEach(([x, y], n) => {
    const land = { map_type: ISLAND, server_id: 0, x, y, buildings: [] };
    company(player).lands.push(land);
    staffShop(player, openShop(player, land, n + 3, 3 + 2 * n), level, dice);
  });
});
