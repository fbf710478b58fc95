/*
 * Shows one gift bag by its number and the gold it asks for; icon and name both go by the number
 * that ExtraRewardList has added.
 */
import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import { text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { ItemIcon } from '../../../../ui/icons/ItemIcon.ts';
import { bagName, type GiftBag } from './ExtraRewardList.ts';

/**
 * Handed to ConvertNumberCommon with the quota, so it affects this label alone.
 */
const UNITS_FROM = 10000;

export class IndianaExtraRewardItem extends ListItemRenderer<GiftBag> {
  declare item: ItemIcon;
  declare bagType: Label;
  declare needCost: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/TimelimitIndiana', 'IndianaExtraRewardItem');
  }

  protected override dataChanged(): void {
    // Without data there is no number to go by.
    if (!this.data) return;
    const { number, quota } = this.data;
    this.item.setExtraReward(number);
    this.bagType.text = bagName(number);
    this.needCost.text = text('treasure.mark', lumo.Utils.ConvertNumberCommon(quota, 2, true, UNITS_FROM));
  }
}
