import type { Player } from '../Player.ts';
import { Refusal } from '../rule.ts';
import { claimName, corner } from './corner.ts';
import { untold } from './deed.ts';
import { type Dice, diceFor } from './Dice.ts';

/** The companies that have a past. */
export type Grown = 'complete' | 'tycoon' | 'rival';

export interface Plan {
  kind: Grown;
  /** The company's level, which is set before any share. */
  level: number;
  /** This share's own, so that what other features roll changes nothing here. */
  dice: Dice;
}

export interface Share {
  readonly name: string;
  readonly needs: readonly Share[];
  readonly add: (player: Player, plan: Plan) => void;
}

const names = new Set<string>();
const shares: Share[] = [];
const past = corner('past', () => ({ kind: null as Grown | null, shares: [] as string[] }));

/**
 * A feature's share of every grown company. It is added after the shares it needs, and a stored company that lacks it
 * gets it at the next start.
 *
 *     export const staffShare = share('staff', [shopShare], (player, { kind, level, dice }) => { … });
 */
export function share(name: string, needs: readonly Share[], add: Share['add']): Share {
  claimName(names, 'shares', name);
  shares.push({ name, needs, add });
  return shares.at(-1)!;
}

/** By name, whatever order the files were loaded in, and each after what it needs. */
export function sharesInOrder(): Share[] {
  const ordered = new Set<Share>();
  const place = (one: Share): void => {
    one.needs.forEach(place);
    ordered.add(one);
  };
  shares.toSorted((a, b) => (a.name < b.name ? -1 : 1)).forEach(place);
  return [...ordered];
}

/** What a company began as; null for one that began from nothing. */
export const kindOf = (player: Player): Grown | null => past(player).kind;

export function markAsGrown(player: Player, kind: Grown): void {
  past(player).kind = kind;
}

/** Adds the shares they lack, share by share: what a share needs, all of these companies have by then. */
export function grow(players: readonly Player[]): void {
  for (const { name, add } of sharesInOrder()) {
    for (const player of players) {
      const { kind, shares: added } = past(player);
      if (!kind || added.includes(name)) continue;
      const dice = diceFor(name, kind === 'rival' ? player.role.rid : kind);
      player.world.attempt(`the share ${name}`, () => {
        try {
          untold(() => add(player, { kind, level: player.role.company_level, dice }));
        } catch (error) {
          throw error instanceof Refusal ? new Error(`it was ${error.message}`) : error;
        }
        past(player).shares.push(name);
      });
    }
  }
}
