export enum OfficialType {
  Trade = 1,
  Regional = 2,
}

/** What decides an election: the candidates' own capital, or everybody's ballots. */
export enum OfficialVoteType {
  Fund = 1,
  Vote = 2,
}

export enum OfficialElectionState {
  Waiting = 1,
  Electing = 2,
  Counting = 3,
  Ready = 4,
  InService = 5,
  Impeaching = 6,
}

export enum OfficialSettlementState {
  Unsettled = 0,
  Settled = 1,
}

export enum OfficialConditionUnReach {
  CompanyLevel = -1,
  ClanPosition = -2,
  OfficialInElection = -3,
  OfficialInOffice = -4,
  OfficialPosition = -5,
  OfficialTimeLow = -6,
  OfficialInPublic = -7,
  OfficialNoTime = -8,
}

/** The two kinds of vote against a holder, then the sets of tabs that his window can have. */
export enum OfficialDelateType {
  Delate = 0,
  Public = 1,
  Delate1 = 2,
  Delate2 = 3,
  DelateVote1 = 4,
  DelateVote2 = 5,
  DelateVote3 = 6,
  DelateVote4 = 7,
}

export enum OfficialSealState {
  Vacancy = 0,
  NoSeal = 1,
  Seal = 2,
}

export enum ReachConditionResult {
  REACHED = 0,
  NOT_REACHED = 1,
  JOINED_ELECTION = 2,
}
