/*
 * Staffs a player's shops according to the level each has reached, and gives the tycoon's shops
 * their special states. The work goes shop by shop through the ones off the island, filling each
 * vacant supervisor post. The tycoon then gets clerks and the arranged plights. Deriving the shops
 * comes last, since it has to see the new staff and the changed stock, popularity and
 * satisfaction.
 */
import type { Shop } from '../../data/schema/messages.d.ts';
import { company } from '../company.ts';
import { ISLAND } from '../islands/islands.ts';
import { islandShare } from '../islands/share.ts';
import { DAY, type Player, share, table } from '../kit/index.ts';
import { employAt, holderOf, roomInShop, StaffPost } from '../staff/roster.ts';
import { seasoned, staffShare } from '../staff/share.ts';
import { closures } from './figures.ts';
import { levelRow } from './premises.ts';
import { deriveShops } from './shops.ts';

/** The trade tree's president has closed one of the tycoon's shops. The strongest rival holds that post. */
const CLOSING_OFFICIAL = 1000;

/** Supervisors for the levels that the shops have reached; and for the tycoon a shop in every plight. */
export const businessShare = share('shop-business', [staffShare, islandShare], (player, { kind, level, dice }) => {
  const shops = company(player).shops.filter(({ map_type }) => map_type !== ISLAND);
  for (const at of shops) {
    // A shop of level 4 gets the posts KEEPER + 1 to KEEPER + 3, one for each level it has left
    // behind; a shop of level 1 gets none.
    for (let reached = 1; reached < at.level; reached++) {
      const { SupervisorLevel, SupervisorStar } = levelRow(reached);
      const post = StaffPost.KEEPER + reached;
      // A post that somebody holds already is left as it is.
      if (holderOf(player, post, at.building_id)) continue;
      // The level and stars from the table must follow the spread, or the seasoned ones would win.
      employAt(
        player,
        post,
        { ...seasoned(dice, level), level: SupervisorLevel + 1, stars: SupervisorStar },
        { at, dice },
      );
    }
  }
  if (kind === 'tycoon') {
    for (const at of shops.slice(0, 2)) {
      // The free room is read once, before the first clerk is employed, and counted down from
      // there.
      for (let room = roomInShop(player, at); room > 0; room--)
        employAt(player, StaffPost.CLERK, seasoned(dice, level), { at, dice });
    }
    arrangePlights(player, shops);
  }
  deriveShops(player);
});

/**
 * Takes the shops by their position, passing over the second. It needs at least five shops and one
 * rival.
 */
function arrangePlights(player: Player, [crowded, , empty, closed, deserted]: Shop[]): void {
  // `toSorted` copies, so the world's own order of rivals stays.
  const { rid, nick } = player.world.rivals.toSorted((a, b) => b.role.company_level - a.role.company_level)[0].role;
  crowded.popularity = table('BuildingShopPopularity').at(-1)!.Popularity;
  empty.inventory = 0;
  Object.assign(deserted, { popularity: 60, satisfaction: 120 });
  const closure = {
    close_time: player.seconds + DAY,
    official_id: CLOSING_OFFICIAL,
    official_rid: rid,
    official_nick: nick,
  };
  // `isClosed` compares this time with the player's clock, so the closure ends by itself after one
  // DAY.
  closures(player).shops[closed.building_id] = closure;
}
