// Gold that a player has put into a friend's next level.
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { StakeKind, stakeOf } from '../../src/social/invest/stakes.ts';
import {
  corner,
  due,
  give,
  kindOf,
  MINUTE,
  MoneyEvent,
  type Player,
  refuse,
  sendMail,
  table,
  when,
} from '../kit/index.ts';
import { addStake, investments } from '../market/investments.ts';
import { who } from './chat.ts';

interface Backing {
  rid: number;
  investment_id: number;
  follow_level: StakeKind;
}

/** The `member_type` of the shares that a friend gives in thanks. */
const AS_A_FRIEND = 2;
/** A rival needs so long for the level that it has promised. */
const GROWTH = 5 * MINUTE;

export const backed = corner('backed-friends', () => ({ list: [] as Backing[] }));

export const backingOf = (player: Player, rid: number): Backing | undefined =>
  backed(player).list.find((one) => one.rid === rid);

export const termsOf = (index: number) =>
  table('FriendInvestment').find(({ Index }) => Index === index) ?? refuse('refused.investmentGone');

/** What a company of this level offers, if anything. */
export const termsFor = ({ role }: Player) =>
  table('FriendInvestment').find(({ CompanyLevel }) => CompanyLevel === role.company_level);

export function back(player: Player, friend: Player, investment_id: number, follow_level: StakeKind): void {
  const { rid } = friend.role;
  backed(player).list.push({ rid, investment_id, follow_level });
  if (investments(player).stakes.some(({ company_rid }) => company_rid === rid)) return;
  addStake(player, rid, follow_level === StakeKind.Special ? 2 : 0.5, AS_A_FRIEND);
}

export function awaitOutcome(player: Player, friend: Player, investment_id: number): void {
  const wait = kindOf(friend) === 'rival' ? GROWTH : termsOf(investment_id).RestoreTime;
  outcome.after(player, wait, { rid: friend.role.rid });
}

/** A friend who has kept the promise pays the rate; else the stake comes back, and the shares go. */
export function settle(player: Player, backing: Backing, hasPaidOff: boolean): void {
  const { rid, investment_id, follow_level } = backing;
  const { gold, rate } = stakeOf(termsOf(investment_id), follow_level);
  backed(player).list = backed(player).list.filter((one) => one.rid !== rid);
  outcome.cancel(player, { rid });
  const paid = hasPaidOff ? Math.floor((gold * rate) / 100) : gold;
  give(player, { gold: paid }, hasPaidOff ? MoneyEvent.FriendInvestmentRate : MoneyEvent.FriendInvestmentFail);
  const from = player.world.playerOf(rid);
  const news = hasPaidOff ? SecretaryType.MFriendInvestmentReward : SecretaryType.MFriendInvestmentFail;
  if (from) sendMail(player, news, { from, detail: [...who(from), paid] });
  if (hasPaidOff) return;
  const held = investments(player);
  held.stakes = held.stakes.filter((stake) => stake.company_rid !== rid || stake.member_type !== AS_A_FRIEND);
}

const outcome = due('friend-pays-back', (player, { rid }: { rid: number }) => {
  const [backing, friend] = [backingOf(player, rid), player.world.playerOf(rid)];
  if (!backing) return;
  const { TargetLevel } = termsOf(backing.investment_id);
  if (friend && kindOf(friend) === 'rival')
    friend.role.company_level = Math.max(friend.role.company_level, TargetLevel);
  settle(player, backing, (friend?.role.company_level ?? 0) >= TargetLevel);
});

// What a grown company has backed from the start begins to grow when somebody plays it.
when('login', (player) => {
  if (!player.world.isLively) return;
  for (const { rid } of backed(player).list) {
    if (!outcome.pending(player).some((one) => one.rid === rid)) outcome.after(player, 2 * GROWTH, { rid });
  }
});
