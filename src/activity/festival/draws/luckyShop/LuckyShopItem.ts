import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { ItemIcon } from '../../../../ui/icons/ItemIcon.ts';
import type { Cost } from '../../../../ui/pieces/Cost.tsx';
import { type LuckyEntry, luckyGoods } from './luckyGoods.ts';

export class LuckyShopItem extends ListItemRenderer<LuckyEntry> {
  declare item_icon: ItemIcon;
  declare label_num: Label;
  declare lbl_name: Label;
  declare img_bay: Image;
  declare img_frame: Image;
  declare cost: Cost;
  declare grp_bought: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/LuckyShop', 'LuckyShopItemSkin');
  }

  protected override dataChanged(): void {
    const goods = this.data && luckyGoods(this.data);
    this.ContentGroup!.visible = this.touchEnabled = !!goods;
    this.img_bay.source = goods ? 'FLucky_Bay_png' : 'FLucky_FreeBay_png';
    if (!goods) return;
    const { prize, price, grade } = goods;
    this.item_icon.setItemId(prize.id ?? 0, prize.type);
    this.item_icon.setBgVisible(false);
    this.label_num.text = lumo.Utils.ConvertNumberCommon(prize.num);
    this.lbl_name.text = lumo.IconHelper.ActivityRewardName(prize.type, prize.id ?? 0);
    this.img_frame.source = `FActivity_Lucky_Bg${grade}_png`;
    this.cost.price = price;
    this.grp_bought.visible = this.data!.state === 1;
  }
}
