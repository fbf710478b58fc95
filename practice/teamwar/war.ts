// What is kept of the team war. Every company has a season of its own, so that nobody waits for a calendar.
import type { TeamWarStage, WarTeam } from '../../data/schema/messages.d.ts';
import { VerifyAutoType } from '../../src/crosswar/team/stages.ts';
import { type Side, sideOf, strengthOfSide } from '../contest/battle.ts';
import { contender } from '../contest/guests.ts';
import { corner, type Player, settingIn } from '../kit/index.ts';

export const TEAM_SIZE = 5;

/** The rows of the timetable. On the wire a row's type is one more. */
export enum Round {
  Apply,
  FirstGroups,
  SecondGroups,
  Points,
  Quarter,
  Semi,
  Final,
  Prizes,
}

export interface Team {
  tid: number;
  name: string;
  server: string;
  leader: number;
  /** In the order in which they fight. */
  members: number[];
  rule: VerifyAutoType;
  /** Null until it has signed up. */
  group: number | null;
  /** The player's team earns these; the others come by them evenly, as the clock runs. */
  points: { groups: number; race: number };
  /** The last round it takes part in, as far as is known. */
  reached: Round;
  isOut: boolean;
  rank: number;
}

/** Five duels. Nothing in them is left to chance, so who stood where is all that a replay needs. */
export interface Bout {
  id: number;
  round: Round;
  /** Of the three of a knock-out tie, from 1. */
  number: number;
  time: number;
  teams: [attacker: number, defender: number];
  attackers: number[];
  defenders: number[];
  /** The player's staff of that moment. */
  ownSide: Side | null;
}

export interface Tie {
  round: Round;
  teams: [number, number];
  bouts: number[];
}

export const freshSeason = () => ({
  rows: [] as TeamWarStage[],
  teams: [] as Team[],
  applicants: [] as number[],
  /** The teams that the player has asked to join. */
  asked: [] as number[],
  matchesLeft: 0,
  purchases: 0,
  bouts: [] as Bout[],
  ties: [] as Tie[],
  /** A rival fights a whole season with the staff of its first bout. */
  sides: {} as Record<number, Side>,
});

export const war = corner('team-war', () => ({ season: 0, ...freshSeason() }));

export const setting = (key: string): number => settingIn('AllServersSystem', key);

export const companyOf = (player: Player, rid: number): Player => contender(player.world, rid);
export const strengthOf = (company: Player): number => strengthOfSide(sideOf(company));

export const teamById = (player: Player, id: number) => war(player).teams.find(({ tid }) => tid === id);
export const teamWith = (player: Player, rid: number) => war(player).teams.find(({ members }) => members.includes(rid));
export const ownTeam = (player: Player) => teamWith(player, player.role.rid);

export function addTeam(player: Player, name: string, server: string, members: number[], rule = VerifyAutoType.Manual) {
  const { teams } = war(player);
  const standing = { group: null, points: { groups: 0, race: 0 }, reached: Round.Apply, isOut: false, rank: 0 };
  teams.push({ tid: player.world.newId(), name, server, leader: members[0], members, rule, ...standing });
  return teams.at(-1)!;
}

/** The round whose fighting time it is; none in the breaks. */
export function runningRound(player: Player): Round | null {
  const now = player.seconds;
  const round = war(player).rows.findIndex(({ startTime, endTime }) => startTime <= now && now < endTime);
  return round < 0 ? null : round;
}

export function pointsOf(player: Player, team: Team, race: keyof Team['points']): number {
  if (team.members.includes(player.role.rid)) return team.points[race];
  const { rows } = war(player);
  const [first, last] = race === 'groups' ? [Round.FirstGroups, Round.SecondGroups] : [Round.Points, Round.Points];
  const share = (player.seconds - rows[first].startTime) / (rows[last].endTime - rows[first].startTime);
  return Math.floor(team.points[race] * Math.max(0, Math.min(1, share)));
}

/** The score of the race that the team is in, or was in last. */
export function scoreOf(player: Player, team: Team): number {
  const isPastGroups = team.reached >= Round.Points && player.seconds >= war(player).rows[Round.Points].startTime;
  return pointsOf(player, team, isPastGroups ? 'race' : 'groups');
}

/** The best first: of one group, or without one, of the points race. */
export function standings(player: Player, group?: number): { team: Team; score: number }[] {
  return war(player)
    .teams.filter((team) => (group === undefined ? team.reached >= Round.Points : team.group === group))
    .map((team) => ({ team, score: pointsOf(player, team, group === undefined ? 'race' : 'groups') }))
    .sort((a, b) => b.score - a.score);
}

export function teamMessage(player: Player): WarTeam | null {
  const team = ownTeam(player);
  if (!team) return null;
  const { matchesLeft, purchases } = war(player);
  const roles = team.members.map((rid, place) => {
    const member = companyOf(player, rid);
    const { nick, head } = member.role;
    return { rid, nick, head, head_url: 0, role_score: strengthOf(member), pos: place + 1 };
  });
  return {
    tid: team.tid,
    team_name: team.name,
    leader_id: team.leader,
    roles,
    match_times: matchesLeft,
    boughtTimes: purchases,
    group_id: team.group ?? 0,
    score: scoreOf(player, team),
  };
}

export function tellTeam(player: Player): void {
  player.push('GResCSWUpdateTeamInfo', { team: teamMessage(player) });
}
