// A season from the call for teams to the prizes: a long time to sign up, then rounds of three minutes.
import type { TeamWarStage } from '../../data/schema/messages.d.ts';
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { ACCOUNT_TIME, TIE_BOUTS, WAR_GROUPS } from '../../src/crosswar/team/stages.ts';
import { runs } from '../activity/timetable.ts';
import { guestId } from '../contest/guests.ts';
import { diceFor, due, HOUR, kindOf, MINUTE, named, type Player, sendMail, table, takesTurns } from '../kit/index.ts';
import { announce, Notice } from '../social/chat.ts';
import { attackersTake, boutById, fightBout, playMatch } from './bouts.ts';
import { dropApplicants, fillUp, foundTeam, homeServer, seedLocalTeams, sendInvitation } from './teams.ts';
import {
  addTeam,
  companyOf,
  freshSeason,
  ownTeam,
  Round,
  setting,
  standings,
  type Team,
  TEAM_SIZE,
  teamById,
  tellTeam,
  war,
} from './war.ts';

const LENGTH = { apply: 12 * HOUR, lastCall: 5, round: 3 * MINUTE, prizes: 10 * MINUTE };
/** Seconds after a round's end: the screens turn to the next round, and then that begins. */
const BREAK = { turn: 25, start: 30 };
const FIELD = 24;
const FAR_SERVERS = 4;
/** What the computer's teams end on, best first. Whoever plays all his matches passes enough of them. */
const LADDER = {
  groups: [54, 42, 28, 11, 8, 5],
  race: [52, 46, 42, 36, 30, 24, 18, 9, 9, 8, 8, 7, 6, 5, 4, 3],
};
/** Places of the points race, from 0, so paired that the best two can meet only in the final. */
const SEEDING = [0, 7, 3, 4, 1, 6, 2, 5];
/** By the last place that gets it: the row of the rewards' table, and the mail. */
const PRIZES = [
  [1, 1, SecretaryType.MChampionBattle],
  [2, 2, SecretaryType.MRunnerUpRewardBattle],
  [4, 3, SecretaryType.MFourRewardBattle],
  [8, 3, SecretaryType.MEightRewardBattle],
] as const;

/** By the round that has ended: what a team is told that goes on, and one that is out. */
const VERDICTS: Partial<Record<Round, [SecretaryType, SecretaryType]>> = {
  [Round.SecondGroups]: [SecretaryType.RCWGroupUp, SecretaryType.RCWGroupWeed],
  [Round.Points]: [SecretaryType.RCWPointUp, SecretaryType.RCWPointWeed],
  [Round.Quarter]: [SecretaryType.RCWEightUp, SecretaryType.RCWEightWeed],
  [Round.Semi]: [SecretaryType.RCWFourUp, SecretaryType.RCWFourWeed],
  [Round.Final]: [SecretaryType.RCWChampion, SecretaryType.RCWSecond],
};

const teamWar = runs(ActivityTyps.CrossWar);
/** One that has been called goes on to its end. */
const isCalled = takesTurns(['sales', 'winter', 'fairs', 'games'], 'CrossWarBtn');

function timetable(start: number, applyEnd: number): TeamWarStage[] {
  const rows: TeamWarStage[] = [];
  for (let round = Round.Apply; round <= Round.Prizes; round++) {
    const startTime = round ? rows[round - 1].endTime + BREAK.start : start;
    const endTime = round ? startTime + (round === Round.Prizes ? LENGTH.prizes : LENGTH.round) : applyEnd;
    rows.push({ type: round + 1, startTime, endTime, transformTime: endTime + BREAK.turn });
  }
  return rows;
}

