/*
 * Keeps the latest record for recharged gold and for spent gold, and tells whether a tier of
 * either can be taken. Each setter turns the server's message into the same shape, then notifies
 * the page and refreshes the menu button. The two `canGet` methods only read that stored state, so
 * it has to be in place before the notifications go out.
 */
import { freshAtLogout } from '../../../core/atLogout.ts';
import { Config } from '../../../core/tables/Config.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { GResAccumulateRecharge, GResAccumulateSpendGold } from '../../../net/messages.ts';

const TAKEN = 1;

interface Tiers<Tier> {
  endTime: number;
  /** By tier: 1 when it is taken. */
  awardList: Record<number, number | undefined>;
  rewards: Record<number, Tier>;
}

/**
 * Keyed by `type`; if two tiers share one, the later replaces the earlier.
 */
const byType = <Tier extends { type: number }>(tiers: readonly Tier[]): Record<number, Tier> =>
  Object.fromEntries(tiers.map((tier) => [tier.type, tier]));

/** Rewards in tiers for the gold that is recharged, and for what is spent. */
export class GoldTierData {
  static AccRechargeData: Partial<Tiers<GResAccumulateRecharge['rewards'][number]> & { rechargeSum: number }> = {};
  static SpendGoldData: Partial<Tiers<GResAccumulateSpendGold['rewards'][number]> & { spendSum: number }> = {};

  /**
   * Static fields are set from top to bottom, so both records above already hold their empty
   * objects when the class is passed on here.
   */
  static readonly clear = freshAtLogout(this);

  static setAccRechargeData({ end_time, recharge_sum, reward_type, rewards }: GResAccumulateRecharge): void {
    // A record that is past its end is dropped whole: the former state stays and nobody is
    // notified.
    if (lumo.Utils.getServerTime() > end_time) return;
    // Blank pieces are filtered out, so '2,,5' marks tiers 2 and 5. Without that, `Number('')`
    // would mark a tier 0.
    const taken = reward_type?.split(',').filter(Boolean) ?? [];
    this.AccRechargeData = {
      endTime: end_time,
      rechargeSum: recharge_sum,
      awardList: Object.fromEntries(taken.map((type) => [Number(type), TAKEN])),
      rewards: byType(rewards),
    };
    // A payment may be told when the player is back on the page.
    notify(lumo.ActivityCommand.AccRecharge_Refresh);
    lumo.MenuBtnData.RefreshBtn('ActBtn');
  }

  static canGetAccRechargeAward(): boolean {
    const { awardList, rewards = {}, rechargeSum = 0 } = this.AccRechargeData;
    // No `awardList` means that no record has been stored, so the table's tiers are not consulted
    // either.
    if (!awardList) return false;
    const own = Object.values(rewards).map(({ type, money }) => ({ type, need: money }));
    const usual = Object.values(Config.NewServerAccumulateRecharge).map((row) => {
      return { type: Number(row.Type), need: Number(row.AccumulateRecharge) };
    });
    // The table's tiers count only when the server sent none of its own. With 120 recharged, needs
    // of 100 and 200 and the first already taken, the answer is false.
    return (own.length ? own : usual).some(({ type, need }) => awardList[type] !== TAKEN && rechargeSum >= need);
  }

  static setSpendGoldData({ end_time, spend_sum, rewards }: GResAccumulateSpendGold): void {
    if (lumo.Utils.getServerTime() > end_time) return;
    // Here each tier carries its own mark, kept as it was sent; `canGetSpendGoldAward` takes a
    // mark other than 0 as taken.
    this.SpendGoldData = {
      endTime: end_time,
      spendSum: spend_sum,
      awardList: Object.fromEntries(rewards.map(({ type, alreadly_reward }) => [type, alreadly_reward])),
      rewards: byType(rewards),
    };
    notify(lumo.ActivityCommand.Spend_Refresh);
    lumo.MenuBtnData.RefreshBtn('ActBtn');
  }

  static canGetSpendGoldAward(): boolean {
    const { awardList = {}, rewards = {}, spendSum = 0 } = this.SpendGoldData;
    return Object.values(rewards).some(({ type, condition }) => !awardList[type] && spendSum >= condition);
  }
}
