/*
 * Shows the time until a boat's supplies are on board and goes back to the panel before it once
 * none is left. A tick each second redraws the label and uses the same figure to decide whether to
 * leave.
 */
import { TimeUtil } from '../../core/TimeUtil.ts';
import { Utils } from '../../core/Utils.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { BoatRecord } from '../tradeTypes.ts';

/** Counts down the pause in which a boat takes on supplies, and closes when it may sail. */
export class TradeShipCDView extends BasePanel<BoatRecord> {
  declare imgBoat: Image;
  declare LblTimeVal: Label;
  declare Btn_Sure: ComButton;

  constructor(boat: BoatRecord) {
    super(boat);
    this.initApp('trade/BoatInfo/TradeShipCDViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.imgBoat.source = lumo.IconHelper.getBigBoatIcon(this.viewData.boat_id);
    this.tap(this.Btn_Sure, this.leave);
    const tick = (): void => void (this.showTimeLeft() || this.leave());
    this.every(1000, tick);
    // It cannot close before it has opened.
    if (!this.showTimeLeft()) this.later(this.leave);
  }

  private showTimeLeft(): number {
    // Rounded up, so 0.2 seconds still count as 1 and the panel does not close early; a time gone
    // by gives 0.
    const left = Math.max(0, Math.ceil(this.viewData.supply_time_end - Utils.getServerTime()));
    this.LblTimeVal.text = TimeUtil.FormatTime(left);
    return left;
  }

  private leave(): void {
    // history() acts on whatever panel is current, so a panel opened on top would be closed
    // instead. The tick tries again each second.
    if (lumo.UpManager.CurrentPanel === this) lumo.UpManager.history();
  }
}
