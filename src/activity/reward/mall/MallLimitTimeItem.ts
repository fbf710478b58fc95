import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { notify, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../../ui/icons/ItemIcon.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import type { LimitLine } from './MallData.ts';
import { stockOf } from './prices.ts';

const TEXT = { limit: 744471, buy: 744481, soldOut: 744482, noneLeft: 744491 };

/** One offer of the limited shop. */
export class MallLimitTimeItem extends ListItemRenderer<LimitLine> {
  declare item_icon: ItemIcon;
  declare lblName: Label;
  declare lblDescription: Rich;
  declare imgMoney: Image;
  declare lblFormer: Label;
  declare lblPrice: Label;
  declare lblLimit: Label;
  declare btnBuy: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('mall', 'MallLimitTimeItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.btnBuy, () => {
      if (!this.data) return;
      if (stockOf(this.data) > 0) notify(lumo.MallCommand.MALL_LIMITBUYTOOL, this.data);
      else lumo.MessageTip.AddMessageError2Tag(TEXT.noneLeft);
    });
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    const { IconHelper, Utils } = lumo;
    const line = this.data;
    const isSoldOut = stockOf(line) === 0;
    this.item_icon.setItemId(line.item_id);
    this.lblName.text = IconHelper.getItemName(line.item_id);
    this.lblDescription.text = IconHelper.getItemDesc(line.item_id);
    this.imgMoney.source = Utils.getCoinIconSrc(line.money_type);
    this.lblFormer.text = Utils.ConvertNumberCommon(line.original_spend);
    this.lblPrice.text = Utils.ConvertNumberCommon(line.current_spend);
    this.lblLimit.visible = line.limit_buy_number > 0;
    this.lblLimit.text = text(TEXT.limit, line.buy_number, line.limit_buy_number);
    this.btnBuy.text = text(isSoldOut ? TEXT.soldOut : TEXT.buy);
    this.btnBuy.gray = isSoldOut;
  }
}
