import { text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { GResRewards } from '../../net/messages.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { ActivityReItem } from '../awards/ActivityReItem.ts';
import { closeOwnHub } from '../hub/closeOwnHub.ts';
import { type ActivityBaseItem, entriesOf, type TierReward, type TierRow } from './ActivityBaseItem.ts';
import type { FinalPrize } from './FinalPrize.ts';

const TIME_LEFT = 710801;

/** A page of rewards in tiers, under a poster with the time left. An heir says where the tiers come from. */
export class ActivityBaseView extends BasePanel {
  declare itemList: ListBox<TierRow>;
  declare headline: Label;
  declare lbl_time: Label;
  declare img_bg: Image;
  declare finalPrize: FinalPrize;

  /** The activity that leaves the list when the time is up. */
  activityType = 0;
  private cd_timer: (() => void) | null = null;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/AccRechargeSkin');
  }

  // ── For an heir to say ──

  /** In seconds of the server. */
  getEndTime(): number {
    return 0;
  }

  getBgImg(): string {
    return '';
  }

  /** What the activity promises, on the poster. */
  getHeadline(): string {
    return '';
  }

  /** The tiers: only the keys count. */
  getRewards(): object {
    return {};
  }

  getReward(_key: string): TierReward {
    return {};
  }

  /** 0 until the tier is claimed. */
  getState(_key: string): number {
    return 0;
  }

  getAchieveValue(_key: string): number {
    return 0;
  }

  /** How far the player is on the way to the last tier. */
  getReached(): number {
    return 0;
  }

  /** Whether the tiers come from the server, and not from a table. */
  isReadServerConfig(): boolean {
    return false;
  }

  getItemRenderer(): new () => ActivityBaseItem {
    return lumo.ActivityBaseItem;
  }

  // ── The page ──

  override onCreate(): void {
    super.onCreate();
    this.initView();
  }

  initView(): void {
    this.itemList.rowClass = this.getItemRenderer();
    this.img_bg.source = this.getBgImg() || 'FActivity_AccRechargeBg_png';
    this.headline.text = this.getHeadline();
    this.headline.visible = this.headline.text !== '';
    this.cd_timer = this.every(1000, this.updateTime);
    this.updateTime();
    this.onrefresh();
  }

  clearTimer(): void {
    this.cd_timer?.();
    this.cd_timer = null;
  }

  updateTime(): void {
    const left = this.getEndTime() - lumo.Utils.getServerTimeMill() / 1000;
    if (left >= 0) {
      this.lbl_time.text = text(TIME_LEFT) + lumo.TimeUtil.FormatTime2(left);
      return;
    }
    this.clearTimer();
    lumo.ActivityData.removeActData(this.activityType);
    // Not at once: the hub may still be opening.
    this.later(() => closeOwnHub(this));
  }

  /** What is claimed goes to the end. */
  override onrefresh(): void {
    const rows = Object.keys(this.getRewards()).map((key) => ({
      reward: this.getReward(key),
      value: 0,
      state: this.getState(key) || 0,
      type: Number(key),
      limit: this.getAchieveValue(key),
    }));
    this.itemList.items = rows.sort((a, b) => a.state - b.state);
    const reached = this.getReached();
    this.finalPrize.show(
      rows.map(({ limit, reward }) => ({ goal: limit, isReached: reached >= limit, prizes: entriesOf(reward) })),
      reached,
    );
  }

  /** A message's reward in the form of the rows, without keys for what is empty. */
  transReward(rewards: Partial<GResRewards> | null | undefined): TierReward {
    const { cash, silver, gold, binding_gold, personal_cash } = rewards?.money ?? {};
    const all = {
      item: rewards?.items
        ?.filter(({ item_id }) => item_id > 0)
        .map(({ item_id, number }) => ({ id: item_id, num: number })),
      car: rewards?.cars?.map(({ car_id, number, time }) => ({ id: car_id, num: number, etime: time })),
      cash,
      silver,
      gold,
      binding_gold,
      personalCash: personal_cash,
    };
    return Object.fromEntries(
      Object.entries(all).filter(([, one]) => (Array.isArray(one) ? one.length : (one ?? 0)) > 0),
    );
  }

  /** The reward's icon that this is, or lies in. */
  isActivityReItemChild(touched: DisplayObject | null): ActivityReItem | null {
    return lumo.ActivityReItem.around(touched);
  }
}
