/*
 * Shows one tier of the accumulated recharge, and leads to the recharge page or claims the tier.
 * An answered claim is marked in the shared record, and the refresh that follows makes
 * `AccRecharge` read it again.
 */
import { notify, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { request } from '../../../net/request.ts';
import { notedInList } from '../../data/noted.ts';
import { ActivityBaseItem } from '../../tiers/ActivityBaseItem.ts';
import { progressIn } from './progress.ts';

const TEXT = { progress: 710802, take: 710851, recharge: 710853 };

export class AccRechargeItem extends ActivityBaseItem {
  protected override readonly colour = 0x7a55d8;
  override getCurrentValue(): number {
    return lumo.GoldTierData.AccRechargeData.rechargeSum ?? 0;
  }

  override getTipMsg(): string {
    return progressIn(TEXT.progress, this.getCurrentValue(), this.data?.limit ?? 0);
  }

  override getButtonTextForState0(): string {
    return text(TEXT.recharge);
  }

  override getButtonTextForState1(): string {
    return text(TEXT.take);
  }

  override jumpView(): void {
    notify(lumo.MallCommand.MALL_RECHARGE);
  }

  override sendMsgToServer(): void {
    // Kept before the request, since the row may hold other data by the time the answer comes.
    const reward_type = this.data!.type;
    const answered = (): void => {
      const { awardList } = lumo.GoldTierData.AccRechargeData;
      // Has to precede the refresh, or the view would still find the old state of this tier.
      if (awardList) awardList[reward_type] = 1;
      notify(lumo.ActivityCommand.AccRecharge_Refresh);
    };
    request(ConfigProto.GReqAccumulateRechargeReward, { reward_type }, notedInList(answered));
  }
}
