import type { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';

const ENTER_A_CODE = 353;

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
    this.tap(this.cb_exchange_btn, this.exchange);
  }

  private exchange(): void {
    const code = this.label_code.text.trim();
    if (!code) return lumo.MessageTip.AddMessageInfo2Tag(ENTER_A_CODE);
    // A code that was refused stays in the field, to be corrected.
    lumo.SettingModule.GReqUseRedeemCode(code).for(this, () => (this.label_code.text = ''));
  }
}
