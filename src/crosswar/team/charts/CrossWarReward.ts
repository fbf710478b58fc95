/*
 * Lists a season's prizes from two config tables in one list. updateData turns both tables into
 * Prize entries, and CrossWarRewardItem draws them. The row chooses its text and pictures by type,
 * so the numbers of the two tables are joined into one run here.
 */
import { notify } from '../../../core/words.ts';
import { Collection } from '../../../engine/kit/Collection.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { List } from '../../../engine/kit/List.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { CrossWarRewardItem, type Prize } from './CrossWarRewardItem.ts';

/** What a season pays: for the last eight, and for points. */
export class CrossWarReward extends BasePanel {
  declare lbl_hint: Label;
  declare list_reward: List;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('CrossWar/CrossWarRewardSkin');
  }

  override onCreate(): void {
    super.onCreate();
    notify(lumo.CrossWarCommand.SEND_WEEDOUT_TIMER_STOP);
    this.list_reward.rowClass = CrossWarRewardItem;
    lumo.ActivityReItem.explainIn(this, this.list_reward);
    this.updateData();
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'CrossWarRewardMediator');
  }

  updateData(): void {
    const { AllServersRankReward, AllServersPointReward } = lumo.Config;
    const placings = Object.values(AllServersRankReward).map(({ Type, Reward }): Prize => ({
      type: Type,
      reward: Reward,
    }));
    // Type is moved past the placings to keep the two tables apart: with 4 placings, Type 1
    // becomes 5. This fits only while the placings are numbered from 1 without gaps.
    const points = Object.values(AllServersPointReward).map(({ Type, Reward, NeedPoint }): Prize => ({
      type: placings.length + Type,
      reward: Reward,
      point: NeedPoint,
    }));
    // Only the point rewards are turned round, so the table's last one comes right after the
    // placings; their types are set before and do not change.
    this.list_reward.dataSource = new Collection([...placings, ...points.reverse()]);
  }
}
