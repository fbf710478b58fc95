import { freshAtLogout } from '../../../core/atLogout.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { GResActivity } from '../../../net/messages.ts';
import { request } from '../../../net/request.ts';

/** What the server says of the player's packet; anything else closes the event. */
const CASE = { shut: [0, 1], opened: 2 };

/** A young server's gift: one red packet for every company that has grown a little. */
export class RedWarsData {
  static RedWarsConfigData: GResActivity | null = null;
  /** Until the server says that nothing is left for this player. */
  static canOpen = true;
  /** Whether the button still asks for attention. */
  static playEffect = true;
  /** False once the event has opened by itself: then the venture fund does not. */
  static canAutoFund = true;
  /** A company that has just been founded is left in peace until it comes back. */
  static createRole = false;

  static readonly clearData = freshAtLogout(this);

  static set redWarsConfigData(record: GResActivity) {
    // The list comes again at midnight, when the player is at work.
    const isLogin = this.RedWarsConfigData === null;
    this.RedWarsConfigData = record;
    this.GResRedPackCase(isLogin);
  }

  static get PlayEffect(): boolean {
    return this.playEffect;
  }

  static set PlayEffect(plays: boolean) {
    this.playEffect = plays;
  }

  /** In server seconds; the event still runs in the last of them. */
  static get endTime(): number {
    return lumo.ActivityData.ServerStartTime + Number(lumo.Config.System.Red_Packet_Activity_Time.Value);
  }

  static get neededLevel(): number {
    return Number(lumo.Config.System.Red_Packet_Company_Level.Value);
  }

  static isOpen(): boolean {
    const isOn = this.RedWarsConfigData?.switch_state === 1;
    return isOn && lumo.Utils.getServerTime() <= this.endTime && this.canOpen;
  }

  static isPlayEffect(): boolean {
    return this.isOpen() && this.playEffect;
  }

  static GResRedPackCase(mayOpen = true): void {
    request(lumo.ConfigProto.GReqRedPackCase, {}, ({ errorCode }) => {
      if (CASE.shut.includes(errorCode)) {
        if (mayOpen) this.autoOpen();
      } else if (errorCode === CASE.opened) this.PlayEffect = false;
      else this.canOpen = false;
      lumo.MenuBtnData.initBtn('RedWarsBtn');
    });
  }

  /** Opens by itself on the first login of a day. A day on which nothing could open counts too. */
  static autoOpen(): void {
    const { LocalData, Utils } = lumo;
    const now = Utils.getServerTime();
    const dayOf = (seconds: number): string => new Date(seconds * 1000).toDateString();
    if (dayOf(Number(LocalData.getLoginTime() || 0)) === dayOf(now) || this.createRole) return;
    LocalData.setLoginTime(now);
    if (!this.isOpen()) return;
    this.canAutoFund = false;
    notify(lumo.ActivityCommand.RedWars);
  }
}
