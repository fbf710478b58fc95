// The mall, recharging and rewards: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../../core/unbuilt.ts';

// ──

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
