// The daily team fight: who is in which team today, and how a team fares against its chapter.
import type { GveDuellist, GResBattle } from '../../data/schema/messages.d.ts';
import { isOpenDay, isOpenNow, setting } from '../activity/dailyHours.ts';
import { attackerWon, computerSide, fight, keepBattle, keptBattle, sideOf, strengthOfSide } from '../contest/battle.ts';
import {
  corner,
  daily,
  dayOf,
  diceFor,
  give,
  type Goods,
  kindOf,
  MoneyEvent,
  MsgRule,
  type Player,
  refuse,
  sendMail,
  table,
} from '../kit/index.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { VerifyAutoType } from '../../src/crosswar/team/stages.ts';

export const TEAM_SIZE = 5;
const MOST_APPLICANTS = 5;
const PAID_FIGHTS = 3;
const KEPT_FIGHTS = 20;

export interface FightTeam {
  id: number;
  chapter: number;
  leader: number;
  /** In the order in which they fight. */
  members: number[];
  rule: VerifyAutoType;
  applicants: number[];
  hasNewApplicants: boolean;
}

interface Fought {
  record_id: number;
  guanqia_id: number;
  win: boolean;
  /** 0 when it paid. */
  reward_tag: number;
  time: number;
  att_roles: GveDuellist[];
  def_roles: GveDuellist[];
  /** Where each of the five duels is kept. */
  battles: number[];
}

/** Everybody starts the day without a team. */
export const day = daily('fight-teams', () => ({ isCalled: false, teams: [] as FightTeam[] }));
export const today = daily('team-fight', () => ({
  /** The teams that the player has asked to join. */
  asked: [] as number[],
  paid: 0,
}));
export const fought = corner('team-fights', () => ({ list: [] as Fought[] }));

const { Auto, Manual, Ban } = VerifyAutoType;
/** The rivals' teams of each chapter: one of each kind. */
const RIVAL_TEAMS = [
  [3, Auto],
  [2, Manual],
  [2, Ban],
  [5, Manual],
] as const;

export const chapterOf = (type: number) =>
  table('DailyGve').find(({ Type }) => Type === type) ?? refuse('refused.fight.gone');

export const companyOf = (player: Player, rid: number): Player => player.world.playerOf(rid)!;
const levelOf = (player: Player, rid: number): number => companyOf(player, rid).role.company_level;
export const strengthOf = (player: Player, rid: number): number => strengthOfSide(sideOf(companyOf(player, rid)));

export function requireOpen(player: Player): void {
  const isOpen = isOpenNow(player, 'Daily_Gve_Time') && isOpenDay(player, 'Daily_Gve_Date_For_Week');
  if (!isOpen || player.role.company_level < setting('Daily_Gve_Open_Level')) refuse('refused.fight.closed');
}

// ── Teams ──────────────────────────────────────────────────────────────────────────────────────────────────────────

/** The members who are no rivals. */
export const playersIn = ({ world }: Player, { members }: FightTeam): Player[] =>
  members.flatMap((rid) => world.playerOf(rid) ?? []).filter((member) => kindOf(member) !== 'rival');

/** All teams of the day; the rivals' are formed at the first look. */
export function teamsOf(player: Player): FightTeam[] {
  const state = day(player.world);
  if (state.isCalled) return state.teams;
  state.isCalled = true;
  const dice = diceFor('team-fight', dayOf(player.world.seconds));
  for (const { Type, NeedLevel } of table('DailyGve')) {
    const large = player.world.rivals.map(({ role }) => role.rid).filter((rid) => levelOf(player, rid) >= NeedLevel);
    const pool = dice.shuffled(large);
    for (const [place, [size, rule]] of RIVAL_TEAMS.entries()) {
      // Few are large enough for the high chapters, so that some are in several teams there.
      const members = [...pool.slice(place), ...pool.slice(0, place)].slice(0, size);
      state.teams.push(newTeam(player, Type, members, rule));
    }
  }
  return state.teams;
}

const newTeam = ({ world }: Player, chapter: number, members: number[], rule: VerifyAutoType): FightTeam => ({
  id: world.newId(),
  chapter,
  leader: members[0],
  members,
  rule,
  applicants: [],
  hasNewApplicants: false,
});

