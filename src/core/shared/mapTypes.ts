/** How the map sees a land block. */
export enum IMapBlockStatus {
  Lock = 0,
  Open = 1,
  Self = 2,
  Npc = 3,
  Occupy = 4,
}

/** What a tile notification asks of the map; the body holds it as `act`. */
export enum ITileAction {
  NONE = 0,
  ADD = 1,
  ENV_ADD = 2,
  MOVE = 3,
  REMOVEALL = 4,
  REMOVEBUILDING = 5,
  BLOCKDISCARD = 6,
  CLEARENV = 7,
  REFRESH = 8,
  NPCOPEN = 9,
  BLOCKMOVE = 10,
}

/** Blocks under a construction effect: one, or two by two. */
export enum IBuildEffectType {
  One = 0,
  Four = 1,
}

/** What a land is used for, as the small map colours it and the land list names it. */
export enum IMiniMapType {
  None = 0,
  UnBuy = 1,
  /** Bought, and nothing on it. */
  Buy = 2,
  Shop = 3,
  Building = 4,
  ClanShop = 5,
  ClanPublic = 6,
  MyShop = 7,
  MyPublic = 8,
  CompeteShop = 9,
  ALL = 10,
}
