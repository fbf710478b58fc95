/*
 * Fits the tier row to the day's recharge with its own colour, texts, skin and claim, and sends a
 * player who is short to the recharge page. State and drawing stay with `ActRechargeItem`.
 */
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { request } from '../../../net/request.ts';
import { noted } from '../../data/noted.ts';
import { ActRechargeItem, type FestivalTier } from './ActRechargeItem.ts';

/** A tier of what was recharged today. */
export class ActRechargeItem2 extends ActRechargeItem {
  protected override readonly colour: number = 0xee8a1e;
  protected override words = { below: 744321, due: 744422, progress: 744311 };

  constructor(skin = 'Tiers/ActRechargeShelfSkin') {
    super(skin);
  }

  protected override goAhead(): void {
    notify(lumo.MallCommand.MALL_RECHARGE);
  }

  protected override claim({ type }: FestivalTier): void {
    const answered = (): void => {
      // This record marks a taken tier by `flag`, which `getCurState` reads where
      // `alreadly_reward` is missing. It is set before the refresh draws the rows.
      lumo.ActivityComData.updateEveryChargeData(lumo.ActivityTyps.EveryRecharge, type);
      notify(lumo.ActivityCommand.Recharge2_Refresh);
    };
    request(ConfigProto.GReqEveryRechargeReward, { type }, noted(lumo.ActivityTyps.EveryRecharge, answered));
  }
}
