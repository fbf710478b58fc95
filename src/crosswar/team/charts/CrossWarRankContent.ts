import { Collection } from '../../../engine/kit/Collection.ts';
import type { List } from '../../../engine/kit/List.ts';
import type { Scroller } from '../../../engine/kit/Scroller.ts';
import { lumo } from '../../../lumo.ts';
import type { WarChartRow } from '../../../net/messages.ts';
import { UIPageDelegate } from '../../../ui/controls/UIPage.ts';
import { chartHeight } from '../look.ts';
import { CrossWarScoreRankItem } from './CrossWarScoreRankItem.ts';

const ROW_PITCH = 164;
const ROWS_IN_VIEW = 4;

/** One group's chart. */
export class CrossWarRankContent extends UIPageDelegate {
  declare list_content: List;
  declare scroller: Scroller;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('CrossWar', 'CrossWarWeedOutContentSkin');
    this.height = chartHeight;
    this.list_content.rowClass = CrossWarScoreRankItem;
  }

  override dataChanged(_data: unknown, index: number, groups: WarChartRow[][]): void {
    this.setData(groups[index]);
  }

  setData(rows: readonly WarChartRow[]): void {
    this.list_content.dataSource = new Collection(rows);
  }

  /** The row above the own comes to the top. */
  jumpToMyRank(rank: number): void {
    const count = this.list_content.dataSource?.length ?? 0;
    if (count <= ROWS_IN_VIEW) return;
    const wanted = rank > count - ROWS_IN_VIEW ? Infinity : ROW_PITCH * (rank - 2);
    this.scroller.scrollY = Math.max(0, Math.min(wanted, this.scroller.maxScrollY));
  }
}
