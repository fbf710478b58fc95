/** What guests do at a banquet, in the order of the hall's buttons. */
export enum FamousBanquetType {
  Feast = 1,
  Dance = 2,
  Fireworks = 3,
  RedPacket = 4,
  Bless = 5,
}

export enum BanquetBroadcastType {
  Join = 1,
  Feast = 2,
  Dance = 3,
  Fireworks = 4,
  RedPacket = 5,
  Bless = 6,
  Fortune = 7,
}

/** Gifts that wait for a guest, or that he has collected. */
export enum FBWelfareType {
  RedPack = 1,
  Blessing = 2,
  Fortune = 3,
}