function setTimetable(player: Player, rows: TeamWarStage[]): void {
  war(player).rows = rows;
  for (const step of [roundBegins, boutIsDue, roundSettles]) step.cancel(player);
  for (const [round, { startTime, endTime }] of rows.entries()) {
    if (round > Round.Apply) roundBegins.at(player, startTime, { round });
    // A second late, so that no client whose clock lags is told while it still counts the results.
    if (round < Round.Prizes) roundSettles.at(player, endTime + ACCOUNT_TIME + 1, { round });
    if (round < Round.Quarter || round > Round.Final) continue;
    for (let number = 1; number <= TIE_BOUTS; number++) {
      boutIsDue.at(player, startTime + ((endTime - startTime) * number) / TIE_BOUTS, { round, number });
    }
  }
}

/** A team stays together from one season to the next. */
export function beginSeason(player: Player): void {
  const [state, old] = [war(player), ownTeam(player)];
  Object.assign(state, freshSeason(), { season: state.season + 1 });
  setTimetable(player, timetable(player.seconds, player.seconds + LENGTH.apply));
  if (old) addTeam(player, old.name, old.server, [...old.members], old.rule).leader = old.leader;
  seedLocalTeams(player);
  if (old) followLeader(player);
  if (player.world.isLively) callArrives.after(player, MINUTE, {});
}

/** Begins a season where one is due, and says whether it did. */
export function keepSeason(player: Player): boolean {
  const { rows, season } = war(player);
  const isRunning = player.seconds <= (rows.at(-1)?.transformTime ?? 0);
  if (isRunning || !teamWar.isOn(player) || !isCalled(player)) return false;
  if (player.role.company_level < setting('Open_Level')) return false;
  beginSeason(player);
  if (!season && kindOf(player) === 'tycoon') foundTeam(player, named(`war.team.${FIELD + 1}`));
  return true;
}

const callArrives = due('team-war-call', (player) => {
  sendMail(player, SecretaryType.RStartBattle);
  sendInvitation(player);
});

/** Nobody else is waited for: the entries close at once. */
export function signUp(player: Player, team: Team): void {
  const state = war(player);
  team.group = state.season % WAR_GROUPS;
  dropApplicants(player);
  setTimetable(player, timetable(state.rows[Round.Apply].startTime, player.seconds + LENGTH.lastCall));
  player.push('GResCSWStageInfo', { stage_times: state.rows });
}

/** A rival who leads the player's team fills it and signs it up. */
export function followLeader(player: Player): void {
  leaderSignsUp.cancel(player);
  if (player.world.isLively) leaderSignsUp.after(player, MINUTE, {});
}

const leaderSignsUp = due('team-war-leader-signs-up', (player) => {
  const team = ownTeam(player);
  const isTooLate = player.seconds >= war(player).rows[Round.Apply].endTime;
  if (!team || team.leader === player.role.rid || team.group !== null || isTooLate) return;
  fillUp(player, team);
  signUp(player, team);
  tellTeam(player);
});

// ── The races ──────────────────────────────────────────────────────────────────────────────────────────────────────

/** Fills the groups: the local teams first, then those of other servers. */
function drawGroups(player: Player): void {
  const [state, own] = [war(player), ownTeam(player)];
  const dice = diceFor('team-war-draw', state.season);
  const pool = dice.shuffled(
    player.world.rivals.map(({ role }) => role.rid).filter((rid) => !own?.members.includes(rid)),
  );
  const isLarge = (rid: number): boolean => companyOf(player, rid).role.company_level >= setting('Open_Level');
  // A small company leads a team only where the large ones do not suffice.
  pool.sort((a, b) => Number(isLarge(b)) - Number(isLarge(a)));
  const others = () => state.teams.filter(({ tid }) => tid !== own?.tid);
  const wanted = FIELD - (own && own.group !== null ? 1 : 0);
  const names = Array.from({ length: FIELD }, (_, n) => named(`war.team.${n + 1}`));
  for (const leader of pool.filter((rid) => !others().some((team) => team.leader === rid))) {
    if (others().length >= wanted) break;
    const name = names.find((one) => !others().some((team) => team.name === one))!;
    addTeam(player, name, named(`war.server.${2 + (state.teams.length % FAR_SERVERS)}`), [guestId(leader)]);
  }
  for (const team of dice.shuffled(others())) {
    const more = dice.shuffled(pool.filter(isLarge)).map((rid) => (team.server === homeServer() ? rid : guestId(rid)));
    team.members = [...new Set([...team.members, ...more])].slice(0, TEAM_SIZE);
    const sizes = Array.from({ length: WAR_GROUPS }, (_, n) => state.teams.filter(({ group }) => group === n).length);
    const group = sizes.indexOf(Math.min(...sizes));
    const place = others().filter((other) => other.group === group).length;
    Object.assign(team, { group, points: { groups: (LADDER.groups[place] ?? 1) - (place < 3 ? group : 0), race: 0 } });
  }
  for (const team of state.teams) if (team.group !== null) team.reached = Round.SecondGroups;
}

