// The mansions of the regional tree. One stands on its holder's land, and goes when he leaves office.
import type { LandBuilding } from '../../data/schema/messages.d.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { company, type Land } from '../company.ts';
import { corner, MsgRule, type Player, sendMail, table, when, type World } from '../kit/index.ts';
import { addHouse, grantsBuilding } from '../land/building.ts';
import { freeSites, storedLands } from '../land/district.ts';
import { blockAt, houseOn, plotAt } from '../land/ground.ts';
import { addLand, takeBack } from '../land/holdings.ts';
import { redraw } from '../land/messages.ts';
import { shownCard } from '../role/privilege.ts';
import { holdersOf, holdingsOf, isRival, listsMansions, looksOf, tellOfficials } from './government.ts';

/** So many blocks around a district's middle are left to shops. */
const DOWNTOWN = 200;

/** For each post with a mansion, who held it before: the earliest first. */
export const pastHolders = corner('official-past-holders', () => ({
  of: {} as Record<number, { rid: number; enounce: string }[] | undefined>,
}));

export const mansionRow = (type: number) =>
  table('OfficialPrivilegeBuilding').find(({ BuildingId }) => BuildingId === type);

/**
 * Undefined for a post that brings no mansion, which is how the handlers below tell such posts
 * apart.
 */
const mansionOfPost = (post: number) =>
  table('OfficialPrivilegeBuilding').find(({ NeedOfficial }) => NeedOfficial === post);

/**
 * Finds the mansion by its building type alone, so it is still found after its holder has moved
 * it.
 */
const siteOf = (holder: Player, type: number): Land | undefined =>
  storedLands(holder).find((land) => houseOn(land)?.building_type === type);

/** All five, built or not. A mansion's id is its type. */
export const mansions = (world: World) =>
  table('OfficialPrivilegeBuilding').map(({ BuildingId: type, NeedOfficial }) => {
    // New holdings are added at the end, so where a post has several holders the mansion belongs
    // to the longest in it.
    const holder = world.playerOf(holdersOf(world, NeedOfficial).at(0)?.rid ?? 0);
    // Map, server and place all read 0 while the post is vacant or its holder has not built.
    const { map_type = 0, server_id = 0, x = 0, y = 0 } = (holder && siteOf(holder, type)) ?? {};
    const building = { id: type, type, map_type, server_id, x, y };
    if (!holder) return building;
    const { rid, nick, head, company_level } = looksOf(holder);
    return { ...building, rid, nick, head, company_level, precious_card: shownCard(holder) };
  });

// From here on each `GResOfficialUpdate` carries the mansions in its `buildings`.
listsMansions(mansions);

// A type without a row gives undefined here, which equals no post, so this rule grants nothing for
// ordinary houses.
grantsBuilding((player, type) =>
  holdingsOf(player).some(({ official_id }) => official_id === mansionRow(type)?.NeedOfficial),
);

/** Gives the holder a quiet block, with his mansion on it. */
export function raiseMansion(holder: Player, building_type: number, map_type = mansionRow(building_type)!.MapType) {
  // The last site that passes both tests is taken. At least one has to pass, since the result is
  // used unchecked.
  const place = freeSites(holder.world, map_type, DOWNTOWN)
    .map(([x, y]) => ({ map_type, x, y }))
    .findLast((site) => plotAt(site).size !== 4 && blockAt(holder, site))!;
  addLand(holder, company(holder), place);
  addHouse(holder, company(holder), place, { building_type, scale_size: 1, pos_x: 0, pos_y: 0 });
}

/**
 * Comes for every house that is added, removed or moved; only a mansion changes what the update
 * lists, so other houses send nothing.
 */
function tellOfMansion({ world }: Player, { building }: { building: LandBuilding }): void {
  if (mansionRow(building.building_type)) tellOfficials(world);
}

when('buildingAdded', tellOfMansion);
when('buildingRemoved', tellOfMansion);
when('buildingRelocated', tellOfMansion);

when('seated', (holder, { holding: { official_id } }) => {
  if (!mansionOfPost(official_id) || isRival(holder)) return;
  sendMail(holder, SecretaryType.ROfficialBuildMansion1, { detail: [[MsgRule.Official, official_id]] });
});

// `unseat` has already dropped the holding from the government, so post, name and speech are read
// from the one handed along. As `seat` also unseats a former holding, a mansion goes too when its
// holder moves to another post of the tree.
when('unseated', (holder, { holding: { official_id, rid, enounce } }) => {
  const mansion = mansionOfPost(official_id);
  if (!mansion) return;
  const past = pastHolders(holder.world).of;
  // Noted before the site is looked up, so that a holder who never built is remembered as well.
  past[official_id] = [...(past[official_id] ?? []), { rid, enounce }];
  const site = siteOf(holder, mansion.BuildingId);
  if (!site) return;
  // The place is copied out because it is needed twice: to take the land back and then to redraw
  // it.
  const place = { map_type: site.map_type, x: site.x, y: site.y };
  takeBack(holder, [place]);
  redraw(holder, place);
  if (isRival(holder)) return;
  sendMail(holder, SecretaryType.ROfficialMansionExpire, { detail: [[MsgRule.Official, official_id]] });
});
