/** How far a player has come with one stage of the paid packs. */
export enum PackState {
  open = 0,
  /** Only the novice pack is told so; its button stays. */
  held = 1,
  bought = 2,
  received = 3,
}
