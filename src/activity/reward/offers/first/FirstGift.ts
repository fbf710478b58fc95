/** `FirstRechargeGifted`: how far the player has come with the gift for the first recharge. */
export enum FirstGift {
  open = 1,
  waiting,
  taken,
  /** The player was quick, and gets the richer gift. */
  waitingInTime,
}
