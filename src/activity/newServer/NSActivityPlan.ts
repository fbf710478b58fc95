/*
 * Lists the running goals and marks those whose reward is taken. The mask of taken goals lives in
 * NewServerModule: this page asks for it once when it is created, and the notice that follows the
 * answer refreshes the list.
 */
import { NSActivityType } from '../../core/shared/activityTypes.ts';
import { lumo } from '../../lumo.ts';
import { NSActivityBase, type NSRow } from './NSActivityBase.ts';
import { NSActivitySmallItem } from './NSActivitySmallItem.ts';
import { runningTasks } from './tabs.ts';

/** The mask has 64 bits, more than a shift can reach. */
export const hasBit = (mask: number, bit: number): boolean => Math.floor(mask / 2 ** bit) % 2 === 1;

/** Goals that pay by themselves when they are reached. */
export class NSActivityPlan extends NSActivityBase {
  override onCreate(): void {
    super.onCreate();
    this.space.visible = true;
    this.itemList.rowSpacing = 0;
    // Listens before it asks, so the answer cannot come unheard.
    this.hear(lumo.ActivityCommand.SingleRecharge_Refresh, () => this.onrefresh());
    lumo.NewServerModule.reqNewServerData();
  }

  protected get type(): NSActivityType {
    return NSActivityType.plan;
  }

  protected get rowClass() {
    return NSActivitySmallItem;
  }

  protected getRewards(): NSRow[] {
    // SubType is the number of the goal's bit: a mask of 10 is 2 + 8, so goals 1 and 3 are taken.
    return runningTasks(this.type).map(({ Reward, Time, Condition, SubType }) => ({
      reward: [{ cell: Reward }],
      value: String(Time),
      state: hasBit(lumo.NewServerModule.NewServerData, SubType),
      itemData: Condition,
      itemType: this.type,
      subType: SubType,
    }));
  }
}