export const ownTeam = (player: Player) => teamsOf(player).find(({ members }) => members.includes(player.role.rid));
export const isFull = ({ members }: FightTeam): boolean => members.length >= TEAM_SIZE;

export const teamById = (player: Player, id: number): FightTeam =>
  teamsOf(player).find((team) => team.id === id) ?? refuse('refused.fight.gone');

export function ledTeam(player: Player): FightTeam {
  const team = ownTeam(player);
  return team?.leader === player.role.rid ? team : refuse('refused.fight.notLeader');
}

/** Companies that are large enough for this team and not in it, those that fit it best first. */
export const freeAgents = (player: Player, { chapter, members }: FightTeam): number[] =>
  player.world.rivals
    .map(({ role }) => role.rid)
    .filter((rid) => levelOf(player, rid) >= chapterOf(chapter).NeedLevel && !members.includes(rid))
    .sort((a, b) => levelOf(player, a) - levelOf(player, b));

/** Without a team its chapter is 0. */
export function teamMessage(player: Player) {
  const team = ownTeam(player);
  if (!team) return { guanqia_id: 0, team_id: 0, leader_rid: 0, list: [], new_apply: 0, auto_tag: 0 };
  const list = team.members.map((rid) => {
    const { nick, head } = companyOf(player, rid).role;
    return { rid, nick, score: strengthOf(player, rid), head_img: head };
  });
  const new_apply = Number(team.leader === player.role.rid && team.hasNewApplicants);
  return {
    guanqia_id: team.chapter,
    team_id: team.id,
    leader_rid: team.leader,
    list,
    new_apply,
    auto_tag: team.rule,
  };
}

/** Brings the team into view: only after it has changed. */
export function tellTeam(player: Player, team = ownTeam(player)): void {
  player.push('GResGveMyTeam', teamMessage(player));
  if (team) tellFellows(player, team);
}

export function tellFellows(player: Player, team: FightTeam): void {
  for (const fellow of playersIn(player, team)) {
    if (fellow !== player) fellow.push('GResGveMyTeam', teamMessage(fellow));
  }
}

export function foundTeam(player: Player, chapter: number): FightTeam {
  const team = newTeam(player, chapter, [player.role.rid], Manual);
  teamsOf(player).push(team);
  today(player).asked = [];
  return team;
}

export function admit(player: Player, team: FightTeam, rid: number): void {
  if (isFull(team)) refuse('refused.fight.full');
  const newcomer = companyOf(player, rid);
  // Rivals are too few for one team each.
  const isTaken = kindOf(newcomer) === 'rival' ? team.members.includes(rid) : ownTeam(newcomer);
  if (isTaken) refuse('refused.fight.taken');
  team.members.push(rid);
  team.applicants = team.applicants.filter((one) => one !== rid);
}

/** So many rivals answer a call: they join at once where they may, and ask elsewhere. */
export function answerCall(player: Player, count: number): void {
  const team = ledTeam(player);
  if (team.rule === Ban || isFull(team)) return;
  const callers = freeAgents(player, team).filter((rid) => !team.applicants.includes(rid));
  for (const rid of callers.slice(0, count)) {
    if (team.rule === Auto) {
      if (!isFull(team)) admit(player, team, rid);
    } else apply(team, rid);
  }
  tellTeam(player);
}

export function apply(team: FightTeam, rid: number): void {
  if (team.applicants.includes(rid) || team.applicants.length >= MOST_APPLICANTS) return;
  team.applicants.push(rid);
  team.hasNewApplicants = true;
}

/** A leader who goes hands over to the next in line; the last one takes the team along. */
export function dropMember(player: Player, team: FightTeam, rid: number): void {
  const state = day(player.world);
  team.members = team.members.filter((one) => one !== rid);
  if (!team.members.length) state.teams = state.teams.filter(({ id }) => id !== team.id);
  else if (team.leader === rid)
    Object.assign(team, { leader: team.members[0], applicants: [], hasNewApplicants: false });
}

export function sendInvitation(player: Player): void {
  const fits = (team: FightTeam): boolean =>
    team.rule === Manual && !isFull(team) && chapterOf(team.chapter).NeedLevel <= player.role.company_level;
  const team = teamsOf(player).find(fits);
  if (team && !ownTeam(player)) invite(player, team);
}

