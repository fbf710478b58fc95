/*
 * Lets players form teams for a chapter, gather members and fight. Members come by joining,
 * application, invitation or a call in the chat, and the leader admits, kicks, orders them and
 * starts the fight. Where a rival has to act, a timer does it and looks at the state afresh, since
 * it may have changed while the timer ran. An application is noted in the player's own asked list
 * and, if a real player leads the team, also with the team.
 */
import { VerifyAutoType, WarJoinAnswer } from '../../src/crosswar/team/stages.ts';
import { setting } from '../activity/dailyHours.ts';
import {
  admit,
  apply,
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
  invite,
  isFull,
  ledTeam,
  ownTeam,
  paidFightsLeft,
  playersIn,
  requireOpen,
  sendInvitation,
  strengthOf,
  teamById,
  teamMessage,
  teamsOf,
  tellFellows,
  tellTeam,
  today,
} from '../gve/teams.ts';
import { due, kindOf, MINUTE, MsgRule, on, type Player, refuse, when } from '../kit/index.ts';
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
  // Players below the level at which the fights open get no invitation for the new day.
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
  // The level depends on the chapter and goes along with the refusal, so that the message can name
  // it.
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
  // Looked up when the timer ends: a player who has left by then, or leads the team now, needs no
  // rival to start the fight.
  const team = ownTeam(player);
  if (!team || team.leader === player.role.rid) return;
  // Whoever of the players came first has seen to the fight for the others.
  if (playersIn(player, team)[0] !== player) return;
  // Room is tested anew for each free agent, as the one before may have taken the last place. If
  // there are too few of them, no fight takes place.
  for (const rid of freeAgents(player, team)) if (!isFull(team)) admit(player, team, rid);
  if (isFull(team)) fightChapter(player, team);
});

const leaderKicks = due('team-fight-leader-kicks', (player) => {
  const team = ownTeam(player);
  if (!team || team.leader === player.role.rid) return;
  // After this the player is no longer a member, so the team is handed to tellTeam explicitly.
  dropMember(player, team, player.role.rid);
  player.push('GResGveKickedPiaozi', { nick: player.role.nick });
  tellTeam(player, team);
});

const isRivals = (player: Player, { leader }: FightTeam): boolean => kindOf(companyOf(player, leader)) === 'rival';

function join(player: Player, team: FightTeam): void {
  admit(player, team, player.role.rid);
  // Withdraws the other applications: a timer still running for one of them finds its id gone.
  today(player).asked = [];
  tellFellows(player, team);
  // A real leader acts for themselves. For a rival two timers follow, the fight at 40 seconds and
  // the farewell at 90, so the player can take part before losing the place.
  if (!player.world.isLively || !isRivals(player, team)) return;
  leaderFights.after(player, LEADER_FIGHTS, {});
  leaderKicks.after(player, LEADER_KICKS, {});
}

const applicationIsGranted = due('team-fight-application', (player, { id }: { id: number }) => {
  // A team that has been dissolved is simply not found, and the application ends there.
  const team = teamsOf(player).find((one) => one.id === id);
  if (!team || isFull(team) || ownTeam(player) || !today(player).asked.includes(id)) return;
  join(player, team);
  tellTeam(player);
});

on('GReqGveApplyJoin', ({ team_id }, player, world) => {
  // Comes before requireFree, which would refuse the request instead of answering with a tag.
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
  // A team led by a real player gets the application on its list, for the leader to decide. A
  // rival's team says yes by timer, if the world is lively.
  if (!isRivals(player, team)) {
    apply(team, player.role.rid);
    tellFellows(player, team);
  } else if (world.isLively) applicationIsGranted.after(player, THINKING, { id: team_id });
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
  // The player may have lost the lead or filled the team since inviting, and the rival may already
  // be in it.
  if (team?.leader !== player.role.rid || isFull(team) || team.members.includes(rid)) return;
  admit(player, team, rid);
  tellTeam(player);
});

