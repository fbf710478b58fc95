// Stocks, the bourse and the bank: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';

// ──

// ──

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

// ──

// ──

// ──
