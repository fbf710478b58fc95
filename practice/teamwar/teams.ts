// Before the war: who is in which team.
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { VerifyAutoType } from '../../src/crosswar/team/stages.ts';
import { diceFor, MsgRule, named, type Player, refuse, sendMail } from '../kit/index.ts';
import { clearRedPoint, raiseRedPoint } from '../redPoints.ts';
import {
  addTeam,
  companyOf,
  ownTeam,
  Round,
  runningRound,
  setting,
  type Team,
  TEAM_SIZE,
  teamWith,
  war,
} from './war.ts';

const { Auto, Manual, Ban } = VerifyAutoType;
/** The teams of the player's own server: how many each has, and how one gets in. */
const LOCAL_TEAMS = [
  [4, Auto],
  [3, Manual],
  [2, Auto],
  [5, Manual],
  [2, Ban],
] as const;
export const MOST_APPLICANTS = 5;

export const homeServer = (): string => named('server.1');
export const isFull = (team: Team): boolean => team.members.length >= TEAM_SIZE;

/** Teams change only before they have signed up. */
export const isForming = (player: Player): boolean =>
  runningRound(player) === Round.Apply && (ownTeam(player)?.group ?? null) === null;

export function requireForming(player: Player): void {
  if (!isForming(player)) refuse(runningRound(player) === Round.Apply ? 'refused.war.signedUp' : 'refused.war.closed');
}

export function ledTeam(player: Player): Team {
  const team = ownTeam(player);
  return team?.leader === player.role.rid ? team : refuse('refused.war.notLeader');
}

/** The rivals who are large enough for the war and have no team, the largest first. */
export const freeAgents = (player: Player): number[] =>
  player.world.rivals
    .filter(({ role }) => role.company_level >= setting('Open_Level') && !teamWith(player, role.rid))
    .sort((a, b) => b.role.company_level - a.role.company_level)
    .map(({ role }) => role.rid);

/** Of the rivals without a team, every third stays free, and so can be won for the player's. */
export function seedLocalTeams(player: Player): void {
  const pool = diceFor('team-war', war(player).season).shuffled(freeAgents(player).filter((_, n) => n % 3));
  for (const [n, [size, rule]] of LOCAL_TEAMS.entries()) {
    const members = pool.splice(0, size);
    if (members.length) addTeam(player, named(`war.team.${n + 1}`), homeServer(), members, rule);
  }
}

export function foundTeam(player: Player, name: string): Team {
  const team = addTeam(player, name, homeServer(), [player.role.rid]);
  war(player).asked = [];
  // Large ones and small ones, so that there is something to choose.
  const applicants = freeAgents(player).filter((_, n) => n % 2 === 0);
  for (const rid of applicants.slice(0, MOST_APPLICANTS)) addApplicant(player, rid);
  return team;
}

export function addApplicant(player: Player, rid: number): void {
  war(player).applicants.push(rid);
  raiseRedPoint(player, RedPointType.CrossWarApplyGroup);
}

export function dropApplicants(player: Player, only?: number): void {
  const state = war(player);
  state.applicants = only ? state.applicants.filter((rid) => rid !== only) : [];
  if (!state.applicants.length) clearRedPoint(player, RedPointType.CrossWarApplyGroup);
}

export function admit(player: Player, team: Team, rid: number): void {
  if (isFull(team)) refuse('refused.war.full');
  if (teamWith(player, rid)) refuse('refused.war.taken');
  team.members.push(rid);
  dropApplicants(player, rid);
}

export function fillUp(player: Player, team: Team): void {
  for (const rid of freeAgents(player).slice(0, TEAM_SIZE - team.members.length)) admit(player, team, rid);
}

/** A leader who goes hands over to the next in line; the last one takes the team along. */
export function leaveTeam(player: Player, team: Team): void {
  const state = war(player);
  team.members = team.members.filter((rid) => rid !== player.role.rid);
  if (!team.members.length) state.teams = state.teams.filter(({ tid }) => tid !== team.tid);
  else if (team.leader === player.role.rid) team.leader = team.members[0];
  dropApplicants(player);
}

export function sendInvitation(player: Player): void {
  const team = war(player).teams.find((one) => one.rule === Manual && !isFull(one));
  if (!team || ownTeam(player)) return;
  const from = companyOf(player, team.leader);
  sendMail(player, SecretaryType.MGetInviteBattle, { from, detail: [[MsgRule.RoleId, team.leader], from.role.nick] });
}
