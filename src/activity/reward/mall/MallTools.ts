import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { notify, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../../ui/icons/ItemIcon.ts';
import { leftThisWeek, type MallGoods } from './MallData.ts';

const TEXT = { thisWeek: 744440, onSale: 740030 };

function limitOf({ tool_buyMax, tool_boughtTimes, tool_saleStartTime, tool_saleEndTime }: MallGoods): string {
  if (tool_buyMax) return `${text(TEXT.thisWeek)}${tool_boughtTimes}/${tool_buyMax}`;
  if (!tool_saleStartTime || !tool_saleEndTime) return '';
  return text(TEXT.onSale, ...lumo.Utils.dateSpan('MM.dd', tool_saleStartTime, tool_saleEndTime));
}

/** One article of the mall. */
export class MallTools extends ListItemRenderer<MallGoods> {
  declare item_icon: ItemIcon;
  declare lblPrice: Label;
  declare lblLimit: Label;
  declare btnBuy: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('mall', 'MallToolsSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The command tells when the week's share is used up.
    this.tap(
      this.btnBuy,
      () => this.data && notify(lumo.MallCommand.MALL_BUYTOOL, { id: this.data.tool_id, type: this.data.tool_type }),
    );
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    this.item_icon.setItemId(this.data.tool_id);
    this.lblPrice.text = lumo.Utils.ConvertNumberCommon(this.data.gold_price);
    this.lblLimit.text = limitOf(this.data);
    this.lblLimit.visible = this.lblLimit.text !== '';
    this.btnBuy.gray = leftThisWeek(this.data) === 0;
  }
}
