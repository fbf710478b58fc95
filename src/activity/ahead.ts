// The timed activities: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';
import { rewardEntries } from './awards/rewardEntries.ts';

// ──

export const ActivityComData = {
  checkActivityIsOpen: unbuilt.gives(false),
  saveActivityComData: unbuilt.ignore,
};

// ──

// ──

export const ActivityData = {
  // These stand, and go into the class as they are.
  ...rewardEntries,
  ServerStartTime: 0,
  ActivityNoticeData: null as any,
  FirstChargeData: null as { switch_state: number } | null,
  presellData: null as unknown,
  BuildingAdvertisementData: null as unknown,
  LanternFestivalData: null as unknown,
  RichRankingsAwardItemInfo: null as unknown,
  NewYearCountDownRewards: unbuilt.none(),
  LoginRedPackNotice: false,
  IsShowRushBuyRedPoint: false,
  ScratchTicketTimes: 0,
  ScratchTicketChange: false as boolean | number,
  StaffDiscount: {} as Record<number, { type: number; rate: number } | undefined>,
  VentureLastTime: 0,
  VentureFundCashMax: 0,
  VentureFundNowReceiveCash: 0,
  views: (): Record<number, { panel: string; title: string } | undefined> => ({}),
  openActList: unbuilt.none,
  GetActivityListNotice: unbuilt.gives(false),
  UpdataActivityBtnNotice: unbuilt.gives(false),
  GetRedPacketOpen: unbuilt.gives(false),
  IsShowDailyActivity: unbuilt.gives(false),
  IsShowSevenDayGoalRedPoint: unbuilt.gives(false),
  checkLuckyRollerIsOpen: unbuilt.gives(false),
  hasItemWheelopen: unbuilt.gives(false),
  GReqActivityConfig: (callback?: () => void): void => callback?.(),
  hasActivityEffect: unbuilt.gives(false),
  hasNewServerNotice: unbuilt.gives(false),
  hasRenewGiftReward: unbuilt.gives(false),
  hesNewServerRankNotice: unbuilt.gives(false),
  isNSActivityShowRedPoint: unbuilt.gives(false),
  isShowActFirstNotice: unbuilt.gives(false),
  getVentureFundOnlineSpeed: unbuilt.gives(0),
  getVentureFundProduceCost: unbuilt.gives(0),
  ActivityIconSort: unbuilt.ignore,
  // With no discounts there is nothing to wait for.
  GReqStaffDiscount: (callback: () => void, target?: unknown): void => callback.call(target),
  GResLuckyShoppingList: unbuilt.ignore,
  GetPrivilegeCardInfo: unbuilt.ignore,
  GetSevenDaysData: unbuilt.ignore,
  SetRushBuyActivityIsOpen: unbuilt.ignore,
  isAutoOpenFund: unbuilt.ignore,
  WanBaShowShare: unbuilt.ignore,
  getActIconAndTitle: unbuilt.ignore,
  getActivityDetailedInfo: unbuilt.ignore,
  getActivityNotice: unbuilt.ignore,
  getMyInvite: unbuilt.ignore,
  getSignInInfoData: unbuilt.ignore,
  getVentureFundNowRecive: unbuilt.ignore,
  getWanBaShareCanRewardData: unbuilt.ignore,
  loadActList: unbuilt.ignore,
  loadRollingActList: unbuilt.ignore,
  reqAccumulateGiftedList: unbuilt.ignore,
  resAccumulateGiftedList: unbuilt.ignore,
  setAccRechargeData: unbuilt.ignore,
  setSpendGoldData: unbuilt.ignore,
  updateNSSingleRecharge: unbuilt.ignore,
  updateRenewGiftRechargeCash: unbuilt.ignore,
  clear(): void {
    ActivityData.presellData = null;
  },
  GetWheelRewardList: unbuilt.ignore,
  GetCoinLuckRollerLog: unbuilt.ignore,
  GetFestivalRollerLog: unbuilt.ignore,
  GetItemWheelLog: unbuilt.ignore,
};

// ──

export const ActivityTyps = {
  Christmas: 8,
  AccumulateRecharge: 11,
  EveryRecharge: 25,
  CompanyGift: 27,
  TotalChipResearch: 31,
  NewSerialRecharge: 32,
  StaffUpgrade: 35,
  CoinLuckyRoller: 36,
  Treasury: 38,
  CumulativeLogin: 43,
  StaffStarDiscount: 57,
  StaffSkillDiscount: 58,
  LearnSkill: 61,
  FestivalRoller: 63,
  CollectionWord: 67,
  FruitRoller: 69,
  CollectItem: 77,
  LimitTimeGift: 79,
  GoldWheel: 81,
  ItemWheel: 82,
  ChnValentine: 83,
  DoubleEleven: 85,
  Activity_Rolling_Recharge: 500,
  Activity_Rolling_Pay: 501,
};

// ──

export const ChristmasData = {
  isOpen: false,
  startTime: 0,
  endTime: 0,
  haveExchange: unbuilt.gives(false),
  getSeekNPCData: unbuilt.sayMissing,
  getHasExchangeTimes: unbuilt.ignore,
  clear(): void {
    ChristmasData.isOpen = false;
  },
};

// ──

export const FruitRollerData = {
  FruitMachineInfo: null as unknown,
  isShowNotice: false,
  checkShowNotice: unbuilt.gives(false),
  getMoneyPercent: unbuilt.gives(0),
  GReqFruitMachineLogList: unbuilt.ignore,
};

// ──

export const RichForestData = {
  updatePlantHelpInfo: unbuilt.ignore,
  updatePlantTreeInfo: unbuilt.ignore,
};

// ──

export const RoyalRankData = {
  startTime: 0,
  endTime: 0,
};

// ──

export const SingleRechargeData = {
  getSingleRechargeData: unbuilt.ignore,
  clear: unbuilt.ignore,
};
