// The team war: forming a team, its matches, and what there is to look up.
import type { GReqCSWTeamInfo } from '../../data/schema/messages.d.ts';
import {
  GCSWTeamType,
  MATCH_CHART,
  purchaseAfter,
  TEAM_NAME_LENGTH,
  VerifyAutoType,
  WarJoinAnswer,
} from '../../src/crosswar/team/stages.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { clanOf } from '../clan/membership.ts';
import { ownTeam as ownFighters } from '../gve/teams.ts';
import {
  due,
  every,
  isSameName,
  MoneyEvent,
  MsgRule,
  on,
  pay,
  type Player,
  refuse,
  rivalsAct,
  sendMail,
  settingIn,
  table,
} from '../kit/index.ts';
import { translated } from '../kit/texts.ts';
import { clearRedPoint } from '../redPoints.ts';
import { boutById, boutMessage, duelOf, duelsWon, playMatch, raceOf } from '../teamwar/bouts.ts';
import { boutsWon, followLeader, keepSeason, signUp } from '../teamwar/season.ts';
import {
  addApplicant,
  admit,
  dropApplicants,
  foundTeam,
  freeAgents,
  homeServer,
  isForming,
  isFull,
  leaveTeam,
  ledTeam,
  MOST_APPLICANTS,
  requireForming,
} from '../teamwar/teams.ts';
import {
  companyOf,
  ownTeam,
  scoreOf,
  setting,
  standings,
  strengthOf,
  type Team,
  TEAM_SIZE,
  teamById,
  teamMessage,
  teamWith,
  tellTeam,
  war,
} from '../teamwar/war.ts';

/** Seconds that a rival takes to say yes. */
const THINKING = 6;
/**
 * The search_type that looks at clan names; any other value looks at company names.
 */
const BY_CLAN = 2;

on('GReqCSWStageInfo', (_, player) => {
  keepSeason(player);
  return { stage_times: war(player).rows };
});

every('team-war-season', 10, (player) => {
  // The answer of keepSeason decides whether anything is sent: a falsy one ends the round quietly,
  // otherwise the stage rows go out, followed by the team.
  if (!keepSeason(player)) return;
  player.push('GResCSWStageInfo', { stage_times: war(player).rows });
  tellTeam(player);
});

// ── The team ───────────────────────────────────────────────────────────────────────────────────────────────────────

function requireFree(player: Player): void {
  // The first test that fails gives the refusal: stage of the season, then level, then an existing
  // team.
  requireForming(player);
  if (player.role.company_level < setting('Open_Level')) refuse('refused.war.level', setting('Open_Level'));
  if (ownTeam(player)) refuse('refused.war.hasTeam');
}

/**
 * Makes the player a member and empties asked, which withdraws any other application:
 * applicationIsGranted gives up on a tid that is no longer listed there.
 */
function join(player: Player, team: Team): void {
  admit(player, team, player.role.rid);
  war(player).asked = [];
  followLeader(player);
}

/**
 * The player's own rid is refused although it is in the team, so a leader can neither kick
 * themselves nor hand the lead to themselves.
 */
function requireMate(player: Player, team: Team, rid: number): void {
  if (rid === player.role.rid || !team.members.includes(rid)) refuse('refused.war.noSuchMember');
}

function tellOf(player: Player, reminder: SecretaryType, rid: number): void {
  sendMail(player, reminder, { detail: [[MsgRule.RoleId, rid], companyOf(player, rid).role.nick] });
}

/**
 * Runs THINKING seconds after the invitation. By then the team may be gone or full, forming may be
 * over, or the rival may belong to another team; in these cases the invitation lapses without a
 * message.
 */
const invitationIsTaken = due('team-war-invitation', (player, { rid }: { rid: number }) => {
  const team = ownTeam(player);
  if (!team || !isForming(player) || isFull(team) || teamWith(player, rid)) return;
  admit(player, team, rid);
  tellTeam(player);
});

type Order = GReqCSWTeamInfo;

/**
 * One entry per kind of order. An operation either refuses, which ends the request, or changes the
 * state; the handler below then tells the team and builds the answer, so the entries return
 * nothing.
 */
