import { freshAtLogout } from '../../../core/atLogout.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { GResRewards, GResSingleRechargeActivity } from '../../../net/messages.ts';
import { request } from '../../../net/request.ts';
import { notedInList } from '../../data/noted.ts';

export interface SingleTier {
  type: number;
  /** So many rewards wait: one for each recharge of this size. */
  times: number;
  /** What a tier of the server brings; those of the table have their row. */
  rewards?: GResRewards | null;
  /** The recharge, in yuan. */
  money?: number;
}

/** Each recharge of a certain size earns one more reward. */
export class SingleRechargeData {
  static end_time = 0;
  static can_reward: Record<number, SingleTier | undefined> = {};

  /** The table's tiers for this platform. */
  static get tableTiers() {
    return Object.values(
      lumo.GameConfig.select('NewServerSingleRecharge', { Platform: lumo.BuyGoldData.OSType() }) ?? {},
    );
  }

  static getSingleRechargeData({ end_time, reward }: GResSingleRechargeActivity): void {
    this.end_time = end_time;
    const own = reward.filter(({ money }) => money);
    for (const tier of own) this.can_reward[tier.type] = tier;
    if (!own.length) {
      for (const { Index } of this.tableTiers) {
        const type = Number(Index);
        this.can_reward[type] = { type, times: reward.find((tier) => tier.type === type)?.times ?? 0 };
      }
    }
    notify(lumo.ActivityCommand.SingleRecharge_Refresh);
    lumo.MenuBtnData.RefreshBtn('ActBtn');
  }

  static getReward(reward_type: number): void {
    const answered = (_: object, isKnown: boolean): void => {
      const tier = this.can_reward[reward_type];
      if (tier && !isKnown) tier.times--;
      notify(lumo.ActivityCommand.SingleRecharge_Refresh);
    };
    const addsTo = () => this.can_reward[reward_type]?.times;
    request(ConfigProto.GReqSingleRechargeGetReward, { reward_type }, { addsTo, ...notedInList(answered) });
  }

  static haveReward(): boolean {
    return Object.values(this.can_reward).some((tier) => (tier?.times ?? 0) > 0);
  }

  static readonly clear = freshAtLogout(this);
}
