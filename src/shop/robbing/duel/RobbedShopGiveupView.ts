/*
 * Shows a shop under the player's hold and lets them end that hold: the button opens a question,
 * and a yes sends the request and closes the screen. The frame, the remaining time and the refresh
 * come from the base view.
 */
import { rich, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { RobbedModule } from '../RobbedModule.ts';
import { type DuelTarget, RobbedShopBaseView } from './RobbedShopBaseView.ts';

const TEXT = { title: 508526, customers: 508527, tip: 508528, giveUp: 508550, sure: 508531 };

/** A shop that the player holds, and may let go of early. */
export class RobbedShopGiveupView extends RobbedShopBaseView {
  constructor(target: DuelTarget) {
    super(target, lumo.RobbedCommand.refresh_RobbedShopGiveupView, 'Robbed/RobbedCustomersSkin');
    this.lblFrameTitle.text = text(TEXT.title);
    this.m_pTipLbl.text = text(TEXT.tip);
  }

  /** Giving up needs no team. */
  protected override get cooldown(): number {
    return 0;
  }

  protected override updateNormalInfo(): void {
    this.showButton(TEXT.giveUp, 'Blue');
    this.showRobbing(`${text(TEXT.customers)} `);
  }

  override onClickBtn(): void {
    // With no time left there is nothing to give up, so the tap just closes the screen without
    // asking.
    if (!this.timeLeft) return this.closeScreen();
    lumo.UpManager.dialog(rich(TEXT.sure, this.shopType), (isAgreed) => {
      if (!isAgreed) return;
      RobbedModule.RobbedGiveUpReq(this.shop.building_id);
      this.closeScreen();
    });
  }
}
