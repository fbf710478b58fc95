import { lumo } from '../../../lumo.ts';

/** By their days; the fourth is for clans. */
export const CONTESTS = [1, 2, 3, 4, 5, 6];
export const CLAN_CONTEST = 4;

export enum ContestState {
  soon = 1,
  running,
  ended,
}

/** The first contest begins on the second day. */
export const runningContest = (): number => lumo.ActivityData.getServerOpenDay() - 1;

export function stateOf(type: number): ContestState {
  const running = runningContest();
  if (type === running) return ContestState.running;
  return type > running ? ContestState.soon : ContestState.ended;
}
