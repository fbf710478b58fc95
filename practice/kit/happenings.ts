import type { Player } from '../Player.ts';
import { corner } from './corner.ts';
import { daily } from './time.ts';

/**
 * What can happen to a company, and what is told with it. A feature adds its own from its own file:
 *
 *     declare module '../kit/happenings.ts' {
 *       interface Happenings { publicize: { count: number } }
 *     }
 */
export interface Happenings {
  /** A player has named a new company. */
  founded: object;
  /** The player has come to the game with a company. Its state is not loaded yet: tell it things a little later. */
  login: object;
  /** Once for each midnight, those of the last week that the player was away for included. */
  newDay: object;
  /** Another season is about to be chosen: what the events of this one keep is there for the last time. */
  seasonLeft: object;
}

type Listener = (player: Player, details: never) => void;
type Counts = Record<string, number | undefined>;

const listeners = new Map<string, Listener[]>();
const ever = corner('tally', () => ({ counts: {} as Counts }));
const today = daily('tally-today', () => ({ counts: {} as Counts }));

/** Listens for all companies, rivals too. A listener is part of the deed: if it refuses, everything is undone. */
export function when<N extends keyof Happenings>(
  name: N,
  listener: (player: Player, details: Happenings[N]) => void,
): void {
  listeners.set(name, [...(listeners.get(name) ?? []), listener]);
}

/** Tells the listeners, and adds the details' `count`, or one, to the tally. */
export function happened<N extends keyof Happenings>(player: Player, name: N, details: Happenings[N]): void {
  const { count = 1 } = details as { count?: number };
  for (const { counts } of [ever(player), today(player)]) counts[name] = (counts[name] ?? 0) + count;
  for (const listener of listeners.get(name) ?? []) listener(player, details as never);
}

/** How often something has happened to a company. The name may come from a table, such as a task's key. */
export function tally(player: Player, name: keyof Happenings | (string & {})): { ever: number; today: number } {
  return { ever: ever(player).counts[name] ?? 0, today: today(player).counts[name] ?? 0 };
}
