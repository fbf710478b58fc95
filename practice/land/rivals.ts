// The rivals buy and build near the players.
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { company } from '../company.ts';
import { happened, kindOf, MINUTE, MsgRule, type Player, rivalsAct, sendMail, when } from '../kit/index.ts';
import { who } from '../social/chat.ts';
import { centred, DISTRICTS, furnish, shopTypes } from './district.ts';
import { type Block, groundOf, isShop, type Place } from './ground.ts';
import { addLand, kept } from './holdings.ts';
import { redraw } from './messages.ts';
import { blocksAround, competitorsOf } from './surroundings.ts';

/**
 * Counted in columns and rows, so at most 7 by 7 blocks are looked at, the player's own in the
 * middle.
 */
const REACH = 3;
/** So many blocks around a player's are always left for sale. */
const SPARED = 3;

/**
 * Nothing here checks that the block is free, so the caller must pick one without an owner.
 */
export function rivalBuys(rival: Player, place: Place): void {
  addLand(rival, company(rival), place);
  redraw(rival, place);
}

export function rivalBuilds(rival: Player, block: Block, building_type = rival.world.dice.pick(shopTypes())): void {
  const { world } = rival;
  // A block that only followed from its place is stored first, and `landKept` then fires once
  // before the shop exists.
  const land = kept(block);
  const [pos_x, pos_y] = centred(building_type, 1);
  const shop = {
    building_id: world.newId(),
    building_type,
    level: 1,
    scale_size: 1,
    pos_x,
    pos_y,
    is_associated: false,
  };
  // Replaces the whole list without a `buildingRemoved`, so the block should be empty beforehand.
  land.buildings = furnish(shop, 0.3);
  happened(rival, 'landKept', { land });
  redraw(rival, block);
  warnCompetitors(rival, land, building_type);
}

/** A player hears of a new shop where one of his own loses customers to it. */
function warnCompetitors(from: Player, place: Place, building_type: number): void {
  const contested = competitorsOf(groundOf(from, place.map_type), place, building_type);
  // The set gives an owner one mail however many of his shops are contested; the first found is
  // the one named.
  for (const owner of new Set(contested.map((one) => one.owner))) {
    if (owner === from || kindOf(owner) === 'rival') continue;
    const { building_id } = contested.find((one) => one.owner === owner)!.building;
    const detail = [...who(from), [MsgRule.Building, building_type] as const, String(building_id)];
    sendMail(owner, SecretaryType.RShopOtherBuild, { detail, from });
  }
}

// `rivalBuilds` announces `landKept` instead and calls `warnCompetitors` itself.
when('buildingAdded', (player, { building: { building_type }, place }) => {
  if (isShop(building_type) && DISTRICTS.includes(place.map_type)) warnCompetitors(player, place, building_type);
});

rivalsAct('rivals-settle', 4 * MINUTE, (rival, player) => {
  const { dice, rivals } = player.world;
  const lands = company(player).lands.filter(({ map_type }) => DISTRICTS.includes(map_type));
  if (!lands.length) return;
  const near = dice.pick(lands);
  const around = blocksAround(groundOf(player, near.map_type), near, REACH);
  // Any rival's empty block will do, so the one who builds may not be the `rival` whose turn it
  // is.
  const idle = around.find(({ owner, buildings }) => owner && rivals.includes(owner) && !buildings.length);
  const free = around.filter(({ owner }) => !owner);
  // Building goes before buying. With four free blocks one is bought, with three none.
  if (idle?.owner) rivalBuilds(idle.owner, idle);
  else if (free.length > SPARED) rivalBuys(rival, dice.pick(free));
});
