import type { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';

/** Hands a name and an ID number to the app's shell, whose answer closes it. Neither is kept or logged. */
export class RealNameAuthenticationView extends BasePanel {
  declare NameLab: TextInput;
  declare IDnumLab: TextInput;
  declare OKbtn: ComButton;

  constructor() {
    super();
    this.initApp('sSecretary/RealNameAuthenticationSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.OKbtn, () => lumo.NativeHelper.authRealName(this.NameLab.text, this.IDnumLab.text));
  }
}
