/** How far a task is. */
export enum TaskState {
  TS_UN_COMPLETE = 0,
  /** Its reward waits. */
  TS_COMPLETE = 1,
  TS_HAVE_CLAIM = 2,
}
