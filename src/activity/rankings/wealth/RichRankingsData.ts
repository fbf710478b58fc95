import { freshAtLogout } from '../../../core/atLogout.ts';
import { lumo } from '../../../lumo.ts';
import type { WorldRichTop } from '../../../net/messages.ts';

/** Who spends the most gold, across all servers. */
export class RichRankingsData {
  /** By the kind of ranking: 2 of today, 3 of yesterday, 4 of all days. */
  static RichTodayList: Record<number, WorldRichTop[] | undefined> = {};
  static start_time = 0;
  static end_time = 0;

  static {
    freshAtLogout(this);
  }

  static RankisOpen(): boolean {
    return this.end_time > 0 && this.end_time > lumo.Utils.getServerTime();
  }
}
