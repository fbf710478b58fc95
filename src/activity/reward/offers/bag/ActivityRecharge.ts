/*
 * Draws the reward bag that lumo.ActivityRechargeData.data holds and gives it one button, which
 * leads either to the recharge page or to claiming. The panel keeps no copy of the bag: onCreate
 * draws what is already held, and the refresh command draws it again after each answer to the info
 * query. A claim goes through the data class, which changes the shared state, while this panel
 * merely decides whether to leave for the map.
 */
import { ActivityRewardType } from '../../../../core/shared/ActivityRewardType.ts';
import { notify, text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import { returnToMap } from '../../../../ui/panel/closeWindow.ts';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import type { ServerRewardEntry } from '../../../awards/rewardEntries.ts';
import { drawNumber } from '../drawNumber.ts';

const TEXT = { claim: 732103, recharge: 732104 };
const SLOTS = [1, 2, 3, 4] as const;
const SMALL = 0.6;

/** A bag of four rewards for recharging once more. */
export class ActivityRecharge extends BasePanel {
  declare group_gold: Group;
  declare group_price: Group;
  declare getBtn: ComButton;
  declare item1: ItemIcon;
  declare name1: Label;
  declare desc1: Rich;
  declare item2: ItemIcon;
  declare name2: Label;
  declare desc2: Rich;
  declare item3: ItemIcon;
  declare name3: Label;
  declare desc3: Rich;
  declare item4: ItemIcon;
  declare name4: Label;
  declare desc4: Rich;

  constructor() {
    super();
    this.initApp('activity/FRecharge');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.ActivityCommand.ActivityRechargeRefreh, this.onrefresh);
    this.tap(this.getBtn, () => {
      const { ActivityRechargeData, MallCommand } = lumo;
      // Asked at the moment of the tap, so a bag that became claimable while the panel was open is
      // claimed and not sent to the recharge page.
      if (!ActivityRechargeData.canGetReward()) return notify(MallCommand.MALL_RECHARGE);
      // The panel leaves when the answer says isEnd. Otherwise it stays, and the data class asks
      // for the bag again, which redraws this panel through the refresh command.
      ActivityRechargeData.GReqGetRenevalBagReward().for(this, ({ isEnd }) => isEnd && returnToMap(this));
    });
    this.onrefresh();
  }

  override onrefresh(): void {
    const bag = lumo.ActivityRechargeData.data;
    // With no bag held, the last drawing stays as it is.
    if (!bag) return;
    drawNumber(this.group_gold, bag.needReneval);
    drawNumber(this.group_price, bag.privilege, SMALL);
    const rewards = lumo.ActivityData.ParseServerGResRewards(bag.rewards);
    // Slots count from one and the list from zero: slot 4 reads index 3. With three rewards that
    // is undefined, and showReward hides the slot.
    for (const n of SLOTS) this.showReward(n, rewards.at(n - 1));
    this.getBtn.text = text(bag.iscanget ? TEXT.claim : TEXT.recharge);
    this.getBtn.changeCurrentState(bag.iscanget ? 'Yellow' : 'Blue');
  }

  private showReward(n: (typeof SLOTS)[number], reward: ServerRewardEntry | undefined): void {
    const { IconHelper, Utils } = lumo;
    const [icon, name, desc] = [this[`item${n}`], this[`name${n}`], this[`desc${n}`]];
    icon.visible = name.visible = reward !== undefined;
    // A coin reward keeps its icon and name but goes without a description.
    desc.visible = reward !== undefined && reward.itemType !== ActivityRewardType.Coin;
    if (!reward) return;
    const { itemId, itemType, itemCount, etime } = reward;
    // A car is labelled with its etime in brackets, the other types with a converted count after
    // the × sign.
    const amount = itemType === ActivityRewardType.Car ? `(${etime})` : `×${Utils.ConvertNumberCommon(itemCount)}`;
    icon.setItemId(itemId, itemType);
    name.text = `${IconHelper.ActivityRewardName(itemType, itemId)} ${amount}`;
    desc.text = IconHelper.ActivityRewardDesc(itemType, itemId);
  }
}
