import { SEATS } from '../../src/contest/replay/battle.ts';
import { computerSide, type Side, sideOf } from '../contest/battle.ts';
import { daily, due, HOUR, type Player, settingIn, type World } from '../kit/index.ts';
import { hotelSide } from './hotel.ts';
import { areaOf, holderAt, island, moveIsland, ownArea, type Place, placeOf } from './islands.ts';

/** So many rivals have one among them who renews his protection every hour. */
const ONE_CAUTIOUS_IN = 5;
/** A guard's score for each company level that his area asks for. */
const GUARD_SCORE = 25;

export const fightsToday = daily('island-fights', () => ({ count: 0 }));

export const islandSetting = (key: string): number => settingIn('System', key);

/** Until when the island at a place cannot be seized. */
export function protectionAt(world: World, place: Place): number {
  const holder = holderAt(world, place);
  if (!holder) return 0;
  const isCautious = world.rivals.includes(holder) && holder.role.rid % ONE_CAUTIOUS_IN === 0;
  return isCautious ? (Math.floor(holder.seconds / HOUR) + 1) * HOUR : island(holder).protect_time;
}

/** A player's hotel team, a rival's contest team, or the guards of an island that nobody owns. */
export function defendersAt(world: World, place: Place): Side {
  const holder = holderAt(world, place);
  if (holder) return world.rivals.includes(holder) ? sideOf(holder) : hotelSide(holder);
  const score = GUARD_SCORE * areaOf(place).NeedCompanyLevel;
  const cells = SEATS.flatMap((seat) => [
    [`NPC0${seat}`, score],
    [`NPC0${seat}Id`, seat + 1],
    [`NPC0${seat}Surname`, seat + 1],
  ]);
  return computerSide(Object.fromEntries(cells));
}

/** Tells a company that its island lies elsewhere now. */
export function tellOfLoss(loser: Player): void {
  const { x, y } = placeOf(loser.world, loser.account);
  loser.push('GResIslandReclamationRobbed', { islandX: x, islandY: y });
}

/** Once the protection has ended, the beaten rival takes the place back; for a place that was empty, one from further out. */
export const strikeBack = due<{ rid: number }>('island-strike-back', (player, { rid }) => {
  const { world } = player;
  const { protect_time } = island(player);
  if (protect_time > player.seconds) return strikeBack.at(player, protect_time, { rid });
  const further = world.rivals.filter((rival) => ownArea(rival).AreaID > ownArea(player).AreaID);
  const striker = world.rivals.find(({ role }) => role.rid === rid) ?? further[0];
  if (!striker) return;
  moveIsland(striker, placeOf(world, player.account));
  tellOfLoss(player);
});
