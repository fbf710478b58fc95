// What is sold for real money, as the table `BuyGold` numbers it.

/** The column `Type`. Within a kind, `SubType` tells the pack, stage, card or skill. */
export enum IGoldType {
  recharge = 1,
  /** A new server's single recharge. */
  nsSingle,
  single,
  card,
  gift,
  rushBuy,
  /** A secretary. */
  sec,
  preferentialGift,
  limitGift,
}

export enum CARDTYPE {
  MONTHCARD = 1,
  YEARCARD,
  DAYCARD,
  WEEKCARD,
}

export enum IGiftType {
  GIFT_STAGE_1 = 1,
  GIFT_STAGE_2,
  GIFT_STAGE_3,
  GIFT_STAGE_4,
  GIFT_STAGE_5,
}
