import { companySetting } from '../company/holders.ts';
import { corner, DAY, HOUR, type Player, share, table, when } from '../kit/index.ts';
import { DISTRICT_SIDE, DISTRICTS } from '../land/district.ts';
import { groundOf, isPublic, isShop } from '../land/ground.ts';
import { housesAround } from '../land/surroundings.ts';
import { type Target } from './duels.ts';

/** When a company was last seen in the game; 0 for a rival who comes every day. */
export const presence = corner('last-seen', () => ({ at: 0 }));

/** In thousandths, by building. */
export const controversies = corner('controversies', () => ({ buildings: {} as Record<number, number | undefined> }));

when('login', (player) => void (presence(player).at = player.seconds));

/** Every third rival has stopped coming. */
export const absenceShare = share('absence', [], (player, { kind, dice }) => {
  if (kind === 'rival' && player.role.rid % 3 === 0) presence(player).at = player.seconds - dice.between(8, 25) * DAY;
});

export const lastSeen = (owner: Player): number =>
  owner.line ? owner.seconds : presence(owner).at || owner.seconds - HOUR;

/** The shops that a public building's owner still runs within its reach. */
export function shopsNear({ owner, house, ...place }: Target): number {
  const side = table('BuildingPublic').find(({ PublicType }) => PublicType === house.building_type)?.RadiationSize ?? 0;
  const around = housesAround(groundOf(owner, place.map_type), place, Math.floor(side / 2));
  return around.filter((one) => one.owner === owner && isShop(one.building.building_type)).length;
}

export const isNeglected = (target: Target): boolean =>
  target.owner.seconds - lastSeen(target.owner) > companySetting('Public_Oppugn_Offline_Time') && !shopsNear(target);

/** The rivals' public buildings in the first district, those nearest to its middle first. */
export function rivalPublics(player: Player): Target[] {
  const middle = { x: DISTRICT_SIDE / 2, y: DISTRICT_SIDE / 2 };
  const far = ({ x, y }: Target): number => Math.hypot(x - middle.x, y - middle.y);
  return housesAround(groundOf(player, DISTRICTS[0]), middle, 14)
    .filter(({ owner, building }) => isPublic(building.building_type) && player.world.rivals.includes(owner))
    .map(({ block, owner, building }) => ({ ...block, owner, house: building }))
    .sort((a, b) => far(a) - far(b));
}