const operations: Record<number, (player: Player, order: Order) => void> = {
  [GCSWTeamType.CREATE](player, { team_name }) {
    requireFree(player);
    // Uses || and not ??, because trim leaves nothing of a name made of blanks, and that has to be
    // refused like a missing one.
    const name = team_name?.trim() || refuse('refused.war.badName');
    const isTaken = war(player).teams.some((team) => isSameName(team.name, name));
    // Measures the trimmed name; one of exactly TEAM_NAME_LENGTH still passes.
    if (isTaken || name.length > TEAM_NAME_LENGTH) refuse('refused.war.badName');
    foundTeam(player, name);
  },
  [GCSWTeamType.JOIN](player, { pid }) {
    requireFree(player);
    // Here pid is the rid of the wanted team's leader; in the other operations that read it, it is
    // the person acted upon.
    const team = war(player).teams.find(({ leader }) => leader === pid) ?? refuse('refused.war.noSuchTeam');
    if (team.rule === VerifyAutoType.Ban) refuse('refused.war.noJoining');
    join(player, team);
  },
  [GCSWTeamType.LEAVE](player) {
    requireForming(player);
    leaveTeam(player, ownTeam(player) ?? refuse('refused.war.noSuchTeam'));
  },
  [GCSWTeamType.KICK](player, { pid }) {
    const team = ledTeam(player);
    requireForming(player);
    requireMate(player, team, pid);
    // requireMate has made sure that pid is a member other than the leader, so the filter takes
    // out somebody and the team keeps its leader.
    team.members = team.members.filter((rid) => rid !== pid);
  },
  [GCSWTeamType.INVITE](player, { pid }) {
    if (isFull(ledTeam(player))) refuse('refused.war.full');
    requireForming(player);
    if (teamWith(player, pid)) refuse('refused.war.taken');
    if (!freeAgents(player).includes(pid)) refuse('refused.war.tooSmall');
    // The team does not change yet. The rival's yes comes by timer, and in a world that is not
    // lively it does not come at all.
    if (player.world.isLively) invitationIsTaken.after(player, THINKING, { rid: pid });
  },
  [GCSWTeamType.CHANGE_LEADER](player, { pid }) {
    const team = ledTeam(player);
    requireMate(player, team, pid);
    // The lead passes before the calls below, so whatever they look up already shows the new
    // leader.
    team.leader = pid;
    tellOf(player, SecretaryType.RChangeLeader, pid);
    dropApplicants(player);
    followLeader(player);
  },
  [GCSWTeamType.ADJUST](player, { rids }) {
    const team = ledTeam(player);
    // Compares sorted copies as text: [3, 1, 2] and [1, 2, 3] both become 1,2,3. Thus a new order
    // of the same members passes, while a missing, added or doubled rid is refused. This also
    // catches a client whose picture of the team is out of date.
    if (rids.toSorted().join() !== team.members.toSorted().join()) refuse('refused.war.changed');
    team.members = rids;
  },
};

on('GReqCSWTeamInfo', (order, player) => {
  // Without a type the message merely asks for the team: no operation runs and nobody is told.
  if (order.type) {
    (operations[order.type] ?? refuse('refused.war.closed'))(player, order);
    tellTeam(player);
  }
  // Looked up after the operation, which may have founded, joined or left a team. Below, group is
  // compared with null because group 0 also counts as signed up.
  const team = ownTeam(player);
  return {
    team: teamMessage(player),
    rank: team?.rank ?? 0,
    is_apply: (team?.group ?? null) !== null,
    is_out: team?.isOut ?? false,
    typeInRank: team ? team.reached + 1 : 0,
  };
});

on('GReqCSWSearchPlayer', ({ search_type, name }, player, world) => {
  // Case and whitespace are ignored on both sides, and a name is tried as it stands and in its
  // 'En' translation: 'big co' becomes bigco and finds 'BigCo Ltd'.
  const wanted = (name ?? '').toLowerCase().replace(/\s/g, '');
  const fits = (known: string): boolean =>
    [known, translated(known, 'En')].some((one) => one.toLowerCase().replace(/\s/g, '').includes(wanted));
  // Rivals who already have a team are left out. A search for blanks finds nobody; without the
  // test of wanted it would match everyone, since any text includes the empty one.
  const players = world.rivals
    .map((rival) => {
      const { rid, nick, company_level, head } = rival.role;
      return { rid, company_name: nick, company_level, head, head_url: 0, clan_name: clanOf(rival).clan_name };
    })
    .filter(
      (one) => wanted && !teamWith(player, one.rid) && fits(search_type === BY_CLAN ? one.clan_name : one.company_name),
    );
  return { players };
});

// ── Applications ───────────────────────────────────────────────────────────────────────────────────────────────────

on('GReqCrossWarTeams', (_, player) => {
  const { teams, asked } = war(player);
  // Once forming is over the list is empty, and until then it holds the teams of the home server
  // alone.
  const open = isForming(player) ? teams.filter(({ server }) => server === homeServer()) : [];
  return {
    teams: open.map(({ tid, name, members, leader, rule }) => ({
      team_id: tid,
      team_name: name,
      member_cnt: members.length,
      leader_head: companyOf(player, leader).role.head,
      apply_tag: asked.includes(tid) ? 1 : 0,
      auto_add_tag: rule,
    })),
  };
});

/**
 * The late yes to an application. The conditions are tested anew because the player may have
 * joined elsewhere, which also empties asked, or the team may have filled up or vanished in the
 * meantime.
 */
