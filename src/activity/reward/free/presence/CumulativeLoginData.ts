import { freshAtLogout } from '../../../../core/atLogout.ts';
import { notify } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import type { GResTotalAndContinuationLogin, GResTotalAndContinuationLoginInfo } from '../../../../net/messages.ts';
import { request } from '../../../../net/request.ts';
import { noted } from '../../../data/noted.ts';

export const OUTCOME = { tooLate: 0, granted: 1 };
const IS_OVER = 724051;

/** Of a row. */
export const LOGIN_STATE = { short: 0, due: 1, taken: 2 };

function tell(): void {
  notify(lumo.ActivityCommand.CumulativeLoginRefresh);
  notify(lumo.ActivityCommand.LanternAndLoverPanel_Refresh);
}

/** Rewards for many login days, and for days in a row. */
export class CumulativeLoginData {
  static startTime = 0;
  static endTime = 0;
  static totalDay = 0;
  static continuationDay = 0;
  static rewards: GResTotalAndContinuationLoginInfo[] = [];

  static readonly clear = freshAtLogout(this);

  static getData(message: GResTotalAndContinuationLogin): void {
    this.startTime = message.activitystartTime;
    this.endTime = message.activityendTime;
    this.totalDay = message.totalDay;
    this.continuationDay = message.continuationDay;
    this.rewards = message.rewards;
    tell();
    lumo.MenuBtnData.RefreshBtn('LanternAndLoverBtn');
  }

  static haveReward(): boolean {
    return this.rewards.some(({ state }) => state === LOGIN_STATE.due);
  }

  static getReward(type: number, days: number) {
    const answered = ({ isSuccess }: { isSuccess: number }): void => {
      if (isSuccess === OUTCOME.granted) {
        for (const row of this.rewards) if (row.type === type && row.days === days) row.state = LOGIN_STATE.taken;
        tell();
      } else if (isSuccess === OUTCOME.tooLate) lumo.MessageTip.AddMessageError2Tag(IS_OVER);
    };
    return request(
      ConfigProto.GReqGetTotalAndContinuationLogin,
      { type, days },
      noted(lumo.ActivityTyps.CumulativeLogin, answered),
    );
  }
}
