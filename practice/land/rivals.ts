// The rivals buy and build near the players.
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { company } from '../company.ts';
import { happened, MINUTE, MsgRule, type Player, rivalsAct, sendMail } from '../kit/index.ts';
import { who } from '../social/chat.ts';
import { centred, DISTRICTS, furnish, shopTypes } from './district.ts';
import { type Block, groundOf, type Place } from './ground.ts';
import { addLand, kept } from './holdings.ts';
import { redraw } from './messages.ts';
import { blocksAround, competitorsOf } from './surroundings.ts';

const REACH = 3;
/** So many blocks around a player's are always left for sale. */
const SPARED = 3;

export function rivalBuys(rival: Player, place: Place): void {
  addLand(rival, company(rival), place);
  redraw(rival, place);
}

/** The player hears of it where one of his shops loses customers to the new one. */
export function rivalBuilds(
  rival: Player,
  block: Block,
  player: Player,
  building_type = rival.world.dice.pick(shopTypes()),
): void {
  const { world } = rival;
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
  land.buildings = furnish(shop, 0.3);
  happened(rival, 'landKept', { land });
  redraw(rival, block);

  const contested = competitorsOf(groundOf(player, land.map_type), land, building_type);
  const own = contested.find(({ owner }) => owner === player)?.building;
  if (!own) return;
  const detail = [...who(rival), [MsgRule.Building, building_type] as const, String(own.building_id)];
  sendMail(player, SecretaryType.RShopOtherBuild, { detail, from: rival });
}

rivalsAct('rivals-settle', 4 * MINUTE, (rival, player) => {
  const { dice, rivals } = player.world;
  const lands = company(player).lands.filter(({ map_type }) => DISTRICTS.includes(map_type));
  if (!lands.length) return;
  const near = dice.pick(lands);
  const around = blocksAround(groundOf(player, near.map_type), near, REACH);
  const idle = around.find(({ owner, buildings }) => owner && rivals.includes(owner) && !buildings.length);
  const free = around.filter(({ owner }) => !owner);
  if (idle?.owner) rivalBuilds(idle.owner, idle, player);
  else if (free.length > SPARED) rivalBuys(rival, dice.pick(free));
});
