/*
 * Runs a panel on which gifts are grabbed in rounds. The server's details begin a round, later
 * messages change the number left, and a countdown here ends the round when its time is up.
 * Between rounds a timer waits for the next start and asks for the details again. Countdown and
 * timer share stopClock, so each is stopped before another takes its place.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GResJonGiftDetail } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';

const TEXT = { left: 715305, next: 715306, grab: 715307, grabbed: 715308, noneLeft: 715309, isOver: 715310 };

/** Seconds at least between two questions. */
const BREATH = 3;

/** Several rounds a day, in each of which a few gifts can be grabbed. */
export class JonSendGift extends BasePanel {
  declare lblPeriod: Label;
  declare grpRound: Group;
  declare lblTime: Label;
  declare lblLeft: Label;
  declare lblNext: Label;
  declare btnGrab: ComButton;

  private round: GResJonGiftDetail | null = null;
  private stopClock = (): void => {};

  constructor() {
    super();
    this.initApp('activity/JonSendGift');
  }

  override onCreate(): void {
    super.onCreate();
    const { ActivityCommand, JonSendGiftData, Utils } = lumo;
    const { startTime, endTime } = JonSendGiftData;
    this.lblPeriod.text = Utils.dateSpan('yyyy.MM.dd', startTime, endTime).join(' – ');
    this.hear(ActivityCommand.JonSendGiftRefresh, this.showRound);
    this.hear(ActivityCommand.JonSendGiftUpdataTimes, this.showNumber);
    this.tap(this.btnGrab, this.grab);
    this.atEnd(() => JonSendGiftData.GReqJonGiftLeave());
    this.btnGrab.gray = true;
    this.askDetails();
  }

  private askDetails(): void {
    lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.JonSendGift]);
  }

  private showRound(round: GResJonGiftDetail): void {
    // A copy, because countDown() and showNumber() write into it; the message itself stays as it
    // came.
    this.round = { ...round };
    // Has to come before a new countdown begins, or two would run at once and the time would fall
    // twice as fast.
    this.stopClock();
    this.btnGrab.text = text(round.haved_reward ? TEXT.grabbed : TEXT.grab);
    // Whoever has had his gift goes straight to the wait for the next round, even if time and
    // gifts are left.
    if (round.haved_reward || round.round_left_time <= 0 || round.number <= 0) return this.endRound();
    this.grpRound.visible = true;
    this.lblNext.visible = this.btnGrab.gray = false;
    this.lblLeft.text = round.number + text(TEXT.left);
    this.showTime();
    this.stopClock = this.countSeconds(this.countDown);
  }

  private showTime(): void {
    this.lblTime.text = lumo.Utils.diffTimeFormat('mm:ss', this.round!.round_left_time);
  }

  private countDown(passed: number): void {
    const round = this.round!;
    if (round.round_left_time <= 0) return this.endRound();
    // Cut off at 0: with 2 seconds left and 5 passed, 0 remains and not -3. The zero is shown
    // first, and the next call ends the round.
    round.round_left_time = Math.max(0, round.round_left_time - passed);
    this.showTime();
  }

  private showNumber(number: number): void {
    // A number that comes before any details has no round to belong to and is dropped.
    if (!this.round) return;
    this.round.number = number;
    if (number > 0) this.lblLeft.text = number + text(TEXT.left);
    else this.endRound();
  }

  private endRound(): void {
    const next = this.round?.next_start_time;
    this.stopClock();
    this.grpRound.visible = false;
    this.btnGrab.gray = this.lblNext.visible = true;
    this.lblNext.text = next ? text(TEXT.next) + lumo.Utils.dateFormat('hh:mm', next) : '';
    if (!next) return;
    // Not every server tells those who look on that the next round has begun. A hidden page may have slept past it.
    const wait = Math.max(BREATH, next + 1 - lumo.Utils.getServerTime());
    // The wait runs to one second past the start, but lasts 3 seconds at least. A start 60 seconds
    // away gives 61; one that has already passed gives 3, so a server that still names the old
    // start is not asked without pause.
    this.stopClock = this.after(wait * 1000, this.askDetails);
  }

  private grab(): void {
    const { round } = this;
    if (!round || round.haved_reward) return;
    if (round.number <= 0) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.noneLeft);
    if (round.round_left_time <= 0) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.isOver);
    lumo.JonSendGiftData.GReqJonGiftReward().for(this, ({ is_success }) => {
      // The round is not changed by hand here. The new details carry haved_reward, and showRound()
      // renames and grays the button from that.
      if (is_success) this.askDetails();
    });
  }
}
