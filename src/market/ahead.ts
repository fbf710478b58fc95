// Stocks, the bourse and the bank: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';

// ──

export const BankCommand = unbuilt.command({
  LOAN_PANEL: 'loan_panel',
});

// ──

export const BankData = {
  getCreditList: unbuilt.ignore,
  getMortgageList: unbuilt.ignore,
  getPersonalData: unbuilt.ignore,
  clear: unbuilt.ignore,
};

// ──

export const BourseCommand = unbuilt.command({
  BourseCenter: 'BourseCenter',
  PrivilegeListedCenter: 'PrivilegeListedCenter',
});

// ──

export const BourseData = {
  PrivilegeList: {},
  canBuliding: unbuilt.gives(false),
  getPlateName: unbuilt.gives(''),
};

// ──

export const BourseModel = {
  GResCompanyListingInfo: unbuilt.ignore,
  GResNewTransactionSuccessInfo: unbuilt.ignore,
};

// ──

export const InvestData = {
  DividendList: unbuilt.none(),
  getInvest: unbuilt.gives<{ share: number } | null>(null),
};

// ──

export const StockCommand = unbuilt.command({
  StockListAll: 'StockListAll',
});

// ──

export const StockData = {
  LeftTimes: 0,
};

// ──

export const StockModule = {
  ResStockList: unbuilt.ignore,
};
