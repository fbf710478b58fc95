/** The post of a clan member. */
export enum ClanPosition {
  President = 1,
  VicePresident = 2,
  Director = 3,
  Member = 4,
}

/** The clan logs of the server. */
export enum ClanDonationLogType {
  LOG_TYPE_GOLD = 1,
  LOG_TYPE_DRAWING = 2,
  LOG_TYPE_PUT_IN = 3,
  LOG_TYPE_ALLOT = 4,
}

/** Events of the clan investment log. */
export enum ClanInvestEventType {
  TakeInvest = 1,
  refuseInvest = 2,
  Buying = 3,
  Dividend = 4,
  ExitClan = 5,
  CancelInvest = 6,
  Fire = 7,
}

/** The `Type` of the table `ClanSkill`. */
export enum ClanSkillType {
  MemberManage = 1,
  TalkFight = 2,
  GroupNumber = 3,
  ClanInvest = 4,
  ClanDonate = 5,
}
