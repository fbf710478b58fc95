import type { Label } from '../../../engine/kit/Label.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { BourseData } from '../BourseData.ts';
import type { BourseStockDetail } from '../bourseTypes.ts';
import { BourseUtil } from '../BourseUtil.ts';

/** Whose stock it is and how it stands today: the top of the board, the order book and the order entry. */
export class BourseStockHeader extends CComponent {
  declare head: RoleHead;
  declare lblName: Label;
  declare lblCode: Label;
  declare lblPrice: Label;
  declare lblChange: Rich;
  declare lblOpen: Label;
  declare lblHigh: Label;
  declare lblLow: Label;

  protected override usualSkin(): AnySkin {
    return lumo.BourseStockHeaderSkin;
  }

  show(stock: BourseStockDetail): void {
    const { now_price, close_price } = stock;
    this.head.role = stock;
    this.lblName.text = stock.stock_name;
    this.lblCode.text = `${stock.stock_code} ${BourseUtil.ConvertPlateName(BourseData.getPlateName(stock.plate))}`;
    this.lblPrice.text = now_price.toFixed(2);
    this.lblChange.text = `${BourseUtil.getCompareText(now_price, close_price)}  ${BourseUtil.getPercentText(now_price, close_price)}`;
    this.lblOpen.text = stock.open_price.toFixed(2);
    // The day's range is told only once, and the price may have left it since.
    this.lblHigh.text = Math.max(stock.max_price, now_price).toFixed(2);
    this.lblLow.text = Math.min(stock.min_price, now_price).toFixed(2);
  }
}
