import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { type Award, PrizeRow } from './PrizeRow.ts';

const PRIZE_NAMES = 744737;
const SHARE_OF_POOL = 744751;

export interface PoolShare {
  /** First, second or third prize. */
  id: number;
  gold: number;
}

export class FruitRollerItemRender extends PrizeRow<Award | PoolShare> {
  protected override dataChanged(): void {
    const prize = this.data;
    if (!prize) return;
    if ('item_id' in prize) return this.show(ActivityRewardType.Item, prize.item_id, prize.number);
    // The share is set in thousandths; 100 × 0.07 alone would show a tail of digits.
    const percent = Math.round(1000 * lumo.FruitRollerData.getMoneyPercent(prize.id)) / 10;
    // Clears whatever piece or drawing the row showed before.
    this.item.setItemId(lumo.MoneyTypeConfig.MTC_GOLD, ActivityRewardType.Coin);
    this.item.setSpecialRewardMoney(prize.id);
    this.lbl_name.text = text(PRIZE_NAMES + prize.id);
    this.lbl_count.text = '';
    this.lbl_desc.text = text(SHARE_OF_POOL, percent, lumo.Utils.ConvertNumberCommon(prize.gold));
  }
}
