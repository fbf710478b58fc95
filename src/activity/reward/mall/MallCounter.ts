import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { Config } from '../../../core/tables/Config.ts';
import { markup, rich } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { SelectProgress } from '../../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { colours } from '../../../ui/skins/look.ts';

/** A red that can be read on the price's dark plate. */
export const TOO_DEAR = 0xff8a96;

export const mostAtOnce = (): number => Number(Config.System.Mall_Purchase_Max_Number.Value);

/** Where the player says how many of one item, sees what they cost, and pays. */
export abstract class MallCounter<Data> extends BasePanel<Data> {
  declare item_icon: ItemIcon;
  declare lbl_tool_name: Label;
  declare lbl_tool_describe: Rich;
  declare sp_select_num: SelectProgress;
  declare img_gold_buy: Image;
  declare lbl_gold_price: Label;
  declare cb_gold_buy: ComButton;

  protected abstract get offer(): { id: number; money: number; unitPrice: number; most: number };

  /** Sends the purchase, once the player can pay and has agreed to. */
  protected abstract buy(count: number): void;

  protected get count(): number {
    return this.sp_select_num.getValue();
  }

  override onCreate(): void {
    super.onCreate();
    const { id, money, most } = this.offer;
    this.item_icon.setItemId(id);
    this.lbl_tool_name.text = lumo.IconHelper.getItemName(id);
    this.lbl_tool_describe.text = lumo.IconHelper.getItemDesc(id);
    this.img_gold_buy.source = lumo.Utils.getCoinIconSrc(money);
    this.sp_select_num.canAutoChangeTipText(false);
    this.sp_select_num.initSlider(1, most, 1);
    this.sp_select_num.addChangeCallBack(this.showPrice, this);
    this.tap(this.cb_gold_buy, this.checkMoney);
    // What is paid may leave the purse after the answer.
    this.hear(lumo.MenuCommand.UPDATEINFO, this.showPrice);
    this.showPrice();
  }

  /** The player may be back from getting more money. */
  override onrefresh(): void {
    this.showPrice();
  }

  protected showPrice(): void {
    const { money, unitPrice } = this.offer;
    const total = this.count * unitPrice;
    this.sp_select_num.setTipText(`<font color='#B06000' size='30'>${this.count}</font>`);
    this.lbl_gold_price.text = lumo.Utils.ConvertNumberCommon(total);
    this.lbl_gold_price.textColor = lumo.MoneyManager.getMoney(money) < total ? TOO_DEAR : colours.white;
  }

  private checkMoney(): void {
    const { count, offer } = this;
    const total = count * offer.unitPrice;
    const name = lumo.IconHelper.getItemName(offer.id);
    const prompt = rich('mall.confirm', markup(lumo.Utils.getRichGold()), total, name, count);
    lumo.MoneyManager.MoneyCheck(offer.money, total, MoneyEvent.BuyItem, () => this.buy(count), prompt);
  }
}
