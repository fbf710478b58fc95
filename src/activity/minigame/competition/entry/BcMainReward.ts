/*
 * Lists the rewards for income and for places, together with the player's own two places. Two
 * answers are needed: the main info brings the best income, which the rows read from
 * `ActivityBcData`, and the reward request brings the places. Both end in `show`, which does
 * nothing until the places are known and rebuilds the whole list after that.
 */
import { Config } from '../../../../core/tables/Config.ts';
import { text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { GResBcReward } from '../../../../net/messages.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import { BcMainRewardItem, type RewardTier } from './BcMainRewardItem.ts';

const OWN_SERVER = 1;
const OWN_PLACE = 370108;
/** From here on, and without any place, nobody counts. */
const FAR_BEHIND = 1000;

/** What the competition pays: by the best income, and by the place in both charts. */
export class BcMainReward extends BasePanel {
  declare places: Group;
  declare lblServer: Label;
  declare lblAllServers: Label;
  declare list_reward: ListBox<RewardTier>;

  /**
   * Null until the server has answered; without it `show` leaves the places hidden.
   */
  private ranks: GResBcReward | null = null;

  constructor() {
    super();
    this.initApp('activity/BusinessCompetition/BcRewardSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.list_reward.rowClass = BcMainRewardItem;
    lumo.ActivityReItem.explainIn(this, this.list_reward);
    this.hear(lumo.ActivityBcCommand.BC_REFRESH_MAIN_VIEW, this.show);
    // The first tab has asked for the best income, but maybe in vain.
    if (lumo.ActivityBcData.income === null) lumo.ActivityBcModule.getBcMainInfo();
    const shows = (ranks: GResBcReward): void => {
      this.ranks = ranks;
      this.show();
    };
    lumo.ActivityBcModule.GReqBcReward().for(this, { shows });
  }

  private show(): void {
    if (!this.ranks) return;
    const { server_rank, cross_server_rank } = this.ranks;
    this.places.visible = true;
    this.lblServer.text = ownPlace(server_rank);
    this.lblAllServers.text = ownPlace(cross_server_rank);
    // Sorts the fresh array that `Object.values` makes, so the table itself keeps its order.
    const byIncome = Object.values(Config.CompetitionIncomeReward).sort((a, b) => a.Type - b.Type);
    // These keep the order of their table and follow after the income rows.
    const byRank = Object.values(Config.CompetitionRankReward);
    this.list_reward.items = [
      ...byIncome.map((row) => ({ kind: 'income' as const, row })),
      ...byRank.map((row) => ({
        kind: 'rank' as const,
        row,
        curRank: (row.Type === OWN_SERVER ? server_rank : cross_server_rank) ?? 0,
      })),
    ];
  }
}

function ownPlace(place: number | null): string {
  // Place 12 is shown as 12 and 999 as 999; 1000, 0 and null all become 999+.
  return text(OWN_PLACE, place && place < FAR_BEHIND ? place : `${FAR_BEHIND - 1}+`);
}
