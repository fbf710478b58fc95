/** One draw of a wheel, or many at once. */
export enum CoinLuckyRollerOption {
  ONE = 0,
  MUL = 1,
}

/** The log that the draw-log popup asks for. */
export enum LuckyRollerLogType {
  LUCKYROLLER = 0,
  COINLUCKYROLLER = 1,
  FESTIVAL_ROLLER = 2,
  FRUITROLLER = 3,
  ITEMROLLER = 4,
}

/** Tabs of the new-server hub; 30 and 32 are also the ids of the activities they show. */
export enum NSActivityType {
  recharge = 1,
  companyRank = 2,
  clanRank = 3,
  plan = 4,
  superGift = 5,
  rushBuy = 6,
  totalRecharge = 30,
  NewSerialRecharge = 32,
  test = 33,
}
