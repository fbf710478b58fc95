// The trees that companies plant in the money forest.
import type { GPlantHelpInfo } from '../../data/schema/messages.d.ts';
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import {
  asRewards,
  diceFor,
  type Goods,
  items,
  kindOf,
  MINUTE,
  type Player,
  refuse,
  rivalsAct,
  settingIn,
} from '../kit/index.ts';
import { runs } from './timetable.ts';

interface Tree {
  isPlanted: boolean;
  growth: number;
  fed: number;
  /** The tiers that were claimed, by their growth. */
  taken: number[];
}

/**
 * In each kind the last tier's growth equals `limit`, so a full-grown tree has reached all its
 * rewards. A tier is known by its growth in `taken`, so changing that figure loses track of
 * earlier claims.
 */
interface Kind {
  cost: number;
  limit: number;
  tiers: readonly (readonly [growth: number, goods: Goods])[];
}

/** Silverleaf, jade and amethyst: the dearer, the higher they grow and the more they bear. */
export const kinds: Record<number, Kind> = {
  1: {
    cost: 30,
    limit: 200,
    tiers: [
      [40, { silver: 60, ...items([9055, 2]) }],
      [100, { silver: 120, ...items([9064, 1]) }],
      [200, { bindingGold: 20, ...items([9062, 3], [9053, 2]) }],
    ],
  },
  2: {
    cost: 80,
    limit: 400,
    tiers: [
      [80, items([9055, 4], [9057, 1])],
      [200, { silver: 300, ...items([9061, 3]) }],
      [400, { bindingGold: 50, ...items([9087, 1], [9053, 4]) }],
    ],
  },
  3: {
    cost: 150,
    limit: 700,
    tiers: [
      [140, items([9064, 2], [9104, 1])],
      [350, { silver: 600, ...items([9057, 4]) }],
      [700, { bindingGold: 100, ...items([9044, 1], [9073, 1]) }],
    ],
  },
};

const HELPS_KEPT = 30;
/** What a watering adds to the tree that gets the water. */
export const GROWTH_OF_WATER = 12;

export const setting = (key: string): number => settingIn('ActivitySystem', `Plant_Tree_${key}`);

const forest = runs(ActivityTyps.RichForest, {
  details(player, tell) {
    const { trees, helps, operate_time, watering_times } = garden(player);
    tell('GResPlantTreeMessage', {
      operate_time,
      watering_times,
      helps,
      trees: Object.entries(kinds).map(([type, { cost, limit, tiers }]) => {
        const { isPlanted, growth, fed, taken } = trees[Number(type)];
        return {
          type: Number(type),
          cost,
          is_bought: Number(isPlanted),
          growth,
          growth_limit: limit,
          fertilizer_times: fed,
          reward: tiers.map(([at, goods]) => ({ limit: at, rewarded: taken.includes(at), rewards: asRewards(goods) })),
        };
      }),
    });
  },
});

/**
 * Made anew for each tree, so that no two share one `taken` list.
 */
const bare = (): Tree => ({ isPlanted: false, growth: 0, fed: 0, taken: [] });
const gardens = forest.progress(() => ({
  hasBegun: false,
  trees: { 1: bare(), 2: bare(), 3: bare() } as Record<number, Tree>,
  helps: [] as GPlantHelpInfo[],
  operate_time: 0,
  watering_times: 0,
}));

/** A company's trees. Two in three rivals have one from the start. */
export function garden(player: Player) {
  // Trees and charges are to be read through here and not through `gardens`, whose fresh state has
  // no charges yet. The flag lets the setup happen once; repeating it would refill the charges.
  const own = gardens(player);
  if (own.hasBegun) return own;
  own.hasBegun = true;
  own.watering_times = setting('Water_Max_Times');
  if (kindOf(player) !== 'rival') return own;
  const roll = diceFor('forest', player.role.rid);
  const type = roll.between(1, 3);
  // The growth stays at least 40 below the limit, so a rival's tree begins with room for three
  // full waterings of 12.
  if (roll.chance(2 / 3))
    Object.assign(own.trees[type], { isPlanted: true, growth: roll.between(0, kinds[type].limit - 40) });
  return own;
}

export function requireForest(player: Player): void {
  forest.require(player);
}

/** A planted tree with room to grow. */
export function growing(player: Player, type: number): Tree {
  const tree = garden(player).trees[type];
  // The `?.` has a type without a tree refused as well. The code after this relies on `refuse`
  // ending the call.
  if (!tree?.isPlanted || tree.growth >= kinds[type].limit) refuse('refused.forestTree');
  return tree;
}

export function grow(tree: Tree, type: number, by: number): void {
  // In kind 1, a growth of 195 and a watering of 12 give 200, not 207.
  tree.growth = Math.min(kinds[type].limit, tree.growth + by);
}

/** Takes one of the charges that have come back since the last watering. */
export function takeCharge(player: Player) {
  const own = garden(player);
  const [most, cd] = [setting('Water_Max_Times'), setting('Water_Recover_Cd')];
  // Say 5 is the most, a charge takes 600 seconds, 1 is left and 1500 seconds have passed: 2 come
  // back, which makes 3. The clock moves on by 1200, so 300 seconds already count towards the next
  // charge, and 2 are kept after this watering. With a full store the clock starts from now, since
  // waiting adds nothing to it.
  const regained = Math.floor((player.seconds - own.operate_time) / cd);
  const charges = Math.min(most, own.watering_times + regained);
  if (charges < 1) refuse('refused.forestCharges');
  // What has passed of the next charge's time is not lost.
  own.operate_time = charges === most ? player.seconds : own.operate_time + regained * cd;
  own.watering_times = charges - 1;
  return { operate_time: own.operate_time, watering_times: own.watering_times };
}

/** Waters another's tree, who hears of it. */
export function waterFor(helper: Player, owner: Player, type: number): void {
  // This comes first, so that a refusal leaves the tree and the list of helps as they were. No
  // charge is taken here, as `takeCharge` is a step of its own.
  const tree = growing(owner, type);
  grow(tree, type, GROWTH_OF_WATER);
  const { helps } = garden(owner);
  const info = { nick: helper.role.nick, time: owner.seconds, type, add_grow: GROWTH_OF_WATER };
  helps.push(info);
  // Up to 30 entries the count is zero or negative and `splice` removes nothing; at 31 the oldest
  // goes.
  helps.splice(0, helps.length - HELPS_KEPT);
  owner.push('GResPlantTreeHelped', { type, growth: tree.growth, info });
}

rivalsAct('forest-help', 2 * MINUTE, (rival, player) => {
  if (!forest.isOn(player)) return;
  const types = Object.keys(kinds).map(Number);
  // The same test as in `growing`, made beforehand so that `waterFor` does not meet a refusal.
  // With no such tree the rival does nothing.
  const thirsty = types.filter((type) => {
    const { isPlanted, growth } = garden(player).trees[type];
    return isPlanted && growth < kinds[type].limit;
  });
  if (thirsty.length) waterFor(rival, player, player.world.dice.pick(thirsty));
});
