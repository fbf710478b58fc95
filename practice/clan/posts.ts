// Companies come into clans, rise in them and go.
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { ClanPosition, PostChange } from '../../src/core/shared/clanTypes.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { company } from '../company.ts';
import { DAY, happened, incomeToTell, kindOf, MsgRule, type Player, sendMail } from '../kit/index.ts';
import type { Argument } from '../kit/mail.ts';
import { CLAN_DISTRICT } from '../land/ground.ts';
import { releaseLand } from '../land/holdings.ts';
import { clearRedPoint } from '../redPoints.ts';
import { who } from '../social/chat.ts';
import { type Clan, clans, clanSetting, findClan, membersOf, ownClan, presidentOf } from './clans.ts';
import { FIRST_CLAN, membership, NO_STANDING } from './membership.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    clanJoined: { clan_id: number };
    /** Told while he is still a member. */
    clanLeft: { clan_id: number; isExpelled: boolean };
  }
}

/** The clan that the tycoon leads. */
const HOME_CLAN = FIRST_CLAN + 6;
const { ClanVerify, ClanRules, ClanOfficialWelfare, ClanSilverExchange, ClanJoin } = RedPointType;

/** When a clan writes to a member by itself. */
export enum Occasion {
  Joined = 1,
  Appointed,
  Dismissed,
  Expelled,
}

export function writeOn(occasion: Occasion, clan: Clan, member: Player): void {
  const letter = clan.autoMails.find(({ type, auto }) => type === occasion && auto);
  if (letter) writeTo(member, clan.name, letter.mail ?? '', presidentOf(member.world, clan));
}

export function writeTo(member: Player, title: string, content: string, from?: Player): void {
  if (kindOf(member) === 'rival') return;
  sendMail(member, SecretaryType.MClanMail, { title, brief: [title], detail: [content], from, isOfClan: true });
}

export function remind(member: Player, type: SecretaryType, ...detail: Argument[]): void {
  if (kindOf(member) !== 'rival') sendMail(member, type, { detail });
}

/** Tells the others in his clan of him. */
export function remindFellows(member: Player, type: SecretaryType, ...detail: Argument[]): void {
  const clan = findClan(member.world, membership(member).clan_id);
  const fellows = clan ? membersOf(member.world, clan).filter((other) => other !== member) : [];
  for (const fellow of fellows) remind(fellow, type, ...who(member), ...detail);
}

/** Has these members ask for their clan again. */
export function tellChanged(members: readonly Player[]): void {
  for (const member of members) member.push('GResClanSendMessage', { rid: member.role.rid, state: PostChange.Changed });
}

/** The others in his clan see at once what he has changed. */
export const tellFellows = (member: Player): void =>
  tellChanged(membersOf(member.world, ownClan(member)).filter((other) => other !== member));

/** Each member's card names the clan too. */
export function relabel(officer: Player, clan: Clan): void {
  for (const member of membersOf(officer.world, clan)) {
    Object.assign(membership(member), { clan_name: clan.name, clan_head: clan.head });
  }
  tellFellows(officer);
}

export function enrol(player: Player, clan: Clan, position = ClanPosition.Member): void {
  const { id: clan_id, name: clan_name, head: clan_head } = clan;
  const join_time = player.seconds;
  Object.assign(membership(player), NO_STANDING, { clan_id, clan_name, clan_head, position, join_time });
  for (const other of clans(player.world).list) {
    other.applicants = other.applicants.filter((rid) => rid !== player.role.rid);
  }
  writeOn(Occasion.Joined, clan, player);
  tellFellows(player);
  happened(player, 'clanJoined', { clan_id });
}

/** A new president's forerunner becomes a vice president. */
export function appoint(member: Player, post: ClanPosition): void {
  if (post === ClanPosition.President) {
    for (const other of membersOf(member.world, ownClan(member)).map(membership)) {
      if (other.position === post) other.position = ClanPosition.VicePresident;
    }
    remindFellows(member, SecretaryType.RClanPresidentReplace);
  }
  membership(member).position = post;
}

/** His blocks in the district stay behind. A president is followed by the next in rank; the last one ends the clan. */
export function leave(player: Player, isExpelled = false): void {
  const { world } = player;
  const clan = ownClan(player);
  happened(player, 'clanLeft', { clan_id: clan.id, isExpelled });
  const holdings = company(player);
  for (const land of holdings.lands.filter(({ map_type }) => map_type === CLAN_DISTRICT)) {
    releaseLand(player, holdings, land);
  }
  const { position, member_level } = membership(player);
  const barredUntil = player.seconds + clanSetting('Join_Leave_CD');
  Object.assign(membership(player), NO_STANDING, { last_clan_id: clan.id, barredUntil });
  for (const dot of [ClanVerify, ClanRules, ClanOfficialWelfare, ClanSilverExchange, ClanJoin]) {
    clearRedPoint(player, dot);
  }

  const remaining = membersOf(world, clan);
  if (!remaining.length) clans(world).list = clans(world).list.filter(({ id }) => id !== clan.id);
  else if (position === ClanPosition.President) {
    appoint(remaining[0], position);
    clan.impeachment = null;
  }
  tellChanged(remaining);
  if (!player.line) return;
  const standing = { clan_title: member_level, clan_level: clan.level, clan_position: position, landmark_addition: 0 };
  player.push('GResEIClanExit', { expected_income_info: { expected_income: incomeToTell(player) }, ...standing });
}

/** `why` heads the reminder. */
export function expel(member: Player, why = ''): void {
  const clan = ownClan(member);
  const news = { rid: member.role.rid, state: PostChange.Expel };
  for (const listener of membersOf(member.world, clan)) listener.push('GResClanSendMessage', news);
  const detail = [[MsgRule.ClanId, clan.id] as const, clan.name];
  if (kindOf(member) !== 'rival') sendMail(member, SecretaryType.RClanBeKicked, { title: why, detail });
  writeOn(Occasion.Expelled, clan, member);
  leave(member, true);
}

/** Makes a company a member of long standing in that post: the tycoon's past, and where samples and tests begin. */
export function seatAs(player: Player, post: ClanPosition, clanId = HOME_CLAN): Clan {
  const clan = findClan(player.world, clanId)!;
  if (membership(player).clan_id !== clanId) enrol(player, clan);
  const wasPresident = membership(player).position === ClanPosition.President;
  if (wasPresident) membership(membersOf(player.world, clan)[1]).position = ClanPosition.President;
  appoint(player, post);
  membership(player).join_time = player.seconds - 30 * DAY;
  return clan;
}
