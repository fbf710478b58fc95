import { give, MoneyEvent, type Player, table, when } from '../kit/index.ts';
import { progress } from './progress.ts';

/** The most that a company can lack which has begun with the older tasks: they paid less at first. */
const DUE = { cash: 50_000, silver: 400 };

const isGiven = (id: number): boolean => table('TaskNew').some(({ TaskId }) => TaskId === id);

/** A stored world may have left a company in the middle of tasks that are no longer given. */
when('login', (player: Player) => {
  const own = progress(player);
  if ([...own.claimed, ...own.reached].every(isGiven)) return;
  give(player, DUE, MoneyEvent.TaskAward);
  own.claimed = own.claimed.filter(isGiven);
  own.reached = own.reached.filter(isGiven);
});
