import { ClanSkillType } from '../../core/shared/clanTypes.ts';

/** Constants of the clan. */
export class ClanConfig {
  /** The columns of `ClanSkill` that hold what a skill adds. */
  static readonly ClanSkillAddition = {
    [ClanSkillType.MemberManage]: { 1: 'MemberNumAdd' },
    [ClanSkillType.TalkFight]: { 1: 'PkTeamAdd' },
    [ClanSkillType.GroupNumber]: { 1: 'GroupNumAdd' },
    [ClanSkillType.ClanInvest]: { 1: 'InvestmentNumLimit', 2: 'InvestmentCashLimit' },
    [ClanSkillType.ClanDonate]: { 1: 'DonateLimitAdd' },
  } as const;

  /** Donation limits are rounded down to a multiple of this. */
  static readonly ClanDonateSubNumber = 100000;
  static readonly ClanMaxLevel = 30;
  static readonly MaxMemberLevel = 8;
}
