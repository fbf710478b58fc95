/*
 * Gives for each tab type a function that tells whether the tab's dot is lit. The functions ask
 * the data classes at the moment of the call and keep nothing, so a dot is as fresh as the data
 * behind it. Pages with nothing to claim go by whether they were visited instead. A type without
 * an entry yields undefined, which the caller has to allow for.
 */
import { ActivityTyps as Type } from '../../core/shared/activityTypes.ts';
import { lumo } from '../../lumo.ts';

/** By the type of a tab in either hub: whether something waits there. */
export const tabDots: Record<number, (() => boolean) | undefined> = {
  // The activity centre.
  [Type.Activty_Signature]: () => lumo.LoginRewardData.isShowSignatureRedNotice(),
  [Type.Activty_Seven]: () => lumo.LoginRewardData.canGetSevenDaysReward(),
  [Type.SpendGold]: () => lumo.GoldTierData.canGetSpendGoldAward(),
  [Type.SingleRecharge]: () => lumo.SingleRechargeData.haveReward(),
  // A plain property, not a method; the arrow around it makes sure that it is read at each call
  // and not once at loading.
  [Type.CumulativeCharge]: () => lumo.RechargeGiftData.CumulativeReward,
  [Type.GrowthFund]: () => lumo.GrowthFundData.haveReward(),
  [Type.ActivityFund]: () => lumo.VentureFundData.hasPoint,

  // The festival hub.
  [Type.EveryRecharge]: () => lumo.ActivityComData.checkEveryChargePop(),
  [Type.CompanyGift]: () => lumo.ActivityComData.checkCompanyGiftPop(),
  [Type.AccumulateRecharge]: () => lumo.GoldTierData.canGetAccRechargeAward(),
  // This check serves several tabs and tells them apart by the type it is given, so key and
  // argument must agree.
  [Type.TotalRecharge]: () => lumo.ActivityComData.checkActComDataPop(Type.TotalRecharge),
  [Type.TotalChipResearch]: () => lumo.ActivityComData.checkActComDataPop(Type.TotalChipResearch),
  [Type.LearnSkill]: () => lumo.ActivityComData.checkActComDataPop(Type.LearnSkill),
  [Type.Activity_Rolling_Recharge]: () => lumo.WheelData.canGetRollingRecharge(),
  [Type.Activity_Rolling_Pay]: () => lumo.WheelData.canGetRollingPay(),
  [Type.NewSerialRecharge]: () => lumo.ActivityComData.checkNewSerialChargePop(),
  [Type.StaffUpgrade]: () => lumo.ActivityComData.checkStaffUpgradePop(),
  [Type.ExchangeMarket]: () => lumo.ExchangeMarketData.checkCanExchange(),
  [Type.CumulativeLogin]: () => lumo.CumulativeLoginData.haveReward(),
  [Type.TotalConsume]: () => lumo.ActivityComData.checkTatalConsumePop(),
  [Type.CoinLuckyRoller]: () => lumo.WheelData.haveCoinRollerReward(),
  [Type.Treasury]: () => lumo.TreasuryData.checkTreasuryFreeTimes(),
  [Type.ScratchTicket]: () => lumo.ScratchTicketData.hasScratchTimesOrExchange(),
  // `isNew` is a constant declared below the table. That works because the arrow runs later;
  // calling it directly here would throw while the module loads.
  [Type.Hollowmas]: () => isNew(Type.Hollowmas),
  [Type.DiscountPanel]: () => isNew(Type.DiscountPanel),
  [Type.Expedition]: () => isNew(Type.Expedition),
  [Type.FestivalRoller]: () => lumo.WheelData.haveFestivalReward(),
  [Type.FruitRoller]: () => lumo.FruitRollerData.hasRedSpotTip(),
  [Type.LoginRedPack]: () => lumo.ActivityData.LoginRedPackNotice,
  [Type.LanternFestival]: () => lumo.LanternData.LanternNotice(),
  // A red spot lights the tab even after a visit, while being able to plant does so only until the
  // first one.
  [Type.RichForest]: () =>
    lumo.RichForestData.hasRedSpotTip() || (isNew(Type.RichForest) && lumo.RichForestData.canPlant()),
  [Type.GoldDouble]: () => lumo.GoldDoubleData.hasReward(),
  [Type.GoldWheel]: () => lumo.WheelData.hasGoldWheelChance(),
  [Type.ItemWheel]: () => lumo.WheelData.haveItemWheelReward(),
};

/** Where there is nothing to take, the dot says that the page has not been looked at since the login. */
const isNew = (type: Type): boolean => !lumo.LanternAndLoverData.visited.has(type);
