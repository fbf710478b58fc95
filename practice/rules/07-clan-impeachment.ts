// The vote against an absent president. Should it carry, whoever began it presides.
import { ClanPosition } from '../../src/core/shared/clanTypes.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { clanSetting, findClan, lastSeen, membersOf, ownClan, presidentOf } from '../clan/clans.ts';
import { membership } from '../clan/membership.ts';
import { appoint, remindFellows, tellChanged } from '../clan/posts.ts';
import { dueInWorld, kindOf, MINUTE, on, type Player, refuse, rivalsAct, tried } from '../kit/index.ts';
import { callOf, callOut, OnlineMessageType } from '../social/calls.ts';
import { ChatServerTypeConfig, fellowsOf } from '../social/chat.ts';

/**
 * Carries a vote from its opening to its timed end. beginVote checks the waiting times, stores the
 * vote on the clan and sets the timers for the rivals' votes and for the end. Players' votes come
 * by request and join the same two lists of rids. voteEnds compares the lists, clears the vote
 * and, if it carried, changes the posts. While clan.impeachment is not null a vote is running, and
 * no second one can begin.
 */
const SECONDS_BETWEEN_VOTES = 20;

const runningVote = (player: Player) => ownClan(player).impeachment ?? refuse('refused.clanNoVote');

const rivalVotes = dueInWorld('clan-rival-votes', (world, vote: { clan_id: number; rid: number; isFor: boolean }) => {
  // A vote that falls due when the clan is gone or no vote is running is dropped by the optional
  // chaining.
  findClan(world, vote.clan_id)?.impeachment?.[vote.isFor ? 'endorse' : 'opposing'].push(vote.rid);
});

const voteEnds = dueInWorld('clan-vote-ends', (world, { clan_id }: { clan_id: number }) => {
  const clan = findClan(world, clan_id);
  if (!clan?.impeachment) return;
  const { initiator_rid, endorse, opposing } = clan.impeachment;
  const members = membersOf(world, clan);
  const initiator = members.find(({ role }) => role.rid === initiator_rid);
  clan.impeachment = null;
  // A tie does not carry, and neither does a vote whose initiator is no longer a member.
  if (initiator && endorse.length > opposing.length) {
    // This counts on membersOf listing the president first. He steps down before the initiator is
    // raised, so that there are not two presidents in between.
    appoint(members[0], ClanPosition.Member);
    appoint(initiator, ClanPosition.President);
    clan.isNeglected = false;
  }
  tellChanged(members);
});

function beginVote(initiator: Player): void {
  const { world } = initiator;
  const clan = ownClan(initiator);
  const president = presidentOf(world, clan)!;
  const hasPassed = (since: number, setting: string): boolean => world.seconds - since >= clanSetting(setting);
  // Both waits must be over: the president's absence and the initiator's time in the clan.
  const mayBegin =
    hasPassed(lastSeen(president), 'Impeach_President_Off_Line_Time') &&
    hasPassed(membership(initiator).join_time, 'Impeach_Join_Time');
  if (!mayBegin) refuse('refused.clanImpeach');
  if (clan.impeachment || !hasPassed(clan.lastImpeachment, 'Impeachment_CD')) refuse('refused.clanImpeachedLately');

  const clan_id = clan.id;
  const time = voteEnds.after(world, clanSetting('Impeachment_Time'), { clan_id });
  clan.impeachment = { initiator_rid: initiator.role.rid, time, endorse: [], opposing: [] };
  // The cooldown between votes runs from the beginning of a vote, not from its end.
  clan.lastImpeachment = world.seconds;
  // Every third stands by the old president.
  const voters = membersOf(world, clan).filter((member) => member !== president && kindOf(member) === 'rival');
  // Votes fall 20 seconds apart. With n from 0 to 4 they go for, against, for, for, against: three
  // to two.
  voters.forEach(({ role: { rid } }, n) => {
    rivalVotes.after(world, (n + 1) * SECONDS_BETWEEN_VOTES, { clan_id, rid, isFor: n % 3 !== 1 });
  });
  remindFellows(initiator, SecretaryType.RClanPresidentBeImpeached);
  const fellows = fellowsOf(initiator, ChatServerTypeConfig.Clan, world.present);
  callOut(fellows, OnlineMessageType.ClanImpeach, callOf(OnlineMessageType.ClanImpeach, initiator));
}

on('GReqClanImpeachmentPresident', (_, player) => beginVote(player));

// The player may want to preside himself: a rival begins only once he could have done so for as long as he had to wait.
rivalsAct('clan-impeachment', 10 * MINUTE, (_, player) => {
  const { clan_id, join_time } = membership(player);
  const clan = findClan(player.world, clan_id);
  // The rival waits twice the joining time, counted from when the player joined.
  if (!clan?.isNeglected || player.seconds - join_time < 2 * clanSetting('Impeach_Join_Time')) return;
  const [, initiator] = membersOf(player.world, clan).filter((member) => kindOf(member) === 'rival');
  // beginVote may refuse, for instance during the cooldown; tried keeps that from breaking the
  // timed act.
  if (initiator) tried(() => beginVote(initiator));
});

on('GReqClanImpeachmentPresidentInfo', (_, player, world) => {
  const vote = ownClan(player).impeachment;
  if (!vote) return {};
  const { initiator_rid, time, endorse, opposing } = vote;
  return {
    initiator_rid,
    initiator_nick: world.playerOf(initiator_rid)?.role.nick,
    time,
    endorse: endorse.length,
    opposing: opposing.length,
    state: Number([...endorse, ...opposing].includes(player.role.rid)),
  };
});

on('GReqClanImpeachmentPresidentVote', ({ state }, player) => {
  const { endorse, opposing } = runningVote(player);
  // A rid may stand in the two lists only once, so a vote can be neither repeated nor changed.
  if ([...endorse, ...opposing].includes(player.role.rid)) refuse('refused.clanVoted');
  // Any state other than 1 counts against.
  (state === 1 ? endorse : opposing).push(player.role.rid);
});
