import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { type Activity, activity, corner, type Plan, type Player, type Season, seasonOf, when } from '../kit/index.ts';

/**
 * All at once would make some forty buttons, so those that cost one take turns. So do 11 and 30, which reward the same
 * recharges under the same title.
 */
const BY_SEASON: [Season, number[]][] = [
  ['sales', [28, 30, 39, 40, 57, 58, 59, 62, 79, 87]],
  ['winter', [8, 11, 21, 22, 23, 45, 66, 67, 72, 78]],
  ['fairs', [11, 14, 34, 41, 51, 65, 77, 83, 85]],
  ['games', [11, 42, 47, 49, 50, 56, 70, 71, 74, 75, 84, 86]],
  ['opening', [7, 11, 24, 30]],
  // Both ask for a mobile number: no season that comes by itself offers them.
  ['pioneers', [ActivityTyps.SuperVip, ActivityTyps.FootBallInfo]],
];

/** The gifts for coming back greet a new company; offers for big spenders wait until it has grown. */
const BY_LEVEL: [level: number, types: ActivityTyps[]][] = [
  [1, [ActivityTyps.Activty_Seven, ActivityTyps.Activty_Signature]],
  [3, [ActivityTyps.OLAward]],
  [9, [ActivityTyps.Activity_First]],
  [14, [ActivityTyps.BlackTradeDiscount]],
  // The drawings of the promoted buildings are among the rewards of 25.
  [15, [7, 18, 19, 25, 27, ActivityTyps.BuildingAdvertisement]],
  [20, [37, 39, 40, 44, 62]],
];

/** On a young server these belong to its own hub. */
const FOR_NEW_SERVERS = [ActivityTyps.TotalRecharge, ActivityTyps.NewSerialRecharge];

/** Lets an activity run: in its season, or always if it has none. A type that nobody names here does not run at all. */
export function runs(type: ActivityTyps, plan: Plan = {}): Activity {
  const seasons = BY_SEASON.filter(([, types]) => types.includes(type)).map(([season]) => season);
  const listed: Plan['listed'] = (player) => {
    const own = plan.listed ? plan.listed(player) : {};
    const isYoung = FOR_NEW_SERVERS.includes(type) && seasonOf(player).name === 'opening';
    return own && { is_config: Number(isYoung), ...own };
  };
  const fromLevel = BY_LEVEL.find(([, types]) => types.includes(type))?.[0];
  return activity(type, seasons.length ? seasons : 'always', { fromLevel, ...plan, listed });
}

const entrance = corner('activity-entrance', () => ({ isTaken: false, expected: 0 }));

when('login', (player) => void (entrance(player).isTaken = false));

/** One screen may open by itself at each login: the first that asks. In a test it is only the one that is expected. */
export function mayOpenItself(player: Player, type: ActivityTyps): boolean {
  const own = entrance(player);
  if (own.isTaken || !(own.expected ? own.expected === type : player.world.opensItself)) return false;
  return (own.isTaken = true);
}

/** Seconds after the login: the city is there by then, and a scene that waits for a tap lies over nobody's window. */
export const ON_ENTERING = 5;

/** For a test or a sample that wants to see this activity open by itself. */
export function expectEntrance(player: Player, type: ActivityTyps): void {
  entrance(player).expected = type;
}
