/** Directions for `SortTools.MoreKeysSorter`, and the arrow on an entry of a tag. */
export enum ArraySort {
  UPPER = 1,
  LOWER,
}

/** What stands on a map. */
export enum BuildingType {
  None,
  Shop,
  Public,
  Npc,
  Environment,
  Official,
  Activity,
  CompanyBuilding,
  HightClassEnvironment,
  Dynamic,
  Chunk,
  ChunkDecorate,
}

/** The city's own buildings, each of which opens a feature. */
export enum NpcBuildType {
  Bank = 3001,
  Stock = 3002,
  Car = 3003,
  Trade = 3004,
  TalentMarket = 3005,
  TownHall = 3006,
  EntrepreneursSquare = 3007,
  Auction = 3008,
  Purchase = 3009,
  Financing = 3010,
  Charity = 3011,
  TradeCenter = 3012,
  LotteryTicket = 3013,
  CompanyBuilding = 3050,
  Bourse = 3015,
  DuBaiHotal = 3016,
  Activity = 6001,
  Activity2 = 6002,
}

/** Whether a building is an odd or an even number of tiles wide or high. */
export enum INumOddEven {
  Odd,
  Even,
}

/** Which choice the map's thumbnail offers. */
export enum ThumbnailFilterType {
  AFT_AREA_TYPE = 1,
  AFT_CELL_TYPE,
}

/** The arrows around the thumbnail. */
export enum MapMoveType {
  addX = 1,
  addY,
  decX,
  decY,
}

/** The cells that the thumbnail can bring out. */
export enum FilterCellType {
  FCT_ALL = 1,
  FCT_SHOP_EMPTY,
  FCT_PUBLICE,
  FCT_LOCK,
  FCT_OTHER,
}

/** Where a drag of a map piece stands. */
export enum CCDragEvent {
  BEGIN,
  DRAG,
  END,
}

/** The looks that the common button's factory knows. */
export enum BtnState {
  Blue,
  BlueSmall,
  Green,
  GreenSmall,
  RedSmall,
  Yellow,
  YellowSmall,
}

/** The groups of a filter box. */
export enum FilterBoxType {
  ORDER,
  FILTER,
}

/** Where a drag leads. */
export enum Direction {
  DIRECTION_LEFT = -1,
  DIRECTION_RIGHT = 1,
}
