// The team war's numbers, as client and server both know them.

export enum ProgressState {
  BeforeStart = 0,
  Apply = 1,
  PointRace = 2,
  MatchRace = 3,
  WeedOut_8 = 4,
  WeedOut_4 = 5,
  WeedOut_2 = 6,
  RaceEnd = 7,
}

/** What the team's panel shows. */
export enum TeamStateType {
  NoTeam = 1,
  HeaderHaveTeam = 2,
  MemberHaveTeam = 3,
  AfterApply = 4,
  NoApplyAndWar = 5,
  ScorePkMatch = 6,
  AthleticsMatch = 7,
  FinalsMatch = 8,
  MacthIsOut = 9,
  Waitting = 10,
  End = 11,
}

/** What a request about the team wants. */
export enum GCSWTeamType {
  GET_TEAM = 0,
  CREATE = 1,
  JOIN = 2,
  LEAVE = 3,
  KICK = 4,
  AGREE = 5,
  INVITE = 6,
  CHANGE_LEADER = 7,
  ADJUST = 8,
}

/** How one gets into a team. */
export enum VerifyAutoType {
  Auto = 0,
  Manual = 1,
  Ban = 2,
}

export enum WarJoinAnswer {
  Asked = 0,
  Joined = 1,
  HasTeam = 2,
  Full = 3,
  Closed = 4,
}

export const WAR_GROUPS = 4;
/** Of a knock-out tie. */
export const TIE_BOUTS = 3;
/** Seconds after a round's end in which its results are counted. */
export const ACCOUNT_TIME = 20;
export const GROUP_CHART = 2;
export const MATCH_CHART = 5;
export const TEAM_NAME_LENGTH = 24;

/** The server counts the point race as two stages, so all later ones are one higher there. */
export const fromServer = (type: number): ProgressState => (type > 2 ? type - 1 : type);
export const toServer = (stage: number): number => (stage > 2 ? stage + 1 : stage);

/** Which offer of further matches is next, from 1: the last one can be had again and again. */
export const purchaseAfter = (bought: number, offers: number): number => Math.min(bought, offers - 1) + 1;
