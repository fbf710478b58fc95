// Friends, chat, the square, charity and rankings: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';

// ──

export const CharityCommand = unbuilt.command({
  CHARITY_MAIN: 'charity_main',
  CHARITY_TICKET: 'charity_ticket',
  CHARITY_TOP: 'charity_top',
});

// ──

export const CharityData = {
  isLotteryWin: unbuilt.gives(false),
  onClear: unbuilt.ignore,
};

// ──

// ──

// ──

// ──

// ──

// ──

// ──

// ──

// ──

// ──

// ──

// ──

// ──

export const SquareCommand = unbuilt.command({
  MAIN: 'Square_main',
});

// ──

export const SquareModule = {
  isSquareReward: unbuilt.gives<string | null>(null),
  SetSquareData: unbuilt.ignore,
};
