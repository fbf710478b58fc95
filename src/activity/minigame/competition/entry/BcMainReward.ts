import { Config } from '../../../../core/tables/Config.ts';
import { lumo } from '../../../../lumo.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import { BcMainRewardItem, type RewardTier } from './BcMainRewardItem.ts';

const OWN_SERVER = 1;

/** What the competition pays: by the best income, and by the place in both charts. */
export class BcMainReward extends BasePanel {
  declare list_reward: ListBox<RewardTier>;

  constructor() {
    super();
    this.initApp('activity/BusinessCompetition/BcRewardSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.list_reward.rowClass = BcMainRewardItem;
    lumo.ActivityReItem.explainIn(this, this.list_reward);
    lumo.ActivityBcModule.GReqBcReward().for(this, ({ server_rank, cross_server_rank }) => {
      const byIncome = Object.values(Config.CompetitionIncomeReward).sort((a, b) => a.Type - b.Type);
      const byRank = Object.values(Config.CompetitionRankReward);
      this.list_reward.items = [
        ...byIncome.map((row) => ({ kind: 'income' as const, row })),
        ...byRank.map((row) => ({
          kind: 'rank' as const,
          row,
          curRank: (row.Type === OWN_SERVER ? server_rank : cross_server_rank) ?? 0,
        })),
      ];
    });
  }
}
