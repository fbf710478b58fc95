import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { notify } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { RechargeOffer } from './rechargeOffers.ts';

const BANNER = { narrow: 180, usual: 260, wide: 280 };
const MARGIN = { bare: 12, besideTip: 58 };

export interface BonusTip {
  image: Image;
  /** The goods' own bonus and that for all the player has paid, as fractions. */
  giftPercent: number;
  giftPercent1: number;
  idx: number;
}

/** One size of recharge. */
export class RechargeItem extends ListItemRenderer<RechargeOffer> {
  declare banner: Group;
  declare lblBanner: Label;
  declare imgTip: Image;
  declare btnPrice: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('mall', 'RechargeItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.btnPrice, () => this.data && lumo.BuyGoldData.recharge(this.data.item_index));
    this.tap(this.imgTip, (event) => {
      // Any other tap on the panel hides the tip.
      event.stopPropagation();
      if (!this.data) return;
      const { item_gift, item_gold, giftPercent, item_index } = this.data;
      notify(lumo.MallCommand.MALL_SHOW_TIP, {
        image: this.imgTip,
        giftPercent: item_gold ? item_gift / item_gold : 0,
        giftPercent1: giftPercent,
        idx: item_index,
      });
    });
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    const { FirstChargeTimes, recharge_state, giftPercent, is_double_gold } = this.data;
    const isFirstOffer = FirstChargeTimes > 1 && recharge_state === 1;
    const plain = isFirstOffer || giftPercent <= 0 ? BANNER.narrow : BANNER.usual;
    this.imgTip.visible = !isFirstOffer;
    this.lblBanner.right = isFirstOffer ? MARGIN.bare : MARGIN.besideTip;
    this.banner.width = is_double_gold ? BANNER.wide : plain;
  }
}
