/*
 * Lists the recharge sizes with the rewards that wait for each, sums them up in the final prize
 * and shows the time left. The tiers and the end time live in `SingleRechargeData`; its refresh
 * notification redraws the page. A timer renews the time each minute and closes the hub once none
 * is left.
 */
import { daysAndHours } from '../../../core/lasting.ts';
import { text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { closeOwnHub } from '../../hub/closeOwnHub.ts';
import type { FinalPrize } from '../../tiers/FinalPrize.ts';
import type { SingleTier } from './SingleRechargeData.ts';
import { moneyOf, rewardsOf } from './SingleRechargeItem.ts';

const TIME_LEFT = 732101;
const MINUTE = 60_000;

/** A reward for each recharge of a certain size. */
export class SingleRecharge extends BasePanel {
  declare lbl_time: Label;
  declare finalPrize: FinalPrize;
  declare itemList: ListBox<SingleTier>;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/SingleRechargeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.itemList.rowClass = lumo.SingleRechargeItem;
    lumo.ActivityReItem.explainIn(this, this.itemList);
    this.hear(lumo.ActivityCommand.SingleRecharge_Refresh, () => this.onrefresh());
    // The callback uses `stop`, so it must not run before `every` has returned. Stopping comes
    // before closing, so that no later tick closes the hub again.
    const stop = this.every(MINUTE, () => {
      this.showTime();
      if (this.secondsLeft) return;
      stop();
      closeOwnHub(this);
    });
    this.onrefresh();
  }

  override onrefresh(): void {
    this.showTime();
    const tiers = Object.values(lumo.SingleRechargeData.can_reward) as SingleTier[];
    this.itemList.items = tiers;
    // A tier counts as reached while a reward waits: `times` of 2 is reached, and 0 is not, even
    // if its rewards were all taken.
    this.finalPrize.show(
      tiers.map((tier) => ({ goal: moneyOf(tier), isReached: tier.times > 0, prizes: rewardsOf(tier) })),
    );
  }

  private get secondsLeft(): number {
    // Never below 0, so the timer can test it as a plain truth value.
    return Math.max(0, lumo.SingleRechargeData.end_time - lumo.Utils.getServerTime());
  }

  private showTime(): void {
    this.lbl_time.text = text(TIME_LEFT) + daysAndHours(this.secondsLeft);
  }
}
