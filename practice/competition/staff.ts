// The people of a saved game: so many, and all alike. Only those who were ever put to work have a record.
import type { Staff } from '../../data/schema/messages.d.ts';
import { entrantSkills, entrantTraits, workplaceKind } from '../../src/activity/minigame/competition/entrants.ts';
import { kindOfPost, StaffPost, StaffPostKind } from '../../src/staff/model/posts.ts';
import { refuse, settingIn } from '../kit/index.ts';
import type { Holdings } from '../land/ground.ts';
import { positionOf, postsOf } from '../public/buildings.ts';
import { NO_SUCH_SHOP, premisesOf } from '../shop/premises.ts';
import type { Workplace } from '../staff/roster.ts';

const SHOP_IS_FULL = 'refused.shopStaffFull';
/**
 * Assigned over a record to make its owner idle again. A building_id of 0 is what the rest of the
 * code tests for idleness.
 */
const NOWHERE = { building_id: 0, building_type: 0, position: StaffPost.IDLE, is_manager: false };

const poolSize = (): number => settingIn('CompetitionSystem', 'Staff_Num');

/**
 * All newcomers hold the very same entrantSkills, so changing it in place through one record would
 * change it for everyone.
 */
const newcomer = (staff_id: number): Staff => ({
  staff_id,
  head: 0,
  family_name: 0,
  interest: 0,
  salary: 0,
  point: 0,
  upgraded: 0,
  loyalty_ratio: 1,
  ...NOWHERE,
  ...entrantTraits,
  skills: entrantSkills,
  card_list: [],
});

/**
 * Makes the record the first time an id is asked for. If the caller then refuses, the new record
 * may remain, but it still counts as idle.
 */
function member({ staff }: Holdings, id: number): Staff {
  const known = staff.find(({ staff_id }) => staff_id === id);
  if (known) return known;
  // Stated as a negated range so that NaN is refused too, since every comparison with it is false.
  if (!(id >= 1 && id <= poolSize())) refuse('refused.noSuchStaff');
  staff.push(newcomer(id));
  return staff.at(-1)!;
}

/** In the order of their ids, as the client takes them. */
function idleIds({ staff }: Holdings): number[] {
  // Only records with a building count as busy, so people without a record come out idle as well:
  // in a pool of 5 with 2 and 4 at work, the result is 1, 3, 5.
  const busy = new Set(staff.flatMap(({ staff_id, building_id }) => (building_id ? staff_id : [])));
  return Array.from({ length: poolSize() }, (_, n) => n + 1).filter((id) => !busy.has(id));
}

/**
 * The order by id decides who becomes keeper in seatFloor. The filter makes a new array, so
 * sorting leaves the stored order alone.
 */
const inBuilding = ({ staff }: Holdings, id: number): Staff[] =>
  staff.filter(({ building_id }) => building_id === id).sort((a, b) => a.staff_id - b.staff_id);

/** The first of a shop's people keeps it. */
function seatFloor(holdings: Holdings, shopId: number): void {
  const floor = inBuilding(holdings, shopId).filter(({ is_manager }) => !is_manager);
  // Index 0 is the lowest id, and everybody is seated anew: if 7 keeps the shop and 3 moves in, 3
  // becomes the keeper and 7 a clerk.
  for (const [n, one] of floor.entries()) one.position = n ? StaffPost.CLERK : StaffPost.KEEPER;
}

/** A manager for each level above the first. */
export function deploy(holdings: Holdings, { building_id, building_type, level }: Workplace & { level: number }): void {
  // Takes the lowest idle ids, two of them for level 3 and none for level 1. Managers already in
  // the building are not counted, so this suits only a building that has none yet.
  const ids = idleIds(holdings).slice(0, level - 1);
  // Tested before anybody is assigned, so a refusal leaves no building half staffed.
  if (ids.length < level - 1) refuse('refused.tooFewIdle');
  for (const [n, id] of ids.entries()) {
    // Managers' posts follow directly on the keeper's: for level 3 they are KEEPER + 1 and KEEPER
    // + 2.
    const position = StaffPost.KEEPER + 1 + n;
    Object.assign(member(holdings, id), { building_id, building_type, position, is_manager: true });
  }
}

/** Idle people become a shop's clerks. */
export function moveIn(holdings: Holdings, shopId: number, ids: readonly number[]): void {
  const shop = holdings.shops.find(({ building_id }) => building_id === shopId) ?? refuse(NO_SUCH_SHOP);
  // Repeated ids are dropped first, or one person would count twice against the room in the shop.
  const comers = [...new Set(ids)].map((id) => member(holdings, id));
  const working = inBuilding(holdings, shopId).filter(({ is_manager }) => !is_manager).length;
  if (!comers.length || comers.some(({ building_id }) => building_id)) refuse('refused.noSuchStaff');
  // MaxStaff limits the floor alone, as managers are left out of the count: with room for 4 and 3
  // working, two comers are refused.
  if (working + comers.length > premisesOf(shop).size.MaxStaff) refuse(SHOP_IS_FULL);
  const { building_id, building_type } = shop;
  for (const comer of comers) Object.assign(comer, { building_id, building_type, is_manager: false });
  // The comers have no post of their own until this call, which also settles anew who is keeper.
  seatFloor(holdings, shopId);
}

export function moveOut(holdings: Holdings, shopId: number, ids: readonly number[]): void {
  const leavers = inBuilding(holdings, shopId).filter(
    ({ staff_id, is_manager }) => !is_manager && ids.includes(staff_id),
  );
  // All or nothing: if any of the distinct ids is a manager or not in this shop, nobody leaves.
  // For ids 3, 3 and 9 with only 3 on the floor, one leaver is fewer than two ids.
  if (!leavers.length || leavers.length < new Set(ids).size) refuse('refused.noSuchStaff');
  for (const leaver of leavers) Object.assign(leaver, NOWHERE);
  // Has to follow the clearing above, so that the lowest id among those who remain takes over from
  // a keeper who left.
  seatFloor(holdings, shopId);
}

export function seatDirector(holdings: Holdings, id: number, position: number, buildingId: number): void {
  const building = holdings.publics.find(({ public_id }) => public_id === buildingId) ?? refuse('refused.noBuilding');
  const posts = postsOf(building.building_type);
  const directors = inBuilding(holdings, buildingId);
  // The position must be one that this type of building offers, and the building must have fewer
  // directors than posts.
  const isFree = posts.some((post) => positionOf(post) === position) && directors.length < posts.length;
  if (!isFree) refuse('refused.noSuchPost');
  const director = member(holdings, id);
  if (director.building_id) refuse('refused.noSuchStaff');
  Object.assign(director, { building_id: buildingId, building_type: building.building_type, position });
  // The directors were listed before the new one was assigned, hence the one added here.
  building.director_num = directors.length + 1;
}

/** Who works where; the client takes all others for idle. */
export const postings = ({ staff }: Holdings) =>
  staff
    .filter(({ building_id }) => building_id)
    .map(({ staff_id, building_id, is_manager, position }) => ({
      staff_id,
      building_id,
      is_manager,
      building_type: kindOfPost(position) === StaffPostKind.Director ? workplaceKind.public : workplaceKind.shop,
    }));
