// The trees that stand near a company's land at Christmas, and wait for water.
import type { LandBuilding } from '../../data/schema/messages.d.ts';
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { company } from '../company.ts';
import { daily, type Player, seasonOf, settingIn } from '../kit/index.ts';
import { DISTRICTS } from '../land/district.ts';
import { groundOf, isSamePlace, type Place } from '../land/ground.ts';
import { standsOnFreeLand } from '../land/messages.ts';
import { runs } from './timetable.ts';

interface Tree extends Place {
  /**
   * Counted from 1 in planting order over all maps together; it goes out as the building's id and
   * picks its look.
   */
  id: number;
  /** Waterings that it still needs. */
  count: number;
  finished: number;
}

const KINDS = [6001, 6002];
/**
 * Distances in squares from the first own land, then how many trees a map gets at most.
 */
const [NEAREST, FARTHEST, MOST] = [2, 5, 3];
/** Until then the tutorial leads. */
const FIRST_LEVEL = 6;

export const festive = (key: string): number => settingIn('FestivalActivitySystem', key);

export const christmas = runs(ActivityTyps.Christmas, {
  button: 'ChristmasBtn',
  listed: () => null,
  unasked(player, tell) {
    const { start: start_date, end: end_date } = seasonOf(player);
    const festival_activity = { type: ActivityTyps.Christmas, start_date, end_date, switch_state: 1 };
    tell('GResFestivalActivityConfig', { festival_activity });
  },
});

/**
 * Maps are remembered apart from trees, so a map where no place was found isn't searched again.
 */
const forest = christmas.progress(() => ({ trees: [] as Tree[], maps: [] as number[] }));

export const watering = daily('christmas-waterings', () => ({
  count: festive('Beat_Times_Add_Max'),
  bought: 0,
  rests: 0,
}));

export function plantTrees(player: Player, places: readonly Place[]): void {
  const { trees } = forest(player);
  for (const { map_type, x, y } of places) {
    // The length is read before the push: three trees on the first map get 1 to 3, and the next
    // map goes on from 4.
    trees.push({ map_type, x, y, id: trees.length + 1, count: festive('Npc_Hp'), finished: 0 });
  }
}

/** On free land, a short walk from the player's own. */
function findPlaces(player: Player, map_type: number): Place[] {
  const own = company(player).lands.filter((land) => land.map_type === map_type);
  const ground = groundOf(player, map_type);
  const home = own.at(0);
  if (!home) return [];
  // From -5 to 5, so 11 by 11 squares around home. The larger of the two offsets is the distance,
  // which makes square rings; sorting by it lets the 16 squares at distance 2 go first. A square
  // without a block gives undefined, not null, and so drops out too.
  const steps = Array.from({ length: 2 * FARTHEST + 1 }, (_, n) => n - FARTHEST);
  return steps
    .flatMap((right) => steps.map((down) => ({ right, down, far: Math.max(Math.abs(right), Math.abs(down)) })))
    .filter(({ far }) => far >= NEAREST)
    .sort((a, b) => a.far - b.far)
    .map(({ right, down }) => ({ map_type, x: home.x + right, y: home.y + down }))
    .filter(({ x, y }) => ground.blockAt(x, y)?.owner === null)
    .slice(0, MOST);
}

/** One that shines goes, and grows anew after some time. */
export function treeAt(player: Player, place: Place): Tree | undefined {
  const tree = forest(player).trees.find((one) => isSamePlace(one, place));
  // No timer does this: a tree without waterings left is reset when someone looks it up after the
  // pause.
  if (tree && !tree.count && player.seconds >= tree.finished + festive('Npc_Show_Cd')) tree.count = festive('Npc_Hp');
  return tree;
}

standsOnFreeLand((place, viewer): LandBuilding[] => {
  if (!christmas.isOn(viewer) || !DISTRICTS.includes(place.map_type) || viewer.role.company_level < FIRST_LEVEL)
    return [];
  const own = forest(viewer);
  // The first look at a district plants its trees, which must happen before the lookup below so
  // that they show at once.
  if (!own.maps.includes(place.map_type)) {
    own.maps.push(place.map_type);
    plantTrees(viewer, findPlaces(viewer, place.map_type));
  }
  const tree = treeAt(viewer, place);
  if (!tree?.count) return [];
  // Odd ids give 6002 and even ones 6001, so neighbours in planting order differ.
  const building_type = KINDS[tree.id % KINDS.length];
  return [{ building_id: tree.id, building_type, level: 1, pos_x: 1, pos_y: 1, scale_size: 1, is_associated: false }];
});
