// Land to build on, for samples and tests.
import { company, type Land, TOWN } from '../company.ts';
import type { Player } from '../kit/index.ts';
import { addHouse } from './building.ts';
import { DISTRICTS } from './district.ts';
import { groundOf, landAt, type Place, plotAt, squareFrom } from './ground.ts';
import { addLand, clearLand, openLand } from './holdings.ts';

type Spot = Pick<Place, 'x' | 'y'>;

/** That block of the town is the company's, and nothing stands on it. */
export function emptyBlock(player: Player, spot: Spot): Land {
  const [holdings, place] = [company(player), { map_type: TOWN, ...spot }];
  const land = landAt(holdings, place) ?? addLand(player, holdings, place);
  clearLand(player, holdings, land);
  return land;
}

/** A small shop at the back of the block, with nothing planted around it. */
export function bareShop(player: Player, spot: Spot, building_type: number): Land {
  const land = emptyBlock(player, spot);
  addHouse(player, company(player), land, { building_type, scale_size: 1, pos_x: 0, pos_y: 5 });
  return land;
}

/** Four empty blocks of one plot in the first district, which become the company's last four lands. */
export function emptyPlot(player: Player): Land[] {
  const [map_type] = DISTRICTS;
  const ground = groundOf(player, map_type);
  const corners = Array.from({ length: 400 }, (_, n) =>
    plotAt({ map_type, x: 15 + (n % 20), y: 15 + Math.floor(n / 20) }),
  );
  const plots = corners.filter(({ size }) => size === 4).map(({ x, y }) => squareFrom({ map_type, x, y }));
  const plot = plots.find((places) => places.every(({ x, y }) => !ground.blockAt(x, y)?.land))!;
  for (const place of plot) openLand(player, place);
  return plot.map((place) => addLand(player, company(player), place));
}
