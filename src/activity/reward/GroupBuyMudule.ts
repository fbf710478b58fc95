import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResGrouponActivityInfo } from '../../net/messages.ts';
import { lumo } from '../../lumo.ts';
import { request } from '../../net/request.ts';

/** Gift packs that grow with the number of their buyers. */
export class GroupBuyMudule {
  static GroupBuyData: GResGrouponActivityInfo | null = null;

  static checkGrouponActivityIsOpen(): boolean {
    const activity = this.GroupBuyData;
    const now = lumo.Utils.getServerTime();
    return activity !== null && activity.start_time < now && now < activity.end_time;
  }

  static BuyGiftPackage(grade: number, callback?: () => unknown): void {
    request(ConfigProto.GReqGrouponBuy, { type: grade }, () => callback?.());
  }

  /** The details arrive as a push. */
  static GetGrouponActivityInfo(type: number, callback?: () => unknown): void {
    lumo.ActivityData.getActivityDetailedInfo([type], callback);
  }

  static clear(): void {
    this.GroupBuyData = null;
  }
}
