import { company, TOWN } from '../company.ts';
import { share } from '../kit/index.ts';
import { DISTRICTS, freeSites, SERVER } from './district.ts';

/** Four blocks of the town, and for a player some in the districts. What rivals own there follows from the place. */
export const landShare = share('land', [], (player, { kind }) => {
  const { lands, openBlocks } = company(player);
  for (const [x, y] of openBlocks.slice(0, 4)) lands.push({ map_type: TOWN, server_id: 0, x, y, buildings: [] });
  for (const map_type of DISTRICTS.slice(0, { rival: 0, complete: 1, tycoon: DISTRICTS.length }[kind])) {
    // The block in the very middle comes last.
    const [middle, ...around] = freeSites(player.world, map_type, 6);
    for (const [x, y] of [...around, middle]) lands.push({ map_type, server_id: SERVER, x, y, buildings: [] });
  }
});
