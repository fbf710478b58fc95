import { ActivityRewardType } from '../../../../core/shared/ActivityRewardType.ts';
import { ActivityTyps } from '../../../../core/shared/activityTypes.ts';
import { figure, markup, notify, rich, text } from '../../../../core/words.ts';
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import { TouchEvent } from '../../../../engine/events.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { GResScratchCardInfo, ScratchCardRewardBean } from '../../../../net/messages.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import { ScratchTicketItem } from './ScratchTicketItem.ts';

const TEXT = {
  login: 421001,
  online: 421002,
  recharge: 421003,
  tickets: 421005,
  stillNeeded: 421006,
  pointsEach: 421008,
  scratchOne: 421009,
  scratchTen: 421010,
  points: 421012,
  tooFew: 421019,
};
const PRIZE_SCALE = 0.74;

/** Tickets come for logging in, for time in the game and for recharging; each one used brings points as well. */
export class ScratchTicketView extends BasePanel {
  declare label_time: Label;
  declare label_tip0: Rich;
  declare label_tip1: Rich;
  declare label_condition0: Rich;
  declare label_condition1: Rich;
  declare label_condition2: Rich;
  /** The large ticket of the scene. */
  declare ticket: Group;
  declare grp_item: Group;
  declare btn_one: ComButton;
  declare btn_ten: ComButton;
  declare img_change: Group;
  declare img_red: Image;

  /** None until the details have come. */
  data: GResScratchCardInfo | null = null;
  /** For how many points each prize goes. */
  rewards: ScratchCardRewardBean[] | null = null;
  score = 0;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/ScratchTicket/ScratchTicketSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.btn_one.text = text(TEXT.scratchOne);
    this.btn_ten.text = text(TEXT.scratchTen);
    this.tap(this.btn_one, () => this.openCard(1));
    this.tap(this.ticket, () => this.openCard(1));
    this.tap(this.btn_ten, () => this.openCard(10));
    this.tap(this.img_change, this.openExchange, { spring: true });
    this.listen(this.grp_item, TouchEvent.TAP, ({ target }) => this.explain(target));
    const { ActivityCommand } = lumo;
    this.hear(ActivityCommand.ScratchTicketView_Refresh, (record) => this.show(record));
    this.hear(ActivityCommand.ScratchTicketView_Open, this.countUsed);
    this.hear(ActivityCommand.ScratchTicketView_ChangeScore, this.countSpent);
    this.refreshOnChange(() => this.data !== null && lumo.ScratchTicketData.ScratchTicketTimes > this.data.times);
    this.onrefresh();
  }

  /** Time in the game and recharges may have brought tickets meanwhile. */
  override onrefresh(): void {
    lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.ScratchTicket]);
  }

  private openCard(type: 1 | 10): void {
    if (!this.data) return;
    if (this.data.times < type) lumo.MessageTip.AddMessageInfo2Tag(TEXT.tooFew);
    else notify(lumo.ActivityCommand.ScratchCardView, { type });
  }

  private openExchange(): void {
    const { rewards, score } = this;
    if (rewards) notify(lumo.ActivityCommand.ScratchChangeView, { rewards, score });
  }

  private explain(touched: DisplayObject | null): void {
    let at = touched;
    while (at && !(at instanceof lumo.ItemIcon)) at = at.parent;
    const { Item, Car } = ActivityRewardType;
    if (!at || (at.itemType !== Item && at.itemType !== Car)) return;
    const { itemId, itemType, time } = at;
    notify(lumo.ActivityCommand.AwardItemInfo, { itemId: Number(itemId), itemType, etime: time as string | undefined });
  }

  // ── The client counts along between two records ──

  private countUsed(tickets: number): void {
    if (!this.data) return;
    this.data.times -= tickets;
    this.data.score += tickets * this.data.exchange_score;
    this.show();
  }

  private countSpent(points: number): void {
    if (!this.data) return;
    this.data.score -= points;
    this.show();
  }

  private show(record: GResScratchCardInfo | null = this.data): void {
    if (!record) return;
    this.data = record;
    const { times, score, list } = record;
    lumo.ScratchTicketData.ScratchTicketTimes = times;
    this.rewards = [...list];
    this.score = score;

    this.label_time.text = lumo.Utils.dateSpan('M.d hh:mm', record.start_time, record.end_time).join('-');
    this.label_tip0.text = `${text(TEXT.tickets)}${figure(times)}  (${rich(TEXT.stillNeeded, record.left_recharge)})`;
    this.label_tip1.text = `${text(TEXT.points)}${figure(score)}  (${rich(TEXT.pointsEach, record.exchange_score)})`;
    const { login_limit, online_space, online_times, online_limit, recharge_space } = record;
    this.label_condition0.text = rich(TEXT.login, login_limit) + progress(login_limit, login_limit);
    this.label_condition1.text = rich(TEXT.online, online_space) + progress(online_times, online_limit);
    this.label_condition2.text = rich(TEXT.recharge, recharge_space);

    this.showPrizes();
    lumo.ScratchTicketData.ScratchTicketChange = list.some(({ exchange }) => score >= exchange);
    this.img_red.visible = lumo.ScratchTicketData.ScratchTicketChange;
  }

  private showPrizes(): void {
    this.grp_item.removeChildren();
    for (const { rewards } of this.rewards ?? []) {
      const [prize] = lumo.ActivityData.ParseServerGResRewards(rewards);
      if (!prize) continue;
      const cell = this.grp_item.addChild(new ScratchTicketItem());
      cell.setItemId(prize.itemId, prize.itemType, prize.itemCount, prize.etime);
      cell.scaleX = cell.scaleY = PRIZE_SCALE;
    }
  }
}

const progress = (reached: number, limit: number): string =>
  String(markup`<color=#209D0F>(${reached}/${limit})</color>`);
