/*
 * Shows the tiers for the total recharge, with a countdown where the other pages have dates and a
 * summary of all the prizes. A refresh goes through `showTiers`, whose base version calls
 * `initView` and fills the list; only then is the summary built from that list. A timer renews the
 * countdown between refreshes.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { rich, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { prizesOf } from '../../awards/prizesOf.ts';
import type { FinalPrize } from '../../tiers/FinalPrize.ts';
import type { FestivalTier } from './ActRechargeItem.ts';
import { RechargePanel, tiersOf } from './RechargePanel.ts';

const TIME_LEFT = 710801;

/** Rewards for all that is recharged while the activity runs. */
export class RechargePanel4 extends RechargePanel {
  override showType = ActivityTyps.TotalRecharge;
  protected override readonly countsDeeds = false;

  declare lblHeadline: Label;
  declare finalPrize: FinalPrize;

  constructor(viewData?: unknown) {
    super(viewData, 'RechargePanel4Skin');
  }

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
    // The base has just written the dates into `label_time`, so the countdown must come after it,
    // or the dates would show until the next tick.
    this.showTime();
  }

  /** The time left in place of the dates. */
  private showTime(): void {
    // Without a record the end counts as 0, which leaves nothing to count and blanks the label.
    const left = (this.festivalData?.end_time ?? 0) - lumo.Utils.getServerTime();
    this.label_time.text = left > 0 ? rich(TIME_LEFT) + lumo.TimeUtil.FormatTime2(left) : '';
  }

  protected override showTiers(): void {
    super.showTiers();
    // Read back after the base has filled the list. With 150 recharged, a goal of 100 is reached
    // and one of 300 is not; an empty list passes an undefined sum.
    const tiers = this.itemList.items;
    this.finalPrize.show(
      tiers.map(({ condition, spend_sum, rewards }) => ({
        goal: condition,
        isReached: spend_sum >= condition,
        prizes: prizesOf(rewards),
      })),
      tiers[0]?.spend_sum,
    );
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
