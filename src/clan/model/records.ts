import type { ClanPosition, ClanSkillType } from '../../core/shared/clanTypes.ts';
import type { ClanGveEntry, ClanPurchaseSeat, ClanPurchaseStanding } from '../../net/messages.ts';
import type { ClanApplicant } from '../../net/messages.ts';

export interface ClanMemberRecord {
  rid: number;
  nick: string;
  /** Of the member's company. */
  level: number;
  position: ClanPosition;
  vip: number;
  head: number;
  head_url: number;
  hanger_id: number;
  online: number;
  last_offline_time: number;
  donate: number;
  today_donate: number;
  /** The member's allotment points. */
  used_honor: number;
  nego_score: number;
  yes_income: number;
  clan_map_income: number;
}

export interface ClanRoster {
  /** By post, then from the highest level down. */
  list?: ClanMemberRecord[] | null;
  vicepresidents?: number;
  directors?: number;
  /** Those who have applied. */
  JoinRoles?: (ClanApplicant & { is_select?: boolean })[];
}

export interface ClanSkillRecord {
  type: ClanSkillType;
  skill_level: number;
  /** Cash put towards the next level. */
  progress: number;
}

export interface ClanListEntry {
  clan_id: number;
  head_id: number;
  clan_name: string;
  level: number;
  num_people: number;
  member_max: number;
  verify_type: number;
  /** The president's, as is `rid`. */
  nick: string;
  rid: number;
  list: ClanSkillRecord[];
}

export interface ClanImpeachment {
  initiator_rid: number;
  initiator_nick: string;
  endorse: number;
  opposing: number;
  time: number;
  state: number;
  /** When this was stored. */
  save_time: number;
}

export interface ClanGveStage {
  times: number;
  end_time: number;
  stage: number;
  list: ClanGveEntry[];
  /** The stage that the last challenge has opened, or 0. */
  next_stage?: number;
}

export interface ClanPurchaseMember extends Pick<
  ClanMemberRecord,
  'rid' | 'head' | 'head_url' | 'hanger_id' | 'nick' | 'level' | 'vip' | 'position'
> {
  score: number;
}

export interface ClanPurchaseScores {
  rank: number;
  score: number;
  self_score: number;
  self_rank: number;
  clan_score_rank: ClanPurchaseStanding[];
  clan_role_rank: ClanPurchaseMember[];
}

export interface ClanPurchaseSeats {
  /** By the number of the seat. */
  occupied_arr: (ClanPurchaseSeat | undefined)[];
  /** The first three clans. */
  rank: { clan_name: string | null; clan_head: number; score: number; type: number }[];
}
