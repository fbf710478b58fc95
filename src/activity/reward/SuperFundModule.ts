import { ActivityTyps } from '../../core/shared/activityTypes.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResSuperFoundation } from '../../net/messages.ts';
import { lumo } from '../../lumo.ts';
import { request } from '../../net/request.ts';

/** The super fund, while the server offers it. */
export class SuperFundModule {
  static SuperFundData: GResSuperFoundation | null = null;
  /** The kind of fund that the view shows first. */
  static DefaultStyle: number | null = null;

  static clear(): void {
    this.SuperFundData = null;
    this.DefaultStyle = null;
  }

  /** Nothing is pushed after a purchase, so the fund is asked for again; so it is after a claim. */
  static buy(type: number) {
    return request(ConfigProto.GReqBuySuperFoundation, { type }, () => this.refresh());
  }

  static claim(type: number, day: number) {
    const answered = (): void => this.refresh();
    return request(ConfigProto.GReqRewardSuperFoundation, { type, day }, answered);
  }

  private static refresh(): void {
    lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.SuperFund]);
  }

  static isOpenSuperFundActivity(): boolean {
    const fund = this.SuperFundData;
    const now = lumo.Utils.getServerTime();
    return fund !== null && fund.start_time < now && now < fund.end_time;
  }
}
