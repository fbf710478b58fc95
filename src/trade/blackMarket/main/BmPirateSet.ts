/*
 * Lets the player choose between running from pirates and fighting them, and sends the choice. A
 * tap changes just the local selection; the stored setting is read from the main data again
 * whenever setDatas runs, so closing without confirming drops the choice.
 */
import { rich } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { BlackMarketData } from '../BlackMarketData.ts';
import { BlackMarketModel } from '../BlackMarketModel.ts';
import { PirateOrders } from '../voyage.ts';

const TEXT = { tip: 690132, noted: 690136 };

/** The crew's orders for meeting pirates; it lies over the main view. */
export class BmPirateSet extends BasePanel {
  declare btn_left: Group;
  declare btn_fight: Group;
  declare btn_ok: ComButton;
  declare btn_close: Image;
  declare label_tip: Rich;

  private selected: number = PirateOrders.Run;

  constructor() {
    super();
    this.initApp('BlackMarket/BmPirateSetSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.btn_left, () => this.select(PirateOrders.Run));
    this.tap(this.btn_fight, () => this.select(PirateOrders.Fight));
    this.tap(this.btn_close, () => (this.visible = false), { spring: true });
    this.tap(this.btn_ok, this.giveOrders);
  }

  open(): void {
    this.setDatas();
    this.visible = true;
  }

  setDatas(): void {
    this.label_tip.text = rich(TEXT.tip);
    this.select(BlackMarketData.mainData.pirates_setting);
  }

  private select(orders: number): void {
    this.selected = orders;
    // The position in this array is compared with the order's number, so the buttons must stand in
    // the order of PirateOrders. Plate and tick are the first and third children in the skin.
    [this.btn_left, this.btn_fight].forEach(({ children: [plate, , tick] }, option) => {
      tick.visible = option === orders;
      (plate as Image).source = tick.visible ? 'FBlackMarket_Select1_png' : 'FBlackMarket_Select2_png';
    });
  }

  private giveOrders(): void {
    // The popup closes in the callback, so it stays open with its selection until the request is
    // answered.
    BlackMarketModel.GReqBtPiratesSetting(this.selected).for(this, () => {
      lumo.MessageTip.AddMessageInfo2Tag(TEXT.noted);
      this.visible = false;
    });
  }
}
