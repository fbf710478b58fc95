import type { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';

/** Takes a gift code. What it gave is shown over this window, which stays for the next one. */
export class ExchangeCodeView extends BasePanel {
  declare label_code: TextInput;
  declare cb_exchange_btn: ComButton;

  constructor() {
    super();
    this.initApp('setting/ExchangeCodeView');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.EventManager.addTouchTapListener(this.cb_exchange_btn, this, this.exchange);
  }

  private exchange(): void {
    const code = this.label_code.text.trim();
    if (code) lumo.SettingModule.GReqUseRedeemCode(code);
    else lumo.MessageTip.AddMessageInfo2Tag(353);
  }
}
