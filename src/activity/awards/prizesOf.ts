import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { lumo } from '../../lumo.ts';
import type { GResRewards } from '../../net/messages.ts';
import type { TypedRewardEntry } from './rewardEntries.ts';

/** For a row that is claimed: `parseReward` counts each car once, however many places in the carport it will want. */
export function prizesOf(rewards: Partial<GResRewards> | null | undefined): TypedRewardEntry[] {
  const cars = [...(rewards?.cars ?? [])];
  return lumo.ActivityData.parseReward(rewards).map((prize) =>
    prize.type === ActivityRewardType.Car ? { ...prize, value: cars.shift()?.number || 1 } : prize,
  );
}
