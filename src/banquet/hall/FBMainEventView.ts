import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { FamousBanquetData as Data } from '../FamousBanquetData.ts';
import type { WelfareEntry } from '../welfare.ts';

/** The hall's second page: what other guests have sent, and the fortunes that come up. */
export class FBMainEventView extends BasePanel {
  declare event_list: ListBox<WelfareEntry>;

  /** Those that wait come first. */
  welfare: readonly WelfareEntry[] = [];

  constructor() {
    super();
    this.initApp('FamousBanquet/FBMainEventViewSkin');
  }

  updateWelfareList(): void {
    this.welfare = [...Data.uncollect_welfare, ...Data.collect_welfare];
    this.event_list.items = this.welfare;
  }

  /** Fortunes do not wait for ever: the banquet, loaded anew, no longer has those that have passed. */
  updateTimer(): void {
    const now = lumo.Utils.getServerTime();
    const hasPassed = (entry: WelfareEntry): boolean => 'expired_time' in entry && entry.expired_time <= now;
    if (Data.uncollect_welfare.some(hasPassed)) Data.GReqBanquetMain(Data.join_id);
  }
}
