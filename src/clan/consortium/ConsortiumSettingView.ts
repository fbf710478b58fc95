/*
 * Offers three settings for new applications, shown and hidden by toggle(). The name of a button
 * is the number of its setting: choose() sends it, and markChoice() compares it with the one in
 * force.
 */
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { ConsortiumData } from './ConsortiumData.ts';
import { ConsortiumModule } from './ConsortiumModule.ts';

/** How new applications are treated: three buttons that spring up inside the list of applications. */
export class ConsortiumSettingView extends CComponent {
  declare btnRejectAll: ComButton;
  declare btnAcceptAll: ComButton;
  declare btnAsk: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('Consortium', 'ConsortiumSettingSkin');
    this.visible = false;
  }

  /** Each is named after the setting that it chooses. */
  private get buttons(): ComButton[] {
    return [this.btnRejectAll, this.btnAcceptAll, this.btnAsk];
  }

  /**
   * The buttons come with the skin's children, so they can be given their taps here but not in the
   * constructor.
   */
  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const button of this.buttons) this.tap(button, () => this.choose(Number(button.name)));
  }

  toggle(): void {
    this.visible = !this.visible;
    if (!this.visible) return;
    // Marked at each opening, because the setting may have changed while the buttons were hidden.
    this.markChoice();
    // Swells to 110 percent in 100 ms and settles in another 50.
    this.tween(this).to({ scaleX: 1.1, scaleY: 1.1 }, 100).to({ scaleX: 1, scaleY: 1 }, 50);
  }

  private choose(type: number): void {
    ConsortiumModule.GReqSetVerify(type);
    // Closes without waiting for the answer. If the request is refused, its change is undone and
    // the next opening marks the old setting.
    this.toggle();
  }

  private markChoice(): void {
    for (const button of this.buttons) {
      const isChosen = Number(button.name) === ConsortiumData.ConsortiumVerifyType;
      button.setImages(isChosen ? 'FCommon_ButtonSRed_png' : 'FCommon_ButtonBlue_png');
      button.ticked = isChosen;
    }
  }
}
