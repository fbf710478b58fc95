/*
 * Answers what a new server's events show: goals already paid, the states of the recharge packs
 * and the rankings of the contests. Only the claim of a pack changes anything, and `claimPack`
 * deals with it.
 */
import { CLAN_CONTEST, claimPack, contestantOf, packStates, paidGoals, standingsOf } from '../activity/newServer.ts';
import { clanOf } from '../clan/membership.ts';
import { on } from '../kit/index.ts';

on('GReqSevenTargetAlreadyReward', (_, player) => ({ flag: paidGoals(player) }));

on('GReqNewServerRechargePosition', (_, player) => ({ position: packStates(player) }));

on('GReqNewServerRechargeReward', ({ reward_type }, player) => {
  claimPack(player, reward_type);
  return {};
});

on('GReqNewServerRank', ({ type }, viewer) => {
  const standings = standingsOf(viewer, type);
  // A viewer who is not in the standings gets rank 0.
  const rank = standings.find(({ player }) => player === viewer)?.rank ?? 0;
  if (type !== CLAN_CONTEST) {
    const player_bean = standings.map(({ player, rank, score: value }) => ({ ...contestantOf(player), rank, value }));
    return { type, rank, player_bean };
  }
  // Clans are listed through the player in the standings, who is sent as president. The score goes
  // out as `level` here, but as `value` in the other contests.
  const clan_bean = standings.map(({ player, rank, score: level }) => {
    const { rid: president_rid, nick: president_nick } = player.role;
    return { ...clanOf(player), level, rank, president_rid, president_nick };
  });
  return { type, rank, clan_bean };
});
