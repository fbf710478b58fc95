/*
 * Lets owners of public buildings tie two of them together: one side lists suitable buildings and
 * applies, and the other accepts while the application stands. The state of a pair and its
 * application live in the associations module, and the handlers turn them into answers for the
 * client. The player's own side is looked up through ownPublic, so requests act on a building of
 * his.
 */
import type { PartnerBuilding, PublicBuilding } from '../../data/schema/messages.d.ts';
import { AssociateState } from '../../src/land/public/model/records.ts';
import { on, type Player } from '../kit/index.ts';
import { kept } from '../land/holdings.ts';
import {
  applicationOf,
  apply,
  askRival,
  associate,
  buildingOf,
  kindredOf,
  partnerOf,
  partyOf,
  stateOf,
  withdraw,
} from '../public/associations.ts';
import { ownPublic, recordOf } from '../public/buildings.ts';

/**
 * Answers to an acceptance; the client gets the number alone.
 */
const [ACCEPTED, WITHDRAWN, TAKEN] = [0, 1, 2];

/**
 * Picks out the fields that a partner may show and adds the owner's rid, which the building's
 * record lacks here.
 */
function asPartner({ role }: Player, building: PublicBuilding): PartnerBuilding {
  const { public_id, building_type, map_type, server_id, x, y, director_num } = building;
  return { public_id, building_type, map_type, server_id, x, y, director_num, rid: role.rid };
}

on('GReqNearbyAssociatedPublic', ({ building_id }, player, world) => ({
  public: kindredOf(player, ownPublic(player, building_id)).map(({ owner, block, building }) => {
    const { rid, nick, company_level } = owner.role;
    const associated_state = stateOf(world, building_id, building.building_id);
    return { public: asPartner(owner, recordOf(owner, block, building)), rid, nick, company_level, associated_state };
  }),
}));

on('GReqSendAssociatedApply', ({ send_building_id: own, target_building_id: other, target_rid }, player, world) => {
  // The target is sought among the buildings that the list request would offer, so an id from
  // elsewhere is not found and ends in success false.
  const target = kindredOf(player, ownPublic(player, own)).find(({ building }) => building.building_id === other);
  // The rid must match as well, which catches a building that has another owner than the client
  // believes.
  if (target?.owner.role.rid !== target_rid || stateOf(world, own, other) !== AssociateState.Free)
    return { success: false };
  kept(target.block);
  apply(world, partyOf(player, own), partyOf(target.owner, other));
  askRival(target.owner, own, other);
  return { success: true };
});

on('GReqCancelAssociateApply', ({ send_building_id, target_building_id }, player, world) => {
  withdraw(world, ownPublic(player, send_building_id).public_id, target_building_id);
});

// The names are seen from the applicant: send_building_id is the other side's building, and
// target_building_id is the player's own.
on('GReqAssociatedPublicAccept', ({ send_building_id: other, target_building_id }, player, world) => {
  const own = ownPublic(player, target_building_id).public_id;
  // This comes before the search for the application, so that a building no longer available is
  // reported as taken and not as a withdrawn application.
  if (stateOf(world, own, other) === AssociateState.Unavailable) return { result: TAKEN };
  const application = applicationOf(world, other, own);
  if (!application) return { result: WITHDRAWN };
  associate(player, application.from, application.to);
  return { result: ACCEPTED };
});

on('GReqAssociatedPublicInfo', ({ building_id }, _player, world) => {
  // Either step may come up empty: no partner at all, or a party whose building is not found. Both
  // give success false.
  const party = partnerOf(world, building_id);
  const partner = party && buildingOf(world, party);
  if (!partner) return { success: false };
  return { success: true, public: asPartner(partner.owner, partner.building), nick: partner.owner.role.nick };
});
