/*
 * Shows the rewards for super members and takes an account and a mobile number in return. The
 * rewards come from what PromotionData holds on opening, so the panel itself asks the server for
 * nothing until the player confirms. Once both numbers pass and the dialog is agreed to, the
 * request goes out, and its success closes the panel.
 */
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import { Config } from '../../../core/tables/Config.ts';
import { rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { TextInput } from '../../../engine/kit/TextInput.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import type { ServerRewardEntry } from '../../awards/rewardEntries.ts';
import { isMobile, isNumber } from './digits.ts';

const TEXT = {
  tip: 723805,
  badMobile: 723897,
  badAccount: 723898,
  sure: 723808,
  carBonus: 119577,
  description: 910000,
};

/** A super member leaves his numbers, and gets a reward. */
export class SuperVip extends BasePanel {
  declare lblTip: Rich;
  declare grpRewards: Group;
  declare inputAccount: TextInput;
  declare inputMobile: TextInput;
  declare btnGet: ComButton;

  constructor() {
    super();
    this.initApp('activity/SuperVip/SuperVip');
  }

  override onCreate(): void {
    super.onCreate();
    this.lblTip.text = rich(TEXT.tip);
    const rewards = lumo.ActivityData.ParseServerGResRewards(lumo.PromotionData.SuperVipData?.rewards);
    // Cards are filled by place, so those past the last reward are hidden.
    for (const [place, card] of (this.grpRewards.children as Group[]).entries()) {
      const reward = rewards.at(place);
      card.visible = reward !== undefined;
      if (reward) showReward(card, reward);
    }
    this.tap(this.btnGet, this.claim);
  }

  private claim(): void {
    // Read once, before the dialog: the numbers that were checked are the ones sent, even if the
    // fields change while it is open.
    const [account, mobile] = [this.inputAccount.text, this.inputMobile.text];
    if (!isNumber(account)) return lumo.MessageTip.AddMessageError2Tag(TEXT.badAccount);
    if (!isMobile(mobile)) return lumo.MessageTip.AddMessageError2Tag(TEXT.badMobile);
    lumo.UpManager.dialog(text(TEXT.sure), (ok: boolean) => {
      if (!ok) return;
      // The panel is dismissed only from here. After a refusal it stays open with what was typed,
      // ready for another try.
      lumo.PromotionData.GReqSuperMemberReward(Number(account), Number(mobile)).for(this, () =>
        lumo.UpManager.dismiss(this),
      );
    });
  }
}

/**
 * Words a reward in one of three ways: coins with the amount before the name, cars with how long
 * they last and their bonus, and the rest with a count after the name. It relies on the order of
 * the children: the icon before the words, and in these the name before the description.
 */
function showReward(card: Group, { itemId, itemType, itemCount, etime }: ServerRewardEntry): void {
  const [icon, words] = card.children as [ItemIcon, Group];
  const [name, desc] = words.children as [Label, Rich];
  const { IconHelper, Utils } = lumo;
  const title = IconHelper.ActivityRewardName(itemType, itemId);
  icon.setItemId(itemId, itemType);
  if (itemType === ActivityRewardType.Coin) {
    name.text = `${Utils.ConvertNumberCommon(itemCount)} ${title}`;
    // Coins have no description. Nothing needs to show it again, as the cards are filled once for
    // each opening.
    desc.visible = false;
  } else if (itemType === ActivityRewardType.Car) {
    name.text = text('promotions.lasting', title, etime ?? '');
    // A tenth of Addition, rounded down: 125 gives 12. A car that is not in the table, or has no
    // Addition, gives 0.
    desc.text = rich(TEXT.carBonus, Math.floor(Number(Config.Car[itemId]?.Addition ?? 0) / 10));
  } else {
    name.text = `${title} ×${itemCount}`;
    // Descriptions are found by the number of the item: item 42 reads text 910042.
    desc.text = rich(TEXT.description + itemId);
  }
}
