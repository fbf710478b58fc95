import { company, type Land, TOWN } from '../company.ts';
import { addsToRole, corner, share } from '../kit/index.ts';
import { DISTRICTS, freeSites, isInOutlook } from './district.ts';
import { addLand } from './holdings.ts';

type Site = [x: number, y: number];

/**
 * Where the map opens in a player's last district: by a canal, first the block in the middle of the screen. Behind the
 * small company's shops stands another's head office; the tycoon leaves the block at the water to his own.
 */
const VIEWS: Record<'complete' | 'tycoon', Site[]> = {
  complete: [
    [34, 27],
    [34, 26],
    [33, 26],
  ],
  tycoon: [
    [34, 27],
    [33, 27],
    [33, 26],
  ],
};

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
  if (kind === 'rival') return;
  const maps = kind === 'complete' ? DISTRICTS.slice(0, 1) : DISTRICTS;
  for (const map_type of maps) {
    const free = freeSites(player.world, map_type, 200);
    const isLast = map_type === maps.at(-1);
    const view = isLast && VIEWS[kind].every((site) => isAmong(free, site)) ? VIEWS[kind] : [];
    const others = free.filter((site) => !isAmong(view, site) && !isInOutlook(...site));
    // The tycoon leaves the heart of a district to the others, and who comes too late for the view leaves some of it. The
    // block nearest to it comes last.
    const from = kind === 'tycoon' ? 34 : VIEWS.complete.length - view.length;
    const [middle, ...around] = others.slice(from, from + 6);
    for (const [x, y] of [...view, ...around.slice(view.length), middle]) {
      addLand(player, company(player), { map_type, x, y });
    }
  }
});

/** Whether the map opens there. */
export const isInView = ({ x, y }: Land): boolean => Object.values(VIEWS).some((sites) => isAmong(sites, [x, y]));

const isAmong = (sites: readonly Site[], [x, y]: Site): boolean => sites.some(([a, b]) => a === x && b === y);
