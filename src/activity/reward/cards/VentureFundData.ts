import { freshAtLogout } from '../../../core/atLogout.ts';
import { notify } from '../../../core/words.ts';
import { early, lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { GResRoleVentureFund } from '../../../net/messages.ts';
import { type Failure, request } from '../../../net/request.ts';

const MINUTE = 60;
/** The estimate moves on a little under once a minute; each such step is to count as a whole one. */
const GRACE = 5;

const setting = (key: string): number => Number(lumo.Config.System[key]?.Value ?? 0);

/** The venture fund: cash that comes in by the minute, faster for whoever holds a card. */
export class VentureFundData {
  static VentureFundNowReceiveCash = 0;
  static VentureFundCash = 0;
  static VentureFundCashMax = 0;
  static VentureTime = 0;
  static VentureLastTime = 0;
  /** It is well filled, and nobody has looked at it since. */
  static hasPoint = false;

  static readonly clear = freshAtLogout(this);

  static takeRecord({ cash, cash_tmp, fund_max }: GResRoleVentureFund): void {
    this.VentureFundNowReceiveCash = cash;
    this.VentureFundCash = cash_tmp;
    this.VentureFundCashMax = fund_max;
    this.VentureTime = lumo.Utils.getServerTime();
    notify(lumo.ActivityCommand.ActivityFund_Refresh);
    // Well filled from the start, it has its dot at once.
    this.getVentureFundNowRecive();
  }

  /** In cash a minute. Of several cards only the best counts. */
  static getVentureFundSpeed(mode: 0 | 1): number {
    const speed = mode === 0 ? 'OnlineSpeed' : 'OfflineSpeed';
    const held = (['Month', 'Year', 'Week', 'Day'] as const).filter((name) => lumo.PrivilegeCardData.haveCard(name));
    return Math.max(setting(`Startup_Fund_${speed}`), ...held.map((name) => setting(`${name}_Card_Fund_${speed}`)));
  }

  static getVentureFundOnlineSpeed(): number {
    return this.getVentureFundSpeed(0);
  }

  static getVentureFundOfflineSpeed(): number {
    return this.getVentureFundSpeed(1);
  }

  /** What has come in since the server last told of the fund. */
  static getVentureFundProduceCost(): number {
    const seconds = Math.max(0, this.VentureLastTime - this.VentureTime + GRACE);
    return Math.floor(seconds / MINUTE) * this.getVentureFundOnlineSpeed();
  }

  /** What can be collected now. */
  static getVentureFundNowRecive(): number {
    const room = this.VentureFundCashMax - this.VentureFundNowReceiveCash;
    const cash = Math.min(this.VentureFundCash + this.getVentureFundProduceCost(), room);
    if (cash >= setting('Startup_Fund_Red_Dot') && !early.ActivityFund?.isOpen) {
      notify(lumo.ActivityCommand.ActivityFundPoint, true);
    }
    return cash;
  }

  /** The activity centre's tab has the dot, and so has the button that leads there. */
  static showPoint(isShown: boolean): void {
    if (isShown === this.hasPoint) return;
    this.hasPoint = isShown;
    lumo.MenuBtnData.RefreshBtn('ActBtn');
  }

  /** Collects. The cash itself comes with the money. */
  static collectVentureFund() {
    const collect = (failed?: (why: Failure) => unknown) =>
      request(
        ConfigProto.GReqRoleVentureFund,
        { client_time: lumo.Utils.getServerTime() },
        {
          answered: (record) => {
            this.takeRecord(record);
            notify(lumo.ActivityCommand.ActivityFundPoint, false);
            lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.createfundCount);
          },
          addsTo: () => this.VentureTime,
          failed,
        },
      );
    // Only collecting tells what has been collected: who is refused then has had it all the first time. A new line may have
    // told of it by then.
    const emptied = {
      cash: this.VentureFundNowReceiveCash + this.getVentureFundNowRecive(),
      cash_tmp: 0,
      fund_max: this.VentureFundCashMax,
    };
    return collect((why) => why === 'silence' && collect((then) => then === 'refused' && this.takeRecord(emptied)));
  }
}
