/*
 * Shows the month's gifts, today's leaf and the progress towards the next reward for many
 * sign-ins. The state lives in `LoginRewardData`: the panel asks for it, hears `SignatureView`
 * when it has changed, and redraws everything in `onrefresh`. Tapping a gift that is due leads to
 * a request, and tapping another shows a tip with its name.
 */
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { notify, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import type { SignatureViewItem, SignReward } from './SignatureViewItem.ts';

const TEXT = { sum: 710102, bagIsFull: 730199, toBag: 730200, carportIsFull: 710106, toCarport: 710107 };
const COLUMNS = 4;
/** How near the tip may come to the page's edge. */
const MARGIN = 8;

/**
 * Returns false so that `hasRoomFor` can refuse and explain in one statement.
 */
function offerWay(why: number, way: number, go: () => void): false {
  lumo.UpManager.offer(text(why), text(way), go, '', 'Blue');
  return false;
}

/**
 * Only items and cars need space; other kinds pass. A refusal opens an offer on screen, so this
 * belongs behind a tap and not in a redraw.
 */
function hasRoomFor({ RewardType }: SignReward): boolean {
  const { BagData, RoleData } = lumo;
  if (RewardType === ActivityRewardType.Item && BagData.GetItemCount() >= BagData.GetItemLimit()) {
    return offerWay(TEXT.bagIsFull, TEXT.toBag, () => notify(lumo.BagCommand.BAG));
  }
  if (RewardType === ActivityRewardType.Car && RoleData.CheckCarPortFull()) {
    return offerWay(TEXT.carportIsFull, TEXT.toCarport, () => notify(lumo.RoleCommand.ROLE_CARINFO));
  }
  return true;
}

/** The month's calendar with a gift for each sign-in, and the next reward for many of them. */
export class SignatureView extends BasePanel {
  declare lblHint: Label;
  declare lblSum: Label;
  declare sum: Meter;
  declare totalReward: SignatureViewItem;
  /** The day's leaf, larger than in the calendar. */
  declare today: SignatureViewItem;
  declare calendar: ListBox<SignReward>;
  /** Names the reward that was tapped. */
  declare tip: Group;
  declare tipPointer: Image;
  declare lblTip: Label;

  /** The cell that was last brought into view. */
  private offered = -1;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/SignatureViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.calendar.list.virtual = false;
    this.calendar.onItemTap((day, place) => this.tapDay(day, this.calendar.list.rowAt(place)));
    this.tap(this.totalReward, this.tapTotal);
    // The leaf has no data until a calendar row was found for it; a tap before that does nothing.
    this.tap(this.today, () => this.today.data && this.tapDay(this.today.data, this.today));
    this.tap(this.tip, this.hideTip);
    // The tip is placed once, when the cell is tapped, so after scrolling it would point at the
    // wrong one.
    this.listen(this.calendar.scroller, Scroller.CHANGE, this.hideTip);
    this.hear(lumo.ActivityCommand.SignatureView, () => this.onrefresh());
    this.onrefresh();
    this.askEachDay();
  }

  /** Midnight frees the next gift, and may bring a new month. */
  private askEachDay(): void {
    // No date equals 0, so the first call asks at once. Later calls compare dates every second,
    // but ask only when the server's day has changed.
    let askedOn = 0;
    const ask = (): void => {
      const today = lumo.Utils.getServerTimeYmd();
      if (today !== askedOn) lumo.LoginRewardData.getSignInInfoData();
      askedOn = today;
    };
    this.every(1000, ask);
    ask();
  }

  override onrefresh(): void {
    const { LoginRewardData } = lumo;
    const signed = LoginRewardData.sign_in_info?.month_sign_in ?? 0;
    const canSign = LoginRewardData.canGetSignReward();
    this.lblHint.text = LoginRewardData.sign_in_info ? text(canSign ? 'activity.signNow' : 'activity.signed') : '';
    // Gifts follow the number of sign-ins this month, not the date. With 4 signed, places 0 to 3
    // are taken and place 4 is the one that can be due.
    const days = LoginRewardData.getMonthSignConfig().map((row, place) => {
      return { ...row, hasGet: place < signed, canGet: canSign && place === signed };
    });
    this.calendar.items = days;
    // The gift that is due or, once signed, the one just taken: after 5 sign-ins that is place 4.
    // Beyond the table's end, or with no rows, `at` gives undefined and the leaf is hidden.
    const today = days.at(canSign ? signed : Math.max(0, signed - 1));
    this.today.visible = today !== undefined;
    if (today) this.today.data = today;
    this.showTotal();
    this.hideTip();
    // Late in the month today's gift would lie out of sight.
    if (!canSign || signed === this.offered) return;
    // Remembered so that a later refresh with the same gift due does not scroll the calendar away
    // from where the player left it.
    this.offered = signed;
    // Aims two rows above the gift: with 27 signed it scrolls to item 19, and with fewer than 8 to
    // the start.
    this.later(() => this.calendar.scrollToItem(Math.max(0, signed - 2 * COLUMNS)));
  }

  private showTotal(): void {
    const { LoginRewardData } = lumo;
    const [info, next] = [LoginRewardData.sign_in_info, LoginRewardData.getTotalRewardConfig()];
    this.totalReward.visible = this.sum.visible = Boolean(next);
    if (!info || !next) {
      // Without a next reward, a known state means that all were taken; an unknown one leaves the
      // line empty.
      this.lblSum.text = info ? text('activity.allTaken') : '';
      return;
    }
    this.lblSum.text = `${text(TEXT.sum)}${info.sign_in}/${next.SignInTimes}`;
    // Sign-ins run on while a reward waits. 35 of 30 fills the meter as 30 of 30, though the text
    // still says 35/30.
    this.sum.progress = [Math.min(info.sign_in, next.SignInTimes), next.SignInTimes];
    // Never marked as taken: taking it raises the level, and the following reward takes its place.
    this.totalReward.data = { ...next, canGet: LoginRewardData.canGetTotalReward(), hasGet: false };
  }

  private tapDay(day: SignReward, cell: DisplayObject | null): void {
    if (!day.canGet) this.toggleTip(day, cell);
    else if (hasRoomFor(day)) lumo.LoginRewardData.askSignIn();
  }

  private tapTotal(): void {
    const reward = this.totalReward.data;
    if (reward?.canGet) lumo.LoginRewardData.askTotalReward();
    else if (reward) this.toggleTip(reward, this.totalReward);
  }

  /** The tip is as wide as the name and stays on the page; its pointer stays over the cell. */
  private toggleTip({ RewardType, RewardId }: SignReward, cell: DisplayObject | null): void {
    const { tip } = this;
    // A tap while the tip is open closes it, even on another cell. So does a cell that was not
    // found.
    tip.visible = !tip.visible && cell !== null;
    if (!cell || !tip.visible) return;
    this.lblTip.text = lumo.IconHelper.ActivityRewardName(RewardType, RewardId);
    // The position below depends on the tip's size, which must first be brought up to date with
    // the new text.
    tip.validateNow();
    const onStage = cell.localToGlobal(cell.width / 2, 0);
    const top = this.globalToLocal(onStage.x, onStage.y);
    // On a page 640 wide, a tip of 200 over a cell centred at 40 would start at -60 and is held at
    // 8. The pointer is then centred at 32 within the tip, which is still over the cell.
    tip.x = Math.max(MARGIN, Math.min(top.x - tip.width / 2, this.width - MARGIN - tip.width));
    tip.y = top.y - tip.height + MARGIN;
    this.tipPointer.x = top.x - tip.x - this.tipPointer.width / 2;
  }

  private hideTip(): void {
    this.tip.visible = false;
  }
}
