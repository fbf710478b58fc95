// The mall, recharging and rewards: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../../core/unbuilt.ts';

// ──

// ──

// ──

// ──

// ──

// ──

// ──

// ──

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

// ──
