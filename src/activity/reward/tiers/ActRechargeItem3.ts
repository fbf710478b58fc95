/*
 * Fits the tier row to a recharge total and leaves the claim to `ActivityComData`. That claim goes
 * by the tier's own `act_type`, so heirs can serve other activities without a claim of their own.
 */
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ActRechargeItem, type FestivalTier } from './ActRechargeItem.ts';

/** A tier of all that was recharged. */
export class ActRechargeItem3 extends ActRechargeItem {
  protected override readonly colour: number = 0x7a55d8;
  protected override words = { below: 710853, due: 710851, progress: 710802 };

  constructor(skin = 'Tiers/ActRechargeShelfSkin') {
    super(skin);
  }

  protected override goAhead(): void {
    notify(lumo.MallCommand.MALL_RECHARGE);
  }

  protected override claim({ act_type, type }: FestivalTier): void {
    lumo.ActivityComData.GReqTotalActivityReward(act_type, type);
  }
}
