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
