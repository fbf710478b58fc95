/*
 * Lets the player choose an amount of silver on a slider and exchange it for VIP points. `offer`
 * sets the slider's range from `VipModel.silverRange`, `showAmount` writes the chosen sum and its
 * points, and `confirm` sends it. Since a purchase changes both silver and missing points, the
 * range is worked out again after the answer and when a different balance arrives.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { pointsFor } from './vipFigures.ts';
import { VipModel } from './VipModel.ts';
import type { VipStanding } from './VipStanding.ts';

const TEXT = { points: 119622, tooLittle: 711210 };

/** Turns silver into VIP points. */
export class RoleVipSliverUp extends BasePanel {
  declare standing: VipStanding;
  declare slider: SelectProgress;
  declare lblPoints: Label;
  declare btnSure: ComButton;

  /**
   * Infinity is cut down to the upper end by `offer`, so the slider starts at the most that can be
   * exchanged.
   */
  private lastAmount = Infinity;
  private isShort = false;
  /** The silver that the slider's ends were worked out from. */
  private offeredFrom = 0;

  constructor() {
    super();
    this.initApp('role/RoleVipSliverUpSkin');
  }

  /**
   * Whole silver: display and request both use this rounded value, so the player pays what is
   * shown.
   */
  private get amount(): number {
    return Math.floor(this.slider.getValue());
  }

  override onCreate(): void {
    super.onCreate();
    this.slider.canAutoChangeTipText(false);
    this.slider.sliderCanUseStep(true);
    this.slider.addChangeCallBack(() => {
      this.lastAmount = this.amount;
      this.showAmount();
    });
    this.tap(this.btnSure, this.confirm);
    // The new balance comes after the answer.
    this.hear(lumo.MenuCommand.UPDATEINFO, () => this.offeredFrom !== lumo.RoleData.Silver && this.offer());
    this.onrefresh();
  }

  override onrefresh(): void {
    this.standing.show();
    this.offer();
  }

  private offer(): void {
    const { least, most, isShort } = VipModel.silverRange();
    const [silver, points] = VipModel.rateOf('Silver_VIP');
    this.isShort = isShort;
    this.offeredFrom = lumo.RoleData.Silver;
    // Whole silver per point, rounded up: 100 silver for 3 points gives steps of 34.
    this.slider.setStepValue(Math.ceil(silver / points));
    // Keeps the earlier choice within the new range: with 10 to 50 an earlier 80 becomes 50. If
    // `most` lies below `least`, `least` wins.
    this.slider.initSlider(least, most, Math.max(least, Math.min(most, this.lastAmount)));
    this.slider.setGray(isShort);
    this.btnSure.gray = isShort || VipModel.isTop;
    this.showAmount();
  }

  private showAmount(): void {
    const { Utils, UIColorTypeStr } = lumo;
    const sum = Utils.ConvertNumberCommon(this.amount);
    // The sum turns red when the silver falls short.
    this.slider.setTipText(Utils.getRichSilver() + (this.isShort ? Utils.getColorStr(sum, UIColorTypeStr.Red) : sum));
    this.lblPoints.text = text(TEXT.points, Utils.toFixed(pointsFor(this.amount, VipModel.rateOf('Silver_VIP'))));
  }

  /**
   * The top level is ruled out first, so a player with nothing left to gain is not advised on
   * getting silver.
   */
  private confirm(): void {
    if (!VipModel.canRise()) return;
    if (this.isShort) {
      const advice = lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.Silver);
      if (advice) lumo.Utils.setRichLabel(advice.labelTip, text(TEXT.tooLittle));
      return;
    }
    // Held fast for the whole exchange: the slider may move before the answer, and `offer` then
    // goes back to the amount that was sent.
    const { amount } = this;
    if (!lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_SILVER, amount, MoneyEvent.UpVipGropress)) return;
    VipModel.exchangeSilver(amount).for(this, () => {
      this.lastAmount = amount;
      this.standing.show(true);
      this.offer();
    });
  }
}
