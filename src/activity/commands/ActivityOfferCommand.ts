import { sayMissing } from '../../core/unbuilt.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ActivityTierCommand } from './ActivityTierCommand.ts';

const TITLE = { first: 190004, renewal: 269, novice: 731700 };

/** Nothing opens where payments are hidden. */
function offerFirst(): void {
  const { SourceUtils, UpManager } = lumo;
  if (!SourceUtils.isWechatLimit()) UpManager.popView(new lumo.ActivityFrist(), text(TITLE.first));
}

/** The share of `ActivityCommand` for the packs, cards and funds. */
export class ActivityOfferCommand extends ActivityTierCommand {
  static readonly Act_First = this.answers('Act_First', offerFirst);
  static readonly ActivityFund = this.answers<unknown>('ActivityFund', sayMissing);
  static readonly YearOrMonthCard = this.answers<unknown>('YearOrMonthCard', sayMissing);
  static readonly DayCard = this.answers<unknown>('DayCard', sayMissing);
  static readonly NovicePackPanel = this.answers('NovicePackPanel', () =>
    lumo.UpManager.popView(new lumo.NovicePackPanel(), text(TITLE.novice)),
  );
  static readonly ActivityRushBuy = this.answers<unknown>('ActivityRushBuy', sayMissing);
  static readonly Privilege_Card = this.answers<unknown>('Privilege_Card', sayMissing);
  static readonly Open_SuperFundPanle = this.answers<unknown>('Open_SuperFundPanle', sayMissing);
  static readonly TimeLimeiGroupBuy = this.answers<unknown>('TimeLimeiGroupBuy', sayMissing);
  static readonly ShowGiftPackPanel = this.answers<unknown>('ShowGiftPackPanel', sayMissing);
  static readonly ActivityRecharge = this.answers<unknown>('ActivityRecharge', sayMissing);
  static readonly PreferentialGiftView = this.answers<unknown>('PreferentialGiftView', sayMissing);
  static readonly PreferentialGiftInfoView = this.answers<unknown>('PreferentialGiftInfoView', sayMissing);
  static readonly RenewGiftView = this.answers('RenewGiftView', () =>
    lumo.UpManager.popView(new lumo.RenewGiftView(), text(TITLE.renewal)),
  );
  static readonly LimitTimeGift = this.answers<unknown>('LimitTimeGift', sayMissing);

  static readonly SuperValuePackCenter = this.answers<unknown>('SuperValuePackCenter');
  static readonly onrefreshGroupBuyPanel = this.answers<unknown>('onrefreshGroupBuyPanel');
  static readonly RenewGiftView_Refresh = this.answers('RenewGiftView_Refresh');
  static readonly LimitTimeGift_Refresh = this.answers<unknown>('LimitTimeGift_Refresh');

  static readonly ActivityFund_Refresh = note<unknown>('ActivityFund_Refresh');
  static readonly YearOrMonthCard_Refresh = note<unknown>('YearOrMonthCard_Refresh');
  static readonly DayCard_Refresh = note<unknown>('DayCard_Refresh');
  static readonly RechargeFund_Refresh = note<unknown>('CumulativeFund_Refresh');
  static readonly SuperValuePackCenter_Refresh = note('SuperValuePackCenter_Refresh');
  /** With true, something was paid for just now. */
  static readonly RefreshNovicePackPanel = note<boolean | undefined>('RefreshNovicePackPanel');
  static readonly RefreshActivityRushBuy = note('RefreshActivityRushBuy');
  static readonly ActivityFundPoint = note<unknown>('ActivityFundPoint');
  static readonly SuperFundRefresh = note<unknown>('SuperFundRefresh');
  static readonly ActivityRechargeRefreh = note('ActivityRechargeRefreh');
  static readonly GrowthFundRefresh = note<unknown>('GrowthFundRefresh');
  static readonly PreferentialGiftRefresh = note('PreferentialGiftRefresh');
}
