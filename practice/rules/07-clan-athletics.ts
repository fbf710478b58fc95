/*
 * Runs a clan member's fights against computer teams: a personal ladder of missions, and stages
 * that clan mates clear together. Both kinds send a team, fight and record the outcome, but the
 * ladder keeps a count of its own while the stages look at the wins of different members. A call
 * for help can bring a mate's win later, through a delayed event. The fights left and the ladder's
 * frontier are also added to the clan information.
 */
import { addsToClanInfo, clanSetting, ownClan } from '../clan/clans.ts';
import { membership } from '../clan/membership.ts';
import {
  athletics,
  engage,
  entriesAt,
  fightsLeft,
  frontierOf,
  isPassed,
  rivalMates,
  sendTeam,
  stageRow,
  winsAt,
} from '../contest/athletics.ts';
import { attackerWon, computerSide, fight } from '../contest/battle.ts';
import { DAY, due, give, happened, midnight, MoneyEvent, named, on, refuse, table, when } from '../kit/index.ts';
import { lastVisited, OnlineMessageType } from '../social/calls.ts';
import { ChatServerTypeConfig, postLine } from '../social/chat.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    joinClanGve: object;
    /** A fight against a team of the computer is won, be it for the first time or again. */
    missionWon: object;
  }
}

const REFUSED = { mission: 'refused.contestMission', passed: 307281, beaten: 308312, callTooSoon: 307385 } as const;
const HELP_AFTER = 15;

addsToClanInfo((player) => ({
  ...frontierOf(player),
  times: fightsLeft(player, 'Pve_Challenge_Times'),
  gve_times: fightsLeft(player, 'Gve_Attack_Times'),
}));

on('GReqClanPve', ({ type, mission }, player) => {
  ownClan(player);
  const index = table('ClanPve').findIndex(({ Type, Mission }) => Type === type && Mission === mission);
  const progress = athletics(player);
  // The ladder follows table order. With beaten at 2, indices 0 to 2 are open: two repeats and the
  // next new mission; index 3 is refused.
  if (index < 0 || index > progress.beaten) refuse(REFUSED.mission);
  const row = table('ClanPve')[index];
  const battle = fight(sendTeam(player, 'Pve_Challenge_Times'), computerSide(row));
  if (!attackerWon(battle)) return { state: 0, battle };
  // Repeating an earlier mission must not lower the progress: winning index 0 with beaten at 5
  // leaves 5. The reward is given again all the same.
  progress.beaten = Math.max(progress.beaten, index + 1);
  give(player, row.Reward, MoneyEvent.ClanPve);
  happened(player, 'missionWon', {});
  return { state: 1, battle };
});

on('GReqClanGveList', (_, player) => ({
  list: table('ClanGveMission').map(({ Level }) => ({ stage: Level, progress: winsAt(player, Level).length })),
}));

on('GReqClanGveStage', ({ stage }, player) => {
  const list = entriesAt(player, stage);
  lastVisited(player).stage = stage;
  const end_time = midnight(player.seconds) + DAY;
  return { stage, list, end_time, times: fightsLeft(player, 'Gve_Attack_Times'), push_cd: athletics(player).push_cd };
});

on('GReqClanGve', ({ stage, npc_id }, player) => {
  const row =
    table('ClanGve').find(({ Level, Mission }) => Level === stage && Mission === npc_id) ?? refuse(REFUSED.mission);
  const wins = winsAt(player, stage);
  if (isPassed(player, stage)) refuse(REFUSED.passed);
  if (player.role.company_level < stageRow(stage)!.NeedLevel) refuse(REFUSED.mission);
  // Within a stage, an opponent falls once and a member wins once, so different members have to
  // clear it.
  if (wins.some((entry) => entry.npc_id === npc_id)) refuse(REFUSED.beaten);
  if (wins.some(({ rid }) => rid === player.role.rid)) refuse('refused.contestWonHere');

  const battle = fight(sendTeam(player, 'Gve_Attack_Times'), computerSide(row));
  engage(player, stage, npc_id, attackerWon(battle));
  happened(player, 'joinClanGve', {});
  // Asked again after engage, since this very fight may have completed the stage. 0 means that the
  // stage is still open or that no further one exists.
  const next_stage = isPassed(player, stage) && stageRow(stage + 1) ? stage + 1 : 0;
  return { battle, next_stage, list_count: winsAt(player, stage).length };
});

const helpComes = due('team-athletics-help', (player, { stage }: { stage: number }) => {
  // Checked when the help arrives, not when it was called: by then the player may have left the
  // clan or the stage may be done.
  if (!membership(player).clan_id || isPassed(player, stage)) return;
  const wins = winsAt(player, stage);
  // The helper must be a mate without a win on this stage, and the opponent the first one still
  // unbeaten. If either is lacking, nothing happens.
  const mate = rivalMates(player).find(({ role }) => !wins.some(({ rid }) => rid === role.rid));
  const opponent = table('ClanGve').find(
    ({ Level, Mission }) => Level === stage && !wins.some(({ npc_id }) => npc_id === Mission),
  );
  if (!mate || !opponent) return;
  engage(mate, stage, opponent.Mission, true);
  postLine(mate, ChatServerTypeConfig.Clan, named('contest.helped'));
});

when('called', (player, { kind }) => {
  if (kind !== OnlineMessageType.ClanSea) return;
  const own = athletics(player);
  if (own.push_cd > player.seconds) refuse(REFUSED.callTooSoon);
  own.push_cd = player.seconds + clanSetting('Gve_Push_CD');
  // The stage is fixed at the moment of the call, from the list the player opened last; opening
  // another one afterwards does not redirect the help.
  if (player.world.isLively) helpComes.after(player, HELP_AFTER, { stage: lastVisited(player).stage });
});
