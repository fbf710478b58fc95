// The first tasks were more and paid less. A company that a stored world left in their middle still gets its due.
import { give, type Goods, MoneyEvent, type Player, table, when } from '../kit/index.ts';
import { progress } from './progress.ts';

type Pay = Pick<Goods, 'cash' | 'silver'>;

/** What those tasks paid whose rewards were put together since. Some are no longer given. */
const SHARED: Record<number, Required<Pay>> = {
  5001: { cash: 5000, silver: 30 },
  1002: { cash: 5000, silver: 30 },
  1003: { cash: 20000, silver: 30 },
  4002: { cash: 5000, silver: 0 },
  1004: { cash: 40000, silver: 30 },
  3003: { cash: 5000, silver: 50 },
  4003: { cash: 6000, silver: 0 },
  5002: { cash: 5000, silver: 30 },
  8001: { cash: 10000, silver: 0 },
  1005: { cash: 35000, silver: 50 },
};
/** These went without a successor. */
const DROPPED: Record<number, Pay> = { 3005: { cash: 25000, silver: 200 }, 37003: { cash: 40000, silver: 100 } };

const rowOf = (id: number) => table('TaskNew').find(({ TaskId }) => TaskId === id);
const isGone = (id: number): boolean => !rowOf(id);

/** What today's tasks pay for the same deeds, less what was paid for them. */
function difference(claimed: readonly number[], money: 'cash' | 'silver'): number {
  const shared = claimed.filter((id) => id in SHARED);
  const owed = shared.reduce((sum, id) => sum + Number(rowOf(id)?.Reward[money] ?? 0) - SHARED[id][money], 0);
  return Math.max(0, owed);
}

when('login', (player: Player) => {
  const own = progress(player);
  const { claimed, reached } = own;
  if (![...claimed, ...reached].some(isGone)) return;
  give(player, { cash: difference(claimed, 'cash'), silver: difference(claimed, 'silver') }, MoneyEvent.TaskAward);
  for (const id of reached) if (id in DROPPED && !claimed.includes(id)) give(player, DROPPED[id], MoneyEvent.TaskAward);
  own.claimed = claimed.filter((id) => !isGone(id));
  own.reached = reached.filter((id) => !isGone(id));
});
