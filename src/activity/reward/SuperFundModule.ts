import type { GResSuperFoundation } from '../../net/messages.ts';
import { lumo } from '../../lumo.ts';

/** The super fund, while the server offers it. */
export class SuperFundModule {
  static SuperFundData: GResSuperFoundation | null = null;
  /** The kind of fund that the view shows first. */
  static DefaultStyle: number | null = null;

  static clear(): void {
    this.SuperFundData = null;
    this.DefaultStyle = null;
  }

  static isOpenSuperFundActivity(): boolean {
    const fund = this.SuperFundData;
    const now = lumo.Utils.getServerTime();
    return fund !== null && fund.start_time < now && now < fund.end_time;
  }
}
