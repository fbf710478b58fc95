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

/** The bits of the two masks by which the president shares out his rights. */
export enum ClanRight {
  Upgrade,
  Verify,
  Skills,
  Mail,
  Expel,
  Allot,
}

/** What the server calls the changes of a clan post. */
export enum PostChange {
  President = 1,
  VicePresident,
  Director,
  Dismiss,
  Expel,
  /** Only pushed: the clan is to be asked for again. */
  Changed,
}

/** How a clan treats those who want to join. */
export enum ClanAdmission {
  Open = 1,
  ByApproval,
  Closed,
}

/** Why a company that asked to join is not in yet. */
export enum ClanJoinDelay {
  Applied = 1,
  Closed,
  LeftLately,
}

/** The lines of the clan's cash log. Each names a member first and an amount last; a skill's has its type between. */
export enum ClanCashEvent {
  Donation = 1,
  Upgrade,
  Skill,
  /** Names nobody. */
  Upkeep,
  Refund,
  Investment,
  Withdrawal,
  Dividend,
}

export function hasRight(post: number, right: ClanRight, ofVicePresidents: number, ofDirectors: number): boolean {
  if (post === ClanPosition.President) return true;
  const mask = post === ClanPosition.VicePresident ? ofVicePresidents : post === ClanPosition.Director && ofDirectors;
  return ((Number(mask) >> right) & 1) === 1;
}

/** Whoever has the right to expel has it only over those below him. */
export const mayExpel = (post: number, othersPost: number): boolean => post < othersPost;
