import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { PointReward } from './WorldBossData.ts';

/** What the player's score against the boss has earned. */
export class IntegralReward extends BasePanel {
  declare rewards: ListBox<PointReward>;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/WorldBoss/IntegralRewardSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.ActivityCommand.WorldBossRewardInfo, this.showAll);
    this.showAll();
    this.onrefresh();
  }

  /** A fight may have brought points since this tab was last looked at. */
  override onrefresh(): void {
    lumo.WorldBossData.getRewardInfo();
  }

  private showAll(): void {
    this.rewards.items = [...lumo.WorldBossData.rewardList];
  }
}
