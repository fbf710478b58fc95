import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { PrizeRow } from './PrizeRow.ts';

export interface RandomPrize {
  item_id?: number | null;
  car_id?: number | null;
  number: number;
}

export class RandomItemRender extends PrizeRow<RandomPrize> {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { item_id, car_id, number } = this.data;
    if (car_id) this.show(ActivityRewardType.Car, car_id, number);
    else if (item_id) this.show(ActivityRewardType.Item, item_id, number);
  }
}
