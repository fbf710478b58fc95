import { freshAtLogout } from '../../core/atLogout.ts';
import { ActivityTyps } from '../../core/shared/activityTypes.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResSuperFoundation, GResSuperFoundationInfo } from '../../net/messages.ts';
import { lumo } from '../../lumo.ts';
import type { Known } from '../data/distribute.ts';
import { usesUp } from '../data/prices.ts';
import { request } from '../../net/request.ts';

/** The super fund, while the server offers it. */
export class SuperFundModule {
  static SuperFundData: Known<GResSuperFoundation> | null = null;
  /** The kind of fund whose tab was chosen last: the view turns to it with the next details. */
  static DefaultStyle: number | null = null;

  static readonly clear = freshAtLogout(this);

  /** Nothing is pushed after a purchase, so the fund is asked for again; so it is after a claim. */
  static buy(fund: GResSuperFoundationInfo) {
    const record = () => this.SuperFundData?.list?.find(({ type }) => type === fund.type) ?? fund;
    const terms = usesUp(record, () => this.refresh());
    return request(ConfigProto.GReqBuySuperFoundation, { type: fund.type }, terms);
  }

  static claim(type: number, day: number) {
    return request(ConfigProto.GReqRewardSuperFoundation, { type, day }, { reads: () => this.refresh() });
  }

  private static refresh(): void {
    lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.SuperFund]);
  }

  static isOpenSuperFundActivity(): boolean {
    const { start_time = 0, end_time = 0 } = this.SuperFundData ?? {};
    const now = lumo.Utils.getServerTime();
    return start_time < now && now < end_time;
  }
}
