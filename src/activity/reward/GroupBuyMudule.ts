import { freshAtLogout } from '../../core/atLogout.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResGrouponActivityInfo } from '../../net/messages.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { request } from '../../net/request.ts';
import type { Known } from '../data/distribute.ts';
import { noted } from '../data/noted.ts';

/** Gift packs that grow with the number of their buyers. */
export class GroupBuyMudule {
  static GroupBuyData: Known<GResGrouponActivityInfo> | null = null;

  static checkGrouponActivityIsOpen(): boolean {
    const { start_time = 0, end_time = 0 } = this.GroupBuyData ?? {};
    const now = lumo.Utils.getServerTime();
    return start_time < now && now < end_time;
  }

  static BuyGiftPackage(grade: number, callback?: () => unknown): void {
    // The server need not tell of its own accord what is left.
    const reads = (): void => this.GetGrouponActivityInfo(lumo.ActivityTyps.TimeLimeiGroupBuy);
    request(ConfigProto.GReqGrouponBuy, { type: grade }, { pays: true, reads }).for({}, () => callback?.());
  }

  /** By the time it is given, the record may have been told anew. */
  static takeExtraReward(type: number, quota: number): void {
    const answered = (): void => {
      const pack = (this.GroupBuyData?.gResGrouponInfo ?? []).find(({ typeId }) => typeId === type);
      for (const extra of pack?.extraRewards ?? []) if (extra.condition === quota) extra.alreadly_reward = 1;
      notify(lumo.ActivityCommand.onrefreshGroupBuyPanel);
    };
    request(ConfigProto.GReqGetGrouponReward, { type, quota }, noted(lumo.ActivityTyps.TimeLimeiGroupBuy, answered));
  }

  /** The details arrive as a push. */
  static GetGrouponActivityInfo(type: number, callback?: () => unknown): void {
    lumo.ActivityData.getActivityDetailedInfo([type], callback);
  }

  static readonly clear = freshAtLogout(this);
}