/** Ranks a race, sends the best on, and pays the player for his team's points. */
function closeRace(
  player: Player,
  group: number | undefined,
  places: number,
  next: Round,
  mail: SecretaryType,
): Team[] {
  const ranked = standings(player, group);
  for (const [place, { team, score }] of ranked.entries()) {
    Object.assign(team, { rank: place + 1 }, place < places ? { reached: next } : { isOut: true });
    if (!team.members.includes(player.role.rid)) continue;
    const earned = table('AllServersPointReward').findLast(({ NeedPoint }) => NeedPoint <= score);
    if (earned) sendMail(player, mail, { detail: [team.rank], goods: earned.Reward });
  }
  return ranked.slice(0, places).map(({ team }) => team);
}

function closeGroups(player: Player): void {
  const places = setting('First_Round_Advance_Team');
  const through = Array.from({ length: WAR_GROUPS }, (_, group) =>
    closeRace(player, group, places, Round.Points, SecretaryType.MGroupRewardBattle),
  );
  const others = through.flat().filter(({ members }) => !members.includes(player.role.rid));
  for (const [place, team] of others.sort((a, b) => a.rank - b.rank).entries())
    team.points.race = LADDER.race[place] ?? 1;
}

/** The matches of a leader who is not at the screen, spread over the round. */
function planMatches(player: Player, round: Round): void {
  const { startTime, endTime } = war(player).rows[round];
  const count = matchesOf(round);
  for (let n = 1; n <= count; n++)
    leaderFights.at(player, Math.floor(startTime + ((endTime - startTime) * n) / (count + 1)), {});
}

const matchesOf = (round: Round): number =>
  setting(round === Round.Points ? 'Second_Round_Battle_Times' : 'First_Round_Battle_Times');

const leaderFights = due('team-war-leader-fights', (player) => {
  const team = ownTeam(player);
  if (!team || team.isOut || war(player).matchesLeft <= 0) return;
  playMatch(player, team);
  tellTeam(player);
});

// ── The knock-out ──────────────────────────────────────────────────────────────────────────────────────────────────

function pair(player: Player, round: Round, teams: Team[]): void {
  for (let n = 0; n + 1 < teams.length; n += 2) {
    war(player).ties.push({ round, teams: [teams[n].tid, teams[n + 1].tid], bouts: [] });
  }
}

const tiesOf = (player: Player, round: Round) => war(player).ties.filter((tie) => tie.round === round);

/** The bouts that each side of a tie has won. */
export function boutsWon(player: Player, bouts: readonly number[]): [number, number] {
  const won = bouts.filter((id) => attackersTake(player, boutById(player, id))).length;
  return [won, bouts.length - won];
}

const boutIsDue = due('team-war-bout', (player, { round, number }: { round: Round; number: number }) => {
  for (const { teams, bouts } of tiesOf(player, round)) {
    const [attacker, defender] = teams.map((tid) => teamById(player, tid)!);
    bouts.push(fightBout(player, round, attacker, defender, number).id);
  }
});

