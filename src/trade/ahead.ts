// Sea trade, chips and the black market: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';

// ──

export const BlackMarketCommand = unbuilt.command(
  {
    ASSIST_VIEW: 'ASSIST_VIEW',
    CREATE_MAINVIEW: 'CREATE_MAINVIEW',
    STORE_VIEW: 'STORE_VIEW',
  },
  {
    REFRESH_SHOPITEM: 'REFRESH_SHOPITEM',
  },
);

// ──

export const BlackMarketData = {
  mainData: { boat_level: 1, trade_status: 0 },
  haveReward: false,
  isOpenBlackMarket: unbuilt.gives(false),
  setAddBlackCoin: unbuilt.ignore,
  clear(): void {
    BlackMarketData.haveReward = false;
  },
};

// ──

export const BlackMarketModel = {
  GReqBtBlackPartLevel: unbuilt.sayMissing,
};

// ──

// ──

// ──

// ──
