/** What can be taken away from a block, or with it. */
export enum RemoveType {
  /** It is somebody else's. */
  REMOVE_NONE,
  REMOVE_BUILDING,
  REMOVE_ALL_BUILDING,
  /** Gives up an empty block. */
  REMOVE_BLOCK,
  REMOVE_ENVIRONMENT,
  /** An officer clears another member's block in the clan's district. */
  REMOVE_OTHER,
}
