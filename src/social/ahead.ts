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

export const SocialData = {
  RivalList: unbuilt.none(),
  checkIsFriend: unbuilt.gives(false),
  checkIsRival: unbuilt.gives(false),
  checkIsSendedApply: unbuilt.gives(false),
  isBlack: unbuilt.gives(false),
};

// ──

export const SocialFriendsCommand = unbuilt.command({
  MAIN: 'socialFriend_main',
  INVESTMENT: 'SocialFriendsInvestment',
  FRIEND_PRESENT: 'FriendPresent',
});

// ──

export const SocialFriendsModule = {
  GReqFriendAdd: unbuilt.sayMissing,
  GReqFriendDelete: unbuilt.sayMissing,
  GReqFriendDeleteData: unbuilt.sayMissing,
  GResRivalAdd: unbuilt.sayMissing,
  GResRivalDelete: unbuilt.sayMissing,
  GReqAddBlackFriend: unbuilt.sayMissing,
  GReqRemoveBlackFriend: unbuilt.sayMissing,
  GReqFriendListData: unbuilt.ignore,
  GResFriendListData: unbuilt.ignore,
  GResFriendRivalScan: unbuilt.ignore,
  GResSimpleBlackList: unbuilt.ignore,
  SetFriendSetting: unbuilt.ignore,
};

// ──

/** Without a class of its own a list makes no rows. */
export const SocialInvestDividentItem = null;

// ──

export const SquareCommand = unbuilt.command({
  MAIN: 'Square_main',
});

// ──

export const SquareModule = {
  isSquareReward: unbuilt.gives<string | null>(null),
  SetSquareData: unbuilt.ignore,
};
