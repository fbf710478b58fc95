import { lasting } from '../../../../core/lasting.ts';
import { ActivityRewardType } from '../../../../core/shared/ActivityRewardType.ts';
import type { TypedRewardEntry } from '../../../awards/rewardEntries.ts';

interface PrizeCell {
  item?: readonly { id: number; num: number }[];
  car?: readonly { id: number; num: number; etime: number }[];
}

/** What an exchange of a table shows of its reward: the first item and the first car. */
export function firstPrizes({ item = [], car = [] }: PrizeCell): TypedRewardEntry[] {
  const { Item, Car } = ActivityRewardType;
  return [
    ...item.slice(0, 1).map(({ id, num }) => ({ type: Item, typeId: id, value: num })),
    ...car.slice(0, 1).map(({ id, num, etime }) => ({ type: Car, typeId: id, value: num, etime: lasting(etime) })),
  ];
}
