import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { BossReward } from './ExtraRewardItem.ts';

/** The row after the last place is for all who helped to beat the boss. */
const FOR_ALL = 4;

/** What the best of the day win, and what everybody gets when the boss is beaten. */
export class ExtraReward extends BasePanel {
  declare rewards: ListBox<BossReward>;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/WorldBoss/ExtraRewardSkin');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.ActivityReItem.explainIn(this, this.rewards);
    this.hear(lumo.ActivityCommand.WorldBossRefresh, this.showAll);
    this.showAll();
  }

  private showAll(): void {
    const { GameConfig, WorldBossData } = lumo;
    const boss = GameConfig.selectOne('WorldBoss', { Level: WorldBossData.BossInfo?.boss_level || 1 });
    this.rewards.items = [...(GameConfig.select('WorldBossRankReward') ?? []), { Rank: FOR_ALL, Reward: boss?.Reward }];
  }
}
