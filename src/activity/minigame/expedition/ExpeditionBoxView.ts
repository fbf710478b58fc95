/*
 * Shows one chest's possible contents, its countdown and the price of opening it early, and sends
 * the player's choice to the model. The countdown is not run here: it starts from secondsLeft and
 * then follows the time notifications that reach refreshPanel. The last value is kept in leftTime,
 * which decides between a free and a paid opening. A refresh of the board closes the window once
 * its chest is gone from the model.
 */
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../../ui/panel/closeWindow.ts';
import { ExpeditionBoxItem } from './ExpeditionBoxItem.ts';
import { chestPicture } from './ExpeditionItemType.ts';
import { type Chest, isPending, OpenType, secondsLeft } from './ExpeditionModel.ts';

const TEXT = { noPlace: 724822, opensLater: 724851, opensNow: 724855 };

/** How long a chest still waits; told every second. */
export interface ChestTime {
  type: number;
  left_time: number;
  create_time: number;
}

/** A chest: what it may hold, and what it costs to open it early. */
export class ExpeditionBoxView extends BasePanel<{ data: Chest }> {
  declare img_box: Image;
  declare grp_items: Group;
  declare lbl_tip: Label;
  declare lbl_time: Label;
  declare btn_open: ComButton;
  declare btn_discard: ComButton;

  /** Of the last time shown. */
  leftTime = 0;

  constructor(viewData: { data: Chest }) {
    super(viewData);
    this.initApp('activity/Expedition/ExpeditionBoxSkin');
  }

  private get chest(): Chest {
    return this.viewData.data;
  }

  private get event() {
    const { ExpeditionData, getEventInfo } = lumo.ExpeditionModel;
    return getEventInfo(this.chest.type, ExpeditionData?.events ?? []);
  }

  /** Once it is opened or discarded, whether an answer or a fresh record says so, there is nothing left to decide. */
  private get isThere(): boolean {
    // Type and create_time together identify a chest, so the match still holds when the model's
    // list is made of other objects. A pending chest matches by its type and a create_time of 0.
    const { type, create_time } = this.chest;
    const chests = lumo.ExpeditionModel.ExpeditionData?.chests ?? [];
    return chests.some((one) => one.type === type && one.create_time === create_time);
  }

  private get price(): number {
    // Here left_time is the figure taken at get_time_sign, not the running countdown; open checks
    // the running one before it reads the price.
    return this.chest.left_time > 0 || isPending(this.chest) ? (this.event?.open_silver ?? 0) : 0;
  }

  override onCreate(): void {
    super.onCreate();
    const { chest, event } = this;
    const silver = event?.open_silver ?? 0;
    this.img_box.source = chestPicture(chest.type);
    this.btn_discard.visible = chest.left_time > 0 || isPending(chest);
    this.tap(this.btn_open, this.open);
    this.tap(this.btn_discard, () => this.send(OpenType.Discard));
    this.hear(lumo.ActivityCommand.RefreshExpeditionView, () => this.isThere || closeWindow(this));
    for (const reward of lumo.ActivityData.ParseServerGResRewards(event?.rewards)) {
      const icon = new ExpeditionBoxItem();
      this.grp_items.addChild(icon);
      icon.setData(reward);
      // Must follow setData, which sets the visibility of the time label again.
      icon.showInfo(false);
    }
    // Set before showTime runs, because showTime takes the price off when no time is left.
    this.btn_open.price = () => ({ money: MoneyTypeConfig.MTC_SILVER, amount: silver });
    if (isPending(chest)) {
      this.lbl_tip.text = text(TEXT.noPlace);
      this.lbl_time.text = lumo.Utils.formatTime(event?.wait_time ?? 0);
      // A pending chest has no countdown yet, so the full wait is shown and leftTime stays 0.
      return;
    }
    const left = secondsLeft(chest);
    this.lbl_tip.text = text(left > 0 ? TEXT.opensLater : TEXT.opensNow, silver);
    this.showTime(left);
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'ExpeditionBoxView');
  }

  override regNotification(): string[] {
    return [lumo.ActivityCommand.UpdateExpeditionBoxTime];
  }

  override refreshPanel({ type, left_time, create_time }: ChestTime): void {
    // Times of the other chests arrive here too and are dropped.
    if (type !== this.chest.type || create_time !== this.chest.create_time) return;
    // For a pending chest the board sends -1, which would wipe its price and its wait.
    if (!isPending(this.chest)) this.showTime(left_time);
  }

  private showTime(left: number): void {
    // True just on the step from running to finished, for example from 1 to 0. On the first call
    // leftTime is still 0, and onCreate has set the tip itself.
    if (left <= 0 && this.leftTime > 0) {
      this.lbl_tip.text = text(TEXT.opensNow, this.event?.open_silver ?? 0);
      this.btn_discard.visible = false;
    }
    this.leftTime = left;
    if (left <= 0) this.btn_open.price = null;
    this.lbl_time.text = left > 0 ? lumo.Utils.formatTime(left) : '';
  }

  private open(): void {
    // leftTime is 0 for a pending chest as well, so without the second test it would be requested
    // as a free opening.
    if (this.leftTime <= 0 && !isPending(this.chest)) return this.send(OpenType.Free);
    lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_SILVER, this.price, MoneyEvent.ExpeditionOpenBox, () =>
      this.send(OpenType.Silver),
    );
  }

  private send(openType: number): void {
    const { type, create_time } = this.chest;
    lumo.ExpeditionModel.GReqExplorationOpenChests(openType, type, create_time);
  }
}
