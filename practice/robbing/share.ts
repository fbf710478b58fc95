// Every player's three teams, and for the tycoon four rivals' shops to try them on, and a past of fights.
import type { Shop } from '../../data/schema/messages.d.ts';
import { company } from '../company.ts';
import { TEAM_SEATS } from '../../src/shop/robbing/terms.ts';
import { departmentOf, DepartmentType, staffDepartment } from '../company/departments.ts';
import { departmentShare } from '../company/share.ts';
import { fight } from '../contest/battle.ts';
import { companySetting } from '../company/holders.ts';
import { corner, happened, HOUR, type Player, share } from '../kit/index.ts';
import { centrality, centred, DISTRICTS, furnish } from '../land/district.ts';
import { groundOf, houseOn, isPublic } from '../land/ground.ts';
import { addLand } from '../land/holdings.ts';
import { idlePlotShare } from '../land/idleShare.ts';
import { blocksAround } from '../land/surroundings.ts';
import { roleShare } from '../role/share.ts';
import { businessShare } from '../shop/business.ts';
import { recordFight } from './duels.ts';
import { absenceShare, controversies, isNeglected, rivalPublics } from './pressure.ts';
import { rivalRobs } from './rivals.ts';
import { findShop, rob, type ShopTarget } from './robbings.ts';
import { countStrikes } from './strikes.ts';
import { attackOf, defenceOf, DEPARTMENTS_WITH_TEAMS, fillTeam } from './teams.ts';

/**
 * Used in writePast to tell which department's team fights each kind of fight.
 */
const { Relations, Marketing, Development } = DepartmentType;

/** The ids of the four shops. `failing` is one strike from its end. */
export const sparring = corner('sparring-shops', () => ({ weak: 0, strong: 0, shielded: 0, failing: 0 }));

/**
 * The steps below lean on these: rivals with levels, shops of the player's own and staffed
 * departments must be there before a neighbour is opened or a fight is reckoned.
 */
const needs = [departmentShare, businessShare, roleShare, idlePlotShare, absenceShare];

export const robbingShare = share('robbing', needs, (player, { kind, dice }) => {
  if (kind === 'rival') return;
  for (const department of DEPARTMENTS_WITH_TEAMS) {
    // TEAM_SEATS is a floor: a lower department is lifted to it, a higher one keeps its level.
    const level = Math.max(TEAM_SEATS, departmentOf(player, department).level);
    staffDepartment(player, department, level, TEAM_SEATS, dice);
    // Has to follow the staffing, because the seats are filled from the staff who work in the
    // department at this moment.
    fillTeam(player, department);
  }
  if (kind !== 'tycoon') return;
  // Sorted into a copy, from the lowest company level to the highest, so the world's own order of
  // rivals is left alone.
  const rivals = player.world.rivals.toSorted((a, b) => a.role.company_level - b.role.company_level);
  const [small, big] = [rivals[0], rivals.at(-1)!];
  // At least one shop must remain here, as the index below is taken modulo this length.
  const own = company(player).shops.filter(({ map_type }) => map_type === DISTRICTS[0]);
  // The weak shop goes to the lowest rival, the strong to the highest, the shielded and failing
  // ones to the second and third lowest. Four different owners take four rivals. The player's
  // shops are used in turn from the second: with three of them the neighbours are 1, 2, 0 and 1.
  const [weak, strong, shielded, failing] = [small, big, rivals[1], rivals[2]].map((rival, n) =>
    openBeside(player, own[(n + 1) % own.length], rival),
  );
  const harm = companySetting('Shop_Strike_Satisfaction_Down');
  // Satisfaction is set in units of what one strike takes away. With a harm of 10 the weak shop
  // has 20 and the failing one 5, less than a single strike costs.
  weak.shop.satisfaction = 2 * harm;
  failing.shop.satisfaction = harm / 2;
  // Puts the whole protecting number of strikes on the shop at once; the count lapses a day from
  // now.
  countStrikes(player.world, shielded.shop.building_id, companySetting('Shop_Strike_Protect_Num'));
  for (const [name, { shop }] of Object.entries({ weak, strong, shielded, failing })) {
    Object.assign(sparring(player), { [name]: shop.building_id });
  }
  // The past is written before the two live robberies, from the shops as they were just set up.
  writePast(player, [small, big], [failing, strong], findShop(player, own[0].building_id));
  rob(player, shielded);
  rivalRobs(player);
});

/** A shop of the same type within reach, on the side that is away from the district's middle. */
function openBeside(player: Player, own: Shop, rival: Player): ShopTarget {
  // The ground is the one the player's shop stands on, though the new land will be the rival's.
  // Taken land and public houses drop out, then the block with the lowest centrality wins; at
  // least one must be left.
  const [site] = blocksAround(groundOf(player, own.map_type), own, 2)
    .filter((block) => !block.land && !isPublic(houseOn(block)?.building_type ?? 0))
    .sort((a, b) => centrality(a.x, a.y) - centrality(b.x, b.y));
  const { building_type } = own;
  const [pos_x, pos_y] = centred(building_type, 1);
  const building_id = player.world.newId();
  const land = addLand(rival, company(rival), site);
  land.buildings = furnish(
    { building_id, building_type, level: 3, scale_size: 1, pos_x, pos_y, is_associated: false },
    0.5,
  );
  // Told after the building is set, so that listeners find the land already furnished.
  happened(rival, 'landKept', { land });
  return findShop(player, building_id);
}

/** Each kind of fight, by either side, against a small rival and a big one. */
function writePast(player: Player, rivals: Player[], theirs: ShopTarget[], own: ShopTarget): void {
  const square = rivalPublics(player).find(isNeglected);
  const [ownPublic] = company(player).publics;
  let hours = 20;
  const note = (
    kind: Parameters<typeof recordFight>[0],
    sides: [Player, Player],
    at: Parameters<typeof recordFight>[2],
  ) => {
    const department = { robbing: Relations, strike: Marketing, pressure: Development }[kind];
    const battle = fight(attackOf(sides[0], department), defenceOf(sides[1], department));
    // The countdown falls after use: the first fight is 20 hours old, the next 19. Two rivals with
    // six fights each end at 9 hours, so the past stays within a day and runs from oldest to
    // newest.
    recordFight(kind, sides, at, battle, { time: player.seconds - hours-- * HOUR, controversy: 250 });
  };
  rivals.forEach((rival, n) => {
    for (const kind of ['robbing', 'strike'] as const) {
      // The defender is the owner of the shop, who need not be the rival of this round: the
      // failing shop belongs to the third lowest.
      note(kind, [player, theirs[n].owner], theirs[n]);
      note(kind, [rival, player], own);
    }
    // The first round takes the neglected building, if there is one; the second takes a building
    // of the highest rival that has any.
    const theirPublic = n
      ? rivalPublics(player).sort((a, b) => b.owner.role.company_level - a.owner.role.company_level)[0]
      : square;
    if (theirPublic) note('pressure', [player, theirPublic.owner], theirPublic);
    if (ownPublic) note('pressure', [rival, player], { ...ownPublic, house: ownPublic });
  });
  if (square) controversies(player.world).buildings[square.house.building_id] = 250;
}
