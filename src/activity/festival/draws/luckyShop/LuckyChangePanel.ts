/*
 * Shows one of the lucky shop's goods with its price, and sends the purchase. The id and type in
 * the view data name the goods, which are looked up through luckyGoods at each use. The kind of
 * price decides the way: one with `money` in it goes through MoneyCheck, and one without is
 * measured against LuckyShopScore.
 */
import { MoneyEvent } from '../../../../core/MoneyEvent.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import { luckyGoods } from './luckyGoods.ts';

const TOO_FEW_COINS = 724463;

export interface LuckyChoice {
  id: number;
  /** 0 from the lucky store, 1 from the exchange. */
  type: 0 | 1;
}

/** One of the goods before it is bought. */
export class LuckyChangePanel extends BasePanel<LuckyChoice> {
  declare item_icon: ItemIcon;
  declare lbl_name: Label;
  declare lbl_num: Label;
  declare lbl_desc: Rich;
  declare btn_buy: ComButton;

  constructor(choice: LuckyChoice) {
    super(choice);
    this.initApp('activity/LuckyShop/LuckyChangePanelSkin');
  }

  private get goods() {
    const { id, type } = this.viewData;
    return luckyGoods({ id, state: 0, isExchange: type === 1 });
  }

  override onCreate(): void {
    super.onCreate();
    const { goods } = this;
    // Without goods the button gets no tap, which is why buy can take them for granted.
    if (!goods) return;
    const { prize, price } = goods;
    const { IconHelper, Utils } = lumo;
    this.item_icon.setItemId(prize.id ?? 0, prize.type);
    this.lbl_name.text = IconHelper.ActivityRewardName(prize.type, prize.id ?? 0);
    this.lbl_num.text = `×${Utils.ConvertNumberCommon(prize.num)}`;
    this.lbl_desc.text = IconHelper.getItemDesc(prize.id ?? 0);
    this.btn_buy.price = price;
    // buy is handed over unbound, so it relies on tap to call it with the panel as `this`.
    this.tap(this.btn_buy, this.buy);
  }

  private buy(): void {
    const { id } = this.viewData;
    const { LuckyShopData, MessageTip, MoneyManager } = lumo;
    const { price } = this.goods!;
    if (!('money' in price)) {
      // A score equal to the price is enough: 50 coins buy goods for 50.
      if (price.amount > LuckyShopData.LuckyShopScore) return MessageTip.AddMessageError2Tag(TOO_FEW_COINS);
      LuckyShopData.GReqScoreShopping(id);
      return this.leave();
    }
    MoneyManager.MoneyCheck(price.money, price.amount, MoneyEvent.LuckyShopBuy, () => {
      // The callback may come after the panel has closed, and then nothing is bought.
      if (this.m_bIsClose) return;
      LuckyShopData.GReqLuckyShopping(id);
      this.leave();
    });
  }

  private leave(): void {
    lumo.UpManager.dismiss(this);
  }
}
