/*
 * Runs the contest between two clans: showing the opponents, challenging them, praising mates and
 * spending the points earned. The day's record holds challenges, wins, marks and likes, while a
 * separate score holds the points. A won challenge changes both, and likes add points to the giver
 * and the receiver. The store then draws on the same score.
 */
import { ClanBattleState, OpponentMark } from '../../src/core/shared/clanHours.ts';
import { fellowOf, membersOf, ownClan } from '../clan/clans.ts';
import { membership } from '../clan/membership.ts';
import { attackerWon, fight, sideOf, strengthOfSide } from '../contest/battle.ts';
import {
  battleDay,
  battleScore,
  battleSetting,
  battleState,
  clanWins,
  groupReward,
  likesFromMates,
  opponentsOf,
  opposingClan,
  winsOf,
} from '../contest/clanBattle.ts';
import { HOME } from '../contest/guests.ts';
import { give, MoneyEvent, on, type Player, refuse, table, times } from '../kit/index.ts';
import { wornFrame } from '../role/frames.ts';

function looksOf(player: Player) {
  const { rid, head, nick, company_level: level } = player.role;
  return { rid, head, nick, level, hanger_id: wornFrame(player) };
}

const listOpponents = (player: Player) =>
  opponentsOf(player).map(({ member, mark, reward }) => ({
    ...looksOf(member),
    position: membership(member).position,
    nego_power: strengthOfSide(sideOf(member)),
    mark,
    reward,
  }));

/**
 * Guards the requests that change points; the information requests answer without it.
 */
function requireLevel(player: Player): void {
  if (ownClan(player).level < battleSetting('Need_Clan_Level')) refuse('refused.clanBattleLevel');
}

on('GReqClanCompetitionInfo', (_, player) => {
  const other = opposingClan(player);
  return {
    status: battleState(player),
    my_score: battleScore(player).points,
    reward: groupReward(player),
    winning_times: clanWins(player),
    challenge_times: battleDay(player).challenges,
    other_clan_name: other?.name ?? '',
    server_name: other ? HOME.server_name : '',
    other_list: listOpponents(player),
  };
});

on('GReqClanCompetitionPlayersInfo', (_, player) => ({
  number: clanWins(player),
  challenge_times: battleDay(player).challenges,
  list: listOpponents(player),
}));

on('GReqClanCompetitionChallengePlayer', ({ rid }, player) => {
  requireLevel(player);
  const [today, score, side] = [battleDay(player), battleScore(player), sideOf(player)];
  if (battleState(player) !== ClanBattleState.Running) refuse('refused.clanBattleHours');
  // A null in the side is an empty seat, so an incomplete team cannot challenge.
  if (side.includes(null)) refuse('refused.arenaTeam');
  if (today.challenges-- <= 0) refuse('refused.clanBattleChallenges');
  const opponent = opponentsOf(player).find(({ member }) => member.role.rid === rid);
  if (!opponent || opponent.mark === OpponentMark.Beaten) refuse('refused.clanBattleBeaten');

  const battle = fight(side, sideOf(opponent.member));
  // A lost fight marks the opponent as Victor, who may be challenged again; a Beaten one is
  // refused above.
  today.marks[rid] = attackerWon(battle) ? OpponentMark.Beaten : OpponentMark.Victor;
  if (attackerWon(battle)) {
    // Counted before the win is added, because one more win can make more likes count. If they go
    // from 2 to 3 and BeLike_Get_Reward is 10, the win brings 10 points on top of the opponent's
    // reward. Moving this below the increment would lose that difference.
    const likes = likesFromMates(player, player);
    today.wins++;
    score.points += opponent.reward + (likesFromMates(player, player) - likes) * battleSetting('BeLike_Get_Reward');
    // The flag lets the group reward through once in this day's record, for the win that finds the
    // clan at the needed number.
    if (!today.hasGroupReward && clanWins(player) >= battleSetting('Group_Reward_Need_Win')) {
      today.hasGroupReward = true;
      score.points += groupReward(player);
    }
  }
  return { battle, my_score: score.points };
});

on('GReqClanCompetitionMemberInfo', (_, player, world) => {
  const list = membersOf(world, ownClan(player)).map((member) => {
    const praised_mark = Number(battleDay(player).liked.includes(member.role.rid));
    // The player's own like is added separately from the mates' count, so a member with 4 likes
    // from others shows 5 once the player has praised them.
    const praised_number = likesFromMates(player, member) + praised_mark;
    return { ...looksOf(member), winning_times: winsOf(player, member), praised_mark, praised_number };
  });
  return { list: list.sort((a, b) => b.winning_times - a.winning_times) };
});

on('GReqSportClanCompetitionMember', ({ rid }, player) => {
  requireLevel(player);
  const [mate, { liked }] = [fellowOf(player, rid), battleDay(player)];
  const hasEarnedIt = winsOf(player, mate) >= battleSetting('Like_Need_Win');
  // Nobody can praise themselves or the same mate twice in a day's record, and the mate needs
  // enough wins first.
  if (mate === player || liked.includes(rid) || !hasEarnedIt) refuse('refused.clanBattleLike');
  liked.push(rid);
  battleScore(player).points += battleSetting('Like_Get_Reward');
  battleScore(mate).points += battleSetting('BeLike_Get_Reward');
  return {};
});

on('GReqClanCompetitionExchange', ({ item_id, item_num }, player) => {
  requireLevel(player);
  const { Goods, NeedPoint } =
    table('ClanBattleStore').find(({ Type }) => Type === item_id) ?? refuse('refused.noSuchOffer');
  const score = battleScore(player);
  // Spending down to zero is allowed: three items at 30 points need 90, and a score of exactly 90
  // pays for them and leaves 0.
  if (item_num < 1 || item_num * NeedPoint > score.points) refuse('refused.clanBattleScore');
  score.points -= item_num * NeedPoint;
  give(player, times(item_num, Goods), MoneyEvent.ClanBattlePresonalReward);
  return { reward: score.points };
});
