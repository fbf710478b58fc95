/*
 * Holds the one recharge bag of the session and keeps its menu button in step with it. The info
 * query fills or empties the shared data and then tells the panel to redraw; it runs again at
 * midnight and after a claim that did not end the offer. A claim that ends it drops the bag and
 * its button at once, without another query.
 */
import { freshAtLogout } from '../../../../core/atLogout.ts';
import { atMidnight } from '../../../../core/atMidnight.ts';
import { notify } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import type { GResRenevalBagInfos } from '../../../../net/messages.ts';
import { query, request } from '../../../../net/request.ts';

const BUTTON = 'ActivityRecharge';

/** The bag for recharging once more. */
export class ActivityRechargeData {
  static data: GResRenevalBagInfos | null = null;

  static {
    atMidnight(() => this.GReqRenevalBagInfos());
  }

  static isOpen(): boolean {
    return this.data !== null;
  }

  static canGetReward(): boolean {
    return this.data?.iscanget ?? false;
  }

  /** An answer without rewards says that there is no bag. */
  static GReqRenevalBagInfos() {
    return query(ConfigProto.GReqRenevalBagInfos, {}, (answer) => {
      // A null here is what isOpen reads as closed. It is set before the button and the panel are
      // told, since both may read it.
      this.data = answer.rewards ? answer : null;
      lumo.MenuBtnData.initBtn(BUTTON);
      notify(lumo.ActivityCommand.ActivityRechargeRefreh);
    });
  }

  static GReqGetRenevalBagReward() {
    const answered = ({ isEnd }: { isEnd: boolean }): void => {
      // The offer goes on, so the bag held is out of date and is fetched anew.
      if (!isEnd) return void this.GReqRenevalBagInfos();
      this.data = null;
      lumo.MenuBtnData.RemoveBtn(BUTTON);
    };
    const needRechange = this.data?.needRechange;
    return request(
      ConfigProto.GReqGetRenevalBagReward,
      { needRechange },
      { answered, reads: () => this.GReqRenevalBagInfos() },
    );
  }

  /**
   * Static members are set up in the order written, so data is already null when the class is
   * handed over here.
   */
  static readonly clear = freshAtLogout(this);
}
