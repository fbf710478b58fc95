import type { Player } from '../../practice/Player.ts';
import type { World } from '../../practice/world.ts';
import { SLY_NAME } from './reading.ts';

const others = (player: Player, world: World) => world.accounts.filter((account) => account !== player.account);

/** What other players have called themselves. */
export function rivalNames(player: Player, world: World): string[] {
  return others(player, world).map(({ role }) => role.nick);
}

export function slyRivals(player: Player, world: World): void {
  for (const { role } of [...others(player, world), ...world.rivals]) role.nick = SLY_NAME;
}
