import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { VerifyAutoType, WarJoinAnswer } from '../../src/crosswar/team/stages.ts';
import { setting } from '../activity/dailyHours.ts';
import {
  admit,
  answerCall,
  chapterOf,
  companyOf,
  dropMember,
  duelOf,
  fightById,
  fightChapter,
  type FightTeam,
  fought,
  foundTeam,
  freeAgents,
  isFull,
  ledTeam,
  ownTeam,
  paidFightsLeft,
  requireOpen,
  sendInvitation,
  strengthOf,
  teamById,
  teamMessage,
  teamsOf,
  tellTeam,
  today,
} from '../gve/teams.ts';
import {
  due,
  give,
  type Goods,
  MINUTE,
  MoneyEvent,
  MsgRule,
  on,
  type Player,
  refuse,
  sendMail,
  when,
} from '../kit/index.ts';
import { wornFrame } from '../role/frames.ts';

/** Seconds that a rival takes to answer. */
const THINKING = 6;
/** A rival who leads the player's team fights so soon, and then makes room for another. */
const [LEADER_FIGHTS, LEADER_KICKS] = [40, 90];
const ANSWERS_TO_A_CALL = 4;

const invitationComes = due('team-fight-invitation', (player) => sendInvitation(player));

on('GReqGveFirstView', (_, player) => ({
  guanqia_id: ownTeam(player)?.chapter ?? 0,
  remain_reward_cnt: paidFightsLeft(player),
}));

when('newDay', (player) => {
  const isOldEnough = player.role.company_level >= setting('Daily_Gve_Open_Level');
  if (player.world.isLively && isOldEnough) invitationComes.after(player, 3 * MINUTE, {});
});

// ── Finding a team ─────────────────────────────────────────────────────────────────────────────────────────────────

on('GReqGveTeams', ({ guanqia_id }, player) => ({
  list: teamsOf(player)
    .filter(({ chapter }) => chapter === guanqia_id)
    .map(({ id, leader, members, rule }) => {
      const { nick, company_level, head } = companyOf(player, leader).role;
      return {
        team_id: id,
        leader_rid: leader,
        leader_nick: nick,
        leader_level: company_level,
        leader_head_img: head,
        hanger_id: wornFrame(companyOf(player, leader)),
        member_cnt: members.length,
        apply_tag: Number(today(player).asked.includes(id)),
        auto_add_tag: rule,
      };
    }),
}));

function requireFree(player: Player, chapter: number): void {
  requireOpen(player);
  if (ownTeam(player)) refuse('refused.fight.hasTeam');
  const { NeedLevel } = chapterOf(chapter);
  if (player.role.company_level < NeedLevel) refuse('refused.fight.level', NeedLevel);
}

on('GReqGveCreateTeam', ({ guanqia_id }, player) => {
  requireFree(player, guanqia_id);
  foundTeam(player, guanqia_id);
  tellTeam(player);
  return teamMessage(player);
});

const leaderFights = due('team-fight-leader-fights', (player) => {
  const team = ownTeam(player);
  if (!team || team.leader === player.role.rid) return;
  for (const rid of freeAgents(player, team)) if (!isFull(team)) admit(player, team, rid);
  if (!isFull(team)) return;
  const { win, reward_tag } = fightChapter(player, team);
  if (!win || reward_tag) return;
  sendMail(player, SecretaryType.MGVEAward, { detail: [team.chapter], goods: chapterOf(team.chapter).Reward as Goods });
});

const leaderKicks = due('team-fight-leader-kicks', (player) => {
  const team = ownTeam(player);
  if (!team || team.leader === player.role.rid) return;
  dropMember(player, team, player.role.rid);
  player.push('GResGveKickedPiaozi', { nick: player.role.nick });
  tellTeam(player);
});

function join(player: Player, team: FightTeam): void {
  admit(player, team, player.role.rid);
  today(player).asked = [];
  if (!player.world.isLively) return;
  leaderFights.after(player, LEADER_FIGHTS, {});
  leaderKicks.after(player, LEADER_KICKS, {});
}

const applicationIsGranted = due('team-fight-application', (player, { id }: { id: number }) => {
  const team = teamsOf(player).find((one) => one.id === id);
  if (!team || isFull(team) || ownTeam(player) || !today(player).asked.includes(id)) return;
  join(player, team);
  tellTeam(player);
});