export function invite(player: Player, team: FightTeam): void {
  const from = companyOf(player, team.leader);
  sendMail(player, SecretaryType.MGVEInvite, {
    from,
    detail: [[MsgRule.RoleId, team.leader], from.role.nick],
    hidden: [team.id],
  });
}

// ── Fights ─────────────────────────────────────────────────────────────────────────────────────────────────────────

export const paidFightsLeft = (player: Player): number => Math.max(0, PAID_FIGHTS - today(player).paid);

/** The chapter's five take turns, so that each day another one comes first. */
function opponents(player: Player, chapter: number) {
  const { ScoreRange, ...scores } = chapterOf(chapter);
  const rows = table('DailyGveNpc').filter(({ Type }) => Type === chapter);
  const day = new Date(player.seconds * 1000).getDay();
  return rows.map((_, place) => {
    const row = rows[(place + day) % rows.length];
    const percent = ScoreRange[row.Index - 1] / 100;
    const side = Object.fromEntries(
      Array.from({ length: 7 }, (__, seat) => seat).flatMap((seat) => [
        [`NPC0${seat}`, Math.round(Number(scores[`Npc0${seat}Score` as 'Npc00Score']) * percent)],
        [`NPC0${seat}Id`, row[`Npc0${seat}Id` as 'Npc00Id']],
        [`NPC0${seat}Surname`, seat ? row[`Npc0${seat}Surname` as 'Npc01Surname'] : 0],
      ]),
    );
    return { nick: row.Npc00Name, head: row.Npc00Id, side: computerSide(side) };
  });
}

/** Five duels in the order of the line-ups. A win pays each player while his count of the day lasts: the leader at once. */
export function fightChapter(player: Player, team: FightTeam): Fought {
  if (!isFull(team)) refuse('refused.fight.notFull');
  const rivals = opponents(player, team.chapter);
  const duels: GResBattle[] = team.members.map((rid, place) =>
    fight(sideOf(companyOf(player, rid)), rivals[place].side),
  );
  const win = duels.filter(attackerWon).length > TEAM_SIZE / 2;
  const record = {
    record_id: player.world.newId(),
    guanqia_id: team.chapter,
    win,
    time: player.seconds,
    att_roles: duels.map((duel, place) => {
      const { rid, nick, head, company_level } = companyOf(player, team.members[place]).role;
      return { rid, nick, head, head_url: 0, company_level, score: duel.atk_point, is_winner: attackerWon(duel) };
    }),
    def_roles: duels.map((duel, place) => {
      const { nick, head } = rivals[place];
      return {
        rid: 0,
        nick,
        head,
        head_url: 0,
        company_level: 0,
        score: duel.def_point,
        is_winner: !attackerWon(duel),
      };
    }),
    battles: duels.map((duel) => keepBattle(player.world, duel)),
  };
  for (const member of playersIn(player, team)) {
    const isPaid = win && paidFightsLeft(member) > 0;
    const { list } = fought(member);
    if (list.unshift({ ...record, reward_tag: Number(!isPaid) }) > KEPT_FIGHTS) list.pop();
    if (!isPaid) continue;
    today(member).paid++;
    const goods = chapterOf(team.chapter).Reward as Goods;
    if (member.role.rid === team.leader) give(member, goods, MoneyEvent.ClanGve);
    else sendMail(member, SecretaryType.MGVEAward, { detail: [team.chapter], goods });
  }
  return fought(player).list[0];
}

export const fightById = (player: Player, id: number): Fought =>
  fought(player).list.find(({ record_id }) => record_id === id) ?? refuse('refused.noSuchBattle');

export function duelOf(player: Player, { att_roles, battles }: Fought, rid: number): GResBattle {
  const place = att_roles.findIndex((one) => one.rid === rid);
  return keptBattle(player.world, battles[place] ?? refuse('refused.noSuchBattle'));
}

/** For samples and tests: a full team under the player's lead. */
export function gatherFighters(player: Player, chapter = 1): FightTeam {
  const team = foundTeam(player, chapter);
  for (const rid of freeAgents(player, team).slice(0, TEAM_SIZE - 1)) admit(player, team, rid);
  return team;
}
