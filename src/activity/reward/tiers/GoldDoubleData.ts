import { freshAtLogout } from '../../../core/atLogout.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { IGoldType } from '../../../core/shared/paidGoods.ts';
import { lumo } from '../../../lumo.ts';
import type { GResActivity, GResGoldDoubleMessage } from '../../../net/messages.ts';

/** While it runs, recharges bring extra gold: more for a higher VIP level, and so many times for each size. */
export class GoldDoubleData {
  /** By rising VIP level. `addition` is in percent; `limit_num` counts for each size of recharge. */
  static additionData: GResGoldDoubleMessage['message'] = [];
  /** How often each size was doubled, by the goods' `Idx`. */
  static rewardsData: Record<number, number | undefined> = {};
  /** What else runs for those who recharge. */
  static activitysData: GResActivity[] = [];

  static get period() {
    return lumo.LanternAndLoverData.getFestivalDataByType(ActivityTyps.GoldDouble);
  }

  static isOpen(): boolean {
    return (this.period?.end_time ?? 0) > lumo.Utils.getServerTime();
  }

  /** The place of the player's own row in `additionData`. */
  static getAdditionLevel(): number {
    return Math.max(
      0,
      this.additionData.findLastIndex(({ vip_level }) => vip_level <= lumo.RoleData.VipLevel),
    );
  }

  static hasReward(): boolean {
    const own = this.additionData.at(this.getAdditionLevel());
    return own !== undefined && Object.values(this.rewardsData).some((count = 0) => own.limit_num > count);
  }

  static initActivitysData(list: readonly GResActivity[]): void {
    const types = String(lumo.Config.SystemStr.Gold_Double_Conect_Activity?.Value ?? '').split('*');
    this.activitysData = list.filter(({ type }) => types.includes(String(type)));
  }

  static initRewardData(): void {
    const sizes = { Platform: lumo.BuyGoldData.OSType(), Type: IGoldType.recharge };
    this.rewardsData = Object.fromEntries(
      Object.values(lumo.GameConfig.select('BuyGold', sizes) ?? []).map(({ Idx }) => [Idx, 0]),
    );
  }

  /** One `Idx` for each recharge that was doubled. */
  static updateRewardData(doubled: readonly number[]): void {
    for (const size of Object.keys(this.rewardsData)) this.rewardsData[Number(size)] = 0;
    for (const size of doubled) this.rewardsData[size] = (this.rewardsData[size] ?? 0) + 1;
  }

  /** After a recharge: the mall is to show what is left. */
  static reqAdditionData(): void {
    if (this.isOpen()) lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.GoldDouble]);
  }

  static readonly clear = freshAtLogout(this);
}
