import { happened } from './kit/happenings.ts';
import { settleRivals } from './kit/rivals.ts';
import { grow, markAsGrown } from './kit/shares.ts';
import { named } from './kit/texts.ts';
import { DAY } from './kit/time.ts';
import type { Player } from './Player.ts';
import { table } from './tables.ts';
import type { Account, RoleRecord, World } from './world.ts';

/** How a practice account begins: without a role, without a secretary, grown, or at the very top. */
const BEGINNINGS = {
  new: () => {},
  unattended: (player: Player) => found(player, 'unattended', 0, { head: 3 }),
  complete: (player: Player) =>
    found(player, 'complete', 180, {
      head: 2,
      secretary_id: 2,
      company_level: 12,
      vip_level: 3,
      cash: 86_500_000,
      silver: 24_800,
      gold: 3_650,
      binding_gold: 420,
      personal_cash: 1_250_000,
    }),
  tycoon: (player: Player) =>
    found(player, 'tycoon', 900, {
      head: 5,
      secretary_id: 4,
      company_level: table('CompanyLevel').length,
      vip_level: Number(table('Vip').at(-1)!.Level),
      cash: 960_000_000_000,
      silver: 8_800_000,
      gold: 520_000,
      binding_gold: 36_000,
      personal_cash: 4_200_000_000,
    }),
};
export type Beginning = keyof typeof BEGINNINGS;

/** Opens an account that everybody on this machine may use. The features must be loaded by now. */
export function openPracticeAccount(world: World, beginning: Beginning, name: string): Account {
  if (!Object.hasOwn(BEGINNINGS, beginning)) throw new Error(`No account begins as ${beginning}`);
  settleRivals(world);
  const account = world.open('', name);
  BEGINNINGS[beginning](world.player(account));
  return account;
}

/** Those that are always there bear the names of their beginnings. A stored world gets what features have added since. */
export function openPracticeAccounts(world: World): void {
  // The rivals first, as in a new world: a player's shares build on their clans and posts.
  if (!world.isEmpty) grow(world.rivals);
  settleRivals(world);
  grow(world.companies);
  for (const name of Object.keys(BEGINNINGS) as Beginning[]) {
    if (!world.find(name)) openPracticeAccount(world, name, name);
  }
}

function found(player: Player, kind: Exclude<Beginning, 'new'>, days: number, role: Partial<RoleRecord>): void {
  const { world } = player;
  const rid = world.newId();
  const name = named(`company.${kind}`);
  const nick = world.accounts.some((other) => other.role.nick === name) ? `${name}${rid % 1000}` : name;
  Object.assign(player.role, role, { rid, nick, create_time: player.seconds - days * DAY });
  if (kind === 'unattended') return world.act(() => happened(player, 'founded', {}));
  markAsGrown(player, kind);
  grow([player]);
}
