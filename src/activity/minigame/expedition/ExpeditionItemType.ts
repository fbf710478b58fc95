/** What a cell of the board holds, and what a throw has met. */
export enum ExpeditionItemType {
  SuperBox = 1,
  MiddleBox = 2,
  LowBox = 3,
  /** Won in a staff contest. */
  Sliver = 4,
  CashA = 5,
  CashB = 6,
  ItemA = 7,
  ItemB = 8,
  ItemC = 9,
  ItemD = 10,
  ItemE = 11,
  ItemF = 12,
  DiceAdd = 13,
  Nothing = 14,
}

export const isChest = (kind: number): boolean =>
  kind >= ExpeditionItemType.SuperBox && kind <= ExpeditionItemType.LowBox;

/** Large, middle and small. */
export const chestPicture = (kind: number): string => ['', '6', '7', '5'].map((n) => `Expedition_Cell${n}_png`)[kind];
/** "Large chest" and so on are the texts after this one. */
export const CHEST_NAMES = 724800;
