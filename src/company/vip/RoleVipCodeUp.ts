/*
 * Takes a typed code and redeems it through `VipModel`. The Enter key and the button share
 * `confirm`, and the standing is redrawn from `lumo.RoleData` after the answer.
 */
import { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { VipModel } from './VipModel.ts';
import type { VipStanding } from './VipStanding.ts';

const TYPE_A_CODE = 119620;

/** Takes a code for VIP points. */
export class RoleVipCodeUp extends BasePanel {
  declare standing: VipStanding;
  declare input: TextInput;
  declare btnSure: ComButton;

  constructor() {
    super();
    this.initApp('role/RoleVipCodeUpSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { input } = this;
    // Strips white space on each change, so a code pasted as "AB 12" becomes "AB12" and blanks
    // alone count as empty.
    this.listen(input, TextInput.CHANGE, () => (input.text = input.text.replace(/\s/g, '')));
    this.listen(input, TextInput.ENTER, this.confirm);
    this.tap(this.btnSure, this.confirm);
    this.onrefresh();
  }

  /** Silver may have brought points meanwhile. */
  override onrefresh(): void {
    this.standing.show();
  }

  private confirm(): void {
    if (!this.input.text) return lumo.MessageTip.AddMessageError2Tag(TYPE_A_CODE);
    if (!VipModel.canRise()) return;
    VipModel.redeem(this.input.text).for(this, () => {
      // Emptied after the answer, not when sending, so the code stays in the field until then.
      this.input.text = '';
      this.standing.show(true);
    });
  }
}