const applicationIsGranted = due('team-war-application', (player, { tid }: { tid: number }) => {
  const team = teamById(player, tid);
  if (!team || ownTeam(player) || !isForming(player) || isFull(team) || !war(player).asked.includes(tid)) return;
  join(player, team);
  tellTeam(player);
});

on('GReqCrossWarApplyJoin', ({ team_id }, player, world) => {
  // Has to stand before requireFree, which would turn the same case into a refusal instead of a
  // tag. Outcomes with a WarJoinAnswer are returned, other obstacles are refused.
  if (ownTeam(player)) return { tag: WarJoinAnswer.HasTeam };
  requireFree(player);
  const team = teamById(player, team_id) ?? refuse('refused.war.noSuchTeam');
  if (isFull(team)) return { tag: WarJoinAnswer.Full };
  if (team.rule === VerifyAutoType.Ban) return { tag: WarJoinAnswer.Closed };
  if (team.rule === VerifyAutoType.Auto) {
    join(player, team);
    tellTeam(player);
    return { tag: WarJoinAnswer.Joined };
  }
  const { asked } = war(player);
  // Asking the same team twice leaves one entry.
  if (!asked.includes(team_id)) asked.push(team_id);
  if (world.isLively) applicationIsGranted.after(player, THINKING, { tid: team_id });
  return { tag: WarJoinAnswer.Asked };
});

on('GReqCrossWarApplyRoles', (_, player) => {
  // Opening the list counts as having seen it, so the mark for new applicants goes out.
  clearRedPoint(player, RedPointType.CrossWarApplyGroup);
  const apply_roles = war(player).applicants.map((rid) => {
    const company = companyOf(player, rid);
    const { nick, company_level, head } = company.role;
    return { rid, nick, head, level: company_level, score: strengthOf(company) };
  });
  return { apply_roles, auto_tag: ownTeam(player)?.rule ?? VerifyAutoType.Manual };
});

/**
 * Returns the led team, so that agreeing can pass it straight on to admit; rejecting calls this
 * for the check alone.
 */
function requireApplicant(player: Player, rid: number): Team {
  const team = ledTeam(player);
  return war(player).applicants.includes(rid) ? team : refuse('refused.war.noSuchMember');
}

on('GReqCrossWarAgree', ({ rid }, player) => {
  requireForming(player);
  admit(player, requireApplicant(player, rid), rid);
  tellTeam(player);
});

on('GReqCrossWarReject', ({ rid }, player) => {
  requireApplicant(player, rid);
  dropApplicants(player, rid);
});

/** One message sets the rule of whatever the player leads: a team of this war, of the daily fight, or both. */
on('GReqCrossWarChangeAuto', ({ tag }, player) => {
  // Either team may be missing. Its leader then reads as undefined, which equals no rid, so the
  // filter drops it and the loop below may rely on team being there.
  const led = [ownTeam(player), ownFighters(player)].filter((team) => team?.leader === player.role.rid);
  // Tested before the loop, so an unknown tag leaves both rules as they were.
  if (!(tag in VerifyAutoType)) refuse('refused.war.changed');
  if (!led.length) refuse('refused.war.notLeader');
  for (const team of led) team!.rule = tag;
});

rivalsAct('team-war-applicants', 30, (_, player) => {
  const team = ownTeam(player);
  // Rivals come to a team that the player leads, while it is forming, has room and is not closed
  // to joiners.
  if (team?.leader !== player.role.rid || !isForming(player) || isFull(team) || team.rule === VerifyAutoType.Ban)
    return;
  const { applicants } = war(player);
  // With the Auto rule the first free agent will do, as admission follows at once. Otherwise those
  // already on the list are skipped, so that nobody applies twice. A list that has reached
  // MOST_APPLICANTS gets neither an entry nor a mail.
  const rid = freeAgents(player).find((one) => team.rule === VerifyAutoType.Auto || !applicants.includes(one));
  if (!rid) return;
  if (team.rule === VerifyAutoType.Auto) {
    admit(player, team, rid);
    tellTeam(player);
  } else if (applicants.length < MOST_APPLICANTS) {
    addApplicant(player, rid);
    tellOf(player, SecretaryType.RApplyBattle, rid);
  }
});

// ── The season ─────────────────────────────────────────────────────────────────────────────────────────────────────

on('GReqCSWApplyInfo', (_, player) => {
  const team = ledTeam(player);
  requireForming(player);
  // The tests stand before the payment, so a team that cannot enter is not charged.
  if (!isFull(team)) refuse('refused.war.notFull');
  const fee = settingIn('System', 'entry_Fee_Need_Silver');
  pay(player, { silver: fee }, MoneyEvent.TeamWarEntry);
  // Signing up follows the payment, and group is read after it so that the answer carries what
  // signUp has set.
  signUp(player, team);
  return { group_id: team.group ?? 0 };
});

