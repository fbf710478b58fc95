/*
 * Lets the player choose how many of one ware to buy with the war's coins. The slider holds the
 * number, and the price is worked out from it each time it is needed. Buying only sends a request;
 * the panel changes when it hears of new coins or new purchase counts, or when the shop's state
 * that it asks for on opening arrives.
 */
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { SelectProgress } from '../../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { colours } from '../../../ui/skins/look.ts';
import { PCWCommand } from '../PCWCommand.ts';
import { PCWData } from '../PCWData.ts';
import { PCWModel } from '../PCWModel.ts';
import { COIN_PICTURE } from '../terms.ts';
import { purchasesLeft, type Ware } from './wares.ts';

const TOO_FEW_COINS = 717605;
/** A red that can be read on the price's dark plate. */
const TOO_DEAR = 0xff8a96;

export class PCWShopBuyView extends BasePanel<Ware> {
  declare item_icon: ItemIcon;
  declare lbl_tool_name: Label;
  declare lbl_tool_describe: Rich;
  declare sp_select_num: SelectProgress;
  declare img_gold_buy: Image;
  declare lbl_gold_price: Label;
  declare cb_gold_buy: ComButton;

  constructor(ware: Ware) {
    super(ware);
    this.initApp('mall/MallBuyToolSkin');
  }

  /**
   * Not stored, so it cannot lag behind the slider: 30 coins each and 4 chosen give 120. The
   * slider must be set up before this is first read.
   */
  private get price(): number {
    return this.viewData.NeedCoin * this.sp_select_num.getValue();
  }

  override onCreate(): void {
    super.onCreate();
    const { Item } = this.viewData;
    this.item_icon.setItemId(Item);
    this.lbl_tool_name.text = lumo.IconHelper.getItemName(Item);
    this.lbl_tool_describe.text = lumo.IconHelper.getItemDesc(Item);
    this.img_gold_buy.source = COIN_PICTURE;
    // The choice starts at 1 and cannot pass the purchases still left.
    this.sp_select_num.initSlider(1, purchasesLeft(this.viewData), 1);
    this.sp_select_num.addChangeCallBack(this.showPrice, this);
    this.tap(this.cb_gold_buy, this.buy);
    this.hear(PCWCommand.PCWShopCoinRefresh, this.showPrice);
    // After a purchase the limit shrinks with what is left; when nothing is left, the panel
    // closes.
    this.hear(PCWCommand.PCWShopBoughtTimesRefresh, () => {
      const left = purchasesLeft(this.viewData);
      if (left) this.sp_select_num.setMaximum(left);
      else lumo.UpManager.dismiss(this);
    });
    // Shows a first price at once, before the answer to the request below.
    this.showPrice();
    // The shop may have failed to hear of coins and purchases.
    PCWModel.GReqIndividualOpenShop().for(this, { shows: () => this.showLeft() });
  }

  /**
   * Runs when the shop's state arrives. Unlike the handler for purchases it keeps the panel open
   * when nothing is left and only disables the button. The price is drawn again, as the coins may
   * have changed too.
   */
  private showLeft(): void {
    const left = purchasesLeft(this.viewData);
    this.cb_gold_buy.disabled = !left;
    if (left) this.sp_select_num.setMaximum(left);
    this.showPrice();
  }

  private showPrice(): void {
    this.lbl_gold_price.text = lumo.Utils.ConvertNumberCommon(this.price);
    // Exactly enough coins will do: with 120 coins a price of 120 is white and one of 121 is red.
    this.lbl_gold_price.textColor = PCWData.coin >= this.price ? colours.white : TOO_DEAR;
  }

  private buy(): void {
    // Too few coins end here with a message, and no request is sent.
    if (PCWData.coin < this.price) return lumo.MessageTip.AddMessageError2Tag(TOO_FEW_COINS);
    PCWModel.GReqIndividualCombatShop(this.viewData.Type, this.sp_select_num.getValue());
  }
}
