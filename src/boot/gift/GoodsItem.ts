/*
 * Draws one entry of the goods list as an icon with its amount, and sets the cell size that the
 * list and the skin share.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { lumo } from '../../lumo.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import type { GoodsEntry } from './SettingModule.ts';

export const GOODS_SIZE = 160;

/** An item or money that the player received. */
export class GoodsItem extends ListItemRenderer<GoodsEntry> {
  declare icon: ItemIcon;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('setting', 'GoodsItem');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { item_id, amount } = this.data;
    // Money types and item ids share one number range, with money at the bottom: 5 is personal
    // cash, 2001 an item.
    const isMoney = item_id <= MoneyTypeConfig.MTC_PERSONAL_CASH;
    this.icon.setItemId(item_id, isMoney ? ActivityRewardType.Coin : undefined);
    this.icon.setNum(lumo.Utils.ConvertNumberCommon(amount));
  }
}
