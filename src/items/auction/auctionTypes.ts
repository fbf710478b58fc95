export enum AuctionType {
  TraditionAuction = 1,
  LuxuryAuction = 2,
}

/** Off, or the auction that the assistant attends. */
export enum AuctionAssistantSwitchType {
  OFF = 0,
  TRADITION_AUCTION = 1,
  LUXURY_AUCTION = 2,
}

/** The `state` of an entry in the traditional auction's history. */
export enum LotEvent {
  Bid = 0,
  Opened = 1,
  Closed = 2,
  Unsold = 3,
  Sold = 4,
  /** The first lot of a sale. */
  FirstOpened = 5,
}

/** The `state` of a luxury round. */
export enum RoundState {
  Bidding = 0,
  Closed = 1,
  Result = 2,
}
