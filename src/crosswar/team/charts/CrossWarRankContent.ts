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
/** They stand on the podium above. */
const MEDALS = 3;

/** One group's chart. */
export class CrossWarRankContent extends UIPageDelegate {
  declare list_content: List;
  declare scroller: Scroller;

  /** The group on view; newer rows of the same leave it scrolled to where it is. */
  private group = -1;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('CrossWar', 'CrossWarWeedOutContentSkin');
    this.height = chartHeight;
    this.list_content.rowClass = CrossWarScoreRankItem;
  }

  override dataChanged(_data: unknown, index: number, groups: WarChartRow[][]): void {
    const isOther = index !== this.group || !this.list_content.dataSource?.length;
    this.setData(groups[index]);
    this.group = index;
    if (isOther) this.scroller.scrollY = Math.min(MEDALS * ROW_PITCH, this.scroller.maxScrollY);
  }

  setData(rows: readonly WarChartRow[]): void {
    this.list_content.dataSource = new Collection(rows);
    // Where only a few follow, the fourth still comes to the top.
    const following = rows.length - MEDALS;
    const spare = following > 0 ? chartHeight - following * ROW_PITCH : 0;
    this.list_content.setLayout({ paddingBottom: Math.max(0, spare) });
    this.validateNow();
  }

  /** The row above the own comes to the top. */
  jumpToMyRank(rank: number): void {
    const count = this.list_content.dataSource?.length ?? 0;
    if (count <= ROWS_IN_VIEW) return;
    // At the end of the list fewer than these are in view, and the own row may lie above them.
    const wanted = ROW_PITCH * (rank - (rank > count - ROWS_IN_VIEW ? 1 : 2));
    this.scroller.scrollY = Math.max(0, Math.min(wanted, this.scroller.maxScrollY));
  }
}
