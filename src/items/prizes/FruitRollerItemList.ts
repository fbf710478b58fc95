import { FruitRollerItemRender, type PoolShare } from './FruitRollerItemRender.ts';
import { PrizeList } from './PrizeList.ts';
import type { Award } from './PrizeRow.ts';

export interface FruitPrizes {
  items: readonly Award[];
  moneys: readonly PoolShare[];
}

/** What the fruit machine paid: shares of its pool, then items. */
export class FruitRollerItemList extends PrizeList<Award | PoolShare> {
  constructor({ items, moneys }: FruitPrizes) {
    super([...moneys.filter(({ gold }) => gold > 0), ...items], FruitRollerItemRender);
  }
}
