// Festivals, lotteries and limited-time events: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../../core/unbuilt.ts';

// ──

export const ChnValentineData = {
  isOpen: unbuilt.gives(false),
  redspot: unbuilt.gives(false),
};

// ──

export const CollectItemModule = {
  taskData: unbuilt.none(),
  exchangeData: unbuilt.none(),
  isOpen: unbuilt.gives(false),
  redspot: unbuilt.gives(false),
};

// ──

export const CollectWordData = {
  taskData: unbuilt.none(),
  exchangeData: unbuilt.none(),
  isOpen: unbuilt.gives(false),
  hasExchange: unbuilt.gives(false),
  hasTaskReward: unbuilt.gives(false),
};

// ──

export const DoubleElevenData = {
  koi_red_dot: false,
  isOpen: unbuilt.gives(false),
  gift_red: unbuilt.gives(false),
  redspot: unbuilt.gives(false),
};

// ──

export const LanternAndLoverData = {
  festivalData: {} as Record<number, unknown>,
  othersData: {} as Record<number, unknown>,
  openActList: unbuilt.none,
  checkF3Pop: unbuilt.gives(false),
  updataNotice: unbuilt.gives(false),
  getSuperVipData: unbuilt.ignore,
  updateTotalConsumeData: unbuilt.ignore,
  updateActComDataOfNum: unbuilt.ignore,
  updateBriefcaseNum: unbuilt.ignore,
};

// ──

export const RedPacketData = {
  redPacketList: unbuilt.none(),
  isOpen: unbuilt.gives(false),
  canGetRedPacket: unbuilt.gives(false),
  hasRedPacketReward: unbuilt.gives(false),
  initCountTimer: unbuilt.ignore,
  updateChatRedPacketState: unbuilt.ignore,
  clear: unbuilt.ignore,
};

// ──

export const RedWarsData = {
  createRole: false,
  isOpen: unbuilt.gives(false),
};

// ──

export const TimelimitIndianaData = {
  getSnatchTreasureActivityInfo: unbuilt.ignore,
  clear: unbuilt.ignore,
};

// ──

export const WorldBossData = {
  UpdateBossHP: unbuilt.ignore,
  getRewardInfo: unbuilt.ignore,
  getWorldBossInfo: unbuilt.ignore,
};
