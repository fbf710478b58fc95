/** What a tap on the map's buildings met. */
export enum iBlockClick {
  None,
  /** A board, or income that was collected: the tap is used up. */
  Item,
  Shop,
  Building,
  NPC,
  Official,
}
