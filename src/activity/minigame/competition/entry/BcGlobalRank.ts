/*
 * Swaps the request and the event of the local chart for those of all servers; set-up, rows and
 * podium are inherited from `BcLocalRank`.
 */
import { lumo } from '../../../../lumo.ts';
import { BcLocalRank } from './BcLocalRank.ts';

/** The same for all servers. */
export class BcGlobalRank extends BcLocalRank {
  protected override ask(): void {
    const { ActivityBcCommand, ActivityBcData, ActivityBcModule } = lumo;
    this.hear(ActivityBcCommand.BC_WORLD_RANK_REFRESH, () => this.setData(ActivityBcData.worldRankList));
    ActivityBcModule.GReqBcCrossServerChart();
  }
}
