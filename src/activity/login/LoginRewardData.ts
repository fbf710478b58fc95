import { freshAtLogout } from '../../core/atLogout.ts';
import { atMidnight } from '../../core/atMidnight.ts';
import type { Row } from '../../core/tables/Config.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResSevenDayLogin, GResSignInInfo } from '../../net/messages.ts';
import { query, request } from '../../net/request.ts';

/** A day that is closed was missed, or has not come. */
export const DAY_STATE = { closed: 0, open: 1, taken: 2 } as const;

interface SevenDaysRecord {
  /** The login day, from 1. */
  day: number;
  /** Of today; none after the seventh day. */
  state: number | undefined;
  record: number[];
}

/** The pages show it, and the red dot of the bar's button follows. */
function tell(view: 'SevenDays_Refresh' | 'SignatureView'): void {
  notify(lumo.ActivityCommand[view]);
  lumo.MenuBtnData.initBtn('ActBtn');
}

/** The reward for each of the first seven days, and the monthly sign-in. */
export class LoginRewardData {
  static SevenDaysData: SevenDaysRecord | null = null;
  static sign_in_info: Omit<GResSignInInfo, 'rid'> | null = null;

  static readonly clear = freshAtLogout(this);

  static {
    atMidnight(() => this.GetSevenDaysData());
  }

  /** Takes the answer, or asks for one. */
  static GetSevenDaysData(answer?: GResSevenDayLogin): void {
    if (!answer) {
      query(ConfigProto.GReqSevenDayLogin, {}, (fresh) => this.GetSevenDaysData(fresh));
      return;
    }
    const { day, award_record } = answer;
    const record = [1, 2, 3, 4, 5, 6, 7].map((one) => {
      if (one <= day && award_record.includes(one)) return DAY_STATE.taken;
      return one === day ? DAY_STATE.open : DAY_STATE.closed;
    });
    this.SevenDaysData = { day, state: record[day - 1], record };
    tell('SevenDays_Refresh');
  }

  static canGetSevenDaysReward(): boolean {
    return this.SevenDaysData?.state === DAY_STATE.open;
  }

  static takeSevenDaysReward(): void {
    const answered = (): void => {
      const week = this.SevenDaysData;
      if (!week) return;
      week.state = DAY_STATE.closed;
      week.record[week.day - 1] = DAY_STATE.taken;
      tell('SevenDays_Refresh');
    };
    request(ConfigProto.GReqSevenDayLoginReward, {}, { answered, reads: () => this.GetSevenDaysData() });
  }

  static getSignInInfoData(): void {
    query(ConfigProto.GReqSignInInfo, {}, ({ month_sign_in, sign_in, ymd, reward_level }) => {
      this.sign_in_info = { month_sign_in, sign_in, ymd, reward_level };
      tell('SignatureView');
    });
  }

  static canGetSignReward(): boolean {
    return this.sign_in_info !== null && lumo.Utils.getServerTimeYmd() > this.sign_in_info.ymd;
  }

  /** The next reward for many sign-ins; false before the state is known, and after the last. */
  static getTotalRewardConfig(): Row<'SignInOfMonthAccumulate'> | false {
    const info = this.sign_in_info;
    return (info && lumo.Config.SignInOfMonthAccumulate[info.reward_level]) || false;
  }

  static canGetTotalReward(): boolean {
    const [info, next] = [this.sign_in_info, this.getTotalRewardConfig()];
    return Boolean(info && next && info.sign_in >= next.SignInTimes && info.reward_level !== next.RewardLevel);
  }

  static isShowSignatureRedNotice(): boolean {
    return this.canGetSignReward() || this.canGetTotalReward();
  }

  static getMonthSignConfig(): Row<'SignInOfMonth'>[] {
    return lumo.Config.SignInOfMonth.filter(({ Month }) => Month === lumo.Utils.getDateMonth());
  }

  static askSignIn(): void {
    request(ConfigProto.GreqSignIn, {}, { answered: () => this.signIn(), reads: () => this.getSignInInfoData() });
  }

  /** Counts a sign-in that the server has accepted. */
  static signIn(): void {
    const info = this.sign_in_info;
    if (!info) return;
    info.ymd = lumo.Utils.getServerTimeYmd();
    info.sign_in++;
    info.month_sign_in++;
    tell('SignatureView');
  }

  static askTotalReward(): void {
    request(
      ConfigProto.GReqGetReward,
      {},
      { answered: () => this.getTotalReward(), reads: () => this.getSignInInfoData() },
    );
  }

  /** Counts a reward for many sign-ins that the server has given. */
  static getTotalReward(): void {
    if (this.sign_in_info) this.sign_in_info.reward_level++;
    tell('SignatureView');
  }
}
