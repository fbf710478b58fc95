import { table } from '../tables.ts';
import type { Copy, RoleRecord, World } from '../world.ts';
import { diceFor } from './Dice.ts';
import { grow, markAsGrown, sharesInOrder } from './shares.ts';
import { named } from './texts.ts';
import { DAY } from './time.ts';

const RIVALS = 40;
const FIRST_ID = 10_000_001;

/** The last world of rivals that was grown. Those made in the same minute are copies of it. */
let pattern: { key: string; copy: Copy } | undefined;

/** Gives a world the rivals it lacks. */
export function settleRivals(world: World): void {
  if (!world.isEmpty) return addRivals(world);
  const minute = world.now() - (world.now() % 60_000);
  const key = `${minute} ${sharesInOrder().length} ${world.copy().counts.nextId}`;
  if (pattern?.key === key) return world.become(pattern.copy);
  const failures = world.failures;
  world.at(minute, () => addRivals(world));
  // A share that fails is to be reported in every world.
  pattern = world.failures === failures ? { key, copy: world.copy() } : undefined;
}

function addRivals(world: World): void {
  const missing = Array.from({ length: RIVALS }, (_, n) => n).slice(world.rivals.length);
  const added = missing.map((n) => world.addRival(rivalRole(n, world.seconds)));
  for (const rival of added) markAsGrown(rival, 'rival');
  grow(added);
}

/** The heads that no player can choose. */
export const HEADS = { first: 7, count: 24 };

/** There are more rivals than heads. Whoever stands near another in a ranking or a clan still has a face of his own. */
const faceOf = (n: number): number => HEADS.first + ((n + 4 * Math.floor(n / HEADS.count)) % HEADS.count);

/** Most are of the levels at which one plays longest; a few stand near the top. */
function rivalRole(n: number, now: number): Partial<RoleRecord> {
  const dice = diceFor('rival', n);
  const top = table('CompanyLevel').length;
  const level = 3 + Math.round((top - 5) * (((n * 17) % RIVALS) / (RIVALS - 1)) ** 2);
  return {
    rid: FIRST_ID + n,
    nick: named(`rival.${n + 1}`),
    head: faceOf(n),
    secretary_id: 1 + (n % 3),
    create_time: now - (10 * level + dice.between(0, 9)) * DAY,
    company_level: level,
    vip_level: dice.between(0, Math.floor(level / 5)),
    cash: Number(table('CompanyLevel')[level - 1].Income) * dice.between(2, 9),
    silver: 1500 * level,
    gold: 200 * level,
    personal_cash: 80_000 * level,
  };
}
