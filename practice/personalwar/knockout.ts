// The last eight, the vote on them, and what the season pays at its end.
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { PCWST, RINGS, ROUNDS, stageOfRing } from '../../src/crosswar/personal/stages.ts';
import { attackerWon, fight, type Side, sideOf } from '../contest/battle.ts';
import { contender } from '../contest/guests.ts';
import { diceFor, type Player, sendMail, table } from '../kit/index.ts';
import { addCoins, cashCoins, fighterOf, record, type Ring, season, strengthOf } from './war.ts';
import { copyOf } from '../merge.ts';

/** By ring, the left side first: the seeds of a quarter-final, and the rings whose winners meet later. */
const SEEDS: Record<number, number[] | undefined> = { 1: [1, 8], 2: [2, 7], 3: [3, 6], 4: [4, 5] };
/**
 * Rings 1 and 4 lead to one semi-final and 2 and 3 to the other, so the first two seeds can meet
 * only in ring 7, the final.
 */
const FEEDERS: Record<number, number[]> = { 5: [1, 4], 6: [2, 3], 7: [5, 6] };
/** By rings won. */
const PLACING_MAILS = [
  SecretaryType.PCWKnockoutEight,
  SecretaryType.PCWKnockoutFour,
  SecretaryType.PCWKnockoutSecond,
  SecretaryType.PCWKnockoutWiner,
];

/**
 * Meant for a ring that has been fought out: with the wins level, as before the first bout, it
 * names the right side.
 */
const winnerOf = ({ rids, wins }: Ring): number => rids[wins[0] > wins[1] ? 0 : 1];
const running = (player: Player): Ring[] =>
  season(player).rings.filter(({ ring_id }) => stageOfRing(ring_id) === season(player).stage);

/**
 * The final is the last ring to be added, so this holds only once it has been paired and fought.
 */
export const championOf = (player: Player): number => winnerOf(season(player).rings.at(-1)!);

export function pairRings(player: Player, stage: PCWST): void {
  const { seeds, rings } = season(player);
  // Rings must be added in the order of their ids, starting from 1, because winners are looked up
  // at rings[id - 1]. For the same reason the rings of the earlier stage have to be finished
  // before this is called.
  for (const ring_id of RINGS.filter((id) => stageOfRing(id) === stage)) {
    const rids =
      SEEDS[ring_id]?.map((rank) => seeds[rank - 1]) ?? FEEDERS[ring_id].map((id) => winnerOf(rings[id - 1]));
    rings.push({ ring_id, rids, wins: [0, 0], bouts: [] });
  }
}

/** Rivals seat their staff anew for each round, or all three would end alike. */
function lineUp(player: Player, rid: number, round: number): Side {
  // The boss keeps the first place and only the staff behind him change seats. The dice depend on
  // the season, the rival and the round, so the same round is lined up the same way whenever it is
  // worked out.
  const [boss, ...staff] = sideOf(contender(player.world, rid));
  return [
    boss,
    ...(rid === player.role.rid ? staff : diceFor('seats', season(player).start, rid, round).shuffled(staff)),
  ];
}

export function playRound(player: Player): void {
  const own = player.role.rid;
  for (const ring of running(player)) {
    const round = ring.bouts.length + 1;
    // The player watches his own battles from below, where the attacker stands.
    const first = ring.rids.includes(own) ? ring.rids.indexOf(own) : round % 2;
    const [attacker, defender] = [ring.rids[first], ring.rids[1 - first]];
    const battle = fight(lineUp(player, attacker, round), lineUp(player, defender, round));
    ring.bouts.push(battle);
    // The score is kept by side of the ring, not by attacker. If the right side attacks, first is
    // 1: a won attack adds to wins[1], a lost one to wins[0].
    ring.wins[attackerWon(battle) ? first : 1 - first]++;
    // The player's record gets a copy, so changes to it do not reach the battle kept in the ring.
    if (attacker === own) record(player, defender, copyOf(battle));
    // Checked in the last round only, as the lead may change until then.
    if (round === ROUNDS && winnerOf(ring) === own) season(player).reached = season(player).stage + 1;
  }
}

export function ringInfo(player: Player, rings = running(player)) {
  // All rings of a stage are fought round by round together, so the last one's number of bouts
  // stands for the stage.
  return {
    round: rings.at(-1)?.bouts.length ?? 0,
    rings: rings.map(({ ring_id, rids, wins }) => ({
      ring_id,
      infos: rids.map((rid, side) => ({ server_id: fighterOf(player, rid).server_id, rid, score: wins[side] })),
    })),
  };
}

export function bracketOf(player: Player) {
  const { seeds, rings } = season(player);
  const competitors = seeds.map((rid, n) => {
    const { looks, server_id } = fighterOf(player, rid);
    return { ...looks, server_id, rank: n + 1 };
  });
  return { competitors, info: ringInfo(player, rings) };
}

/** The crowd mostly follows the seeding. */
export function hotRanks(player: Player) {
  const { seeds, start, vote } = season(player);
  // Seeded by the season's start alone, the dice give the same votes on each call, and payOut
  // finds the same ranking that was shown before.
  const dice = diceFor('votes', start);
  // With eight seeds the first starts from 320 votes and the last from 40, before up to 90 more by
  // chance. The player's own vote adds one.
  return seeds
    .map((rid, n) => ({ rid, votes: (seeds.length - n) * 40 + dice.between(0, 90) + Number(rid === vote) }))
    .sort((a, b) => b.votes - a.votes)
    .map(({ rid, votes }, n) => {
      const strength = strengthOf(contender(player.world, rid));
      return { rid, server_id: fighterOf(player, rid).server_id, fight: strength, votes, rank: n + 1 };
    });
}

export function payOut(player: Player): void {
  const { seeds, rings, vote, reached } = season(player);
  const winsOf = (rid: number): number => rings.filter((ring) => winnerOf(ring) === rid).length;
  if (seeds.includes(player.role.rid)) {
    const wins = winsOf(player.role.rid);
    // Three rings won give 4 - 3 = type 1, and none gives type 4. The mails are indexed the other
    // way round, directly by wins.
    const { Reward } = table('SingleCompetitionRankReward').find(({ Type }) => Type === PLACING_MAILS.length - wins)!;
    sendMail(player, PLACING_MAILS[wins], { goods: cashCoins(player, Reward) });
  }
  if (vote === championOf(player)) {
    const { rank } = hotRanks(player).find(({ rid }) => rid === vote)!;
    addCoins(player, table('SingleCompetitionHotReward').find(({ Rank }) => Rank === rank)!.RewardCoin);
    sendMail(player, SecretaryType.PCWHotWinReward);
  }
  // Whoever neither took part nor voted gets no summary of the season.
  if (!reached && !vote) return;
  // The sort is stable, so after the champion and the other finalist those with equal wins stay in
  // the order of their seeds.
  const placed = seeds.toSorted((a, b) => winsOf(b) - winsOf(a)).map((rid) => fighterOf(player, rid).looks);
  const names = placed.flatMap(({ server_name, nick }) => [server_name, nick]);
  sendMail(player, SecretaryType.PCWResultShow, { detail: ['', '', ...names] });
}
