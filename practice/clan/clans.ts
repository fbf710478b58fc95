// The clans of the practice world. Who is in one stands in each company's `membership`.
import type { ClanAutoMail, ClanCashEntry, ClanRule, GResClanInfo } from '../../data/schema/messages.d.ts';
import {
  ClanAdmission,
  type ClanCashEvent,
  ClanPosition,
  ClanRight,
  ClanSkillType,
  hasRight,
} from '../../src/core/shared/clanTypes.ts';
import {
  corner,
  DAY,
  dayOf,
  diceFor,
  HOUR,
  kindOf,
  type Player,
  refuse,
  settingIn,
  table,
  type World,
} from '../kit/index.ts';
import { membership } from './membership.ts';

const NO_CLAN = 11022;
const LOG_LINES = 30;
const SKILLS = [1, 2, 3, 4, 5] as ClanSkillType[];
const maskOf = (...rights: ClanRight[]): number => rights.reduce((mask, right) => mask | (1 << right), 0);

export interface Impeachment {
  initiator_rid: number;
  time: number;
  /** Ids of those who voted so. */
  endorse: number[];
  opposing: number[];
}

export const newClan = (id: number, name: string, now: number) => ({
  id,
  name,
  head: 1,
  headChanges: 0,
  level: 1,
  map_level: 1,
  create_time: now,
  cash: 0,
  /** The newest first. */
  cashLog: [] as ClanCashEntry[],
  upkeepDay: dayOf(now),
  /** In the order of their types. */
  skills: SKILLS.map((type) => ({ type, skill_level: 0, progress: 0 })),
  verify_type: ClanAdmission.ByApproval,
  applicants: [] as number[],
  /** Members from beyond this town: only a clan that takes nobody in has any, so no list ever shows them. */
  strangers: 0,
  /** A rival who presides has not been seen for days. */
  isNeglected: false,
  inside_notice: '',
  out_notice: '',
  qq_number: -1,
  rules: [] as ClanRule[],
  autoMails: [] as ClanAutoMail[],
  vice_president_permission: maskOf(ClanRight.Upgrade, ClanRight.Verify, ClanRight.Skills, ClanRight.Mail),
  director_permission: maskOf(ClanRight.Verify),
  impeachment: null as Impeachment | null,
  lastImpeachment: 0,
});

export type Clan = ReturnType<typeof newClan>;

export const clans = corner('clans', () => ({ list: [] as Clan[] }));

export const clanSetting = (key: string): number => settingIn('ClanSystem', key);

export const findClan = (world: World, id: number): Clan | undefined =>
  id ? clans(world).list.find((clan) => clan.id === id) : undefined;

/** A clan is ranked through its president. */
export function clanLevelOf(president: Player): number | null {
  const { clan_id, position } = membership(president);
  return position === ClanPosition.President ? (findClan(president.world, clan_id)?.level ?? null) : null;
}

/** For a rule that only a member may call on. */
export const ownClan = (player: Player): Clan => findClan(player.world, membership(player).clan_id) ?? refuse(NO_CLAN);

/** The highest post first. */
export const membersOf = (world: World, { id }: Pick<Clan, 'id'>): Player[] =>
  world.companies
    .filter((company) => membership(company).clan_id === id)
    .sort((a, b) => membership(a).position - membership(b).position);

export const presidentOf = (world: World, clan: Clan): Player | undefined => membersOf(world, clan)[0];

/** Those that have a member left: a company can be begun afresh at the desk. */
export const livingClans = (world: World): Clan[] => clans(world).list.filter((clan) => presidentOf(world, clan));

export const clanLevelRow = ({ level }: Clan) => table('ClanLevel')[level - 1];

/** In blocks. Without a clan there is no district. */
export const districtSide = (clan?: Clan): number => (clan ? table('ClanDistrictLevel')[clan.map_level - 1].Size : 0);

/** The row of the level that a skill has reached. */
export const skillRow = (clan: Clan, type: ClanSkillType) =>
  table('ClanSkill').find(({ Type, Level }) => Type === type && Level === clan.skills[type - 1].skill_level)!;

export const placesIn = (clan: Clan): number =>
  clanLevelRow(clan).MemberNumber + skillRow(clan, ClanSkillType.MemberManage).MemberNumAdd;

export const headcountOf = (world: World, clan: Clan): number => membersOf(world, clan).length + clan.strangers;

export const isFull = (world: World, clan: Clan): boolean => headcountOf(world, clan) >= placesIn(clan);

export function holdsRight(player: Player, right: ClanRight): boolean {
  const { vice_president_permission, director_permission } = ownClan(player);
  return hasRight(membership(player).position, right, vice_president_permission, director_permission);
}

/** His clan, if his post holds that right. */
export const requireRight = (player: Player, right: ClanRight): Clan =>
  holdsRight(player, right) ? ownClan(player) : refuse('refused.clanPost');

/** His clan, if he holds that post or a higher one. */
export function requirePost(player: Player, lowest: ClanPosition): Clan {
  const clan = ownClan(player);
  return membership(player).position <= lowest ? clan : refuse('refused.clanPost');
}

/** Another member of his clan, or he himself. */
export function fellowOf(player: Player, rid: number): Player {
  const fellow = player.world.playerOf(rid);
  return fellow && membership(fellow).clan_id === ownClan(player).id ? fellow : refuse('refused.clanNoMember');
}

/** Moves the clan's cash by `change` and writes its log, whose line names `about`. It is the caller who checks. */
export function bookCash(world: World, clan: Clan, type: ClanCashEvent, change: number, ...about: (string | number)[]) {
  clan.cash += change;
  const param = [...about.map((value) => String(value).replaceAll(',', '')), Math.abs(change)].join(',');
  clan.cashLog = [{ type, param, time: world.seconds }, ...clan.cashLog].slice(0, LOG_LINES);
}

/** The same for what the clan must be able to afford. */
export function spendCash(world: World, clan: Clan, type: ClanCashEvent, price: number, ...about: (string | number)[]) {
  if (price > clan.cash) refuse('refused.clanCash');
  bookCash(world, clan, type, -price, ...about);
}

/** Now, for one who is in the game. */
export function lastSeen(member: Player): number {
  const { clan_id, position, seen } = membership(member);
  if (kindOf(member) !== 'rival') return member.line ? member.seconds : seen || member.role.create_time;
  const isGone = position === ClanPosition.President && findClan(member.world, clan_id)?.isNeglected;
  const hours = diceFor('seen', member.role.rid, dayOf(member.seconds)).between(-6, 9);
  return member.seconds - (isGone ? 5 * DAY : Math.max(0, hours) * HOUR);
}

/** At midnight: on a day away nobody can give anything. */
export const hasPlayedYesterday = (player: Player): boolean =>
  dayOf(membership(player).seen) === dayOf(player.seconds) - 1;

type InfoPart = (player: Player, clan: Clan) => Partial<GResClanInfo>;
export const clanInfoParts: InfoPart[] = [];

/** Adds a feature's fields to what a member is told of his clan. */
export function addsToClanInfo(part: InfoPart): void {
  clanInfoParts.push(part);
}
