import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { rich, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { FestivalTier } from './ActRechargeItem.ts';
import { RechargePanel, tiersOf } from './RechargePanel.ts';

const TIME_LEFT = 710801;

/** Rewards for all that is recharged while the activity runs. */
export class RechargePanel4 extends RechargePanel {
  override showType = ActivityTyps.TotalRecharge;
  protected override readonly countsDeeds = false;

  protected override backdrop(): string {
    return 'FActivity_AccRechargeBg_png';
  }

  override onCreate(): void {
    super.onCreate();
    this.every(1000, this.showTime);
  }

  override initView(): void {
    super.initView();
    this.lblHeadline.text = text('tiers.totalTitle');
    this.lblHeadline.visible = true;
    this.showTime();
  }

  /** The time left in place of the dates. */
  private showTime(): void {
    const left = (this.festivalData?.end_time ?? 0) - lumo.Utils.getServerTime();
    this.label_time.text = left > 0 ? rich(TIME_LEFT) + lumo.TimeUtil.FormatTime2(left) : '';
  }

  override getItemRenderer() {
    return lumo.ActRechargeItem3;
  }

  protected override refreshName() {
    return lumo.ActivityCommand.Recharge4_Refresh;
  }

  override getListData(): FestivalTier[] {
    const record = lumo.LanternAndLoverData.getOtherDataByType(ActivityTyps.TotalRecharge);
    return record ? tiersOf(record.infos, record.total, this.showType) : [];
  }
}
