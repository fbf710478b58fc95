/*
 * Shows one extra reward of a pack, with the number of buyers it needs and either a claim button
 * or the sign that it is taken. The panel sorts the rewards and adds `index` and `type` to each
 * before it hands them over. A claim goes to `GroupBuyMudule`, and a tap on the icon opens the
 * preview.
 */
import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import { notify, text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { GResGrouponActivityInfo } from '../../../../net/messages.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../../../ui/icons/ItemIcon.ts';

const TEXT = { claim: 716753, taken: 190007, buyers: 716714 };

export type GroupPack = GResGrouponActivityInfo['gResGrouponInfo'][number];
/** With its place among those of its pack, and the pack. */
export type ExtraReward = GroupPack['extraRewards'][number] & { index: number; type: number };

/** What every buyer may take once a pack has so many. */
export class GroupBuyRewardItem extends ListItemRenderer<ExtraReward> {
  declare icon: ItemIcon;
  declare lblCondition: Label;
  declare btnGet: ComButton;
  declare hasGet: Group;
  declare getTip: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('mall/TimeLimit', 'GroupBuyRewardItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.btnGet, () => {
      // The pack and the number of buyers together name the reward, so no id of its own is sent.
      // The data is read at the tap, not when the row was made.
      if (this.data) lumo.GroupBuyMudule.takeExtraReward(this.data.type, this.data.condition);
    });
    this.tap(this.icon, this.preview, { spring: true });
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    const { index, condition, alreadly_reward, isCanGet } = this.data;
    // Counts from 1 in order of the buyers needed, so the place decides the icon, not the
    // contents.
    this.icon.setExtraReward(index);
    this.lblCondition.text = text(TEXT.buyers, condition);
    this.btnGet.text = text(TEXT.claim);
    // The button stays visible before the goal is met, but carries the reason why it can't be used
    // yet; null means there is none.
    this.btnGet.whyNot = isCanGet ? null : text('offers.groupNotYet', condition);
    this.getTip.text = text(TEXT.taken);
    // Exactly 1 means taken. The button is the opposite of the sign, so the two never show
    // together.
    this.hasGet.visible = alreadly_reward === 1;
    this.btnGet.visible = !this.hasGet.visible;
  }

  private preview(): void {
    if (!this.data) return;
    const title = text('offers.groupReward', this.data.condition);
    const list = lumo.ActivityData.ParseServerGResRewards(this.data.rewards);
    notify(lumo.ActivityCommand.ShowGiftPackPanel, { title, list });
  }
}
