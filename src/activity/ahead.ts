// The timed activities: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';

// ──

// ──

// ──

// ──

// ──

// ──

// ──

export const JonSendGiftData = {
  startTime: 0,
  endTime: 0,
};

// ──

// ──

export const RichRankingsData = {
  RichTodayList: {} as Record<number, unknown[]>,
  start_time: 0,
  end_time: 0,
  RankisOpen: unbuilt.gives(false),
};

// ──

export const RoyalRankData = {
  showEndTime: 0,
  isOpen: unbuilt.gives(false),
  startTime: 0,
  endTime: 0,
};

// ──
