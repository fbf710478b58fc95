// Festivals, lotteries and limited-time events: what others need of the classes that are still to come. See docs/ahead.md.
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

// ──

export const RedWarsData = {
  redWarsConfigData: null as unknown,
  canAutoFund: true,
  clear: unbuilt.ignore,
  createRole: false,
  isOpen: unbuilt.gives(false),
};

// ──

// ──
