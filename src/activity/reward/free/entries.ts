import { lasting } from '../../../core/lasting.ts';
import { lumo } from '../../../lumo.ts';
import type { ServerRewardEntry, TypedRewardEntry } from '../../awards/rewardEntries.ts';

/** A table's rewards in the form of the server's. */
export const tableRewards = (cell: unknown): ServerRewardEntry[] =>
  lumo.ActivityData.ParseConfigReward(cell).flatMap(({ id, num, type, etime }) =>
    id && num ? [{ itemId: id, itemCount: num, itemType: type, etime: lasting(etime) }] : [],
  );

/** For a row of `ActivityReItem`. */
export const asIcons = (rewards: readonly ServerRewardEntry[]): TypedRewardEntry[] =>
  rewards.map(({ itemId, itemType, itemCount, etime }) => {
    return { type: itemType, typeId: itemId, value: itemCount, etime };
  });
