import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import { tableRewards } from '../entries.ts';

const NAMES = 0xc75600;
/** So many gifts have room to be shown larger. */
const FEW = 4;

/** A page of the activity centre that asks the player to join the game's group, or follow its account. */
export abstract class FollowPage extends BasePanel {
  declare label_qqInfo: Label;
  declare rewards: Group;
  declare clickBtn: ComButton;

  /** It brings its own ground. */
  readonly bgVisible = false;

  protected showAccount(account: string, title: string): void {
    this.label_qqInfo.text = account;
    this.tap(this.clickBtn, () => lumo.Utils.CopyString(account, title));
    lumo.ActivityReItem.explainIn(this, this.rewards);
  }

  /** `Type` of the table `WechatGift`. */
  protected showGift(type: number): void {
    this.rewards.removeChildren();
    const row = lumo.GameConfig.selectOne('WechatGift', { Type: type });
    const gifts = tableRewards(row?.Reward);
    for (const { itemId, itemType, itemCount } of gifts) {
      const icon = this.rewards.addChild(new lumo.ActivityReItemUnCommon());
      const name = lumo.IconHelper.ActivityRewardName(itemType, itemId);
      icon.setReward(itemType, itemId, lumo.Utils.ConvertNumberCommon2(itemCount), name);
      icon.hideItemBg();
      icon.showLabelName(NAMES);
      icon.scaleX = icon.scaleY = gifts.length > FEW ? 1 : 1.25;
    }
  }
}
