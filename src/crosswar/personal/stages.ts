// The stages of the personal war and its pairings. The practice server goes by the same.

export enum PCWST {
  NOT_YET_START = 0,
  SIGNUP = 1,
  POINT_RACE_CG = 2,
  SENIOR_RACE_CG = 3,
  QUARTER_RACE_CG = 4,
  HALF_RACE_CG = 5,
  FINAL_RACE_CG = 6,
  SHOW_TIME_CG = 7,
  RACE_END = 8,
}

/** Why the war's state is asked for: the `open_ui` of the request. */
export enum Watching {
  Unchanged = 0,
  Begins = 1,
  Ends = 2,
}

/** The `Type` of a row of `SingleCompetitionPointReward`. */
export enum PointRule {
  Exchange = 1,
  Prize = 2,
}

export const FINALISTS = 8;
export const ROUNDS = 3;
export const RINGS = [1, 2, 3, 4, 5, 6, 7] as const;

export const isKnockout = (stage: PCWST): boolean => stage >= PCWST.QUARTER_RACE_CG && stage <= PCWST.FINAL_RACE_CG;

/** How deep in the bracket a ring lies: 0 for the quarter-finals, 2 for the final. */
export const levelOf = (ring: number): number => (ring <= 4 ? 0 : ring <= 6 ? 1 : 2);

export const stageOfRing = (ring: number): PCWST => PCWST.QUARTER_RACE_CG + levelOf(ring);

/** The tables count the two point races from 1. */
export const raceNumber = (stage: PCWST): number => stage - PCWST.SIGNUP;
