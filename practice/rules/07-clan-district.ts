// A clan's district grows with what its members' shops earn there.
import { ClanPosition } from '../../src/core/shared/clanTypes.ts';
import { type Clan, livingClans, membersOf, ownClan, requirePost } from '../clan/clans.ts';
import { tellFellows } from '../clan/posts.ts';
import { clanShare } from '../clan/share.ts';
import { company } from '../company.ts';
import { corner, dayOf, on, refuse, share, table, type World } from '../kit/index.ts';
import { CLAN_DISTRICT, CLAN_HEART, groundOf } from '../land/ground.ts';
import { addLand } from '../land/holdings.ts';
import { businessShare } from '../shop/business.ts';
import { openShop } from '../shop/share.ts';
import { deriveShops } from '../shop/shops.ts';
import { staffShop } from '../staff/share.ts';

/**
 * Adds up the expected income of the members' shops that stand on the district map, and uses that
 * one figure to show the income, to gate the next district level and to rank the clans. The sum is
 * worked out anew for each request, so it follows the shops at once. What is kept is the order of
 * the clans at the day's first look, against which later looks measure movement. The last step
 * seeds the district with rivals' shops on free ground near its heart.
 */
const incomeOf = (world: World, clan: Clan): number =>
  membersOf(world, clan)
    .flatMap((member) => company(member).shops)
    .reduce((sum, shop) => sum + (shop.map_type === CLAN_DISTRICT ? shop.expected_income : 0), 0);

on('GReqClanExpectIncome', (_, player, world) => ({ expect_income: incomeOf(world, ownClan(player)) }));

on('GReqClanDistrictUp', (_, player, world) => {
  const clan = requirePost(player, ClanPosition.Director);
  const next = table('ClanDistrictLevel')[clan.map_level];
  // The row at index map_level is the next level's. Past the last row there is none, and an income
  // that only equals NeedIncome is refused as well.
  if (!next || incomeOf(world, clan) <= next.NeedIncome) refuse('refused.clanDistrict');
  clan.map_level++;
  tellFellows(player);
  return {};
});

/** The order in which the day's first look found the clans. */
const morning = corner('district-ranks', () => ({ day: 0, ids: [] as number[] }));

on('GReqTopClanMap', (_, __, world) => {
  const ranked = livingClans(world)
    .map((clan) => ({ clan, expect_income: incomeOf(world, clan) }))
    .sort((a, b) => b.expect_income - a.expect_income);
  const day = dayOf(world.seconds);
  if (morning(world).day !== day) Object.assign(morning(world), { day, ids: ranked.map(({ clan }) => clan.id) });
  // Movement is the stored place minus the present one: from index 4 to index 1 gives 3, a rise. A
  // clan missing from the stored order counts as coming from just past its end.
  const { ids } = morning(world);
  return {
    list: ranked.map(({ clan, expect_income }, place) => ({
      clan_id: clan.id,
      clan_head: clan.head,
      clan_name: clan.name,
      level: clan.level,
      clan_map_level: clan.map_level,
      expect_income,
      rank: place + 1,
      rank_change: (ids.includes(clan.id) ? ids.indexOf(clan.id) : ids.length) - place,
    })),
  };
});

/** Pairs of blocks, from the heart outwards. */
const SPOTS = [-1, 1, -3].flatMap((across) =>
  [0, -1, 1, -2, 2].map((down) => ({ x: CLAN_HEART.x + across, y: CLAN_HEART.y + down })),
);

/** Each rival has a shop there, with a plot beside it that waits. */
share('clan-district', [clanShare, businessShare], (player, { kind, level, dice }) => {
  if (kind !== 'rival') return;
  const ground = groundOf(player, CLAN_DISTRICT);
  // Both blocks of the pair must be unowned. The offsets -3, -1 and 1 make pairs that never
  // overlap.
  const spot = SPOTS.find(({ x, y }) => !ground.blockAt(x, y)?.owner && !ground.blockAt(x + 1, y)?.owner);
  if (!spot) return;
  const [land] = [0, 1].map((n) =>
    addLand(player, company(player), { map_type: CLAN_DISTRICT, x: spot.x + n, y: spot.y }),
  );
  // At level 20 the last argument is 2 + 2 = 4.
  const shop = openShop(player, land, dice.between(0, 39), 2 + Math.floor(level / 8));
  staffShop(player, shop, level, dice);
  deriveShops(player);
});
