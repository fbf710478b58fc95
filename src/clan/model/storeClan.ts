/*
 * Copies one information answer into the shared ClanInfo model. The clan's id and name go in first
 * through belongTo; then two maps, from model field to answer field, drive the same kind of loop.
 * The satisfies clauses make the type check reject a name that either side lacks.
 */
import type { GResClanInfo } from '../../net/messages.ts';
import { ClanInfo } from './ClanInfo.ts';

type Field = keyof typeof ClanInfo;

/** For each field of the model, the field of the information answer that fills it. */
const NUMBERS = {
  ClanHead: 'clan_head',
  ClanLevel: 'level',
  CreateTime: 'create_time',
  Count: 'count',
  CashStorage: 'cash_storage',
  QQNumber: 'qq_number',
  MemberVerifySetting: 'verify_type',
  MapLevel: 'map_level',
  ExpandMapNum: 'expand_map_number',
  PresidentRoleId: 'rid',
  PresidentLevel: 'president_level',
  PresidentLastTime: 'last_offline_time',
  Head: 'head',
  Head_Url: 'head_url',
  Hanger_ID: 'hanger_id',
  ChangeHeadNum: 'change_head_num',
  ImpeachmentState: 'state',
  routinePower: 'vice_president_permission',
  vicePower: 'director_permission',
  Position: 'position',
  JoinTime: 'join_time',
  MemberLevel: 'member_level',
  Honor: 'honor',
  DistributePoint: 'distribute_point',
  DonateTotal: 'donate_total',
  DonationNumToday: 'donation_num_today',
  SkillDonationToday: 'skill_donation_today',
  DonationNum: 'donation_num',
  ZoneDonationNum: 'zone_donation_num',
  CardDonationToday: 'card_donation_today',
  RoleDonateLevel: 'donate_level',
  Type: 'type',
  Stage: 'stage',
  PassedType: 'type',
  PassedStage: 'stage',
  Times: 'times',
  GveType: 'gve_type',
  GveTimes: 'gve_times',
  LandMarkAdd: 'land_mark_add',
  GroupBuyingAdd: 'group_buying_add',
  GroupScore: 'group_score',
  LandMarkTimes: 'land_mark_times',
} satisfies { [Name in Field]?: keyof GResClanInfo };

/**
 * Kept apart from the numbers because a missing one becomes an empty string and not 0.
 */
const WORDS = {
  InsideNotice: 'inside_notice',
  OutNotice: 'out_notice',
  PresidentNick: 'nick',
} satisfies { [Name in Field]?: keyof GResClanInfo };

export function storeClan(answer: GResClanInfo): void {
  ClanInfo.belongTo(answer.clan_id, answer.clan_name ?? '');
  // A null or missing number is written as 0, so these fields keep nothing from an earlier answer.
  // One source may fill two fields: a stage of 3 sets both Stage and PassedStage to 3.
  for (const [field, source] of Object.entries(NUMBERS)) Object.assign(ClanInfo, { [field]: answer[source] ?? 0 });
  for (const [field, source] of Object.entries(WORDS)) Object.assign(ClanInfo, { [field]: answer[source] ?? '' });
}
