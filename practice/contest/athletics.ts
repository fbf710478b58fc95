// Athletics, which a company plays alone, and team athletics, whose stages a clan passes anew each day.
import type { ClanGveEntry } from '../../data/schema/messages.d.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { clanSetting, membersOf, ownClan } from '../clan/clans.ts';
import { corner, daily, dayOf, kindOf, type Player, refuse, sendMail, share, table } from '../kit/index.ts';
import { counts } from '../task/measures.ts';
import { type Side, sideOf } from './battle.ts';

const MISSIONS_A_TYPE = 5;
const TEAM_INCOMPLETE = 308110;

export const athletics = corner('athletics', () => ({
  /** Missions beaten, in the order of the table. */
  beaten: 0,
  /** No call for help before this time. */
  push_cd: 0,
}));

export const fightsToday = daily('contest-fights', () => ({
  Pve_Challenge_Times: 0,
  Gve_Attack_Times: 0,
  LandMark_Challenge_Times: 0,
}));

type Allowance = keyof ReturnType<typeof fightsToday>;

export const fightsLeft = (player: Player, allowance: Allowance): number =>
  clanSetting(allowance) - fightsToday(player)[allowance];

/** Takes one of the day's fights, and gives the complete team that fights it. */
export function sendTeam(player: Player, allowance: Allowance): Side {
  const side = sideOf(player);
  if (side.includes(null)) refuse(TEAM_INCOMPLETE);
  if (fightsLeft(player, allowance) < 1) refuse('refused.contestFights');
  fightsToday(player)[allowance]++;
  return side;
}

const typesBeaten = (player: Player): number => Math.floor(athletics(player).beaten / MISSIONS_A_TYPE);

/** The mission to beat next. */
export const frontierOf = (player: Player) => ({
  type: typesBeaten(player) + 1,
  stage: (athletics(player).beaten % MISSIONS_A_TYPE) + 1,
});

counts('pveWin', typesBeaten);

export const athleticsShare = share('athletics', [], (player, { kind }) => {
  athletics(player).beaten = { rival: 0, complete: 4, tycoon: 7 }[kind];
});

type Stages = Record<number, ClanGveEntry[] | undefined>;

const clanStages = corner('clan-stages', () => ({
  byClan: {} as Record<number, { day: number; stages: Stages } | undefined>,
}));

export const entryOf = ({ role: { rid, head, nick } }: Player, npc_id: number, hasWon: boolean): ClanGveEntry => ({
  npc_id,
  rid,
  head,
  head_url: 0,
  nick,
  state: Number(hasWon),
});

export const rivalMates = (player: Player): Player[] =>
  membersOf(player.world, ownClan(player)).filter((member) => kindOf(member) === 'rival');

/** The clan-mates have been at it early: the first stage is one win short, and at the second one has failed. */
function morningOf(player: Player): Stages {
  const mates = rivalMates(player);
  return {
    1: mates.slice(0, clanSetting('Gve_Pass_Num') - 1).map((mate, index) => entryOf(mate, 2 * index + 1, true)),
    2: mates.slice(-1).map((mate) => entryOf(mate, 5, false)),
  };
}

export const stageRow = (stage: number) => table('ClanGveMission').find(({ Level }) => Level === stage);

/** Who has taken on which opponent today. */
export function entriesAt(player: Player, stage: number): ClanGveEntry[] {
  if (!stageRow(stage)) refuse('refused.contestMission');
  const [{ byClan }, { id }, day] = [clanStages(player.world), ownClan(player), dayOf(player.seconds)];
  if (byClan[id]?.day !== day) byClan[id] = { day, stages: morningOf(player) };
  const { stages } = byClan[id]!;
  stages[stage] ??= [];
  return stages[stage];
}

export const winsAt = (player: Player, stage: number): ClanGveEntry[] =>
  entriesAt(player, stage).filter(({ state }) => state);

export const isPassed = (player: Player, stage: number): boolean =>
  winsAt(player, stage).length >= clanSetting('Gve_Pass_Num');

/** Writes a fight down. The win that passes the stage brings every member its reward. */
export function engage(member: Player, stage: number, npc_id: number, hasWon: boolean): void {
  const entries = entriesAt(member, stage);
  const earlier = entries.findIndex((entry) => entry.npc_id === npc_id);
  if (earlier >= 0) entries.splice(earlier, 1);
  entries.push(entryOf(member, npc_id, hasWon));
  if (!hasWon || !isPassed(member, stage)) return;
  for (const mate of membersOf(member.world, ownClan(member))) {
    if (kindOf(mate) !== 'rival') sendMail(mate, SecretaryType.MClanGve, { goods: stageRow(stage)!.Reward });
  }
}