function closeTies(player: Player, round: Round): void {
  const ties = tiesOf(player, round);
  const winners = ties.map(({ teams, bouts }, n) => {
    const [left, right] = boutsWon(player, bouts);
    const [winner, loser] = (left > right ? teams : teams.toReversed()).map((tid) => teamById(player, tid)!);
    Object.assign(winner, { rank: n + 1, reached: Math.min(round + 1, Round.Final) });
    Object.assign(loser, { rank: ties.length + n + 1, isOut: true });
    for (const team of round === Round.Final ? [winner, loser] : [loser]) givePrize(player, team);
    return winner;
  });
  pair(player, round + 1, winners);
}

function givePrize(player: Player, team: Team): void {
  if (!team.members.includes(player.role.rid)) return;
  const [, type, mail] = PRIZES.find(([lastPlace]) => team.rank <= lastPlace)!;
  sendMail(player, mail, { goods: table('AllServersRankReward').find(({ Type }) => Type === type)!.Reward });
}

/** The last eight, the best first: each by its server, its name and its first four. */
function sendResults(player: Player): void {
  const detail = war(player)
    .teams.filter(({ reached }) => reached >= Round.Quarter)
    .sort((a, b) => a.rank - b.rank)
    .flatMap(({ server, name, members }) => [
      server,
      name,
      ...members.slice(0, 4).map((rid) => companyOf(player, rid).role.nick),
    ]);
  sendMail(player, SecretaryType.MCWResult, { detail });
}

// ── The clock ──────────────────────────────────────────────────────────────────────────────────────────────────────

const roundBegins = due('team-war-round-begins', (player, { round }: { round: Round }) => {
  const team = ownTeam(player);
  if (round <= Round.Points && team && team.group !== null && !team.isOut) {
    Object.assign(war(player), { matchesLeft: matchesOf(round), purchases: 0 });
    if (team.leader === player.role.rid) announce([player], Notice.WarRound, [LENGTH.round / MINUTE]);
    else planMatches(player, round);
  }
  tellTeam(player);
});

const roundSettles = due('team-war-round-settles', (player, { round }: { round: Round }) => {
  const team = ownTeam(player);
  const hasEntered = team !== undefined && team.group !== null;
  const verdicts = hasEntered && !team.isOut && VERDICTS[round];
  if (round === Round.Apply) {
    dropApplicants(player);
    drawGroups(player);
  } else if (round === Round.SecondGroups) {
    closeGroups(player);
  } else if (round === Round.Points) {
    const best = closeRace(player, undefined, SEEDING.length, Round.Quarter, SecretaryType.MPointRewardBattle);
    pair(
      player,
      Round.Quarter,
      SEEDING.map((place) => best[place]),
    );
  } else if (round >= Round.Quarter) {
    closeTies(player, round);
  }
  if (verdicts) sendMail(player, verdicts[Number(team.isOut)], { detail: round < Round.Quarter ? [team.rank] : [] });
  if (hasEntered && round === Round.Final) sendResults(player);
  tellTeam(player);
});

// ── For samples and tests ──────────────────────────────────────────────────────────────────────────────────────────

/** A full team under the player's lead, in a season that has just begun. */
export function gatherTeam(player: Player): Team {
  beginSeason(player);
  const team = addTeam(player, named(`war.team.${FIELD + 1}`), homeServer(), [player.role.rid]);
  fillUp(player, team);
  return team;
}

/** A season that began so long ago that it is now so far into this round. Its team has played every match till then. */
export function seasonAt(player: Player, round: Round, seconds: number, { plays = true } = {}): void {
  const ago = timetable(0, LENGTH.lastCall)[round].startTime + seconds;
  player.world.at(player.world.now() - ago * 1000, () => {
    signUp(player, gatherTeam(player));
    for (let past = Round.FirstGroups; plays && past < round && past <= Round.Points; past++) planMatches(player, past);
  });
}
