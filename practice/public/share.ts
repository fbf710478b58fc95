import type { PublicBuilding } from '../../data/schema/messages.d.ts';
import { company } from '../company.ts';
import { type Dice, type Player, share } from '../kit/index.ts';
import { DISTRICTS } from '../land/district.ts';
import { groundOf, houseOn, isBig, type Place } from '../land/ground.ts';
import { addLand } from '../land/holdings.ts';
import { blocksAround } from '../land/surroundings.ts';
import { staffShare } from '../staff/share.ts';
import { apply, associate, type Party, partyOf } from './associations.ts';
import { register, staffPublic } from './buildings.ts';

const [PARK, SQUARE, CENTRE, SCHOOL, HEARTS, HONEY, CAROUSEL, TOWER, HEADQUARTERS] = [
  2001, 2002, 2003, 2004, 2053, 2054, 2058, 2071, 2072,
];
const REACH = 5;

/** Puts a building of one block on the nearest land that no company has a record of, and gives it its directors. */
export function raisePublic(
  owner: Player,
  near: Place,
  building_type: number,
  directors = 0,
  dice: Dice = owner.world.dice,
): PublicBuilding {
  const away = ({ x, y }: Place): number => Math.hypot(x - near.x, y - near.y);
  const [site] = blocksAround(groundOf(owner, near.map_type), near, REACH)
    .filter((block) => !block.land && !(houseOn(block) && isBig(houseOn(block)!)))
    .sort((a, b) => away(a) - away(b));
  const land = addLand(owner, company(owner), site);
  const building_id = owner.world.newId();
  land.buildings = [{ building_id, building_type, level: 1, scale_size: 1, pos_x: 0, pos_y: 0, is_associated: false }];
  const building = register(owner, land, land.buildings[0]);
  staffPublic(owner, building, directors, dice);
  return building;
}

/** Rivals' buildings beside a park: one that is free, one applied to, one that applies, and two that are partners. */
export function surroundPark(player: Player, park: PublicBuilding, dice: Dice = player.world.dice): void {
  const { world } = player;
  const [, asked, asking, taken, its] = [SQUARE, CENTRE, SQUARE, CENTRE, PARK].map((type, n): Party => {
    const rival = world.rivals[3 + 7 * n];
    return partyOf(rival, raisePublic(rival, park, type, 1 + (n % 2), dice).public_id);
  });
  const own = partyOf(player, park.public_id);
  apply(world, own, asked);
  apply(world, asking, own);
  associate(player, taken, its);
}

/** The tycoon has one of every sort, beside his shops in the later districts. Others begin with their drawings. */
export const publicShare = share('public-buildings', [staffShare], (player, { kind, dice }) => {
  if (kind !== 'tycoon') return;
  const [second, third, fourth] = DISTRICTS.slice(1).map((map) =>
    company(player).lands.find(({ map_type }) => map_type === map)!,
  );
  const raise = (near: Place, type: number, directors: number) => raisePublic(player, near, type, directors, dice);
  surroundPark(player, raise(second, PARK, 1), dice);
  raise(second, SCHOOL, 0);
  raise(second, CAROUSEL, 1);
  const [hearts, honey] = [raise(third, HEARTS, 2), raise(third, HONEY, 1)];
  associate(player, partyOf(player, hearts.public_id), partyOf(player, honey.public_id));
  // On either bank of the canal, before the shop at which the map opens.
  raise({ ...fourth, y: fourth.y - 1 }, HEADQUARTERS, 1);
  raise({ ...fourth, x: fourth.x + 1, y: fourth.y - 1 }, TOWER, 3).max_director_num++;
});
