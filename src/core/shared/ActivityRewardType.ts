/** What the id of a reward means. */
export enum ActivityRewardType {
  /** A kind of money. */
  Coin = 1,
  Item = 2,
  Car = 3,
}
