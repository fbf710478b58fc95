/*
 * Lists the packs for a single recharge. The rows carry only what the tables say; how a pack
 * stands is kept in NewServerModule, asked for when the page is created, and a notice refreshes
 * the list when it changes.
 */
import { NSActivityType } from '../../core/shared/activityTypes.ts';
import { lumo } from '../../lumo.ts';
import { NSActivityBase, type NSRow } from './NSActivityBase.ts';
import { NSActivityBigItem } from './NSActivityBigItem.ts';
import { leftOf, runningTasks } from './tabs.ts';

/** Packs that come with a single recharge of their size. */
export class NSActivityRecharge extends NSActivityBase {
  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.ActivityCommand.NSSingleRefrensh, () => this.onrefresh());
    lumo.NewServerModule.GReqNewServerRechargePosition();
  }

  protected get type(): NSActivityType {
    return NSActivityType.recharge;
  }

  protected get rowClass() {
    return NSActivityBigItem;
  }

  protected getRewards(): NSRow[] {
    // The state here is a filler: the item looks up its own under subType - 1.
    return runningTasks(this.type).map(({ Reward, Condition, SubType }) => ({
      reward: [{ cell: Reward }],
      value: String(Condition.value),
      state: false,
      itemData: {},
      itemType: this.type,
      subType: SubType,
    }));
  }

  /** That of the first pack which still runs. */
  protected override getDiffTimes(): number {
    // With no running pack there is no time to take, and -1 stands for that.
    const first = runningTasks(this.type).at(0);
    return first ? leftOf(first.Time) : -1;
  }
}
