/*
 * Picks one side of a stock's order book out of buySellGrades and fills a row with one price of
 * it, or with dashes and no bar where a side has fewer prices than rows.
 */
import type { BourseGrade } from '../../../../data/schema/messages.d.ts';
import { text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import { type BourseStockDetail, BourseTradeType } from '../bourseTypes.ts';
import { BourseUtil } from '../BourseUtil.ts';

/**
 * Both lists are indexed by the side's number, so their order must follow BourseTradeType.
 */
const CAPTIONS = [420717, 420718];
const TINTS = [0xffb3bd, 0x9fe3b2];

/** One side of the book, the best price first. */
export function gradesOf({ buySellGrades }: BourseStockDetail, side: BourseTradeType): BourseGrade[] {
  // filter() makes a new array, so the sort below leaves the stock's own list in its order.
  const grades = buySellGrades.filter(({ type }) => type === side);
  return grades.sort((a, b) => (side === BourseTradeType.Buy ? b.price - a.price : a.price - b.price));
}

/** One price of the order book, over a bar as long as what is offered there. */
export class BourseGradeRow extends CComponent {
  declare depth: Image;
  declare lblCaption: Label;
  declare lblPrice: Label;
  declare lblLots: Label;

  protected override usualSkin(): AnySkin {
    return lumo.BourseGradeRowSkin;
  }

  /** The bar is full at `most` shares. */
  show(side: BourseTradeType, place: string, grade: BourseGrade | undefined, most = grade?.num ?? 0): void {
    this.lblCaption.text = text(CAPTIONS[side]) + place;
    this.lblPrice.text = grade ? BourseUtil.ConvertPrice(grade.price).toFixed(2) : '-';
    this.lblLots.text = grade ? BourseUtil.ConvertStockNum(grade.num) : '-';
    this.depth.visible = Boolean(grade?.num);
    this.depth.tint = TINTS[side];
    // The bar starts at the row's own height: 50 of 100 shares in a row 548 by 44 give 44 + 504 ×
    // 0.5 = 296. Without shares this is skipped, which also avoids 0 / 0.
    if (grade?.num) this.depth.width = this.height + ((this.width - this.height) * grade.num) / most;
  }
}
