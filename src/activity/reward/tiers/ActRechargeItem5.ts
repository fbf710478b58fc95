/*
 * Draws and claims two kinds of tier: with a `day` it is the reward of that day, without one an
 * added reward for a number of reached days. `getCurState` adds states for days that are closed or
 * missed and for added rewards not yet earned. `dataChanged` lets the base class draw first and
 * then corrects the button for them.
 */
import { figure, notify, rich, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { request } from '../../../net/request.ts';
import { noted } from '../../data/noted.ts';
import { ActRechargeItem, type FestivalTier } from './ActRechargeItem.ts';
import { tinted } from './progress.ts';

const TEXT = {
  closed: 744381,
  recharge: 744382,
  take: 744422,
  ofDay: 744372,
  added: 744374,
  extra: 744373,
  wait: 744391,
  missed: 744393,
};
const KIND = { ofDay: 1, added: 2 };

export interface SerialTier extends FestivalTier {
  /** Of a daily reward; an added one has none, and its `condition` is a number of days. */
  day?: number;
  /** Recharged on that day. */
  spend?: number;
  /** Today is the last day: whatever was missed can be made up. */
  last_day: boolean;
  /** The days that were reached. */
  all_day: number;
  /** Today, from 1. */
  cur_day: number;
}

/** One day of the recharges in a row, or an added reward for several such days. */
export class ActRechargeItem5 extends ActRechargeItem<SerialTier> {
  protected override readonly colour: number = 0xd8473a;
  declare DaysNum: Label;
  declare DaysNum0: Label;
  declare DaysNum1: Label;

  readonly unOpen = 4;
  readonly None = 5;
  readonly overTime = 7;

  constructor() {
    super('LanternAndLover/RechargeItemSkin1');
  }

  /**
   * A daily tier is measured by what was recharged on its day, an added one by the count of
   * reached days. Say today is day 3: day 5 is closed, and day 2 with 10 of 30 is over time. On
   * the last day that same day 2 is merely unreached, so it can still be made up.
   */
  override getCurState(): number {
    if (!this.data) return this.None;
    const { day, spend = 0, condition, alreadly_reward, all_day, cur_day, last_day } = this.data;
    const isReached = (day ? spend : all_day) >= condition;
    // Comes before the check for a reached tier, so a day ahead stays closed whatever its sum.
    if (day && cur_day < day && !last_day) return this.unOpen;
    if (isReached) return alreadly_reward ? this.received : this.unreceived;
    if (!day) return this.None;
    return day < cur_day && !last_day ? this.overTime : this.unreach;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    // Only two of the states below set a reason, so the one from the row's former data has to be
    // cleared.
    this.btn.whyNot = null;
    super.dataChanged();
    const { day = 0, cur_day } = this.data;
    const { cur_state: state, btn } = this;
    // Must follow the base class, which hides the button for taken tiers only and would show it
    // for `None`.
    btn.visible = state !== this.received && state !== this.None;
    // States without an entry here, the unreached and the missed, fall back to the recharge text.
    btn.text = text({ [this.unreceived]: TEXT.take, [this.unOpen]: TEXT.closed }[state] ?? TEXT.recharge);
    // For day 5 with today at 3, the text is given 2.
    if (state === this.unOpen) btn.whyNot = text(TEXT.wait, day - cur_day);
    else if (state === this.overTime) btn.whyNot = text(TEXT.missed);
    this.DaysNum0.visible = this.DaysNum1.visible = day > 0;
    this.DaysNum.size = day ? 40 : 24;
    this.DaysNum.text = day ? String(day) : text(TEXT.extra);
  }

  protected override progress({ day, spend = 0, condition, all_day, cur_day, last_day }: SerialTier): string {
    if (!day) {
      const isReached = all_day >= condition;
      return rich(TEXT.added, tinted(isReached, `${Math.min(all_day, condition)}/`), tinted(isReached, condition));
    }
    const isReached = spend >= condition;
    // The sum appears for today, and on the last day also for a day that is still short. A reached
    // day shows its condition instead of the larger sum: 50 recharged for 30 puts 30 before the
    // stroke.
    const isShown = day === cur_day || (last_day && !isReached);
    const prefix = isShown ? `${figure(isReached ? condition : spend)}/` : '';
    return rich(TEXT.ofDay, tinted(isReached, prefix), tinted(isReached, condition));
  }

  protected override goAhead(): void {
    notify(lumo.MallCommand.MALL_RECHARGE);
  }

  protected override claim({ act_type, day, condition }: SerialTier): void {
    const flag = day ? KIND.ofDay : KIND.added;
    // An added reward has no day, so its number of days travels in the field `day`: one for 3 days
    // is sent as 3 with the flag 2.
    const key = day ?? condition;
    const answered = (): void => {
      lumo.ActivityComData.updateNewChargeData(flag, key);
      notify(lumo.ActivityCommand.Recharge6_Refresh);
    };
    request(ConfigProto.GReqNewSerialRechargeReward, { flag, day: key }, noted(act_type, answered));
  }
}
