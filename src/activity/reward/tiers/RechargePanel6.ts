/*
 * Builds one list out of two kinds of reward, those for single days and those for a number of
 * days. Both kinds get the same facts about the whole activity, among them today's place in it,
 * which `dayOf` works out from the server's time.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { lumo } from '../../../lumo.ts';
import type { SerialTier } from './ActRechargeItem5.ts';
import { RechargePanel } from './RechargePanel.ts';

const DAY = 86_400_000;

/** Rewards for recharging on several days: one for each, and more for many. */
export class RechargePanel6 extends RechargePanel {
  override showType = ActivityTyps.NewSerialRecharge;
  protected override readonly countsDeeds = false;
  protected override content = 744362;

  override onCreate(): void {
    // Has to come before the base `onCreate`, which already gives the list its row class and first
    // rows.
    this.itemList.list.virtual = false;
    super.onCreate();
  }

  protected override backdrop(): string {
    return 'FActivity_recharge_26_png';
  }

  override initView(): void {
    super.initView();
    this.descGroup.visible = true;
  }

  override getItemRenderer() {
    return lumo.ActRechargeItem5;
  }

  protected override refreshName() {
    return lumo.ActivityCommand.Recharge6_Refresh;
  }

  override getListData(): SerialTier[] {
    const record = lumo.LanternAndLoverData.getOtherDataByType(ActivityTyps.NewSerialRecharge);
    if (!record) return [];
    // Counted by midnights, not by full days: a start on the 10th at 15:00 makes 01:00 on the 12th
    // day 3. If the clocks change and only 47 hours lie between the midnights, rounding still
    // gives 2, plus 1.
    const cur_day = dayOf(record.start_time);
    const shared = {
      spend_sum: 0,
      act_type: this.showType,
      all_day: record.day,
      cur_day,
      last_day: cur_day === record.every_info.at(-1)?.day,
    };
    // `type` is set last, so it wins over one in the record: the day for the first kind, the
    // condition for the second.
    return [
      ...record.every_info.map((one) => ({ ...one, ...shared, type: one.day })),
      ...record.added_info.map((one) => ({ ...one, ...shared, type: one.condition })),
    ];
  }
}

/** Today among the activity's days, from 1, by the device's calendar. */
function dayOf(start: number): number {
  const midnight = (time: number): number => new Date(time).setHours(0, 0, 0, 0);
  // A day may have an hour more or less.
  return Math.round((midnight(lumo.Utils.getServerTimeMill()) - midnight(start * 1000)) / DAY) + 1;
}
