/** What an online message is about. */
export const OnlineMessageType = {
  ClanRecruitment: 1,
  ClanSea: 2,
  ClanPurchase: 3,
  ClanLandmark: 4,
  ClanImpeach: 5,
  OfficerVote: 6,
  OfficerImpeach: 7,
  Lottery: 8,
  Car: 9,
  AuctionHouse: 10,
  Trade: 11,
  Friends: 12,
  ClanTradeWar: 13,
  ClanTradeWarInvite: 14,
  ClanSeaInvite: 15,
  BlackMarketHelp: 16,
} as const;

/** Whom a paid push reaches, by the column of `MessagePush` that holds its price. */
export const PushTypeGReq = {
  AllNeedGold: 1,
  ClanNeedGold: 2,
  ConsortiumNeedGold: 3,
  PartnerNeedGold: 4,
  FriendNeedGold: 5,
} as const;

export type PushTarget = keyof typeof PushTypeGReq;

/** Their names, as text keys. */
export const PushSelect: Record<PushTarget, number> = {
  AllNeedGold: 710023,
  ClanNeedGold: 710024,
  ConsortiumNeedGold: 710025,
  PartnerNeedGold: 710026,
  FriendNeedGold: 710027,
};