on('GReqGveInviteTeamMember', ({ rid }, player, world) => {
  const team = ledTeam(player);
  if (isFull(team)) refuse('refused.fight.full');
  if (team.members.includes(rid)) refuse('refused.fight.taken');
  const { NeedLevel } = chapterOf(team.chapter);
  const guest = world.playerOf(rid);
  if (!guest || guest.role.company_level < NeedLevel) return refuse('refused.fight.level', NeedLevel);
  // A real player receives the invitation and decides; a rival is admitted after THINKING seconds.
  if (kindOf(guest) !== 'rival') invite(guest, team);
  else if (world.isLively) invitationIsTaken.after(player, THINKING, { rid });
});

/** The call for members is a line in the chat, with a link to the team. */
when('posted', (player, { said }) => {
  const team = ownTeam(player);
  // The closing > is part of the test: without it a link to team 12 would also pass as a call for
  // team 1.
  const isCall = team?.leader === player.role.rid && said.includes(`${MsgRule.GVEJoinClk},${team.id}>`);
  if (isCall) answerCall(player, ANSWERS_TO_A_CALL);
});

on('GReqGveApplyList', (_, player) => {
  const team = ledTeam(player);
  // Opening the list counts as having seen the applicants.
  team.hasNewApplicants = false;
  return {
    list: team.applicants.map((rid) => {
      const { nick, company_level, head } = companyOf(player, rid).role;
      return { rid, nick, level: company_level, head_img: head, score: strengthOf(player, rid) };
    }),
  };
});

/**
 * Returns the led team together with the check, so both answers to an applicant work on the team
 * that was tested.
 */
function requireApplicant(player: Player, rid: number): FightTeam {
  const team = ledTeam(player);
  return team.applicants.includes(rid) ? team : refuse('refused.fight.changed');
}

on('GReqGveAgree', ({ rid }, player) => {
  admit(player, requireApplicant(player, rid), rid);
  tellTeam(player);
});

on('GReqGveReject', ({ rid }, player) => {
  const team = requireApplicant(player, rid);
  team.applicants = team.applicants.filter((one) => one !== rid);
});

on('GReqGveKickTeamMember', ({ rid }, player) => {
  const team = ledTeam(player);
  if (rid === player.role.rid || !team.members.includes(rid)) refuse('refused.fight.changed');
  dropMember(player, team, rid);
  tellTeam(player);
  // The kicked player is no longer reached as a member, hence the two messages of their own: the
  // notice, then their view of the team after the drop.
  const member = companyOf(player, rid);
  member.push('GResGveKickedPiaozi', { nick: member.role.nick });
  member.push('GResGveMyTeam', teamMessage(member));
});

on('GReqGveLeaveTeam', ({ team_id }, player) => {
  const team = ownTeam(player);
  // The id has to match the present team, so a late request cannot take the player out of a team
  // joined since. Without a team it fails as well.
  if (team?.id !== team_id) return refuse('refused.fight.changed');
  dropMember(player, team, player.role.rid);
  tellTeam(player, team);
});

on('GReqGveEditTeam', ({ rids }, player) => {
  const team = ledTeam(player);
  // Sorted copies are compared, so a new order of the same members passes and any other change is
  // refused.
  if (rids.toSorted().join() !== team.members.toSorted().join()) refuse('refused.fight.changed');
  team.members = rids;
  tellFellows(player, team);
});

// ── Fights ─────────────────────────────────────────────────────────────────────────────────────────────────────────

on('GReqGveFight', (_, player) => {
  requireOpen(player);
  const team = ledTeam(player);
  // Fought before the answer is built, so the number of paid fights left is the one after this
  // fight.
  const { att_roles, def_roles, record_id } = fightChapter(player, team);
  return { att_roles, def_roles, record_id, remain_reward_cnt: paidFightsLeft(player) };
});

on('GReqGveVSLogs', (_, player) => ({
  list: fought(player).list.map(({ record_id, guanqia_id, win, reward_tag, time }) => {
    // Copies just these fields, so that whatever else is kept with a fight stays out of the list.
    return { record_id, guanqia_id, win, reward_tag, time };
  }),
}));

on('GReqGveOnePKLog', ({ record_id }, player) => {
  // The record is looked up through the player, and its record_id goes back unchanged, so the
  // client can match the answer to its question.
  const { att_roles, def_roles } = fightById(player, record_id);
  return { att_roles, def_roles, record_id };
});

on('GReqGveRoleSingleBattleDetail', ({ att_rid, record_id }, player) => ({
  battle: duelOf(player, fightById(player, record_id), att_rid),
}));
