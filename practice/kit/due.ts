import type { Player } from '../Player.ts';
import type { World } from '../world.ts';
import { claimName, corner } from './corner.ts';
import { happened, when } from './happenings.ts';
import { DAY, midnight } from './time.ts';
import { copyOf } from '../merge.ts';

interface Entry {
  name: string;
  /** The company's id; 0 for the world. */
  rid: number;
  at: number;
  details: object;
}

/** Something that can be set to happen later to a company, or to the world. */
interface Due<Who, Details> {
  at(who: Who, time: number, details: Details): void;
  /** Gives the time at which it will happen. */
  after(who: Who, seconds: number, details: Details): number;
  pending(who: Who): (Details & { at: number })[];
  /** Calls off all of this kind, or those whose details hold these values. */
  cancel(who: Who, which?: Partial<Details>): void;
}

interface Habit {
  name: string;
  seconds: number;
  needsRivals: boolean;
  work(player: Player): void;
}

/** A chain that sets itself again without end must not hang the server; the rest waits for the next look. */
const MOST_AT_ONCE = 2000;
const DAYS_MADE_UP = 7;

const names = new Set<string>();
const works = new Map<string, (who: never, details: never) => void>();
const habits: Habit[] = [];
/** In the order in which they were set. */
const agenda = corner('agenda', () => ({ entries: [] as Entry[] }));

/**
 * Happens at its time, to whoever is away too and over a restart. While it runs the clock shows that time, however late
 * it is noticed.
 *
 *     const shipReturns = due('ship-returns', (player, { ship }: { ship: number }) => { … });
 *     const end_time = shipReturns.after(player, 5 * MINUTE, { ship });
 */
export function due<Details extends object = object>(name: string, work: (player: Player, details: Details) => void) {
  return define(name, work, (player) => [player.world, player.role.rid]);
}

/** The same for what belongs to nobody, such as the end of an auction. */
export function dueInWorld<Details extends object = object>(
  name: string,
  work: (world: World, details: Details) => void,
) {
  return define(name, work, (world) => [world, 0]);
}

function define<Who extends { seconds: number }, Details extends object>(
  name: string,
  work: (who: Who, details: Details) => void,
  placeOf: (who: Who) => [World, number],
): Due<Who, Details> {
  claimName(names, 'timed things', name);
  works.set(name, work);
  const entriesOf = (who: Who): Entry[] => {
    const [world, rid] = placeOf(who);
    return agenda(world).entries.filter((entry) => entry.name === name && entry.rid === rid);
  };
  const at = (who: Who, time: number, details: Details): void => {
    if (!Number.isFinite(time)) throw new Error(`${name} cannot fall due at ${time}`);
    const [world, rid] = placeOf(who);
    agenda(world).entries.push({ name, rid, at: Math.max(time, who.seconds), details: copyOf(details) });
  };
  return {
    at,
    after(who, seconds, details) {
      const time = who.seconds + seconds;
      at(who, time, details);
      return time;
    },
    pending: (who) => entriesOf(who).map((entry) => ({ ...(entry.details as Details), at: entry.at })),
    cancel(who, which = {}) {
      const fits = ({ details }: Entry): boolean =>
        Object.entries(which).every(([key, value]) => details[key as keyof object] === value);
      const gone = new Set(entriesOf(who).filter(fits));
      const kept = agenda(placeOf(who)[0]);
      kept.entries = kept.entries.filter((entry) => !gone.has(entry));
    },
  };
}

/** Happens that often to everybody who is in the game; a jump of the clock counts as once. */
export function every(name: string, seconds: number, work: (player: Player) => void): void {
  claimName(names, 'timed things', name);
  habits.push({ name, seconds, work, needsRivals: false });
}

/** The same for what a rival, picked by chance, does to a player. In tests rivals rest until they are woken. */
export function rivalsAct(name: string, seconds: number, work: (rival: Player, player: Player) => void): void {
  claimName(names, 'timed things', name);
  const act = (player: Player): void => work(player.world.dice.pick(player.world.rivals), player);
  habits.push({ name, seconds, work: act, needsRivals: true });
}

const dayTurns = due('new-day', (player) => {
  happened(player, 'newDay', {});
  const oldest = midnight(player.world.trueSeconds - DAYS_MADE_UP * DAY, 1);
  dayTurns.at(player, Math.max(midnight(player.seconds, 1), oldest), {});
});

function awaitMidnight(player: Player): void {
  if (!dayTurns.pending(player).length) dayTurns.at(player, midnight(player.seconds, 1), {});
}
when('founded', awaitMidnight);
when('login', awaitMidnight);

/** Lets everything happen whose time has come, the oldest first. Called before each request and once a second. */
export function passTime(world: World): void {
  world.closingOnce(() => {
    for (let n = 0; n < MOST_AT_ONCE; n++) if (!runNextDue(world)) break;
    for (const player of world.present) {
      for (const { name, seconds, needsRivals, work } of habits) {
        if (needsRivals && !world.isLively) continue;
        const last = player.habits.get(name);
        const isDue = last !== undefined && player.seconds >= last + seconds;
        if (last === undefined || isDue) player.habits.set(name, player.seconds);
        if (isDue) world.attempt(name, () => work(player));
      }
    }
  });
}

function runNextDue(world: World): boolean {
  const { entries } = agenda(world);
  const now = world.now();
  let next: { entry: Entry; moment: number } | undefined;
  for (const entry of entries) {
    const moment = entry.at * 1000 - (world.playerOf(entry.rid)?.clockOffset ?? 0);
    // What belongs to a feature that could not be loaded waits for it.
    if (moment <= now && moment < (next?.moment ?? Infinity) && works.has(entry.name)) next = { entry, moment };
  }
  if (!next) return false;
  const { name, rid, details } = next.entry;
  // Taken off first: one that fails must not be tried again for ever.
  entries.splice(entries.indexOf(next.entry), 1);
  world.changed();
  const who = rid ? world.playerOf(rid) : world;
  if (who) world.at(next.moment, () => world.attempt(name, () => works.get(name)!(who as never, details as never)));
  return true;
}