on('GReqCSWBuyTimes', (_, player) => {
  // Called for its effect alone, as the result is dropped; it precedes the payment so that a
  // refusal there costs no gold.
  raceOf(player, ledTeam(player));
  const [state, offers] = [war(player), table('AllServersBuyTimes')];
  // Turns the purchases made so far and the number of offers into the BuyTimes of the row to
  // charge. The lookup below relies on that row being in the table.
  const ordinal = purchaseAfter(state.purchases, offers.length);
  const { CostGold, GetBattleTimes } = offers.find(({ BuyTimes }) => BuyTimes === ordinal)!;
  pay(player, { gold: CostGold }, MoneyEvent.CrossWarBuyTimes);
  state.purchases++;
  // The assignment is also the answer: 2 matches left and 3 bought store and return 5.
  return { times: (state.matchesLeft += GetBattleTimes) };
});

on('GReqCSWStartBattle', (_, player) => {
  const team = ledTeam(player);
  // Played before the answer is put together, so that teamScore is read after the match.
  const bout = playMatch(player, team);
  return { ...boutMessage(player, bout), teamScore: scoreOf(player, team) };
});

// ── Looking things up ──────────────────────────────────────────────────────────────────────────────────────────────

on('GReqCSWBattleChart', ({ type, group_id }, player) => ({
  group_id,
  charts: standings(player, type === MATCH_CHART ? undefined : (group_id ?? 0)).map(({ team, score }) => {
    // A team appears under its leader's rid and head. The rows keep the order of standings, which
    // is asked for one group or, for MATCH_CHART, without any.
    const { rid, head } = companyOf(player, team.leader).role;
    return { tid: team.tid, team_name: team.name, server_name: team.server, score, rid, head, head_url: 0 };
  }),
}));

on('GReqApplyTeamInfo', ({ team_id }, player) => {
  const team = teamById(player, team_id) ?? refuse('refused.war.noSuchTeam');
  const members = team.members.map((rid) => {
    const company = companyOf(player, rid);
    const { nick, company_level, head } = company.role;
    return { rid, nic: nick, level: company_level, head, head_url: 0, score: strengthOf(company) };
  });
  const { name, server, leader } = team;
  return { team_name: name, server_name: server, score: scoreOf(player, team), captain_rid: leader, members };
});

on('GReqCSWAllBattleRecords', (_, player) => {
  const tid = ownTeam(player)?.tid ?? 0;
  const fought = war(player).bouts.filter(({ teams }) => teams.includes(tid));
  return {
    all_records: fought.toReversed().map((bout) => {
      // The first of the two teams is the attacker, and the other place gives the opponent.
      const isAttacker = bout.teams[0] === tid;
      const other = teamById(player, bout.teams[isAttacker ? 1 : 0])!;
      // Counts the duels won by the attackers, so a defending team gets the remainder: with a
      // TEAM_SIZE of 5 and 3 won by the attackers, its point is 2.
      const won = duelsWon(player, bout);
      return {
        type: bout.round + 1,
        point: isAttacker ? won : TEAM_SIZE - won,
        server_name: other.server,
        accepter_name: other.name,
        round: bout.number,
        battle_time: bout.time,
        recordId: bout.id,
      };
    }),
  };
});

on('GReqCSWAllKnockOutRecords', ({ type }, player) => ({
  all_knock_out_records: war(player)
    .ties.filter(({ round }) => round + 1 === type)
    .map(({ teams, bouts }) => {
      // Both pairs are read in the same order, the first team being the initiator. The filter
      // above matches type 1 to round 0, since rounds are stored from 0.
      const [left, right] = teams.map((tid) => teamById(player, tid)!);
      const [initiator_score, accepter_score] = boutsWon(player, bouts);
      return {
        type,
        initiator_rid: left.leader,
        initiator_name: left.name,
        initiator_head: companyOf(player, left.leader).role.head,
        initiator_score,
        accepter_rid: right.leader,
        accepter_name: right.name,
        accepter_head: companyOf(player, right.leader).role.head,
        accepter_score,
        knockout_recordIds: bouts,
      };
    }),
}));

on('GReqCSWTeamMemberBattleDetail', ({ recordId }, player) => boutMessage(player, boutById(player, recordId)));

on('GReqCSWRoleSingleBattleDetail', ({ recordId, att_rid }, player) => {
  const bout = boutById(player, recordId);
  // The place among the attackers picks the duel. Somebody who did not attack gives -1, which is
  // refused before it can serve as an index.
  const place = bout.attackers.indexOf(att_rid);
  return { battles: place < 0 ? refuse('refused.noSuchBattle') : duelOf(player, bout, place) };
});
