import { text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { Ease, Tween } from '../../../engine/time/Tween.ts';
import { lumo } from '../../../lumo.ts';
import type { GResItem } from '../../../net/messages.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { CoinLuckyRollerItem } from '../CoinLuckyRollerItem.ts';
import { Draw } from './Draw.ts';

/** Inside a date's pattern, so in no language may they hold one of its letters. For the day English has but a blank. */
const DATE = { month: 744113, day: 744114 };
/** Degrees between two of the ten slots. */
const STEP = 36;
const FULL_TURN = 360;
const [SPEED_UP, RUN] = [1500, 1500];
const TO_THE_PRIZES = 1000;
const ABOVE_THE_SLOT = 15;

/** "12月26日 10:00~12月28日 00:00" */
export function wheelDates({ start_date, end_date }: { start_date: number; end_date: number }): string {
  const pattern = `MM${text(DATE.month)}dd${text(DATE.day).trim()} hh:mm`;
  return lumo.Utils.dateSpan(pattern, start_date, end_date).join('~');
}

/** A page with a wheel of ten prizes. It turns until the won one stands under the pointer. */
export abstract class WheelPanel extends BasePanel {
  declare TimeInfo: Label;
  declare RollingGroup: Group;
  /** The slots, clockwise from the pointer. */
  declare RewardsGroup: Group;
  declare LogButton: DisplayObject;
  declare RewardInfo: Group;
  declare ContentLabel: Label;

  iconList: CoinLuckyRollerItem[] = [];
  rewardItems: readonly GResItem[] = [];
  /** The slot of the last prize. */
  rewardIndex = 0;
  /** Server seconds of the last draw. */
  getRewardTime = 0;
  isPlayingAnimation = false;
  isStopAnimation = false;
  protected readonly draw = new Draw(this);

  override onCreate(): void {
    super.onCreate();
    this.tap(this.LogButton, this.logBtnCallback, { spring: true });
    this.atEnd(() => lumo.Sound.stop('Roller-1-0'));
    for (const slot of this.RewardsGroup.children) {
      this.tap(slot, (event) => {
        event.stopPropagation();
        this.itemClickCallback(slot);
      });
    }
  }

  protected abstract logBtnCallback(): void;
  protected abstract itemClickCallback(slot: DisplayObject): void;
  /** The wheel has come to rest, and the next draw may begin. */
  protected abstract reSetData(): void;

  get endRotation(): number {
    return FULL_TURN + STEP * this.rewardIndex;
  }

  /** The record may come after the page, so the slots are filled when there is something to put into them. */
  protected initRewardList(prizes: readonly GResItem[], Cell: new () => CoinLuckyRollerItem): void {
    if (this.iconList.length > 0) return;
    const slots = this.RewardsGroup.children as Group[];
    this.iconList = prizes.slice(0, slots.length).map(({ item_id, number }, place) => {
      const cell = slots[place].addChild(new Cell());
      cell.setItem(item_id, number);
      return cell;
    });
  }

  protected cellIn(slot: DisplayObject): CoinLuckyRollerItem | undefined {
    return this.iconList.find(({ parent }) => parent === slot);
  }

  /** The name of a slot's prize, above it; an empty slot hides it. */
  protected showName(slot: DisplayObject): void {
    const cell = this.cellIn(slot);
    Tween.removeTweens(this.RewardInfo);
    this.RewardInfo.visible = cell !== undefined;
    if (!cell) return;
    this.ContentLabel.text = lumo.IconHelper.getItemName(cell.itemId);
    this.RewardInfo.validateNow();
    const top = cell.localToGlobal(cell.width / 2, 0);
    const { x, y } = this.globalToLocal(top.x, top.y);
    this.RewardInfo.x = Math.max(0, Math.min(this.width - this.RewardInfo.width, x - this.RewardInfo.width / 2));
    this.RewardInfo.y = Math.max(0, y - ABOVE_THE_SLOT - this.RewardInfo.height);
  }

  /** Of the wheel, on which the prizes stay upright as the cars of a big wheel do. */
  private turning(): Tween<Group> {
    const { RollingGroup: wheel, RewardsGroup: slots } = this;
    return this.tween(wheel, {
      onChange: () => {
        for (const slot of slots.children) slot.rotation = -wheel.rotation;
      },
    });
  }

  playRollingAction(): void {
    this.isPlayingAnimation = true;
    lumo.Sound.loadSound('Roller-1-0', true);
    this.turning()
      .to({ rotation: -420 }, SPEED_UP, Ease.quadIn)
      .to({ rotation: -4 * FULL_TURN }, RUN)
      .call(() => this.stopRollingAction());
  }

  /** From wherever the wheel stands: a hurried player does not wait for the run. */
  stopRollingAction(): void {
    if (this.isStopAnimation) return;
    this.isStopAnimation = true;
    lumo.Sound.stop('Roller-1-0');
    lumo.Sound.loadSound('Roller-1-1', true);
    const duration = 2 * this.endRotation;
    Tween.removeTweens(this.RollingGroup);
    this.turning()
      .to({ rotation: -this.endRotation }, duration, Ease.quadOut)
      .call(() => this.iconList[this.rewardIndex]?.playEffect(() => this.draw.release()));
    this.draw.endIn(TO_THE_PRIZES + duration, this.rewardItems);
  }

  /** For the draw's `free`. */
  protected comeToRest(): void {
    this.isPlayingAnimation = this.isStopAnimation = false;
    this.reSetData();
  }
}
