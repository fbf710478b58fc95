import { PrizeList } from './PrizeList.ts';
import { RandomItemRender, type RandomPrize } from './RandomItemRender.ts';

/** Items and cars that chance has brought. */
export class ShowRandomItemList extends PrizeList<RandomPrize> {
  constructor(prizes: readonly RandomPrize[]) {
    super(prizes, RandomItemRender);
  }
}
