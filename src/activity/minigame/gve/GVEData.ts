import { freshAtLogout } from '../../../core/atLogout.ts';
import { lumo } from '../../../lumo.ts';
import type {
  GResGveFirstView,
  GResGveMyTeam,
  GveApplicant,
  GveMember,
  SearchedCompany,
} from '../../../net/messages.ts';

/** The daily window, as `SystemStr` names its weekdays and hours. */
export const WINDOW = ['Daily_Gve_Date_For_Week', 'Daily_Gve_Time'] as const;

/** The daily team fight as the player's team stands in it. */
export class GVEData {
  /** A team's size, and what a fight needs. */
  static readonly TeamMemberLimit = 5;

  /** The chapter that the player's team has chosen; 0 without a team. */
  static CurTypeId = 0;
  /** Fights that still pay today. */
  static RewardReaminTime = 0;
  static TeamId = 0;
  static TeamLeaderId = 0;
  /** In the order in which they fight. The editor moves them here. */
  static TeamMebmerList: GveMember[] = [];
  /** 1 when the leader has applications that he has not read. */
  static NewApply = 0;
  /** How one gets in: 0 freely, 1 by approval, 2 not at all. */
  static TeamVerifySetting = 0;
  static TeamScore = 0;
  /** The next call for members may go out then. */
  static GveRecruitCd = 0;
  static TeamVerifyList: GveApplicant[] = [];
  static searchList: SearchedCompany[] = [];

  static {
    freshAtLogout(this);
  }

  static keepFirstView({ guanqia_id, remain_reward_cnt }: GResGveFirstView): void {
    this.CurTypeId = guanqia_id;
    this.RewardReaminTime = remain_reward_cnt;
  }

  static keepTeam({ guanqia_id, team_id, leader_rid, list, new_apply, auto_tag }: GResGveMyTeam): void {
    this.CurTypeId = guanqia_id;
    this.TeamId = team_id;
    this.TeamLeaderId = leader_rid;
    this.TeamMebmerList = list;
    this.NewApply = new_apply;
    this.TeamVerifySetting = auto_tag;
    this.TeamScore = this.CurTypeId ? Number(lumo.Config.DailyGve[this.CurTypeId]?.RecommendScore ?? 0) : 0;
  }

  static isLeader(): boolean {
    return this.TeamLeaderId === lumo.RoleData.RoleID;
  }

  static isFull(): boolean {
    return this.TeamMebmerList.length >= this.TeamMemberLimit;
  }

  static getRids(): number[] {
    return this.TeamMebmerList.map(({ rid }) => rid);
  }

  static removeMember(rid: number): void {
    this.TeamMebmerList = this.TeamMebmerList.filter((member) => member.rid !== Number(rid));
  }

  static isOpen(): boolean {
    return lumo.ActivityData.IsDailyOpen(...WINDOW);
  }

  static IsShowGVERedpoint(): boolean {
    return this.RewardReaminTime > 0 && this.isOpen();
  }

  static get getResidueTimes(): number {
    return this.RewardReaminTime;
  }

  static getChapter(): number {
    return this.CurTypeId;
  }

  static getLeader(): GveMember | null {
    return this.TeamMebmerList.find(({ rid }) => rid === this.TeamLeaderId) ?? null;
  }

  static get getLeaderScore(): number {
    return this.getLeader()?.score ?? 0;
  }

  static getAverageScore(): number {
    const scores = this.TeamMebmerList.map(({ score }) => score);
    return scores.length ? Math.floor(scores.reduce((sum, score) => sum + score, 0) / scores.length) : 0;
  }
}
