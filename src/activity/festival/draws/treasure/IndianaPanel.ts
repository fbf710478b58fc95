/*
 * Shows one treasure of a round and sells shares in it, one or five at a time. The detail in
 * viewData is the state that everything is drawn from: a refresh event for this treasure replaces
 * it whole, and onrefresh draws it anew. A purchase first passes the check for gold and then goes
 * to TimelimitIndianaData; the panel does not count the shares up itself. The gold spent comes
 * from the round in that store and not from the detail.
 */
import { ActivityRewardType } from '../../../../core/shared/ActivityRewardType.ts';
import { MoneyEvent } from '../../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../../core/MoneyTypeConfig.ts';
import { notify, text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { GResItemDetailInfo } from '../../../../net/messages.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import { Countdown } from '../../../../ui/pieces/Countdown.ts';
import type { Meter } from '../../../../ui/pieces/Meter.tsx';
import type { ExtraRewardList } from './ExtraRewardList.ts';
import type { TreasureRound } from './TimelimitIndianaData.ts';
import { treasureRefresh } from './treasureRefresh.ts';
import { shareSold, span } from './wording.ts';

const TEXT = { sold: 716901, own: 716902, buy: 716903, soldOut: 716904, startsIn: 716909 };
const MANY = 5;

/** One treasure of the round, and its shares. */
export class IndianaPanel extends BasePanel<GResItemDetailInfo> {
  declare lbl_roundTime: Label;
  declare lbl_itemName: Label;
  declare item: ItemIcon;
  declare lbl_count: Label;
  declare progress: Meter;
  declare lbl_countTip: Label;
  declare lbl_myTimes: Label;
  /** Why nothing can be bought: all is sold, or the round is still to come. */
  declare lbl_endTip: Countdown;
  declare group_indiana: Group;
  declare cb_buy1: ComButton;
  declare cb_buy2: ComButton;
  declare cp_extraReward: ExtraRewardList;

  constructor(detail: GResItemDetailInfo) {
    super(detail);
    this.initApp('activity/TimelimitIndiana/IndianaPanel');
  }

  override onCreate(): void {
    super.onCreate();
    const { key, itemId } = this.viewData;
    const { round } = this;
    // The round may be missing from the store; its times and gift bags are then left out. They are
    // set here once, as a refresh brings a new detail and no new round.
    if (round) {
      this.lbl_roundTime.text = span(round.startTime, round.endTime);
      this.cp_extraReward.setExtraListData(round.giftBags);
    }
    this.cb_buy1.text = text(TEXT.buy, 1);
    this.cb_buy2.text = text(TEXT.buy, MANY);
    const explain = (): void =>
      notify(lumo.ActivityCommand.AwardItemInfo, { itemId, itemType: ActivityRewardType.Item });
    this.tap(this.item, explain);
    this.tap(this.cb_buy1, () => this.buy(1));
    // The gray of cb_buy2 is just its look, so the tap tests the shares again.
    this.tap(this.cb_buy2, () => this.sharesLeft >= MANY && this.buy(MANY));
    // When the countdown to the start runs out, the buttons have to take its place without any
    // message from outside.
    this.listen(this.lbl_endTip, Countdown.END, () => this.onrefresh());
    // The event is named after the key, so news of other treasures does not land here. viewData
    // has to be replaced before onrefresh reads it.
    this.hear(treasureRefresh(key), (detail) => {
      this.viewData = detail;
      this.onrefresh();
    });
    this.onrefresh();
  }

  get lbl_price1(): Label | undefined {
    return this.cb_buy1.priceLabel;
  }

  get lbl_price2(): Label | undefined {
    return this.cb_buy2.priceLabel;
  }

  private get round(): TreasureRound | undefined {
    return lumo.TimelimitIndianaData.rounds[this.viewData.round];
  }

  /**
   * With 97 of 100 sold, 3 are left: one share can be bought, five cannot. Both onrefresh and the
   * tap on cb_buy2 go by this figure.
   */
  private get sharesLeft(): number {
    return this.viewData.timeLimit - this.viewData.allTime;
  }

  /**
   * Draws everything that can change, and may be called at any time after onCreate has begun.
   * Without a round the start counts as 0, so the treasure is not held to be still to come.
   */
  override onrefresh(): void {
    const { itemId, num, onePrice, allTime, timeLimit, snatchTime } = this.viewData;
    const { ConvertNumberCommon } = lumo.Utils;
    this.lbl_itemName.text = lumo.IconHelper.getItemName(itemId);
    this.item.setItemId(itemId);
    this.lbl_count.text = ConvertNumberCommon(num);
    const share = { money: MoneyTypeConfig.MTC_GOLD, amount: onePrice, reason: MoneyEvent.SnatchTreasureSpend };
    this.cb_buy1.price = share;
    // Five shares at 20 gold each would show 100, the same product that buy hands to the check.
    this.cb_buy2.price = { ...share, amount: MANY * onePrice };
    this.progress.progress = [allTime, timeLimit];
    this.lbl_countTip.text = text(TEXT.sold, shareSold(this.viewData));
    this.lbl_myTimes.text = text(TEXT.own, snatchTime);

    const startTime = this.round?.startTime ?? 0;
    const isSoldOut = this.sharesLeft <= 0;
    const isToCome = startTime > lumo.Utils.getServerTime();
    // The tip and the buttons exclude each other: exactly one of them is visible.
    this.lbl_endTip.visible = isSoldOut || isToCome;
    this.group_indiana.visible = !isSoldOut && !isToCome;
    // Sold out goes before still to come, here and for until below. The '%s' is passed on as it
    // is, to keep a place open for the time.
    this.lbl_endTip.wording = text(isSoldOut ? TEXT.soldOut : TEXT.startsIn, '%s');
    this.lbl_endTip.ended = text(TEXT.soldOut);
    this.lbl_endTip.format = lumo.Utils.formatTime;
    this.lbl_endTip.until = isSoldOut ? 0 : startTime;
    this.cb_buy2.gray = this.sharesLeft < MANY;
    this.cp_extraReward.setCurCost(this.round?.useMoney ?? 0);
  }

  /**
   * Round, key and price are taken at the tap, so a refresh during the check for gold does not
   * change what is bought.
   */
  private buy(shares: number): void {
    const { round, key, onePrice } = this.viewData;
    const send = (): void => {
      // The check calls back when it is done, and the panel may have been closed by then; nothing
      // is bought in that case.
      if (!this.m_bIsClose) lumo.TimelimitIndianaData.buyTimes(round, key, shares);
    };
    lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, shares * onePrice, MoneyEvent.SnatchTreasureSpend, send);
  }
}
