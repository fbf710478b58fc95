/*
 * Fills one row of the daily detail. The type decides between the two sets of pictures, texts and
 * colours, the index picks the kind within the set, and a value of 0 makes the row pale. Nothing
 * is remembered between calls, so the same row can be filled again for another day.
 */
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import { colours } from '../../ui/skins/look.ts';
import { wholeAmount } from './figures.ts';

/** The text of each side's total; its kinds follow it. */
export const TOTALS = { income: 402330, expense: 402350 };

/** As on the tills. */
export const INKS = { income: 0x14803f, expense: 0xc4304a };

/** One kind of income or expense, and its part of the day's total. */
export class ReportDetailItem extends CComponent {
  static readonly RDT_INCOME = 1;
  static readonly RDT_EXPENSE = 2;

  declare imgKind: Image;
  declare ItemName: Label;
  declare ItemValue: Label;
  declare m_pProgress: Meter;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('company', 'ReportDetailItemSkin');
  }

  /** `index` counts from 1. */
  updateInfo({ index, value, type, total }: { index: number; value: number; type: number; total: number }): void {
    const isIncome = type === ReportDetailItem.RDT_INCOME;
    this.imgKind.source = `FAccounts_${isIncome ? 'Income' : 'Expense'}${index}_png`;
    // Income 3 gets text 402330 + 3 = 402333 and the picture FAccounts_Income3_png. The order of
    // the fields in dayRecord.ts must therefore match the numbering of both texts and pictures.
    this.ItemName.text = text((isIncome ? TOTALS.income : TOTALS.expense) + index);
    this.ItemValue.text = wholeAmount(Math.abs(value));
    this.ItemName.textColor = value ? colours.text : colours.quiet;
    this.ItemValue.textColor = value ? (isIncome ? INKS.income : INKS.expense) : colours.quiet;
    this.m_pProgress.colour = isIncome ? 'blue' : 'red';
    this.m_pProgress.alpha = value ? 1 : 0.35;
    // The text drops the sign of the value but the meter gets it as it came, which is why the
    // panel hands over expenses already made positive.
    this.m_pProgress.progress = [value, total];
  }
}
