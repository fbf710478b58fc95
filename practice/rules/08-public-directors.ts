/*
 * Shows public buildings of other owners and manages the director posts of the player's own. Posts
 * are opened one after another for silver, then filled in order by staff at hand or by a paid
 * hunt. postToFill guards both ways of filling, while the listener on postAsked also measures the
 * candidate against the post. A hunt that fails is counted per building and post.
 */
import type { PublicBuilding } from '../../data/schema/messages.d.ts';
import { idsOf } from '../../src/core/shared/idsOf.ts';
import { kindOfPost, slotOfPost } from '../../src/staff/model/posts.ts';
import { tryHunt, vainHunts } from '../company/hunts.ts';
import { museum } from '../islands/hotel.ts';
import { ISLAND, ownerAt } from '../islands/islands.ts';
import { MoneyEvent, on, pay, type Player, refuse, when } from '../kit/index.ts';
import { blockAt, type Place } from '../land/ground.ts';
import { buildingOf, partnerOf } from '../public/associations.ts';
import { directorsOf, ownPublic, postsOf, publicOn, recordOf, traitsFor, workplaceOf } from '../public/buildings.ts';
import { employAt, requireRoom, StaffPostKind } from '../staff/roster.ts';

const [FOR_GOLD, FOR_TICKETS] = [1, 2];
const HUNTING_TICKET = 9086;

/**
 * Serves both requests about another's building. A missing owner, an empty block and a building
 * with another id end in the same refusal, so a client with an outdated map gets no facts about
 * whatever stands there now.
 */
function lookAt(owner: Player | null | undefined, place: Place, id: number) {
  const block = owner ? blockAt(owner, place) : null;
  const house = publicOn(block);
  if (!block?.owner || house?.building_id !== id) return refuse('refused.noBuilding');
  const { building_type, level, scale_size, max_director_num, is_associated } = recordOf(block.owner, block, house);
  const { rid, nick } = block.owner.role;
  const directors = directorsOf(block.owner, block, house);
  const facts = { building_type, level, scale_size, max_director_num, directors };
  const exhibit = museum(block.owner).exhibits.find((one) => one.building_type === building_type);
  return { rid, nick, is_associated, facts, museum_level: exhibit?.level ?? 0 };
}

on('GReqOtherPublicInfo', ({ rid, building_id, ...place }, _player, world) => {
  // The facts are split off because this answer lays them flat, while the island's answer puts
  // them under info.
  const { facts, ...owner } = lookAt(world.playerOf(rid), place, building_id);
  return { ...place, ...owner, ...facts, building_id };
});

on('GReqIslandPublicInfo', ({ islandX, islandY, building_id, x, y }, _player, world) => {
  const { owner } = ownerAt(world, { x: islandX, y: islandY });
  // The land may have no holder, or one who is no player in this world; lookAt takes the missing
  // owner and refuses.
  const { rid, nick, facts, museum_level } = lookAt(
    owner && world.playerOf(owner.rid),
    { map_type: ISLAND, x, y },
    building_id,
  );
  const party = partnerOf(world, building_id);
  const partner = party && buildingOf(world, party)?.building;
  // Without a partner the three fields are sent as 0 rather than left out.
  const tie = {
    associated_building_id: partner?.public_id ?? 0,
    associated_x: partner?.x ?? 0,
    associated_y: partner?.y ?? 0,
  };
  return { rid, building_id, x, y, museum_level, info: { ...facts, ...tie, target_nick: nick } };
});

on('GReqPublicDirectorOpen', ({ building_id, director_id }, player) => {
  const building = ownPublic(player, building_id);
  // The list counts from 0, so the number of open posts is the index of the next one: with 2 open,
  // index 2 is the third post. Past the last post there is no entry, and the request is refused.
  const post = postsOf(building.building_type)[building.max_director_num];
  if (post?.Director !== director_id) refuse('refused.noSuchPost');
  pay(player, { silver: post.AddDirectorNeedSilver }, MoneyEvent.BuildingPublicOpenDirector);
  // The count is raised only after payment, and the answer carries the new number.
  return { building_id, max_director_num: ++building.max_director_num };
});

/** Posts are filled in their order. */
function postToFill(building: PublicBuilding, position: number) {
  // Slots count from 1, hence the step back when the list is read. With 3 posts open and 1
  // director, slots 1 and 2 pass, while slot 3 has to wait for slot 2.
  const slot = slotOfPost(position);
  const isOpen = kindOfPost(position) === StaffPostKind.Director && slot <= building.max_director_num;
  const post = (isOpen && postsOf(building.building_type)[slot - 1]) || refuse('refused.noSuchPost');
  return slot <= building.director_num + 1 ? post : refuse(599437);
}

when('postAsked', (player, { staff, position, building_id }) => {
  // Posts of other kinds are none of this rule's concern and pass without a check.
  if (kindOfPost(position) !== StaffPostKind.Director) return;
  const post = postToFill(ownPublic(player, building_id), position);
  const needed = idsOf(post.DirectorSkill);
  // Every needed skill must be there at the post's level, and each of the other measures must be
  // reached. A post that names no skill passes the first test, as every is true for an empty list.
  const fits = [
    needed.every((id) =>
      staff.skills.some(({ skill_id, level }) => skill_id === id && level >= post.DirectorSkillLevel),
    ),
    staff.level >= post.DirectorLevel && staff.stars >= post.DirectorStar,
    staff.exp >= post.NeedExp && staff.ability >= post.NeedAbility && staff.loyalty >= post.NeedLoyalty,
  ];
  if (fits.includes(false)) refuse('refused.unfitForPost');
});

on('GReqBuildingPublicDirectorHunting', ({ position, building_public_id: building_id }, player) => {
  const building = ownPublic(player, building_id);
  const post = postToFill(building, position);
  if (post.HuntingOpen !== FOR_GOLD && post.HuntingOpen !== FOR_TICKETS) refuse('refused.postNotHunted');
  // Room is asked for before payment, so a full roster does not cost the player a hunt.
  requireRoom(player);
  // For a hunt on tickets this stays 0, and tryHunt is then told that no gold was spent.
  const gold = post.HuntingOpen === FOR_GOLD ? post.HuntingCost : 0;
  const tickets = { item: [{ id: HUNTING_TICKET, num: post.HuntingTicket }] };
  pay(player, post.HuntingOpen === FOR_GOLD ? { gold } : tickets, MoneyEvent.StaffHeadHire);

  const { buildings } = vainHunts(player);
  let tally = buildings.find((one) => one.building_id === building_id && one.position_id === position);
  // The new tally is put into the kept list and also handed to tryHunt, so both work on the same
  // object and the count is there for the next hunt.
  if (!tally) buildings.push((tally = { building_id, position_id: position, accumulate_count: 0 }));
  const isFound = tryHunt(player, tally, post.HuntingRate, gold);
  // The price is spent whether or not anybody is found. A vain hunt answers with the count and
  // null for the staff.
  return {
    accumulate_hunting_account: tally.accumulate_count,
    staff: isFound ? employAt(player, position, traitsFor(post), { at: workplaceOf(building) }) : null,
  };
});
