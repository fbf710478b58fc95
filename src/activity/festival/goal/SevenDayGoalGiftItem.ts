/*
 * Shows one gift with its old and new price and sends the purchase. A tap on the button leads
 * through the check of the gold to SevenDayGoalData; the card changes no state itself, but is
 * drawn again when the page hands it new data. A tap on the icon asks for an explanation of the
 * goods instead.
 */
import { lasting } from '../../../core/lasting.ts';
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import { SDGRewardState } from '../../../core/shared/activityTypes.ts';
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../../ui/icons/ItemIcon.ts';
import { warnOfFullCarport } from '../../awards/room.ts';
import type { WeekGift } from './SevenDayGoalGift.ts';

const TEXT = { price: 718222, buy: 718223, bought: 718224, toCome: 718226 };
const TAPPED = 2;
const GIFT = 2;

/**
 * Discount is the share still to be paid, in thousandths, and fractions are rounded up: 999 at 850
 * gives 849.15 and so 850. The label and the check of the gold both use this, so they cannot
 * differ.
 */
export const priceOf = ({ OriginalPrice, Discount }: Pick<WeekGift, 'OriginalPrice' | 'Discount'>): number =>
  Math.ceil((OriginalPrice * Discount) / 1000);

/** Goods of the first week at a lower price. */
export class SevenDayGoalGiftItem extends ListItemRenderer<WeekGift> {
  declare icon: ItemIcon;
  declare lblName: Label;
  declare lblTime: Label;
  declare lblPrice: Label;
  declare lblFullPrice: Label;
  declare lblNewPrice: Label;
  declare btnBuy: ComButton;
  declare hasGet: Group;
  declare getTip: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'SevenDayGoal/SevenDayGoalGiftItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.lblPrice.text = text(TEXT.price);
    this.getTip.text = text(TEXT.bought);
    this.btnBuy.text = text(TEXT.buy);
    this.tap(this.btnBuy, this.buy);
    this.tap(this.icon, this.explain);
  }

  /** Only the first is shown. */
  private get reward() {
    // Parsed again at each reading, and undefined when the gift holds no reward.
    return lumo.ActivityData.ParseConfigReward(this.data?.Gift).at(0);
  }

  protected override dataChanged(): void {
    const [gift, reward] = [this.data, this.reward];
    if (!gift || !reward) return;
    const { id = 0, num, type, etime } = reward;
    const [isCar, isCoin] = [type === ActivityRewardType.Car, type === ActivityRewardType.Coin];
    const name = lumo.IconHelper.ActivityRewardName(type, id);
    // A missing number or a 0 counts as one.
    const count = lumo.Utils.ConvertNumberCommon(num || 1);
    this.icon.setItemId(id, type);
    this.lblName.text = isCoin ? `${count} ${name}` : `${name} ×${count}`;
    this.lblTime.visible = isCar;
    // Emptied for other goods, because explain passes this text on.
    this.lblTime.text = isCar ? lasting(etime) : '';
    this.lblFullPrice.text = lumo.Utils.ConvertNumberCommon(gift.OriginalPrice);
    this.lblNewPrice.text = lumo.Utils.ConvertNumberCommon(priceOf(gift));
    this.hasGet.visible = gift.state === SDGRewardState.HaveGot;
    this.btnBuy.visible = !this.hasGet.visible;
    // A gift of a later day keeps its button, which then carries the reason why it cannot be
    // bought yet.
    this.btnBuy.whyNot = gift.state === SDGRewardState.PreDate ? text(TEXT.toCome) : null;
  }

  private buy(): void {
    const gift = this.data;
    if (!gift) return;
    const { Day, Order } = gift;
    // Sent before the gold is checked, so taps that buy nothing count as well. Day 2 with Order 13
    // gives 1040 + 200 + 3 = 1243.
    lumo.DotUtils.sendActivityDot(1040 + 100 * Day + (Order % 10), TAPPED);
    // Binding gold pays for no bargain.
    if (lumo.RoleData.Gold < priceOf(gift)) return void lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.Gold);
    // The warning does not hold the purchase back; the request follows at once.
    if (this.reward?.type === ActivityRewardType.Car) warnOfFullCarport([this.reward]);
    lumo.SevenDayGoalData.GReqSevenReceiveReward(Day, GIFT, Order);
  }

  private explain(): void {
    const reward = this.reward;
    if (!reward || reward.type === ActivityRewardType.Coin) return;
    notify(lumo.ActivityCommand.AwardItemInfo, {
      itemId: Number(reward.id),
      itemType: reward.type,
      etime: this.lblTime.text,
    });
  }
}
