/*
 * Lists four figures of the competition with their meaning, read a single time when the panel is
 * created.
 */
import { lumo } from '../../../../lumo.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import { BcExplainItem, type Explained } from './BcExplainItem.ts';

/** What the figures on the money bar mean. */
export class BcExplain extends BasePanel {
  declare list: ListBox<Explained>;

  constructor() {
    super();
    this.initApp('activity/BusinessCompetition/BcExplainSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { curVisitFile, FileData, wealth_index } = lumo.ActivityBcData;
    // With no file visited the key 0 is tried; a missing file or game gives three zeros instead of
    // an error.
    const { incomme = 0, bc_points = 0, staff_nums = 0 } = FileData[curVisitFile ?? 0]?.game ?? {};
    this.list.rowClass = BcExplainItem;
    // The order counts, as the index picks text and picture in `BcExplainItem`.
    this.list.items = [incomme, bc_points, staff_nums, wealth_index].map((value, n) => ({ index: n + 1, value }));
  }
}
