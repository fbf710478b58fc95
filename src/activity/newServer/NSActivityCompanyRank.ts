/*
 * Turns each row of the company table into one prize row with a single cell. No role is given, so
 * PlacePrizes falls back to role 0, and the time left is that of the company ranking.
 */
import { NSActivityType } from '../../core/shared/activityTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import type { NSRow } from './NSActivityBase.ts';
import { NSActivityRankPage } from './NSActivityRankPage.ts';
import { companyRankLeft } from './tabs.ts';

export class NSActivityCompanyRank extends NSActivityRankPage {
  protected get type(): NSActivityType {
    return NSActivityType.companyRank;
  }

  protected getRewards(): NSRow[] {
    return Object.values(Config.NewServerCompanyRank).map((row) => this.rowOf(row, [{ cell: row.Reward }]));
  }

  protected override getDiffTimes(): number {
    return companyRankLeft();
  }
}
