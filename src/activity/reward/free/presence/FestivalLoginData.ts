import { ActivityTyps } from '../../../../core/shared/activityTypes.ts';
import { notify } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import type { GResFestivalLoginActivity } from '../../../../net/messages.ts';
import { request } from '../../../../net/request.ts';
import { freshAtLogout } from '../../../../core/atLogout.ts';
import { noted } from '../../../data/noted.ts';

const BUTTON = 'FestivalLogin';
/** Of the timer for the next step. A button takes the timer of its own name along when it goes. */
const NEXT = 'FestivalLoginNext';
const TITLE = 717000;
const DUE = 1;

/** One present for whoever comes during a festival. Its button announces the festival before it begins. */
export class FestivalLoginData {
  static festivalData: GResFestivalLoginActivity | null = null;

  static readonly clear = freshAtLogout(this);

  static getData(festival: GResFestivalLoginActivity): void {
    this.festivalData = festival;
    const button = {
      name: BUTTON,
      icon: 'FootBallInfoIcon_png',
      lan: TITLE,
      visible: () => this.showIcon(),
      point: () => this.checkCanReceieve(),
      effct: () => false,
      command: () => notify(lumo.ActivityCommand.FestivalLogin),
    };
    lumo.MenuBtnData.AddBtn(button, true);
    this.awaitNext(festival);
  }

  /** Only the server knows whether the present can be taken, and before the festival it says no. */
  private static awaitNext({ display_time, start_time }: GResFestivalLoginActivity): void {
    const next = [display_time, start_time].find((at) => at >= lumo.Utils.getServerTime());
    const ask = (): void => void lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.FestivalLogin]);
    if (next) lumo.TimerQueue.callAt(NEXT, next + 1, ask);
  }

  private static isNowBetween(start: number | undefined, end: number | undefined): boolean {
    const now = lumo.Utils.getServerTime();
    return start !== undefined && end !== undefined && start <= now && now <= end;
  }

  static isOpen(): boolean {
    return this.isNowBetween(this.festivalData?.start_time, this.festivalData?.end_time);
  }

  static displayTimeOpen(): boolean {
    return this.isNowBetween(this.festivalData?.display_time, this.festivalData?.start_time);
  }

  /** Announced, and not begun. */
  static isDisplayTime(): boolean {
    return !this.isOpen() && this.displayTimeOpen();
  }

  static checkCanReceieve(): boolean {
    return this.festivalData?.isSuccess === DUE;
  }

  static showIcon(): boolean {
    return (this.isOpen() && this.checkCanReceieve()) || this.displayTimeOpen();
  }

  static getReward(isSuccess: number): void {
    if (this.festivalData) this.festivalData.isSuccess = isSuccess;
    lumo.MenuBtnData.RemoveBtn(BUTTON);
  }

  static claim() {
    const answered = ({ isSuccess }: { isSuccess: number }): void => this.getReward(isSuccess);
    return request(ConfigProto.GReqFestivalLoginReward, {}, noted(ActivityTyps.FestivalLogin, answered));
  }
}
