/*
 * Shows and pays what a player earns by inviting friends: for shares, for the number of friends,
 * for their levels, and a profit in `bindingGold`. What has been paid is kept in the player's own
 * record. The lists shown and the claims ask the same functions what is due, so they agree. Each
 * claim checks first, then pays, then notes the payment, and without that note the same reward
 * would stay open.
 */
import * as invitations from '../activity/freeInvitations.ts';
import { clanOf } from '../clan/membership.ts';
import { give, type Goods, MoneyEvent, on, refuse } from '../kit/index.ts';
import { presentIncome } from '../social/friends.ts';

const BY_SHARES = 1;
const NOT_READY = 'refused.inviteReward';

/**
 * The table's rewards are taken as goods without a check at run time, so a row has to have that
 * shape.
 */
const pay = (player: Parameters<typeof give>[0], reward: unknown) =>
  give(player, reward as Goods, MoneyEvent.InviteActivityReward);

on('GReqFriendInvite', (_, player) => {
  invitations.invite(player);
  return {};
});

on('GReqMyInvite', (_, player) => {
  const { row, count, isDue } = invitations.shareStep(player);
  const { restsUntil } = invitations.invitations(player);
  return {
    list: [{ type: BY_SHARES, level: row.Level, count, can_reward: Number(isDue), invite_cd_time: restsUntil }],
  };
});

on('GReqReceiveReward', ({ type, level }, player) => {
  const own = invitations.invitations(player);
  if (type === BY_SHARES) {
    const { row, isDue } = invitations.shareStep(player);
    // The level must be that of the present step, so a request meant for another step pays
    // nothing.
    if (!isDue || row.Level !== level) refuse(NOT_READY);
    pay(player, row.Reward);
    own.sharesPaid++;
  } else {
    // Any type but `BY_SHARES` ends up here. Shares are counted by a number, while these rewards
    // are noted by level.
    const row = invitations.numberRow(level ?? 0);
    if (!row || !invitations.isNumberDue(player, row)) return refuse(NOT_READY);
    pay(player, row.Reward);
    own.numbersPaid.push(row.Level);
  }
  return {};
});

on('GReqFriendsInvited', (_, player) => ({
  list: invitations.invitedFriends(player).map(({ role }) => {
    return {
      rid: role.rid,
      nickname: role.nick,
      head: role.head,
      level: role.company_level,
      vip_level: role.vip_level,
    };
  }),
}));

on('GReqFriendNumRewardInfo', (_, player) => {
  const { friends, numbersPaid } = invitations.invitations(player);
  const due = invitations.inviteRows(2).filter((row) => invitations.isNumberDue(player, row));
  return { num: friends.length, alreadyGetList: numbersPaid, canGetList: due.map(({ Level }) => Level) };
});

on('GReqFriendLevelRewardInfos', (_, player) => ({
  datailList: invitations.levelSteps(player).map(({ row, paid, isDue }) => {
    return { quota: row.Value, isCanGet: Number(isDue), alreadyGetTime: paid };
  }),
}));

on('GReqGetFriendLevelReward', ({ quota }, player) => {
  const step = invitations.levelSteps(player).find(({ row }) => row.Value === quota);
  // Covers both a quota that no step has and a step that is not due.
  if (!step?.isDue) return refuse(NOT_READY);
  pay(player, step.row.Reward);
  // A count and not a mark, as a step can be paid more than once: after 2 payments it becomes 3.
  invitations.invitations(player).levelsPaid[step.row.Value] = step.paid + 1;
  return {};
});

on('GReqRechargeProfit', (_, player) => {
  const { own, weekProfit } = invitations.thisWeek(player);
  return {
    friends: invitations.invitedFriends(player).map((friend) => ({
      rid: friend.role.rid,
      nickname: friend.role.nick,
      head: friend.role.head,
      level: friend.role.company_level,
      clanNane: clanOf(friend)?.clan_name ?? '',
      expectedIncome: presentIncome(friend),
    })),
    weekRecharge: own.weekRecharge,
    allProfit: own.allProfit,
    isCanGet: own.profit > 0,
    profit: own.profit,
    weekProfit,
  };
});

on('GReqGetProfit', (_, player) => {
  const { own } = invitations.thisWeek(player);
  if (!own.profit) refuse(731051);
  pay(player, { bindingGold: own.profit });
  // The profit must be added before it is cleared: 30 with 100 so far leaves 130 and 0. The other
  // way round the total would stay at 100.
  own.allProfit += own.profit;
  own.profit = 0;
  return {};
});
