import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { openCard, openCards } from '../reward/cards/openCards.ts';
import type { Box } from '../reward/offers/boxes/PreferentialGiftData.ts';
import type { GiftPreview } from '../reward/offers/groupBuy/ShowGiftPackPanel.ts';

const TITLE = {
  first: 190004,
  renewal: 269,
  novice: 731700,
  rush: 248,
  group: 716700,
  bag: 711222,
  boxes: 718301,
  box: 718304,
  limited: 745550,
  superFund: 716600,
};

/** Nothing opens where payments are hidden. */
function offerFirst(): void {
  const { SourceUtils, UpManager } = lumo;
  if (!SourceUtils.isWechatLimit()) UpManager.popView(new lumo.ActivityFrist(), text(TITLE.first));
}

/** The share of `ActivityCommand` for the packs, cards and funds. */
export class ActivityOfferCommand extends FeatureCommand {
  static readonly Act_First = this.answers('Act_First', offerFirst);
  static readonly ActivityFund = this.answers('ActivityFund', () =>
    lumo.UpManager.tabOneView(text(731200), text(731201), 'ActivityFund'),
  );
  static readonly YearOrMonthCard = this.answers('YearOrMonthCard', openCard);
  static readonly DayCard = this.answers('DayCard', () => lumo.UpManager.popView(new lumo.DayCard(), text(710401)));
  static readonly NovicePackPanel = this.answers('NovicePackPanel', () =>
    lumo.UpManager.popView(new lumo.NovicePackPanel(), text(TITLE.novice)),
  );
  static readonly Privilege_Card = this.answers('Privilege_Card', openCards);
  static readonly ActivityRushBuy = this.answers('ActivityRushBuy', () =>
    lumo.UpManager.popView(new lumo.ActivityRushBuy(), text(TITLE.rush)),
  );
  static readonly Open_SuperFundPanle = this.answers('Open_SuperFundPanle', () =>
    lumo.UpManager.popView(new lumo.SuperFund(), text(TITLE.superFund)),
  );
  static readonly TimeLimeiGroupBuy = this.answers('TimeLimeiGroupBuy', () =>
    lumo.UpManager.popView(new lumo.TimeLimeiGroupBuyPanel(), text(TITLE.group)),
  );
  static readonly ShowGiftPackPanel = this.answers('ShowGiftPackPanel', (preview: GiftPreview) =>
    lumo.UpManager.popSmallView(new lumo.ShowGiftPackPanel(preview), preview.title),
  );
  static readonly ActivityRecharge = this.answers('ActivityRecharge', () =>
    lumo.UpManager.popView(new lumo.ActivityRecharge(), text(TITLE.bag)),
  );
  static readonly PreferentialGiftView = this.answers('PreferentialGiftView', () =>
    lumo.UpManager.popView(new lumo.PreferentialGiftView(), text(TITLE.boxes)),
  );
  static readonly PreferentialGiftInfoView = this.answers('PreferentialGiftInfoView', (box: Box) =>
    lumo.UpManager.popSmallView(new lumo.PreferentialGiftInfoView(box), text(TITLE.box + box.Index)),
  );
  static readonly RenewGiftView = this.answers('RenewGiftView', () =>
    lumo.UpManager.popView(new lumo.RenewGiftView(), text(TITLE.renewal)),
  );
  static readonly LimitTimeGift = this.answers('LimitTimeGift', () =>
    lumo.UpManager.popView(new lumo.LimitTimeGift(), text(TITLE.limited)),
  );

  static readonly SuperValuePackCenter = this.answers<unknown>('SuperValuePackCenter');
  static readonly onrefreshGroupBuyPanel = this.answers('onrefreshGroupBuyPanel');
  static readonly RenewGiftView_Refresh = this.answers('RenewGiftView_Refresh');
  static readonly LimitTimeGift_Refresh = this.answers('LimitTimeGift_Refresh');

  static readonly ActivityFund_Refresh = note('ActivityFund_Refresh');
  static readonly YearOrMonthCard_Refresh = note('YearOrMonthCard_Refresh');
  static readonly DayCard_Refresh = note('DayCard_Refresh');
  static readonly RechargeFund_Refresh = note<unknown>('CumulativeFund_Refresh');
  static readonly SuperValuePackCenter_Refresh = note('SuperValuePackCenter_Refresh');
  /** With true, something was paid for just now. */
  static readonly RefreshNovicePackPanel = note<boolean | undefined>('RefreshNovicePackPanel');
  static readonly RefreshActivityRushBuy = note('RefreshActivityRushBuy');
  static readonly ActivityFundPoint = note<boolean>('ActivityFundPoint');
  static readonly SuperFundRefresh = note<number | null>('SuperFundRefresh');
  static readonly ActivityRechargeRefreh = note('ActivityRechargeRefreh');
  static readonly GrowthFundRefresh = note('GrowthFundRefresh');
  static readonly PreferentialGiftRefresh = note('PreferentialGiftRefresh');
}
