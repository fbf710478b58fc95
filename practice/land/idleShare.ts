import { company } from '../company.ts';
import { share } from '../kit/index.ts';
import { shopShare } from '../shop/share.ts';
import { DISTRICTS, freeSites } from './district.ts';
import { keyOf, plotAt, squareFrom } from './ground.ts';
import { addLand } from './holdings.ts';

/** Far enough from the middle to leave that to those who come later. */
const [NEAREST, FURTHEST] = [60, 400];

/** A whole empty plot in the first district, on which a big building can stand. */
export const idlePlotShare = share('idle-plot', [shopShare], (player, { kind }) => {
  if (kind === 'rival') return;
  const [map_type] = DISTRICTS;
  const sites = freeSites(player.world, map_type, FURTHEST)
    .slice(NEAREST)
    .map(([x, y]) => ({ map_type, x, y }));
  const free = new Set(sites.map(keyOf));
  const start = sites.find((site) => {
    const { x, y, size } = plotAt(site);
    return size === 4 && x === site.x && y === site.y && squareFrom(site).every((block) => free.has(keyOf(block)));
  });
  for (const block of start ? squareFrom(start) : []) addLand(player, company(player), block);
});
