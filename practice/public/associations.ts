// Two public buildings of one group become partners when one owner applies and the other accepts.
import type { PublicBuilding } from '../../data/schema/messages.d.ts';
import { AssociateState } from '../../src/land/public/model/records.ts';
import { company } from '../company.ts';
import { corner, due, MINUTE, type Player, rivalsAct, when, type World } from '../kit/index.ts';
import { groundOf, isPublic } from '../land/ground.ts';
import { kept } from '../land/holdings.ts';
import { redraw } from '../land/messages.ts';
import { housesAround, type Neighbour } from '../land/surroundings.ts';
import { publicOf, publicRow } from './buildings.ts';

/** A stored building. */
export interface Party {
  rid: number;
  id: number;
}

/** In blocks. */
const REACH = 6;
/** In seconds. */
const RIVAL_THINKS = 40;

/**
 * Held by the world and not by a player, since each entry joins buildings of two owners.
 */
const ties = corner('associations', () => ({
  applications: [] as { from: Party; to: Party }[],
  pairs: [] as [Party, Party][],
}));

export const partyOf = ({ role }: Player, id: number): Party => ({ rid: role.rid, id });

/**
 * Gives undefined both for an unknown owner and for a building that has no stored record, such as
 * one removed since.
 */
export function buildingOf(world: World, { rid, id }: Party): { owner: Player; building: PublicBuilding } | undefined {
  const owner = world.playerOf(rid);
  const building = owner && publicOf(owner, id);
  return building ? { owner, building } : undefined;
}

/**
 * Searches by building id alone, whoever the owner is. With the pair 7 and 9, asking for 7 gives
 * the party of 9.
 */
export const partnerOf = (world: World, id: number): Party | undefined =>
  ties(world)
    .pairs.find((pair) => pair.some((party) => party.id === id))
    ?.find((party) => party.id !== id);

/**
 * The direction counts: an application from 7 to 9 is not found as one from 9 to 7.
 */
export const applicationOf = (world: World, from: number, to: number) =>
  ties(world).applications.find((one) => one.from.id === from && one.to.id === to);

/** The buildings nearby that are of its group and of another type. */
export function kindredOf(owner: Player, own: PublicBuilding): Neighbour[] {
  const { Group } = publicRow(own.building_type);
  // A type without a group has no kin; otherwise all types without one would match each other.
  if (!Group) return [];
  return housesAround(groundOf(owner, own.map_type), own, REACH).filter(
    ({ building: { building_type: type } }) =>
      isPublic(type) && type !== own.building_type && publicRow(type).Group === Group,
  );
}

/**
 * Seen from `own`. After 7 has applied to 9, stateOf(7, 9) is Asked and stateOf(9, 7) is Asking. A
 * partner on either side outweighs any application.
 */
export function stateOf(world: World, own: number, other: number): AssociateState {
  if (partnerOf(world, own) || partnerOf(world, other)) return AssociateState.Unavailable;
  if (applicationOf(world, other, own)) return AssociateState.Asking;
  return applicationOf(world, own, other) ? AssociateState.Asked : AssociateState.Free;
}

/**
 * Checks nothing, so the caller has to make sure with stateOf that the two are free.
 */
export function apply(world: World, from: Party, to: Party): void {
  ties(world).applications.push({ from, to });
}

/**
 * Without a matching application the list keeps all its entries.
 */
export function withdraw(world: World, from: number, to: number): void {
  const application = applicationOf(world, from, to);
  ties(world).applications = ties(world).applications.filter((one) => one !== application);
}

/**
 * Drops those that the building made as well as those it received.
 */
function forgetApplications(world: World, id: number): void {
  ties(world).applications = ties(world).applications.filter(({ from, to }) => from.id !== id && to.id !== id);
}

function mark(doer: Player, party: Party, is_associated: boolean): void {
  const found = buildingOf(doer.world, party);
  if (!found) return;
  // The flag stands in the public record and again in the building on the owner's land, so both
  // are set to keep them in agreement.
  const houses = company(found.owner).lands.flatMap(({ buildings }) => buildings);
  for (const record of [found.building, ...houses.filter(({ building_id }) => building_id === party.id)]) {
    record.is_associated = is_associated;
  }
  redraw(doer, found.building);
}

/**
 * Expects two buildings without partners. Their other applications, in both directions, lapse with
 * the pairing.
 */
export function associate(doer: Player, a: Party, b: Party): void {
  ties(doer.world).pairs.push([a, b]);
  for (const party of [a, b]) {
    forgetApplications(doer.world, party.id);
    mark(doer, party, true);
  }
}

when('buildingRemoved', (player, { building: { building_id: id, building_type } }) => {
  if (!isPublic(building_type)) return;
  const { world } = player;
  // Looked up before the pair is dropped, as it could not be found afterwards.
  const partner = partnerOf(world, id);
  // Comes before the check for a partner, because a building without one may still have open
  // applications.
  forgetApplications(world, id);
  if (!partner) return;
  ties(world).pairs = ties(world).pairs.filter((pair) => !pair.some((party) => party.id === id));
  mark(player, partner, false);
});

// ── The rivals' part ───────────────────────────────────────────────────────────────────────────────────────────────

const rivalAccepts = due('rival-associates', (rival, { from, to }: { from: number; to: number }) => {
  // Looked up again after the wait: it may have been withdrawn, or have lapsed because one of the
  // two found another partner.
  const application = applicationOf(rival.world, from, to);
  if (application) associate(rival, application.from, application.to);
});

/**
 * Only ids travel with the timer, so the answer depends on what still stands when it fires.
 */
export function askRival(rival: Player, from: number, to: number): void {
  if (rival.world.isLively && rival.world.rivals.includes(rival)) rivalAccepts.after(rival, RIVAL_THINKS, { from, to });
}

rivalsAct('rivals-apply', 2 * MINUTE, (_, player) => {
  const { world } = player;
  for (const own of company(player).publics) {
    const states = kindredOf(player, own)
      .filter(({ owner }) => world.rivals.includes(owner))
      .map((house) => ({ house, state: stateOf(world, own.public_id, house.building.building_id) }));
    const { house } = states.find(({ state }) => state === AssociateState.Free) ?? {};
    // One waiting application from a rival is enough for a building. If it has a partner already,
    // each state is Unavailable and no house is found.
    if (!house || states.some(({ state }) => state === AssociateState.Asking)) continue;
    // A party must be a stored building, while a rival's house may so far only follow from its
    // place, so its block is kept before the application names it.
    kept(house.block);
    apply(world, partyOf(house.owner, house.building.building_id), partyOf(player, own.public_id));
  }
});
