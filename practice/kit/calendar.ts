import type { GResActivity } from '../../data/schema/messages.d.ts';
import type { Player } from '../Player.ts';
import { refuse } from '../rule.ts';
import type { World } from '../world.ts';
import { corner, renewed } from './corner.ts';
import { happened } from './happenings.ts';
import { DAY, dayOf, midnight } from './time.ts';

/** These follow each other day by day. */
const TURNING = ['sales', 'winter', 'fairs', 'games'] as const;
/** The others come only when chosen: a server two days old, one of the very first servers, and no event at all. */
export const SEASONS = [...TURNING, 'opening', 'pioneers', 'quiet'] as const;
export type Season = (typeof SEASONS)[number];

/** Old enough that none of the events for young servers is running; young companies still have their first week. */
const LONG_AGO = 1510000000;
/** The client shows the goals and rankings of a young server only for one that opened before 1505232000. */
const PIONEER_DAYS = 1505232000 - DAY;
/** A season that was chosen lasts: whenever so many days are over, it is prolonged by as many. */
const DAYS = 7;
const IS_OVER = 41001;

const calendar = corner('calendar', () => ({ choice: null as Season | 'turning' | null, since: 0 }));

/** Holds a season until another is chosen, or lets them turn with the days again. */
export function chooseSeason(world: World, choice: Season | 'turning'): void {
  if (choice !== 'turning' && !SEASONS.includes(choice)) throw new Error(`There is no season ${choice}`);
  if (calendar(world).choice === choice) return;
  for (const account of world.accounts) if (account.role.rid) happened(world.player(account), 'seasonLeft', {});
  Object.assign(calendar(world), { choice, since: world.seconds });
}

/** A world whose rivals rest, as in tests, has no events either until a season is chosen. */
export const seasonChoice = (world: World): Season | 'turning' =>
  calendar(world).choice ?? (world.isLively ? 'turning' : 'quiet');

/**
 * Whether each day is a season of its own. In the game itself that also holds for a season that was chosen: all its
 * events together would bury the city under their buttons.
 */
function changesDaily(world: World): boolean {
  const choice = seasonChoice(world);
  return choice === 'turning' || (world.opensItself && TURNING.some((season) => season === choice));
}

/**
 * The season now. It starts a day back, since the client mostly wants a start that has passed, and ends with the last
 * second of a day, not at midnight: players read the day from it.
 */
export function seasonOf(who: Player | World): { name: Season; start: number; end: number; serverOpened: number } {
  const world = 'world' in who ? who.world : who;
  const choice = seasonChoice(world);
  const name = choice === 'turning' ? TURNING[dayOf(who.seconds) % TURNING.length] : choice;
  const isOfToday = changesDaily(world);
  const since = isOfToday ? who.seconds : calendar(world).since;
  const serverOpened = name === 'opening' ? midnight(since, -2) : name === 'pioneers' ? PIONEER_DAYS : LONG_AGO;
  const age = dayOf(who.seconds) - dayOf(since);
  const end = midnight(since, isOfToday ? 1 : age - (age % DAYS) + DAYS) - 1;
  return { name, start: midnight(since, -1), end, serverOpened };
}

/** A corner that begins anew with each season: the progress in an event. */
export function seasonal<T extends object>(name: string, first: () => T): (who: Player | World) => T {
  const periodOf = (who: Player | World): string => `${seasonOf(who).name} ${seasonOf(who).start}`;
  return renewed(name, periodOf, first);
}

/** Pushes a message, at the moment that the client needs it. */
type Tell = Player['push'];

/** All that the calendar needs to know of an event. */
export interface Plan {
  /** What its entry in the list says beyond type and dates; null leaves it out of the list. */
  listed?: (player: Player) => Partial<GResActivity> | null;
  /** Its details, for a client that asks for them. */
  details?: (player: Player, tell: Tell) => void;
  /** What goes out with the list, since the client never asks for it. */
  unasked?: (player: Player, tell: Tell) => void;
  /** The name of its button on the bar, if it has one there. */
  button?: string;
  /** In the game itself it is on for a company from this level on; mostly once the tutorial has ended. */
  fromLevel?: number;
}

export interface Activity {
  readonly type: number;
  readonly plan: Plan;
  readonly isSeasonal: boolean;
  isOn(player: Player): boolean;
  /** Refuses when it is not on. */
  require(player: Player): void;
  /** Pushes its details ahead of the answer, if it is on. */
  tell(player: Player): void;
  /** Its corner, of a company or the world, which each new season resets. */
  progress<T extends object>(first: () => T): (who: Player | World) => T;
}

const activities = new Map<number, Activity>();
/** The buttons that only a season brings, by name: rules are not always loaded in the same order. */
const buttoned = new Map<Season, string[]>();

/** Lets a button come in these seasons, and tells when it does: where the days change, each has one. */
export function takesTurns(seasons: readonly Season[], button: string): (player: Player) => boolean {
  for (const name of seasons) buttoned.set(name, [...(buttoned.get(name) ?? []), button].sort());
  return (player) => {
    const { name } = seasonOf(player);
    if (!seasons.includes(name) || !changesDaily(player.world)) return seasons.includes(name);
    const day = dayOf(player.seconds);
    const round = seasonChoice(player.world) === 'turning' ? Math.floor(day / TURNING.length) : day;
    const rivals = buttoned.get(name)!;
    return rivals[round % rivals.length] === button;
  };
}

function isDueIn(seasons: readonly Season[] | 'always', button?: string): (player: Player) => boolean {
  if (seasons === 'always') return (player) => seasonOf(player).name !== 'quiet';
  return button ? takesTurns(seasons, button) : (player) => seasons.includes(seasonOf(player).name);
}

/** Puts an event of this type into the calendar. */
export function activity(type: number, seasons: readonly Season[] | 'always', plan: Plan = {}): Activity {
  if (activities.has(type)) throw new Error(`There are two activities of type ${type}`);
  const isDue = isDueIn(seasons, plan.button);
  const isOn = (player: Player): boolean => hasReached(player, plan.fromLevel) && isDue(player);
  const entry: Activity = {
    type,
    plan,
    isSeasonal: seasons !== 'always',
    isOn,
    require: (player) => void (isOn(player) || refuse(IS_OVER)),
    tell: (player) => void (isOn(player) && plan.details?.(player, player.pushFirst.bind(player))),
    progress: (first) => seasonal(`activity-${type}`, first),
  };
  activities.set(type, entry);
  return entry;
}

const TUTORIAL_ENDS = 7;

/** In the game itself a young company has enough to learn, and no room on its screen for a dozen festivals. */
const hasReached = ({ world, role }: Player, level = TUTORIAL_ENDS): boolean =>
  !world.opensItself || role.company_level >= level;

/** The events that a player is told of, by their type. */
export function runningFor(player: Player): Activity[] {
  const running = [...activities.values()].filter((one) => one.isOn(player));
  return running.sort((a, b) => a.type - b.type);
}

/** The same, as the client is told of them. */
export function activitiesOf(player: Player): GResActivity[] {
  const { start, end } = seasonOf(player);
  const plain = { start_date: start, end_date: end, switch_state: 1, remark: '', is_config: 0 };
  return runningFor(player).flatMap(({ type, plan: { listed } }) => {
    const own = listed ? listed(player) : {};
    return own ? [{ id: 1000 * dayOf(start) + type, type, ...plain, ...own }] : [];
  });
}
