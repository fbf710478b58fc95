// The mall, recharging and rewards: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../../core/unbuilt.ts';
import { lumo } from '../../lumo.ts';
import type { Row } from '../../core/tables/Config.ts';

// ──

export const ActivityRechargeData = {
  isOpen: unbuilt.gives(false),
  canGetReward: unbuilt.gives(false),
  clear: unbuilt.ignore,
};

// ──

export const ActivityShareData = {
  showMenuBtn: unbuilt.ignore,
  getRewardData: unbuilt.ignore,
  shareSucceed: unbuilt.ignore,
  clear: unbuilt.ignore,
};

// ──

// ──

export const CertificationOfGiftData = {
  iscanReceive: unbuilt.gives(false),
};

// ──

export const ConfigBuyGift = {
  m_giftStates: [] as number[],
  isShowSuperValuRedPot: unbuilt.gives(false),
  // This stands, and goes into the class as it is.
  getBuySecConfig: (Type: number, SubType: number): Row<'BuyGold'> | undefined =>
    lumo.GameConfig.selectOne('BuyGold', { Platform: lumo.BuyGoldData.OSType(), Type, SubType }) ?? undefined,
  requestGifList: unbuilt.ignore,
  claerPack: unbuilt.ignore,
};

// ──

export const CumulativeLoginData = {
  haveReward: unbuilt.gives(false),
  getData: unbuilt.ignore,
  clear: unbuilt.ignore,
};

// ──

// ──

export const FestivalLoginData = {
  getData: unbuilt.ignore,
};

// ──

export const GoldDoubleData = {
  hasReward: unbuilt.gives(false),
  initActivitysData: unbuilt.ignore,
  initRewardData: unbuilt.ignore,
  clear: unbuilt.ignore,
  additionData: unbuilt.none(),
  rewardsData: {} as Record<number, number | undefined>,
  isOpen: unbuilt.gives(false),
  getAdditionLevel: unbuilt.gives(0),
  reqAdditionData: unbuilt.ignore,
  updateRewardData: unbuilt.ignore,
};

// ──

export const GrowthFundData = {
  canOpen: unbuilt.gives(false),
  haveReward: unbuilt.gives(false),
  GResFundList: unbuilt.ignore,
  clear: unbuilt.ignore,
};

// ──

// ──

// ──

export const OnlineAwardData = {
  clear: unbuilt.ignore,
  isOpen: unbuilt.gives(false),
  canReceive: unbuilt.gives(false),
  getOLAwardData: unbuilt.gives<{ lack_time: number } | null>(null),
  saveData: unbuilt.ignore,
  updateData: unbuilt.ignore,
  updateTime: unbuilt.ignore,
};

// ──

export const PreferentialGiftData = {
  clear: unbuilt.ignore,
  GReqPreferentialGiftInfos: unbuilt.ignore,
};
