/*
 * Shows the rewards for logging in on one day and lets the player claim them. The button and the
 * parcel both end in claim, which sends the request through SevenDayGoalData. The page keeps no
 * state: the refresh notice reaches the goal window, which calls onrefresh here, and that reads
 * the state again. It must therefore set whatever depends on the day, since the same page serves
 * one day after another.
 */
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import { SDGRewardState } from '../../../core/shared/activityTypes.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { warnOfFullCarport } from '../../awards/room.ts';
import { fillLoginRewards } from './loginRewards.ts';
import type { GoalPage } from './SevenDayGoalCenter.ts';

const TEXT = { claim: 718211, taken: 718214, toCome: 718225, title: 718201 };
/** How much larger the rewards are shown than in a row. */
const LARGE = 1.2;
const [SHOWN, TAPPED] = [1, 2];
/**
 * The type of a login entry, the same as KIND.login in SevenDayGoalData. A day has one login, so
 * its order is 0 throughout.
 */
const LOGIN = 0;

/** What a day's login brings. */
export class SevenDayGoalLogin extends BasePanel<GoalPage> {
  declare lblTitle: Label;
  declare rewardGroup: Group;
  declare imgGift: Image;
  declare btnGet: ComButton;
  declare hasGet: Group;

  constructor(page: GoalPage) {
    super(page);
    this.initApp('activity/SevenDayGoal/SevenDayGoalLoginSkin');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.DotUtils.sendActivityDot(1010 + 100 * this.viewData.day, SHOWN);
    this.tap(this.btnGet, this.claim);
    this.tap(this.imgGift, this.unpack, { spring: true });
    this.onrefresh();
  }

  override onrefresh(): void {
    const { day } = this.viewData;
    const { state } = this;
    fillLoginRewards(this.rewardGroup, day, LARGE);
    this.lblTitle.text = text(TEXT.title, day);
    this.hasGet.visible = state === SDGRewardState.HaveGot;
    // Either the button or the mark for a taken reward is seen, not both.
    this.btnGet.visible = !this.hasGet.visible;
    this.btnGet.text = text(TEXT.claim);
    this.btnGet.whyNot = state === SDGRewardState.PreDate ? text(TEXT.toCome) : null;
  }

  private get state(): SDGRewardState {
    return lumo.SevenDayGoalData.GetSevenDayGoalState(this.viewData.day, LOGIN, 0);
  }

  /** A tap on the parcel itself. */
  private unpack(): void {
    // The picture can be tapped in any state, so the reasons for not claiming are told here.
    // UnDone and CanGet both go on to claim, just as both light the login's red dot.
    const { state } = this;
    if (state === SDGRewardState.HaveGot) lumo.MessageTip.AddMessageInfo(text(TEXT.taken));
    else if (state === SDGRewardState.PreDate) lumo.MessageTip.AddMessageInfo(text(TEXT.toCome));
    else this.claim();
  }

  private claim(): void {
    const { day } = this.viewData;
    lumo.DotUtils.sendActivityDot(1011 + 100 * day, TAPPED);
    const rewards = lumo.ActivityData.ParseConfigReward(lumo.Config.ActivitySevenGoalLogin[day]?.Reward);
    // Only the cars among the rewards matter for the carport; the request below is sent whether
    // there are any or not.
    warnOfFullCarport(rewards.filter(({ type }) => type === ActivityRewardType.Car));
    lumo.SevenDayGoalData.GReqSevenReceiveReward(day, LOGIN, 0);
  }
}
