import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';

const CUPS = 3;

export const cupOf = (rank: number): string => `FCommonEx1_RankCup${Math.min(rank, CUPS + 1)}_png`;

/** A row of one of a centre's two rankings: a cup for the first three, a number for the rest. */
export class PlacedRow<Row> extends ListItemRenderer<Row> {
  declare imgRank: Image;
  declare lblRank: Label;

  protected showRank(rank: number, cup = cupOf(rank)): void {
    this.imgRank.source = cup;
    this.lblRank.text = rank > CUPS ? rank : '';
  }
}
