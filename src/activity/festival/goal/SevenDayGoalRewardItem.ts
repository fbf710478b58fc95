/*
 * Draws one reward with its icon, count and name, and for a car also how long it lasts. Whoever
 * places it calls setItem, which also keeps the id and type, so that a later tap can ask for the
 * explanation.
 */
import { lasting } from '../../../core/lasting.ts';
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import { notify } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import type { ItemIcon } from '../../../ui/icons/ItemIcon.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';

/** A reward of the first week, with its name. */
export class SevenDayGoalRewardItem extends CComponent {
  declare icon: ItemIcon;
  declare lblNum: Label;
  declare lblName: Label;
  declare lblTime: Label;

  private reward = { itemId: 0, itemType: 0 };

  protected override usualSkin(): AnySkin {
    return lumo.SevenDayRewardItemSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this, this.explain);
  }

  setItem(id: number, type: number, count: number, expiry?: number): void {
    // The icon and the labels come with the skin, so it has to be taken before they are written
    // to.
    this.takeUsualSkin();
    this.reward = { itemId: id, itemType: type };
    this.icon.setItemId(id, type);
    this.lblNum.text = lumo.Utils.ConvertNumberCommon(count);
    this.lblName.text = lumo.IconHelper.ActivityRewardName(type, id);
    this.lblTime.visible = type === ActivityRewardType.Car;
    // Empty for anything but a car; explain sends this text along as etime.
    this.lblTime.text = this.lblTime.visible ? lasting(expiry) : '';
  }

  private explain(): void {
    // Coins have nothing to explain.
    if (this.reward.itemType === ActivityRewardType.Coin) return;
    notify(lumo.ActivityCommand.AwardItemInfo, { ...this.reward, etime: this.lblTime.text });
  }
}
