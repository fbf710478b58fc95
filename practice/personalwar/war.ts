// A company's own season of the personal war: who is in it, and how they stand. The rivals play the other servers.
import type { CombatRecord, GResBattle } from '../../data/schema/messages.d.ts';
import { FINALISTS, PCWST, type PointRule, raceNumber } from '../../src/crosswar/personal/stages.ts';
import { sideOf, strengthOfSide } from '../contest/battle.ts';
import { contender, homeOf } from '../contest/guests.ts';
import { corner, type Goods, type Player, settingIn, table } from '../kit/index.ts';

/** Seconds into a point race. What is left after its end is for the last replay and the verdict. */
export const MATCHES = { from: 10, until: 155, free: 5 };
/** Seconds into a stage of the knockout. */
export const ROUND_TIMES = [30, 90, 150];
export const GROUPS = [1, 2, 3, 4];
export const OWN_GROUP = 1;
/** The numbers under which the money log tells of the war. */
export const LOGGED: Record<'fee' | 'reward', number> = { fee: 61002, reward: 61003 };

/** What the rivals have at a race's end, the strongest first. Five matches, even if lost, pass the last who goes on. */
const RIVALS_POINTS: Partial<Record<PCWST, number[]>> = {
  [PCWST.POINT_RACE_CG]: [27, 19, 12, 4, 3, 3, 2, 1],
  [PCWST.SENIOR_RACE_CG]: [31, 27, 22, 18, 14, 11, 8, 4, 4, 3, 3, 3, 2, 2, 1, 1],
};

export interface Ring {
  ring_id: number;
  /** The left side first, as are the rounds won. */
  rids: number[];
  wins: number[];
  bouts: GResBattle[];
}

export const freshRace = () => ({ score: 0, fought: 0, times: MATCHES.free, bought_times: 0, is_settle: false });

export const freshSeason = () => ({
  start: 0,
  /** So many steps of the timetable have happened. */
  steps: 0,
  stage: PCWST.NOT_YET_START,
  /** The furthest stage that the company has reached; none until it signs up. */
  reached: PCWST.NOT_YET_START,
  race: freshRace(),
  /** The rivals of the running race by group, the strongest first. The senior race has only group 0. */
  fields: [] as number[][],
  seeds: [] as number[],
  rings: [] as Ring[],
  records: [] as { entry: CombatRecord; battle: GResBattle }[],
  vote: 0,
  hasWorshipped: false,
  /** Purchases, by the shop's row. */
  bought: {} as Record<number, number | undefined>,
});

export const season = corner('personal-war', freshSeason);
/** Coins outlast the seasons. */
export const purse = corner('personal-war-coins', () => ({ coin: 0 }));

export const setting = (key: string): number => settingIn('SingleCompetitionSystem', key);

export const pointRule = (rule: PointRule, race: PCWST) =>
  table('SingleCompetitionPointReward').find(({ Type, Stage }) => Type === rule && Stage === raceNumber(race))!;

/** Seconds into the season. */
export const openingOf = (stage: PCWST): number =>
  table('SingleCompetitionTime').find(({ Stage }) => Stage === stage)!.StartTime;

export const startOf = (player: Player, stage = season(player).stage): number =>
  season(player).start + openingOf(stage);

export const isRace = (stage: PCWST): boolean => stage === PCWST.POINT_RACE_CG || stage === PCWST.SENIOR_RACE_CG;
export const isIn = (player: Player): boolean => season(player).reached >= season(player).stage;
export const strengthOf = (company: Player): number => strengthOfSide(sideOf(company));

export const advancing = (race: PCWST): number =>
  race === PCWST.POINT_RACE_CG ? setting('First_Group_Match_Advance_Team') : FINALISTS;

/** How a fighter appears to this player. */
export function fighterOf(player: Player, rid: number) {
  const { nick, head, company_level } = contender(player.world, rid).role;
  const { server_id, server_name } = homeOf(rid);
  return { looks: { rid, nick, head, head_url: 0, server_name }, server_id, company_level };
}

export const ownGroup = (player: Player): number => (season(player).stage === PCWST.POINT_RACE_CG ? OWN_GROUP : 0);

/** A group of the running race, the best first. The rivals' points grow as its time passes. */
export function standings(player: Player, group = ownGroup(player)): { rid: number; score: number }[] {
  const { stage, fields, race } = season(player);
  if (!isRace(stage)) return [];
  const passed = (player.seconds - startOf(player) - MATCHES.from) / (MATCHES.until - MATCHES.from);
  const share = race.is_settle ? 1 : Math.min(1, Math.max(0, passed));
  const rows = (fields[group] ?? []).map((rid, n) => ({ rid, score: Math.floor(RIVALS_POINTS[stage]![n] * share) }));
  if (isIn(player) && group === ownGroup(player)) rows.push({ rid: player.role.rid, score: race.score });
  return rows.sort((a, b) => b.score - a.score);
}

export const ownRank = (player: Player): number =>
  standings(player).findIndex(({ rid }) => rid === player.role.rid) + 1;

export function addCoins(player: Player, amount: number): void {
  purse(player).coin += amount;
  player.push('GResIndividualCoin', { addCoin: Math.max(0, amount), coin: purse(player).coin });
}

/** Hands over the coins of a reward, which no mail can carry, and gives what is left of it. */
export function cashCoins(player: Player, reward: unknown): Goods {
  const { coin, ...rest } = reward as Goods & { coin?: number };
  if (coin) addCoins(player, coin);
  return rest;
}

/** Keeps a battle that the company has fought as the attacker. */
export function record(player: Player, opponent: number, battle: GResBattle): void {
  const { records, stage } = season(player);
  const { nick, server_name } = fighterOf(player, opponent).looks;
  // A record's time is also its name.
  const time = Math.max(player.seconds, (records.at(-1)?.entry.time ?? 0) + 1);
  const { atk_point, def_point } = battle;
  records.push({ entry: { time, step_type: stage, server_name, def_nick: nick, atk_point, def_point }, battle });
}
