import type { Player } from '../Player.ts';
import type { World } from '../world.ts';

export interface Ranked {
  /** From 1. */
  rank: number;
  player: Player;
  score: number;
}

/** Players and rivals, the highest score first; of two equals the older id leads. A score of null leaves one out. */
export function ranking(world: World, scoreOf: (player: Player) => number | null): Ranked[] {
  return world.companies
    .map((player) => ({ player, score: scoreOf(player) }))
    .filter((one): one is Omit<Ranked, 'rank'> => one.score !== null)
    .sort((a, b) => b.score - a.score || a.player.role.rid - b.player.role.rid)
    .map((one, n) => ({ ...one, rank: n + 1 }));
}

/** A company's place in that ranking; 0 when it is not in it. */
export function rankOf(player: Player, scoreOf: (player: Player) => number | null): number {
  return ranking(player.world, scoreOf).find((one) => one.player === player)?.rank ?? 0;
}

/** One page of a list, counted from 0. */
export function pageOf<T>(all: readonly T[], page: number | null, size: number): { list: T[]; is_end: boolean } {
  const start = Math.max(0, page ?? 0) * size;
  return { list: all.slice(start, start + size), is_end: start + size >= all.length };
}
