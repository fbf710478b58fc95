/*
 * Turns each row of the clan table into one prize row with two cells, role 1 for the president and
 * role 2 for the vice-president. The inherited rowOf adds the places, and the time left is that of
 * the clan ranking.
 */
import { NSActivityType } from '../../core/shared/activityTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import type { NSRow } from './NSActivityBase.ts';
import { NSActivityRankPage } from './NSActivityRankPage.ts';
import { clanRankLeft } from './tabs.ts';

/** The ranking of clans pays their presidents and vice-presidents. */
export class NSActivityClanRank extends NSActivityRankPage {
  protected get type(): NSActivityType {
    return NSActivityType.clanRank;
  }

  protected getRewards(): NSRow[] {
    return Object.values(Config.NewServerClanRank).map((row) =>
      this.rowOf(row, [
        { cell: row.PresidentReward, role: 1 },
        { cell: row.VicePresidentReward, role: 2 },
      ]),
    );
  }

  protected override getDiffTimes(): number {
    return clanRankLeft();
  }
}
