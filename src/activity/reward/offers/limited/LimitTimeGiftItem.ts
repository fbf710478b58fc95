/*
 * Shows one limited gift with its prices, contents and count of purchases, and lets the player buy
 * it or claim it. `waits` tells whether something bought is still to be claimed, and decides the
 * button's text, its colour and what a tap does. Each tap passes through `act`, which checks the
 * time since the last payment and whether the offer is still open. A claim reads the activity's
 * details again, while a purchase starts a recharge.
 */
import { daysAndHours, expires, lasting } from '../../../../core/lasting.ts';
import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import { MoneyTypeConfig } from '../../../../core/MoneyTypeConfig.ts';
import { ActivityRewardType } from '../../../../core/shared/ActivityRewardType.ts';
import { IGoldType } from '../../../../core/shared/paidGoods.ts';
import { text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import type { GResLimitGiftInfo } from '../../../../net/messages.ts';
import { request } from '../../../../net/request.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import type { TypedRewardEntry } from '../../../awards/rewardEntries.ts';
import { warnOfFullCarport } from '../../../awards/room.ts';

const TEXT = {
  yuan: 745559,
  bought: 745556,
  now: 745554,
  soldOut: 745560,
  soldOutTip: 744491,
  buy: 722212,
  claim: 722213,
  over: 41001,
  permanent: 721457,
};
/** Four prizes fill their place; fewer are so much larger. */
const LARGEST = 1.45;
/**
 * In seconds, as are the times a car is lent for. 259200 is three whole days and goes to
 * `lasting`; 90000 leaves 3600 over and goes to `daysAndHours`.
 */
const DAY = 86_400;
/** Seconds between two payments. */
const BREATH = 2;

const { MTC_BINDING_GOLD, MTC_SILVER, MTC_CASH, MTC_GOLD, MTC_PERSONAL_CASH } = MoneyTypeConfig;
/**
 * The order in which money is shown. A kind that is not in this list gets -1 from `indexOf`, and
 * so stands among the items.
 */
const MONEY = [MTC_BINDING_GOLD, MTC_SILVER, MTC_CASH, MTC_GOLD, MTC_PERSONAL_CASH];

/** A car is mostly lent for whole days. */
const lentFor = (seconds: number): string => (seconds % DAY ? daysAndHours(seconds) : lasting(seconds));

/** Items come before money. */
const placeOf = ({ type, typeId }: TypedRewardEntry): number =>
  type === ActivityRewardType.Coin ? MONEY.indexOf(typeId) : -1;

/** One gift: it is bought, and then claimed as often as it was bought. */
export class LimitTimeGiftItem extends ListItemRenderer<GResLimitGiftInfo> {
  declare lbl_priceOri: Label;
  declare lbl_priceNow: Label;
  declare lbl_task_title: Label;
  declare lbl_task_tip: Label;
  declare lbl_priceText: Label;
  declare reward_btn: ComButton;
  declare lbl_over: Label;
  declare group_over: Group;
  declare group_item: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'LimitTimeGiftItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.reward_btn, this.act);
    // The sold out sign lies where the button was, and answers a tap with a message.
    this.tap(this.group_over, () => lumo.MessageTip.AddMessageInfo2Tag(TEXT.soldOutTip));
  }

  private get waits(): boolean {
    // Counts as nothing to claim while the row has no data.
    return (this.data?.get_number ?? 0) > 0;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    const { price, type, gift, buy_number, limit_number } = this.data;
    this.lbl_priceOri.text = price + text(TEXT.yuan);
    // `type` is the price to be paid now as well as the key of the gift: `buy` looks up the goods
    // by it and `claim` sends it.
    this.lbl_priceNow.text = type + text(TEXT.yuan);
    this.lbl_task_title.text = gift;
    this.lbl_task_tip.text = text(TEXT.bought, buy_number, limit_number);
    this.lbl_priceText.text = text(TEXT.now);
    this.lbl_over.text = text(TEXT.soldOut);
    this.showRewards(this.data);

    // The last purchase may still be unclaimed: with 3 of 3 bought and one waiting, the button
    // must stay, or that gift could not be claimed.
    const isSoldOut = !this.waits && buy_number >= limit_number;
    this.group_over.visible = isSoldOut;
    this.reward_btn.visible = !isSoldOut;
    this.reward_btn.text = text(this.waits ? TEXT.claim : TEXT.buy);
    this.reward_btn.changeCurrentState(this.waits ? 'SYellow' : 'SBlue');
  }

  private showRewards({ rewards }: GResLimitGiftInfo): void {
    const { ActivityData, Utils } = lumo;
    const { Car } = ActivityRewardType;
    // Cars are taken out here and added again below from the raw rewards, because their time needs
    // a text of its own: how long they are lent, or that they are permanent.
    const others = ActivityData.parseReward(rewards).filter(({ type }) => type !== Car);
    const cars = (rewards?.cars ?? []).map(({ car_id, number, time }) => {
      return {
        type: Car,
        typeId: car_id,
        value: number,
        etime: expires(time) ? lentFor(time) : text(TEXT.permanent),
      };
    });
    // Sorting keeps the given order among equals, so items stay as they came. Cars follow after
    // the money.
    const entries: TypedRewardEntry[] = [...others.sort((a, b) => placeOf(a) - placeOf(b)), ...cars];
    // A row may be filled again, so the old cells go first.
    this.group_item.removeChildren();
    // Two prizes would give 4 / 2 = 2 and are held at 1.45; three give 1.33, four 1, and eight
    // 0.5. With none the division gives infinity, and the limit still holds.
    this.group_item.scaleX = this.group_item.scaleY = Math.min(LARGEST, 4 / entries.length);
    for (const { type, typeId, value, etime } of entries) {
      const cell = this.group_item.addChild(new lumo.ActivityReItemUnCommon());
      cell.setReward(type, typeId, Utils.ConvertNumberCommon(value), '', etime);
      cell.hideItemBg();
    }
  }

  private act(): void {
    const { LimitTimeGiftData, MenuBtnData, MessageTip, Utils } = lumo;
    // The time of the last payment is kept in the shared data, not in the row, so for 2 seconds a
    // tap on any of the gifts is ignored, claims included.
    if (!this.data || Utils.getServerTime() - LimitTimeGiftData.preRechargeTime < BREATH) return;
    // The offer may end while the panel is open, so this is asked at each tap. Once it is over,
    // its menu button goes too.
    if (!LimitTimeGiftData.isOpenLimitTimeGift()) {
      MessageTip.AddMessageInfo2Tag(TEXT.over);
      MenuBtnData.RemoveBtn('LimitTimeGift');
    } else if (this.waits) this.claim(this.data);
    else this.buy(this.data);
  }

  /** Its price tells which goods it is. */
  private buy({ type: Money }: GResLimitGiftInfo): void {
    const { BuyGoldData, ConfigBuyGift, GameConfig, LimitTimeGiftData, Utils } = lumo;
    const goods = GameConfig.selectOne('BuyGold', { Type: IGoldType.limitGift, Money });
    // Without matching goods no payment starts, and the pause between payments doesn't either.
    if (!goods) return;
    BuyGoldData.recharge(ConfigBuyGift.getGiftIndex(IGoldType.limitGift, goods.SubType));
    // Set after the recharge has been started, and read by `act` at the next tap.
    LimitTimeGiftData.preRechargeTime = Utils.getServerTime();
  }

  private claim({ type, rewards }: GResLimitGiftInfo): void {
    const { ActivityData, ActivityTyps } = lumo;
    // Comes before the request but doesn't hold it back: the claim is sent either way.
    warnOfFullCarport(rewards?.cars);
    // Fetches the details anew, since `get_number` in the row's data still counts the gift just
    // claimed.
    const reads = () => void ActivityData.getActivityDetailedInfo([ActivityTyps.LimitTimeGift]);
    request(ConfigProto.GReqLimitGiftReward, { type }, { reads });
  }
}
