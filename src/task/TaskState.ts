/** How far a task is. */
export enum TaskState {
  TS_UN_COMPLETE = 0,
  /** Its reward waits. */
  TS_COMPLETE = 1,
  TS_HAVE_CLAIM = 2,
}

/** Rewards that the guide hands out. */
export enum GuideRewardId {
  AcceptInvest = 1,
}
