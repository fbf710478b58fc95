import { freshAtLogout } from '../../core/atLogout.ts';
import type { GResLimitGiftInfo, GResLimitGiftMessage } from '../../net/messages.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

/** The packages of the App Store that may sell the gift. */
const IOS_PLATFORMS = ['orvantios', 'orvantios2', 'fendoios', 'pelago18', 'kivoios8', 'kivoios14', 'kivoios24'];

/** Gifts that are sold for a limited time. */
export class LimitTimeGiftData {
  /** Unknown until the list of activities names this one. */
  static startTime: number | undefined = undefined;
  static endTime: number | undefined = undefined;
  static data: GResLimitGiftInfo[] | null = null;
  /** When the last purchase was begun, in seconds. */
  static preRechargeTime = 0;

  static readonly clear = freshAtLogout(this);

  static isOpenLimitTimeGift(): boolean {
    if (lumo.SourceUtils.isIOS() && !IOS_PLATFORMS.includes(lumo.AppConfig.PLATFORM)) return false;
    const now = lumo.Utils.getServerTime();
    return now > (this.startTime ?? Infinity) && now < (this.endTime ?? 0);
  }

  static getData({ message }: GResLimitGiftMessage): void {
    this.data = message;
    notify(lumo.ActivityCommand.LimitTimeGift_Refresh);
    lumo.MenuBtnData.RefreshBtn('LimitTimeGift');
  }

  static iscanReceive(): boolean {
    return this.data?.some((gift) => gift.get_number > 0) ?? false;
  }
}
