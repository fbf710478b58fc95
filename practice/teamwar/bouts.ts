// Team against team: five staff fights, in the order of the line-ups.
import type { GResBattle, WarDuellist } from '../../data/schema/messages.d.ts';
import { attackerWon, fight, type Side, sideOf } from '../contest/battle.ts';
import { guestId } from '../contest/guests.ts';
import { type Player, refuse } from '../kit/index.ts';
import { type Bout, companyOf, ownTeam, Round, runningRound, type Team, TEAM_SIZE, war } from './war.ts';

const POINTS = { forTurningUp: 2, perDuel: 2 };

type Meeting = Pick<Bout, 'attackers' | 'defenders' | 'ownSide'>;

function sideIn(player: Player, { ownSide }: Meeting, rid: number): Side {
  if (ownSide && rid === player.role.rid) return ownSide;
  return (war(player).sides[rid] ??= sideOf(companyOf(player, rid)));
}

export const duelOf = (player: Player, bout: Meeting, place: number): GResBattle =>
  fight(sideIn(player, bout, bout.attackers[place]), sideIn(player, bout, bout.defenders[place]));

/** How many of the five the attackers take. */
export const duelsWon = (player: Player, bout: Meeting): number =>
  bout.attackers.filter((_, place) => attackerWon(duelOf(player, bout, place))).length;

export const attackersTake = (player: Player, bout: Meeting): boolean => duelsWon(player, bout) > TEAM_SIZE / 2;

export const boutById = (player: Player, id: number): Bout =>
  war(player).bouts.find((bout) => bout.id === id) ?? refuse('refused.noSuchBattle');

/** The computer's team turns its line-up from bout to bout; the player's stands as its leader has set it. */
function meet(player: Player, attacker: Team, defender: Team, number = 1): Meeting {
  const { rid } = player.role;
  const turned = ({ members }: Team) => [...members.slice(number - 1), ...members.slice(0, number - 1)];
  const isDefending = defender.members.includes(rid);
  const attackers = isDefending ? turned(attacker) : [...attacker.members];
  const wanted = isDefending ? defender.members : turned(defender);
  // There are fewer rivals than places: who would meet his own company sends a substitute.
  const bench = player.world.rivals
    .map(({ role }) => guestId(role.rid))
    .filter((one) => ![attacker, defender, ownTeam(player)].some((team) => team?.members.includes(one)));
  const defenders = wanted.map((one) => (attackers.includes(one) ? bench.shift()! : one));
  return { attackers, defenders, ownSide: isDefending || attackers.includes(rid) ? sideOf(player) : null };
}

export function fightBout(player: Player, round: Round, attacker: Team, defender: Team, number = 1): Bout {
  const bout: Bout = {
    id: player.world.newId(),
    round,
    number,
    time: player.seconds,
    teams: [attacker.tid, defender.tid],
    ...meet(player, attacker, defender, number),
  };
  war(player).bouts.push(bout);
  return bout;
}

/** The team's race of this moment. */
export function raceOf(player: Player, team: Team): Round {
  const round = runningRound(player) ?? Round.Apply;
  const isOn = round >= Round.FirstGroups && round <= Round.Points && team.group !== null && !team.isOut;
  return isOn ? round : refuse('refused.war.noRace');
}

/** One of the team's matches, against a weaker and a stronger opponent in turn. */
export function playMatch(player: Player, team: Team): Bout {
  const [state, round] = [war(player), raceOf(player, team)];
  if (state.matchesLeft <= 0) refuse('refused.war.noMatches');
  state.matchesLeft--;
  const easiestFirst = state.teams
    .filter(({ tid, group, isOut }) => tid !== team.tid && !isOut && (round === Round.Points || group === team.group))
    .map((other) => ({ other, won: duelsWon(player, meet(player, team, other)) }))
    .sort((a, b) => b.won - a.won);
  const played = state.bouts.length;
  const step = Math.floor(played / 2) % 2;
  const bout = fightBout(player, round, team, easiestFirst.at(played % 2 ? -1 - step : step)!.other);
  team.points[round === Round.Points ? 'race' : 'groups'] +=
    POINTS.forTurningUp + POINTS.perDuel * duelsWon(player, bout);
  return bout;
}

export function boutMessage(player: Player, bout: Bout) {
  const duels = bout.attackers.map((_, place) => duelOf(player, bout, place));
  const duellist = (rid: number, score: number, isWinner: boolean): WarDuellist => {
    const { nick, head, company_level } = companyOf(player, rid).role;
    return { rid, nick, head, head_url: 0, company_level, score, isWinner };
  };
  return {
    type: bout.round + 1,
    recordId: bout.id,
    att_roles: duels.map((duel, place) => duellist(bout.attackers[place], duel.atk_point, attackerWon(duel))),
    def_roles: duels.map((duel, place) => duellist(bout.defenders[place], duel.def_point, !attackerWon(duel))),
  };
}
