import { sayMissing } from '../../core/unbuilt.ts';
import { note } from '../../core/words.ts';
import { ActivityTierCommand } from './ActivityTierCommand.ts';

/** The share of `ActivityCommand` for the packs, cards and funds. */
export class ActivityOfferCommand extends ActivityTierCommand {
  static readonly Act_First = this.answers<unknown>('Act_First', sayMissing);
  static readonly ActivityFund = this.answers<unknown>('ActivityFund', sayMissing);
  static readonly YearOrMonthCard = this.answers<unknown>('YearOrMonthCard', sayMissing);
  static readonly DayCard = this.answers<unknown>('DayCard', sayMissing);
  static readonly NovicePackPanel = this.answers<unknown>('NovicePackPanel', sayMissing);
  static readonly ActivityRushBuy = this.answers<unknown>('ActivityRushBuy', sayMissing);
  static readonly Privilege_Card = this.answers<unknown>('Privilege_Card', sayMissing);
  static readonly Open_SuperFundPanle = this.answers<unknown>('Open_SuperFundPanle', sayMissing);
  static readonly TimeLimeiGroupBuy = this.answers<unknown>('TimeLimeiGroupBuy', sayMissing);
  static readonly ShowGiftPackPanel = this.answers<unknown>('ShowGiftPackPanel', sayMissing);
  static readonly ActivityRecharge = this.answers<unknown>('ActivityRecharge', sayMissing);
  static readonly PreferentialGiftView = this.answers<unknown>('PreferentialGiftView', sayMissing);
  static readonly PreferentialGiftInfoView = this.answers<unknown>('PreferentialGiftInfoView', sayMissing);
  static readonly RenewGiftView = this.answers<unknown>('RenewGiftView', sayMissing);
  static readonly LimitTimeGift = this.answers<unknown>('LimitTimeGift', sayMissing);

  static readonly SuperValuePackCenter = this.answers<unknown>('SuperValuePackCenter');
  static readonly onrefreshGroupBuyPanel = this.answers<unknown>('onrefreshGroupBuyPanel');
  static readonly RenewGiftView_Refresh = this.answers<unknown>('RenewGiftView_Refresh');
  static readonly LimitTimeGift_Refresh = this.answers<unknown>('LimitTimeGift_Refresh');

  static readonly ActivityFund_Refresh = note<unknown>('ActivityFund_Refresh');
  static readonly YearOrMonthCard_Refresh = note<unknown>('YearOrMonthCard_Refresh');
  static readonly DayCard_Refresh = note<unknown>('DayCard_Refresh');
  static readonly RechargeFund_Refresh = note<unknown>('CumulativeFund_Refresh');
  static readonly SuperValuePackCenter_Refresh = note<unknown>('SuperValuePackCenter_Refresh');
  static readonly RefreshNovicePackPanel = note<unknown>('RefreshNovicePackPanel');
  static readonly RefreshActivityRushBuy = note<unknown>('RefreshActivityRushBuy');
  static readonly ActivityFundPoint = note<unknown>('ActivityFundPoint');
  static readonly SuperFundRefresh = note<unknown>('SuperFundRefresh');
  static readonly ActivityRechargeRefreh = note<unknown>('ActivityRechargeRefreh');
  static readonly GrowthFundRefresh = note<unknown>('GrowthFundRefresh');
  static readonly PreferentialGiftRefresh = note<unknown>('PreferentialGiftRefresh');
}
