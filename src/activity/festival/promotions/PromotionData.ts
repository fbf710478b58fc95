/*
 * Holds what the server has told about several separate offers, for their views to read, and sends
 * the sign-ups for two of them. The super member offer also puts a button into the menu when its
 * data arrives. That button is taken away again by the outcome of the sign-up request.
 */
import { freshAtLogout } from '../../../core/atLogout.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { GResBuildingAdvertisement, GResSuperMemberInfo } from '../../../net/messages.ts';
import { type Failure, request } from '../../../net/request.ts';
import type { ServerRewardEntry } from '../../awards/rewardEntries.ts';
import { noted } from '../../data/noted.ts';

interface FootballFan {
  qq_number: number;
  call_number: number;
  sex_number: number;
  city: string;
}

/** Single offers of the house, each with a window of its own. */
export class PromotionData {
  static BuildingAdvertisementData: GResBuildingAdvertisement | null = null;
  static NewYearCountDownRewards: ServerRewardEntry[] = [];
  static SuperVipData: GResSuperMemberInfo | null = null;

  static readonly clear = freshAtLogout(this);

  static getSuperVipData(message: GResSuperMemberInfo): void {
    this.SuperVipData = message;
    const button = {
      name: 'SuperVip',
      icon: 'SuperVipIcon_png',
      lan: 723800,
      // Judged by the data held when it is called, not by the message that made the button. Once
      // the data is null again, it gives false.
      visible: () => this.SuperVipData?.is_display === 1,
      point: () => false,
      effct: () => false,
      command: () => notify(lumo.ActivityCommand.SuperVip, undefined),
    };
    lumo.MenuBtnData.AddBtn(button, true);
  }

  /** The numbers go straight to the server; nothing keeps them. */
  static GReqSuperMemberReward(qq_number: number, call_number: number) {
    // An answer takes the button away, and so does silence, which leaves open whether the sign-up
    // arrived. Any other failure keeps the button, so that the offer can still be reached.
    const answered = (): void => lumo.MenuBtnData.RemoveBtn('SuperVip');
    // Whoever has not signed up after all is invited anew. Refused, he may try again at once.
    const failed = (why: Failure): void => void (why === 'silence' && answered());
    const reads = (): void => lumo.ActivityData.GReqActivityConfig();
    return request(ConfigProto.GReqSuperMemberReward, { qq_number, call_number }, { answered, failed, reads });
  }

  /**
   * Checks nothing itself: FootBallInfo.join() has tested the fields and had the player confirm
   * before it calls.
   */
  static GReqSuperFootballFestivalReward(form: FootballFan) {
    return request(ConfigProto.GReqSuperFootballFestivalReward, form, noted(ActivityTyps.FootBallInfo));
  }
}
