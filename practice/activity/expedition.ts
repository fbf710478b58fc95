// The expedition's board: 26 cells, dice to earn, and chests that open in a few minutes.
import type { ExplorationChests } from '../../data/schema/messages.d.ts';
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { ExpeditionItemType as Kind, isChest } from '../../src/activity/minigame/expedition/ExpeditionItemType.ts';
import { asRewards, daily, type Dice, type Goods, items, kindOf, MINUTE, type Player } from '../kit/index.ts';
import { activityScore } from '../task/centre.ts';
import { runs } from './timetable.ts';

export const CELLS = 26;
export const PLACES = 2;
const DICE = { login: 3, perActivity: 20, mostForActivity: 5, perMinutes: 10, mostForMinutes: 6 };

interface Find {
  goods: Goods;
  /** On how many cells of a board it lies. */
  cells: number;
  silver?: number;
  wait?: number;
}

/** In the order of the kinds, as the client finds them by their place. */
export const FINDS: Record<Kind, Find> = {
  [Kind.SuperBox]: { goods: { bindingGold: 30, ...items([9071, 2]) }, cells: 1, silver: 1500, wait: 8 * MINUTE },
  [Kind.MiddleBox]: { goods: { silver: 800, ...items([9053, 2]) }, cells: 2, silver: 800, wait: 4 * MINUTE },
  [Kind.LowBox]: { goods: { silver: 300, ...items([9054, 1]) }, cells: 4, silver: 300, wait: 2 * MINUTE },
  [Kind.Sliver]: { goods: { silver: 600 }, cells: 2 },
  [Kind.CashA]: { goods: { cash: 20_000 }, cells: 2 },
  [Kind.CashB]: { goods: { cash: 60_000 }, cells: 2 },
  [Kind.ItemA]: { goods: items([9052, 1]), cells: 2 },
  [Kind.ItemB]: { goods: items([9054, 2]), cells: 2 },
  [Kind.ItemC]: { goods: items([9055, 2]), cells: 1 },
  [Kind.ItemD]: { goods: items([9061, 2]), cells: 1 },
  [Kind.ItemE]: { goods: items([9064, 1]), cells: 1 },
  [Kind.ItemF]: { goods: { car: [{ id: 5 }] }, cells: 1 },
  [Kind.DiceAdd]: { goods: {}, cells: 2 },
  [Kind.Nothing]: { goods: {}, cells: 3 },
};

const kinds = Object.keys(FINDS).map((kind): Kind => Number(kind));

/** Nobody begins on a find. */
export const dealBoard = (dice: Dice): number[] => {
  const cells = kinds.flatMap((kind) => Array<number>(FINDS[kind].cells).fill(kind));
  cells.splice(cells.indexOf(Kind.Nothing), 1);
  return [Kind.Nothing, ...dice.shuffled(cells)];
};

const today = daily('expedition-dice', () => ({ login: 0, active: 0, online: 0, minutes: 0 }));

/** What the day has earned since the last look becomes dice. */
function collectDice(player: Player): void {
  const [got, own] = [today(player), trail(player)];
  const earned = {
    login: DICE.login,
    active: Math.min(DICE.mostForActivity, Math.floor(activityScore(player) / DICE.perActivity)),
    online: Math.min(DICE.mostForMinutes, Math.floor(got.minutes / DICE.perMinutes)),
  };
  own.dice += earned.login + earned.active + earned.online - got.login - got.active - got.online;
  Object.assign(got, earned);
}

export const expedition = runs(ActivityTyps.Expedition, {
  details: (player, tell) => {
    collectDice(player);
    const { board, location, dice, found, chests } = trail(player);
    if (!board.length) board.push(...dealBoard(player.world.dice));
    const got = today(player);
    tell('GResExplorationMessage', {
      map_events: board,
      location,
      dice_num: dice,
      left_event: found,
      chests: chests.map((chest) => ({ ...chest, left_time: Math.max(0, chest.left_time - player.seconds) })),
      events: kinds.map((type) => {
        const { goods, silver = 0, wait = 0 } = FINDS[type];
        return { type, rewards: asRewards(goods), open_silver: silver, wait_time: wait };
      }),
      daily: DICE.login,
      active: DICE.perActivity,
      got_active: got.active,
      active_limit: DICE.mostForActivity,
      online: DICE.perMinutes,
      got_online: got.online,
      online_limit: DICE.mostForMinutes,
      got_login: got.login > 0,
    });
  },
});

export const trail = expedition.progress(() => ({
  board: [] as number[],
  location: 0,
  dice: 0,
  /** The kind that the last throw has met, until it is settled; 0 for none. */
  found: 0,
  /** `left_time` is the time at which one opens. */
  chests: [] as ExplorationChests[],
  /** A lap is done, so a new board may be dealt. */
  hasLapped: false,
}));

export function spendMinute(player: Player): void {
  if (kindOf(player) !== 'rival' && expedition.isOn(player)) today(player).minutes++;
}

export const waitsForPlace = (player: Player): boolean =>
  isChest(trail(player).found) && trail(player).chests.length >= PLACES;
