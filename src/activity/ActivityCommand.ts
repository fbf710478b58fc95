import { FeatureCommand } from '../core/FeatureCommand.ts';
import { ActivityRewardType } from '../core/shared/ActivityRewardType.ts';
import { sayMissing } from '../core/unbuilt.ts';
import { note, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { AwardRecord } from './awards/AwardItemInfo.ts';
import type { LogRequest } from './rollerLog/LuckyRollerLog.ts';

const TITLE = { item: 720259, car: 720260, winners: 744108 };

/** Opens the activities, and the popups that they share with other features. */
export class ActivityCommand extends FeatureCommand {
  static readonly AwardItemInfo = this.answers('AwardItemInfo', showAward);
  static readonly LuckyRollerLog = this.answers('LuckyRollerLog', (log: LogRequest) =>
    lumo.UpManager.popSmallView(new lumo.LuckyRollerLog(log), text(TITLE.winners)),
  );
  static readonly Refresh_LuckyRollerLog = note('Refresh_LuckyRollerLog');

  // Screens that are still to come.
  static readonly Act_Activities = this.answers<unknown>('Act_Activities', sayMissing);
  static readonly Act_First = this.answers<unknown>('Act_First', sayMissing);
  static readonly ActivityNoticePanel = this.answers<unknown>('ActivityNoticePanel', sayMissing);
  static readonly ActivityRank = this.answers<unknown>('ActivityRank', sayMissing);
  static readonly ActivityRecharge = this.answers<unknown>('ActivityRecharge', sayMissing);
  static readonly ActivityWeiduan = this.answers<unknown>('ActivityWeiduan', sayMissing);
  static readonly CertificationOfGiftPanel = this.answers<unknown>('CertificationOfGiftPanel', sayMissing);
  static readonly ChnValentineView = this.answers<unknown>('ChnValentineView', sayMissing);
  static readonly ChristmasPoster = this.answers<unknown>('ChristmasPoster', sayMissing);
  static readonly CollectItemView = this.answers<unknown>('CollectItemView', sayMissing);
  static readonly CollectWordView_Open = this.answers<unknown>('CollectWordView_Open', sayMissing);
  static readonly ConstellationRoleTitleView = this.answers<unknown>('ConstellationRoleTitleView', sayMissing);
  static readonly DailyActivityList = this.answers<unknown>('DailyActivityList', sayMissing);
  static readonly DecodeView = this.answers<unknown>('DecodeView', sayMissing);
  static readonly QQSevenPanel = this.answers<unknown>('QQSevenPanel', sayMissing);
  static readonly DelimitLandView = this.answers<unknown>('DelimitLandView', sayMissing);
  static readonly DoubleEleven = this.answers<unknown>('DoubleEleven', sayMissing);
  static readonly Invite_Friends = this.answers<unknown>('Invite_Friends', sayMissing);
  static readonly JonSendGift = this.answers<unknown>('JonSendGift', sayMissing);
  static readonly LanternAndLover = this.answers<unknown>('LanternAndLover', sayMissing);
  static readonly LimitTimeGift = this.answers<unknown>('LimitTimeGift', sayMissing);
  static readonly LuckyShopView = this.answers<unknown>('LuckyShopView', sayMissing);
  static readonly NSActivityNotice = this.answers<unknown>('NSActivityNotice', sayMissing);
  static readonly NewYearPigView = this.answers<unknown>('NewYearPigView', sayMissing);
  static readonly OnlineAward = this.answers<unknown>('OnlineAward', sayMissing);
  static readonly Open_SuperFundPanle = this.answers<unknown>('Open_SuperFundPanle', sayMissing);
  static readonly PresellView = this.answers<unknown>('PresellView', sayMissing);
  static readonly RaidersPanel = this.answers<unknown>('RaidersPanel', sayMissing);
  static readonly RedPacketView_Open = this.answers<unknown>('RedPacketView_Open', sayMissing);
  static readonly RedWars = this.answers<unknown>('RedWars', sayMissing);
  static readonly RenewGiftView = this.answers<unknown>('RenewGiftView', sayMissing);
  static readonly SevenDayGoalCenter = this.answers<unknown>('SevenDayGoalCenter', sayMissing);
  static readonly DecodeRewardTipsView = this.answers<unknown>('DecodeRewardTipsView', sayMissing);
  static readonly DelimitLandRewardTipsView = this.answers<unknown>('DelimitLandRewardTipsView', sayMissing);
  static readonly RedPacketResultView_Open = this.answers<unknown>('RedPacketResultView_Open', sayMissing);
  static readonly TimelimitIndiana = this.answers<unknown>('TimelimitIndiana', sayMissing);
  static readonly WorldBoss = this.answers<unknown>('WorldBossPanel', sayMissing);
  static readonly TimeLimeiGroupBuy = this.answers<unknown>('TimeLimeiGroupBuy', sayMissing);

  // News for them.
  static readonly ActivityFund_Refresh = note<unknown>('ActivityFund_Refresh');
  static readonly ChnValentineRewardRankView_Refresh = note<unknown>('ChnValentineRewardRankView_Refresh');
  static readonly ChnValentine_Refresh = note<unknown>('ChnValentine_Refresh');
  static readonly ChristmasWater_Refresh = note<unknown>('ChristmasWater_Refresh');
  static readonly CollectBlessing_Refresh = note<unknown>('CollectBlessing_Refresh');
  static readonly CollectItemExchange_Refresh = note<unknown>('CollectItemExchange_Refresh');
  static readonly CollectItem_Refresh = note<unknown>('CollectItem_Refresh');
  static readonly CollectWordTaskFresh = note<unknown>('CollectWordTaskFresh');
  static readonly DecodeChat = note<unknown>('DecodeChat');
  static readonly DecodeGuessNumber_Other = note<unknown>('DecodeGuessNumber_Other');
  static readonly DecodeKickPlayer = note<unknown>('DecodeKickPlayer');
  static readonly DecodeMatchSuccess = note<unknown>('DecodeMatchSuccess');
  static readonly DecodeRewardView_Refresh = note<unknown>('DecodeRewardView_Refresh');
  static readonly DecodeSettle = note<unknown>('DecodeSettle');
  static readonly DecodeStepChange = note<unknown>('DecodeStepChange');
  static readonly DelimitLandChat = note<unknown>('DelimitLandChat');
  static readonly DelimitLandKickPlayer = note<unknown>('DelimitLandKickPlayer');
  static readonly DelimitLandMatchSuccess = note<unknown>('DelimitLandMatchSuccess');
  static readonly DelimitLandRewardView_Refresh = note<unknown>('DelimitLandRewardView_Refresh');
  static readonly DelimitLandSettle = note<unknown>('DelimitLandSettle');
  static readonly DelimitLandStepChange = note<unknown>('DelimitLandStepChange');
  static readonly DelimitOtherDrawLine = note<unknown>('DelimitOtherDrawLine');
  static readonly ExchangeMarket_Refresh = note<unknown>('ExchangeMarket_Refresh');
  static readonly FancyCarpDrawView_Refresh = note<unknown>('FancyCarpDrawView_Refresh');
  static readonly FancyCarpGift_Refresh = note<unknown>('FancyCarpGift_Refresh');
  static readonly FootBallInfo_Refresh = note<unknown>('FootBallInfo_Refresh');
  static readonly FruitMachineInfoRefresh = note<unknown>('FruitMachineInfoRefresh');
  static readonly GoldDoubleView_Refresh = note<unknown>('GoldDoubleView_Refresh');
  static readonly GoldWheelView_Refresh = note<unknown>('GoldWheelView_Refresh');
  static readonly ItemWheel_Refresh = note<unknown>('ItemWheel_Refresh');
  static readonly JonSendGiftRefresh = note<unknown>('JonSendGiftRefresh');
  static readonly JonSendGiftUpdataTimes = note<unknown>('JonSendGiftUpdataTimes');
  static readonly LanternFestival_Refresh = note<unknown>('LanternFestival_Refresh');
  static readonly LimitTimeGift_Refresh = note<unknown>('LimitTimeGift_Refresh');
  static readonly LoginRedPack = note<unknown>('LoginRedPack');
  static readonly NewYearCountDownView = note<unknown>('NewYearCountDownView');
  static readonly OfficialStriveRefresh = note<unknown>('OfficialStriveRefresh');
  static readonly OnlineAward_Refresh = note<unknown>('OnlineAward_Refresh');
  static readonly OnlineAward_Refresh1 = note<unknown>('OnlineAward_Refresh1');
  static readonly PokerGame_Refresh = note<unknown>('PokerGame_Refresh');
  static readonly Recharge2_Refresh = note<unknown>('Recharge2_Refresh');
  static readonly Recharge3_Refresh = note<unknown>('Recharge3_Refresh');
  static readonly Recharge6_Refresh = note<unknown>('Recharge6_Refresh');
  static readonly Recharge7_Refresh = note<unknown>('Recharge7_Refresh');
  static readonly RedPacketInfo_Refresh = note<unknown>('RedPacketInfo_Refresh');
  static readonly RefreshExpeditionView = note<unknown>('RefreshExpeditionView');
  static readonly RichForestView_Refresh = note<unknown>('RichForestView_Refresh');
  static readonly RoyalRankRewardView_Refresh = note<unknown>('RoyalRankRewardView_Refresh');
  static readonly ScratchTicketView_Refresh = note<unknown>('ScratchTicketView_Refresh');
  static readonly SuperFundRefresh = note<unknown>('SuperFundRefresh');
  static readonly SyncAttemptGuessNumber = note<unknown>('SyncAttemptGuessNumber');
  static readonly TopNegoScoreRefresh = note<unknown>('TopNegoScoreRefresh');
  static readonly onrefreshGroupBuyPanel = note<unknown>('onrefreshGroupBuyPanel');
  static readonly onrefreshTreasuryData = note<unknown>('onrefreshTreasuryData');
}

/** A drawing is shown as the building it becomes; money needs no words. */
function showAward(award: AwardRecord): void {
  const { itemId, itemType } = award;
  if (itemType === ActivityRewardType.Car) {
    lumo.UpManager.popSmallView(new lumo.AwardItemInfo(award), text(TITLE.car));
  } else if (itemType === ActivityRewardType.Item) {
    const type = lumo.Config.BuildingDrawMap[itemId]?.PublicType;
    const view = type ? new lumo.PreviewBuildingPanel({ type, itemId }) : new lumo.AwardItemInfo(award);
    lumo.UpManager.popSmallView(view, text(TITLE.item));
  }
}
