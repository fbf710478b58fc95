import { freshAtLogout } from '../../../../core/atLogout.ts';
import { atMidnight } from '../../../../core/atMidnight.ts';
import { ActivityTyps } from '../../../../core/shared/activityTypes.ts';
import { notify } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import type { GResOnlineGift } from '../../../../net/messages.ts';
import { request } from '../../../../net/request.ts';
import { noted } from '../../../data/noted.ts';

const DAY = 86_400_000;

/** Midnight of the day on which this second lies. */
const dayOf = (seconds: number): number => new Date(seconds * 1000).setHours(0, 0, 0, 0);

/** Gifts for staying in the game, one after the other. */
export class OnlineAwardData {
  static onlineData: Record<number, GResOnlineGift | undefined> = {};

  static {
    atMidnight(() => this.isOpen() && this.beginDay());
  }

  static readonly clear = freshAtLogout(this);

  static saveData(gifts: GResOnlineGift): void {
    this.onlineData[ActivityTyps.OLAward] = gifts;
    // The bar may stand already when the details come.
    lumo.MenuBtnData.initBtn('OLAwardBtn');
    notify(lumo.ActivityCommand.OnlineAward_Refresh, 'update');
    notify(lumo.ActivityCommand.OnlineAward_Refresh1);
  }

  static getOLAwardData(): GResOnlineGift | undefined {
    return this.onlineData[ActivityTyps.OLAward];
  }

  static isOpen(): boolean {
    const gifts = this.getOLAwardData();
    return gifts !== undefined && gifts.end_time > lumo.Utils.getServerTime() && gifts.is_end !== 1;
  }

  static canReceive(): boolean {
    return this.going?.lack_time !== undefined && this.going.lack_time <= 0;
  }

  /** While stages are left. */
  private static get going(): GResOnlineGift | undefined {
    const gifts = this.getOLAwardData();
    return gifts?.is_end ? undefined : gifts;
  }

  /** Begins a stage, with all its time ahead. */
  static updateData(step = 1): void {
    const { going } = this;
    const stage = going?.infos.find(({ type }) => type === step);
    if (going && stage) Object.assign(going, { type: step, lack_time: stage.condition });
  }

  private static beginDay(): void {
    notify(lumo.ActivityCommand.OnlineAward_Refresh, 'remove');
    this.updateData();
    notify(lumo.ActivityCommand.OnlineAward_Refresh1);
  }

  static updateTime(seconds: number): void {
    if (this.going) this.going.lack_time = seconds;
  }

  /** How many days lie between a time and today, both counted. */
  static getCurDay(time: number, forward = true): number {
    const days = Math.round((dayOf(lumo.Utils.getServerTime()) - dayOf(time)) / DAY);
    return (forward ? days : -days) + 1;
  }

  static claim() {
    const stage = this.going?.type ?? 1;
    const answered = ({ is_end }: { is_end: number }): void => {
      const gifts = this.getOLAwardData();
      if (gifts && is_end === 1) gifts.is_end = 1;
      else this.updateData(stage + 1);
      notify(lumo.ActivityCommand.OnlineAward_Refresh, is_end === 1 ? undefined : 'update');
    };
    return request(ConfigProto.GReqOnlineGiftReward, { type: stage }, noted(ActivityTyps.OLAward, answered));
  }
}
