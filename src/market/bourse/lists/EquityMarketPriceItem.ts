/*
 * Draws one stock of a list: its owner's head, name, code and plate, the number held, and the
 * price with its change since the close. Everything is set anew from the row whenever the data
 * changes, so nothing of an earlier stock remains.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { Utils } from '../../../core/Utils.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { colours } from '../../../ui/skins/look.ts';
import { BourseData } from '../BourseData.ts';
import type { BourseStockRow } from '../bourseTypes.ts';
import { BourseUtil } from '../BourseUtil.ts';

const HELD = 420101;
/** Of a stock that falls, stays or rises: in the colours of its words. */
const TRENDS = ['FCommonEx1_StockArrowDown_png', 'FCommon_ArrowBalance_png', 'FCommonEx1_StockArrowUp_png'];

export class EquityMarketPriceItem extends ListItemRenderer<BourseStockRow> {
  declare head: RoleHead;
  declare lblName: Label;
  declare lblCode: Label;
  declare lblHeld: Label;
  declare orderMark: Group;
  declare lblPrice: Label;
  declare trend: Image;
  declare lblChange: Rich;

  constructor() {
    super();
    this.skinName = Utils.getAppSkin('Bourse', 'EquityMarketPriceItemSkin');
  }

  protected override dataChanged(): void {
    const row = this.data;
    if (!row) return;
    this.head.role = row;
    this.lblName.text = row.stock_name;
    this.lblCode.text = `${row.stock_code} ${BourseUtil.ConvertPlateName(BourseData.getPlateName(row.plate))}`;
    this.lblHeld.text = text(HELD) + BourseUtil.ConvertStockNum(row.position);
    // Both colours are set, so a row that showed a held stock does not stay gold for one that is
    // not held.
    this.lblHeld.textColor = row.position > 0 ? colours.gold : colours.soft;
    this.orderMark.visible = row.order === 1;
    // Two decimals in all cases: 12.5 is shown as 12.50.
    this.lblPrice.text = row.stock_price.toFixed(2);
    // The sign -1, 0 or 1 plus 1 gives the index 0, 1 or 2, so TRENDS must stay in the order down,
    // level, up.
    this.trend.source = TRENDS[Math.sign(BourseUtil.changeOf(row.stock_price, row.close_price)) + 1];
    this.lblChange.text = BourseUtil.getPercentText(row.stock_price, row.close_price);
  }
}
