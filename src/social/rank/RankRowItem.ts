import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { podiumPlate } from '../../ui/skins/look.ts';
import type { Ranked } from './RankBase.ts';

/** From this place on all share one cup, and it is the label that tells their number. */
const PLAIN_CUP = 4;

export const rankCup = (rank: number): string => `FCommonEx1_RankCup${Math.min(PLAIN_CUP, rank || PLAIN_CUP)}_png`;

/** What a row says of its record. */
export interface RankLine {
  name: string | null;
  level: number;
  prefix: string;
  postfix: string | null;
  /** Places gained since the last ranking; left out where nobody keeps count. */
  change?: number | null;
  /** A second line. */
  detail?: string;
}

/** The row of all rankings: plate, cup and number are drawn here, and `describe` sets the head and gives the words. */
export abstract class RankRowItem<Row extends Ranked = Ranked> extends ListItemRenderer<Row> {
  declare itemBg: Image;
  declare rankIcon: Image;
  declare rankNum: Label;
  declare changeArrow: Image;
  declare roleHead: RoleHead;
  declare itemLv: Label;
  declare itemPrefix: Label;
  declare itemPostFix: Label;
  /** Only in the usual skin. */
  declare itemDetail: Label | undefined;

  constructor(skinName = 'rank/rankItemSkin') {
    super();
    this.skinName = skinName;
  }

  protected abstract describe(row: Row): RankLine;

  protected isMine(row: Row): boolean {
    return Number(row.rid) === lumo.RoleData.RoleID;
  }

  protected override dataChanged(): void {
    const row = this.data;
    if (!row) return;
    const rank = row.rank ?? 0;
    const isMine = this.isMine(row);
    this.itemBg.source = podiumPlate(rank, isMine);
    this.rankIcon.source = rankCup(rank);
    this.rankNum.text = rank;
    this.rankNum.visible = rank >= PLAIN_CUP;

    const { name, level, prefix, postfix, change, detail = '' } = this.describe(row);
    this.itemLv.text = `${name ?? ''} Lv ${level}`;
    this.itemPrefix.text = prefix;
    this.itemPostFix.text = postfix ?? '';
    if (this.itemDetail) {
      this.itemDetail.text = detail;
      this.itemDetail.visible = detail !== '';
    }
    this.changeArrow.visible = change !== undefined;
    this.changeArrow.source = arrowOf(change ?? 0);
  }
}

function arrowOf(change: number): string {
  if (!change) return 'FCommon_ArrowBalance_png';
  return change > 0 ? 'FCommonEx1_StockArrowUp_png' : 'FCommonEx1_StockArrowDown_png';
}