on('GReqGveApplyJoin', ({ team_id }, player, world) => {
  if (ownTeam(player)) return { tag: WarJoinAnswer.HasTeam };
  const team = teamById(player, team_id);
  requireFree(player, team.chapter);
  if (isFull(team)) return { tag: WarJoinAnswer.Full };
  if (team.rule === VerifyAutoType.Ban) return { tag: WarJoinAnswer.Closed };
  if (team.rule === VerifyAutoType.Auto) {
    join(player, team);
    return { tag: WarJoinAnswer.Joined };
  }
  const { asked } = today(player);
  if (!asked.includes(team_id)) asked.push(team_id);
  if (world.isLively) applicationIsGranted.after(player, THINKING, { id: team_id });
  return { tag: WarJoinAnswer.Asked };
});

/** An invitation opens even a team that asks for approval. */
on('GReqGveJoinTeam', ({ team_id }, player) => {
  const team = teamById(player, team_id);
  requireFree(player, team.chapter);
  join(player, team);
});

on('GReqGveRejectInvite', () => {});

// ── The leader's part ──────────────────────────────────────────────────────────────────────────────────────────────

on('GReqGveMyTeam', (_, player) => teamMessage(player));

const invitationIsTaken = due('team-fight-invited', (player, { rid }: { rid: number }) => {
  const team = ownTeam(player);
  if (team?.leader !== player.role.rid || isFull(team) || team.members.includes(rid)) return;
  admit(player, team, rid);
  tellTeam(player);
});

on('GReqGveInviteTeamMember', ({ rid }, player, world) => {
  const team = ledTeam(player);
  if (isFull(team)) refuse('refused.fight.full');
  if (team.members.includes(rid)) refuse('refused.fight.taken');
  const { NeedLevel } = chapterOf(team.chapter);
  if ((world.playerOf(rid)?.role.company_level ?? 0) < NeedLevel) refuse('refused.fight.level', NeedLevel);
  if (world.isLively) invitationIsTaken.after(player, THINKING, { rid });
});

/** The call for members is a line in the chat, with a link to the team. */
when('posted', (player, { said }) => {
  const team = ownTeam(player);
  const isCall = team?.leader === player.role.rid && said.includes(`${MsgRule.GVEJoinClk},${team.id}>`);
  if (isCall) answerCall(player, ANSWERS_TO_A_CALL);
});

on('GReqGveApplyList', (_, player) => {
  ledTeam(player);
  const state = today(player);
  state.hasNewApplicants = false;
  return {
    list: state.applicants.map((rid) => {
      const { nick, company_level, head } = companyOf(player, rid).role;
      return { rid, nick, level: company_level, head_img: head, score: strengthOf(player, rid) };
    }),
  };
});

function requireApplicant(player: Player, rid: number): FightTeam {
  const team = ledTeam(player);
  return today(player).applicants.includes(rid) ? team : refuse('refused.fight.changed');
}

on('GReqGveAgree', ({ rid }, player) => {
  admit(player, requireApplicant(player, rid), rid);
  tellTeam(player);
});

on('GReqGveReject', ({ rid }, player) => {
  requireApplicant(player, rid);
  const state = today(player);
  state.applicants = state.applicants.filter((one) => one !== rid);
});

on('GReqGveKickTeamMember', ({ rid }, player) => {
  const team = ledTeam(player);
  if (rid === player.role.rid || !team.members.includes(rid)) refuse('refused.fight.changed');
  dropMember(player, team, rid);
  tellTeam(player);
});

on('GReqGveLeaveTeam', ({ team_id }, player) => {
  const team = ownTeam(player);
  if (team?.id !== team_id) return refuse('refused.fight.changed');
  dropMember(player, team, player.role.rid);
  tellTeam(player);
});

on('GReqGveEditTeam', ({ rids }, player) => {
  const team = ledTeam(player);
  if (rids.toSorted().join() !== team.members.toSorted().join()) refuse('refused.fight.changed');
  team.members = rids;
});

// ── Fights ─────────────────────────────────────────────────────────────────────────────────────────────────────────

on('GReqGveFight', (_, player) => {
  requireOpen(player);
  const team = ledTeam(player);
  const record = fightChapter(player, team);
  if (!record.reward_tag) give(player, chapterOf(team.chapter).Reward as Goods, MoneyEvent.ClanGve);
  const { att_roles, def_roles, record_id } = record;
  return { att_roles, def_roles, record_id, remain_reward_cnt: paidFightsLeft(player) };
});

on('GReqGveVSLogs', (_, player) => ({
  list: fought(player).list.map(({ record_id, guanqia_id, win, reward_tag, time }) => {
    return { record_id, guanqia_id, win, reward_tag, time };
  }),
}));

on('GReqGveOnePKLog', ({ record_id }, player) => {
  const { att_roles, def_roles } = fightById(player, record_id);
  return { att_roles, def_roles, record_id };
});

on('GReqGveRoleSingleBattleDetail', ({ att_rid, record_id }, player) => ({
  battle: duelOf(player, fightById(player, record_id), att_rid),
}));
