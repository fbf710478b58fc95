import { company, TOWN } from '../company.ts';
import { addsToRole, corner, share } from '../kit/index.ts';
import { DISTRICTS, freeSites } from './district.ts';
import { addLand } from './holdings.ts';

/** How many blocks of the town a company has unlocked and bought: the next one's price goes by that. */
export const townCounts = corner('townCounts', () => ({
  dream_island_unlocked_count: 0,
  dream_island_cash_buy_count: 0,
  dream_island_silver_buy_count: 0,
}));

addsToRole((player) => ({ role_detail: townCounts(player) }));

/** Four blocks of the town, and for a player some in the districts. What rivals own there follows from the place. */
export const landShare = share('land', [], (player, { kind }) => {
  const { lands, openBlocks } = company(player);
  for (const [x, y] of openBlocks.slice(0, 4)) lands.push({ map_type: TOWN, server_id: 0, x, y, buildings: [] });
  townCounts(player).dream_island_cash_buy_count = lands.length;
  for (const map_type of DISTRICTS.slice(0, { rival: 0, complete: 1, tycoon: DISTRICTS.length }[kind])) {
    // The tycoon leaves the heart of a district to the others. The block nearest to it comes last.
    const [middle, ...around] = freeSites(player.world, map_type, kind === 'tycoon' ? 40 : 6).slice(-6);
    for (const [x, y] of [...around, middle]) addLand(player, company(player), { map_type, x, y });
  }
});
