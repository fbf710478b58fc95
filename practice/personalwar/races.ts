// The two point races.
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { FINALISTS, PCWST, PointRule } from '../../src/crosswar/personal/stages.ts';
import { attackerWon, fight, sideOf } from '../contest/battle.ts';
import { contender, guestId } from '../contest/guests.ts';
import { diceFor, type Player, sendMail } from '../kit/index.ts';
import {
  addCoins,
  advancing,
  cashCoins,
  freshRace,
  GROUPS,
  isIn,
  MATCHES,
  ownGroup,
  ownRank,
  pointRule,
  record,
  season,
  standings,
  startOf,
  strengthOf,
} from './war.ts';

const RIVALS_IN_GROUP = 8;
const POINTS_FOR_DEFEAT = 1;
enum Verdict {
  Open,
  Promoted,
  Dropped,
}

/**
 * Strengths are worked out once per fighter beforehand, not anew in each comparison.
 */
function strongestFirst(player: Player, rids: number[]): number[] {
  const strengths = new Map(rids.map((rid) => [rid, strengthOf(contender(player.world, rid))]));
  return rids.toSorted((a, b) => strengths.get(b)! - strengths.get(a)!);
}

export function drawGroups(player: Player): void {
  const war = season(player);
  const drawn = diceFor('personal-war', war.start).shuffled(player.world.rivals.map(({ role }) => guestId(role.rid)));
  // Groups count from 1: group 1 gets places 0 to 7 of the draw, group 2 places 8 to 15.
  const groups = GROUPS.map((group) => drawn.slice((group - 1) * RIVALS_IN_GROUP, group * RIVALS_IN_GROUP));
  // The empty field at index 0 lets a group's number serve as its index. In the senior race, which
  // has a single field, index 0 is the one in use.
  war.fields = [[], ...groups.map((rids) => strongestFirst(player, rids))];
}

/** Those who go on from the race that is ending, group by group and the best first. */
function promoted(player: Player): number[] {
  // The stage must still be that of the ending race, as it decides both the groups and how many go
  // on.
  const { stage } = season(player);
  const groups = stage === PCWST.POINT_RACE_CG ? GROUPS : [0];
  return groups.flatMap((group) => standings(player, group).slice(0, advancing(stage))).map(({ rid }) => rid);
}

export function gatherSeniors(player: Player): void {
  // A field lists opponents only, so the player is left out even if he goes on himself. The
  // standings are read before the fresh race replaces the old one.
  const rivals = promoted(player).filter((rid) => rid !== player.role.rid);
  Object.assign(season(player), { fields: [strongestFirst(player, rivals)], race: freshRace() });
}

export function seedFinalists(player: Player): void {
  season(player).seeds = promoted(player).slice(0, FINALISTS);
}

export function settleRace(player: Player): void {
  const war = season(player);
  // Set for those who did not take part as well, since raceRecord reads it to tell an open race
  // from a decided one.
  war.race.is_settle = true;
  if (!isIn(player)) return;
  const rank = ownRank(player);
  if (rank <= advancing(war.stage)) war.reached = war.stage + 1;
  const { NeedPoint, Reward } = pointRule(PointRule.Prize, war.stage);
  // Too few points cost the prize and its mail, but not the promotion, which has been entered
  // above.
  if (war.race.score < NeedPoint) return;
  const type = war.stage === PCWST.POINT_RACE_CG ? SecretaryType.PCWGroupPoint : SecretaryType.PCWSeniorPoint;
  sendMail(player, type, { detail: [rank], goods: cashCoins(player, Reward) });
}

export function raceRecord(player: Player) {
  const { race, reached, stage } = season(player);
  return {
    rank: ownRank(player),
    is_rised: !race.is_settle ? Verdict.Open : reached > stage ? Verdict.Promoted : Verdict.Dropped,
    battle_start: startOf(player) + MATCHES.from,
    battle_end: startOf(player) + MATCHES.until,
    times: race.times,
    bought_times: race.bought_times,
  };
}

/** Weak and strong opponents come in turn, from the two ends of the field. */
export function playMatch(player: Player) {
  const { race, fields, stage } = season(player);
  const field = fields[ownGroup(player)];
  // Two matches share each step. In a field of 8, sorted strongest first, matches 0 to 3 take
  // places 7, 0, 6 and 1; after 16 matches it starts over.
  const nth = (race.fought >> 1) % field.length;
  const opponent = field.at(race.fought % 2 ? nth : -1 - nth)!;
  const battle = fight(sideOf(player), sideOf(contender(player.world, opponent)));
  record(player, opponent, battle);

  const { NeedPoint, Reward } = pointRule(PointRule.Exchange, stage);
  // Must be read before the score changes. Coins are paid for each threshold newly crossed: with
  // NeedPoint 10, going from 8 to 13 pays once, and from 13 to 14 nothing.
  const paidFor = Math.floor(race.score / NeedPoint);
  race.score += attackerWon(battle) ? battle.atk_point : POINTS_FOR_DEFEAT;
  race.fought++;
  race.times--;
  // Sent after the score is updated, so the rank already includes this match.
  player.push('GResIndividualRank', { rank: ownRank(player) });
  addCoins(player, (Math.floor(race.score / NeedPoint) - paidFor) * (Reward.coin ?? 0));
  return { battles: battle, score: race.score };
}
