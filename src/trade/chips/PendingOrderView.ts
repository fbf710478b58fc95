/*
 * Lets the player choose a price for one held chip and list it. `onCreate` fills the texts from
 * the chip and the tables, and `offerPrices` sets the bounds of the slider. The slider itself
 * holds the chosen price until `sell` reads it and passes it on to `TradeCenterData`.
 */
import { AppConfig } from '../../core/platform/AppConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { GameConfig } from '../../core/tables/GameConfig.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { Utils } from '../../core/Utils.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../ui/panel/closeWindow.ts';
import { kindsOf, priceBand } from './chipKinds.ts';
import { type HeldChip, TradeCenterData } from './TradeCenterData.ts';

const TEXT = { price: 730115, expiresSoon: 730133, timeLeft: 730134 };

/** Puts one of the player's chips up for sale. */
export class PendingOrderView extends BasePanel<HeldChip> {
  declare img_chip_icon: ItemIcon;
  declare lbl_name_label: Label;
  declare m_desc: Label;
  declare item_endTime: Label;
  declare cp_select_price: SelectProgress;
  declare lbl_time_label: Label;
  declare cb_sell_btn: ComButton;

  constructor(chip: HeldChip) {
    super(chip);
    this.initApp('TradeCenter/PendingOrderViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { item_id, expire_time } = this.viewData;
    this.img_chip_icon.setItemId(item_id);
    this.lbl_name_label.text = lumo.IconHelper.getItemName(item_id);
    this.m_desc.text = lumo.IconHelper.getItemDesc(item_id);
    // A missing `expire_time` counts as 0, which makes `secondsLeft` negative and hides this line
    // as well.
    this.item_endTime.visible = expire_time !== AppConfig.TIME_FOREVER && this.secondsLeft > 0;
    if (this.item_endTime.visible)
      this.item_endTime.text = text(TEXT.timeLeft) + TimeUtil.FormatTime5Up(this.secondsLeft);
    this.lbl_time_label.text = TimeUtil.FormatTime(Number(Config.System.Npc_Chip_Sell_Time?.Value), 3);
    this.offerPrices();
    this.tap(this.cb_sell_btn, this.sell);
  }

  /**
   * Worked out at each use, because server time runs on while the window is open.
   */
  private get secondsLeft(): number {
    return (this.viewData.expire_time ?? 0) - Utils.getServerTime();
  }

  private offerPrices(): void {
    const { item_id } = this.viewData;
    // The row is found by 100 × the building's kind and the item id: 301 looks up 300 and 301, but
    // 312 looks up 400 and 312, since `kindsOf` adds one to the building when the chip's own kind
    // is above 10. A row without `StartGold` gives a band of 0 to 0.
    const { StartGold = 0 } = GameConfig.ConfigBuildingPublicChip(100 * kindsOf(item_id).drawType, item_id);
    const { Chip_Start_Gold_Min_Rate: min, Chip_Start_Gold_Max_Rate: max } = Config.SystemScroll;
    // A start price of 15 with rates of 850 and 1500 gives 13 to 22.
    const [least, most] = priceBand(StartGold, Number(min?.Value), Number(max?.Value));
    const slider = this.cp_select_price;
    const showPrice = (): void =>
      slider.setTipText(`${text(TEXT.price)}${Utils.getRichGold()}${Utils.ConvertNumberCommon(slider.getValue())}`);
    slider.canAutoChangeTipText(false);
    slider.initSlider(least, most, least);
    slider.addChangeCallBack(showPrice);
    slider.setTipVisible(true);
    // Called once by hand, so that the tip names the lowest price before the slider is first
    // moved.
    showPrice();
  }

  /**
   * Checked at the tap and not at opening, as the chip may come too near its end in between.
   * Exactly the limit is still accepted; below it a message appears and nothing is sent.
   */
  private sell(): void {
    if (this.secondsLeft < Number(Config.System.Npc_Chip_Limit_Time?.Value)) {
      lumo.MessageTip.AddMessageError(text(TEXT.expiresSoon));
      return;
    }
    TradeCenterData.ChipSellReq(this.viewData, this.cp_select_price.getValue()).for(this, {
      // Closing hangs on `done`, so until then the window stays open with the chosen price.
      done: () => closeWindow(this),
    });
  }
}
