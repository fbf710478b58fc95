import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import { text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { ScratchCardRewardBean } from '../../../../net/messages.ts';
import type { ItemIcon } from '../../../../ui/icons/ItemIcon.ts';

const COST = 421013;

export class ScratchChangeItem extends ListItemRenderer<ScratchCardRewardBean> {
  declare item_icon: ItemIcon;
  declare label_num: Label;
  declare label_score: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/ScratchTicket', 'ScratchChangeItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const [prize] = lumo.ActivityData.ParseServerGResRewards(this.data.rewards);
    if (prize) this.item_icon.setItemId(prize.itemId, prize.itemType);
    this.label_num.text = lumo.Utils.ConvertNumberCommon(prize?.itemCount);
    this.label_score.text = text(COST) + lumo.Utils.ConvertNumberCommon(this.data.exchange);
  }
}
