// What both team matches count and say by numbers. They travel, so they stay as they are.

/** In steps 1 to 3 the players of that seat guess for their teams; then everybody guesses once. */
export enum DecodeStepType {
  NOT_YET = 0,
  ROUND_A = 1,
  ROUND_B = 2,
  ROUND_C = 3,
  ROUND_LAST = 4,
  END = 5,
}

export enum JoinType {
  NOT_INVOTE = 0,
  MATCHING = 1,
  GAMEING = 2,
}

export enum MatchType {
  NO_MATCH = 0,
  MATCHING = 1,
}

/** The player whose seat has the step's number cuts. */
export enum DelimitLandStepType {
  LIMIT_NOT_YET = 0,
  LIMIT_ROUND_A_1 = 1,
  LIMIT_ROUND_B_1 = 2,
  LIMIT_ROUND_B_2 = 3,
  LIMIT_ROUND_A_2 = 4,
  LIMIT_ROUND_A_3 = 5,
  LIMIT_ROUND_B_3 = 6,
  LIMIT_SETTLE = 7,
  LIMIT_END = 8,
}

export enum DelimitLandJoinType {
  NOT_JOIN = 0,
  DE_MATCHING = 1,
  DE_GAMEING = 2,
}

export enum DelimitLandMatchType {
  NOT_DE_MATCH = 0,
  DE_MATCHING = 1,
}
