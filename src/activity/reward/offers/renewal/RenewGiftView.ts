import { expires } from '../../../../core/lasting.ts';
import { ActivityRewardType } from '../../../../core/shared/ActivityRewardType.ts';
import { Config } from '../../../../core/tables/Config.ts';
import { notify, rich, text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import { lumo } from '../../../../lumo.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import { returnToMap } from '../../../../ui/panel/closeWindow.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import type { TableRewardEntry } from '../../../awards/rewardEntries.ts';
import { drawNumber } from '../drawNumber.ts';
import type { Prize } from '../OfferRow.ts';

const TEXT = { recharge: 190005, claim: 190006, car: 119500, carAddition: 119577, money: 190015 };

/** Gifts for further recharges, one after another. */
export class RenewGiftView extends BasePanel {
  declare gifts: ListBox<Prize>;
  /** What is still to be recharged. */
  declare grpHint: Group;
  declare grpMissing: Group;
  declare imgTip: Group;
  declare btnGet: ComButton;

  constructor() {
    super();
    this.initApp('activity/RenewGiftViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.ActivityCommand.RenewGiftView_Refresh, this.onrefresh);
    this.hear(lumo.MenuCommand.UPDATEINFO, this.onrefresh);
    this.tap(this.btnGet, this.act);
    this.onrefresh();
  }

  /** The chain begins with 0. */
  private get gift() {
    return Config.RechargeGift[lumo.RoleData.recharge_gift_id || 1];
  }

  private get missing(): number {
    return Math.max(0, (this.gift?.NeedRechargeMoney ?? 0) - lumo.RoleData.recharge_gift_cash);
  }

  override onrefresh(): void {
    if (!this.gift) return;
    const isEarned = this.missing === 0;
    this.gifts.items = lumo.ActivityData.ParseConfigReward(this.gift.Reward).map(prizeOf);
    this.btnGet.text = text(isEarned ? TEXT.claim : TEXT.recharge);
    this.btnGet.changeCurrentState(isEarned ? 'Yellow' : 'Blue');
    this.grpHint.visible = !isEarned;
    this.imgTip.visible = isEarned;
    drawNumber(this.grpMissing, this.missing);
  }

  private act(): void {
    if (this.missing > 0) return notify(lumo.MallCommand.MALL_RECHARGE);
    if (!this.gift) return;
    // After the last gift there is nothing left to show.
    lumo.RechargeGiftData.GReqRechargeGiftReward(this.gift.GiftId).for(this, () => {
      if (!this.gift) returnToMap(this);
    });
  }
}

function prizeOf({ id = 0, num, type, etime }: TableRewardEntry): Prize {
  const { IconHelper, TimeUtil, Utils } = lumo;
  const amount = Utils.ConvertNumberCommon(num);
  if (type === ActivityRewardType.Item) {
    const [title, content] = [IconHelper.getItemName(id), IconHelper.getItemDesc(id)];
    return { itemId: id, type, title, content, amount: `×${amount}` };
  }
  if (type === ActivityRewardType.Car) {
    const content = rich(TEXT.carAddition, Math.floor(Number(Config.Car[id]?.Addition ?? 0) / 10));
    return {
      itemId: id,
      type,
      title: text(TEXT.car + (id % 50)),
      content,
      amount: expires(etime) ? TimeUtil.FormatTime5(etime) : '',
    };
  }
  const name = Utils.getCashType(id);
  return { itemId: id, type, title: name, content: text(TEXT.money, amount, name), amount };
}
