// A special building has a gift for each visitor once a day: a rival's always, a player's after an invitation.
import type { PublicBuilding } from '../../data/schema/messages.d.ts';
import { GiftResult } from '../../src/land/public/model/records.ts';
import { corner, daily, DAY, give, MoneyEvent, on, type Player, refuse, table } from '../kit/index.ts';
import { districtLand, placeOfHouse } from '../land/district.ts';
import { marksBlocks } from '../land/messages.ts';
import { ownPublic, publicOf, publicOn } from '../public/buildings.ts';

const SPECIAL_CHANCE = 0.25;
const TEXT = { noneLeft: 620009, wait: 620010, closed: 620012 };

/** By building. */
const lastInvited = corner('last-invited', () => ({ at: {} as Record<number, number | undefined> }));
/**
 * Both lists start afresh each day. invitedTo holds the owner's invitations, with one entry for
 * each sent, so an id may repeat; taken holds the buildings where this player has had his gift.
 */
const today = daily('building-gifts', () => ({ invitedTo: [] as number[], taken: [] as number[] }));

const specialRow = (type: number | undefined) => table('BuildingSpecial').find(({ Type }) => Type === type);

function invitationsOf(player: Player, { public_id, building_type, create_time }: PublicBuilding) {
  const { ProductionCycle, PerDayMax } = specialRow(building_type) ?? refuse('refused.noBuilding');
  const end_time = create_time + ProductionCycle * DAY;
  const sent = today(player).invitedTo.filter((id) => id === public_id).length;
  // Invitations last through the second of end_time itself. Within that time the day's limit less
  // those sent remains: a PerDayMax of 3 with 2 sent leaves 1.
  const left_number = player.seconds > end_time ? 0 : PerDayMax - sent;
  return { create_time, end_time, left_number, invite_cd: lastInvited(player).at[public_id] ?? 0 };
}

/**
 * The two sides are read from different players: what was taken from the visitor's day, the
 * invitation from the owner's. One invitation opens the building to every visitor, once each that
 * day.
 */
const hasGiftFor = (visitor: Player, owner: Player, id: number): boolean =>
  visitor !== owner &&
  !today(visitor).taken.includes(id) &&
  (owner.world.rivals.includes(owner) || today(owner).invitedTo.includes(id));

// To its owner the board says that there are invitations to send.
marksBlocks((block, viewer) => {
  const house = publicOn(block);
  // undefined leaves the block without this mark, unlike a 0, which says that there is a gift
  // building but nothing to do.
  if (!house || !block.owner || !specialRow(house.building_type)) return undefined;
  const own = publicOf(viewer, house.building_id);
  const isDue = own ? invitationsOf(viewer, own).left_number > 0 : hasGiftFor(viewer, block.owner, house.building_id);
  return { building_gift: Number(isDue) };
});

on('GReqBuildingGiftMessage', ({ building_id }, player) => invitationsOf(player, ownPublic(player, building_id)));

on('GReqBuildingInviteVisit', ({ building_id }, player) => {
  const building = ownPublic(player, building_id);
  const { end_time, left_number, invite_cd } = invitationsOf(player, building);
  // Seconds still to wait: an invitation at second 1,000 with a NewsCd of 600 leaves 200 at second
  // 1,400. The row is sure to exist, since invitationsOf has refused a type without one.
  const wait = invite_cd + specialRow(building.building_type)!.NewsCd - player.seconds;
  // The number left is tested before the wait, so a player who has none left is not told to come
  // back in some seconds.
  if (left_number <= 0) refuse(player.seconds > end_time ? TEXT.closed : TEXT.noneLeft);
  if (wait > 0) refuse(TEXT.wait, wait);
  today(player).invitedTo.push(building_id);
  lastInvited(player).at[building_id] = player.seconds;
  // Worked out anew, so that the answer counts the invitation just sent.
  return invitationsOf(player, building);
});

/**
 * A building in the owner's own records comes first. Failing that, the place is derived from the
 * id and the building is looked for on the district's land there.
 */
function typeOf(owner: Player, id: number): number | undefined {
  const stored = publicOf(owner, id);
  if (stored) return stored.building_type;
  const { map_type, x, y } = placeOfHouse(id);
  return districtLand(map_type, x, y)?.buildings.find(({ building_id }) => building_id === id)?.building_type;
}

on('GReqBuildingGiftReward', ({ target_rid, building_id }, player, world) => {
  const owner = world.playerOf(target_rid);
  const row = owner && specialRow(typeOf(owner, building_id));
  if (!row || !hasGiftFor(player, owner, building_id)) return { is_success: GiftResult.None };
  // Noted before anything is given, so a second request on the same day finds the building already
  // taken.
  today(player).taken.push(building_id);
  give(player, row.Rewards, MoneyEvent.NeighbourGift);
  // The plain gift has been given by now in either case; one time in four the special gift comes
  // on top.
  if (!world.dice.chance(SPECIAL_CHANCE)) return { is_success: GiftResult.Plain };
  give(player, row.SpecialGift, MoneyEvent.NeighbourGift);
  return { is_success: GiftResult.Special };
});
