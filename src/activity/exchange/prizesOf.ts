import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { lumo } from '../../lumo.ts';
import type { GResRewards } from '../../net/messages.ts';
import type { TypedRewardEntry } from '../awards/rewardEntries.ts';

/** What an exchange gives. `parseReward` counts each car once, however many there are. */
export function prizesOf(rewards: Partial<GResRewards> | null): TypedRewardEntry[] {
  const cars = [...(rewards?.cars ?? [])];
  return lumo.ActivityData.parseReward(rewards).map((prize) =>
    prize.type === ActivityRewardType.Car ? { ...prize, value: cars.shift()?.number || 1 } : prize,
  );
}
